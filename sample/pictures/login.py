def band(picture, variant, caption):   # a soft shade along an edge of the screen
    shade = RAMP.point(lambda depth: round(90 * math.sin(depth / 255 * math.pi))).resize(picture.image.size)
    picture.image.paste((0, 0, 0, 255), mask=shade)
    picture.image.putalpha(shade)
