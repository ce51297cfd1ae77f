"""
The spectators: never plain noise, but thousands of voices and hands, each at a place in the stands. Loops are written
into a ring, echoes included, so they have no seam.
"""
import numpy as np

import dsp
import spectators as people
from out import write

RATE = people.RATE
SOUND = 343                                 # metres a second
METRES = np.array([30, 55, 85, 130])        # rings of spectators: from the near stand to the other side of the ground
SHARE = (.1, .25, .33, .32)
NEARNESS, LATER = METRES[0] / METRES, METRES / SOUND
AIR = (12000, 7000, 4500, 3000)             # air and heads take the treble
ANSWER = (.5, .8, 1.1, 1.4)                 # the farther away, the more of it comes back from the stands
APART = .6 / SOUND                          # seconds from the left microphone to the right one
TAIL = 8
TAKES = {'Cheer3': 8, 'DisAppoint3': 4, 'Gasp_01': 4}   # what a match is full of


class Stands:
    def __init__(self, seconds, seed, is_ring=False):
        self.length, self.is_ring = int(seconds * RATE), is_ring
        self.random = np.random.default_rng(seed)
        self.rows = np.zeros((len(METRES), self.length + (0 if is_ring else TAIL * RATE), 2))

    def add(self, sound, seconds, strength=1.0, place=None, row=None):
        """place: 0 on the left to 1 on the right; without one, somewhere"""
        place = self.random.uniform() if place is None else place
        row = self.somewhere() if row is None else row
        for ear, far in enumerate((place, 1 - place)):
            moments = int((seconds + LATER[row] + far * APART) * RATE) + np.arange(len(sound))
            heard = np.cos(far * np.pi / 2) * NEARNESS[row] * strength * sound
            if self.is_ring:
                self.rows[row, moments % self.length, ear] += heard
            else:
                inside = moments < self.rows.shape[1]
                self.rows[row, moments[inside], ear] += heard[inside]

    def somewhere(self):
        return int(self.random.choice(len(METRES), p=SHARE))

    def applaud(self, count, tempo, strength, begin=0.0, end=None, swell=lambda t: 1.0):
        """Everybody has his own hands, place and time, and stops when he likes."""
        random = self.random
        end = end or self.length / RATE
        for _ in range(count):
            hands, place, row = people.clap(random), random.uniform(), self.somewhere()
            pause = 1 / np.clip(random.normal(tempo, .7), 2, 6.5)
            t = begin + random.uniform(0, pause) + (0 if self.is_ring else random.exponential(.25))
            force = strength * random.lognormal(0, .5)
            stop = end if self.is_ring else begin + (end - begin) * random.uniform(.35, 1)
            while t < stop:
                self.add(hands, t, force * random.uniform(.6, 1.1) * swell(t), place, row)
                t += pause * (1 + .07 * random.standard_normal())

    def ring(self, sound, answer):
        n = len(sound) if self.is_ring else int(2 ** np.ceil(np.log2(len(sound) + len(answer))))
        return np.fft.irfft(np.fft.rfft(sound, n, axis=0) * np.fft.rfft(answer, n, axis=0), n, axis=0)[:len(sound)]

    def mix(self, seconds=1.5, wet=.5):
        random = np.random.default_rng(99)
        t = np.arange(int(seconds * 1.2 * RATE)) / RATE
        sound = 0
        for row in range(len(METRES)):
            answer = random.standard_normal((len(t), 2)) * (np.exp(-6.9 * t / seconds) * np.minimum(1, t / .05))[:, None]
            answer = dsp.band_pass(answer, RATE, 150, (5200, 3800, 2800, 2200)[row], 1)
            answer *= wet * ANSWER[row] / np.sqrt((answer ** 2).sum(0))
            direct = np.zeros((256, 2))
            direct[0] = 1
            answer[:256] += dsp.low_pass(direct, RATE, AIR[row], 1)
            sound = sound + self.ring(self.rows[row], answer)
        return sound


def bent(sound, ratio):
    """The same voice, higher or lower."""
    return np.interp(np.arange(0, len(sound) - 1, ratio), np.arange(len(sound)), sound)


def scatter(stands, bank, moments, strength, spread=.45, bend=(.88, 1.14)):
    for t in moments:
        voice = bank[stands.random.integers(len(bank))]
        stands.add(bent(voice, stands.random.uniform(*bend)), t, strength(t) * stands.random.lognormal(0, spread))


def drumming(stands, begin, bars, strength, row, place, tempo):
    beat = 60 / tempo
    for bar in range(bars):
        for at in (0, .75, 1.5, 2, 2.5, 3, 3.5):
            is_strong = at in (0, 2)
            sound = people.drum(stands.random, 92 if is_strong else 124)
            stands.add(sound, begin + (bar * 4 + at) * beat, strength * (1 if is_strong else .7), place, row)
        for at in np.arange(0, 4, .5):
            stands.add(people.stick(stands.random), begin + (bar * 4 + at) * beat, strength * .35, place, row)


def chant(stands, begin, notes, singers, strength, place):
    """A block of friends sings on one vowel, nearly together. notes: seconds, length, semitones."""
    random = stands.random
    for _ in range(singers):
        lag, voice = random.normal(0, .045), str(random.choice(people.VOICES))
        hertz = 392 if voice[1] == 'f' else 196
        for at, seconds, semitones in notes:
            height = hertz * 2 ** ((semitones + random.normal(0, .25)) / 12)
            sound = people.shout(voice, 'Oh!', seconds, height, [-1.5, 0, 0, -1], .4, int(random.integers(1 << 30)))
            stands.add(sound, begin + at + lag + random.normal(0, .02), strength, np.clip(place + random.normal(0, .05), 0, 1), 2)


def loop(name, lufs, seed, talking, claps, joy, extras, talk, voices):
    """talking, joy: voices a second. claps, joy: how many and how strong."""
    seconds = 30
    stands = Stands(seconds, seed, is_ring=True)

    def swell(t):
        return 1 + .1 * np.sin(4 * np.pi * t / seconds + 1) + .06 * np.sin(10 * np.pi * t / seconds + 2)

    scatter(stands, talk, stands.random.uniform(0, seconds, int(talking * seconds)), swell, .4, (.92, 1.1))
    if claps[0]:
        stands.applaud(claps[0], 4.1, claps[1], swell=swell)
    scatter(stands, voices, stands.random.uniform(0, seconds, int(joy[0] * seconds)), lambda t: joy[1] * swell(t), .5)
    extras(stands)
    sound = stands.mix()
    sound = dsp.high_pass(np.vstack([sound, sound]), RATE, 70)[len(sound):]     # run in, or the filter clicks at the seam
    write('Sound/CrowdAmbience/' + name, dsp.master(sound, RATE, lufs, -2), RATE, 4)


def quiet_moments(stands):
    for t, place in ((4, .2), (13.5, .8), (21.7, .4)):
        stands.add(people.whistle(stands.random), t, .25, place, 3)
    drumming(stands, 15, 3, .7, 3, .85, 112)
    stands.applaud(9, 3.6, .05, 6, 9)
    stands.applaud(14, 3.8, .05, 23, 27)


def whistles(stands):
    for t in stands.random.uniform(0, 30, 7):
        stands.add(people.whistle(stands.random), t, .35)


def party(stands):
    drumming(stands, 1.2, 5, 2.6, 2, .2, 112)
    drumming(stands, 17, 5, 3, 3, .8, 118)
    for t in stands.random.uniform(0, 30, 14):
        stands.add(people.whistle(stands.random), t, 1.2 * stands.random.uniform(.4, 1))
    for t, hertz, seconds in ((12, 233, 1.6), (13.9, 233, .8), (26, 208, .4), (26.5, 208, .4), (27, 277, 1.1)):
        stands.add(people.horn(stands.random, hertz, seconds), t, 3, .3 if hertz == 233 else .75, 2)
    song = [(0, .5, 0), (.55, .5, 0), (1.1, 1, 5), (2.2, .5, 4), (2.75, .5, 2), (3.3, 1.2, 0)]
    for begin in (3.5, 8.2):
        chant(stands, begin, song, 40, 1.5, .7)


def reaction(name, lufs, seed, seconds, voices, count, claps, talk, rise=.24, hold=.55, whistling=0):
    """All shout within a moment; later claps and talk follow."""
    stands = Stands(seconds, seed)
    random = stands.random
    first, later = count // 2, count - count // 2
    moments = [*random.gamma(3, rise / 3, first), *(rise + random.beta(1, 2.2, later) * seconds * hold)]
    scatter(stands, voices, moments, lambda t: .8)
    scatter(stands, talk, random.uniform(.1 * seconds, .8 * seconds, int(20 * seconds)), lambda t: .2, 0)
    if claps:
        stands.applaud(claps, 4.3, .9, .35, seconds * .92, lambda t: np.exp(-max(0, t - seconds * .45) / (seconds * .3)))
    for t in random.uniform(.2, max(.3, seconds * hold), whistling):
        stands.add(people.whistle(random), t, .5)
    sound = stands.mix(1.6, .55)[:int((seconds + .8) * RATE)]
    t = np.arange(len(sound)) / RATE
    sound *= np.clip((seconds + .8 - t) / 1.4, 0, 1)[:, None] ** 1.5
    sound = dsp.trim(dsp.high_pass(sound, RATE, 70), RATE, -50, .1)
    write('Sound/CrowdAmbience/' + name, dsp.master(sound, RATE, lufs), RATE, 4)


def reactions(name, lufs, seed, *how, **more):
    """One, or several takes of what comes again and again."""
    for take in range(TAKES.get(name.split('/')[-1], 1)):
        reaction(name + (f'_{take + 1}' if take else ''), lufs, seed + 100 * take, *how, **more)


def main():
    talk = people.talk()
    joy = people.shouts(21, 200, ['Yeah!', 'Yes!', 'Yeah!', 'Woo!', 'Yes!', 'Shot!', 'Go on!', 'Come on!'],
                        (.7, 2.6), (290, 470), (420, 700), [(-6, -2), (-.5, 1), (0, 2), (-9, -3)], 1)
    grief = people.shouts(22, 120, ['Oh!', 'Ooh!', 'Oh!', 'Oh no!'],
                          (1.4, 2.6), (170, 270), (280, 420), [(-1, 2), (1, 3), (-3, -1), (-11, -7)], .2)
    fright = people.shouts(23, 80, ['Ooh!', 'Oh!'],
                           (.4, 1), (190, 300), (300, 460), [(-5, -2), (2, 2), (1, 1), (-6, -2)], .4)

    # At the usual volumes a commentator speaks 14 dB above the murmur, and 5 dB above the greatest roar, which makes way
    # for him. The joy at a wicket must be heard without a cheer too, also after applause.
    loop('Normal_01', -27, 1, 70, (0, 0), (.5, .18), quiet_moments, talk, joy)
    loop('Applause_01', -25.5, 2, 10, (800, 1.3), (3, .3), whistles, talk, joy)
    loop('Celebratory_01', -21, 3, 15, (260, 1), (60, .6), party, talk, joy)

    for size, (seconds, count, claps, whistling, lufs) in enumerate(
            ((2.2, 100, 130, 0, -24.5), (3, 180, 160, 1, -23), (4, 300, 300, 3, -21.5), (5.2, 450, 450, 5, -20.5), (7, 600, 900, 9, -19.5)), 1):
        reactions(f'CheerSounds/CheerAmb/Cheer{size}', lufs, 30 + size, seconds, joy, count, claps, talk, whistling=whistling)
    reaction('Cheer_01', -21, 40, 4.2, joy, 300, 300, talk, rise=.2, hold=.49, whistling=3)
    reactions('Gasp_01', -22.5, 41, 1.6, fright, 200, 0, talk, rise=.09, hold=.22)
    for size, (seconds, count, claps, lufs) in enumerate(
            ((1.5, 80, 0, -25), (2, 140, 0, -24.5), (2.4, 200, 0, -23), (3, 280, 30, -22), (3.4, 360, 40, -21.5), (2.7, 180, 70, -23.5)), 1):
        reactions(f'DisAppointmentSounds/DisAppointAmb/DisAppoint{size}', lufs, 50 + size, seconds, grief, count, claps, talk,
                  rise=.16, hold=.04)


if __name__ == '__main__':
    main()
