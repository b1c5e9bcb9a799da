"""The quest window's headings, and the cards of the daily tasks."""


def heading(picture, variant, caption):   # one of the colours; leaves a gap below
    picture.plate(COLORS[variant], box=(0, 6, picture.width, picture.height - 16))


def ribbon(picture, variant, caption):
    picture.paint(picture.shape("rectangle", (0, picture.height - 2, picture.width, picture.height)), GOLD, 160)


def card(picture, variant, caption):   # selected, done; its neighbours overlap its margins
    box = 11, 9, picture.width - 11, picture.height - 9
    if variant == "done": return picture.paint(picture.shape("rounded_rectangle", box, radius=9), LINE, 110)
    picture.plate(COLORS["dark"], BRIGHT if variant else DULL, box, width=4 if variant else 2)


def star(picture, variant, caption):   # one of the colours
    middle = picture.width / 2
    points = []
    for corner in range(10):
        angle, reach = corner * math.pi / 5, middle * (0.45 if corner % 2 else 1)
        points += middle + reach * math.sin(angle), middle + 1 - reach * math.cos(angle)
    picture.paint(picture.shape("polygon", points), COLORS[variant])
