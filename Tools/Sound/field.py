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
STUMP = [(267, .6, .09), (736, 1, .10), (1443, .9, .07), (2385, .8, .05), (3560, .6, .035), (4900, .4, .02)]
BAIL = [(3300, 1, .03), (5100, .5, .02), (8200, .3, .012)]
SOIL = [(62, 1, .12), (95, .7, .09), (150, .3, .05)]
PAD = [(105, .5, .08), (190, .8, .07), (330, 1, .05), (620, .8, .03), (1150, .4, .015)]
LEATHER = [(1050, 1, .022), (1850, .6, .014)]
PALM = [(115, .7, .06), (190, .9, .05), (420, 1, .04), (880, .7, .025), (1650, .4, .012)]
BOOT = [(54, .6, .11), (82, .8, .09), (140, .7, .05), (260, .4, .03)]

# Loudness in LUFS, and the blow. power: 0 to 1. miss: 0 for the middle, which leaves the low tones at rest, 1 for the
# toe, where the blade jars. edge: how thin the touch is. air: the rush of a full swing.
BATS = {
    'Middled_01': (-25, dict(power=.85, miss=.05)), 'Middled_02': (-26, dict(power=.9, miss=.10)),
    'Middled_03': (-27, dict(power=.8, miss=0)), 'Drive_01': (-26, dict(power=.75, miss=.08)),
    'Drive_02': (-26, dict(power=.7, miss=.15)), 'StraightDrive_01': (-26, dict(power=.8, miss=0)),
    'Pulled_01': (-26, dict(power=.9, miss=.2)), 'Hooked_01': (-26, dict(power=.85, miss=.25)),
    'Hooked_02': (-25, dict(power=.9, miss=.15)), 'Glanced_01': (-32, dict(power=.4, miss=.25, edge=.45)),
    'Swept_01': (-26, dict(power=.7, miss=.3)), 'Switched_01': (-26, dict(power=.75, miss=.35)),
    'Cut_01': (-26, dict(power=.8, miss=.2, edge=.1)), 'Guided_01': (-31, dict(power=.38, miss=.3, edge=.25)),
    'Hammered_01': (-24, dict(power=1, miss=.12, air=1)), 'StoppedFast_01': (-28, dict(power=.45, miss=.3)),
    'StoppedSpin_01': (-31, dict(power=.25, miss=.25)), 'PoorlyTimed_01': (-26, dict(power=.55, miss=1)),
    'PoorlyTimed_02': (-28, dict(power=.5, miss=.85)), 'PoorlyTimed_03': (-26, dict(power=.6, miss=.95)),
    'EdgedFast_01': (-32, dict(power=.45, miss=.2, edge=1)), 'EdgedSpin_01': (-34, dict(power=.28, miss=.2, edge=.9)),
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


def grain(random, low, high, gone):
    """Wood has many small tones beside its few great ones: they make a knock of what would be a chord."""
    return [(hertz, random.uniform(.1, .6), gone * low / hertz) for hertz in low * (high / low) ** random.uniform(0, 1, 40)]


def bat(random, power, miss, edge=0.0, air=0.0):
    contact = (.0017 - .0011 * power) * (1 - .45 * edge)
    blade = []
    for hertz, strength, gone in detuned(random, BLADE, .03) + grain(random, 500, 9000, .16):
        low = np.exp(-(hertz / 900) ** 2)
        strength *= (1 - low * (.9 - .95 * miss)) * (1 - .55 * miss * (1 - low)) * (min(1, (hertz / 2600) ** 1.3) if edge else 1)
        blade.append((hertz, strength * hertz / 1000, 2.2 * gone * (1 + .3 * miss * low) * (1 - .45 * edge)))
    sound = struck(blade, contact, .7) + (.10 + .13 * power) * (1 - .6 * miss) * struck(blade, .0002, .7)
    ball = struck(detuned(random, LEATHER, .05) + [(330, .4 * (1 - edge), .03)], contact, .7)
    sound = even(sound) + (.5 - .33 * edge) * even(ball)
    sound += puff(random, .7, 1500, 9000, .0016 + .001 * edge, .0002) * (.22 + .33 * power + .15 * edge)
    # The handle jars in the gloves, a moment later.
    for at in random.uniform(.005, .03, 3):
        put(sound, puff(random, .08, 250, 1800, .010, .002), at, .05 + .06 * miss)
    sound += .10 * air * puff(random, .7, 300, 2500, .03, .02)
    return heavy(sound, 3)


def heavy(x, weight):
    """Rounds off the first peak, as ear and microphone do, and so leaves room for the ring after it."""
    return np.tanh(weight * even(x)) / np.tanh(weight)


def stumps(random, power):
    sound = np.zeros(int(1.5 * RATE))

    def stump(contact, pitch=1.0):
        tones = detuned(random, STUMP, .03) + grain(random, 600, 8000, .05)
        return even(struck([(hertz * pitch, strength, gone) for hertz, strength, gone in tones], contact, .3))

    put(sound, stump(.0009 - .0003 * power), 0)
    put(sound, even(struck(LEATHER + [(250, .7, .05)], .001, .2)), 0, .6)
    put(sound, puff(random, .1, 1500, 9000, .002), 0, .3)
    for at in .004 + random.exponential(.045, 7 + int(6 * power)):        # the others are knocked
        put(sound, stump(.0006, random.choice([.95, 1, 1.06])), at, random.uniform(.3, .8) * np.exp(-at / .1))
    for at in .006 + random.exponential(.05, 7):                          # the bails fly off
        put(sound, even(struck(detuned(random, BAIL, .1), .0003, .1)), at, random.uniform(.08, .25))
    sound = heavy(sound, 3)
    for at, loud in zip((.34, .52, .60, .71), (.16, .09, .07, .04)):        # all of it lands on turf
        at *= random.uniform(.9, 1.1)
        put(sound, even(struck(STUMP[:4] + SOIL, .002, .3)), at, loud * power)
        put(sound, puff(random, .15, 200, 2500, .02, .004), at, .03 * power)
    return sound


def pad(random, power):
    return even(struck(detuned(random, PAD, .04), .0030 - .0012 * power, .3)) + puff(random, .3, 700, 4500, .006, .0008) * .22


def pitch(random, power):
    """The ball on hard turf: a dull knock and a scrape of its seam."""
    sound = even(struck(detuned(random, SOIL + [(230, 1, .05), (430, .9, .03), (760, .5, .015)], .05), .0034 - .0018 * power, .25))
    put(sound, puff(random, .1, 600, 5000, .007, .001), .001, .3)
    return sound


def hands(random, power):
    """Two palms round a ball, or a keeper's gloves."""
    sound = even(struck(detuned(random, PALM, .06), .0025 - .001 * power, .2)) + puff(random, .2, 700, 6000, .005, .0004) * .5
    put(sound, puff(random, .1, 300, 2500, .018, .006), .012, .08)          # leather gives way
    return sound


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
    return sound


def footfall(random, power):
    sound = even(struck(detuned(random, BOOT, .06), .014 - .005 * power, .35))
    put(sound, puff(random, .14, 250, 3200, .022, .006), .004, .4)
    put(sound, puff(random, .1, 900, 6000, .012, .004), .05, .12)
    return sound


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


def outdoors(x, loudness):
    x = dsp.high_pass(dsp.ground(x, RATE, .05), RATE, 35, 1)
    fade = int(.25 * RATE)
    x[-fade:] *= np.linspace(1, 0, fade)
    return dsp.master(dsp.trim(x, RATE, -52, .002), RATE, loudness)


def main():
    folder = 'Sound/OnFieldSoundFX/'
    for seed, (name, (loudness, blow)) in enumerate(BATS.items()):
        write(folder + name, outdoors(bat(np.random.default_rng(100 + seed), **blow), loudness), RATE, 5)
    for name, make, power, loudness in (
            ('Stumps/BowledFastBowler', stumps, 1, -22), ('Stumps/BowledSpinBowler', stumps, .55, -22),
            ('Noises/Pad_01', pad, .9, -28), ('Noises/Pad_02', pad, .75, -30),
            ('Noises/Pitch_01', pitch, .7, -38), ('Noises/Pitch_02', pitch, .5, -39),
            ('Noises/Hands_01', hands, .7, -34), ('Noises/Hands_02', hands, .5, -35),
            ('Noises/Boards_01', boards, .9, -31), ('Noises/Boards_02', boards, .5, -32),
            ('Noises/Footfall_01', footfall, .6, -42), ('Noises/Footfall_02', footfall, .5, -44)):
        x = make(np.random.default_rng(sum(name.encode())), power)
        write(folder + name, outdoors(x, loudness), RATE, 5)
    write(folder + 'ThirdUmpireBoard', review(), RATE, 5)
    write('Sound/Buttons/Main_01', button(880, 1320) * .8, RATE, 5)
    write('Sound/Buttons/Click_01', button(660) * .8, RATE, 5)
    write('Sound/Buttons/Toggle_01', button(1320) * .8, RATE, 5)


if __name__ == '__main__':
    main()
