"""The leaves of the book of inscriptions, and the seals on them."""


def leaf(picture, variant, caption, beyond=0):   # one of the colours; the caption is an ornament at its head
    picture.plate(COLORS[variant or "dark"], box=(0, 0, picture.width, picture.height + beyond), radius=0, width=2, grain=70)
    if not caption: return
    picture.show(caption, 0.12, 0.09)
    for side in -1, 1:
        near, far = (picture.width / 2 + side * reach for reach in (46, 170))
        picture.paint(picture.shape("polygon", (near, 49, far, 52, near, 55)), GOLD)


def openLeaf(picture, variant, caption):   # without a lower edge, where a text stands
    leaf(picture, variant, caption, 6)


def heading(picture, variant, caption):   # a line under a text
    picture.paint(picture.shape("polygon", (0, 40, picture.width / 2, 38, picture.width, 40, picture.width / 2, 43)), GOLD)


def segment(picture, variant, caption):   # the caption tells which third of a seal
    start = 120 * int(caption) - 90
    third = picture.shape("pieslice", (8, 8, 80, 80), start=(start + 4) / picture.zoom, end=(start + 116) / picture.zoom)
    picture.paint(third, COLORS["green"])


def rim(picture, variant, caption):
    picture.plate(LINE, GOLD, radius=picture.height / 2, width=4, alpha=0)
    picture.show("twinkle:gold", 0.4)


def shut(picture, variant, caption):   # pressed; without round corners, which its format couldn't keep
    picture.plate(COLORS["brown" if variant else "red"], radius=0)
    picture.write(caption, part=0.7)
