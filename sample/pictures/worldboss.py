"""What only the world boss's hall shows."""


def blessing(picture, variant, caption):   # pressed; the caption is a colour, a symbol and what it is paid with
    color, symbol, price = caption.split()
    picture.plate(*state(variant, color), radius=picture.width / 2, width=3)
    picture.write(symbol, part=0.46, y=0.38)
    picture.write(price, BRIGHT[0], 0.18, 0.73)
