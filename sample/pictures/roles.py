"""What only the role screens and the loading screens show."""
import textwrap
from PIL import ImageOps
from portraits import portrait

PAPER = (255, 250, 232), (240, 226, 190)


def figure(picture, id, box, cut, mirror=False):
    x, y, width, height = (round(value * picture.zoom) for value in box)
    image = portrait(id, width, height, cut)
    picture.image.alpha_composite(ImageOps.mirror(image) if mirror else image, (x, y))


def board(picture, variant, caption):   # with room around it for what stands close
    box = 12, 14, picture.width - 12, picture.height - 16
    picture.plate(COLORS["wood"], GOLD, box, 14, 3, 235, 110)


def dialog(picture, variant, caption):   # with a narrow plate for a title
    picture.plate(COLORS["wood"], radius=14, width=4, grain=110)
    picture.plate(COLORS["brown"], GOLD, (120, 0, picture.width - 120, 44), 9, 2)


def halo(picture, variant, caption):   # around what is chosen
    w, h = picture.width, picture.height
    for depth in range(2, 13):
        ring = picture.shape("rounded_rectangle", (depth, depth, w - depth, h - depth), radius=22 - depth)
        hole = picture.shape("rounded_rectangle", (15, 15, w - 15, h - 15), radius=6)
        picture.paint(ImageChops.subtract(ring, hole), BRIGHT, 255 if depth == 12 else depth * 3)


def head(picture, variant, caption):   # of that model
    figure(picture, int(variant), (0, 0, picture.width, picture.height), "card")
    picture.plate(LINE, GOLD, radius=5, width=1, alpha=0)


def calling(picture, variant, caption):   # one of the colours; a name, a motif, three marks and a description
    name, sign, marks, description = caption.split(None, 3)
    w, h = picture.width, picture.height
    picture.plate(behind(sign, variant), GOLD, (w / 2 - 44, 4, w / 2 + 44, 92), 44, 3)
    picture.place(sign, w / 2, 48, 66)
    picture.write(name, GOLD[0], 32 / h, 122 / h)
    for row, line in enumerate(textwrap.wrap(description, 20)):
        picture.write(line, part=16 / h, y=(168 + row * 24) / h)
    font = ImageFont.truetype(FONT, 15 * picture.zoom)
    for row, (what, mark) in enumerate(zip(("Attack", "Defence", "Reach"), marks)):
        y = 326 + row * 32
        ImageDraw.Draw(picture.image).text((6 * picture.zoom, y * picture.zoom), what, GOLD[0], font, "lm")
        for pip in range(5):
            box = 92 + pip * 26, y - 10, 113 + pip * 26, y + 11
            picture.plate(COLORS[variant if pip < int(mark) else "dark"], GOLD, box, 11, 1)


def parchment(picture, variant, caption):   # with a line to write on
    w, h = picture.width, picture.height
    picture.plate(PAPER, COLORS["brown"], radius=16, width=6, grain=14)
    picture.plate(COLORS["brown"], GOLD, (w / 2 - 170, 0, w / 2 + 170, 56), 10, 2)
    picture.write(caption, part=26 / h, y=28 / h)
    picture.plate(((255, 255, 255), PAPER[0]), GOLD, (w / 2 - 196, h / 2 - 56, w / 2 + 196, h / 2), 8, 1)


def dice(picture, variant, caption):   # pressed
    w = picture.width
    picture.plate(*state(variant, "red"), (3, 3, w - 3, w - 3), 13)
    for x, y in (0.3, 0.3), (0.7, 0.3), (0.5, 0.5), (0.3, 0.7), (0.7, 0.7):
        picture.paint(picture.shape("ellipse", (x * w - 5, y * w - 5, x * w + 5, y * w + 5)), (CREAM, CREAM))


def trough(picture, left, bottom):   # for the bar, over a dark band for the texts
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, h - 150, w, h)), (COLORS["dark"][0], (0, 0, 0)))
    picture.paint(picture.shape("rectangle", (0, h - 152, w, h - 149)), GOLD)
    picture.plate(COLORS["dark"], GOLD, (left - 5, h - bottom - 24, left + 648, h - bottom + 5), 6)


def journey(picture, variant, caption):
    scenery(picture, "", "")
    for id, x, height in (22204, 470, 300), (23104, 650, 300), (21104, 545, 340):
        figure(picture, id, (x - 60, 505 - height, 300, height), "whole", True)
    trough(picture, 167, 107)


def contest(picture, variant, caption):   # the names of the two sides stand beside the swords
    scenery(picture, "night", "")
    figure(picture, 21104, (190, 180, 320, 330), "whole")
    figure(picture, 22204, (740, 180, 320, 330), "whole", True)
    picture.show("swords", 0.2, 0.19)
    trough(picture, 311, 106)
