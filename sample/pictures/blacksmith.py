"""The smithy, and the boards and locks of its crafts."""
from PIL import ImageFilter

IRON, BRICK, FIRE = ((120, 122, 130), (38, 38, 44)), ((86, 62, 52), (58, 40, 36)), ((255, 230, 120), (226, 80, 20))


def board(picture, variant, caption):   # one of the colours
    picture.plate(COLORS[variant or "dark"], DULL, radius=0, width=1, grain=60)


def circle(picture, variant, caption):
    picture.paint(picture.shape("ellipse", (8, 8, picture.width - 8, picture.height - 8)), GOLD, 150)
    picture.paint(picture.shape("ellipse", (12, 12, picture.width - 12, picture.height - 12)), COLORS["dark"])


def padlock(picture, variant, caption):   # shut
    picture.plate(COLORS["dark"], DULL, radius=6, width=1)
    metal, left = (GOLD, 13) if variant else (IRON, 20)
    picture.paint(picture.shape("rounded_rectangle", (left, 7, left + 12, 23), radius=6), metal)
    picture.paint(picture.shape("rounded_rectangle", (left + 3, 10, left + 9, 24), radius=3), COLORS["dark"])
    picture.paint(picture.shape("rounded_rectangle", (9, 18, 29, 32), radius=2), metal)


def smithy(picture, variant, caption):
    fill = lambda surface, name, *points, **options: picture.paint(picture.shape(name, points, **options), surface)
    fill(LINE, "rectangle", 0, 0, 960, 640)
    for course in range(9):
        for left in range(-60 * (course % 2), 960, 120):
            fill(BRICK, "rounded_rectangle", left + 2, course * 50 + 2, left + 118, course * 50 + 48, radius=5)
    picture.paint(picture.shape("rectangle", (0, 450, 960, 640)), COLORS["wood"], grain=120)

    fill(IRON, "polygon", 610, 0, 730, 0, 790, 240, 790, 470, 550, 470, 550, 240)   # the forge
    fill(LINE, "rounded_rectangle", 585, 270, 755, 450, radius=60)
    fill(FIRE, "polygon", 595, 448, 600, 370, 625, 395, 640, 300, 672, 350, 705, 295, 722, 385, 742, 360, 746, 448)
    glow = picture.shape("ellipse", (440, 180, 900, 600)).filter(ImageFilter.GaussianBlur(120))
    picture.paint(glow, FIRE, 70)

    fill(COLORS["brown"], "rounded_rectangle", 395, 570, 525, 635, radius=10)   # the anvil on its block
    fill(IRON, "polygon", 320, 490, 560, 490, 560, 520, 505, 535, 500, 555, 530, 575, 390, 575, 420, 555, 415, 530,
         360, 520)
    for left, right, top in (50, 390, 300), (760, 920, 300), (140, 310, 495):   # shelves and a bench
        fill(COLORS["brown"], "rectangle", left, top, right, top + 16)
        for leg in left + 14, right - 28: fill(COLORS["wood"], "rectangle", leg, top + 16, leg + 14, top + 60)
