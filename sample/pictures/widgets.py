"""What only the widgets' own pictures show."""


def usualButton(picture, variant, caption):   # dark enough for the dim captions of closed pages
    if variant: return button(picture, variant, caption)
    picture.plate(((84, 36, 28), (46, 20, 16)))
    picture.gloss((5, 5, picture.width - 5, picture.height * 0.45), 5, 14)


def radio(picture, variant, caption):   # a ring, or the point in it, which may lie under or over the ring
    w, h = picture.width, picture.height
    side = 18 if variant else 34
    box = (w - side) / 2, (h - side) / 2, (w + side) / 2, (h + side) / 2
    picture.plate(COLORS[variant or "dark"], box=box, radius=side / 2, alpha=255 if variant else 70)


def groove(picture, variant, caption):   # for bars that hang up to 4 above the middle; the caption is its length
    half, middle = int(caption) / 2, picture.width / 2 - 2
    for side in -1, 1:
        tip = middle + side * (half - 4), 0, middle + side * (picture.width / 2 - 3), 10, middle + side * (half - 4), 20
        picture.paint(picture.shape("polygon", tip), GOLD)
    picture.plate(COLORS["dark"], box=(middle - half, 0, middle + half, 22), radius=5, width=1)
