"""The locks on the cells of the bag and the warehouse, and the heading of a tip."""


def cover(picture, variant, caption):   # one of the colours; with the caption "open" the shackle is raised
    x, y = picture.width / 2, picture.height / 2
    picture.plate(COLORS["dark" if variant == "dark" else "wood"], LINE, radius=6)
    metal = COLORS["wood" if variant == "dark" else variant]
    lift, shift = (4, 12) if caption == "open" else (0, 0)
    shackle = x - 10 + shift, y - 21 - lift, x + 10 + shift, y + 7 - lift
    picture.paint(picture.shape("arc", shackle, start=180 / picture.zoom, end=360 / picture.zoom, width=4), metal)
    for leg in (shackle[0], shackle[2] - 4)[:1 if caption == "open" else 2]:
        picture.paint(picture.shape("rectangle", (leg, y - 8 - lift, leg + 4, y)), metal)
    picture.paint(picture.shape("rounded_rectangle", (x - 15, y - 3, x + 15, y + 20), radius=4), metal)
    picture.paint(picture.shape("ellipse", (x - 3, y + 4, x + 3, y + 12)), LINE)


def veil(picture, variant, caption):
    picture.paint(picture.shape("rounded_rectangle", (0, 0, picture.width, picture.height), radius=6), LINE, 170)


def ribbon(picture, variant, caption):   # one of the colours, so deep that a pale word of it stands out
    deep = COLORS[variant][1]
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), (deep, deep))


def pointed(picture, variant, caption):   # a ribbon that may reach the tip's edge
    w, h = picture.width, picture.height
    points = 0, h / 2, 10, 0, w - 10, 0, w, h / 2, w - 10, h, 10, h
    picture.paint(picture.shape("polygon", points), COLORS["brown"])
