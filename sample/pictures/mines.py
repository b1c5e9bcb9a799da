"""The inside of the mountain."""


def cave(picture, variant, caption):   # with two ledges to dig on
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), ((20, 17, 22), (46, 38, 38)), grain=90)
    for y in 176, 335:
        picture.paint(picture.shape("rectangle", (0, y, w, y + 52)), ((84, 68, 56), (36, 28, 26)), grain=120)
    for x in range(186, w - 100, 192):
        picture.paint(picture.shape("rectangle", (x, 84, x + 12, 340)), COLORS["wood"], grain=60)
        picture.place("torch", x + 6, 130, 52)
    picture.paint(picture.shape("rectangle", (0, 78, w, 88)), COLORS["wood"], grain=60)


def heap(picture, variant, caption, floor=0.98):   # of rocks, with ore in one of the motifs' colours
    side = picture.width * 0.84
    picture.place(f"ore:{variant}", picture.width / 2, picture.height * floor - side * 0.47, side)


def seam(picture, variant, caption):   # a card with a heap, and room for a name below it
    picture.plate(COLORS["dark"], radius=0)
    heap(picture, variant, caption, 0.74)


def chosen(picture, variant, caption):   # around a card
    picture.plate(LINE, BRIGHT, radius=6, width=4, alpha=0)
