def band(picture, variant, caption):   # a shade along an edge of the screen
    picture.image.paste((0, 0, 0, 70), (0, 0, *picture.image.size))
