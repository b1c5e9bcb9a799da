"""What effects look like. A drawing paints one frame; `t` runs from 0 to 1, and `chance` gives the same numbers in
every frame. Places run from -1 to 1, with y upwards; widths and radii are points. What has a side points right."""
import math, random
from functools import lru_cache
from PIL import Image, ImageChops, ImageDraw, ImageFilter

ENLARGED = 2.5   # so much larger the game shows a picture
MARGIN = 3       # pixels around it, for the glow
FINE = 3         # so many times larger it is drawn
TURN = 2 * math.pi

# From the edge of a light to its white heart
COLORS = {
    "gold": ((214, 110, 10), (255, 208, 70)), "fire": ((190, 30, 10), (255, 150, 30)), "red": ((150, 0, 16), (255, 60, 50)),
    "green": ((16, 130, 50), (120, 240, 100)), "blue": ((20, 60, 210), (70, 170, 255)), "ice": ((50, 130, 220), (160, 230, 255)),
    "purple": ((96, 24, 190), (206, 110, 255)), "steel": ((90, 120, 190), (204, 224, 255)), "grey": ((60, 60, 72), (160, 160, 174)),
    "dust": ((104, 78, 56), (190, 160, 120)), "orange": ((200, 70, 0), (255, 170, 60)), "pink": ((190, 30, 130), (255, 140, 210)),
}


def blend(a, b, part):
    part = min(max(part, 0), 1)
    return tuple(round(x + (y - x) * part) for x, y in zip(a, b))


@lru_cache(None)
def ramp(color):
    """The colour of each power of a light."""
    deep, bright = COLORS[color]
    return [blend(deep, bright, (p - 40) / 130) if p < 185 else blend(bright, (255, 255, 250), (p - 185) / 65) for p in range(256)]


def picture_size(width, height):
    return [round(side / ENLARGED) + 2 * MARGIN for side in (width, height)]


class Frame:
    """Light, whose power becomes colour and glow, and matter, which lies on it."""

    def __init__(self, width, height, color):
        self.width, self.height, (self.deep, self.bright) = width, height, COLORS[color]
        self.size = picture_size(width, height)
        fine = [side * FINE for side in self.size]
        self.light, self.matter = Image.new("L", fine), Image.new("RGBA", fine)
        self.pen = ImageDraw.Draw(self.light)
        self.ramp, self.fade = ramp(color), 1

    def pixels(self, points):
        zoom, (width, height) = FINE / ENLARGED / 2, self.light.size
        return [(width / 2 + x * self.width * zoom, height / 2 - y * self.height * zoom) for x, y in points]

    def area(self, points, power=1):
        self.pen.polygon(self.pixels(points), int(255 * min(max(power, 0), 1)))

    def line(self, points, width, power=1):
        if power > 0: self.pen.line(self.pixels(points), int(255 * min(power, 1)), max(round(width * FINE / ENLARGED), 1), "curve")

    def ray(self, points, width, power=1):   # with a white heart
        self.line(points, width, power * 0.55)
        self.line(points, width * 0.4, power)

    def around(self, x, y, points):   # places that are given in points from another
        return [(x + 2 * dx / self.width, y + 2 * dy / self.height) for dx, dy in points]

    def dot(self, x, y, radius, power=1):
        self.area(self.around(x, y, oval(radius, radius, steps=14)), power)

    def star(self, x, y, radius, power=1, rays=4, turn=0, waist=0.22):
        tips = [polar(radius * (waist if i % 2 else 1), turn + i * math.pi / rays) for i in range(2 * rays)]
        self.area(self.around(x, y, tips), power)

    def haze(self, x, y, rx, ry, power=1):
        (left, top), (right, bottom) = self.pixels([(x - rx, y + ry), (x + rx, y - ry)])
        cloud = Image.radial_gradient("L").point(lambda d: max(1 - d / 180, 0) * 255 * max(power, 0))
        layer = Image.new("L", self.light.size)
        layer.paste(cloud.resize((max(int(right - left), 1), max(int(bottom - top), 1))), (int(left), int(top)))
        self.light.paste(ImageChops.add(self.light, layer))

    def solid(self, points, tone, alpha=255):   # from -1 (dark) over 0 (deep) and 1 (bright) to 2 (white)
        color = (blend((16, 12, 24), self.deep, tone + 1) if tone < 0 else blend(self.deep, self.bright, tone) if tone < 1
                 else blend(self.bright, (255, 255, 255), tone - 1))
        ImageDraw.Draw(self.matter).polygon(self.pixels(points), (*color, alpha))

    def finish(self):
        sharp = self.light.reduce(FINE)
        power = ImageChops.screen(sharp, sharp.filter(ImageFilter.GaussianBlur(1.8)).point(lambda p: p * 0.7))
        power, fade = power.point(lambda p: p // 5 * 5), min(max(self.fade, 0), 1)   # fewer shades pack better
        power.putpalette([band for p in range(256) for band in (*self.ramp[p], int(min(p * 1.75, 255) * fade))], "RGBA")
        if not self.matter.getbbox(): return power   # with a palette it is a third as large
        image, matter = power.convert("RGBA"), self.matter.reduce(FINE)
        matter.putalpha(matter.getchannel("A").point(lambda alpha: alpha * fade))
        return Image.alpha_composite(image, matter)


def polar(radius, angle): return radius * math.cos(angle), radius * math.sin(angle)
def eased(t): return 1 - (1 - min(max(t, 0), 1)) ** 3
def swell(t): return max(math.sin(math.pi * t), 0)
def late(t, start): return min((1 - t) / (1 - start), 1)   # 1 until the start, then down to 0


def oval(rx, ry, x=0, y=0, start=0, end=TURN, steps=36):
    return [(x + rx * math.cos(a), y + ry * math.sin(a)) for a in (start + (end - start) * i / steps for i in range(steps + 1))]


def crescent(frame, start, end, thickness, rx=0.95, ry=0.95, y=0):
    for part, power in (1, 0.3), (0.62, 0.6), (0.28, 1):
        outer = oval(rx, ry, 0, y, start, end, 24)
        shrink = lambda i: 1 - thickness * part * swell((i / 24) ** 1.8)
        frame.area(outer + [(x * shrink(i), y + (up - y) * shrink(i)) for i, (x, up) in enumerate(outer)][::-1], power)


def jagged(start, end, sway, chance, steps=9):
    (x, y), (dx, dy) = start, (end[0] - start[0], end[1] - start[1])
    aside = lambda i: chance.uniform(-sway, sway) * (0 < i < steps)
    return [(x + dx * i / steps - dy * side, y + dy * i / steps + dx * side) for i in range(steps + 1) for side in [aside(i)]]


def embers(frame, t, chance, count, y=0):
    for _ in range(count):
        x, up = polar(chance.uniform(0.5, 0.95) * eased(t + 0.1), chance.uniform(0, TURN))
        frame.star(x, y + up, chance.uniform(5, 11) * (1.1 - t), turn=chance.random())


# Blows
def slash(frame, t, chance, way=1):
    crescent(frame, way * (2.1 - 2.6 * t * t), way * (0.6 - 2 * eased(t * 2)), 0.55 * (1.1 - t))
    frame.fade = late(t, 0.5)


def upslash(frame, t, chance): slash(frame, t, chance, -1)


def thrust(frame, t, chance):
    tip, tail = -0.2 + 1.15 * eased(t * 2.5), -1 + 1.3 * t * t
    for width, power in (0.55, 0.3), (0.3, 0.6), (0.12, 1):
        frame.area([(tail, 0), (tip - 0.3, width * (1 - t)), (tip, 0), (tip - 0.3, -width * (1 - t))], power)
    for x in 0.3, 0.6: frame.ray(oval(0.05, (0.4 + 0.5 * t) * (1.3 - x), tip - x - 0.2 * t), 4, 1 - t)
    frame.fade = late(t, 0.6)


def streaks(frame, t, chance):
    for _ in range(13):
        x, y, length = chance.uniform(0.2, 0.95) - t * 0.5, chance.uniform(-0.9, 0.9), chance.uniform(0.4, 0.7)
        frame.area([(x, y), (x - 0.1, y + 0.035), (x - length, y), (x - 0.1, y - 0.035)], chance.uniform(0.5, 1))
    frame.fade = 1 - t


def whirl(frame, t, chance):
    for level, (y, radius) in enumerate(((-0.55, 0.7), (0, 0.95), (0.55, 0.78))):
        head = level * 2.2 - t * TURN
        crescent(frame, head + 3.6, head, 0.42, radius, 0.36, y)


def claws(frame, t, chance):
    for x in -0.36, 0, 0.36:
        reach, width = eased(t * 2.5 + 0.2), 0.12 * (1 - t)
        frame.area([(x + 0.45, 0.85), (x + 0.1 + width, 0), (x + 0.45 - 0.9 * reach, 0.85 - 1.7 * reach), (x + 0.1 - width, 0.1)], 0.9)


# Hits
def spark(frame, t, chance):
    frame.haze(0, 0, 0.8, 0.8, 0.9 - t * 1.3)
    for i in range(9):
        angle, reach = i * TURN / 9 + chance.uniform(-0.25, 0.25), chance.uniform(0.6, 1) * eased(t + 0.3)
        near, width = reach * t, 0.2 * (1 - t)
        middle = near + (reach - near) * 0.4
        frame.area([polar(near, angle), polar(middle, angle + width), polar(reach, angle), polar(middle, angle - width)])
    if t < 0.3: frame.star(0, 0, frame.width * 0.45, turn=0.4, waist=0.16)


def blast(frame, t, chance):
    grown = eased(t + 0.15)
    for _ in range(9):
        x, y = polar(chance.uniform(0.2, 0.5) * grown, chance.uniform(0, TURN))
        frame.haze(x, y + 0.15 * t, 0.42 * grown, 0.42 * grown, 0.95 - t)
    frame.haze(0, 0, 0.7, 0.7, 1 - 2 * t)
    frame.line(oval(0.92 * grown, 0.92 * grown), 7 * (1 - t), 0.7 - t)
    embers(frame, t, chance, 14)


def burst(frame, t, chance):   # of joy
    grown = eased(t + 0.1)
    frame.haze(0, 0, grown, grown, 1.1 - 1.5 * t)
    frame.ray(oval(0.8 * grown, 0.8 * grown), 10 * (1 - t), 1 - t)
    frame.star(0, 0, min(frame.width, frame.height) * 0.5 * swell(t * 1.6 + 0.15), waist=0.12)
    embers(frame, t, chance, 22)


def shock(frame, t, chance):   # on the ground
    frame.haze(0, 0, 0.8, 0.8, 0.9 - t)
    for i in range(8):
        frame.ray(jagged((0, 0), polar(0.75 * eased(t * 2 + 0.2), i * TURN / 8 + chance.random() / 2), 0.09, chance, 5), 6, 1.1 - t)
    for radius in 0.95 * eased(t + 0.1), 0.7 * eased(t - 0.15): frame.ray(oval(radius, radius), 12 * (1 - t), 1.1 - t)
    frame.fade = late(t, 0.6)


def lightning(frame, t, chance):
    flicker = random.Random(t)
    frame.haze(0, -0.8, 0.95, 0.2, 1.2 - t)
    trunk = jagged((flicker.uniform(-0.2, 0.2), 1), (0, -0.8), 0.2, flicker, 11)
    for x, y in trunk[2:9:2]: frame.ray(jagged((x, y), (flicker.uniform(-0.9, 0.9), y - 0.3), 0.08, flicker, 4), 5, 0.9)
    frame.ray(trunk, 26 * (1.1 - t))
    frame.fade = late(t, 0.5)


def spikes(frame, t, chance):
    grown = eased(t * 3 + 0.2)
    frame.haze(0, -0.68, 1, 0.3, 0.8)
    for x in -0.2, 0.25, -0.52, 0.55, 0.02, -0.72, 0.74, -0.32, 0.38:
        foot = chance.uniform(-0.85, -0.65)
        tip = x * 1.25, foot + grown * (1.65 - 1.3 * abs(x)) * chance.uniform(0.6, 1)
        shoulder = lambda side: (x + (tip[0] - x) * 0.65 + side * 0.1, foot + (tip[1] - foot) * 0.65)
        left, right = [(x - 0.11, foot), shoulder(-1), tip, (x, foot - 0.06)], [(x + 0.11, foot), shoulder(1), tip, (x, foot - 0.06)]
        frame.area(left + right[::-1], 0.5)
        frame.solid(left, 0.25, 215)
        frame.solid(right, 1.25, 215)
    frame.fade = late(t, 0.7)


def crystals(frame, t, chance):   # spikes that stay
    spikes(frame, 0.5, chance)
    for i in range(4): frame.star(chance.uniform(-0.6, 0.6), chance.uniform(-0.2, 0.7), 13 * swell((t + i / 4) % 1))


def cloud(frame, t, chance):
    for _ in range(10):
        x, y = polar(chance.uniform(0.1, 0.55) * eased(t + 0.3), chance.uniform(0, TURN))
        frame.haze(x, y + 0.1 * t, 0.42, 0.42, 0.36)
    frame.fade = swell(t * 0.85 + 0.15)


# What flies
def bolt(frame, t, chance):
    frame.haze(0.2, 0, 0.8, 0.95, 0.5)
    for width, length, power in (0.6, 1.5, 0.4), (0.42, 1.1, 0.65), (0.24, 0.6, 1):
        tail = lambda side: [(0.55 - length * i / 8, side * width * (1 - i / 8) + 0.14 * i / 8 * math.sin(i * 1.3 - t * TURN))
                             for i in range(9)]
        frame.area(oval(width * frame.height / frame.width, width, 0.55, 0, -TURN / 4, TURN / 4, 10) + tail(1) + tail(-1)[::-1], power)
    for _ in range(6):
        age = (chance.random() + t) % 1
        frame.star(0.3 - 1.2 * age, chance.uniform(-0.7, 0.7), 7 * (1 - age))


def orb(frame, t, chance):
    flicker = random.Random(t)
    frame.haze(0, 0, 0.9, 0.9, 1.1)
    frame.ray(oval(0.46, 0.46), 5, 0.9)
    for i in range(6): frame.ray(jagged((0, 0), polar(flicker.uniform(0.6, 0.95), i + flicker.random()), 0.16, flicker, 5), 5)
    frame.area(oval(0.24, 0.24))


def shaft(frame, x, y, angle=0):   # an arrow with its tip at the place
    def points(*offsets): return frame.around(x, y, [polar(math.hypot(*o), math.atan2(o[1], o[0]) + angle) for o in offsets])
    frame.area(points((6, 0), (-20, 8), (-frame.width * 0.9 if angle == 0 else -130, 0), (-20, -8)), 0.55)
    frame.solid(points((-12, 2), (-78, 2), (-78, -2), (-12, -2)), 1.7)
    frame.solid(points((0, 0), (-20, 7), (-16, 0), (-20, -7)), 2)
    frame.solid(points((-62, 0), (-72, 8), (-86, 8), (-78, 0), (-86, -8), (-72, -8)), 0.7)


def arrow(frame, t, chance):
    shaft(frame, 0.85, 0)
    if frame.height > 50:   # a heavy one
        frame.haze(0.6, 0, 0.4, 0.9, 0.8)
        for i in range(3):
            age = (t + i) / 3
            frame.ray(oval(0.05, 0.4 + 0.5 * age, 0.6 - 1.3 * age), 5, 1 - age)


def arrows(frame, t, chance):
    for x, y in (0.6, 0.7), (0.75, 0.35), (0.9, 0), (0.75, -0.35), (0.6, -0.7): shaft(frame, x, y, y * 0.12 + 0.001)


def rain(frame, t, chance):
    for x, lag in (-0.3, 0.2), (0.15, 0), (0.6, 0.35):
        fallen = min(max(t * 2.4 - lag, 0), 1)
        if fallen: shaft(frame, x - 0.5 * (1 - fallen), 0.4 - 1.3 * fallen, -1.35)
    frame.fade = late(t, 0.7)


def beam(frame, t, chance):
    flicker = random.Random(t)
    for width, power in (0.5, 0.3), (0.3, 0.6), (0.13, 1):
        width *= 1 + 0.2 * math.sin(t * TURN * 2)
        frame.area([(-0.95, 0), (-0.8, width), (0.8, width), (0.98, 0), (0.8, -width), (-0.8, -width)], power)
    for _ in range(2): frame.ray(jagged((-0.9, 0), (0.9, 0), 0.36, flicker, 14), 5)
    frame.star(-0.86, 0, frame.height * 0.46, rays=6, turn=t, waist=0.35)


def boulder(frame, t, chance):   # falls
    y, radius = 0.75 - 1.5 * t * t, frame.width * 0.4
    frame.area([(-0.6, y), (0, min(y + 0.7, 1)), (0.6, y)], 0.35)
    corners = [polar(radius * chance.uniform(0.8, 1), i * TURN / 8 + t) for i in range(8)]
    for size, shift, tone in (1, 0, -0.7), (0.9, 0, -0.1), (0.62, 9, 0.6):
        frame.solid(frame.around(0, y, [(x * size + shift, up * size + shift) for x, up in corners]), tone)


# Magic
def gather(frame, t, chance):
    frame.haze(0, 0, 0.25 + 0.45 * t, 0.25 + 0.45 * t, 0.6 + t)
    for _ in range(14):
        angle, far = chance.uniform(0, TURN), 0.95 * (1 - (chance.random() + t * 1.5) % 1)
        frame.ray([polar(far, angle), polar(far * 0.7, angle + 0.15)], 5, 1.3 - far)


def circle(frame, t, chance):   # on the ground
    size = 0.95 * eased(t * 4 + 0.4)
    frame.haze(0, 0, size, size, 0.4)
    for radius, width in (1, 6), (0.8, 4), (0.4, 4): frame.ray(oval(size * radius, size * radius), width)
    for first in 0, 1: frame.ray([polar(size * 0.8, (first + 2 * i) * TURN / 6 + t) for i in range(4)], 4)
    for i in range(12): frame.dot(*polar(size * 0.9, i * TURN / 12 - t), 3)
    frame.fade = late(t, 0.7)


def motes(frame, t, chance):   # rise
    for _ in range(16):
        age = (chance.random() + t) % 1
        frame.star(chance.uniform(-0.8, 0.8), -0.8 + 1.7 * age, chance.uniform(7, 15) * swell(age), waist=0.3)


def blessing(frame, t, chance):
    frame.haze(0, -0.2, 0.9, 0.8, 0.35)
    frame.ray(oval(0.85, 0.13, 0, -0.8 + 1.3 * t), 6, 1 - t)
    motes(frame, t, chance)
    frame.fade = swell(t * 0.9 + 0.1) * 1.6


def pillar(frame, t, chance):
    for _ in range(12):
        x, top = chance.uniform(-0.55, 0.55), -0.8 + chance.uniform(1, 1.8) * eased(t * 2)
        frame.area([(x - 0.06, -0.82), (x, top), (x + 0.06, -0.82)], chance.uniform(0.12, 0.34))
    frame.haze(0, -0.8, 0.95, 0.18, 1)
    for lag in 0, 0.25: frame.ray(oval(0.85 - 0.3 * t, 0.11, 0, -0.8 + 1.7 * max(t - lag, 0)), 8, 1.1 - t)
    motes(frame, t, chance)
    frame.fade = late(t, 0.6)


def dizzy(frame, t, chance):
    frame.line(oval(0.72, 0.4), 3, 0.4)
    for i in range(3):
        x, y = polar(1, (t + i) * TURN / 3)
        frame.star(0.72 * x, 0.4 * y, 12 - 3 * y, 0.8, 5, t, 0.48)


# In windows
def comets(frame, t, way):
    """Two lights run once round a closed way, which gives the place for each part of its length."""
    frame.line([way(i / 48) for i in range(49)], 5, 0.42)
    for head in t / 2, t / 2 + 0.5:
        for i in range(12, 0, -1): frame.line([way(head - i / 48), way(head - (i - 1) / 48)], 7 - i / 4, 1 - i / 20)
        frame.star(*way(head), 11)


def halo(frame, t, chance): comets(frame, t, lambda part: polar(0.88, -part * TURN))


def border(frame, t, chance):
    def way(part):
        x, y = polar(1, -part * TURN)
        edge = (x ** 12 + y ** 12) ** (1 / 12)
        return x / edge * (1 - 8 / frame.width), y / edge * (1 - 8 / frame.height)
    comets(frame, t, way)


def spinner(frame, t, chance):
    for i in range(8): frame.dot(*polar(0.7, (i / 8 - t) * TURN), 8 - i * 0.6, 1 - i / 10)


def twinkle(frame, t, chance):
    size = min(frame.width, frame.height) * (0.4 + 0.08 * math.sin(t * TURN))
    frame.haze(0, 0, 0.8, 0.8, 0.8)
    frame.star(0, 0, size * 0.6, 0.7, turn=TURN / 8, waist=0.2)
    frame.star(0, 0, size * 1.1, waist=0.13)


def glints(frame, t, chance):   # leave what lies beneath them readable
    for i in range(6): frame.star(*polar(0.75, i * TURN / 6 + chance.random() / 2), 13 * swell((t + i * 0.4) % 1), waist=0.18)


def rays(frame, t, chance):
    for i in range(10):
        angle = (i + t) * TURN / 10
        frame.area([polar(0.45, angle), polar(0.62, angle - 0.1), polar(0.98, angle), polar(0.62, angle + 0.1)], 0.4)
    frame.haze(0, 0, 0.95, 0.95, 0.22)


def treasure(frame, t, chance):   # a chest before rays
    rays(frame, t, chance)
    block = lambda half, bottom, top: [(-half, bottom), (half, bottom), (half, top), (-half, top)]
    frame.solid([(-0.45, -0.34), (0.45, -0.34), *oval(0.45, 0.32, 0, 0.04, 0, math.pi)], -1)
    frame.solid(block(0.4, -0.29, 0), -0.1)
    frame.solid(oval(0.4, 0.26, 0, 0.05, 0, math.pi), 0.5)
    frame.solid(block(0.11, -0.14, 0.14), -1)
    frame.solid(block(0.07, -0.1, 0.1), 1.6)


def flames(frame, t, chance):
    count = max(frame.width // 16, 3)
    tongues = [(-0.85 + 1.7 * i / (count - 1), chance.random()) for i in range(count)]
    for size, power in (1, 0.3), (0.66, 0.5), (0.34, 0.72):
        for x, phase in tongues:
            wave, half = math.sin((t + phase) * TURN), 2.4 / count * size
            top = -0.8 + size * (1.35 + 0.4 * wave) * (1 - 0.5 * x * x)
            frame.area([(x, -0.9), (x - half, -0.7), (x + wave * half * 0.6, top), (x + half, -0.7)], power)


def sign(frame, t, chance):   # of stars
    stars = [polar(chance.uniform(0.35, 0.8), i * 0.95 + chance.random() / 2) for i in range(6)]
    frame.line(stars, 3, 0.5)
    for i, star in enumerate(stars): frame.star(*star, 7 + 4 * swell((t + i / 3) % 1))


def edge(frame, t, chance):   # of the screen, from above
    for i in range(40): frame.area([(-9, 1.2 - i / 20), (9, 1.2 - i / 20), (9, -1), (-9, -1)], 0.36 * (1 - i / 39) ** 2)
    frame.fade = 0.7 + 0.3 * math.cos(t * TURN)
