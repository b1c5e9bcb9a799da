"""The view behind the login and the loading screens: a road, and a castle before the mountains."""
from collections import namedtuple
from functools import lru_cache
from PIL import Image, ImageChops
import landscape
from canvas import HEIGHT, HORIZON, ZOOM, Canvas
from motifs import motif

# The land is painted as by day, and then seen in the hour's light
Hour = namedtuple("Hour", "zenith horizon clouds sun sun_place light")
DUSK = Hour((44, 46, 104), (255, 178, 116), (172, 112, 138), (255, 214, 150), (0.44, 500), (226, 172, 160))
NIGHTFALL = Hour((8, 10, 28), (56, 58, 108), (44, 46, 84), (120, 130, 190), (0.8, 530), (74, 80, 136))
LAMPLIGHT = 255, 200, 100


def heaven(width, hour):
    c = Canvas(width, HEIGHT, "heaven")
    landscape.sky(c, hour.zenith, hour.horizon)
    if hour is NIGHTFALL: landscape.stars(c)
    landscape.sun(c, width * hour.sun_place[0], hour.sun_place[1], hour.sun)
    landscape.clouds(c, hour.clouds)
    return c


def land(width, hour):
    c, castle = Canvas(width, HEIGHT, "land"), width * 0.235
    landscape.mountains(c, 200, (150, 140, 190), (250, 244, 250))
    landscape.woods(c, 70, (78, 112, 116))
    c.oval((104, 146, 92), castle, HORIZON - 20, 210, 76)
    walls = motif("castle:4", 190, ZOOM)
    middle = castle * ZOOM, (HEIGHT - HORIZON - 128) * ZOOM
    c.image.alpha_composite(walls, tuple(round(at - walls.width / 2) for at in middle))
    landscape.hills(c, 30, (92, 138, 80))
    landscape.meadow(c, (98, 142, 74), (190, 160, 116))
    for part, height in (0.02, 300), (0.09, 210), (0.9, 220), (0.98, 320):
        landscape.pine(c, width * part, height, (52, 110, 72))
    for part in 0.13, 0.42, 0.84: landscape.bush(c, width * part, (70, 126, 66))
    c.image = ImageChops.multiply(c.image, Image.new("RGBA", c.image.size, hour.light))
    c.glow(LAMPLIGHT, castle, HORIZON + 80, 130, 90, 0.3)
    return c


@lru_cache(None)
def vista(width, height, hour):
    wide = round(HEIGHT * width / height)
    whole = Image.alpha_composite(heaven(wide, hour).image, land(wide, hour).image)
    return whole.resize((width, height), Image.BILINEAR)
