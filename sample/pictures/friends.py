"""The heads of players in lists."""
from portraits import portrait


def head(picture, variant, caption):   # of that model
    picture.image.alpha_composite(portrait(int(variant), *picture.image.size, "medal"))
