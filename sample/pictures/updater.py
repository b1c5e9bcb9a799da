def splash(picture, variant, caption):   # the title on black, which reaches into the margins of any frame
    sign = Picture(760, 285)
    title(sign, variant, caption)
    corner = tuple((outer - inner) // 2 for outer, inner in zip(picture.image.size, sign.image.size))
    picture.image.paste((0, 0, 0, 255), (0, 0, *picture.image.size))
    picture.image.alpha_composite(sign.image, corner)


def slide(picture, variant, caption):   # scenery that darkens towards the foot, where the updater writes in orange
    scenery(picture, variant, caption)
    shade = RAMP.point(lambda depth: min(max(depth - 160, 0) * 4, 215)).resize(picture.image.size)
    picture.image.paste((*INK, 255), mask=shade)
