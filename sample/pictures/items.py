"""The potions, whose bottles grow with their strength."""


def potion(picture, variant, caption):   # one of the colours; the caption is its size, 1 to 3
    w, h = picture.width, picture.height
    picture.plate(COLORS["wood"], DULL, radius=8, width=1)
    radius = 15 + 3.5 * int(caption)
    x, y = w / 2, h - 8 - radius
    for d, surface in (2, LINE), (0, ((226, 238, 246), (150, 170, 188))):
        belly = picture.shape("ellipse", (x - radius - d, y - radius - d, x + radius + d, y + radius + d))
        neck = picture.shape("rectangle", (x - 6 - d, y - radius - 8, x + 6 + d, y))
        picture.paint(ImageChops.lighter(belly, neck), surface)
    inside = picture.shape("ellipse", (x - radius + 2, y - radius + 2, x + radius - 2, y + radius - 2))
    picture.paint(ImageChops.darker(inside, picture.shape("rectangle", (0, y - radius * 0.45, w, h))), COLORS[variant])
    picture.paint(picture.shape("ellipse", (x - radius * 0.65, y - 5, x - radius * 0.35, y + 5)), (CREAM, CREAM), 150)
    picture.plate(COLORS["orange"], COLORS["orange"], (x - 9, y - radius - 15, x + 9, y - radius - 6), 3, 0)
