"""What only the army's windows show."""
from terrain import Terrain


def deed(picture, variant, caption):   # pressed; the caption is a colour, a motif and a name
    color, sign, name = caption.split(None, 2)
    picture.plate(*(state(variant, color) if variant else (behind(sign, color), GOLD)), radius=14)
    picture.show(sign, 0.64, 0.41)
    picture.write(name, BRIGHT[0], 0.14, 0.84)


def house(picture, variant, caption):   # the caption is its motif; there is room for its name below
    picture.place(caption, picture.width / 2, 82, 156)


def grounds(picture, variant, caption):   # a meadow with paths between the buildings, and trees around them
    square, sites = (470, 450), ((714, 335), (1057, 520), (633, 610), (110, 320), (541, 245))
    paths = [(square, ((square[0] + x) / 2 + 16, (square[1] + y) / 2 + 22), (x, y)) for x, y in sites]
    river = (900, -20), (960, 120), (1180, 220), (1290, 420), (1460, 525)
    terrain = Terrain(picture, "green", 5).ground().river(river, 34)
    terrain.roads(paths, 28, (square, *sites), 120).spare((square, *sites), 125, 130, 125, 50).plant(76, 1.5)
    picture.place("well", square[0], square[1] - 26, 72)


def idol(picture, variant, caption):
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((26, 24, 54), (70, 52, 70)))
    picture.show("statue:3", 0.68, 0.65)


def lair(picture, variant, caption):   # one of the colours; the caption is its dweller
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), (COLORS[variant][1], INK))
    for x in 0.14, 0.86: picture.place("campfire", picture.width * x, picture.height * 0.74, 60)
    picture.show(caption, 0.64, 0.58)


def veil(picture, variant, caption):   # lets what is behind it show through
    area = picture.shape("rectangle", (0, 0, picture.width, picture.height))
    picture.paint(area, COLORS["dark"], 170)
