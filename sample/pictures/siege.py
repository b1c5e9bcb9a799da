"""What only the siege shows."""
from terrain import Terrain

SAND, GRASS = ((196, 170, 120), (170, 142, 98)), ((112, 140, 82), (74, 106, 62))


def footing(picture, variant):   # lit when pressed
    area = picture.shape("ellipse", (0, picture.height - 20, picture.width, picture.height))
    picture.paint(area, BRIGHT if variant else SAND)


def city(picture, variant, caption):   # pressed; the caption is its size and the colour of its roofs
    size, color = caption.split()
    side = min(picture.height - 4, picture.width * 0.9)
    footing(picture, variant)
    picture.place(f"castle:{size}:{color}", picture.width / 2, picture.height - 5 - side * 0.47, side)


def view(picture, variant, caption):   # of such a city in its fields
    size, color = caption.split()
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((92, 136, 196), (246, 222, 176)))
    for x in 36, 170: picture.place("mountain:iron", x, 50, 64)
    for x in 10, 110, 200: picture.paint(picture.shape("ellipse", (x - 90, h * 0.55 + x % 17, x + 90, h * 1.5)), GRASS)
    for x, tree in (18, "pine"), (40, "oak"), (186, "pine"): picture.place(tree, x, 76, 42)
    picture.place(f"castle:{size}:{color}", w / 2, h / 2, 96)


def camp(picture, variant, caption):   # pressed
    w, h = picture.width, picture.height
    footing(picture, variant)
    for x, y in (0.26, h - 38), (0.74, h - 38), (0.5, h - 29): picture.place("tent", x * w, y, 54)


def pennant(picture, variant, caption):   # one of the colours
    w, h = picture.width, picture.height
    picture.paint(picture.shape("polygon", (3, 0, w, h * 0.33, 3, h * 0.66)), COLORS[variant])
    picture.paint(picture.shape("rectangle", (1, 0, 3, h)), LINE)


def land(picture, roads, river):   # both are lists of places
    terrain = Terrain(picture, "green", 9).ground().river(river, 14).roads(roads, 8)
    terrain.spare([place for road in roads for place in road], 52, 76, 52, 44).plant(32, 0.7)


def realm(picture, variant, caption):
    north = (107, 66), (403, 84), (606, 66), (527, 190), (641, 244), (632, 356)
    south = (107, 66), (130, 260), (80, 365), (252, 369), (433, 325), (527, 190), (403, 84)
    land(picture, (north, south), ((250, -10), (280, 90), (255, 170), (330, 260), (345, 404)))


def battlefield(picture, variant, caption):
    town = 830, 90
    upper = town, (604, 141), (472, 130), (365, 138), (260, 194), (172, 271), (95, 450)
    middle = town, (719, 208), (615, 259), (518, 321), (419, 394), (320, 457), (166, 575)
    lower = town, (850, 282), (878, 436), (850, 542), (739, 607), (602, 630), (412, 630)
    land(picture, (upper, middle, lower), ((230, -10), (310, 130), (400, 260), (560, 440), (760, 520), (800, 650)))
    picture.place("castle:4", town[0], town[1] - 36, 96)
    picture.paint(picture.shape("rounded_rectangle", (-10, 578, 296, 650), radius=8), LINE, 170)   # for the legend
