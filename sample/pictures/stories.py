def veil(picture, variant, caption):   # black, and clearer towards its upper edge
    fade = Image.linear_gradient("L").point(lambda value: min(225, value * 5)).resize(picture.image.size)
    picture.image.putalpha(fade)


def ledge(picture, variant, caption):   # over which the prompt's arrow bobs
    picture.paint(picture.shape("rounded_rectangle", (3, 15, picture.width - 3, 18), radius=1), GOLD)
