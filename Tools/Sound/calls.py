"""Umpires' calls and players' shouts, heard across the grass. A shout by a whole side is several men at once."""
import zlib

import numpy as np
from scipy.signal import resample

import dsp
import model
import speaker
from out import write
from speaker import RATE

UMPIRE = 'am_michael'
PLAYERS = ['am_adam', 'am_echo', 'am_eric', 'am_fenrir', 'am_liam', 'am_onyx', 'am_puck', 'bm_fable', 'bm_george']
# What every third man of a side shouts instead.
OTHERS = {'Howzat!': 'Yes!', 'Catch!': 'Catch it!'}
# Semitones up; more of them in the middle and at the end of the last stressed vowel; how much longer such vowels are
# held; how hard the voice is pressed, in dB.
EFFORTS = {
    'says': (4, 0, 0, 1.5, 8), 'calls': (7, 0, 0, 1.5, 10), 'shouts': (9, 2, 0, 1.8, 14), 'yells': (10, 0, 0, 1.5, 14),
    'appeals': (10, 8, -9, 3.2, 15), 'groans': (7, -1, -4, 2.2, 8),
}

# Clip with its first number, takes, players (0: the umpire calls), loudness against the others in dB, effort, words.
CALLS = [
    ('Four/1_Four', 2, 0, 0, 'says', 'Four!'), ('Six/1_Six', 3, 0, 0, 'says', 'Six!'), ('Out/1_Out', 3, 0, 0, 'says', 'Out!'),
    ('NotOut/1_NotOut', 4, 0, 0, 'says', 'Not out.'), ('Wide/1_Wide', 1, 0, 0, 'calls', 'Wide ball!'),
    ('NoBall/1_NoBall', 3, 0, 0, 'shouts', 'No ball!'), ('Byes/1_Byes', 2, 0, 0, 'says', 'Byes.'),
    ('FreeHit/1_FreeHit', 2, 0, 0, 'says', 'Free hit!'),
    ('Hawzaat/1_Howzaat', 5, 4, 0, 'appeals', 'Howzat!'),
    ('Hawzaat_half_hearted/1_Howzaat_half_hearted', 6, 1, -3, 'calls', 'Howzat?'),
    ('Group/3_Group_Howzaat', 1, 9, 1, 'appeals', 'Howzat!'), ('Group/4_Group_Ohh', 1, 7, -1, 'groans', 'Oh no.'),
    ('Catch/1_Catch', 3, 1, 0, 'yells', 'Catch!'), ('Catch_it/1_Catch_it', 6, 1, 0, 'yells', 'Catch it!'),
    ('Group/1_Catch', 2, 4, 0, 'yells', 'Catch!'), ('Come_on/1_Come_on', 1, 1, -2, 'calls', 'Come on!'),
    ('Wicket_ComeOn/1_Wicket_ComeOn', 2, 4, 0, 'shouts', 'Come on!'),
    ('MissField_ComeOn/1_MissField_ComeOn', 1, 1, -2, 'calls', 'Come on, boys.'),
    ('Bowler_bowler/1_Bowler_bowler', 6, 1, 0, 'shouts', 'Bowler, bowler!'), ('Bowlers/1_Bowlers', 6, 1, 0, 'shouts', "Bowler's!"),
    ('Bowlers_end/1_Bowlers_end', 3, 1, 0, 'shouts', "Bowler's end!"),
    ('Keepers/1_Keepers', 6, 1, 0, 'shouts', "Keeper's!"), ('Keepers_end/1_Keepers_end', 4, 1, 0, 'shouts', "Keeper's end!"),
    ('Keepers_keepers/1_Keepers_keepers', 6, 1, 0, 'shouts', "Keeper's, keeper's!"),
]
LOUDNESS = -11


def shout(text, throat, up, middle, end, hold):
    numbers, _ = speaker.read(text)
    # All shout in one man's way, each with his own throat. Styles for longer texts are steadier.
    style = np.concatenate([speaker.styles(throat)[80, :, :128], speaker.styles('bm_daniel')[80, :, 128:]], 1)
    # Unless it ends in an r, a shouted "bowler" is heard as "bowl".
    schwa, r, *marks = (speaker.symbols()[sound] for sound in 'əɹˈˌ')
    sounds = np.array([0, *(sound for number in numbers for sound in ([schwa, r] if number == schwa else [number])), 0])
    said = {'tokens': sounds[None], 'style': style}
    lengths, = speaker.step('lengths').run(None, {**said, 'speed': np.ones(1, np.float32)})
    # A stressed vowel is heard in the time of the mark before it.
    stressed = np.isin(sounds, marks)
    frames = np.maximum(1, np.round(lengths[0] * np.where(stressed, hold, 1))).astype(np.int64)
    said[model.FRAMES] = frames[None]
    melody, said[model.FORCE] = speaker.step('melody').run(None, said)
    last = np.flatnonzero(stressed)[-1]
    vowel = 2 * frames[:last].sum() + 2 * frames[last] * np.array([0, .3, 1])
    up = up + np.interp(np.arange(melody.size), vowel, [0, middle, end])
    said[model.PITCH] = np.where(melody > 60, melody * 2 ** (up / 12), melody).astype(np.float32)
    sound, = speaker.step('sound').run(None, said)
    left = 600 * (frames[:-3].sum() + 6) - np.arange(len(sound))      # then the model hums
    return sound[left > 0] * np.minimum(1, left[left > 0] / 1200)


def pressed(x, decibels):
    """Who shouts loses depth and gains edge."""
    x = dsp.high_pass(x, RATE, 150 + 10 * decibels)
    x = dsp.equalise(x, dsp.peak(RATE, 2400, decibels, .7), dsp.high_shelf(RATE, 5500, -.6 * decibels))
    return dsp.compress(x / abs(x).max(), RATE, -16, 3, 3, 90)


def one(text, throat, effort, random):
    up, middle, end, hold, press = EFFORTS[effort]
    x = shout(text, throat, up + random.uniform(-2, 1), middle, end, hold * random.uniform(.85, 1.15))
    size = random.uniform(.9, 1)
    return pressed(resample(x, int(len(x) * size * RATE / 24000)), press)


def side(text, players, effort, random):
    voices = (one(OTHERS.get(text, text) if place % 3 == 2 else text, throat, effort, random)
              for place, throat in enumerate(random.permutation(PLAYERS)[:players]))
    return dsp.together(voices, RATE, random)


def main():
    for clip, takes, players, level, effort, text in CALLS:
        place, name = clip.split('/')
        first, name = name.split('_', 1)
        for take in range(int(first), int(first) + takes):
            path = f'{place}/{take}_{name}'
            random = np.random.default_rng(zlib.crc32(path.encode()))
            x = side(text, players, effort, random) if players else one(text, UMPIRE, effort, random)
            x = dsp.trim(dsp.ground(x, RATE, .08), RATE, -45)
            write('In_Ground_Sounds/' + path, dsp.master(x, RATE, LOUDNESS + level, -2), RATE, 2)


if __name__ == '__main__':
    main()
