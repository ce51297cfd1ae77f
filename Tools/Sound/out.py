"""Where the game finds its sounds."""
import os

import numpy as np

import dsp

HERE = os.path.dirname(os.path.abspath(__file__)) + '/'
FOLDER = os.environ.get('SOUNDS', HERE + '../../Content/Sounds') + '/'


def write(name, x, rate, quality):
    path = FOLDER + name + '.ogg'
    dsp.save(path, x, rate, quality)
    peak = 20 * np.log10(dsp.magnitude(x).max())
    print(f'{name:60s} {len(x) / rate:5.2f} s {os.path.getsize(path) / 1e3:6.1f} kB {dsp.loudness(x, rate):6.1f} LUFS, '
          f'peak {peak:5.1f} dB', flush=True)
