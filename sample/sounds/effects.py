#!/usr/bin/python3 -B
"""effects.py FOLDER LIST: makes the sounds of the list in the folder of the assets. How a line reads is told there."""
import array, math, os, sys, wave
from multiprocessing import Pool

import synth

LOUDNESS, PEAK = 0.14, 0.9   # of the loudest twentieth of a second, and of one sample
SOFT_START, SOFT_END = synth.RATE // 700, synth.RATE // 100   # else a sound begins or ends with a click


def layer(words):
    """Returns the sample at which it begins, and what it is."""
    kind, pitch, time, *options = words
    pitches = [float(hertz) for hertz in pitch.split(">")]
    pitch, time, options = (pitches[0], pitches[-1]), float(time) / 1000, {word[0]: float(word[1:]) for word in options}
    sound = synth.voice(kind, pitch, time) if kind in synth.VOWELS else getattr(synth, kind)(pitch, time)
    for i in range(SOFT_START): sound[i] *= i / SOFT_START
    for i in range(SOFT_END): sound[-1 - i] *= i / SOFT_END
    power = options.get("*", 100) / 100 / max(map(abs, sound))
    return round(options.get("@", 0) / 1000 * synth.RATE), [sample * power for sample in sound]


def loudness(sound):
    """As an ear has it, which makes little of what is low."""
    window, low, squares = synth.RATE // 20, 0, []
    for sample in sound:
        low += 0.08 * (sample - low)
        squares.append((sample - low) ** 2)
    return math.sqrt(max(sum(squares[i:i + window]) for i in range(0, len(sound), window // 2)) / window)


def make(words):
    layers = [layer(part.split()) for part in " ".join(words).split("+")]
    sound = [0] * max(start + len(part) for start, part in layers)
    for start, part in layers:
        sound[start:start + len(part)] = map(sum, zip(sound[start:], part))
    gain = LOUDNESS / loudness(sound)
    return [PEAK * math.tanh(sample * gain / PEAK) for sample in sound]   # a click may not be louder than that


def write(assets, names, words):
    samples = array.array("h", (round(sample * 32767) for sample in make(words)))
    for name in names.split(","):
        path = f"{assets}/music/{name}.mp3"   # as the game calls all sounds
        os.makedirs(os.path.dirname(path), exist_ok=True)
        with wave.open(path, "wb") as file:
            file.setparams((1, 2, synth.RATE, 0, "NONE", None))
            file.writeframes(samples.tobytes())


def main(assets, names):
    lines = [line.split("#")[0].split() for line in open(names, encoding="utf-8")]
    with Pool(4) as pool: pool.starmap(write, [(assets, line[0], line[1:]) for line in lines if line])


if __name__ == "__main__": main(*sys.argv[1:])
