NIGHT = (14, 18, 52), (52, 40, 96)


def disc(picture, x, y, radius, surface, alpha=255):
    picture.paint(picture.shape("ellipse", (x - radius, y - radius, x + radius, y + radius)), surface, alpha)


def sky(picture, variant, caption):
    dice = random.Random(3)
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), NIGHT)
    for _ in range(120):
        disc(picture, dice.uniform(0, picture.width), dice.uniform(0, picture.height), dice.uniform(0.5, 1.6), BRIGHT, 170)


def tree(picture, variant, caption):
    w, h, dice = picture.width, picture.height, random.Random(5)
    sky(picture, variant, caption)
    picture.paint(picture.shape("ellipse", (-w / 2, h * 0.72, w * 1.5, h * 1.5)), ((40, 84, 48), (16, 40, 28)))
    trunk = w * 0.46, h * 0.35, w * 0.54, h * 0.35, w * 0.55, h * 0.7, w * 0.62, h * 0.8, w * 0.38, h * 0.8, w * 0.45, h * 0.7
    picture.paint(picture.shape("polygon", trunk), COLORS["brown"])
    for _ in range(60):
        angle, reach = dice.uniform(0, math.tau), math.sqrt(dice.random())
        disc(picture, w / 2 + math.cos(angle) * reach * 160, h * 0.32 + math.sin(angle) * reach * 70, dice.uniform(28, 44),
             COLORS["green"])


def fireflies(picture, variant, caption):   # the caption is the frame, of twelve
    dice = random.Random(9)
    for _ in range(18):
        x, y = dice.uniform(12, picture.width - 12), dice.uniform(12, picture.height * 0.6)
        phase = dice.uniform(0, math.tau) + int(caption) * math.tau / 12
        disc(picture, x + 4 * math.cos(phase), y + 4 * math.sin(phase), 3, BRIGHT, int(150 + 100 * math.sin(phase)))


def glow(picture, variant, caption):
    for radius in range(120, 20, -6): disc(picture, picture.width / 2, picture.height / 2, radius, BRIGHT, 7)


def hoard(picture, variant, caption):   # a heap of coins and jewels, on the right
    dice = random.Random(4)
    for level in range(7):
        for place in range(7 - level):
            x, y = 112 + level * 11 + place * 22, picture.height - 24 - level * 19
            color = dice.choice(["gold"] * 6 + ["red", "blue", "green"])
            picture.plate(COLORS[color], box=(x - 15, y - 15, x + 15, y + 15), radius=15, width=1)


def egg(picture, variant, caption):   # one of the colours
    w, h = picture.width, picture.height
    for inset, surface in (0, LINE), (3, COLORS[variant]):
        angles = [step * math.tau / 60 for step in range(60)]
        outline = [(w / 2 + math.sin(a) * (w / 2 - inset - 2) * (1 - 0.16 * math.cos(a)), h / 2 - math.cos(a) * (h / 2 - inset))
                   for a in angles]
        picture.paint(picture.shape("polygon", [value for point in outline for value in point]), surface)
    disc(picture, w * 0.38, h * 0.3, 11, (CREAM, CREAM), 130)


def shards(picture, variant, caption):   # the caption is the frame, of seventeen
    dice, time = random.Random(2), (int(caption) + 1) / 17
    for _ in range(24):
        angle, reach = dice.uniform(0, math.tau), dice.uniform(30, 90) * math.sqrt(time)
        disc(picture, 100 + math.cos(angle) * reach, 100 + math.sin(angle) * reach, dice.uniform(3, 8), BRIGHT,
             int(255 - 235 * time))
