def week(picture, variant, caption):   # seven cells of a calendar, whose numbers stand 35 apart
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS["dark"])
    for x in range(2, picture.width, 81):
        picture.paint(picture.shape("rectangle", (x, 0, x + 0.5, picture.height)), DULL, 120)
    picture.paint(picture.shape("rectangle", (0, 2, picture.width, 2.5)), DULL, 120)


def ring(picture, variant, caption):   # one of the colours
    picture.plate(LINE, COLORS[variant], radius=picture.height / 2, width=2, alpha=0)
