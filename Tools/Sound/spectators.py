"""One spectator at a time: talk, shouts, claps, whistles, horns and drums."""
import functools
import os
from multiprocessing import Pool

import numpy as np
from scipy.ndimage import uniform_filter1d
from scipy.signal import istft, resample_poly, stft

import dsp
import model
import speaker

RATE = speaker.RATE
HOARSE = {'am_onyx', 'am_santa', 'bm_lewis', 'jf_tebukuro'}     # their voices break when they shout
VOICES = sorted({file[:-len('.bin')] for file in os.listdir(model.CACHE + 'package/voices')} - HOARSE)
EDGE = (200, 400, 650, 1500, 5000, 10000), (-31, -19, -8, 0, -7, -12)  # Hertz, and what a shout adds there in dB
TALK = [
    'Did you see that one? It was miles away.', 'Pass me the water, will you?', 'He should have left that alone, I think.',
    'My uncle used to bowl just like him.', 'What time does the train go home?', 'Two more overs, and then we eat.',
    'Sit down at the front, please!', 'That umpire needs new glasses.', 'Who wants another cup of tea?',
    'No, no, no, he was nowhere near it.', 'I told you they would open with him.', 'Look at the clouds over there.',
    'We had seats in the shade last year.', 'Have you got the sandwiches?', 'They need eight an over now, it can be done.',
    'Is that your phone?', 'She plays for the school, you know, opens the batting.', 'Well, it is a lovely evening for it.',
    'I was here when they lost by one run.', 'Mind your feet, I have to get past.', 'Where did he put that fielder?',
    'It always turns more from this end.']


def talk():
    """Four sentences from everybody."""
    said = gather(speaker.speak, [
        (TALK[(5 * i + 7 * take) % len(TALK)], 'neutral', voice, 0, take - 1) for i, voice in enumerate(VOICES) for take in range(4)])
    return [.1 * sound / np.std(sound) for sound in (dsp.high_pass(each, RATE, 250, 1) for each in said)]


def shouts(seed, count, words, seconds, men, women, melody, force):
    """
    Different people with one feeling. seconds, men, women: limits of length and pitch. melody: limits of the semitones on
    the way. force: 0 for a plain voice, 1 for all one's might.
    """
    random = np.random.default_rng(seed)
    orders = []
    for i in range(count):
        voice = str(random.choice(VOICES))
        hertz = random.uniform(*(women if voice[1] == 'f' else men))
        word, length = str(random.choice(words)), random.uniform(*seconds)
        orders.append((voice, word, length, hertz, [random.uniform(*limits) for limits in melody], force, seed * 1000 + i))
    return gather(shout, orders)


def gather(speak, orders):
    with Pool(len(os.sched_getaffinity(0))) as pool:
        return pool.starmap(speak, orders, chunksize=4)


def shout(voice, word, seconds, hertz, melody, force, seed):
    """A word whose vowel is held for as long as the breath lasts, with unsteady pitch."""
    random = np.random.default_rng(seed)
    said, middle, note = sung(voice, word)
    t = clock(seconds)
    semitones = np.interp(t / seconds, [0, .12, .45, 1], melody) + .5 * wandering(random, t, .12) + .2 * wandering(random, t, .012)
    higher = hertz / note * 2 ** (semitones / 12)
    way = np.cumsum(higher)
    held = hold(said, middle, int(way[-1]) + 2 - len(said), random)
    sound = open_wide(np.interp(way, np.arange(len(held)), held), higher, random.uniform(1, 1.12), force)
    return .1 * sound / np.std(sound) * (1 - t / seconds)


@functools.cache
def sung(voice, word):
    """The word on a single note and evenly loud, the middle of its loudest vowel, and the note's pitch."""
    numbers, _ = speaker.read(word)
    said = {'tokens': np.array([[0, *numbers, 0]]), 'style': speaker.styles(voice)[len(numbers) - 1]}
    lengths, = speaker.step('lengths').run(None, {**said, 'speed': np.array([.8], np.float32)})
    said[model.FRAMES] = np.maximum(1, np.round(lengths)).astype(np.int64)
    melody, said[model.FORCE] = speaker.step('melody').run(None, said)
    voiced = melody > 30
    note = 1.5 * np.median(melody[voiced])
    said[model.PITCH] = np.where(voiced, note, melody).astype(np.float32)
    sound, = speaker.step('sound').run(None, said)
    sound = dsp.trim(resample_poly(sound.astype(float), 147, 80), RATE, -30)
    power = uniform_filter1d(sound ** 2, RATE // 12, mode='constant')
    return sound / np.sqrt(power + .02 * power.max()), int(np.argmax(power)), note


def hold(said, middle, more, random):
    """Pieces from round the middle of a vowel follow each other, each from where it fits the last."""
    lap, piece = RATE // 50, RATE // 12
    fade = np.linspace(0, 1, lap)
    sound, end = said[:middle + lap], middle + more
    while True:
        is_last = len(sound) >= end
        start = max(0, middle - (0 if is_last else int(random.integers(RATE // 25))))
        start += int(np.argmax(np.correlate(said[start:start + 2 * lap], sound[-lap:], 'valid')))
        new = said[start:] if is_last else said[start:start + piece]
        sound = np.concatenate([sound[:-lap], sound[-lap:] * (1 - fade) + new[:lap] * fade, new[lap:]])
        if is_last:
            return np.pad(sound, (0, max(0, end + len(said) - middle - len(sound))))


def open_wide(sound, higher, throat, force):
    """A voice that was played faster gets its own throat back, a little wider, and the edge of a shout."""
    hertz, _, waves = stft(sound, RATE, nperseg=1024, noverlap=768)
    cepstrum = np.fft.irfft(np.log(np.abs(waves) + 1e-6), axis=0)
    cepstrum[70:-69] = 0
    colours = np.fft.rfft(cepstrum, axis=0).real
    higher = np.interp(np.arange(waves.shape[1]) * 256, np.arange(len(higher)), higher)
    own = np.column_stack([np.interp(hertz * up / throat, hertz, colour) for up, colour in zip(higher, colours.T)])
    edge = dsp.gain(force * np.interp(np.log2(hertz + 1), np.log2(EDGE[0]), EDGE[1]))[:, None]
    return istft(waves * np.exp(own - colours) * edge, RATE, nperseg=1024, noverlap=768)[1][:len(sound)]


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def wandering(random, t, step):
    """A curve that goes its own way, with a new aim every so many seconds."""
    knots = np.arange(0, t[-1] + 2 * step, step)
    return np.interp(t, knots, random.standard_normal(len(knots)))


def clap(random):
    """A slap of a millisecond, and the air between the hands."""
    t = clock(.035)
    sound = random.standard_normal(len(t)) * (np.exp(-t / .0012) + .25 * np.exp(-t / .006))
    hertz = random.uniform(650, 1900)
    sound = dsp.equalise(sound, dsp.peak(RATE, hertz, 15, 2.2), dsp.peak(RATE, hertz * random.uniform(2, 2.6), 8, 2))
    sound = dsp.band_pass(sound, RATE, 350, 3500, 1)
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
    """On two fingers: it shoots up, holds and drops, with wind in it."""
    seconds = random.uniform(.35, .9)
    t = clock(seconds)
    bend = np.interp(t / seconds, [0, .18, .6, 1], [-.6, 0, random.uniform(-.1, .15), random.uniform(-.7, .1)])
    phase = 2 * np.pi * np.cumsum(random.uniform(2000, 3000) * 2 ** bend * (1 + .004 * wandering(random, t, .01))) / RATE
    wind = 1 + .25 * wandering(random, t, .001)
    return .1 * wind * (np.sin(phase) + .08 * np.sin(2 * phase)) * np.minimum(1, t / .03) * np.minimum(1, (seconds - t) / .08)
