"""The trial land, the expedition, the western journey, the territory and the dumplings."""
from terrain import Terrain


def banner(picture, variant, caption):   # one of the colours; hangs from the screen's upper edge
    picture.plate(COLORS[variant], GOLD, (0, -20, picture.width, picture.height), 16, 3)
    picture.write(caption, part=0.46, y=0.46)


def board(picture, variant, caption):   # with a band for a heading above its lower 303 points
    w, h = picture.width, picture.height
    picture.plate(COLORS["dark"])
    picture.plate(COLORS["wood"], DULL, (4, h - 336, w - 4, h - 303), 3, 1)


def plaque(picture, variant, caption):   # the caption tells how much stays empty on its left
    picture.plate(COLORS["wood"], GOLD, (int(caption), 0, picture.width, picture.height), 14, 3, grain=90)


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
    for x, side, color in (40, 80, "purple"), (330, 60, "red"), (470, 100, "purple"), (580, 70, "red"):
        picture.place(f"crystals:{color}", x, h - side * 0.42, side)


def trail(picture, variant, caption):   # from stop to stop
    stops = [(x + 50, picture.height - y + 22) for x, y in ((-27, 413), (142, 237), (309, 366), (403, 193), (64, 104))]
    for (x, y), (toX, toY) in zip(stops, stops[1:]):
        steps = int(math.hypot(toX - x, toY - y) / 20)
        for n in range(steps): oval(picture, x + (toX - x) * n / steps, y + (toY - y) * n / steps, 4, 3, DULL, 130)


def step(picture, variant, caption):   # one of the colours; a slab to stand on, on a rock that hangs in the air
    w, h = picture.width, picture.height
    crag = 0.12 * w, 0.35 * h, 0.24 * w, 0.75 * h, 0.38 * w, 0.8 * h, 0.5 * w, h, 0.72 * w, 0.76 * h, 0.88 * w, 0.35 * h
    picture.paint(picture.shape("polygon", crag), COLORS["wood"])
    oval(picture, w / 2, h * 0.35, w * 0.4, h * 0.34, LINE)
    oval(picture, w / 2, h * 0.33, w * 0.38, h * 0.3, COLORS[variant])


def road(picture, variant, caption):   # a climate; the caption tells where on the whole map it begins
    stages = [(225 + 230 * n - int(caption), (420, 330, 260, 350)[n % 4] - 8) for n in range(-2, 19)]
    terrain = Terrain(picture, variant, caption).ground().roads([stages], 26, stages, 62)
    terrain.spare(stages, 115, 110, 115, 40).plant(64, 1.5)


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
    left, bottom = (picture.width - 960) / 2, (picture.height + 640) / 2
    sites = [(left + x, bottom - y - 10) for x, y in ((90, 340), (394, 230), (669, 455), (860, 375), (645, 130))]
    fork = left + 540, bottom - 320
    paths = [(fork, ((fork[0] + x) / 2 - 12, (fork[1] + y) / 2 - 18), (x, y)) for x, y in sites]
    terrain = Terrain(picture, "dusk", 2).ground().river(((640, -20), (560, 150), (470, 290), (440, 520), (300, 780)), 30)
    terrain.roads(paths, 22, sites, 112).spare(sites, 120, 120, 120, 110).plant(70, 1.5)


def nameplate(picture, variant, caption):   # with a disc for the level
    picture.plate(COLORS["dark"], GOLD, (70, 17, picture.width - 8, 53), 8, 1)
    picture.plate(COLORS["brown"], GOLD, (41, 11, 89, 59), 24)


def table(picture, variant, caption):
    fill(picture, ((96, 30, 26), (60, 20, 18)))
    picture.paint(picture.shape("rectangle", (0, 110, picture.width, picture.height)), COLORS["wood"], grain=110)
    for x, ware in (0.08, "cauldron:silver"), (0.92, "dust:silver"): picture.place(ware, picture.width * x, 84, 70)


def lanterns(picture, variant, caption):
    for x in range(40, picture.width, 80): picture.place("lantern", x, picture.height / 2, picture.height)


def dish(picture, variant, caption):   # empty, or with dough, flat dough or so many dumplings
    w, h, dough = picture.width, picture.height, (CREAM, (206, 180, 132))
    oval(picture, w / 2, h * 0.58, w / 2 - 2, h * 0.36, COLORS["blue"])
    oval(picture, w / 2, h * 0.56, w / 2 - 14, h * 0.28, ((150, 184, 220), (196, 216, 238)))
    if caption == "dough": oval(picture, w / 2, h * 0.48, 30, 25, dough)
    if caption == "flat": oval(picture, w / 2, h * 0.56, 52, 17, dough)
    count = int(caption) if caption.isdigit() else 0
    for n in range(count): picture.place("dumpling", w / 2 + (n - (count - 1) / 2) * 42, h * 0.5, 54)


def morsel(picture, variant, caption):   # one of the colours
    slot(picture, variant, "")
    picture.show("dumpling:silver" if variant == "grey" else f"dumpling:{variant}", 0.76, 0.46)
