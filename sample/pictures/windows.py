"""What only the pictures that windows have in common show."""


def lastArrow(picture, variant, caption):   # pressed, disabled; points at a stop
    arrow(picture, variant, "")
    w, h = picture.width, picture.height
    stop = picture.shape("rectangle", (0.66 * w, 0.26 * h, 0.74 * w, 0.74 * h))
    picture.paint(stop, DULL if variant == "disabled" else BRIGHT)


def inlay(picture, variant, caption):   # a shade without an edge, for what lies within another frame
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), ((52, 38, 30), (40, 29, 24)))
