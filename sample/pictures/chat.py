"""What only the chat shows."""


def speech(picture, variant, caption):   # a balloon at the foot of the mini box, which is as high as this
    top = picture.height - 66
    picture.plate(COLORS["brown"], GOLD, (8, top, 66, top + 58), 29, 3)
    picture.paint(picture.shape("rounded_rectangle", (20, top + 15, 54, top + 38), radius=9), BRIGHT)
    picture.paint(picture.shape("polygon", (26, top + 36, 37, top + 36, 24, top + 46)), BRIGHT)
    for x in 27, 35, 43:
        picture.paint(picture.shape("ellipse", (x, top + 24, x + 4, top + 28)), LINE)


def ground(picture, variant, caption):   # one of the colours; without an edge
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS[variant], 150)


def dateline(picture, variant, caption):   # begins behind the date, at whose foot it stands
    picture.paint(picture.shape("rectangle", (206, 0, picture.width, picture.height)), COLORS["gold"], 150)


def corner(picture, variant, caption):   # one of the colours; a dot in the upper left
    picture.plate(COLORS[variant], BRIGHT, (1, 1, 23, 23), 11)


def banner(picture, variant, caption):   # nearly black, so that red can be read on it
    picture.plate(LINE, GOLD, radius=6, width=1, alpha=235)
