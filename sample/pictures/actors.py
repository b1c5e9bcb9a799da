"""What goes with a player on the map."""


def shadow(picture, variant, caption):
    w, h = picture.width, picture.height
    for part in (step / 50 for step in range(12)):
        picture.paint(picture.shape("ellipse", (w * part, h * part, w - w * part, h - h * part)), LINE, 12)


def streak(picture, variant, caption):   # of paint that runs dry to the right
    w, h = picture.width, picture.height
    chance = random.Random(3)
    for y in range(6, h - 8, 2):
        length = w * (1 - abs(2 * y / h - 1) ** 2 * 0.5) * chance.uniform(0.8, 1)
        picture.paint(picture.shape("polygon", (0, y - 3, length, y + 2, 0, y + 8)), (COLORS["red"][1],) * 2, 120)


def cursor(picture, variant, caption):   # one of 15 frames: an arrow that hops over spreading rings
    w, h, time = picture.width, picture.height, int(variant) / 15
    x, y = w / 2, h * 0.7
    for age in time % 1, (time + 0.5) % 1:
        radius = 10 + 36 * age
        ring = lambda r: picture.shape("ellipse", (x - r, y - r * 0.45, x + r, y + r * 0.45))
        picture.paint(ImageChops.subtract(ring(radius), ring(radius - 5)), BRIGHT, int(255 * (1 - age ** 2)))
    tip = y - 4 - 16 * abs(math.sin(time * math.pi))
    for grown, surface in (2, LINE), (0, COLORS["green"]):
        half = (0, 1.5 * grown), (15 + 2 * grown, -20 - grown), (6 + grown, -20 - grown), (6 + grown, -38 - grown)
        outline = [*half, *((-dx, dy) for dx, dy in reversed(half))]
        picture.paint(picture.shape("polygon", [value for dx, dy in outline for value in (x + dx, tip + dy)]), surface)


def badge(picture, variant, caption):
    picture.plate(COLORS["red"], GOLD, radius=picture.height / 2, width=1)
    picture.write(caption, GOLD[0], 0.58)
