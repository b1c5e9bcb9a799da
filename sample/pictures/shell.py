"""The main screen's buttons, the tutorial's arrows and the world map."""

LAND = (226, 220, 170), (160, 184, 108)


def dial(picture, variant, caption):   # of the tracked quest; without one, its compass shows
    picture.disc(COLORS["wood"], GOLD, 22, 4)
    middle = picture.width / 2
    for long, start, alpha in (23, 45, 70), (34, 0, 130):
        reach = [(long if point % 2 == 0 else 9, math.radians(start + 45 * point)) for point in range(8)]
        rose = [middle + size * turn(angle) for size, angle in reach for turn in (math.cos, math.sin)]
        picture.paint(picture.shape("polygon", rose), GOLD, alpha)


def rim(picture, variant, caption):   # over the dial
    w, h = picture.width, picture.height
    for x, y in (0.5, 0.19), (0.19, 0.5), (0.81, 0.5):
        stud = picture.shape("polygon", (x * w - 7, y * h, x * w, y * h - 7, x * w + 7, y * h, x * w, y * h + 7))
        picture.paint(stud, BRIGHT)


def ledge(picture, variant, caption):   # behind the first row of the menu
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS["wood"], 255, 110)
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, 2)), GOLD)


def bubble(picture, variant, caption):   # the caption is where it points: right, down or up
    w, h = picture.width, picture.height
    body, point = {
        "right": ((0, 4, w - 30, h - 4), (w - 36, h / 2 - 16, w - 2, h / 2, w - 36, h / 2 + 16)),
        "down": ((0, 2, w, h - 32), (w / 2 - 17, h - 38, w / 2, h - 2, w / 2 + 17, h - 38)),
        "up": ((0, 30, w, h - 4), (w / 2 - 17, 36, w / 2, 2, w / 2 + 17, 36)),
    }[caption]
    picture.paint(picture.shape("polygon", point), BRIGHT)
    picture.plate(COLORS["brown"], BRIGHT, body, 10, 3)


def pulse(picture, variant, caption):   # round, or with corners; the caption is its frame, 0 to 10
    w, h = picture.width, picture.height
    swell = math.sin(int(caption) / 11 * math.pi)
    unit = min(w, h) / (50 if variant == "round" else 30)
    inset, radius = unit * (1 + 2.5 * swell), min(w, h) / (2 if variant == "round" else 8)
    line = picture.shape("rounded_rectangle", (inset, inset, w - inset, h - inset), radius=radius - inset * 0.9)
    inset += 2 * unit
    hole = picture.shape("rounded_rectangle", (inset, inset, w - inset, h - inset), radius=max(radius - inset * 0.9, 0))
    picture.paint(ImageChops.subtract(line, hole), BRIGHT, int(255 - 90 * swell))


def burst(picture, variant, caption):   # the caption is its frame, 0 to 20
    w, age = picture.width, int(caption) / 21
    chance = random.Random(5)
    for spark in range(26):
        angle, reach = spark / 26 * 2 * math.pi + age, w * (0.2 + 0.26 * age ** 0.6 * (0.4 + 0.6 * chance.random()))
        x, y, size = w / 2 + math.cos(angle) * reach, w / 2 + math.sin(angle) * reach, 1 + 5 * (1 - age) * chance.random()
        star = x - size * 1.6, y, x - size / 3, y - size / 3, x, y - size * 1.6, x + size / 3, y - size / 3
        star += x + size * 1.6, y, x + size / 3, y + size / 3, x, y + size * 1.6, x - size / 3, y + size / 3
        picture.paint(picture.shape("polygon", star), BRIGHT, int(255 * (1 - age ** 2)))


def herald(picture, variant, caption):   # of a new feature: room for its icon in the middle, and a line below
    w, h = picture.width, picture.height
    picture.plate(COLORS["wood"], radius=16, width=4, grain=110)
    for radius in range(70, 36, -3):
        picture.paint(picture.shape("ellipse", (w / 2 - radius, h / 2 - 7 - radius, w / 2 + radius, h / 2 - 7 + radius)), BRIGHT, 14)
    picture.write(caption, BRIGHT[0], 28 / h, 0.14)
    picture.write("Tap to go on", DULL[0], 14 / h, 0.92)


def campfire(picture, variant, caption):   # a box with a picture on its left
    h = picture.height
    picture.plate(COLORS["wood"], GOLD, (20, 14, picture.width - 30, h - 6), 14, 3, 255, 110)
    picture.plate(((14, 16, 44), (70, 50, 70)), GOLD, (38, 30, 228, h - 22), 8, 1)
    for x, y, size in (70, 52, 1.4), (112, 44, 1), (165, 58, 1.2), (204, 46, 1.5), (92, 78, 1), (196, 84, 1):
        picture.paint(picture.shape("ellipse", (x - size, y - size, x + size, y + size)), (CREAM, CREAM))
    for x in 66, 200: picture.place("pine:night", x, h - 62, 76)
    picture.place("campfire", 133, h - 68, 84)


def atlas(picture, variant, caption):   # land in the sea, with the roads between the four towns
    w, h = picture.width, picture.height
    chance = random.Random(3)
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((116, 152, 158), (76, 112, 128)))
    for x, y in ((n * 397 % w, n * 151 % h) for n in range(70)):
        ripple = x, y, x + 6, y - 3, x + 12, y, x + 18, y - 3, x + 24, y
        ImageDraw.Draw(picture.image).line([value * picture.zoom for value in ripple], (150, 186, 196), 3)
    waves = [(k, chance.random() * 7, 0.2 / k ** 1.1) for k in range(3, 26)]
    for grow, surface, alpha in (26, (CREAM, CREAM), 26), (13, (CREAM, CREAM), 40), (3, LINE, 170), (0, LAND, 255):
        coast = []
        for step in range(360):
            angle = math.radians(step)
            reach = 1 + sum(math.sin(angle * k + at) * size for k, at, size in waves) * 0.6
            coast += w * 0.45 + math.cos(angle) * (350 * reach + grow), h * 0.54 + math.sin(angle) * (235 * reach + grow)
        picture.paint(picture.shape("polygon", coast), surface, alpha)

    towns = (526, 470), (526, 314), (666, 211), (286, 298)
    x0, y0 = towns[1]   # all roads lead there
    milestones = [(x0 + (x - x0) * step / 14, y0 + (y - y0) * step / 14 + 30) for x, y in towns for step in range(15)]
    spots = [(chance.uniform(120, 760), chance.uniform(150, 550)) for _ in range(330)]
    for x, y in sorted(spots, key=lambda spot: spot[1]):
        is_inland = math.hypot((x - 432) / 305, (y - 350) / 190) < 1
        if not is_inland or any(math.dist((x, y), town) < 76 for town in towns): continue
        if any(math.dist((x, y - 14), stone) < 24 for stone in milestones): continue
        if x > 380 or y > 410: picture.place("oak" if y > 400 else "pine", x, y - 12, 32)
        elif chance.random() < 0.5: picture.place("mountain", x, y - 18, 50)
    for at_sea in ("ship", 850, 330, 64), ("ship", 110, 110, 48), ("compass", 870, 550, 96), ("fish", 90, 570, 44):
        picture.place(*at_sea)
    for x, y in milestones: picture.paint(picture.shape("ellipse", (x - 3, y - 3, x + 3, y + 3)), COLORS["brown"])
    picture.plate(LINE, GOLD, radius=0, width=4, alpha=0)
    picture.plate(COLORS["brown"], GOLD, (330, 12, 630, 68), 10, 2)
    picture.write(caption, part=30 / h, y=40 / h)


def town(picture, variant, caption):   # pressed; the caption is its name. Its levels are written below that.
    left = (picture.width - 110) / 2   # the hero stands in the corner, beside the walls
    picture.place("castle:3:gold" if variant else "castle:3", picture.width / 2, 31, 62)
    picture.plate(*state(variant, "wood"), (left, 56, left + 110, 80), 6, 1)
    picture.write(caption, part=15 / picture.height, y=68 / picture.height)
