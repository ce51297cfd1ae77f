"""
Bat, pad, stumps, hands, boards, boots and buttons: struck bodies as sums of dying tones, set off by the force of a
real contact. A harder blow is shorter, so it reaches higher tones.
"""
import numpy as np

import dsp
from out import write

RATE = 44100

# Tones of a body: Hertz, strength, seconds until they are gone.
BLADE = [(118, 1, .30), (392, .9, .16), (512, .25, .10), (765, .7, .10), (1190, .6, .075), (1640, .75, .060),
         (2230, .7, .045), (2960, .5, .034), (3700, .4, .026), (4600, .3, .020), (5900, .22, .014), (7300, .15, .010)]
STUMP = [(267, .5, .10), (736, 1, .16), (1443, .9, .12), (2385, .7, .08), (3560, .5, .05), (4900, .3, .03)]
BAIL = [(3300, 1, .03), (5100, .5, .02), (8200, .3, .012)]
SOIL = [(62, 1, .12), (95, .7, .09), (150, .3, .05)]
PAD = [(105, .7, .09), (190, 1, .07), (330, .9, .05), (620, .5, .03), (1150, .2, .015)]
LEATHER = [(1050, 1, .022), (1850, .6, .014)]
PALM = [(190, .6, .05), (420, 1, .045), (880, .9, .03), (1650, .5, .015)]
BOOT = [(54, 1, .11), (82, .8, .09), (140, .4, .05)]

# power: 0 to 1. miss: 0 for the middle, which leaves the low tones at rest, 1 for the toe, where the blade jars.
# edge: how thin the touch is. air: the rush of a full swing.
BATS = {
    'Middled_01': dict(power=.85, miss=.05), 'Middled_02': dict(power=.9, miss=.10), 'Middled_03': dict(power=.8, miss=0),
    'Drive_01': dict(power=.75, miss=.08), 'Drive_02': dict(power=.7, miss=.15), 'StraightDrive_01': dict(power=.8, miss=0),
    'Pulled_01': dict(power=.9, miss=.2), 'Hooked_01': dict(power=.85, miss=.25), 'Hooked_02': dict(power=.9, miss=.15),
    'Glanced_01': dict(power=.4, miss=.25, edge=.45), 'Swept_01': dict(power=.7, miss=.3),
    'Switched_01': dict(power=.75, miss=.35), 'Cut_01': dict(power=.8, miss=.2, edge=.1),
    'Guided_01': dict(power=.38, miss=.3, edge=.25), 'Hammered_01': dict(power=1, miss=.12, air=1),
    'StoppedFast_01': dict(power=.45, miss=.3), 'StoppedSpin_01': dict(power=.25, miss=.25),
    'PoorlyTimed_01': dict(power=.55, miss=1), 'PoorlyTimed_02': dict(power=.5, miss=.85),
    'PoorlyTimed_03': dict(power=.6, miss=.95),
    'EdgedFast_01': dict(power=.45, miss=.2, edge=1), 'EdgedSpin_01': dict(power=.28, miss=.2, edge=.9),
}


def struck(tones, contact, seconds, hardness=1.5):
    """A body that is pressed for some seconds and rings on."""
    n = int(seconds * RATE)
    press = max(4, int(contact * RATE))
    force = np.zeros(n)
    force[:press] = np.sin(np.pi * (np.arange(press) + .5) / press) ** hardness
    force /= force.sum()
    t = np.arange(n) / RATE
    ring = sum(strength * np.sin(2 * np.pi * hertz * t) * np.exp(-6.9 * t / gone) for hertz, strength, gone in tones)
    return np.fft.irfft(np.fft.rfft(force, 2 * n) * np.fft.rfft(ring, 2 * n))[:n]


def puff(random, seconds, low, high, decay, rise=.0005):
    """Friction: a breath of noise."""
    t = np.arange(int(seconds * RATE)) / RATE
    return dsp.band_pass(random.standard_normal(len(t)), RATE, low, high, 1) * np.exp(-t / decay) * np.minimum(1, t / rise)


def even(x):
    return x / np.abs(x).max()


def put(sound, x, seconds, strength=1.0):
    at = int(seconds * RATE)
    x = x[:len(sound) - at]
    sound[at:at + len(x)] += strength * x


def detuned(random, tones, spread):
    return [(hertz * random.uniform(1 - spread, 1 + spread), strength, gone) for hertz, strength, gone in tones]


def bat(random, power, miss, edge=0.0, air=0.0):
    contact = (.0017 - .0011 * power) * (1 - .45 * edge)
    blade = []
    for hertz, strength, gone in detuned(random, BLADE, .015):
        low = np.exp(-(hertz / 900) ** 2)
        strength *= (1 - low * (.9 - .95 * miss)) * (1 - .55 * miss * (1 - low)) * (min(1, (hertz / 2600) ** 1.3) if edge else 1)
        blade.append((hertz, strength * (hertz / 1000) ** .95, 2.2 * gone * (1 + .3 * miss * low) * (1 - .45 * edge)))
    sound = struck(blade, contact, .7) + (.09 + .13 * power) * (1 - .6 * miss) * struck(blade, .0002, .7)
    ball = struck(detuned(random, LEATHER, .05) + [(240, .6 * (1 - edge), .05)], contact, .7)
    sound = even(sound) + (.75 - .5 * edge) * even(ball)
    sound += puff(random, .7, 1500, 9000, .0016 + .001 * edge, .0002) * (.22 + .33 * power + .15 * edge)
    # Gloves and handle answer softly, a moment later.
    put(sound, puff(random, .08, 250, 1400, .010, .003), .006, .05 + .05 * miss)
    sound += .10 * air * puff(random, .7, 300, 2500, .03, .02)
    return heavy(sound, 2.5) * (.25 + .75 * power)


def heavy(x, weight):
    """Rounds off the first peak, as ear and microphone do, and so leaves room for the ring after it."""
    return np.tanh(weight * even(x)) / np.tanh(weight)


def stumps(random, power):
    sound = np.zeros(int(1.5 * RATE))

    def stump(contact, pitch=1.0):
        return even(struck([(h * pitch, s * random.uniform(.6, 1), g) for h, s, g in detuned(random, STUMP, .03)], contact, .3))

    put(sound, stump(.0009 - .0003 * power), 0)
    put(sound, even(struck(LEATHER + [(250, .7, .05)], .001, .2)), 0, .6)
    put(sound, puff(random, .1, 1500, 9000, .002), 0, .3)
    for at in .004 + random.exponential(.014, 3 + int(4 * power)):        # the others are knocked
        put(sound, stump(.0006, random.choice([.95, 1, 1.06])), at, random.uniform(.25, .7))
    for at in .006 + random.exponential(.035, 7):                         # the bails fly off
        put(sound, even(struck(detuned(random, BAIL, .1), .0003, .1)), at, random.uniform(.08, .25))
    for at, strength in zip((.34, .52, .60, .71), (.30, .16, .12, .06)):    # all of it lands on turf
        at *= random.uniform(.9, 1.1)
        wood = [(h, s * .6, g * .6) for h, s, g in STUMP[:4]] + [(h, s * 2, g) for h, s, g in SOIL]
        put(sound, even(struck(wood, .004, .3)), at, strength * power)
        put(sound, puff(random, .15, 200, 2500, .02, .004), at, .05 * power)
    return heavy(sound, 1.5) * (.5 + .5 * power)


def pad(random, power):
    sound = even(struck(detuned(random, PAD, .04), .0045 - .0015 * power, .3)) + puff(random, .3, 700, 4500, .006, .0008) * .22
    return even(sound) * (.4 + .6 * power)


def pitch(random, power):
    """The ball on hard turf: a dull knock and a scrape of its seam."""
    sound = even(struck(detuned(random, SOIL + [(230, .8, .05), (430, .6, .03), (760, .3, .015)], .05), .0035, .25))
    put(sound, puff(random, .1, 600, 5000, .007, .001), .001, .3)
    return even(sound) * power


def hands(random, power):
    """Two palms round a ball, or a keeper's gloves."""
    sound = even(struck(detuned(random, PALM, .06), .0018, .2)) + puff(random, .2, 900, 7000, .004, .0004) * .5
    return even(sound) * power


def boards(random, power):
    """A thin panel has many tones close together, low and boomy; then its feet rattle."""
    tones = []
    for i in range(1, 9):
        for j in range(1, 5):
            hertz = 21 * ((i / 2.4) ** 2 + (j / .9) ** 2) * random.uniform(.97, 1.03) + 14
            tones.append((hertz, abs(np.sin(i * np.pi * .37) * np.sin(j * np.pi * .55)), .45 / (1 + hertz / 260)))
    sound = np.zeros(int(1.1 * RATE))
    put(sound, even(struck(tones, .0026 - .001 * power, 1.0)), 0)
    put(sound, puff(random, .1, 800, 6000, .004), 0, .22)
    for rattle in range(5):
        foot = struck([(430 * random.uniform(.8, 1.3), 1, .05), (1200 * random.uniform(.8, 1.2), .7, .03)], .001, .1)
        put(sound, even(foot), .05 + .047 * rattle * random.uniform(.9, 1.1), .18 * .62 ** rattle)
    return even(sound) * (.4 + .6 * power)


def footfall(random, power):
    sound = even(struck(detuned(random, BOOT, .06), .011, .35))
    put(sound, puff(random, .14, 250, 3200, .022, .006), .004, .22)
    put(sound, puff(random, .1, 900, 6000, .012, .004), .05, .06)
    return sound * power


def button(hertz, second=0, ring=.05):
    tones = [(hertz, 1, ring), (hertz * 2.76, .35, ring * .5), (hertz * 5.4, .12, ring * .3)]
    return even(struck(tones + ([(second, .8, ring * 1.4)] if second else []), .0007, .12)) * .5


def review():
    """The third umpire's board: four seconds of pulse and ticking that go on for ever."""
    n = 4 * RATE
    t = np.arange(n) / RATE
    ring = np.zeros(n)

    def add(x, at, strength):
        np.add.at(ring, (int(at * RATE) + np.arange(len(x))) % n, strength * x)

    for beat in range(4):
        for later, strength in ((0, 1.0), (.22, .6)):
            add(even(struck([(48, 1, .30), (72, .6, .22)], .018, .5)), beat + later, .55 * strength)
    for tick in range(8):
        add(button(2100 if tick % 2 else 1650, ring=.03), tick * .5, .22)
    for hertz, strength in ((110, .05), (110.25, .05), (164.75, .035), (220.5, .02)):
        ring += strength * np.sin(2 * np.pi * hertz * t) * (1 + .3 * np.sin(np.pi * t))
    ring = np.roll(ring, int(.12 * RATE))                                  # the seam lies in a quiet moment
    return even(dsp.high_pass(np.concatenate([ring, ring]), RATE, 35, 1)[n:]) * .56


def outdoors(x, wet=.14):
    """The stands answer, faintly and late."""
    echoes = [(6, .06, .5), (78, .05, .5), (131, .035, .5)]
    x = dsp.high_pass(dsp.room(x, RATE, .8, .006, 250, 3500, wet, 5, echoes).mean(1), RATE, 35, 1)
    fade = int(.25 * RATE)
    x[-fade:] *= np.linspace(1, 0, fade)
    return dsp.trim(x, RATE, -52, .002) * .8


def main():
    folder = 'Sound/OnFieldSoundFX/'
    for seed, (name, blow) in enumerate(BATS.items()):
        write(folder + name, outdoors(bat(np.random.default_rng(100 + seed), **blow)), RATE, 5)
    for name, make, power in (
            ('Stumps/BowledFastBowler', stumps, 1), ('Stumps/BowledSpinBowler', stumps, .55),
            ('Noises/Pad_01', pad, .9), ('Noises/Pad_02', pad, .75), ('Noises/Pitch_01', pitch, .35), ('Noises/Pitch_02', pitch, .3),
            ('Noises/Hands_01', hands, .6), ('Noises/Hands_02', hands, .5), ('Noises/Boards_01', boards, .9), ('Noises/Boards_02', boards, .5),
            ('Noises/Footfall_01', footfall, .2), ('Noises/Footfall_02', footfall, .16)):
        seed = sum(name.encode())
        write(folder + name, outdoors(make(np.random.default_rng(seed), power), .02 if make is footfall else .1), RATE, 5)
    write(folder + 'ThirdUmpireBoard', review(), RATE, 5)
    write('Sound/Buttons/Main_01', button(880, 1320) * .8, RATE, 5)
    write('Sound/Buttons/Click_01', button(660) * .8, RATE, 5)
    write('Sound/Buttons/Toggle_01', button(1320) * .8, RATE, 5)


if __name__ == '__main__':
    main()
