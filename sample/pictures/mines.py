"""The inside of the mountain."""


def cave(picture, variant, caption):   # with two ledges to dig on
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((20, 17, 22), (46, 38, 38)), grain=90)
    for y in 176, 335:
        picture.paint(picture.shape("rectangle", (0, y, w, y + 52)), ((84, 68, 56), (36, 28, 26)), grain=120)
    for x in range(186, w - 100, 192):
        picture.paint(picture.shape("rectangle", (x, 84, x + 12, 340)), COLORS["wood"], grain=60)
    picture.paint(picture.shape("rectangle", (0, 78, w, 88)), COLORS["wood"], grain=60)


def heap(picture, variant, caption, floor=0.98):   # of rocks, with ore in one of the colours
    w, h = picture.width, picture.height
    for x, size in (0.5, 0.8), (0.24, 0.46), (0.76, 0.52):
        corners = (-0.42, 0), (-0.34, 0.6), (-0.05, 1), (0.3, 0.7), (0.42, 0)
        points = [value for dx, dy in corners for value in ((x + dx * size) * w, floor * h - dy * size * 0.9 * w)]
        picture.paint(picture.shape("polygon", points), ((128, 116, 108), (52, 46, 46)), grain=80)
    for x, up in (0.47, 0.52), (0.62, 0.4), (0.36, 0.36), (0.22, 0.16), (0.52, 0.18), (0.78, 0.2):
        x, y, r = x * w, floor * h - up * w, 0.075 * w
        picture.paint(picture.shape("polygon", (x - r, y, x, y - 1.3 * r, x + r, y, x, y + r)), COLORS[variant])


def seam(picture, variant, caption):   # a card with a heap, and room for a name below it
    picture.plate(COLORS["dark"], radius=0)
    heap(picture, variant, caption, 0.74)


def chosen(picture, variant, caption):   # around a card
    picture.plate(LINE, BRIGHT, radius=6, width=4, alpha=0)
