"""The dungeons' maps, chests and grades."""
from terrain import Terrain


def land(picture, variant, caption):   # a climate; the caption is its seed. It is open where the dungeons lie.
    w, h, bend = picture.width, picture.height, int(caption)
    river = [(w * (0.45 + 0.16 * math.sin(y / 130 + bend)), y) for y in range(-40, h + 120, 80)]
    terrain = Terrain(picture, variant, bend).ground().river(river, 22)
    if variant == "green": terrain.spare([(x, h / 2 + 20) for x in range(0, w + 1, w // 3)], 130, 130, 130, 150)
    terrain.plant(56, 1.4 if variant == "green" else 0.5)


def vignette(picture, variant, caption):   # dark towards the edges
    w, h = picture.width, picture.height
    for depth in range(28):
        outer, inner = (picture.shape("rectangle", (d, d, w - d, h - d)) for d in (depth, depth + 1))
        picture.paint(ImageChops.subtract(outer, inner), LINE, int(220 * (1 - depth / 28) ** 2))


def veil(picture, variant, caption):   # one of the colours; fades towards the left
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), COLORS[variant], 225)
    for y in 0, h - 3: picture.paint(picture.shape("rectangle", (0, y, w, y + 3)), GOLD)
    picture.paint(picture.shape("rectangle", (w - 3, 0, w, h)), GOLD)   # a wide frame goes on beyond this end
    fade = Image.frombytes("L", (w, 1), bytes(min(255 * x // 90, 255) for x in range(w))).resize(picture.image.size)
    picture.image.putalpha(ImageChops.multiply(picture.image.getchannel("A"), fade))


def titleBar(picture, variant, caption):   # so far clear of the hero's head, and of a rival's name; his gauge is below
    left, right = map(int, caption.split())
    picture.plate(COLORS["wood"], GOLD, (left, 4, picture.width - right, picture.height - 18), 6, 1, 190)


def slimButton(picture, variant, caption):   # pressed; fits into the title bar
    picture.plate(*state(variant, "brown"), (0, 6, picture.width, picture.height - 6))


def flag(picture, variant, caption):   # the colour of its cloth; its pole stands in the middle
    picture.show(f"standard:{variant}", 0.88, 0.44)


def seal(picture, variant, caption):   # one of the colours; a sign on a disc in the middle, and perhaps a name
    w, h = picture.width, picture.height
    sign, _, name = caption.partition(" ")
    side = min(w, h) - 6
    picture.plate(behind(sign, variant), GOLD, ((w - side) / 2, (h - side) / 2, (w + side) / 2, (h + side) / 2), side / 2, 3)
    picture.show(sign, 0.72 * side / h, 0.45 if name else 0.5)
    if name: picture.write(name, BRIGHT[0], 15 / h, 0.86)


def frame(picture, variant, caption):   # of a dialog, to be stretched
    picture.plate(COLORS["wood"], radius=14, width=4)


def card(picture, variant, caption):
    picture.plate(COLORS["purple"], radius=8)
    picture.write("?", part=0.66)
