def groove(picture, variant, caption):   # an empty bar, with room around it
    picture.plate(COLORS["dark"], box=(28, 13, picture.width - 28, picture.height - 13), radius=5, width=1)
