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


def coin(picture, variant, caption):   # one of the colours; the caption is a symbol
    picture.plate(COLORS[variant], radius=picture.height / 2, width=1)
    picture.write(caption, part=0.55)


def furled(picture, variant, caption):   # a flag without its colour
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (w / 2 - 2, 2, w / 2 + 2, h)), DULL)
    picture.paint(picture.shape("polygon", (w / 2 + 2, 5, 0.8 * w, 30, 0.7 * w, 50, w / 2 + 2, 35)), COLORS["grey"])
