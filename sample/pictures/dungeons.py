"""The dungeons' maps, chests and grades."""

LANDS = {   # the ground above and below, and what grows on it
    "green": ((150, 168, 96), (104, 132, 72), (52, 92, 52)), "purple": ((58, 44, 86), (26, 20, 44), (78, 56, 112)),
}


def flat(color): return color, color


def land(picture, variant, caption):   # one of the lands, from above; the caption is its seed
    w, h = picture.width, picture.height
    top, bottom, leaves = LANDS[variant]
    chance = random.Random(int(caption))
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), (top, bottom), grain=30)
    bend = chance.random() * 6
    river = [value for y in range(-10, h + 20, 8) for value in (w * (0.45 + 0.2 * math.sin(y / 130 + bend) + 0.03 * math.sin(y / 31)), y)]
    picture.paint(picture.shape("line", river, width=20), flat((84, 130, 170)), 120)
    things = [(chance.random() * h, chance.random() * w, chance.random()) for _ in range(110)]
    for y, x, kind in sorted(things):
        if kind < 0.2:
            size = 26 + 170 * kind
            picture.paint(picture.shape("polygon", (x - size, y, x, y - size, x + size, y)), ((216, 208, 196), bottom), 170)
            picture.paint(picture.shape("polygon", (x + size / 4, y, x, y - size, x + size, y)), LINE, 50)
        else:
            for step in (0, 9, 18):
                crown = x - 13 + step / 3, y - step, x, y - step - 17, x + 13 - step / 3, y - step
                picture.paint(picture.shape("polygon", crown), flat(leaves), 190)


def vignette(picture, variant, caption):   # dark towards the edges
    w, h = picture.width, picture.height
    for depth in range(28):
        outer, inner = (picture.shape("rectangle", (d, d, w - d, h - d)) for d in (depth, depth + 1))
        picture.paint(ImageChops.subtract(outer, inner), LINE, int(220 * (1 - depth / 28) ** 2))


def veil(picture, variant, caption):   # one of the colours; fades towards the left
    for x in range(0, picture.width, 2):
        strip = picture.shape("rectangle", (x, 0, x + 1.6, picture.height))
        alpha = min(x / 90, 1)
        picture.paint(strip, COLORS[variant], int(alpha * 225))
        for y in (0, picture.height - 3): picture.paint(picture.shape("rectangle", (x, y, x + 1.6, y + 3)), GOLD, int(alpha * 255))


def titleBar(picture, variant, caption):   # clear of the hero's head by the caption, and of a rival's gauge below
    picture.plate(COLORS["wood"], GOLD, (int(caption), 4, picture.width, picture.height - 18), 6, 1, 190)


def slimButton(picture, variant, caption):   # pressed; fits into the title bar
    picture.plate(*state(variant, "brown"), (0, 6, picture.width, picture.height - 6))


def flag(picture, variant, caption):
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (w / 2 - 2, 2, w / 2 + 2, h)), GOLD)
    picture.paint(picture.shape("polygon", (w / 2 + 2, 5, w, 8, 0.86 * w, 22, w, 38, w / 2 + 2, 35)), COLORS["red"])


def seal(picture, variant, caption):   # one of the colours; a sign on a disc in the middle, and perhaps a name
    w, h = picture.width, picture.height
    sign, _, name = caption.partition(" ")
    side = min(w, h) - 6
    picture.plate(behind(sign, variant), GOLD, ((w - side) / 2, (h - side) / 2, (w + side) / 2, (h + side) / 2), side / 2, 3)
    picture.show(sign, 0.72 * side / h, 0.45 if name else 0.5)
    if name: picture.write(name, BRIGHT[0], 15 / h, 0.86)


def frame(picture, variant, caption):   # of a dialog, to be stretched
    picture.plate(COLORS["wood"], radius=14, width=4)


def card(picture, variant, caption):
    picture.plate(COLORS["purple"], radius=8)
    picture.write("?", part=0.66)
