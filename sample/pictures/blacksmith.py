"""The smithy, and the boards and locks of its crafts."""

IRON, BRICK, FIRE = ((120, 122, 130), (38, 38, 44)), ((86, 62, 52), (58, 40, 36)), ((255, 230, 120), (226, 80, 20))
STONE = (112, 106, 108), (78, 72, 78)


def board(picture, variant, caption):   # one of the colours
    picture.plate(COLORS[variant or "dark"], DULL, radius=0, width=1, grain=60)


def gauge(picture, variant, caption):   # one of the colours, dimmed under the orange percentage
    dimmed = [tuple(part * 3 // 5 for part in end) for end in COLORS[variant]]
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), dimmed)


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

    for left, right, top in (50, 390, 300), (800, 930, 300), (140, 310, 495):   # shelves and a bench
        for leg in left + 14, right - 28: picture.plate(COLORS["wood"], LINE, (leg, top, leg + 16, top + 60), 2, 0)
        picture.plate(COLORS["brown"], LINE, (left, top, right, top + 18), 3, 0, grain=90)
    wares = ("sword", 90, 90, 120), ("shield:red+lion", 220, 90, 110), ("axe", 350, 80, 110), ("helmet", 230, 266, 70)
    stores = ("barrel", 60, 480, 120), ("crates", 880, 500, 140), ("barrel", 800, 560, 110), ("anvil", 470, 530, 230)
    for ware in *wares, *stores: picture.place(*ware)
    picture.paint(picture.shape("rectangle", (0, 0, 960, 640)), LINE, 100)   # so that only the buttons look like buttons
    forge(picture)


def forge(picture):
    for course in range(12):
        half, top = min(66 + course * 10, 126), course * 40
        joints = (-1, -0.33, 0.33, 1) if course % 2 else (-1, -0.66, 0, 0.66, 1)
        for left, right in zip(joints, joints[1:]):
            picture.plate(STONE, LINE, (670 + left * half - 1, top - 1, 670 + right * half + 1, top + 41), 5, 0)
    picture.plate(LINE, DULL, (585, 235, 755, 456), 50, 5)
    for x, side in (626, 80), (714, 80), (670, 130): picture.place("flame", x, 392 - side * 0.46, side)
    picture.plate(COLORS["dark"], LINE, (578, 388, 762, 462), 4, 0)   # the hearth
    glow = picture.shape("ellipse", (440, 180, 900, 600)).reduce(8).filter(ImageFilter.GaussianBlur(15))
    picture.paint(glow.resize(picture.image.size, Image.BILINEAR), FIRE, 60)
