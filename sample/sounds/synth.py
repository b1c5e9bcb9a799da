"""What sounds are made of. Each of these gives a list of samples; `pitch` glides from one to another, in hertz, and
`time` is in seconds. What they are for is told in effects.txt by its lines."""
import math, random
from itertools import accumulate

RATE = 22050
TURN = 2 * math.pi

# The resonances of a throat, by its vowels
VOWELS = {"ah": (750, 1150, 2500), "eh": (550, 1750, 2500), "oh": (450, 820, 2500), "oo": (320, 720, 2300)}


def glide(pitch, count):
    """The phase of each sample, in turns."""
    first, last = pitch
    step = (last / first) ** (1 / count)
    pitches = accumulate(range(count - 1), lambda hertz, _: hertz * step, initial=first)
    return accumulate(hertz / RATE for hertz in pitches)


def partials(pitch, time, shares):
    """A struck thing: `shares` are a partial's place above the lowest one, its power and how soon it dies away."""
    phases = list(glide(pitch, round(time * RATE)))
    sound = [0] * len(phases)
    for place, power, haste in shares:
        if max(pitch) * place > RATE * 0.45: continue
        fade = math.exp(-5 * haste / len(phases))
        powers = accumulate(phases, lambda left, _: left * fade, initial=power)
        sound = [sum + left * math.sin(TURN * place * phase) for sum, left, phase in zip(sound, powers, phases)]
    return sound


def pluck(pitch, time): return partials(pitch, time, [(k, k ** -1.4, 0.7 + 0.3 * k) for k in range(1, 9)])
def bell(pitch, time): return partials(pitch, time, [(1, 1, 1), (2.76, 0.6, 1.6), (5.4, 0.35, 2.6), (8.9, 0.2, 4)])
def thud(pitch, time): return partials(pitch, time, [(1, 1, 1), (1.6, 0.5, 2), (2.3, 0.3, 3)])


def resonant(sound, pitches, width):
    """What is left of a sound around a pitch that may change; `width` is a share of the pitch."""
    low = band = 0
    filtered = []
    for sample, hertz in zip(sound, pitches):
        pull = 2 * math.sin(math.pi * min(hertz, RATE / 7) / RATE)
        low += pull * band
        band += pull * (sample - low - width * band)
        filtered.append(band * width)
    return filtered


def noise(pitch, time, width, envelope):
    count, chance, (first, last) = round(time * RATE), random.Random(7), pitch
    pitches = (first * (last / first) ** (i / count) for i in range(count))
    sound = resonant((chance.uniform(-1, 1) for _ in range(count)), pitches, width)
    return [sample * envelope(i / count) for i, sample in enumerate(sound)]


def crack(pitch, time): return noise(pitch, time, 1.2, lambda t: math.exp(-5 * t))
def swish(pitch, time): return noise(pitch, time, 0.5, lambda t: math.sin(math.pi * t ** 0.7) ** 2)
def hiss(pitch, time): return noise(pitch, time, 0.8, lambda t: min(1, 8 * t, 3 - 3 * t))


def shimmer(pitch, time):
    """Many high partials that come and go."""
    chance, count = random.Random(3), round(time * RATE)
    sound = [0] * count
    for _ in range(7):
        place, beat, start = chance.uniform(0.98, 1.02) * chance.choice((1, 1.5, 2, 3)), chance.uniform(3, 9), chance.random()
        sound = [sum + math.sin(TURN * place * phase) * (1 + math.sin(TURN * (start + beat * i / RATE)))
                 for i, (sum, phase) in enumerate(zip(sound, glide(pitch, count)))]
    return [sample * math.sin(math.pi * (i / count) ** 0.6) for i, sample in enumerate(sound)]


def voice(vowel, pitch, time):
    """Who speaks lower has a larger throat."""
    chance, count = random.Random(5), round(time * RATE)
    source = [(1 - 2 * (phase % 1)) + chance.uniform(-0.25, 0.25) for phase in glide(pitch, count)]
    size = (pitch[0] / 130) ** 0.28
    formants = [resonant(source, [hertz * size] * count, 0.12) for hertz in VOWELS[vowel]]
    return [(a + 0.6 * b + 0.25 * c) * min(i / 250, 1) * (1 - i / count) ** 0.8 for i, (a, b, c) in enumerate(zip(*formants))]
