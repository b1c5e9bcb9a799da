#!/usr/bin/python3 -B
"""tunes.py FOLDER LIST: makes the music of the list in the folder of the assets. How it reads is told there.

It becomes a module (XM): a few instruments and their notes, which the mixer plays as it does other music. So minutes
of it take no longer to make, and no more room, than an effect."""
import array, math, os, random, struct, sys
from collections import namedtuple

import synth

STEPS_OF_SCALE = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
MIDDLE_C = 60           # as all notes are numbered here
ROW = 12                # ticks of an eighth
NOTE_OFF, LOUDEST = 97, 64
SET_PAN = 8


def key(name):
    """The step of C#, Bb and so on in its octave."""
    return STEPS_OF_SCALE[name[0]] + name.count("#") - name.count("b")


def note(name): return key(name[:-1]) + 12 * int(name[-1]) + 12


# Instruments

def cycles(harmonics, time, spread=0):
    """A middle C that can be repeated without a seam: everything in it fits its length."""
    chance, count = random.Random(1), round(time * synth.RATE)
    sound = [0] * count
    for harmonic, power in enumerate(harmonics, 1):
        for _ in range(5 if spread else 1):
            turns = round(261.63 * harmonic * time * (1 + chance.uniform(-spread, spread)))
            start, step = chance.random(), turns / count
            sound = [sum + power * math.sin(synth.TURN * (start + step * i)) for i, sum in enumerate(sound)]
    return sound


# `envelope` is a volume at each tick, the last of which holds until the note ends; then it takes `release` ticks.
Instrument = namedtuple("Instrument", "sound loops envelope release vibrato", defaults=(0,))
C = 261.63, 261.63
INSTRUMENTS = {
    "harp": Instrument(lambda: synth.pluck(C, 1.8), False, {0: 64, 1: 64}, 20),
    "flute": Instrument(lambda: cycles((1, 0.3, 0.22, 0.05, 0.03), 0.5), True, {0: 0, 2: 50, 5: 64, 20: 48}, 8, 4),
    "strings": Instrument(lambda: cycles((1, 0.5, 0.4, 0.25, 0.2, 0.1), 2, 0.004), True, {0: 0, 14: 64, 40: 50}, 30),
    "drum": Instrument(lambda: synth.thud((110, 55), 0.35), False, {0: 64, 1: 64}, 20),
    "shaker": Instrument(lambda: synth.crack((3200, 3600), 0.09), False, {0: 64, 1: 64}, 20),
}
NUMBERS = {name: number for number, name in enumerate(INSTRUMENTS, 1)}


def instrument(name, made):
    points = [number for point in made.envelope.items() for number in point]
    last = len(made.envelope) - 1
    sound = made.sound()
    power = 20000 / max(map(abs, sound))
    samples = [round(sample * power) for sample in sound]
    steps = array.array("h", ((b - a + 32768) % 65536 - 32768 for a, b in zip([0] + samples, samples))).tobytes()
    tune, fine = divmod(round(128 * 12 * math.log2(synth.RATE / 8363)), 128)   # of a C at that rate
    loop = len(steps) if made.loops else 0
    # The instrument, its envelope and how it goes on, and its only sample
    return b"".join((
        struct.pack("<I22sBHI96x", 263, name.encode(), 0, 1, 40), struct.pack("<24H", *points, *[0] * (24 - len(points))),
        struct.pack("<48xBB6B2B4BH22x", last + 1, 0, last, 0, 0, 0, 0, 0, 3, 0, 0, 0, made.vibrato, 24, 32768 // made.release),
        struct.pack("<IIIBbBBbB22x", len(steps), 0, loop, LOUDEST, fine, 16 + made.loops, 128, tune, 0), steps))


# Notes

class Section:
    """Rows of eighths, with a note or nothing for each channel."""
    CHANNELS = 16

    def __init__(self, chords, tune, melody):
        self.rows = [[None] * self.CHANNELS for _ in range(len(chords) * tune.bar)]
        for number, chord in enumerate(chords):
            root, minor = key(chord.rstrip("m")), chord.endswith("m")
            keys = [(root + step) % 12 for step in (0, 4 - minor, 7)]
            steps = [pitch for pitch in range(48, 96) if pitch % 12 in keys]
            start = number * tune.bar
            for voice, pan in enumerate((70, 128, 186)):
                self.play(start, 10 + voice, "strings", next(p for p in range(55, 67) if p % 12 == keys[voice]), 15, pan)
            for row, (harp, bass, drum, shaker) in enumerate(zip(*tune.figures()), start):
                accent = 6 if row == start else 0
                if harp.isdigit():
                    self.play(row, row % 4, "harp", steps[int(harp)], 30 + accent, 96)
                    self.play(row + 3, 4 + row % 2, "harp", steps[int(harp)], 9, 200)   # its echo
                if bass.isdigit(): self.play(row, 6, "harp", 36 + root + (0, 7, 12)[int(bass)], 36, 128)
                if drum.isdigit(): self.play(row, 7, "drum", MIDDLE_C, 4 * int(drum), 128)
                if shaker.isdigit(): self.play(row, 13, "shaker", MIDDLE_C, 4 * int(shaker), 150)
        if melody and len(melody) != len(self.rows):
            sys.exit(f"error: {len(melody)} eighths of melody over {' '.join(chords)}, which are {len(self.rows)}")
        for row, name in enumerate(melody):
            if name == ".": self.rows[row][8] = NOTE_OFF, 0, 0, 0, 0
            elif name != "-":
                self.play(row, 8, "flute", note(name), 34, 140)
                self.play(row + 3, 9, "flute", note(name), 8, 60)

    def play(self, row, channel, name, pitch, volume, pan):
        if row < len(self.rows):
            self.rows[row][channel] = pitch - 11, NUMBERS[name], 16 + volume, SET_PAN, pan

    def packed(self):
        data = b"".join(bytes(cell) if cell else b"\x80" for row in self.rows for cell in row)
        return struct.pack("<IBHH", 9, 0, len(self.rows), len(data)) + data


class Tune:
    def __init__(self, names):
        self.names, self.beat, self.order, self.sections = names, 80, [], {}
        self.harp = self.bass = self.drum = self.shaker = ()

    def figures(self):
        """One bar of each; who is silent has none."""
        return [figure or "-" * self.bar for figure in (self.harp, self.bass, self.drum, self.shaker)]

    @property
    def bar(self): return len(self.harp)

    def module(self):
        sections = [Section(chords, self, melody) for chords, melody in self.sections.values()]
        names = list(self.sections)
        order = bytes(names.index(name) for name in self.order)
        order *= 256 // len(order)   # the mixer begins it anew 0.1 s late
        return b"".join((
            b"Extended Module: ", struct.pack("<20sB20sHI", b"", 26, b"", 0x104, 276),
            struct.pack("<8H", len(order), 0, Section.CHANNELS, len(sections), len(INSTRUMENTS), 1, ROW, self.beat),
            order.ljust(256, b"\0"), *(section.packed() for section in sections),
            *(instrument(*entry) for entry in INSTRUMENTS.items())))


def read(names):
    tunes = []
    for line in open(names, encoding="utf-8"):
        word, *others = line.split("# ")[0].split() or [""]
        if word == "tune": tunes.append(Tune(others))
        elif word == "beat": tunes[-1].beat = int(others[0])
        elif word in ("order", "harp", "bass", "drum", "shaker"): setattr(tunes[-1], word, others)
        elif line[0] == " ": melody += [word] + others
        elif word:
            melody = []
            tunes[-1].sections[word] = others, melody
    return tunes


def main(assets, names):
    os.makedirs(f"{assets}/music", exist_ok=True)
    for tune in read(names):
        module = tune.module()
        for name in tune.names:
            with open(f"{assets}/music/{name}.mp3", "wb") as file: file.write(module)   # as the game calls all music


if __name__ == "__main__": main(*sys.argv[1:])
