"""
Women's calls, made of the men's by Praat: a smaller mouth, a higher voice. What several shout is put together anew, of
calls by one. This needs no speaker: `make.sh women` makes them on a machine without one.
"""
import os
import subprocess
import tempfile
import zlib

import numpy as np
import soundfile

import dsp
from out import FOLDER, HERE, write

RATE = 44100
PLACE = 'In_Ground_Sounds/'


def takes(*folders):
    return [f'{folder}/{file[:-4]}' for folder in folders for file in sorted(os.listdir(FOLDER + PLACE + folder))]


APPEALS, CATCHES, URGES = takes('Hawzaat_half_hearted'), takes('Catch', 'Catch_it'), takes('Come_on')
# How many women call, what the men called, how many times as long the last vowel is held, semitones up in its middle
# and at its end.
CALLS = {
    **{clip: (1, [clip], 1, 0, 0) for clip in APPEALS + CATCHES + URGES + takes(
        'Bowler_bowler', 'Bowlers', 'Bowlers_end', 'Keepers', 'Keepers_end', 'Keepers_keepers')},
    **{clip: (4, APPEALS, 2.2, 6, -4) for clip in takes('Hawzaat')},
    **{clip: (4, URGES, 1, 4, 1) for clip in takes('Wicket_ComeOn')},
    **{clip: (1, URGES, 1.1, 2, -1) for clip in takes('MissField_ComeOn')},
    'Group/1_Catch': (4, CATCHES, 1, 0, 0), 'Group/2_Catch': (4, CATCHES, 1, 0, 0),
    'Group/3_Group_Howzaat': (9, APPEALS, 2.2, 6, -4), 'Group/4_Group_Ohh': (3, ['Group/4_Group_Ohh'], 1, 0, 0),
}


def read(clip):
    return soundfile.read(f'{FOLDER}{PLACE}{clip}.ogg')[0]


def last_vowel(clip, x):
    """Where it begins and ends, in seconds. That of "Howzat" follows the hiss; other calls are moved as a whole."""
    if clip not in APPEALS:
        return .05, len(x) / RATE - .05
    hiss = dsp.envelope(dsp.high_pass(x, RATE, 5000, 4), RATE, 5, 5)[:RATE // 2]
    begin = np.flatnonzero(hiss > hiss.max() / 3)[-1] / RATE
    return begin, begin + .2


def woman(clip, hold, middle, last, random):
    man, size = read(clip), random.uniform()
    throat, pitch = 1.15 + .04 * size, 1.5 + .15 * size + random.uniform(0, .05)
    with tempfile.TemporaryDirectory() as folder:
        was, made = folder + '/man.wav', folder + '/woman.wav'
        soundfile.write(was, man, RATE, 'PCM_24')
        numbers = throat, pitch, hold, *last_vowel(clip, man), middle, last
        subprocess.run(['praat', '--run', HERE + 'women.praat', was, made, *map('{:.4f}'.format, numbers)], check=True)
        return soundfile.read(made)[0]


def main():
    for clip, (women, men, *melody) in CALLS.items():
        random = np.random.default_rng(zlib.crc32(clip.encode()))
        voices = (woman(men[i % len(men)], *melody, random) for i in random.permutation(max(women, len(men)))[:women])
        x = dsp.trim(dsp.together(voices, RATE, random), RATE, -45)
        x = dsp.compress(x / abs(x).max(), RATE, -16, 3, 3, 90)
        write(f'{PLACE}Women/{clip}', dsp.master(x, RATE, dsp.loudness(read(clip), RATE), -2), RATE, 2)


if __name__ == '__main__':
    main()
