"""The world boss's fist and its fog."""

STONE, EMBER = ((150, 142, 166), (78, 70, 94)), ((255, 190, 80), (255, 88, 48))


def fist(picture, variant, caption):   # comes down from above, knuckles first
    def block(*box): picture.plate(STONE, ((186, 178, 200), (60, 54, 74)), box, 22, 3, grain=60)

    for box in (62, -30, 198, 170), (54, 150, 206, 290), (22, 270, 238, 440): block(*box)
    for left in range(20, 200, 55): block(left, 396, left + 56, 518)
    block(2, 330, 74, 430)
    for crack in (130, 20, 112, 90, 142, 140, 120, 220), (150, 296, 126, 336, 170, 372):
        picture.paint(picture.shape("line", crack, width=6), EMBER)
    fade = Image.linear_gradient("L").resize(picture.image.size).point(lambda value: min(value * 4, 255))
    picture.image.putalpha(ImageChops.multiply(picture.image.getchannel("A"), fade))


def fog(picture, variant, caption):
    chance = random.Random(3)
    for _ in range(16):
        x, y, radius = chance.uniform(85, 215), chance.uniform(80, 180), chance.uniform(30, 52)
        puff = picture.shape("ellipse", (x - radius, y - radius, x + radius, y + radius))
        picture.paint(puff.filter(ImageFilter.GaussianBlur(9 * picture.zoom)), ((190, 232, 130), (58, 110, 62)), 170)
