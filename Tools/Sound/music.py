"""
Two pieces that go on for ever: notes as text, instruments by fluidsynth, the loop cut from the middle of three passes.

A melody is a row of notes "PITCH:BEATS"; "-" is a rest. Chords are named, one or two for each bar.
"""
import struct
import subprocess
import tempfile

import numpy as np
import soundfile

import dsp
from out import write

RATE = 44100
INSTRUMENTS = '/usr/share/sounds/sf2/FluidR3_GM.sf2'
STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
CHORDS = {
    'Em': 'E G B', 'C': 'C E G', 'D': 'D F# A', 'G': 'G B D', 'A': 'A C# E', 'Bs': 'B E F#', 'B': 'B D# F#', 'Am7': 'A C E G',
    'Gm7': 'G B D F#', 'Em9': 'E G B D F#', 'Cm7': 'C E G B', 'D6': 'D F# A B', 'Bm7': 'B D F# A', 'Cm6': 'C Eb G A',
    'D7s': 'D G A C'}


def key(name):
    """The number of a note such as F#5."""
    return 12 * (int(name[-1]) + 1) + STEPS[name[0]] + name.count('#') - name.count('b')


def above(name, lowest):
    return next(k for k in range(lowest, lowest + 12) if k % 12 == key(name + '0') % 12)


def chord(name, lowest):
    return sorted(above(note, lowest) for note in CHORDS[name].split())


def root(name, lowest):
    return above(CHORDS[name].split()[0], lowest)


def melody(text):
    """Begin, length and key of each note."""
    at = 0.0
    for word in text.split():
        name, beats = word.split(':')
        if name != '-':
            yield at, float(beats), key(name)
        at += float(beats)


class Song:
    def __init__(self, tempo, bars, seed):
        self.tempo, self.beats = tempo, bars * 4
        self.random = np.random.default_rng(seed)
        self.notes, self.band = [], []

    def player(self, channel, instrument, volume, place, echo, chorus=0):
        self.band.append(bytes([0xC0 | channel, instrument]))
        for control, value in ((7, volume), (10, place), (91, echo), (93, chorus)):
            self.band.append(bytes([0xB0 | channel, control, value]))

    def play(self, channel, beat, beats, note, force):
        """Nobody is exactly on the beat, or plays twice alike."""
        beat += self.random.normal(0, .012 if channel != 9 else .006)
        force = int(np.clip(force * self.random.normal(1, .07), 1, 127))
        self.notes.append((channel, beat, beats * .96, int(note), force))

    def file(self, path, passes=3):
        events = [(0, 0, message) for message in self.band]
        for k in range(passes):
            for channel, beat, beats, note, force in self.notes:
                begin = max(0, beat + k * self.beats)
                events.append((int(begin * 480), 2, bytes([0x90 | channel, note, force])))
                events.append((int((begin + beats) * 480), 1, bytes([0x80 | channel, note, 0])))
        track, last = b'\0\xff\x51\x03' + struct.pack('>I', int(6e7 / self.tempo))[1:], 0
        for at, _, message in sorted(events, key=lambda event: event[:2]):
            track += length(at - last) + message
            last = at
        track += b'\0\xff\x2f\0'
        with open(path, 'wb') as file:
            file.write(b'MThd' + struct.pack('>IHHH', 6, 0, 1, 480) + b'MTrk' + struct.pack('>I', len(track)) + track)

    def record(self, name, lufs, *bands):
        with tempfile.TemporaryDirectory() as folder:
            notes, wave = folder + '/notes.mid', folder + '/played.wav'
            self.file(notes)
            subprocess.run(['fluidsynth', '-ni', '-q', '-g', '0.5', '-r', str(RATE), '-o', 'synth.chorus.active=0',
                            '-o', 'synth.reverb.room-size=0.55', '-o', 'synth.reverb.damp=0.3', '-o', 'synth.reverb.level=0.6',
                            '-o', 'synth.polyphony=512', '-F', wave, '-T', 'wav', '-O', 'float', INSTRUMENTS, notes],
                           check=True, capture_output=True)
            played, _ = soundfile.read(wave)
        played = dsp.equalise(dsp.high_pass(played, RATE, 32), *bands)
        played = dsp.compress(played / np.abs(played).max(), RATE, -14, 2, 15, 180)
        once, seam = round(self.beats * 60 / self.tempo * RATE), int(.03 * RATE)
        loop = played[once:2 * once].copy()
        turn = np.linspace(0, np.pi / 2, seam)[:, None]
        loop[:seam] = loop[:seam] * np.sin(turn) + played[2 * once:2 * once + seam] * np.cos(turn)
        write(name, dsp.master(loop, RATE, lufs), RATE, 4)


def length(ticks):
    """Seven bits in a byte, the highest first."""
    result = [ticks & 127]
    while ticks := ticks >> 7:
        result.insert(0, 128 | ticks & 127)
    return bytes(result)


BRASS, LEAD, STRINGS, GUITAR, BASS, PIANO, TAIKO, VIBRAPHONE, KIT = 0, 1, 2, 3, 4, 5, 6, 7, 9

MENU_VERSE = 'Em Em C D Em G A C/D'.split()
MENU_BRIDGE = 'C D Em G C D Bs B'.split()
MENU_HOOK = [
    'E5:.75 G5:.75 A5:.5 B5:1.5 A5:.5', 'G5:.5 A5:.5 E5:1.75 -:.25 D5:.5 E5:.5', 'G5:.75 E5:.75 D5:.5 E5:1 C5:1',
    'D5:.75 F#5:.75 A5:.5 F#5:1.75', 'E5:.75 G5:.75 A5:.5 B5:1.5 A5:.5', 'D6:.75 B5:.75 A5:.5 G5:1 A5:1',
    'C#6:1.5 B5:.5 A5:1 E5:1', 'G5:1 E5:1 F#5:1 A5:.5 D5:.5']
MENU_LIFT = ('G4:3 E4:1 A4:3 F#4:1 B4:2 G4:1 B4:1 D5:3 B4:1 C5:2 B4:1 G4:1 A4:2 B4:1 D5:1 E5:4 D#5:3.5')
HAND_DRUMS = ((0, 45, 105), (.75, 50, 70), (1.25, 50, 60), (1.5, 45, 88), (2.25, 50, 66), (2.75, 50, 72), (3, 45, 84), (3.5, 50, 78), (3.75, 50, 60))


def menu():
    """Four parts of eight bars: the hook alone, the whole band, a bridge that builds up, the band again."""
    song = Song(126, 32, 1)
    for player in ((BRASS, 61, 88, 50, 45), (LEAD, 81, 70, 74, 50), (STRINGS, 48, 82, 84, 60), (GUITAR, 29, 60, 30, 25),
                   (BASS, 38, 96, 64, 5), (PIANO, 1, 86, 92, 35), (TAIKO, 116, 100, 64, 45), (KIT, 0, 108, 64, 18),
                   (VIBRAPHONE, 12, 78, 40, 50)):
        song.player(*player)
    for part, chords in enumerate((MENU_VERSE, MENU_VERSE, MENU_BRIDGE, MENU_VERSE)):
        for bar, names in enumerate(chords):
            names = names.split('/') * (1 if '/' in names else 2)
            begin = (part * 8 + bar) * 4
            for half, name in enumerate(names):
                menu_harmony(song, begin + 2 * half, name, part, bar)
            menu_tune(song, begin, part, bar)
            menu_drums(song, begin, part, bar)
    for at, beats, note in melody(MENU_LIFT):
        song.play(STRINGS, 64 + at, beats, note + 12, 92)
        song.play(STRINGS, 64 + at, beats, note, 80)
        song.play(BRASS, 64 + at, beats, note, 74)
    song.record('Sound/MainmenuBGM/BGM_01', -18, dsp.peak(RATE, 300, -2, .8), dsp.peak(RATE, 3500, 1.5, .7), dsp.high_shelf(RATE, 9000, 2))


def menu_harmony(song, begin, name, part, bar):
    is_full, is_bridge = part in (1, 3), part == 2
    low, notes = root(name, 31), chord(name, 57)
    for at in (0, .5, 1, 1.5) if not is_bridge else (0,):
        song.play(BASS, begin + at, 1.8 if is_bridge else .4, low + (12 if at == 1.5 and bar % 2 else 0), 100)
    step = .25 if is_full else .5
    for i, at in enumerate(np.arange(0, 2, step)):
        song.play(STRINGS, begin + at, step * .95, notes[i % 3] + (12 if is_full and i % 4 == 3 else 0), 58 + 12 * (at % 1 == 0))
    if part > 0:
        for note in (low + 12, low + 19, low + 24):
            song.play(GUITAR, begin, 1.9 if is_bridge else .7, note, 78)
    for at in (0,) if is_bridge else (0, .75, 1.5):
        for note in notes:
            song.play(PIANO, begin + at, 1.9 if is_bridge else .35, note + 12, 62 + 14 * (at == 0 and not is_bridge))


def menu_tune(song, begin, part, bar):
    if part == 2:
        return
    for at, beats, note in melody(MENU_HOOK[bar]):
        if part == 0:
            song.play(VIBRAPHONE, begin + at, beats, note, 84)
        else:
            song.play(BRASS, begin + at, beats, note - 12, 100)
            song.play(LEAD, begin + at, beats, note + (12 if part == 3 and bar >= 4 else 0), 82)


def menu_drums(song, begin, part, bar):
    is_full, is_bridge = part in (1, 3), part == 2
    for at in (0, .5, 2, 2.5) if part == 0 else (0, 2.5) if is_bridge else (0, 1, 2, 3):
        song.play(KIT, begin + at, .2, 36, 112)
    for at in (2,) if is_bridge else (1, 3):
        song.play(KIT, begin + at, .2, 39, 100)
        song.play(KIT, begin + at, .2, 38, 96 if part else 60)
    for at in np.arange(0, 4, .25 if is_full else .5):
        song.play(KIT, begin + at, .1, 46 if is_full and at % 1 == .5 else 42, 44 + 22 * (at % 1 == 0) + 12 * (at % 1 == .5))
    for at, drum, force in HAND_DRUMS:
        song.play(TAIKO, begin + at, .3, drum, force * (.6 if is_bridge else .95))
    if bar == 0 and part:
        song.play(KIT, begin, 2, 49, 96)
    if bar == 7:
        for i, drum in enumerate((50, 50, 48, 48, 47, 47, 43, 43)):
            song.play(KIT, begin + 2 + .25 * i, .2, drum, 80 + 5 * i)
    if is_bridge and bar >= 6:
        for i in range(16):
            song.play(KIT, begin + i * .25, .1, 38, 30 + 2.4 * (i + 16 * (bar - 6)))


CALM_CHORDS = ('Gm7 Em9 Cm7 D6 Gm7 Bm7 Cm7 D7s Em9 Bm7 Cm7 Gm7 Am7 Bm7 Cm7 Cm6 Gm7 Em9 Cm7 D6 Bm7 Em9 Am7 D7s').split()
CALM_TUNE = ('D5:1.5 E5:.5 B4:2 G4:1.5 A4:.5 B4:2 E5:1 D5:1 B4:1.5 C5:.5 A4:4 D5:1.5 E5:.5 F#5:1 G5:1 F#5:2.5 E5:.5 D5:1 '
             'E5:1.5 D5:.5 B4:2 A4:3.5')
CALM_MIDDLE = ('B4:2 D5:1 F#5:1 E5:3 D5:1 E5:2 G5:1 E5:1 D5:4 C5:2 E5:1 G5:1 F#5:2 D5:2 E5:3 G5:1 Eb5:3.5')


def calm():
    song = Song(96, 24, 2)
    piano, guitar, pad, bass, flute, bells, strings = 0, 1, 2, 3, 4, 5, 6
    for player in ((piano, 4, 82, 54, 45), (guitar, 25, 84, 86, 45), (pad, 89, 58, 64, 70), (bass, 33, 82, 64, 10), (flute, 73, 82, 58, 65),
                   (bells, 11, 92, 80, 60), (KIT, 0, 104, 64, 25), (strings, 49, 52, 44, 70)):
        song.player(*player)
    for bar, name in enumerate(CALM_CHORDS):
        begin, notes, low = bar * 4, chord(name, 55), root(name, 31)
        song.play(bass, begin, 1.4, low, 84)
        song.play(bass, begin + 1.5, .45, low + 7, 62)
        song.play(bass, begin + 2, 1.5, low + (12 if bar % 4 == 3 else 0), 76)
        for i, note in enumerate(notes):
            song.play(pad, begin, 3.9, note, 58)
            song.play(piano, begin + .02 * i, 1.4, note + 12, 56)
            song.play(piano, begin + 2.5, 1.2, note + 12, 44)
            if 8 <= bar < 16 and i:
                song.play(strings, begin, 3.9, note + 12, 56)
        for i, note in enumerate((notes[0] - 12, notes[1], notes[2], notes[-1], notes[1] + 12, notes[-1], notes[2], notes[1])):
            song.play(guitar, begin + i * .5, .9, note, 66 + 8 * (i % 4 == 0))
        calm_drums(song, begin, bar)
    for at, beats, note in melody(CALM_TUNE):
        song.play(flute, at, beats, note, 72)
        song.play(bells, 64 + at, beats, note, 78)
        song.play(flute, 64 + at, beats, note, 60)
    for at, beats, note in melody(CALM_MIDDLE):
        song.play(bells, 32 + at, beats, note, 80)
        song.play(flute, 32 + at, beats, note, 58)
    song.record('Sound/HighlightsBGM/HighlightsBGM_01', -20, dsp.peak(RATE, 250, -1.5, .8), dsp.high_shelf(RATE, 8000, 1.5))


def calm_drums(song, begin, bar):
    for at in np.arange(0, 4, .5):
        song.play(KIT, begin + at, .1, 70, 34 + 16 * (at % 1 == .5))
    for at in (0, 2.5):
        song.play(KIT, begin + at, .2, 36, 58 if bar >= 4 else 40)
    for at in (1, 3) if bar >= 4 else ():
        song.play(KIT, begin + at, .2, 37, 52)


if __name__ == '__main__':
    menu()
    calm()
