"""What only the siege shows."""
STONE, LIT = ((214, 204, 184), (136, 124, 106)), ((255, 246, 214), (206, 180, 126))
SAND, GRASS, RIVER = ((196, 170, 120), (170, 142, 98)), ((112, 140, 82), (74, 106, 62)), ((96, 150, 196), (70, 120, 172))


def keep(picture, middle, ground, size, color, stone=STONE):   # of the sizes 1 to 3
    def turret(x, width, height):
        left, right, top = middle + x - width / 2, middle + x + width / 2, ground - height
        picture.plate(stone, DULL, (left, top, right, ground), 1, 0)
        picture.paint(picture.shape("polygon", (left - 3, top + 1, middle + x, top - 16, right + 3, top + 1)), COLORS[color])

    reach = 14 + 9 * size
    if size > 1: turret(0, 24, 24 + 9 * size)
    picture.plate(stone, DULL, (middle - reach, ground - 26, middle + reach, ground), 1, 0)
    for side in -1, 1: turret(side * reach, 15, 30 + 3 * size)
    picture.paint(picture.shape("rounded_rectangle", (middle - 6, ground - 16, middle + 6, ground - 1), radius=4), COLORS["dark"])


def city(picture, variant, caption):   # pressed; the caption is its size and the colour of its roofs
    size, color = caption.split()
    picture.paint(picture.shape("ellipse", (0, picture.height - 18, picture.width, picture.height)), SAND)
    keep(picture, picture.width / 2, picture.height - 5, int(size), color, LIT if variant else STONE)


def view(picture, variant, caption):   # of such a city in its fields
    size, color = caption.split()
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((92, 136, 196), (246, 222, 176)))
    for x in 10, 110, 200: picture.paint(picture.shape("ellipse", (x - 90, h * 0.55 + x % 17, x + 90, h * 1.5)), GRASS)
    keep(picture, w / 2, h - 16, int(size), color)


def camp(picture, variant, caption):   # pressed
    w, h = picture.width, picture.height
    picture.paint(picture.shape("ellipse", (0, h - 20, w, h)), SAND)
    for x, y in (0.27, h - 14), (0.73, h - 14), (0.5, h - 5):
        picture.paint(picture.shape("polygon", (x * w - 26, y, x * w, y - 42, x * w + 26, y)), LIT if variant else COLORS["orange"])
        picture.paint(picture.shape("polygon", (x * w - 7, y, x * w, y - 22, x * w + 7, y)), COLORS["dark"])


def pennant(picture, variant, caption):   # one of the colours
    w, h = picture.width, picture.height
    picture.paint(picture.shape("polygon", (3, 0, w, h * 0.33, 3, h * 0.66)), COLORS[variant])
    picture.paint(picture.shape("rectangle", (1, 0, 3, h)), LINE)


def land(picture, roads, river, trees):   # the roads are lists of places
    w, h, chance = picture.width, picture.height, random.Random(9)
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), GRASS)
    picture.paint(picture.shape("line", river, width=14), RIVER)
    for road in roads: picture.paint(picture.shape("line", [value for place in road for value in place], width=9), SAND)
    for y, x in sorted((chance.random() * h, chance.random() * w) for _ in range(trees)):
        if any(math.dist((x, y), place) < 70 for road in roads for place in road): continue
        picture.paint(picture.shape("polygon", (x - 9, y, x, y - 24, x + 9, y)), ((66, 114, 66), (34, 72, 44)))


def realm(picture, variant, caption):
    north = (107, 66), (403, 84), (606, 66), (527, 190), (641, 244), (632, 356)
    south = (107, 66), (130, 260), (80, 365), (252, 369), (433, 325), (527, 190), (403, 84)
    land(picture, (north, south), (250, 0, 280, 90, 255, 170, 330, 260, 345, 394), 170)


def battlefield(picture, variant, caption):
    town = 830, 90
    upper = town, (604, 141), (472, 130), (365, 138), (260, 194), (172, 271), (95, 450)
    middle = town, (719, 208), (615, 259), (518, 321), (419, 394), (320, 457), (166, 575)
    lower = town, (850, 282), (878, 436), (850, 542), (739, 607), (602, 630), (412, 630)
    land(picture, (upper, middle, lower), (250, 0, 310, 130, 400, 260, 560, 440, 760, 520, 800, 640), 260)
    keep(picture, *town, 3, "red")
