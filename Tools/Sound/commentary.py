"""
Speaks the commentators' lines: mood, clip name and text, separated by tabs. The mood is excited, neutral or sad.

- *word* carries an accent, **word** is a shout. One or two accents a sentence; the last one ends the melody.
- A comma keeps the voice up, a full stop lets it fall, a question mark lets it rise.
- Numbers and signs are written as words.

Spoken.tsv keeps what each clip says, so that only new and changed lines are spoken; a test compares the two.
"""
import glob
import os
import tempfile
import zlib
from multiprocessing import Pool

import dsp
import phones
import voice
from out import FOLDER, HERE

CLIPS = FOLDER + 'Commentary/EnglishTarvo/'
SPOKEN = HERE + 'Spoken.tsv'


def read(path):
    with open(path) as table:
        return {tuple(line.rstrip('\n').split('\t')) for line in table if line.strip()}


def box(sound, rate):
    """The commentary box: clean, present, even, and a hint of a small room."""
    sound = dsp.high_pass(sound, rate, 95)
    sound = dsp.equalise(sound, dsp.peak(rate, 220, -2.5, .8), dsp.peak(rate, 3000, 5, .7), dsp.high_shelf(rate, 6500, -2))
    sound = dsp.compress(sound / abs(sound).max(), rate, -20, 3.2, 4, 110)
    sound = dsp.room(sound, rate, .16, .002, 250, 6000, .10, 7, [(3.1, .12, .3), (5.7, .09, .8), (9.4, .06, .5)]).mean(1)
    return dsp.master(dsp.trim(sound, rate), rate, -18)


def speak(line):
    folder, mood, name, text = line
    sound = voice.speak(f'{folder}/{name}', text, mood, zlib.crc32(name.encode()))
    dsp.save(CLIPS + name + '.ogg', box(sound, voice.RATE), voice.RATE, 1)


def main():
    wanted = set().union(*map(read, glob.glob(HERE + 'Lines/*.tsv')))
    spoken = read(SPOKEN) if os.path.exists(SPOKEN) else set()
    for _, name, _ in spoken - wanted:
        if os.path.exists(CLIPS + name + '.ogg'):
            os.remove(CLIPS + name + '.ogg')
    new = sorted(line for line in wanted if line not in spoken or not os.path.exists(CLIPS + line[1] + '.ogg'))
    with tempfile.TemporaryDirectory() as folder, Pool() as pool:
        phones.prepare([(name, text) for _, name, text in new], folder, os.cpu_count())
        pool.map(speak, [(folder, *line) for line in new], chunksize=4)
    with open(SPOKEN, 'w') as table:
        table.writelines('\t'.join(line) + '\n' for line in sorted(wanted, key=lambda line: line[1]))
    print(f'{len(new)} of {len(wanted)} lines spoken')


if __name__ == '__main__':
    main()
