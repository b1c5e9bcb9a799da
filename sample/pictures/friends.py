"""The heads of players in lists."""
from portraits import portrait


def head(picture, variant, caption):   # of that model
    picture.image.alpha_composite(portrait(int(variant), *picture.image.size, "card"))


def token(picture, variant, caption):   # one of the colours; a symbol on a disc
    picture.plate(COLORS[variant], DULL if variant == "grey" else GOLD, radius=picture.height / 2)
    picture.write(caption, part=0.55)
