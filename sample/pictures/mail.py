"""What only the mailbox shows."""


def paper(picture, variant, caption):
    picture.plate(((74, 62, 48), (62, 50, 38)), DULL, radius=4, width=1, grain=40)


def hole(picture, variant, caption):   # in the paper's margin
    picture.paint(picture.shape("ellipse", (picture.width - 9, 1, picture.width - 2, 8)), LINE)


def letter(picture, variant, caption):   # unread; its texts are bright, and those of an opened one dark
    if variant: return picture.plate(LINE, GOLD, radius=6, width=1)
    picture.plate(((184, 168, 134), (164, 146, 112)), DULL, radius=6, width=1, grain=20)
