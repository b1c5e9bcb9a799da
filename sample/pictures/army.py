"""What only the army's windows show."""


def deed(picture, variant, caption):   # pressed; the caption is a colour, a symbol and a name
    color, symbol, name = caption.split(None, 2)
    picture.plate(*state(variant, color), radius=14)
    picture.write(symbol, part=0.46, y=0.4)
    picture.write(name, BRIGHT[0], 0.14, 0.82)


def grounds(picture, variant, caption):   # a meadow with paths between the buildings, and trees around them
    w, h, chance = picture.width, picture.height, random.Random(5)
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((104, 140, 74), (62, 100, 54)))
    sites = (714, 335), (1057, 520), (633, 610), (110, 320), (541, 245)
    sand = (186, 160, 112), (160, 132, 90)
    for x, y in sites: picture.paint(picture.shape("line", (470, 450, x, y), width=30), sand)
    for x, y in (*sites, (470, 450)): picture.paint(picture.shape("ellipse", (x - 125, y - 42, x + 125, y + 42)), sand)
    for y, x in sorted((chance.random() * h, chance.random() * w) for _ in range(150)):
        if any(abs(x - sx) < 190 and -170 < y - sy < 110 for sx, sy in (*sites, (400, 450))): continue
        picture.paint(picture.shape("rectangle", (x - 3, y - 10, x + 3, y + 6)), COLORS["wood"])
        picture.paint(picture.shape("polygon", (x - 22, y - 6, x, y - 62, x + 22, y - 6)), ((60, 112, 62), (24, 60, 38)))


def house(picture, variant, caption):   # the colour of its roofs; the caption is its stage, 1 to 4, and a symbol
    stage, symbol = int(caption[0]), caption[2:]
    w, ground, stone = picture.width, 156, ((214, 200, 170), (140, 124, 100))

    def wing(middle, width, height):
        left, right, top = middle - width / 2, middle + width / 2, ground - height
        picture.plate(stone, DULL, (left, top, right, ground), 2, 1)
        picture.paint(picture.shape("polygon", (left - 9, top + 3, middle, top - 36, right + 9, top + 3)), COLORS[variant])

    for side in ((), (1,), (1, -1), (1, -1))[stage - 1]: wing(w / 2 + side * 72, 52, 44 + 14 * stage)
    wing(w / 2, 100, 70 + 12 * stage)
    picture.write(symbol, COLORS[variant][0], 40 / picture.height, (122 - 12 * stage) / picture.height)


def idol(picture, variant, caption):
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((26, 24, 54), (70, 52, 70)))
    picture.plate(COLORS["grey"], DULL, (w * 0.2, h * 0.84, w * 0.8, h), 3)
    picture.write("♚", GOLD[0], 0.66, 0.58)


def lair(picture, variant, caption):   # one of the colours; the caption is a symbol
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), (COLORS[variant][1], INK))
    picture.write(caption, COLORS[variant][0], 0.6, 0.58)


def veil(picture, variant, caption):   # lets what is behind it show through
    area = picture.shape("rectangle", (0, 0, picture.width, picture.height))
    picture.paint(area, COLORS["dark"], 170)


def sign(picture, variant, caption):   # one of the colours; the caption is a symbol
    picture.plate(COLORS[variant], DULL, radius=picture.width / 2, width=1)
    picture.write(caption, part=0.56)
