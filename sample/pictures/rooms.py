"""Vaults and halls, for the dungeons of rooms and activities."""


def vault(picture, variant, caption):   # one of the colours, which shines at its end; the caption is what lies in it
    w, h = picture.width, picture.height
    light, dark = COLORS[variant]
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), (dark, INK), grain=70)
    for depth in range(6):
        color = tuple(a + (b - a) * depth // 6 for a, b in zip(dark, light))
        half, top, floor = w * (0.46 - 0.062 * depth), h * (0.05 + 0.05 * depth), h * (1 - 0.05 * depth)
        arch = picture.shape("rounded_rectangle", (w / 2 - half, top, w / 2 + half, h * 2), radius=min(half, h * 0.5))
        arch = ImageChops.darker(arch, picture.shape("rectangle", (0, 0, w, floor)))
        picture.paint(arch, (color, tuple(part // 2 for part in color)))
    for x in (0.1, 0.9) if w > h else (): picture.place("torch", w * x, h * 0.42, h * 0.42)
    if caption: picture.place(caption, w / 2, h * 0.38, min(w * 0.66, h * 0.58))


def namedVault(picture, variant, caption):   # dark below for its name
    vault(picture, variant, caption)
    picture.paint(picture.shape("rectangle", (0, picture.height - 28, picture.width, picture.height)), LINE, 200)


def window(picture, variant, caption):   # around a vault; a line of text may come up to it from below
    picture.plate(LINE, COLORS["grey"], (0, 0, picture.width, picture.height - 5), radius=8, width=3, alpha=0)


def column(picture, variant, caption):   # a tall vault, dark below for its texts
    vault(picture, variant, caption)
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, h - 125, w, h)), LINE, 190)
    picture.plate(LINE, GOLD, radius=4, alpha=0)


def hall(picture, variant, caption):   # with a floor to stand on
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((30, 26, 40), (62, 52, 62)), grain=70)
    for x in range(10, w, 200):
        picture.paint(picture.shape("rounded_rectangle", (x + 20, 110, x + 160, 500), radius=70), ((14, 12, 24), (40, 44, 78)))
        picture.place("torch", x - 10, 230, 80)
    picture.paint(picture.shape("rectangle", (0, 350, w, h)), ((84, 72, 70), (44, 36, 36)), grain=50)
    for x in range(-1200, w + 1200, 160):
        picture.paint(picture.shape("line", (w / 2 + (x - w / 2) * 0.4, 350, x, h), width=1), LINE, 90)
    for y in (350, 380, 425, 490, 580): picture.paint(picture.shape("rectangle", (0, y, w, y + 1)), LINE, 90)


def roomCard(picture, variant, caption):   # one of the colours; with a plate for the number. Without one it is empty.
    w, h = picture.width, picture.height
    right = w - (8 if variant else 11)   # empty ones overlap by 3 more
    picture.plate(COLORS[variant or "dark"], GOLD if variant else DULL, (8, 6, right, h - 6), width=1, alpha=255 if variant else 90)
    if variant: picture.plate(COLORS["dark"], DULL, (15, 19, 108, 50), 6, 1)


def opener(picture, variant, caption):   # an arrow on its right, beside what the client writes
    picture.plate(*state(variant, "brown"), radius=6, width=1)
    x, y = picture.width - 13, picture.height / 2
    picture.paint(picture.shape("polygon", (x - 4, y + 3, x, y - 4, x + 4, y + 3)), BRIGHT)


def counter(picture, variant, caption):   # the caption stands on its left
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS["dark"])
    font = ImageFont.truetype(FONT, 16 * picture.zoom)
    ImageDraw.Draw(picture.image).text((14 * picture.zoom, picture.image.height / 2), caption, CREAM, font, "lm")


def tile(picture, variant, caption):
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), LINE)
    picture.plate(COLORS["grey"], DULL, radius=4, grain=120)


def dim(picture, variant, caption):
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), LINE, 160)
