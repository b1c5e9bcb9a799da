"""The arena's ring with its coins and cards, and the summit of the peak duel."""


def lettering(picture, text, x, y, size, color=CREAM):   # from the left
    font = ImageFont.truetype(FONT, size * picture.zoom)
    ImageDraw.Draw(picture.image).text((x * picture.zoom, y * picture.zoom), text, color, font, "lm",
                                       stroke_width=picture.zoom, stroke_fill=INK)


def ring(picture, variant, caption):   # sand before two tiers of arches, dim enough to be written on
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((30, 22, 30), (58, 40, 34)), grain=60)
    for top in (0.1, 0.36):
        for x in range(-20, w, 62):
            arch = picture.shape("rounded_rectangle", (x, h * top, x + 38, h * (top + 0.2)), radius=16)
            picture.paint(arch, LINE, 110)
    picture.paint(picture.shape("ellipse", (-w * 0.15, h * 0.62, w * 1.15, h * 1.3)), ((92, 68, 44), (36, 26, 20)), grain=60)


def sheet(picture, variant, caption):   # to be stretched behind a long text
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS["dark"], grain=40)


def battleCoin(picture, variant, caption):   # gold, or dark for one that is missing
    picture.plate(COLORS[variant], GOLD if variant == "gold" else DULL, radius=picture.height / 2, width=picture.height / 24)
    picture.show("swords", 0.64)
    if variant == "dark": picture.plate(LINE, DULL, radius=picture.height / 2, width=picture.height / 24, alpha=190)


def heading(picture, variant, caption):   # before a value
    lettering(picture, caption, 1, picture.height / 2, 16)


def plaque(picture, variant, caption):   # with room for a number on its right
    picture.plate(COLORS["dark"], radius=6, width=1)
    lettering(picture, caption, 12, picture.height / 2, 16)


def popup(picture, variant, caption):   # stands out against the window under it
    picture.plate(COLORS["wood"], radius=12, grain=90)


def trophy(picture, variant, caption):   # a wreath behind a fight's outcome; the caption is the room on its left
    w, h = picture.width, picture.height
    picture.plate(COLORS["wood"], GOLD, (int(caption), 0, w, h), 14, 3, grain=90)
    x, y = (int(caption) + w) / 2, h / 2
    for side in -1, 1:
        for step in range(9):
            angle = -0.75 + 0.2 * step
            stemX, stemY = x + side * 215 * math.cos(angle), y - h * 0.42 * math.sin(angle)
            for lean in -0.65, 0.65:
                dx, dy = -side * math.sin(angle * 1.2 + lean), -math.cos(angle * 1.2 + lean)
                leaf = [(0, 0), (11, 6), (21, 5), (30, 0), (21, -5), (11, -6)]
                points = [v for a, b in leaf for v in (stemX + a * dx - b * dy, stemY + a * dy + b * dx)]
                picture.paint(picture.shape("polygon", points), GOLD, 70)


def award(picture, variant, caption):   # one of the colours; a slot covers its right end
    picture.plate(COLORS[variant], box=(8, 5, 58, 55), radius=25)
    lettering(picture, caption, 24, 30, 26)


def roomCard(picture, variant, caption):   # one of the colours; with a plate for the number. Without one it is empty.
    box = 8, 6, picture.width - 8, picture.height - 6
    if not variant: return picture.plate(COLORS["dark"], DULL, box, width=1, alpha=90)
    picture.plate(COLORS[variant], box=box, width=1)
    picture.plate(COLORS["dark"], DULL, (170, 17, 266, 49), 6, 1)
    lettering(picture, "Room", 110, 33, 17)
    picture.place("arms" if variant == "wood" else "arms:iron", 68, 92, 84)


def summit(picture, variant, caption):   # peaks at night
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((12, 14, 32), (62, 56, 100)))
    for x, side in (470, 680), (110, 520), (830, 520): picture.place("mountain:night", x, h - side * 0.42, side)
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((12, 14, 32), (14, 12, 24)), 170)


def challenger(picture, variant, caption):   # a card for his head, his place and two lines; his level stands under it
    w, h = picture.width, picture.height
    picture.plate(COLORS["wood"], box=(0, 0, w, h - 26), grain=90)
    picture.plate(COLORS["dark"], GOLD, (w / 2 - 35, 10, w / 2 + 35, 80), 8, 1)
    picture.plate(COLORS["brown"], GOLD, (24, h / 2 - 16, w - 24, h / 2 + 16), 16, 1)


def chronicle(picture, variant, caption):   # the caption stands before the lines
    picture.plate(COLORS["dark"], radius=8, width=1, alpha=215)
    lettering(picture, caption, 40, 36, 24, GOLD[0])
