"""
Speaks the commentators' lines: mood, clip name and text, separated by tabs. He calls the match, she is the expert who
speaks between the balls. The mood is excited, interested, neutral or sad.

- *word* carries an accent, **word** is a shout. Most sentences need none: the voice knows what matters in them.
- A comma keeps the voice up, a full stop lets it fall, a question mark lets it rise.
- Numbers and signs are written as words.

Spoken.tsv keeps what each clip says, so that only new and changed lines are spoken; a test compares the two.
"""
import glob
import os
import zlib
from multiprocessing import Pool

import dsp
import speaker
from out import FOLDER, HERE

CLIPS = FOLDER + 'Commentary/EnglishTarvo/'
SPOKEN = HERE + 'Spoken.tsv'
HE, SHE = 'bm_daniel+bm_fable', 'bf_emma+bf_lily'
LOUDNESS = {'sad': -19, 'neutral': -18.5, 'interested': -18, 'excited': -17}


def read(path):
    with open(path) as table:
        return {tuple(line.rstrip('\n').split('\t')) for line in table if line.strip()}


def box(sound, rate, lufs):
    """The commentary box: clean, present, even, and a hint of a small room."""
    sound = dsp.high_pass(sound, rate, 80)
    sound = dsp.equalise(sound, dsp.peak(rate, 250, -1.5, .8), dsp.peak(rate, 3000, 2, .7))
    sound = dsp.compress(sound / abs(sound).max(), rate, -20, 2.5, 4, 110)
    sound = dsp.room(sound, rate, .16, .002, 250, 6000, .06, 7, [(3.1, .08, .3), (5.7, .06, .8), (9.4, .04, .5)]).mean(1)
    return dsp.master(dsp.trim(sound, rate, -45), rate, lufs)


def speak(line):
    voice, (mood, name, text) = line
    sound = speaker.speak(text, mood, voice, zlib.crc32(name.encode()))
    dsp.save(CLIPS + name + '.ogg', box(sound, speaker.RATE, LOUDNESS[mood]), speaker.RATE, 1)


def main():
    hers = read(HERE + 'Lines/Expert.tsv')
    wanted = set().union(*map(read, glob.glob(HERE + 'Lines/*.tsv')))
    spoken = read(SPOKEN) if os.path.exists(SPOKEN) else set()
    for _, name, _ in spoken - wanted:
        if os.path.exists(CLIPS + name + '.ogg'):
            os.remove(CLIPS + name + '.ogg')
    new = sorted(line for line in wanted if line not in spoken or not os.path.exists(CLIPS + line[1] + '.ogg'))
    with Pool() as pool:
        pool.map(speak, [(SHE if line in hers else HE, line) for line in new], chunksize=4)
    with open(SPOKEN, 'w') as table:
        table.writelines('\t'.join(line) + '\n' for line in sorted(wanted, key=lambda line: line[1]))
    print(f'{len(new)} of {len(wanted)} lines spoken')


if __name__ == '__main__':
    main()
