"""
Speaks. Takes the speaker's phones, pitch and spectrum and speaks them as a larger man,
with a melody made from the sentence, a source that is part tone and part breath, and a mood.
The same line always gives the same samples.
"""
import numpy as np
from scipy.ndimage import gaussian_filter1d as smooth

from sentence import VOWELS, phrases

RATE, SIZE, FRAME = 32000, 2048, 0.005
FREQUENCIES = np.arange(SIZE // 2 + 1) * RATE / SIZE
BANDS = [400, 1500, 2800, 4500, 7000]

LIVELY = .10         # the speaker's movements are this much larger than the statistics make them
AIR = .4             # breath under the tone
STILL, MOVING = .7, .35   # milliseconds by which bands are spread: always the same, and different in every pulse
CREAK, CREAK_BELOW = .02, 88   # a voice this low (Hz) turns rough

# rest, begin, end, accent, minor, fall: semitones. A phrase runs from begin to end above the mood's resting pitch;
# accents stand on it, marked words high, other words of meaning low, the last one times `last`; a full stop falls.
# tempo, stretch: speed, and how much longer marked vowels are. comma, stop: pauses in seconds.
# effort, press: brilliance of the mood and of its accents in dB. breath: exponent, more is breathier. rough: jitter.
MOODS = {
    'excited': dict(rest=6.0, begin=2.5, end=0.0, accent=8.0, minor=3.0, last=1.25, fall=4.0, tempo=1.04, stretch=1.40,
                    comma=.10, stop=.22, effort=12, press=3.5, breath=.8, rough=.007),
    'neutral': dict(rest=-1.5, begin=2.5, end=-1.0, accent=5.5, minor=2.2, last=1.0, fall=3.0, tempo=1.00, stretch=1.12,
                    comma=.13, stop=.32, effort=7, press=2.5, breath=1.0, rough=.005),
    'sad': dict(rest=-3.0, begin=2.0, end=-1.5, accent=4.0, minor=1.4, last=.9, fall=3.5, tempo=.93, stretch=1.20,
                comma=.20, stop=.45, effort=3, press=2.0, breath=1.1, rough=.006),
    'call': dict(rest=7.5, begin=1.0, end=.5, accent=4.0, minor=2.0, last=1.0, fall=1.5, tempo=.92, stretch=1.75,
                 comma=.10, stop=.12, effort=14, press=3.0, breath=.8, rough=.007)}

# How much of each band is tone, the rest is breath.
TONE = {'vowel': [1, .97, .86, .62, .40], 'nasal': [1, .90, .70, .45, .30], 'glide': [1, .95, .80, .55, .35],
        'buzz': [.95, .70, .35, .18, .10], 'stop': [.95, .75, .55, .35, .20]}
KIND = {**{v: 'vowel' for v in VOWELS}, **dict.fromkeys('m n ng'.split(), 'nasal'), **dict.fromkeys('l r w y'.split(), 'glide'),
        **dict.fromkeys('z zh v dh jh'.split(), 'buzz')}


def speak(path, text, mood='neutral', seed=1, scale=.89, pitch=-7.0):
    m = dict(MOODS[mood])
    d = np.load(path + '.npz')
    phones, ends, cepstrum, f0 = d['phones'], d['ends'], d['spectrum'], d['pitch']
    random = np.random.default_rng(seed)
    m['rest'] += random.uniform(-.7, .7)                          # no two lines are quite alike
    m['tempo'] *= random.uniform(.97, 1.03)
    m['accent'] *= random.uniform(.9, 1.1)
    line = phrases(phones, text)
    starts = np.concatenate([[0], ends[:-1]])
    lengths = durations(phones, ends - starts, line, m)
    new_ends = np.cumsum(lengths)
    new_starts = new_ends - lengths
    time = np.arange(0, new_ends[-1], FRAME)
    phone = np.minimum(np.searchsorted(new_ends, time, 'right'), len(phones) - 1)
    within = (time - new_starts[phone]) / np.maximum(lengths[phone], 1e-3)
    source = np.clip((starts[phone] + within * (ends - starts)[phone]) / FRAME, 0, len(f0) - 1.001)

    tone, air = voicing(phones, phone, f0[np.round(source).astype(int)] > 40, m)
    voiced = tone[:, 0] > 0
    hertz, stress = melody(phones, line, new_starts, new_ends, time, source, f0, m, pitch, random)
    envelope = spectrum(cepstrum, source, scale, m, stress, voiced)
    sound = vocode(envelope, tone, air, voiced, hertz, time, m, random)
    for i in range(1, len(phones) - 1):
        if phones[i][0] == 'pau' and lengths[i] > .28 and new_ends[-1] - new_ends[i] > .9:
            inhale(sound, new_starts[i] + .04, lengths[i] - .06, random)
    return sound


def durations(phones, lengths, line, m):
    lengths = lengths / m['tempo']
    for phrase in line:
        count = len(phrase.syllables)
        for k, syllable in enumerate(phrase.syllables):
            i = syllable.phones
            if syllable.accent >= 2:
                lengths[syllable.vowel] *= m['stretch'] * (1.35 if syllable.accent == 3 else 1)
                lengths[i.start:syllable.vowel] *= 1 + .25 * (m['stretch'] - 1)
            elif syllable.accent == 0 and k < count - 1:
                lengths[i.start:i.stop] *= .97                    # small words hurry
    pauses = [i for i, p in enumerate(phones) if p[0] == 'pau']
    for i in pauses[1:-1]:
        before = next(p for p in line if p.syllables[-1].phones.stop == i)
        lengths[i] = m['comma'] if before.ending == ',' else m['stop']
    lengths[pauses[0]] = lengths[pauses[-1]] = .06
    return lengths


def voicing(phones, phone, voiced, m):
    table = np.array([TONE[KIND.get(p[0], 'stop')] for p in phones])
    share = smooth(table[phone], 2, axis=0)
    share[:, 1:] **= m['breath']
    edge = np.minimum(1, smooth(voiced.astype(float), 1.2) * 1.25) * voiced      # the voice sets in and dies away within 10 ms
    return share * edge[:, None], np.sqrt(np.where(voiced[:, None], AIR * (1 - share ** 2), 1))


def melody(phones, line, starts, ends, time, source, f0, m, pitch, random):
    """Pitch targets joined by smooth movements, plus the small disturbances that consonants make."""
    targets, stress = [], np.zeros(len(time))
    for n, phrase in enumerate(line):
        syllables = phrase.syllables
        first, last = starts[syllables[0].phones.start], ends[syllables[-1].phones.stop - 1]
        slope = lambda t: m['begin'] - .6 * min(n, 2) + (m['end'] - m['begin']) * (t - first) / max(last - first, .8)
        accents = [s for s in syllables if s.accent]
        strong = [s for s in accents if s.accent >= 2]
        nucleus = strong[-1] if strong else accents[-1] if accents else syllables[-1]
        targets.append((first, slope(first)))
        heights = 1.0
        for s in accents:
            begin, stop = starts[s.vowel], ends[s.vowel]
            height = m['minor'] if s.accent == 1 else m['accent'] * heights * (1.3 if s.accent == 3 else 1)
            if s is nucleus:
                height = max(height, m['minor'] * 1.3) * m['last']
            heights *= 1 if s.accent == 1 else .92
            height += random.uniform(-.5, .5)
            peak = begin + .35 * (stop - begin)
            if s is nucleus and phrase.ending == '?':
                targets.append((peak, slope(begin) - .5))                  # a question dips, then rises to its end
            else:
                targets += [(starts[s.phones.start] - .03, slope(begin) + .15 * height), (peak, slope(begin) + height)]
                after = stop + .05 if s is not nucleus else min(max(stop + .06, begin + .22), max(last - .02, stop))
                falls = s is nucleus and phrase.ending != ','
                targets.append((after, slope(stop) + (-.5 * m['fall'] if falls else .35 * height)))
            lift = np.exp(-.5 * ((time - (begin + stop) / 2) / (.05 + .4 * (stop - begin))) ** 2)
            stress = np.maximum(stress, lift * (.4, 1, 1.6)[s.accent - 1])
        targets.append((last, slope(last) + {',': 2.5, '?': 8}.get(phrase.ending, -m['fall'])))     # a comma keeps the voice up
        stress -= .8 * np.clip((time - last + .25) / .25, 0, 1) * (time <= last) * (phrase.ending not in ',?')
    targets.sort()
    t, p = np.array(targets).T
    curve = smooth(np.interp(time, t, p), 6)

    voiced = f0 > 40
    speaker = 12 * np.log2(np.interp(np.arange(len(f0)), np.flatnonzero(voiced), f0[voiced]))
    middle = np.median(speaker[voiced])
    speaker = np.interp(source, np.arange(len(f0)), speaker) - middle
    curve += speaker - smooth(speaker, 20) + .35 * smooth(speaker, 20)
    drift = np.interp(time, np.arange(0, time[-1] + .2, .08), random.standard_normal(len(np.arange(0, time[-1] + .2, .08))))
    return 2 ** ((middle + pitch + m['rest'] + curve + .2 * drift) / 12), smooth(stress, 5)


def spectrum(cepstrum, source, scale, m, stress, voiced, alpha=.45, speaker_rate=32000):
    """Logarithmic envelope of every frame: longer vocal tract, livelier movement, brighter and louder where stressed."""
    i, a = source.astype(int), (source % 1)[:, None]
    c = cepstrum[i] * (1 - a) + cepstrum[np.minimum(i + 1, len(cepstrum) - 1)] * a
    c[:, 1:] += LIVELY * (c[:, 1:] - c[:, 1:].mean(0))
    from_speaker = FREQUENCIES / scale
    w = np.minimum(from_speaker, .985 * speaker_rate / 2) * 2 * np.pi / speaker_rate
    warped = w + 2 * np.arctan(alpha * np.sin(w) / (1 - alpha * np.cos(w)))
    log = c @ np.cos(np.outer(np.arange(c.shape[1]), warped))
    log -= np.maximum(0, np.log2(np.maximum(from_speaker, 1) / (.97 * speaker_rate / 2))) * 30 / 8.686
    bright = np.interp(np.log2(np.maximum(FREQUENCIES, 50)), np.log2([50, 500, 1500, 3500, 8000, 16000]), [-.35, -.2, .6, 1, .6, .2])
    effort = np.where(voiced, m['effort'] + m['press'] * stress, .35 * m['effort'])
    return log + (effort[:, None] * bright + .8 * m['press'] * stress[:, None]) / 8.686


def inhale(sound, start, length, random, level=.003):
    """air drawn in before the next sentence: noise through an open throat, swelling and cut off"""
    n = int(length * RATE)
    x = np.linspace(0, 1, n)
    air = np.fft.rfft(random.standard_normal(n))
    f = np.fft.rfftfreq(n, 1 / RATE)
    throat = sum(g / (1 + ((f - c) / w) ** 2) for c, w, g in ((600, 250, .4), (1500, 350, 1), (2700, 500, .8), (4200, 900, .4)))
    air = np.fft.irfft(air * throat, n) * np.sin(np.pi * x ** 1.4) ** 1.5
    at = int(start * RATE)
    sound[at:at + n] += level * air / np.sqrt(np.mean(air ** 2))


def response(log):
    """spectrum of the shortest filter with this envelope"""
    c = np.fft.irfft(log, SIZE, axis=1)
    c[:, 1:SIZE // 2] *= 2
    c[:, SIZE // 2 + 1:] = 0
    return np.exp(np.fft.rfft(c, axis=1))


def spread(milliseconds):
    """Phase that delays bands differently, as throat, room and microphone do: takes the sting out of the pulses."""
    octaves = np.log2(np.maximum(FREQUENCIES, 100) / 100)
    delay = milliseconds / 1000 * (.5 + .5 * np.sin(2 * np.pi * octaves * 1.35 + .4)) * np.clip(octaves / 2.5, 0, 1)
    return -np.cumsum(delay) * 2 * np.pi * RATE / SIZE


def vocode(log, tone, air, voiced, hertz, time, m, random):
    samples = int(time[-1] * RATE)
    clock = np.arange(samples) / RATE
    cycles = np.cumsum(np.interp(clock, time, hertz) / RATE)
    pulses = np.interp(np.arange(1, int(cycles[-1])), cycles, np.arange(samples))
    frame = np.minimum((pulses / RATE / FRAME + .5).astype(int), len(time) - 1)
    pulses, frame = pulses[voiced[frame]], frame[voiced[frame]]
    period = RATE / hertz[frame]
    wobble = random.standard_normal(len(pulses)) + smooth(random.standard_normal(len(pulses)), 2) * 2
    rough = m['rough'] + CREAK * np.clip((CREAK_BELOW - hertz[frame]) / 18, 0, 1)     # a low voice creaks
    pulses = pulses + wobble * rough * period * .7
    loud = np.sqrt(period) * (1 + 4 * rough * random.standard_normal(len(pulses)))
    share = np.array([np.interp(FREQUENCIES, BANDS, row) for row in tone])
    still = spread(STILL)

    # glottis: the opening phase runs backwards in time, so its resonance turns its phase round
    out = np.zeros(samples + 2 * SIZE)
    lead = 512
    for k in range(0, len(pulses), 256):
        f, at = frame[k:k + 256], pulses[k:k + 256]
        whole = at.astype(int)
        s = 2j * np.pi * FREQUENCIES
        open_ = 2 * np.pi * hertz[f][:, None] * 1.0
        glottis = 1 / (s ** 2 + 1.1 * open_ * s + open_ ** 2)
        knots = np.cumsum(random.uniform(-1, 1, (len(f), 17)) * .5, 1)
        moving = np.array([np.interp(FREQUENCIES, np.linspace(0, RATE / 2, 17), z - z.mean()) for z in knots])
        delay = moving * np.clip((FREQUENCIES - 1800) / 3000, 0, 1) * MOVING / 1000
        phase = still - np.cumsum(delay, 1) * 2 * np.pi * RATE / SIZE - 2 * np.angle(glottis) - 2 * np.pi * FREQUENCIES / RATE * ((at - whole)[:, None] + lead)
        pulse = np.fft.irfft(response(log[f]) * share[f] * np.exp(1j * phase), SIZE, axis=1) * loud[k:k + 256, None]
        for q in range(len(f)):
            out[whole[q]:whole[q] + SIZE] += pulse[q]

    # breath, in puffs while the voice sounds
    noise = random.standard_normal(samples + 2 * SIZE)
    puff = .5 + .5 * np.cos(2 * np.pi * cycles - .6)
    noise[:samples] *= 1 + np.interp(clock, time, voiced.astype(float)) * (1.7 * puff ** 1.5 - .75)
    hop = int(FRAME * RATE)
    window = np.hanning(2 * hop + 1)[:-1]
    breath = np.array([np.interp(FREQUENCIES, BANDS, row) for row in air])
    for k in range(0, len(time), 256):
        f = np.arange(k, min(k + 256, len(time)))
        grains = np.stack([noise[i * hop:i * hop + 2 * hop] * window for i in f])
        grains = np.fft.irfft(np.fft.rfft(grains, SIZE, axis=1) * response(log[f]) * breath[f], SIZE, axis=1)
        for q, i in enumerate(f):
            at = i * hop - hop + lead
            out[max(0, at):at + SIZE] += grains[q, max(0, -at):]
    out = out[:samples + lead]
    return .1 * out / np.sqrt(np.mean(out[np.abs(out) > .02 * np.abs(out).max()] ** 2))
