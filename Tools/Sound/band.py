"""
A band that plays from text: each player by fluidsynth, all of them together in one room, round and round without a seam.

A tune is a row of notes "PITCH:BEATS"; "-" is a rest and "|" a bar line. Chords are named, one or two ("F,G") for each bar.
Drums have the numbers of General MIDI; a bar is sixteen moments with the force of each stroke, from 1 to 9.
"""
import re
import struct
import subprocess
import tempfile

import numpy as np
import soundfile

import dsp
from out import write

RATE = 44100
SOUND_FONT = '/usr/share/sounds/sf3/MuseScore_General_Full.sf3'
# Bank and number in the sound font, and how many milliseconds it speaks late. Drummers take their time.
INSTRUMENTS = {
    'electric piano': (0, 4, 2), 'vibraphone': (0, 11, 10), 'marimba': (0, 12, 7), 'nylon guitar': (0, 24, 9), 'steel guitar': (0, 25, 10),
    'bass': (0, 32, 17), 'drums': (0, 0, -4), 'plucked strings': (20, 45, 22), 'violins': (21, 48, 95), 'cellos': (41, 48, 92),
    'flute': (17, 73, 48), 'horns': (17, 60, 35), 'brass': (17, 61, 20),
    'trumpet': (17, 56, 11), 'second trumpet': (17, 56, 11), 'third trumpet': (17, 56, 11)}
# No two trumpets sound alike: these play the recordings of other notes, so many half tones away.
RETUNED = {'second trumpet': 5, 'third trumpet': -4}
BRASS = {'horns', 'brass', 'trumpet', *RETUNED}
STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
CHORDS = {'': (0, 4, 7), 'm6': (0, 3, 7, 9), 'm7': (0, 3, 7, 10), 'maj7': (0, 4, 7, 11), 'sus': (0, 5, 7), '7sus': (0, 5, 7, 10)}
# Milliseconds before the first beat, for who begins early.
LEAD_IN = 1000


def key(name):
    """The number of a note such as F#5."""
    return 12 * (int(name[-1]) + 1) + STEPS[name[0]] + name.count('#') - name.count('b')


def melody(text):
    """Begin, length and key of each note."""
    at = 0.0
    for word in text.replace('|', '').split():
        name, beats = word.split(':')
        if name != '-':
            yield at, float(beats), key(name)
        at += float(beats)


def harmony(text, centre):
    """Begin, length and keys of each chord. All lie round the same height, so that every voice has a short way to the next."""
    chords = []
    for bar, names in enumerate(text.split()):
        names = names.split(',')
        for i, name in enumerate(names):
            root, kind = re.fullmatch('([A-G][#b]?)(.*)', name).groups()
            notes = [key(root + '0') + step for step in CHORDS[kind]]
            positions = [sorted(low + (note - low) % 12 for note in notes) for low in range(centre - 12, centre + 1)]
            beats = 4 / len(names)
            chords.append((4 * bar + beats * i, beats, min(positions, key=lambda position: abs(np.mean(position) - centre))))
    return chords


class Song:
    def __init__(self, tempo, bars, seed):
        self.beat, self.length = 60000 / tempo, round(bars * 4 * 60 / tempo * RATE)
        self.random, self.band = np.random.default_rng(seed), []

    def player(self, *about):
        self.band.append(Player(self, *about))
        return self.band[-1]

    def record(self, name, lufs, *bands):
        """What rings on after the end is heard at the beginning. The cut is 60 ms before the first beat, where least is going on."""
        loop = np.zeros((self.length, 2))
        for player in self.band:
            x = player.sound()
            loop += np.pad(x, ((0, -len(x) % self.length), (0, 0))).reshape(-1, self.length, 2).sum(0)
        loop = np.roll(loop, (60 - LEAD_IN) * RATE // 1000, axis=0)
        twice = dsp.equalise(dsp.high_pass(np.vstack([loop, loop]), RATE, 32), *bands)
        twice = dsp.compress(twice / np.abs(twice).max(), RATE, -14, 2, 15, 180)
        write(name, dsp.master(twice[self.length:], RATE, lufs), RATE, 4)


class Player:
    """Loudness in LUFS while he plays, place from left (0) to right (127), and how much of the room is heard with him."""

    def __init__(self, song, instrument, loudness, place, distance, *bands):
        self.song, self.instrument, self.loudness, self.place, self.distance = song, instrument, loudness, place, distance
        self.bands, self.notes = bands, []

    def play(self, beat, beats, note, force):
        """Nobody is exactly on the beat, or plays twice alike. Every four bars all swell a little, and fall back."""
        random = self.song.random
        begin = beat * self.song.beat - INSTRUMENTS[self.instrument][2] + random.normal(0, 5)
        force *= random.normal(1, .05) * (.95 + .1 * np.sin(np.pi * (beat % 16) / 16))
        held = beats * self.song.beat - (70 if self.instrument in BRASS else 25)
        self.notes.append((round(begin), round(begin + held), int(note), int(np.clip(force, 1, 127))))

    def tune(self, beat, text, force, shift=0):
        """Grows louder as it climbs."""
        for at, beats, note in melody(text):
            self.play(beat + at, beats, note + shift, force + note - 72)

    def hold(self, beat, chords, force):
        for at, beats, notes in chords:
            for note in notes:
                self.play(beat + at, beats, note, force)

    def strum(self, beat, chords, strokes, force):
        """A stroke for each half beat: D(own), U(p), small letters softly. The hand needs 10 to 25 ms to pass the strings."""
        for at, beats, notes in chords:
            strings = {'d': [*notes, notes[0] + 12], 'u': [notes[0] + 12, *notes[:0:-1]], '.': []}
            for i in range(int(beats * 2)):
                stroke = strokes[int(2 * at + i) % len(strokes)]
                passing = self.song.random.uniform(10, 25) / self.song.beat / len(notes)
                for k, note in enumerate(strings[stroke.lower()]):
                    self.play(beat + at + i / 2 + k * passing, 1.4, note, force * (1 if stroke.isupper() else .75) * (1 - .04 * k))

    def roll(self, beat, chords, order, force):
        """Chords note by note, each for half a beat: 0 is the lowest."""
        for at, beats, notes in chords:
            for i in range(int(beats * 2)):
                voice = order[int(2 * at + i) % len(order)]
                if voice != '.':
                    self.play(beat + at + i / 2, .9, [*notes, notes[0] + 12][int(voice)], force * (1.15 if voice == '0' else .95))

    def drum(self, beat, bars, drums, force):
        """Soft strokes come and go, and those between the half beats are late."""
        for drum, strokes in drums.items():
            for i, stroke in enumerate(strokes * bars):
                if stroke > '3' or stroke != '.' and self.song.random.random() < .7:
                    self.play(beat + i / 4 + i % 2 * .03, .2, drum, force * int(stroke) / 9)

    def sound(self):
        """Alone in the room, until nothing rings any more."""
        with tempfile.TemporaryDirectory() as folder:
            notes, wave = folder + '/notes.mid', folder + '/played.wav'
            with open(notes, 'wb') as file:
                file.write(self.midi())
            subprocess.run(['fluidsynth', '-ni', '-q', '-g', '0.5', '-r', str(RATE), '-o', 'synth.dynamic-sample-loading=1',
                            '-o', 'synth.chorus.active=0', '-o', 'synth.reverb.active=0',
                            '-F', wave, '-T', 'wav', '-O', 'float', SOUND_FONT, notes], check=True, capture_output=True)
            x, _ = soundfile.read(wave)
        x = dsp.equalise(x, *self.bands)
        return dsp.room(x * dsp.gain(self.loudness - dsp.loudness(x, RATE)), RATE, 1.5, .02, 250, 6000, self.distance)

    def midi(self):
        """Ticks are milliseconds."""
        channel = 9 if self.instrument == 'drums' else 0
        track, last = b'', -LEAD_IN
        for at, _, (kind, *values) in sorted(self.messages(), key=lambda message: message[:2]):
            track += digits(at - last) + bytes([kind | channel, *values])
            last = at
        return b'MThd' + struct.pack('>IHHH', 6, 0, 1, 500) + b'MTrk' + struct.pack('>I', len(track)) + track

    def messages(self):
        """When, which first of the same moment, and what."""
        bank, number, _ = INSTRUMENTS[self.instrument]
        retuned = RETUNED.get(self.instrument, 0)
        # Bends reach 12 half tones. These fall some cents short: nobody is quite in tune.
        bend = 8192 - round(retuned * 8192 / 12.05)
        for setting in ((0xB0, 0, bank), (0xC0, number), (0xB0, 10, self.place),
                        (0xB0, 101, 0), (0xB0, 100, 0), (0xB0, 6, 12), (0xE0, bend & 127, bend >> 7)):
            yield -LEAD_IN, 0, setting
        yield round(self.song.length * 1000 / RATE) + 5000, 3, (0xFF, 0x2F, 0)

        struck, following = {}, np.inf
        for begin, end, note, force in sorted(self.notes, reverse=True):
            # A string rings until it is struck again.
            end = min(end, struck.get(note, end))
            yield begin, 2, (0x90, note + retuned, force)
            yield end, 1, (0x80, note + retuned, 0)
            # Long notes of brass sink and come again, those of flute and strings bloom. Struck and plucked ones take no notice.
            swell = (-.25 if self.instrument in BRASS else .12) * min(1, (end - begin) / 800)
            for at in range(begin, min(end, following), 20):
                yield at, 1, (0xB0, 2, min(127, round(force * (1 + swell * np.sin(np.pi * (at - begin) / (end - begin))))))
            struck[note] = following = begin


def digits(ticks):
    """Seven bits in a byte, the highest first."""
    result = [ticks & 127]
    while ticks := ticks >> 7:
        result.insert(0, 128 | ticks & 127)
    return bytes(result)
