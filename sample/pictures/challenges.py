"""The trial land, the expedition, the western journey, the territory and the dumplings."""


def flat(color): return color, color


def banner(picture, variant, caption):   # one of the colours; hangs from the screen's upper edge
    picture.plate(COLORS[variant], GOLD, (0, -20, picture.width, picture.height), 16, 3)
    picture.write(caption, part=0.46, y=0.46)


def board(picture, variant, caption):   # with a band for a heading above its lower 303 points
    w, h = picture.width, picture.height
    picture.plate(COLORS["dark"])
    picture.plate(COLORS["wood"], DULL, (4, h - 336, w - 4, h - 303), 3, 1)


def plaque(picture, variant, caption):   # the caption tells how much stays empty on its left
    picture.plate(COLORS["wood"], GOLD, (int(caption), 0, picture.width, picture.height), 14, 3, grain=90)


def furled(picture, variant, caption):   # a flag without its colour
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (w / 2 - 2, 2, w / 2 + 2, h)), DULL)
    picture.paint(picture.shape("polygon", (w / 2 + 2, 5, 0.8 * w, 30, 0.7 * w, 50, w / 2 + 2, 35)), COLORS["grey"])


def fill(picture, surface, grain=0):
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), surface, grain=grain)


def oval(picture, x, y, width, height, surface, alpha=255):
    picture.paint(picture.shape("ellipse", (x - width, y - height, x + width, y + height)), surface, alpha)


def cavern(picture, variant, caption):
    w, h, chance = picture.width, picture.height, random.Random(3)
    fill(picture, ((44, 40, 66), (66, 26, 24)), 50)
    for _ in range(26):
        x, width, length = chance.random() * w, 10 + chance.random() * 22, 30 + chance.random() * 90
        for base, tip in ((0, length), (h, h - length * 0.6)):
            picture.paint(picture.shape("polygon", (x - width, base, x + width, base, x, tip)), LINE, 110)


def trail(picture, variant, caption):   # from stop to stop
    stops = [(x + 50, picture.height - y + 22) for x, y in ((-27, 413), (142, 237), (309, 366), (403, 193), (64, 104))]
    for (x, y), (toX, toY) in zip(stops, stops[1:]):
        steps = int(math.hypot(toX - x, toY - y) / 20)
        for n in range(steps): oval(picture, x + (toX - x) * n / steps, y + (toY - y) * n / steps, 4, 3, DULL, 130)


def step(picture, variant, caption):   # one of the colours; a slab to stand on
    w, h = picture.width, picture.height
    oval(picture, w / 2, h * 0.58, w * 0.36, h * 0.4, LINE)
    oval(picture, w / 2, h * 0.4, w * 0.36, h * 0.38, COLORS[variant])


def trees(picture, color, isFree):
    chance = random.Random(picture.width + color[0])
    for y, x in sorted((chance.random() * picture.height, chance.random() * picture.width) for _ in range(150)):
        if not isFree(x, y): continue
        picture.paint(picture.shape("rectangle", (x - 2, y - 8, x + 2, y + 5)), COLORS["wood"])
        picture.paint(picture.shape("polygon", (x - 17, y - 5, x, y - 50, x + 17, y - 5)), (color, INK), 220)


def road(picture, variant, caption):   # green, gold or grey; the caption tells where on the whole map it begins
    grounds = {"green": ((132, 160, 90), (88, 120, 66)), "gold": ((200, 178, 116), (160, 136, 84)),
               "grey": ((160, 164, 168), (104, 112, 116))}
    fill(picture, grounds[variant], 25)
    stages = [(225 + 230 * n - int(caption), (420, 330, 260, 350)[n % 4] - 8) for n in range(-1, 18)]
    picture.paint(picture.shape("line", [value for stage in stages for value in stage], width=26), flat((222, 200, 150)))
    for x, y in stages: oval(picture, x, y, 62, 22, flat((222, 200, 150)))
    trees(picture, (60, 112, 62), lambda x, y: not 170 < y < 490)


def pointer(picture, variant, caption):   # a sign on a pin
    w, h = picture.width, picture.height
    picture.paint(picture.shape("polygon", (8, w * 0.7, w - 8, w * 0.7, w / 2, h)), GOLD)
    picture.plate(COLORS["red"], GOLD, (0, 0, w, w), w / 2)
    picture.show(caption, 0.5, w / 2 / h)


def console(picture, variant, caption):   # at the screen's lower edge, with a trough for the health
    w, h = picture.width, picture.height
    picture.plate(COLORS["wood"], GOLD, (190, 0, w, h + 20), 16, 3, grain=90)
    picture.plate(COLORS["dark"], GOLD, (223, h - 106, 611, h - 72), 5, 1)


def estate(picture, variant, caption):   # with five sites, which are given on the screen in its middle
    fill(picture, ((46, 66, 46), (36, 52, 38)), 20)
    left, bottom = (picture.width - 960) / 2, (picture.height + 640) / 2
    sites = [(left + x, bottom - y) for x, y in ((90, 340), (394, 230), (669, 455), (860, 375), (645, 130))]
    sand = (112, 90, 62), (88, 70, 50)
    for x, y in sites: picture.paint(picture.shape("line", (left + 540, bottom - 300, x, y), width=24), flat(sand[1]))
    for x, y in sites: oval(picture, x, y - 10, 125, 52, sand)
    trees(picture, (60, 112, 62), lambda x, y: all(abs(x - sx) > 170 or abs(y - sy) > 140 for sx, sy in sites))


def nameplate(picture, variant, caption):   # with a disc for the level
    picture.plate(COLORS["dark"], GOLD, (70, 17, picture.width - 8, 53), 8, 1)
    picture.plate(COLORS["brown"], GOLD, (41, 11, 89, 59), 24)


def table(picture, variant, caption):
    fill(picture, ((96, 30, 26), (60, 20, 18)))
    picture.paint(picture.shape("rectangle", (0, 110, picture.width, picture.height)), COLORS["wood"], grain=110)


def lanterns(picture, variant, caption):
    for x in range(40, picture.width, 80):
        picture.paint(picture.shape("rectangle", (x - 1, 8, x + 1, 48)), GOLD)
        oval(picture, x, 29, 15, 12, COLORS["red"])


def pleated(picture, x, y, size, surface):   # one dumpling
    for n in range(-2, 3): oval(picture, x + n * size * 0.33, y - size * (0.55 - 0.07 * n * n), size * 0.22, size * 0.24, surface)
    oval(picture, x, y, size, size * 0.55, surface)


def dish(picture, variant, caption):   # empty, or with dough, flat dough or so many dumplings
    w, h, dough = picture.width, picture.height, (CREAM, (206, 180, 132))
    oval(picture, w / 2, h * 0.58, w / 2 - 2, h * 0.36, COLORS["blue"])
    oval(picture, w / 2, h * 0.56, w / 2 - 14, h * 0.28, ((150, 184, 220), (196, 216, 238)))
    if caption == "dough": oval(picture, w / 2, h * 0.48, 30, 25, dough)
    if caption == "flat": oval(picture, w / 2, h * 0.56, 52, 17, dough)
    count = int(caption) if caption.isdigit() else 0
    for n in range(count): pleated(picture, w / 2 + (n - (count - 1) / 2) * 44, h * 0.56, 23, dough)


def morsel(picture, variant, caption):   # one of the colours
    slot(picture, variant, "")
    pleated(picture, picture.width / 2, picture.height * 0.53, 30, ((240, 242, 248), (140, 146, 160)) if variant == "grey" else COLORS[variant])
