"""What only the world boss's hall shows."""


def blessing(picture, variant, caption):   # pressed; the caption is a colour, a motif and what it is paid with
    color, sign, price = caption.split()
    picture.plate(*(state(variant, color) if variant else (behind(sign, color), GOLD)), radius=picture.width / 2, width=3)
    picture.show(sign, 0.56, 0.39)
    picture.write(price, BRIGHT[0], 0.18, 0.73)
