"""What people have built. Unless it is told to stand nearer, all but the fountain and the barrier stands behind the
walkable ground."""
import math
from canvas import BLACK, HEIGHT, HORIZON, WHITE, mix, shade
from landscape import rock, water

BASE = HORIZON - 10
WOOD, TIMBER, IRON = (146, 100, 60), (84, 54, 38), (52, 50, 58)
STONE, FIRE, GOLD = (160, 154, 146), (255, 176, 70), (240, 198, 96)


def _masonry(c, color, left, bottom, width, height, size=44):
    c.box(shade(color, -.26), left, bottom, width, height)
    course = size / 2
    for row in range(math.ceil(height / course)):
        y = bottom + row * course
        tall = min(course, bottom + height - y) - 1.5
        for start in range(-(row % 2) * size // 2, round(width), size):
            x, end, tint = left + max(start, 0), left + min(start + size - 2, width), c.vary(color)
            if tall <= 0 or end <= x: continue
            c.box(tint, x, y, end - x, tall)
            c.box(shade(tint, .13), x, y + tall - 1.5, end - x, 1.5)


def _battlements(c, color, left, y, width):
    count = max(round(width / 52), 2)
    for i in range(count): _masonry(c, color, left + i * (width - 30) / (count - 1), y, 30, 24, 30)
    c.box(shade(color, .15), left, y - 7, width, 9)
    c.fade(BLACK, left, y - 21, width, 14, .35, 0)


def _roof(c, color, x, y, half, ridge_half, height):
    """Of tiles, around x."""
    rows = round(height / 13)
    c.shape(shade(color, -.4), (x - half, y), (x - ridge_half, y + height), (x + ridge_half, y + height), (x + half, y))
    for row in range(rows):
        reach = half + (ridge_half - half) * row / rows
        count = max(round(reach / 9), 1)
        for i in range(count):
            at, low = x - reach + (i + .5) * 2 * reach / count, y + row * height / rows
            tint = c.vary(shade(color, .1 * row / rows - .14 * (at - x) / half), .05)
            c.oval(shade(tint, -.3), at, low + 3, reach / count + .5, 9)
            c.oval(tint, at, low + 5, reach / count - .3, 9)
    c.box(shade(color, -.25), x - ridge_half - 3, y + height - 2, 2 * ridge_half + 6, 7)


def _window(c, x, y, shutters):
    for side in -29, 17: c.box(shutters, x + side, y, 12, 42)
    c.box(TIMBER, x - 18, y - 2, 36, 46)
    c.box((255, 214, 128), x - 14, y + 2, 28, 38)
    c.fade((214, 120, 56), x - 14, y + 2, 28, 38, .7, 0)
    c.box(TIMBER, x - 1, y, 2, 42)
    c.box(TIMBER, x - 15, y + 22, 30, 2)
    c.box(WOOD, x - 22, y - 10, 44, 9)
    for at in range(-19, 22, 6):
        c.oval((70, 124, 60), x + at, y, 4.5)
        c.oval(c.dice.choice([(226, 76, 84), WHITE, (246, 196, 80)]), x + at + 1, y + c.any(1, 5), 2.4)


def _door(c, x, width, height):
    c.arch(shade(STONE, -.1), x, BASE, width + 14, height + 7)
    c.arch(shade(WOOD, -.22), x, BASE, width, height)
    for at in -.25, 0, .25: c.line(TIMBER, 1.5, (x + at * width, BASE), (x + at * width, BASE + height - abs(at) * width * .3))
    for at in .22, .62: c.box(IRON, x - width / 2, BASE + at * height, width, 4)
    c.oval(GOLD, x + width * .3, BASE + height * .43, 3)


def _flag(c, x, y, color):
    c.line(IRON, 2.5, (x, y), (x, y + 44))
    c.shape(color, (x, y + 44), (x + 22, y + 40), (x + 46, y + 36), (x + 22, y + 27), (x, y + 25))


def _flame(c, x, y, size):
    c.glow(FIRE, x, y + size * .5, size * 6, size * 6, .55)
    for color, part in ((232, 92, 40), 1), (FIRE, .72), ((255, 240, 180), .4):
        half = size * part * .42
        c.oval(color, x, y + half, half)
        c.shape(color, (x - half, y + half * 1.2), (x + half * .3, y + size * part * 1.5), (x + half, y + half * 1.2))


def banner(c, x, top, color):
    c.shape(GOLD, (x - 22, top), (x + 22, top), (x + 22, top - 76), (x, top - 96), (x - 22, top - 76))
    c.shape(color, (x - 19, top), (x + 19, top), (x + 19, top - 74), (x, top - 91), (x - 19, top - 74))
    c.shape(GOLD, (x, top - 24), (x + 11, top - 43), (x, top - 62), (x - 11, top - 43))
    c.box(TIMBER, x - 27, top - 2, 54, 5)


# Walls

def castle(c, x, y, color):
    """Far away."""
    c.shape(color, (x - 230, HORIZON), (x - 105, y), (x + 105, y), (x + 250, HORIZON))
    c.box(shade(color, .1), x - 88, y, 176, 36)
    for at, half, height in (-84, 11, 58), (84, 11, 64), (-38, 14, 84), (40, 13, 76), (2, 19, 112):
        c.box(shade(color, .2), x + at - half, y, 2 * half, height)
        c.box(shade(color, .06), x + at + half * .2, y, half * .8, height)
        c.shape(shade(color, -.2), (x + at - half - 4, y + height), (x + at, y + height + half * 2.4), (x + at + half + 4, y + height))
        c.arch(shade(color, -.25), x + at - 2, y + height - 24, 5, 12)


def rampart(c, left, right, height, color):
    _masonry(c, color, left, BASE + 6, right - left, height)
    _battlements(c, color, left, BASE + 6 + height, right - left)
    c.fade(BLACK, left, BASE + 6, right - left, 50, 0, .3)


def tower(c, x, height, color, roof):
    c.shadow(x, BASE, 110)
    _masonry(c, color, x - 58, BASE, 116, height, 36)
    for inset in 0, 14, 30: c.fade(BLACK, x + 10 + inset, BASE, 48 - inset, height, .1, .1)
    c.fade(BLACK, x - 58, BASE + height - 30, 116, 30, .5, 0)
    c.arch(shade(color, -.72), x - 6, BASE + height - 84, 16, 44)
    _roof(c, roof, x, BASE + height, 74, 1, 92)
    _flag(c, x, BASE + height + 92, (200, 56, 50))


def gate(c, x, color, roof):
    _masonry(c, color, x - 130, BASE, 260, 240)
    _battlements(c, color, x - 130, BASE + 240, 260)
    c.arch(shade(color, .2), x, BASE, 176, 204)
    c.arch((30, 26, 36), x, BASE, 148, 190)
    for at in range(-56, 57, 16): c.line((96, 92, 98), 3.5, (x + at, BASE + 104), (x + at, BASE + 114 + math.sqrt(74 ** 2 - at ** 2)))
    for y, half in (118, 73), (146, 66): c.box((96, 92, 98), x - half, BASE + y, 2 * half, 3.5)
    for side in -1, 1:
        tower(c, x + side * 165, 250, color, roof)
        banner(c, x + side * 165, BASE + 150, (168, 44, 44))


def palisade(c, left, right, height):
    for x in range(left, right, 22):
        top, tint = BASE + height * c.any(.88, 1), c.vary(shade(WOOD, -.15))
        c.shape(tint, (x, BASE), (x, top), (x + 10, top + 22), (x + 21, top), (x + 21, BASE))
        c.shape(shade(tint, -.28), (x + 13, BASE), (x + 10, top + 22), (x + 21, top), (x + 21, BASE))
    for at in .25, .7: c.box(TIMBER, left, BASE + height * at, right - left, 7)


def barrier(c, x, low, high):
    """A palisade across the ground, from its front at x."""
    for y in range(high, low - 1, -14):
        at, tint = x + (y - low) * .6, c.vary(shade(WOOD, -.12), .1)
        c.glow(BLACK, at + 4, y, 26, 8, .5)
        c.shape(tint, (at - 9, y), (at - 9, y + 36), (at, y + 48), (at + 9, y + 36), (at + 9, y))
        c.shape(shade(tint, -.3), (at + 2, y), (at, y + 48), (at + 9, y + 36), (at + 9, y))
        c.wall(at - 20, at + 20, y - 10, y + 48)


def fence(c, left, right):
    for y in 18, 40: c.line(shade(WOOD, -.12), 6, (left, BASE + y), (right, BASE + y))
    for x in range(left, right + 1, 50):
        c.shape(c.vary(WOOD), (x - 5, BASE - 2), (x - 5, BASE + 54), (x, BASE + 61), (x + 5, BASE + 54), (x + 5, BASE - 2))


def vaults(c, color):
    """The whole back wall of a cellar."""
    _masonry(c, color, 0, BASE, c.width, HEIGHT - BASE, 64)
    for x in range(200, c.width + 200, 400):
        c.arch(shade(color, .14), x, BASE, 264, 302)
        c.arch(shade(color, -.62), x, BASE, 232, 286)
        c.arch(shade(color, -.5), x, BASE, 170, 236)
        c.arch(shade(color, -.75), x, BASE, 150, 226)
    c.fade(BLACK, 0, 480, c.width, HEIGHT - 480, .8, 0)
    for x in range(0, c.width + 1, 400):
        pillar(c, x, 400, shade(color, .08))
        torch(c, x, 470)


def pillar(c, x, height, color):
    c.shadow(x, BASE - 6, 80)
    for at, light in (-28, .05), (-17, .14), (-5, 0), (7, -.14), (18, -.3): c.box(shade(color, light), x + at, BASE, 11, height)
    for y in BASE - 8, BASE + height - 14:
        c.box(shade(color, -.1), x - 38, y, 76, 22)
        c.box(shade(color, .18), x - 38, y + 17, 76, 5)


def props(c):
    """That hold a mine's roof, over its rails."""
    for x in range(0, c.width, 34): c.line(TIMBER, 7, (x, BASE - 20), (x + 9, BASE + 4))
    for y in -14, -1: c.line((150, 150, 162), 3, (0, BASE + y), (c.width, BASE + y))
    for x in range(170, c.width, 520):
        for side in -1, 1:
            c.box(shade(WOOD, -.3), x + side * 120 - 11, BASE + 4, 22, 290)
            c.box(shade(WOOD, -.5), x + side * 120 + 4, BASE + 4, 7, 290)
            c.line(shade(WOOD, -.42), 13, (x + side * 116, BASE + 225), (x + side * 55, BASE + 290))
        c.box(shade(WOOD, -.24), x - 150, BASE + 284, 300, 24)
        torch(c, x - 120, 470)


def stands(c, color):
    """An arena's, full of people."""
    clothes = [(190, 64, 56), (70, 110, 180), (226, 186, 90), (86, 146, 90), (224, 216, 200), (136, 88, 160)]
    _masonry(c, shade(color, -.1), 0, BASE + 130, c.width, 140)
    _battlements(c, color, 0, BASE + 270, c.width)
    for tier in 2, 1, 0:
        y = BASE + 132 + tier * 38
        for x in c.steps(0, c.width, 17, 30):
            rise, dress = c.any(0, 6), mix(c.dice.choice(clothes), color, .2 + tier * .1)
            c.arch(dress, x, y, 19, 22 + rise)
            c.oval(shade(color, -c.any(.3, .8)), x, y + 29 + rise, 7)
            c.oval(shade((232, 184, 146), -c.any(0, .35)), x, y + 26.5 + rise, 6)
            if c.any(0, 1) < .2: c.line(dress, 4, (x + 7, y + 16), (x + 13, y + 38))
        c.box(shade(color, .1 - tier * .08), 0, y - 3, c.width, 9)
    _masonry(c, color, 0, BASE, c.width, 130, 56)
    c.fade(BLACK, 0, BASE + 104, c.width, 25, .4, 0)
    for x in range(0, c.width + 1, 200):
        if x % 400: banner(c, x, BASE + 128, clothes[x > c.width / 2])
        else: _door(c, x, 84, 108)
        _flag(c, x, BASE + 292, clothes[x > c.width / 2])
        torch(c, x + 100, BASE + 76)


# Houses

def house(c, x, width, plaster, roof):
    """Half-timbered, around x."""
    left, floor, eaves = x - width / 2, BASE + 132, BASE + 214
    c.shadow(x, BASE, width * .8)
    _masonry(c, mix(STONE, plaster, .3), left, BASE, width, 132, 34)
    c.fade(BLACK, left, floor - 26, width, 26, .5, 0)
    c.box(plaster, left - 10, floor, width + 20, eaves - floor)
    bays = round(width / 86) | 1
    bay = (width + 12) / bays
    for i in range(bays):
        start = left - 6 + i * bay
        if i % 2 == 0: _window(c, start + bay / 2, floor + 22, shade(roof, -.15))
        else:
            for a, b in (0, bay), (bay, 0): c.line(TIMBER, 5, (start + a, floor), (start + b, eaves))
    for i in range(bays + 1): c.box(TIMBER, left - 10 + i * bay, floor, 8, eaves - floor)
    c.box(TIMBER, left - 13, floor - 5, width + 26, 11)
    c.fade(BLACK, left - 10, eaves - 24, width + 20, 24, .5, 0)
    _door(c, x - width * .2, 58, 106)
    _window(c, x + width * .24, BASE + 52, shade(roof, -.15))
    _roof(c, roof, x, eaves, width / 2 + 30, width / 2 - 34, 80)
    _masonry(c, (150, 104, 84), x + width * .2, eaves + 54, 28, 54, 18)
    for puff in range(4): c.glow(WHITE, x + width * .2 + 14 + puff * 11, eaves + 120 + puff * 19, 20 + puff * 7, 16 + puff * 5, .6)


def hut(c, x, width, thatch):
    left, eaves = x - width / 2, BASE + 136
    c.shadow(x, BASE, width * .8)
    for y in range(BASE, eaves, 17):
        tint = c.vary(WOOD)
        c.box(shade(tint, -.35), left, y, width, 17)
        c.box(tint, left, y + 3, width, 13)
        for end in left, left + width: c.oval(shade(tint, .25), end, y + 9, 8)
    _door(c, x + width * .2, 56, 102)
    _window(c, x - width * .22, BASE + 54, (72, 110, 84))
    c.fade(BLACK, left, eaves - 30, width, 30, .6, 0)
    for tier in range(4):
        half, low = width / 2 + 34 - tier * 24, eaves - 8 + tier * 26
        c.shape(shade(thatch, -.3), (x - half, low), (x - half + 26, low + 34), (x + half - 26, low + 34), (x + half, low))
        for at in c.steps(-half, half, 2, 4):
            c.line(c.vary(shade(thatch, tier * .04 - .12 * at / half), .1), 3, (x + at, low + c.any(-4, 4)), (x + at * (1 - 26 / half), low + 36))


def windmill(c, x):
    hub = BASE + 232
    c.shadow(x, BASE, 170)
    c.shape((226, 212, 186), (x - 96, BASE), (x - 60, hub), (x + 60, hub), (x + 96, BASE))
    c.shape((186, 170, 152), (x + 44, BASE), (x + 26, hub), (x + 60, hub), (x + 96, BASE))
    _masonry(c, STONE, x - 98, BASE, 196, 44, 34)
    _door(c, x - 12, 58, 106)
    _roof(c, (140, 72, 52), x, hub - 6, 76, 6, 70)
    for arm in range(4):
        angle = .55 + arm * math.pi / 2

        def at(along, across):
            return x + along * math.cos(angle) - across * math.sin(angle), hub + along * math.sin(angle) + across * math.cos(angle)

        c.shape((244, 234, 210), at(36, 0), at(175, 0), at(175, 42), at(36, 34))
        for along in range(36, 176, 23): c.line(WOOD, 2, at(along, 0), at(along, 40))
        c.line(TIMBER, 6, at(0, 0), at(182, 0))
    c.oval(IRON, x, hub, 11)


def stall(c, x, color):
    c.shadow(x, BASE - 8, 130)
    for side in -78, 72: c.box(TIMBER, x + side, BASE - 8, 6, 150)
    for at in range(-62, 63, 31):
        goods = c.dice.choice([(214, 60, 48), (240, 170, 50), (130, 176, 70), (140, 80, 160)])
        for dx, dy in (-8, 0), (8, 0), (0, 1), (-4, 9), (5, 9):
            c.oval(c.vary(goods, .14), x + at + dx, BASE + 50 + dy, 6.5)
    for y in range(-8, 44, 13): c.box(c.vary(WOOD, .12), x - 82, BASE + y, 164, 12)
    for i in range(8):
        tint, low, high = (color, WHITE)[i % 2], x - 96 + i * 24, x - 76 + i * 19
        c.shape(tint, (low, BASE + 122), (high, BASE + 162), (high + 19, BASE + 162), (low + 24, BASE + 122))
        c.oval(shade(tint, -.16), low + 12, BASE + 116, 12, 10)
        c.box(shade(tint, -.16), low, BASE + 116, 24, 6)


def tent(c, x, color):
    top = x, BASE + 190
    c.shadow(x, BASE - 4, 190)
    for i in range(6): c.shape(shade(color, .1 - i * .06 + i % 2 * .1), top, (x - 135 + i * 45, BASE - 6), (x - 90 + i * 45, BASE - 6))
    c.shape(shade(color, -.75), (x, BASE + 124), (x - 40, BASE - 6), (x + 40, BASE - 6))
    _flag(c, x, BASE + 186, (40, 36, 42))


def ship(c, x, y, size):
    c.line(TIMBER, size * .03, (x, y), (x, y + size * 1.25))
    c.shape(WHITE, (x - size * .04, y + size * 1.2), (x - size * .55, y + size * .3), (x - size * .04, y + size * .26))
    c.shape((236, 214, 190), (x + size * .04, y + size * 1.1), (x + size * .04, y + size * .26), (x + size * .66, y + size * .28))
    c.shape(TIMBER, (x - size * .66, y + size * .22), (x + size * .78, y + size * .24), (x + size * .5, y), (x - size * .5, y))


# Small things

def fountain(c, x, y):
    c.shadow(x + 10, y - 24, 175)
    c.oval(shade(STONE, -.25), x, y - 16, 118, 38)
    c.box(shade(STONE, -.25), x - 118, y - 16, 236, 20)
    for step in range(1, 12):
        at, low = x + 118 * math.cos(step * math.pi / 12), y - 38 * math.sin(step * math.pi / 12)
        c.line(shade(STONE, -.48), 1.5, (at, low - 16), (at, low + 4))
    c.oval(shade(STONE, .3), x, y + 4, 120, 39)
    water(c, x, y + 4, 102, 29)
    c.oval(shade(STONE, -.1), x, y + 4, 17, 6)
    c.box(STONE, x - 8, y + 4, 16, 24)
    c.oval(shade(STONE, .25), x, y + 29, 32, 9)
    water(c, x, y + 30, 25, 5)
    for reach in -62, -42, 42, 62:
        c.line((214, 240, 250), 2, *[(x + reach * i / 8, y + 32 + i * 7.5 - i * i * 1.4) for i in range(9)])
    c.block(x, y, 150, 64)


def lamp(c, x):
    c.shadow(x, BASE - 10, 34)
    c.box(IRON, x - 3, BASE - 10, 6, 156)
    c.shape(IRON, (x - 11, BASE - 12), (x - 4, BASE + 18), (x + 4, BASE + 18), (x + 11, BASE - 12))
    c.glow(FIRE, x, BASE + 160, 70, 70, .6)
    c.shape((255, 232, 160), (x - 8, BASE + 146), (x - 13, BASE + 174), (x + 13, BASE + 174), (x + 8, BASE + 146))
    c.shape(IRON, (x - 17, BASE + 173), (x, BASE + 190), (x + 17, BASE + 173))
    c.box(IRON, x - 1, BASE + 146, 2, 28)


def torch(c, x, y):
    c.shape(TIMBER, (x - 2, y - 36), (x - 5, y), (x + 5, y), (x + 2, y - 36))
    _flame(c, x, y - 2, 21)
    c.box(IRON, x - 8, y - 5, 16, 6)


def campfire(c, x):
    y = BASE - 8
    c.glow(FIRE, x, y - 20, 260, 90, .45)
    for side in -1, 1: c.line(TIMBER, 9, (x + side * 32, y + 2), (x - side * 14, y + 20))
    _flame(c, x, y + 8, 44)
    for at in range(-36, 37, 18): rock(c, x + at, y - 4, 11)


def barrels(c, x):
    c.shadow(x, BASE - 10, 76)
    for at, y in (x - 23, BASE - 8), (x + 23, BASE - 12):
        for half, tint in (22, shade(WOOD, -.3)), (15, WOOD), (5, shade(WOOD, .12)):
            c.shape(tint, (at - half * .82, y), (at - half, y + 17), (at - half, y + 37), (at - half * .82, y + 54),
                    (at + half * .82, y + 54), (at + half, y + 37), (at + half, y + 17), (at + half * .82, y))
        for hoop in 11, 39: c.box(IRON, at - 21.5, y + hoop, 43, 4)
        c.oval(shade(WOOD, .2), at, y + 54, 18, 4.5)


def crates(c, x):
    c.shadow(x, BASE - 10, 86)
    for left, y in (x - 48, BASE - 10), (x + 2, BASE - 10), (x - 22, BASE + 37):
        tint = c.vary(shade(WOOD, .1))
        c.box(tint, left, y, 47, 47)
        c.box(shade(tint, -.32), left + 6, y + 6, 35, 35)
        c.line(tint, 6, (left + 4, y + 4), (left + 43, y + 43))


def sacks(c, x):
    c.shadow(x, BASE - 10, 84)
    for at in -32, 30, 0:
        y, tint = BASE - 12 + abs(at) / 6, c.vary((204, 180, 136))
        c.arch(shade(tint, -.2), x + at, y, 44, 54)
        c.arch(tint, x + at - 3, y + 2, 36, 50)
        c.shape(tint, (x + at, y + 48), (x + at - 10, y + 64), (x + at + 10, y + 64))
        c.box(TIMBER, x + at - 6, y + 52, 12, 3)
