"""Two pieces that go on for ever, one for the menu and a calm one for highlights."""
import dsp
from band import RATE, Song, harmony

THEME = '''G4:1.5 C5:1.5 D5:1 | E5:2.5 D5:.5 B4:1 | A4:1.5 C5:1.5 F5:1 | E5:1.5 D5:2.5 |
           G4:1.5 C5:1.5 D5:1 | E5:1.5 F5:.5 G5:2 | A5:1.5 G5:.5 F5:1 D5:1 | C5:3 -:1'''
PUSHED = '''G4:1.5 C5:1.5 D5:.5 E5:3 D5:.5 B4:1 | A4:1.5 C5:1.5 F5:.5 E5:2 D5:2.5 |
            G4:1.5 C5:1.5 D5:.5 E5:2 F5:.5 G5:2 | A5:1.5 G5:.5 F5:1 D5:.5 C5:3.5'''
FINALE = PUSHED.rsplit('|', 1)[0] + '| A5:1.5 G5:.5 B5:1.5 C6:3.5'
SECOND = '''E4:1.5 G4:1.5 B4:.5 B4:3 B4:.5 G4:1 | F4:1.5 A4:1.5 C5:.5 C5:2 B4:2.5 |
            E4:1.5 A4:1.5 A4:.5 C5:2 D5:.5 E5:2 | F5:1.5 D5:.5 G5:1.5 G5:3.5'''
DESCANT = 'G5:4 | B5:2 G5:2 | A5:4 | G5:3 B5:1 | C6:4 | C6:4 | F6:2 D6:1.5 E6:3.5'
ANSWER = '''E3:4 | G3:1.5 A3:.5 G3:2 | C4:4 | G3:1.5 A3:.5 B3:1 D4:1 |
            C4:4 | G3:1.5 A3:.5 C4:2 | A3:2 F4:1.5 E4:2.5 G3:2'''
WALK = '''C2:1.5 G2:1.5 F2:1 | E2:1.5 B2:1.5 E2:1 | F2:1.5 C3:1.5 F2:1 | G2:1.5 D2:1.5 G2:1 |
          A2:1.5 E2:1.5 F2:1 | E2:1.5 G2:1.5 A2:1 | F2:1.5 F2:.5 G2:1.5 G2:.5 | C2:1 C3:1 A2:1 G2:1'''
CHANGES = 'C Em7 F G Am7 C F,G C'
REPLIES = '''-:12 | -:1.5 G5:.5 B5:.5 D6:.5 B5:.5 G5:.5 | -:12 | -:1 G5:.5 A5:.5 C6:.5 D6:.5 C6:1'''
EVENING = '''C5:3 Bb4:.5 C5:.5 | Eb5:2 Bb4:2 | Ab4:3 G4:.5 Ab4:.5 | C5:2 G4:2 |
             C5:3 Bb4:.5 C5:.5 | D5:2 F5:2 | G5:3 F5:1 | D5:1 B4:1 -:2'''
EVENING_WALK = '''Ab2:3 Eb2:1 | G2:3 Bb2:1 | F2:3 C2:1 | C2:3 G2:1 |
                  Ab2:3 C3:1 | Bb2:3 A2:1 | G2:3 D2:1 | G2:2 -:2'''
EVENING_CHANGES = 'Ab Eb Fm7 Cm7 Ab Bb Gsus G'
RUN = 'G4:.25 A4:.25 B4:.25 C5:.25 D5:.25 E5:.25 F5:.25 F#5:.25'
CONGAS = {62: '5.3.8.3.5.3.3...', 63: '............8.7.', 64: '......7...3.....'}
SHAKER = {70: '6354635463546354'}
TAMBOURINE = {54: '..7...7...7...73'}
KICK = {36: '9.....8.....6...'}
CLAPS = {39: '....9.......9...'}
CYMBAL = {57: '9...............'}
FILL = {64: '........8..8....', 61: '..........7.7.7.', 60: '............8.89'}


def menu():
    """The theme by flute and marimba, by trumpets, an evening in another key, and the theme by all."""
    song = Song(126, 32, 1)
    marimba = song.player('marimba', -22, 44, .2)
    marimba_below = song.player('marimba', -27, 78, .2)
    flute = song.player('flute', -26, 74, .4)
    plucked = song.player('plucked strings', -28, 96, .3)
    guitar = song.player('steel guitar', -25, 104, .15, dsp.peak(RATE, 250, -5, .8))
    bass = song.player('bass', -22, 64, .05)
    trumpet, *other_trumpets = (song.player(*about, .4, dsp.high_shelf(RATE, 2500, -4))
                                for about in (('trumpet', -24, 56), ('second trumpet', -27, 36), ('third trumpet', -27, 80)))
    brass = song.player('brass', -22.5, 70, .35)
    horns = song.player('horns', -29, 84, .45, dsp.peak(RATE, 300, -4, .8))
    cellos = song.player('cellos', -26, 88, .35, dsp.peak(RATE, 300, -4, .8))
    violins = song.player('violins', -27, 34, .4, dsp.peak(RATE, 300, -4, .8))
    congas = song.player('drums', -25, 36, .2)
    kick = song.player('drums', -25, 64, .1)
    shaker = song.player('drums', -33, 96, .2)
    claps = song.player('drums', -27, 64, .5)

    day, dusk = harmony(CHANGES, 64), harmony(EVENING_CHANGES, 64)
    first, second, bridge, last = 0, 32, 64, 96

    flute.tune(first, THEME, 66, 12)
    marimba.tune(first, THEME, 96)
    marimba_below.roll(first, day, '01201202', 70)
    plucked.roll(first, day, '0..1..2.', 80)
    bass.tune(first, WALK, 96)
    guitar.strum(first, day[4:], 'D.du.uD.', 84)
    violins.hold(first, day[4:], 54)
    congas.drum(first + 16, 4, CONGAS, 80)
    shaker.drum(first + 16, 4, SHAKER, 80)

    for begin, theme, below, force in ((second, PUSHED, PUSHED, 92), (last, FINALE, SECOND, 110)):
        brass.tune(begin, theme, force)
        trumpet.tune(begin, theme, force)
        for player in other_trumpets:
            player.tune(begin, below, force)
        horns.tune(begin, theme, force - 10, -12)
        bass.tune(begin, WALK, force + 20)
        marimba_below.roll(begin, day, '01201203', force - 20)
        guitar.strum(begin, day, 'D.DU.UDu', force - 10)
        congas.drum(begin, 8, CONGAS, force)
        shaker.drum(begin, 8, SHAKER, force)
        kick.drum(begin, 8, KICK, force)
        kick.drum(begin, 1, CYMBAL, force)
        for _ in range(4):
            claps.drum(begin + abs(song.random.normal(0, .03)), 8, CLAPS, force)
    flute.tune(second, REPLIES, 58)

    cellos.tune(bridge, EVENING, 96, -12)
    flute.tune(bridge, EVENING, 80)
    violins.tune(bridge + 16, EVENING.split('|', 4)[4], 96)
    horns.hold(bridge, dusk[:-1], 70)
    bass.tune(bridge, EVENING_WALK, 106)
    marimba_below.roll(bridge, dusk[:-1], '0.12.1.2', 80)
    congas.drum(bridge + 16, 3, CONGAS, 70)
    shaker.drum(bridge + 16, 3, SHAKER, 70)
    for player in (marimba, plucked):
        player.tune(bridge + 30, RUN, 90)

    cellos.tune(last, ANSWER, 100)
    violins.tune(last, DESCANT, 80)
    shaker.drum(last, 8, TAMBOURINE, 90)
    for part in (first, second, bridge, last):
        congas.drum(part + 28, 1, FILL, 100)
    song.record('Sound/MainmenuBGM/BGM_01', -18, dsp.high_shelf(RATE, 5000, 1.5))


CALM = '''D5:1.5 B4:1.5 A4:1 | B4:3 G4:1 | E5:1.5 D5:1.5 B4:1 | A4:4 |
          D5:1.5 B4:1.5 A4:1 | B4:3 G4:1 | C5:1.5 B4:1.5 A4:1 | G4:1.5 A4:2.5'''
CALM_CHANGES = 'Gmaj7 Em7 Cmaj7 D7sus Bm7 Em7 Am7 D7sus'
CALM_WALK = '''G2:1.5 D2:1.5 F#2:1 | E2:1.5 B2:1.5 D2:1 | C2:1.5 G2:1.5 C2:1 | D2:1.5 A2:1.5 C2:1 |
               B1:1.5 D2:1.5 F#2:1 | E2:1.5 G2:1.5 B2:1 | A2:1.5 E2:1.5 A2:1 | D2:1.5 A2:1.5 F#2:1'''
CALM_ANSWER = 'B3:4 | G3:2 B3:2 | C4:4 | C4:4 | A3:4 | G3:4 | A3:2 C4:2 | D4:2 C4:2'
LONGING = '''G4:1 C5:1 E5:2 | Eb5:3 D5:1 | D5:1.5 A4:1.5 F#4:1 | G4:4 |
             G4:1 C5:1 E5:2 | Eb5:3 C5:1 | B4:1.5 D5:1.5 B4:1 | A4:4'''
ECHOES = '-:13 B4:1 D5:1 E5:1 | -:13 G4:1 A4:1 C5:1'
LONGING_CHANGES = 'Cmaj7 Cm6 Bm7 Em7 Am7 Cm6 G D7sus'
LONGING_WALK = '''C3:1.5 G2:1.5 C3:1 | C3:1.5 G2:1.5 C3:1 | B2:1.5 F#2:1.5 D2:1 | E2:1.5 B2:1.5 G2:1 |
                  A2:1.5 E2:1.5 A2:1 | Eb2:1.5 G2:1.5 Eb2:1 | D2:1.5 G2:1.5 D2:1 | D2:1.5 A2:1.5 F#2:1'''
SOFT_HANDS = {62: '3...6...3.......', 63: '............6.5.', 64: '......5.........'}


def calm():
    """A tune by the vibraphone, another by the cellos, and the first again with a flute. It leaves room for who speaks."""
    song = Song(96, 24, 2)
    vibraphone = song.player('vibraphone', -23, 50, .35)
    guitar = song.player('nylon guitar', -25, 92, .25, dsp.peak(RATE, 250, -4, .8))
    piano = song.player('electric piano', -28, 36, .25)
    bass = song.player('bass', -25, 64, .05)
    cellos = song.player('cellos', -25, 80, .4, dsp.peak(RATE, 300, -3, .8))
    flute = song.player('flute', -25, 70, .5)
    hands = song.player('drums', -30, 44, .25)
    shaker = song.player('drums', -35, 96, .25)

    calm_part, longing_part = (CALM_CHANGES, CALM_WALK), (LONGING_CHANGES, LONGING_WALK)
    for part, (changes, walk) in enumerate((calm_part, longing_part, calm_part)):
        begin, force = 32 * part, 66 + 6 * part
        guitar.roll(begin, harmony(changes, 59), ('02132123', '01230123', '02142124')[part], force)
        piano.strum(begin, harmony(changes, 66), 'd..d....', force)
        bass.tune(begin, walk, force + 40)
    vibraphone.tune(0, CALM, 60)
    cellos.tune(32, LONGING, 96, -12)
    vibraphone.tune(32, ECHOES, 54)
    flute.tune(64, CALM, 84)
    vibraphone.tune(64, CALM, 56)
    cellos.tune(64, CALM_ANSWER, 100)
    shaker.drum(16, 4, SHAKER, 70)
    shaker.drum(48, 12, SHAKER, 70)
    hands.drum(32, 16, SOFT_HANDS, 80)
    song.record('Sound/HighlightsBGM/HighlightsBGM_01', -20, dsp.peak(RATE, 2000, -4, .5), dsp.high_shelf(RATE, 8000, 4))


if __name__ == '__main__':
    menu()
    calm()
