"""What only the army's windows show."""


def deed(picture, variant, caption):   # pressed; the caption is a colour, a motif and a name
    color, sign, name = caption.split(None, 2)
    picture.plate(*(state(variant, color) if variant else (behind(sign, color), GOLD)), radius=14)
    picture.show(sign, 0.64, 0.41)
    picture.write(name, BRIGHT[0], 0.14, 0.84)


def house(picture, variant, caption):   # the caption is its motif; there is room for its name below
    picture.place(caption, picture.width / 2, 82, 156)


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


def idol(picture, variant, caption):
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((26, 24, 54), (70, 52, 70)))
    picture.show("statue:4", 0.9, 0.55)


def lair(picture, variant, caption):   # one of the colours; the caption is its dweller
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), (COLORS[variant][1], INK))
    for x in 0.14, 0.86: picture.place("campfire", picture.width * x, picture.height * 0.74, 60)
    picture.show(caption, 0.64, 0.58)


def veil(picture, variant, caption):   # lets what is behind it show through
    area = picture.shape("rectangle", (0, 0, picture.width, picture.height))
    picture.paint(area, COLORS["dark"], 170)
