NIGHT = (14, 18, 52), (52, 40, 96)


def disc(picture, x, y, radius, surface, alpha=255):
    picture.paint(picture.shape("ellipse", (x - radius, y - radius, x + radius, y + radius)), surface, alpha)


def sky(picture, variant, caption):
    dice = random.Random(3)
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), NIGHT)
    for _ in range(120):
        disc(picture, dice.uniform(0, picture.width), dice.uniform(0, picture.height), dice.uniform(0.5, 1.6), BRIGHT, 170)


def tree(picture, variant, caption):
    w, h = picture.width, picture.height
    sky(picture, variant, caption)
    picture.paint(picture.shape("ellipse", (-w / 2, h * 0.72, w * 1.5, h * 1.5)), ((40, 84, 48), (16, 40, 28)))
    for x in 0.06, 0.2, 0.82, 0.95: picture.place("pine", w * x, h * 0.66, 130)
    picture.place("wishtree", w / 2, h * 0.46, h * 0.72)


def fireflies(picture, variant, caption):   # the caption is the frame, of twelve
    dice = random.Random(9)
    for _ in range(18):
        x, y = dice.uniform(12, picture.width - 12), dice.uniform(12, picture.height * 0.6)
        phase = dice.uniform(0, math.tau) + int(caption) * math.tau / 12
        disc(picture, x + 4 * math.cos(phase), y + 4 * math.sin(phase), 3, BRIGHT, int(150 + 100 * math.sin(phase)))


def glow(picture, variant, caption):
    for radius in range(120, 20, -6): disc(picture, picture.width / 2, picture.height / 2, radius, BRIGHT, 7)


def hoard(picture, variant, caption):   # on the right
    picture.place("treasure", 176, picture.height - 84, 150)
    picture.place("coins", 112, picture.height - 36, 66)


def socket(picture, variant, caption):   # where a star may light up
    picture.plate(NIGHT, radius=picture.height / 2, width=1)
    picture.show("star:night", 0.66)


def egg(picture, variant, caption):   # one of the colours
    picture.show(f"egg:{variant}", 0.98)


def shards(picture, variant, caption):   # the caption is the frame, of seventeen
    dice, time = random.Random(2), (int(caption) + 1) / 17
    for _ in range(24):
        angle, reach = dice.uniform(0, math.tau), dice.uniform(30, 90) * math.sqrt(time)
        disc(picture, 100 + math.cos(angle) * reach, 100 + math.sin(angle) * reach, dice.uniform(3, 8), BRIGHT,
             int(255 - 235 * time))
