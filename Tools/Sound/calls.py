"""Umpires' calls and players' shouts, heard across the grass. A shout by a whole side is several men at once."""
import tempfile
import zlib

import numpy as np

import dsp
import phones
import voice
from out import write

# Clip with its first number, takes, men, loudness against the others in dB, words.
CALLS = [
    ('Four/1_Four', 2, 1, 0, '*Four*!'), ('Six/1_Six', 3, 1, 0, '*Six*!'), ('Out/1_Out', 3, 1, 0, '*Out*!'),
    ('NotOut/1_NotOut', 4, 1, 0, '*Not* *out*.'), ('Wide/1_Wide', 1, 1, 0, '*Wide* *ball*!'),
    ('NoBall/1_NoBall', 3, 1, 0, '*No* *ball*!'), ('Byes/1_Byes', 2, 1, 0, '*Byes*.'), ('FreeHit/1_FreeHit', 2, 1, 0, '*Free* *hit*!'),
    ('Hawzaat/1_Howzaat', 5, 4, 0, '**Howzat**!'), ('Hawzaat_half_hearted/1_Howzaat_half_hearted', 6, 1, -3, '*Howzat*?'),
    ('Group/3_Group_Howzaat', 1, 9, 1, '**Howzat**!'), ('Group/4_Group_Ohh', 1, 7, -1, '*Oh*!'),
    ('Catch/1_Catch', 3, 1, 0, '*Catch*!'), ('Catch_it/1_Catch_it', 6, 1, 0, '*Catch* *it*!'), ('Group/1_Catch', 2, 4, 0, '*Catch*!'),
    ('Come_on/1_Come_on', 1, 1, -2, 'Come *on*!'), ('Wicket_ComeOn/1_Wicket_ComeOn', 2, 4, 0, 'Come *on*!'),
    ('MissField_ComeOn/1_MissField_ComeOn', 1, 1, -2, '*Come* on, *boys*.'),
    ('Bowler_bowler/1_Bowler_bowler', 6, 1, 0, '*Bowler*, *bowler*!'), ('Bowlers/1_Bowlers', 6, 1, 0, "*Bowler's*!"),
    ('Bowlers_end/1_Bowlers_end', 3, 1, 0, "*Bowler's* *end*!"), ('Keepers/1_Keepers', 6, 1, 0, "*Keeper's*!"),
    ('Keepers_end/1_Keepers_end', 4, 1, 0, "*Keeper's* *end*!"), ('Keepers_keepers/1_Keepers_keepers', 6, 1, 0, "*Keeper's*, *keeper's*!"),
]
LOUDNESS = -11


def outdoors(x, seed):
    x = dsp.equalise(dsp.high_pass(x, voice.RATE, 160), dsp.peak(voice.RATE, 2500, 4, .8))
    x = dsp.compress(x / abs(x).max(), voice.RATE, -16, 3, 3, 90)
    return dsp.trim(dsp.room(x, voice.RATE, .7, .01, 300, 3500, .12, seed, [(7, .08, .5)]).mean(1), voice.RATE, -45)


def shout(path, text, men, random):
    """Each of them has another throat and begins in his own time."""
    together = np.zeros(4 * voice.RATE)
    for man in range(men):
        x = voice.speak(path, text, 'call', int(random.integers(1 << 30)), scale=random.uniform(.84, 1.0), pitch=random.uniform(-8.5, -3.5))
        at = int(abs(random.normal(0, .05)) * voice.RATE) if man else 0
        x = x[:len(together) - at]
        together[at:at + len(x)] += x * (random.uniform(.4, 1) if man else 1)
    return together


def main():
    texts = sorted({call[-1] for call in CALLS})
    with tempfile.TemporaryDirectory() as folder:
        phones.prepare([(str(i), text) for i, text in enumerate(texts)], folder, 4)
        for clip, takes, men, level, text in CALLS:
            place, name = clip.split('/')
            first, name = name.split('_', 1)
            for take in range(int(first), int(first) + takes):
                path = f'{place}/{take}_{name}'
                random = np.random.default_rng(zlib.crc32(path.encode()))
                x = outdoors(shout(f'{folder}/{texts.index(text)}', text, men, random), take)
                write('In_Ground_Sounds/' + path, dsp.master(x, voice.RATE, LOUDNESS + level, -2), voice.RATE, 2)


if __name__ == '__main__':
    main()
