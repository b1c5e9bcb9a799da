"""What only the mall, the stores and the VIP window show."""


def blank(picture, variant, caption):   # only holds a place in a layout
    pass


def flat(picture, variant, caption):   # one of the colours, without an edge
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS[variant], 150)


def tag(picture, variant, caption):   # one of the colours; the caption is written on it
    picture.plate(COLORS[variant], radius=6, width=1)
    if caption: picture.write(caption, CREAM, 0.6)


def pennant(picture, variant, caption):   # one of the colours; hangs from its upper edge
    w, h = picture.width, picture.height
    picture.paint(picture.shape("polygon", (0, 0, w, 0, w, h - 14, w / 2, h - 4, 0, h - 14)), COLORS[variant])


def hoard(picture, variant, caption):   # the caption is its motif; without round corners, which its format couldn't keep
    picture.plate(COLORS["dark"], radius=0, width=1)
    picture.show(caption, 0.8)


def treasury(picture, variant, caption):   # a hoard on the left, and room for a list
    picture.plate(COLORS["dark"], radius=0, width=1)
    picture.place("treasure", 150, picture.height - 200, 190)
    picture.place("coins", 220, picture.height - 130, 90)


def furnace(picture, variant, caption):   # the alchemist's cauldron, in the middle of his vault
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((26, 20, 44), (92, 44, 26)))
    for x in 40, 190, w - 310, w - 160:
        picture.paint(picture.shape("rounded_rectangle", (x, 80, x + 120, h + 60), radius=60), LINE, 90)
    picture.paint(picture.shape("rectangle", (0, 240, w, h)), COLORS["wood"], grain=90)
    for x in -72, 72, 0: picture.place("flame", w / 2 + x, 240, 66)
    picture.place("cauldron", w / 2, 182, 190)
    for x, money in (150, "hoard"), (w - 150, "hoard:silver"): picture.place(money, x, 214, 120)


def vapour(picture, variant, caption):   # over the cauldron; the caption is its frame, 1 to 13
    dice = random.Random(3)
    for _ in range(14):
        x, age = dice.uniform(30, picture.width - 30), (dice.random() + int(caption) / 13) % 1
        y, radius = 84 - age * 70, 4 + age * 8
        bubble = picture.shape("ellipse", (x - radius, y - radius, x + radius, y + radius))
        picture.paint(bubble, BRIGHT, int(230 * (1 - age)))
