"""One spectator at a time: shouts, claps, whistles, horns, drums and bits of talk."""
import tempfile

import numpy as np

import dsp
import phones
import voice

RATE = 32000

# Resonances of the throat in Hertz, from the begin to the end of a shout.
VOWELS = {
    'aah': [(880, 1450, 2800), (860, 1350, 2750)], 'yeah': [(520, 1900, 2650), (860, 1400, 2700)],
    'woo': [(330, 760, 2300), (380, 900, 2350)], 'hey': [(560, 1800, 2600), (430, 2100, 2750)],
    'oh': [(560, 950, 2500), (480, 830, 2450)], 'ooh': [(430, 880, 2450), (380, 760, 2350)],
    'aww': [(680, 1050, 2550), (560, 900, 2450)]}
WIDTHS = np.array([110, 140, 220])

TALK = ['did you see that one it was miles away', 'pass me the water will you', 'he should have left that alone I think',
        'my uncle used to bowl just like him', 'what time does the train go home', 'two more overs and then we eat',
        'sit down at the front please', 'that umpire needs new glasses', 'who wants another cup of tea',
        'no no no he was nowhere near it', 'I told you they would open with him', 'look at the clouds over there']


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def wandering(random, t, step):
    """A curve that goes its own way, with a new aim every so many seconds."""
    knots = np.arange(0, t[-1] + 2 * step, step)
    return np.interp(t, knots, random.standard_normal(len(knots)))


def shout(random, vowel, seconds, hertz, melody, throat=1.0, rough=1.0, tilt=-7):
    """Harmonics through a moving throat, with unsteady pitch, rasp and breath. melody: semitones on the way."""
    t = clock(seconds)
    part = t / seconds
    drift = np.convolve(random.standard_normal(int(seconds * 100) + 14), np.ones(9) / 9, 'valid')
    semitones = np.interp(part, [0, .12, .45, 1], melody) + rough * (
        .9 * np.interp(t, np.arange(len(drift)) * .01, drift) + .25 * wandering(random, t, .002))
    pitch = hertz * 2 ** (semitones / 12)
    phase = 2 * np.pi * np.cumsum(pitch) / RATE + random.uniform(0, 6.28)
    begin, end = np.array(VOWELS[vowel], float) * throat
    frames = np.arange(0, len(t), 320)
    tones = begin + (end - begin) * np.clip(part[frames] * 1.6, 0, 1)[:, None]
    tones[:, 0] = np.maximum(tones[:, 0], pitch[frames] * 1.02)
    voiced = np.zeros(len(t))
    for harmonic in range(1, int(6500 / hertz) + 1):
        at = (pitch[frames] * harmonic)[:, None]
        strength = np.prod(tones ** 2 / np.sqrt((tones ** 2 - at ** 2) ** 2 + (WIDTHS * at) ** 2), 1)
        strength *= (1 / np.sqrt(1 + (at[:, 0] / 3800) ** 4) + .02) * harmonic ** ((tilt + 6) / 6.02)
        voiced += np.interp(np.arange(len(t)), frames, strength) * np.sin(harmonic * phase + random.uniform(0, 6.28) * (harmonic > 6))
    breath = random.standard_normal(len(t)) * (1 + .6 * np.cos(phase))
    breath = dsp.equalise(breath, dsp.peak(RATE, begin[0], 14, 3), dsp.peak(RATE, begin[1], 14, 4))
    sound = voiced / np.std(voiced) + .05 * dsp.band_pass(breath, RATE, 400, 5000, 1)
    rise, fall = random.uniform(.03, .12), seconds * random.uniform(.25, .5)
    return .1 * sound * np.minimum(1, t / rise) * np.minimum(1, (seconds - t) / fall) ** 1.5 * (1 + .12 * wandering(random, t, .01))


def shouts(seed, count, vowels, seconds, men, women, melody, tilt):
    """A bank of different people. seconds, men, women: limits of length and pitch."""
    random = np.random.default_rng(seed)
    bank = []
    for _ in range(count):
        is_woman = random.random() < .35
        hertz = random.uniform(*(women if is_woman else men))
        throat = 1.16 * random.uniform(.96, 1.04) if is_woman else random.uniform(.95, 1.05)
        bank.append(shout(random, str(random.choice(vowels)), random.uniform(*seconds), hertz, melody(random), throat,
                          random.uniform(.7, 1.8), tilt))
    return bank


def clap(random):
    """A slap of a millisecond, and the air between the hands."""
    t = clock(.035)
    sound = random.standard_normal(len(t)) * (np.exp(-t / .0012) + .25 * np.exp(-t / .006))
    hertz = random.uniform(650, 1900)
    sound = dsp.equalise(sound, dsp.peak(RATE, hertz, 15, 2.2), dsp.peak(RATE, hertz * random.uniform(2, 2.6), 8, 2))
    sound = dsp.band_pass(sound, RATE, 350, 9000, 1)
    return sound / np.abs(sound).max()


def drum(random, hertz):
    t = clock(.7)
    sound = .4 * dsp.band_pass(random.standard_normal(len(t)), RATE, 300, 3000) * np.exp(-t / .012)
    for ratio, strength, length in ((1, 1, 1), (1.59, .5, .6), (2.14, .35, .5), (2.3, .25, .45), (2.65, .2, .4), (2.92, .15, .35)):
        phase = 2 * np.pi * np.cumsum(hertz * ratio * (1 + .35 * np.exp(-t / .03))) / RATE
        sound += strength * np.sin(phase + random.uniform(0, 6)) * np.exp(-t / (.28 * length))
    return sound * .3


def stick(random):
    t = clock(.12)
    noise = dsp.band_pass(random.standard_normal(len(t)), RATE, 900, 5000) * np.exp(-t / .03)
    return (noise + .5 * np.sin(2 * np.pi * 330 * t) * np.exp(-t / .02)) * .3


def horn(random, hertz, seconds):
    """Harmonics grow with the breath; the bell lets the upper ones pass."""
    t = clock(seconds)
    breath = np.minimum(1, t / .07) * np.minimum(1, (seconds - t) / .12) * (1 + .05 * np.sin(2 * np.pi * random.uniform(4, 6) * t))
    phase = 2 * np.pi * np.cumsum(hertz * (1 - .03 * np.exp(-t / .05) + .004 * wandering(random, t, .05))) / RATE
    return .12 * sum(
        breath ** (1 + .25 * h) * np.sin(h * phase) * min(1, (1200 / (h * hertz)) ** 1.6) * (.6 if h == 1 else 1) for h in range(1, 16))


def whistle(random):
    seconds = random.uniform(.35, .9)
    t = clock(seconds)
    bend = np.interp(t / seconds, [0, .3, .6, 1], [-.25, .1, random.uniform(-.1, .15), random.uniform(-.5, .1)])
    phase = 2 * np.pi * np.cumsum(random.uniform(1900, 2900) * 2 ** bend * (1 + .004 * wandering(random, t, .01))) / RATE
    return .1 * (np.sin(phase) + .08 * np.sin(2 * phase)) * np.minimum(1, t / .03) * np.minimum(1, (seconds - t) / .08)


def murmurs(seed):
    """Everyday words of all sizes of throat, cut at random."""
    random = np.random.default_rng(seed)
    bits = []
    with tempfile.TemporaryDirectory() as folder:
        phones.prepare([(str(i), text) for i, text in enumerate(TALK)], folder, 4)
        for i, text in enumerate(TALK):
            for take in range(4):
                scale = random.choice([.85, .89, .94, 1.0, 1.05])
                spoken = voice.speak(f'{folder}/{i}', text, 'neutral', seed=i * 9 + take, scale=scale,
                                     pitch=random.uniform(-9, -4) + (6 if scale > .95 else 0))
                bits += [cut(random, spoken) for _ in range(6)]
    return bits


def cut(random, spoken):
    length = int(random.uniform(.3, 1.1) * RATE)
    start = random.integers(0, max(1, len(spoken) - length))
    bit = spoken[start:start + length].copy()
    edge = int(.03 * RATE)
    window = np.hanning(2 * edge)
    bit[:edge] *= window[:edge]
    bit[-edge:] *= window[edge:]
    return bit
