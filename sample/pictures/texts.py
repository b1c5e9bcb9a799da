"""The faces of rich text."""


def smiley(picture, variant, caption):   # the caption is its symbol
    w, h = picture.width, picture.height
    picture.paint(picture.shape("ellipse", (1, 1, w - 1, h - 1)), ((255, 232, 96), (244, 178, 44)))
    font = ImageFont.truetype(FONT, int(h * picture.zoom * 1.12))
    mask = Image.new("L", (picture.image.width * 2, picture.image.height * 2))
    ImageDraw.Draw(mask).text((0, 0), caption, 255, font)
    picture.paint(mask.crop(mask.getbbox()).resize(picture.image.size, Image.LANCZOS), LINE)
