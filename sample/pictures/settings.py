def groove(picture, variant, caption):   # faint, so that it is brighter where it lies twice
    picture.plate(COLORS["orange"], radius=7, width=1, alpha=110)
