"""The heads of players in lists."""
from portraits import portrait


def head(picture, variant, caption):   # of that model, in the lower left, since it is put higher and further right than its frame
    side = (picture.width - 2) * picture.zoom
    picture.image.alpha_composite(portrait(int(variant), side, side, "medal"), (0, picture.image.height - side))
