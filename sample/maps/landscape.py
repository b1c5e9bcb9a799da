"""Skies, far lands, grounds and plants. Each gets the canvas and the words of its line."""
import math
from canvas import BLACK, HEIGHT, HORIZON, WHITE, mix, shade

BARK, WATER = (92, 62, 44), (70, 150, 190)


# Far away

def sky(c, top, low):
    c.box(low, 0, 0, c.width, HEIGHT)
    c.fade(top, 0, HORIZON + 30, c.width, HEIGHT - HORIZON - 30, 1, 0)


def sun(c, x, y, color):
    c.glow(color, x, y, 330, 280, .8)
    c.oval(shade(color, .7), x, y, 36)


def stars(c):
    for x in c.steps(0, c.width, 2, 20): c.oval(shade(WHITE, -c.any(0, .5)), x, c.any(430, HEIGHT), c.any(.6, 1.6))


def clouds(c, color):
    for x in c.steps(40, c.width, 190, 330):
        y, size = c.any(540, 660), c.any(16, 30)
        puffs = [(x + i * size * .9, size * c.any(.8, 1.2) * (1.25 - abs(i) * .28)) for i in range(-3, 4)]
        for at, radius in puffs: c.oval(mix(color, (120, 130, 190), .22), at, y + radius * .45, radius * 1.3, radius * .62)
        for at, radius in puffs: c.oval(color, at - 3, y + radius * .75, radius * 1.1, radius * .72)


def mountains(c, height, color, snow=None):
    for x in sorted(c.steps(-60, c.width + 100, 110, 220), key=lambda x: c.any(0, 1)):
        rise = height * c.any(.62, 1)

        def slope(lean, rough):
            return [(x + lean * rise * i / 6 + c.any(-rough, rough) * (i > 0), HORIZON + rise * (1 - i / 6)) for i in range(7)]

        left, right, ridge = slope(-1.15, 14), slope(1.15, 14), slope(.2, 24)
        c.shape(color, *left[::-1], *right)
        c.shape(shade(color, -.13), *ridge[::-1], *right)
        if not snow: continue
        hem = HORIZON + rise * .76
        c.shape(snow, *left[2::-1], *ridge[:3], (x - rise * .08, hem), (x - rise * .17, hem - 22), (x - rise * .24, hem))
        c.shape(mix(snow, color, .5), *ridge[2::-1], *right[:3], (x + rise * .25, hem), (x + rise * .18, hem - 18))


def haze(c, height, color):
    c.fade(color, 0, HORIZON - 10, c.width, height, 0, .85)


def hills(c, height, color):
    a, b = c.any(0, 6), c.any(0, 6)
    crest = [(x, HORIZON + height * (.72 + .2 * math.sin(x / 170 + a) + .08 * math.sin(x / 61 + b)))
             for x in range(0, c.width + 10, 10)]
    c.shape(color, (0, 0), *crest, (c.width, 0))
    c.line(shade(color, .12), 3, *crest)


def woods(c, height, color):
    for x in c.steps(-10, c.width + 20, height / 11, height / 4):
        top, tint = height * c.any(.6, 1), c.vary(color, .04)
        for tier in range(6):
            half, y = top * (.27 - tier * .04), HORIZON + top * tier * .145
            c.shape(tint, (x - half, y), (x, y + top * .28), (x + half, y))
    c.box(color, 0, 0, c.width, HORIZON + height * .12)


def trunks(c, color):
    for x in c.steps(10, c.width, 80, 190):
        half, lean = c.any(9, 20), c.any(-25, 25)
        c.shape(color, (x - half * 1.5, 0), (x - half + lean, HEIGHT), (x + half + lean, HEIGHT), (x + half * 1.5, 0))
        y = c.any(480, 600)
        c.line(color, half * .7, (x + lean * .7, y), (x + lean * 3, y + 60), (x + lean * 3.6, y + 150))


def sunbeams(c, color):
    for x in c.steps(120, c.width, 260, 420): c.glow(color, x, 620, c.any(40, 80), 420, .55)


def sea(c, height, color):
    c.box(color, 0, 0, c.width, HORIZON + height)
    c.fade(WHITE, 0, HORIZON, c.width, height, .4, 0)
    for x in c.steps(0, c.width, 2, 9):
        depth = c.any(0, 1)
        y = HORIZON + height * (1 - depth) - 2
        c.line(shade(color, c.any(.25, .6)), .6 + depth, (x, y), (x + 8 + 26 * depth, y))


def cavern(c, reach, color):
    """Stone that hangs from above and grows from below."""
    c.box(color, 0, HEIGHT - reach * .3, c.width, reach)
    c.box(color, 0, 0, c.width, HORIZON + reach * .1)
    for base, way in (HEIGHT - reach * .28, -1), (HORIZON + reach * .08, .6):
        for x in c.steps(0, c.width, 26, 90):
            half, tip = c.any(16, 44), (x + c.any(-8, 8), base + way * reach * c.any(.15, .8))
            c.shape(color, (x - half, base), (x - half * .35, (base + tip[1]) / 2), tip, (x + half, base))
            c.shape(shade(color, .05), (x, base), tip, (x + half, base))


# The ground

def _ground(c, color): c.box(color, 0, 0, c.width, HORIZON)


def _depth(c):
    c.fade(BLACK, 0, HORIZON - 60, c.width, 60, .3, 0)
    c.fade(BLACK, 0, 0, c.width, 70, 0, .25)


def _paving(c, color, width, height, corner):
    """Rows of stones that shrink with the distance."""
    _ground(c, shade(color, -.24))
    y = -4
    while y < HORIZON - 3:
        near = 1.15 - .55 * y / HORIZON
        top, x = min(y + height * near, HORIZON) - 1.5, -c.any(0, width)
        while x < c.width:
            right, tint, cut = x + width * near * c.any(.75, 1.3), c.vary(color), corner * near
            c.shape(tint, (x + cut, y), (right - cut, y), (right, y + cut), (right, top - cut), (right - cut, top),
                    (x + cut, top), (x, top - cut), (x, y + cut))
            c.line(shade(tint, .14), 1.2, (x + cut, top - .6), (right - cut, top - .6))
            x = right + 2
        y = top + 1.8
    _depth(c)


def cobbles(c, color): _paving(c, color, 50, 21, 4)
def flagstones(c, color): _paving(c, color, 130, 46, 3)
def planks(c, color): _paving(c, color, 330, 24, 0)


def _tuft(c, x, y, size, color):
    for blade in range(-2, 3):
        foot = x + blade * size * .12
        c.shape(c.vary(color), (foot - size * .1, y), (foot + blade * size * .2, y + size * c.any(.6, 1.1)), (foot + size * .1, y))


def _pebbles(c, color, low, high):
    for x in c.steps(0, c.width, 4, 22):
        y = c.any(low, high)
        c.oval(c.vary(color, .05), x, y, c.any(20, 60), c.any(3, 8))
    for x in c.steps(0, c.width, 6, 40):
        y, size = c.any(low, high), c.any(2, 6)
        c.oval(shade(color, -.25), x + 1, y - 1, size * 1.2, size * .6)
        c.oval(shade(color, .18), x, y, size, size * .55)


def earth(c, color):
    _ground(c, color)
    _pebbles(c, color, 0, HORIZON - 10)
    _depth(c)


def meadow(c, grass, road):
    """With a road along it."""
    _ground(c, grass)
    for x in c.steps(0, c.width, 3, 14): c.oval(c.vary(grass), x, c.any(0, HORIZON - 10), c.any(20, 70), c.any(4, 10))
    edges = [[(x, y + 14 * math.sin(x / 190 + y) + c.any(-3, 3)) for x in range(0, c.width + 16, 16)] for y in (62, 232)]
    c.shape(road, *edges[0], *edges[1][::-1])
    c.line(shade(road, -.2), 3, *edges[1])
    _pebbles(c, road, 88, 206)
    for x, y in edges[0][::2] + edges[1][::3]: _tuft(c, x + c.any(-8, 8), y - 2, c.any(7, 15), shade(grass, .06))
    for x in c.steps(0, c.width, 4, 16):
        y = c.dice.choice([c.any(0, 44), c.any(252, HORIZON - 8)])
        _tuft(c, x, y, c.any(7, 14), shade(grass, -.14))
        if c.any(0, 1) < .2: c.oval(mix(c.dice.choice([WHITE, (250, 214, 90), (232, 130, 160)]), grass, .2), x, y + 12, 2.6)
    _depth(c)


def ring(c, x, y, radius, color):
    for size in radius, radius * .9:
        c.line(color, 3, *[(x + size * math.cos(i * math.pi / 40), y + size * .3 * math.sin(i * math.pi / 40)) for i in range(81)])


def chasm(c, left, color):
    """Glows from there to the map's end, and nobody walks in it."""
    edge = [(left + c.any(-22, 22) + (HORIZON - y) * -.12, y) for y in range(0, HORIZON + 1, 31)]
    for inset, surface in (0, BLACK), (26, shade(color, -.45)), (70, color):
        c.shape(surface, *((x + inset, y) for x, y in edge), (c.width, HORIZON), (c.width, 0))
    for x in c.steps(left + 110, c.width, 8, 26): c.oval(shade(color, c.any(-.3, .5)), x, c.any(10, HORIZON - 10), c.any(12, 40), 5)
    c.block((left + c.width) / 2, HORIZON / 2, (c.width - left) / 2 + 50, 2000)


def water(c, x, y, rx, ry, color=WATER):
    c.oval(shade(color, -.3), x, y, rx, ry)
    c.oval(color, x, y - ry * .1, rx * .97, ry * .88)
    c.glow(WHITE, x - rx * .2, y - ry * .1, rx * .6, ry * .55, .4)
    for _ in range(9):
        left, at = x + c.any(-.6, .4) * rx, y + c.any(-.55, .4) * ry
        c.line(shade(color, .5), 1.4, (left, at), (left + rx * .2, at))


def pond(c, x, y, color=WATER):
    c.shadow(x, y - 8, 160)
    water(c, x, y, 112, 34, color)
    for step in sorted(range(26), key=lambda step: -math.sin(step * math.tau / 26)):
        angle = step * math.tau / 26
        rock(c, x + 114 * math.cos(angle), y - 5 + 35 * math.sin(angle), c.any(11, 17))
    c.block(x, y, 150, 56)


def rock(c, x, y, size, color=(138, 136, 134)):
    color, top = c.vary(color), (x + c.any(-.3, .2) * size, y + size * c.any(.8, 1.05))
    left, right = (x - size * .75, y + size * .6), (x + size * .7, y + size * .65)
    c.shape(shade(color, -.25), (x - size, y), left, top, right, (x + size, y))
    c.shape(color, (x - size, y), left, top, (x + size * .15, y + size * .5), (x, y))
    c.shape(shade(color, .2), left, top, right, (x + size * .1, y + size * .5))


def crystals(c, x, color):
    y = HORIZON - 14
    c.glow(color, x, y + 30, 170, 130, .6)
    for lean, size in (-.7, 44), (.75, 52), (-.3, 78), (.35, 66), (0, 100):
        foot, tip = x + lean * 26, (x + lean * (26 + size * .7), y + size)
        neck = [(foot + lean * size * .55 + side * 11, y + size * .78) for side in (-1, 1)]
        c.shape(shade(color, -.2), (foot - 8, y), neck[0], tip, neck[1], (foot + 8, y))
        c.shape(shade(color, .4), (foot - 8, y), neck[0], tip, (foot, y))
    for side in -30, 28, 0: rock(c, x + side, y - 4, 16, (84, 84, 100))


# Plants

def _foliage(c, x, y, rx, ry, color):
    """Lit from the upper left."""
    for light, reach, count in (-.3, 1, 34), (-.12, .86, 30), (.03, .68, 26), (.18, .42, 14):
        lift = 1 - reach
        for _ in range(count):
            angle, far = c.any(0, math.tau), reach * math.sqrt(c.any(0, 1)) * .8
            size = ry * c.any(.2, .32) * (.45 + .55 * reach)
            c.oval(c.vary(shade(color, light), .03), x + rx * (far * math.cos(angle) - lift * .35),
                   y + ry * (far * math.sin(angle) + lift * .6), size * 1.25, size)


def _trunk(c, x, y, height, color):
    half = height * .05
    c.shadow(x + 8, y, height * .4)
    c.shape(color, (x - half * 2, y), (x - half, y + half * 2), (x - half * .7, y + height * .6),
            (x + half * .7, y + height * .6), (x + half, y + half * 2), (x + half * 2, y))
    c.shape(shade(color, -.28), (x + half * .3, y), (x + half * .2, y + height * .6), (x + half * .7, y + height * .6),
            (x + half, y + half * 2), (x + half * 2, y))


def tree(c, x, height, color):
    y = HORIZON - 14
    _trunk(c, x, y, height, BARK)
    for side in -1, 1: c.line(BARK, height * .04, (x, y + height * .33), (x + side * height * .2, y + height * .58))
    _foliage(c, x, y + height * .7, height * .43, height * .3, color)


def pine(c, x, height, color):
    y = HORIZON - 12
    _trunk(c, x, y, height * .7, BARK)
    for tier in range(6):
        half, low = height * (.27 - tier * .038), y + height * (.16 + tier * .125)
        hem = [(x + half * i / 4, low - 9 * (i % 2 == 0) + abs(i) * 2) for i in range(-4, 5)]
        c.shape(shade(color, tier * .03), (x, low + height * .23), *hem)
        c.shape(shade(color, tier * .03 - .22), (x, low + height * .23), *hem[5:])


def snag(c, x, height, color):
    """A dead tree."""
    def grow(x, y, angle, length):
        end = x + length * math.sin(angle), y + length * math.cos(angle)
        c.line(color, length * .17, (x, y), end)
        c.oval(color, *end, length * .08)
        if length > 16:
            for side in -1, 1: grow(*end, angle + side * c.any(.2, .7), length * c.any(.58, .76))

    c.shadow(x, HORIZON - 14, 70)
    grow(x, HORIZON - 14, c.any(-.1, .1), height * .36)


def bush(c, x, color, y=HORIZON + 8):
    _foliage(c, x, y, 56, 36, color)


def hedge(c, color):
    for x in c.steps(0, c.width, 50, 130): bush(c, x, c.vary(color), HORIZON + c.any(4, 26))


def wheat(c, left, right, color):
    for rise, light in (40, -.2), (22, -.08), (0, .06):
        for x in c.steps(left, right, 3, 7):
            tip = x + c.any(0, 9), HORIZON + rise + c.any(28, 44)
            c.line(shade(color, light - .12), 2.6, (x, HORIZON - 4), tip)
            c.oval(c.vary(shade(color, light)), *tip, 3, 8)


def reeds(c, x, y=HORIZON - 10):
    for _ in range(14):
        foot, top = x + c.any(-26, 26), y + c.any(50, 105)
        tip = foot + (foot - x) * .7
        c.line(c.vary((104, 128, 62), .15), 2.4, (foot, y), (tip, top))
        if c.any(0, 1) < .5: c.oval((96, 60, 38), tip, top, 3.4, 11)


# Before everybody's feet

def grasses(c, color):
    for x in c.steps(20, c.width, 240, 480): _foliage(c, x, 0, c.any(70, 110), 48, color)
    for x in c.steps(0, c.width, 14, 60): _tuft(c, x, -2, c.any(16, 40), shade(color, -.1))


def boulders(c, color):
    for x in c.steps(30, c.width, 170, 420):
        for _ in range(3): rock(c, x + c.any(-50, 50), -6, c.any(22, 52), color)
