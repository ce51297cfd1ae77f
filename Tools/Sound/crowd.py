"""
The spectators: never plain noise, but thousands of voices and hands, each at a place in the stands. Loops are written
into a ring, echoes included, so they have no seam.
"""
import numpy as np

import dsp
import spectators as people
from out import write

RATE = people.RATE
ROWS = 4                                    # distances: from the near stand to the other side of the ground
NEARNESS = (1, .6, .38, .25)
SHARE = (.12, .28, .35, .25)
AIR = (13000, 7500, 4800, 3200)             # air and heads take the treble
ANSWER = (.5, .8, 1.1, 1.4)                 # the farther away, the more of it comes back from the stands
LATER = .09                                 # seconds from row to row
TAIL = 8
TAKES = {'Cheer3': 8, 'DisAppoint3': 4, 'Gasp_01': 4}   # what a match is full of


class Stands:
    def __init__(self, seconds, seed, is_ring=False):
        self.length, self.is_ring = int(seconds * RATE), is_ring
        self.random = np.random.default_rng(seed)
        self.rows = np.zeros((ROWS, self.length + (0 if is_ring else TAIL * RATE), 2))

    def add(self, sound, seconds, strength=1.0, place=None, row=None):
        """place: 0 on the left to 1 on the right; without one, somewhere"""
        random = self.random
        place = random.uniform() if place is None else place
        row = int(random.choice(ROWS, p=SHARE)) if row is None else row
        at = int((seconds + row * LATER + random.uniform(0, .05)) * RATE)
        ears = np.sqrt([1 - place, place]) * NEARNESS[row] * strength
        for ear, later in ((0, int(place * 14)), (1, int((1 - place) * 14))):
            moments = at + later + np.arange(len(sound))
            if self.is_ring:
                self.rows[row, moments % self.length, ear] += ears[ear] * sound
            else:
                inside = moments < self.rows.shape[1]
                self.rows[row, moments[inside], ear] += ears[ear] * sound[inside]

    def applaud(self, count, tempo, strength, begin=0.0, end=None, swell=lambda t: 1.0):
        """Everybody claps in his own time; all hits of one kind of hands are rung at once."""
        random = self.random
        end = end or self.length / RATE
        hits = {}
        for _ in range(count):
            row, hands, place = int(random.choice(ROWS, p=SHARE)), int(random.integers(40)), random.uniform()
            pause = 1 / np.clip(random.normal(tempo, .7), 2, 6.5)
            t = begin + random.uniform(0, pause) + (0 if self.is_ring else random.exponential(.25))
            force = strength * random.lognormal(0, .5) * NEARNESS[row]
            stop = end if self.is_ring else begin + (end - begin) * random.uniform(.45, 1)
            train = hits.setdefault((row, hands), np.zeros(self.rows.shape[1:]))
            while t < stop:
                at = int((t + row * LATER) * RATE)
                at = at % self.length if self.is_ring else min(at, len(train) - 1)
                train[at] += force * random.uniform(.6, 1.1) * swell(t) * np.sqrt([1 - place, place])
                t += pause * (1 + .07 * random.standard_normal())
        claps = [people.clap(random) for _ in range(40)]
        for (row, hands), train in hits.items():
            self.rows[row] += self.ring(train, claps[hands][:, None] * [1, 1])

    def ring(self, sound, answer):
        n = len(sound) if self.is_ring else int(2 ** np.ceil(np.log2(len(sound) + len(answer))))
        return np.fft.irfft(np.fft.rfft(sound, n, axis=0) * np.fft.rfft(answer, n, axis=0), n, axis=0)[:len(sound)]

    def mix(self, seconds=1.5, wet=.5):
        random = np.random.default_rng(99)
        t = np.arange(int(seconds * 1.2 * RATE)) / RATE
        sound = 0
        for row in range(ROWS):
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
        lag, hertz = random.normal(0, .045), 196 * random.choice([.5, 1, 1, 2], p=[.1, .4, .35, .15])
        for at, seconds, semitones in notes:
            height = hertz * 2 ** ((semitones + random.normal(0, .25)) / 12)
            sound = people.shout(random, 'oh', seconds, height, [-1.5, 0, 0, -1], random.uniform(.95, 1.1), .6, -6)
            stands.add(sound, begin + at + lag + random.normal(0, .02), strength, np.clip(place + random.normal(0, .05), 0, 1), 2)


def loop(name, lufs, seed, talk, claps, joy, extras, murmurs, voices):
    """talk, joy: voices a second. claps, joy: how many and how strong."""
    seconds = 30
    stands = Stands(seconds, seed, is_ring=True)

    def swell(t):
        return 1 + .35 * np.sin(4 * np.pi * t / seconds + 1) + .2 * np.sin(10 * np.pi * t / seconds + 2)

    scatter(stands, murmurs, stands.random.uniform(0, seconds, int(talk * seconds)), lambda t: .8 * swell(t), .4, (.85, 1.2))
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


def reaction(name, lufs, seed, seconds, voices, count, claps, murmurs, rise=.24, hold=.55, whistling=0):
    """All shout within a moment; later claps and talk follow."""
    stands = Stands(seconds, seed)
    random = stands.random
    first, later = count // 2, count - count // 2
    moments = [*np.abs(random.normal(0, rise, first)), *(rise + random.beta(1, 2.2, later) * seconds * hold)]
    scatter(stands, voices, moments, lambda t: 1.0)
    scatter(stands, murmurs, random.uniform(.1 * seconds, .8 * seconds, int(20 * seconds)), lambda t: .4, 0, (.9, 1.15))
    if claps:
        stands.applaud(claps, 4.3, .7, .35, seconds * .92, lambda t: np.exp(-max(0, t - seconds * .45) / (seconds * .3)))
    for t in random.uniform(.2, max(.3, seconds * hold), whistling):
        stands.add(people.whistle(random), t, .5)
    sound = stands.mix(1.6, .55)[:int((seconds + 1.2) * RATE)]
    t = np.arange(len(sound)) / RATE
    sound *= np.clip((seconds + 1.2 - t) / 1.6, 0, 1)[:, None] ** 1.5
    sound = dsp.trim(dsp.high_pass(sound, RATE, 70), RATE, -50)
    write('Sound/CrowdAmbience/' + name, dsp.master(sound, RATE, lufs), RATE, 4)


def reactions(name, lufs, seed, *how, **more):
    """One, or several takes of what comes again and again."""
    for take in range(TAKES.get(name.split('/')[-1], 1)):
        reaction(name + (f'_{take + 1}' if take else ''), lufs, seed + 100 * take, *how, **more)


def main():
    murmurs = people.murmurs(5)
    joy = people.shouts(21, 140, ['aah', 'yeah', 'woo', 'hey', 'yeah'], (.7, 2.6), (230, 400), (380, 640), lambda r: [
        r.uniform(-6, -2), r.uniform(-.5, 1), r.uniform(0, 2), r.uniform(-9, -3)], -5)
    grief = people.shouts(22, 90, ['oh', 'ooh', 'aww', 'aww'], (.8, 2.3), (150, 250), (260, 400), lambda r: [
        r.uniform(-1, 2), r.uniform(1, 3), r.uniform(-3, -1), r.uniform(-11, -7)], -9)
    fright = people.shouts(23, 60, ['ooh', 'oh', 'aah'], (.35, .9), (200, 330), (340, 560), lambda r: [
        r.uniform(-5, -2), 2, 1, r.uniform(-6, -2)], -8)

    # At the usual volumes a commentator speaks 17 dB above the murmur, and 5 dB above the greatest roar. The joy at a
    # wicket must be heard without a cheer too, also after applause.
    loop('Normal_01', -29, 1, 42, (0, 0), (.5, .18), quiet_moments, murmurs, joy)
    loop('Applause_01', -26.5, 2, 45, (260, .95), (5, .55), whistles, murmurs, joy)
    loop('Celebratory_01', -21, 3, 15, (260, .8), (60, .9), party, murmurs, joy)

    for size, (seconds, count, claps, whistling, lufs) in enumerate(
            ((2.2, 70, 40, 0, -24.5), (3, 130, 90, 1, -23), (4, 220, 150, 3, -21.5), (5.2, 330, 220, 5, -20.5), (7, 520, 300, 9, -19.5)), 1):
        reactions(f'CheerSounds/CheerAmb/Cheer{size}', lufs, 30 + size, seconds, joy, count, claps, murmurs, whistling=whistling)
    reaction('Cheer_01', -21, 40, 4.5, joy, 260, 200, murmurs, rise=.2, hold=.49, whistling=3)
    reactions('Gasp_01', -22.5, 41, 1.6, fright, 150, 0, murmurs, rise=.09, hold=.22)
    for size, (seconds, count, claps, lufs) in enumerate(
            ((1.5, 60, 0, -25), (2, 100, 0, -24.5), (2.4, 150, 0, -23), (3, 200, 30, -22), (3.4, 260, 40, -21.5), (2.7, 130, 70, -23.5)), 1):
        reactions(f'DisAppointmentSounds/DisAppointAmb/DisAppoint{size}', lufs, 50 + size, seconds, grief, count, claps, murmurs,
                  rise=.14, hold=.28)


if __name__ == '__main__':
    main()
