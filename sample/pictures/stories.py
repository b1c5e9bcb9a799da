def veil(picture, variant, caption):   # black, and clearer towards its upper edge
    fade = Image.linear_gradient("L").point(lambda value: min(225, value * 5)).resize(picture.image.size)
    picture.image.putalpha(fade)
