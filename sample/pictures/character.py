"""The grounds of the character's windows."""


def glow(picture, x, y, radius, color, alpha=8, flat=1.0):
    for step in range(16):
        r = radius * (1 - step / 16)
        picture.paint(picture.shape("ellipse", (x - r, y - r * flat, x + r, y + r * flat)), (color, color), alpha)


def stage(picture, variant, caption):   # one of the colours; a light behind a figure
    picture.plate(COLORS["dark"], DULL, radius=6, width=1)
    glow(picture, picture.width / 2, picture.height * 0.55, min(picture.width, picture.height) * 0.46, COLORS[variant][0], 5)


def hint(picture, variant, caption):   # an empty slot that says what goes into it
    picture.plate(COLORS["dark"], COLORS["grey"], radius=0, width=2)
    picture.write(caption, (120, 108, 94), 0.19)


def sections(picture, variant, caption):   # the caption tells the heights of its lines, from the top
    box(picture, variant, "")
    for y in map(int, caption.split()):
        picture.paint(picture.shape("rectangle", (16, y, picture.width - 16, y + 1)), GOLD, 120)


def sky(picture, variant, caption):   # the caption is a symbol that stands in it, pale and large
    w, h = picture.width, picture.height
    night = (12, 14, 38)
    picture.paint(picture.shape("rectangle", (0, 0, w, h)), (night, night))
    if variant: glow(picture, w * 0.56, h / 2, h * 0.48, COLORS[variant][0], 3)
    chance, stars = random.Random(caption), ImageDraw.Draw(picture.image)
    for _ in range(w * h // 2500):
        x, y, r = chance.uniform(0, w), chance.uniform(0, h), chance.uniform(0.3, 1.2)
        stars.ellipse([value * picture.zoom for value in (x - r, y - r, x + r, y + r)], (170, 180, 220))
    if not caption: return
    mask = Image.new("L", picture.image.size)
    font = ImageFont.truetype(FONT, int(h * 0.8 * picture.zoom))
    ImageDraw.Draw(mask).text((mask.width * 0.56, mask.height / 2), caption, 255, font, "mm")
    picture.paint(mask, COLORS[variant], 46)


def runeCircle(picture, variant, caption):   # faint, in the sky
    sky(picture, variant, "")
    x, y, faint = picture.width / 2, picture.height / 2, Picture(picture.width, picture.height)
    for radius in 270, 170:
        faint.plate(LINE, COLORS[variant], (x - radius, y - radius, x + radius, y + radius), radius, 4, 0)
    for step, rune in enumerate(("sword", "heart", "staff", "wing", "shield", "burst", "target", "runestone")):
        faint.place(rune, x + 220 * math.cos(step * math.pi / 4), y + 220 * math.sin(step * math.pi / 4), 70)
    faint.place("whirl", x, y, 260)
    picture.paint(ImageChops.multiply(faint.image.convert("L"), faint.image.getchannel("A")), COLORS[variant], 110)


def pointer(picture, variant, caption):   # from a star up to what is written beside it
    w, h = picture.width, picture.height
    picture.paint(picture.shape("line", (w / 3, h, w / 2, 4, w, 4), width=2), BRIGHT)


def socket(picture, variant, caption):   # leaves room below for the name of its rune
    picture.plate(COLORS["dark"], GOLD, (6, 6, picture.width - 6, picture.height - 6), picture.height / 2 - 6, 1)


def upperButton(picture, variant, caption):   # the client writes 6 above the picture's middle
    picture.plate(*state(variant, "brown"), (0, 0, picture.width, picture.height - 12), 6)


def ledge(picture, variant, caption):   # in a frame, whose edges lie so far within its own
    picture.plate(COLORS["wood"], GOLD, (5, 0, picture.width - 8, picture.height), 6, 1, 190)
