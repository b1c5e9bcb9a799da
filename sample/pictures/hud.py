"""The controls, heads and gauges of a scene, and the talk with an NPC."""
from PIL import ImageOps
from portraits import portrait


def disc(picture, x, y, radius, surface, edge=GOLD, width=2, alpha=255):
    picture.plate(surface, edge, (x - radius, y - radius, x + radius, y + radius), radius, width, alpha)


def symbol(picture, x, y, size, text, color=CREAM):
    font = ImageFont.truetype(FONT, int(size * picture.zoom))
    ImageDraw.Draw(picture.image).text((x * picture.zoom, y * picture.zoom), text, color, font, "mm",
                                       stroke_width=max(int(size * picture.zoom / 13), 1), stroke_fill=INK)


def figures(picture, variant, caption):   # one of the colours; like a strip, but to be read over a fight
    font = ImageFont.truetype(FONT, int(picture.height * picture.zoom))
    for width, surface in (picture.height // 12, LINE), (0, (CREAM, COLORS[variant][0])):
        mask = Image.new("L", picture.image.size)
        for place, letter in enumerate(caption):
            middle = (place + 0.5) / len(caption) * mask.width, mask.height / 2
            ImageDraw.Draw(mask).text(middle, letter, 255, font, "mm", stroke_width=width * picture.zoom)
        picture.paint(mask, surface)
        if not width: picture.paint(mask, (COLORS[variant][0],) * 2, 90)


def ring(picture, variant, caption):   # around something round; the caption is its width
    middle = picture.width / 2
    disc(picture, middle, middle, middle, LINE, COLORS[variant] if variant else GOLD, int(caption), 0)


def face(picture, variant, caption):   # of that model, to lie on a ring; the caption is its width, and perhaps left
    side, *left = caption.split()
    x, y, radius = picture.width / 2, picture.height / 2, int(side) / 2
    size = int(side) * picture.zoom
    image = portrait(int(variant), size, size, "medal")
    corner = int((x - radius) * picture.zoom), int((y - radius) * picture.zoom)
    picture.image.alpha_composite(ImageOps.mirror(image) if left else image, corner)
    disc(picture, x, y, radius + 2, LINE, GOLD, 2, 0)


def plus(picture, variant, caption):   # pressed; with room around it for the finger
    x, y = picture.width * 0.6, picture.height * 0.44
    disc(picture, x, y, 15, *state(variant, "green"), 1)
    symbol(picture, x, y - 1, 22, "+")


def pad(picture, variant, caption):   # under the stick
    middle = picture.width / 2
    disc(picture, middle, middle, middle, COLORS["dark"], GOLD, 2, 110)
    for x, y in (1, 0), (-1, 0), (0, 1), (0, -1):
        at = lambda out, aside: (middle + x * out + y * aside, middle + y * out + x * aside)
        picture.paint(picture.shape("polygon", (*at(middle - 10, 0), *at(middle - 22, 9), *at(middle - 22, -9))), BRIGHT, 200)


def padlock(picture, variant, caption):
    w, h = picture.width, picture.height
    picture.plate(LINE, DULL, radius=8, width=1, alpha=150)
    picture.plate(LINE, DULL, (w * 0.33, h * 0.18, w * 0.67, h * 0.7), w * 0.17, 4, 0)
    picture.plate(COLORS["gold"], GOLD, (w * 0.25, h * 0.44, w * 0.75, h * 0.82), 5, 1)
    picture.paint(picture.shape("rounded_rectangle", (w / 2 - 3, h * 0.55, w / 2 + 3, h * 0.72), radius=3), LINE)


def onward(picture, variant, caption):   # an arrow to both sides, for the way on may be on either
    w, h = picture.width, picture.height
    for d, surface in (0, LINE), (3, BRIGHT), (5, COLORS["orange"]):
        neck = w * 0.25 - d / 2
        quarter = (d * 1.5, h / 2), (neck, d * 2.4), (neck, h * 0.2 + d)
        upper = *quarter, *((w - x, y) for x, y in reversed(quarter))
        corners = *upper, *((x, h - y) for x, y in reversed(upper[1:-1]))
        picture.paint(picture.shape("polygon", [value for corner in corners for value in corner]), surface)
    symbol(picture, w / 2, h / 2, h * 0.42, caption)


def trough(picture, variant, caption):   # behind a bar; the caption is how much stays free on the left
    picture.plate(COLORS["dark"], GOLD, (int(caption or 0), 0, picture.width, picture.height), 8, 2, 225)


def namedTrough(picture, variant, caption):   # under a shade for the name, which fades before the title bar's button
    w, h = picture.width, picture.height
    for x in range(40, w, 2):
        picture.paint(picture.shape("rectangle", (x, 2, x + 1.6, h - 22)), COLORS["dark"], int(200 * min((x - 40) / 50, 1)))
    picture.plate(COLORS["dark"], GOLD, (0, h - 24, w, h - 2), 8, 2, 225)


def purse(picture, variant, caption):   # beside the portrait, with a sign before each amount
    h = picture.height
    picture.plate(LINE, GOLD, (55, h - 99, picture.width, h - 32), 10, 2)
    disc(picture, 55, h - 67, 54, COLORS["wood"], GOLD, 3)
    picture.plate(COLORS["brown"], GOLD, (12, h - 34, 92, h - 6), 10, 1)
    for x, y, money in (119, 80, "bound"), (219, 80, "silver"), (119, 50, "gold"), (219, 50, "bolt"):
        picture.place(money, x, h - y, 22)


def broad(picture, variant, caption):   # a strip whose digits fill cells that are wider than the font's
    narrow = Picture(picture.width * 4 // 5, picture.height)
    strip(narrow, variant, caption)
    picture.image.alpha_composite(narrow.image.resize(picture.image.size, Image.LANCZOS))
