def groove(picture, variant, caption):   # an empty bar, with room around it
    inner = Picture(picture.width - 56, picture.height - 26)
    bar(inner, "", "")
    picture.image.alpha_composite(inner.image, (28 * picture.zoom, 13 * picture.zoom))
