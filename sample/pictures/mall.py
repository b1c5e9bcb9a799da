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


def heap(picture, left, ground, rows, size):
    for row in range(rows):
        for place in range(rows - row):
            x, y = left + (place + row / 2) * size * 0.9, ground - size - row * size * 0.55
            picture.plate(COLORS["gold"], BRIGHT, (x, y, x + size, y + size), size / 2, 1)


def hoard(picture, variant, caption):   # the caption is its motif; without round corners, which its format couldn't keep
    picture.plate(COLORS["dark"], radius=0, width=1)
    picture.show(caption, 0.8)


def treasury(picture, variant, caption):   # a hoard on the left, and room for a list
    picture.plate(COLORS["dark"], radius=0, width=1)
    heap(picture, 28, picture.height - 110, 6, 42)


def furnace(picture, variant, caption):   # the alchemist's cauldron, in the middle of his vault
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((26, 20, 44), (92, 44, 26)))
    for x in 40, 190, w - 310, w - 160:
        picture.paint(picture.shape("rounded_rectangle", (x, 80, x + 120, h + 60), radius=60), LINE, 90)
    picture.paint(picture.shape("ellipse", (w / 2 - 120, 232, w / 2 + 120, 290)), COLORS["orange"], 200)
    picture.paint(picture.shape("ellipse", (w / 2 - 100, 140, w / 2 + 100, 268)), COLORS["grey"])
    picture.plate(COLORS["gold"], DULL, (w / 2 - 96, 140, w / 2 + 96, 178), 19, 5)
    heap(picture, 90, 268, 4, 30)
    heap(picture, w - 200, 268, 4, 30)


def vapour(picture, variant, caption):   # over the cauldron; the caption is its frame, 1 to 13
    dice = random.Random(3)
    for _ in range(14):
        x, age = dice.uniform(30, picture.width - 30), (dice.random() + int(caption) / 13) % 1
        y, radius = 84 - age * 70, 4 + age * 8
        bubble = picture.shape("ellipse", (x - radius, y - radius, x + radius, y + radius))
        picture.paint(bubble, BRIGHT, int(230 * (1 - age)))
