"""Filters, compressor, rooms, loudness and Ogg files: what every sound is finished with."""
import os
import subprocess

import numpy as np
import soundfile
from scipy.ndimage import minimum_filter1d, uniform_filter1d
from scipy.signal import butter, fftconvolve, lfilter, sosfilt


def gain(decibels):
    return 10 ** (decibels / 20)


def magnitude(x):
    """The louder channel at each moment."""
    return np.abs(x) if x.ndim == 1 else np.abs(x).max(1)


def scaled(x, factors):
    return x * (factors if x.ndim == 1 else factors[:, None])


def peak(rate, frequency, decibels, q=1.0):
    a = 10 ** (decibels / 40)
    w = 2 * np.pi * frequency / rate
    alpha = np.sin(w) / (2 * q)
    first = 1 + alpha / a
    return (np.array([1 + alpha * a, -2 * np.cos(w), 1 - alpha * a]) / first,
            np.array([1, -2 * np.cos(w) / first, (1 - alpha / a) / first]))


def high_shelf(rate, frequency, decibels):
    a = 10 ** (decibels / 40)
    w = 2 * np.pi * frequency / rate
    c, s = np.cos(w), np.sin(w) * np.sqrt(2 * a)
    b = np.array([a * ((a + 1) + (a - 1) * c + s), -2 * a * ((a - 1) + (a + 1) * c), a * ((a + 1) + (a - 1) * c - s)])
    d = np.array([(a + 1) - (a - 1) * c + s, 2 * ((a - 1) - (a + 1) * c), (a + 1) - (a - 1) * c - s])
    return b / d[0], d / d[0]


def equalise(x, *bands):
    for band in bands:
        x = lfilter(*band, x, axis=0)
    return x


def high_pass(x, rate, frequency, order=2):
    return sosfilt(butter(order, frequency, 'high', fs=rate, output='sos'), x, axis=0)


def low_pass(x, rate, frequency, order=2):
    return sosfilt(butter(order, frequency, 'low', fs=rate, output='sos'), x, axis=0)


def band_pass(x, rate, low, high, order=2):
    return sosfilt(butter(order, [low, min(high, rate * .49)], 'band', fs=rate, output='sos'), x, axis=0)


def envelope(x, rate, attack, release):
    """Follows the peaks, millisecond by millisecond."""
    hop = max(1, rate // 1000)
    loud = magnitude(x)
    count = -(-len(loud) // hop)
    loud = np.pad(loud, (0, count * hop - len(loud))).reshape(count, hop).max(1)
    rise, fall = np.exp(-1 / attack), np.exp(-1 / release)
    followed, value = np.zeros(count), 0.0
    for i, now in enumerate(loud):
        value = now + (value - now) * (rise if now > value else fall)
        followed[i] = value
    return np.interp(np.arange(len(x)) / hop, np.arange(count) + .5, followed)


def compress(x, rate, threshold, ratio, attack=5, release=120):
    loud = 20 * np.log10(envelope(x, rate, attack, release) + 1e-6)
    return scaled(x, gain(-np.maximum(0, loud - threshold) * (1 - 1 / ratio)))


def limit(x, rate, top):
    """Turns down 4 ms before a peak and up again after it."""
    reach = int(rate * .004)
    allowed = np.minimum(1, gain(top) / np.maximum(magnitude(x), 1e-9))
    return scaled(x, uniform_filter1d(minimum_filter1d(allowed, 2 * reach + 1, mode='wrap'), reach, mode='wrap'))


def loudness(x, rate):
    """Integrated loudness in LUFS by BS.1770: filters of the ear, blocks of 400 ms, silence left out."""
    k = np.tan(np.pi * 1681.974 / rate)
    v = 10 ** (3.99984 / 20)
    vb, q = v ** .49967, .70717525
    d = 1 + k / q + k * k
    head = (np.array([v + vb * k / q + k * k, 2 * (k * k - v), v - vb * k / q + k * k]) / d,
            np.array([1, 2 * (k * k - 1) / d, (1 - k / q + k * k) / d]))
    k = np.tan(np.pi * 38.13547 / rate)
    q = .50032703
    d = 1 + k / q + k * k
    low_cut = np.array([1, -2, 1.]), np.array([1, 2 * (k * k - 1) / d, (1 - k / q + k * k) / d])

    heard = equalise(x[:, None] if x.ndim == 1 else x, head, low_cut)
    block = int(.4 * rate)
    heard = np.pad(heard, ((0, max(0, block - len(heard))), (0, 0)))
    total = np.vstack([np.zeros((1, heard.shape[1])), heard ** 2]).cumsum(0)
    power = (total[block::block // 4] - total[:-block:block // 4]).sum(1) / block
    level = -.691 + 10 * np.log10(power + 1e-12)
    counts = level > -70
    if not counts.any():
        return -70.0
    counts &= level > -.691 + 10 * np.log10(power[counts].mean()) - 10
    return -.691 + 10 * np.log10(power[counts].mean())


def master(x, rate, lufs, top=-1.5):
    """Gives a sound its place among the others."""
    for _ in range(3):
        x = limit(x * gain(lufs - loudness(x, rate)), rate, top)
    return x


def together(voices, rate, random):
    """One is first, the others join in from farther away."""
    x = np.zeros(4 * rate)
    for place, voice in enumerate(voices):
        at = int(random.uniform(.05, .25) * rate) if place else 0
        x[at:at + len(voice)] += voice * (random.uniform(.3, .7) if place else 1)
    return x


def room(x, rate, seconds, delay, low, high, wet, seed=3, echoes=()):
    """Adds an answer from all round, in two channels. Echoes: milliseconds, strength, place from left to right."""
    random = np.random.default_rng(seed)
    t = np.arange(int(seconds * 1.3 * rate)) / rate
    answer = random.standard_normal((len(t), 2)) * (np.exp(-6.9 * t / seconds) * np.minimum(1, t / .004))[:, None]
    answer = band_pass(answer, rate, low, high, 1)
    answer *= wet / np.sqrt((answer ** 2).sum(0))
    answer = np.vstack([np.zeros((int(delay * rate), 2)), answer])
    for milliseconds, strength, place in echoes:
        answer[int(milliseconds * rate / 1000)] += [strength * np.sqrt(1 - place), strength * np.sqrt(place)]
    x = np.column_stack([x, x]) if x.ndim == 1 else x
    y = np.column_stack([fftconvolve(x[:, c], answer[:, c]) for c in (0, 1)])
    y[:len(x)] += x
    return y


def ground(x, rate, strength, seed=5):
    """Adds the answer of a cricket ground: a slap from the stands on each side, blurred by their rows, then faint air."""
    random = np.random.default_rng(seed)
    t = np.arange(int(.6 * rate)) / rate
    slaps = sum(loss * np.exp(-((t - at) / (.15 * at)) ** 2) for at, loss in ((.085, 1), (.13, .7), (.22, .4)))
    answer = band_pass(random.standard_normal(len(t)) * (slaps + .12 * np.exp(-t / .12)), rate, 250, 3500, 1)
    y = fftconvolve(x, answer * strength / np.sqrt((answer ** 2).sum()))
    y[:len(x)] += x
    return y


def trim(x, rate, threshold=-55, before=.01, after=.02):
    loud = magnitude(x)
    heard = np.flatnonzero(loud > loud.max() * gain(threshold))
    y = x[max(0, heard[0] - int(before * rate)):heard[-1] + int(after * rate)].copy()
    fade = int(.008 * rate)
    y[-fade:] = scaled(y[-fade:], np.linspace(1, 0, fade))
    return y


def save(path, x, rate, quality):
    """The same samples always give the same bytes."""
    os.makedirs(os.path.dirname(path), exist_ok=True)
    dither = np.random.default_rng(0).uniform(-.5, .5, x.shape) / 32768
    wave = path[:-4] + '.wav'
    soundfile.write(wave, np.clip(x + dither, -1, 1), rate, 'PCM_16')
    subprocess.run(['oggenc', '-Q', '-q', str(quality), '--serial', '1', '-o', path, wave], check=True)
    os.remove(wave)
