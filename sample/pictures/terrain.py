"""Land as the maps in windows show it: from above, with what stands on it seen from the side."""
import math, random
from collections import namedtuple
from PIL import Image, ImageChops, ImageDraw
from pieces import curve, dark, light, stroke

# The ground at the upper and the lower edge, and the motifs of the woods, of the open land and of the heights
Climate = namedtuple("Climate", "top bottom road water woods scrub heights")
CLIMATES = {
    "green": Climate((128, 160, 84), (88, 128, 66), (204, 176, 122), (84, 148, 200),
                     ("pine", "pine", "oak"), ("bush", "bush", "boulder"), "mountain"),
    "dusk": Climate((54, 82, 62), (32, 54, 46), (122, 104, 78), (48, 92, 136),
                    ("pine", "pine", "oak"), ("bush", "bush", "boulder"), "mountain"),
    "gold": Climate((206, 180, 116), (170, 140, 84), (232, 210, 160), (84, 160, 190),
                    ("palm",), ("boulder:brown", "bush:moss"), "mountain:brown"),
    "grey": Climate((178, 190, 202), (122, 138, 152), (216, 206, 184), (120, 170, 210),
                    ("pine", "pine:ice"), ("boulder",), "mountain:iron"),
    "purple": Climate((62, 48, 92), (32, 24, 52), (96, 80, 120), (58, 72, 132),
                      ("snag:night", "pine:night"), ("boulder:night", "boulder:night", "geode:purple"), "rock:night"),
}
BRIDGE = (150, 100, 56), (120, 76, 42)


def winding(places):
    return curve(" ".join(f"{x},{y}" for x, y in places), False)


class Terrain:
    """Rivers come first, then roads and clearings; nothing is planted on these."""

    def __init__(self, picture, climate, seed):
        self.picture, self.climate, self.dice = picture, CLIMATES[climate], random.Random(seed)
        self.shift = self.dice.uniform(0, 100)   # of the patches of wood
        self.taken = Image.new("L", (picture.width, picture.height))
        self.water = Image.new("L", picture.image.size)

    def anywhere(self, margin):   # maps lie side by side, so nothing may be cut by their edges
        return self.dice.uniform(margin, self.picture.width - margin), self.dice.uniform(0, self.picture.height + 20)

    def ground(self):
        picture, zoom = self.picture, self.picture.zoom
        picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), self.climate[:2])
        pen = ImageDraw.Draw(picture.image)
        for _ in range(picture.width * picture.height // 1500):
            x, y = (value * zoom for value in self.anywhere(6))
            soil = picture.image.getpixel((x, min(y, picture.image.height - 1)))[:3]
            color = self.dice.choice((dark, dark, light))(soil, 0.16)
            for lean in -1, 0, 1: pen.line((x + lean * zoom, y, x + 3 * lean * zoom, y - 5 * zoom), color, zoom)
        return self

    def band(self, lines, width):
        mask, zoom = Image.new("L", self.picture.image.size), self.picture.zoom
        for line in lines:
            stroke(ImageDraw.Draw(mask), [(x * zoom, y * zoom) for x, y in line], 255, width * zoom)
            stroke(ImageDraw.Draw(self.taken), line, 255, width + 14)
        return mask

    def river(self, places, width):
        line, water = winding(places), self.climate.water
        self.water = self.band([line], width + 6)
        self.picture.paint(self.water, (dark(self.climate.road),) * 2)
        self.picture.paint(self.band([line], width), (dark(water, 0.12),) * 2)
        self.picture.paint(self.band([line], width * 0.5), (water, water))
        return self

    def roads(self, roads, width, clearings=(), radius=0):
        """A road is a list of places. Clearings are as wide as twice the radius."""
        lines, zoom = [winding(road) for road in roads], self.picture.zoom
        for rim, color in (2, dark(self.climate.road, 0.25)), (0, self.climate.road):
            mask = self.band(lines, width + 2 * rim)
            rx, ry = radius + rim, radius * 0.36 + rim
            for x, y in clearings:
                ImageDraw.Draw(mask).ellipse([v * zoom for v in (x - rx, y - ry, x + rx, y + ry)], 255)
            self.picture.paint(mask, (color, dark(color, 0.1)))
        self.picture.paint(ImageChops.darker(mask, self.water), BRIDGE)
        return self

    def spare(self, places, left, top, right, bottom):
        """Keeps so much room around each place free."""
        for x, y in places: ImageDraw.Draw(self.taken).rectangle((x - left, y - top, x + right, y + bottom), 255)
        return self

    def is_free(self, x, y, side):
        box = x - side * 0.3, y - side * 0.6, x + side * 0.3, y
        return not self.taken.crop([round(value) for value in box]).getbbox()

    def choose(self, x, y, side):
        """Woods and heights come in patches. Gives a motif and its side, or nothing."""
        across, down = x / side + self.shift, y / side
        patch = math.sin(across / 2.1 + 2 * math.sin(down / 1.7)) + math.sin(down / 1.3 + across / 4.3)
        luck = self.dice.random()
        if patch > 0.1: return self.dice.choice(self.climate.woods), side * self.dice.choice((0.85, 1, 1.15))
        if patch < -1.4 and luck < 0.3: return self.climate.heights, side * self.dice.choice((1.3, 1.7))
        return (self.dice.choice(self.climate.scrub), side) if luck < 0.2 else None

    def plant(self, side, density=1):
        """The side is that of a tree."""
        count = int(density * self.picture.width * self.picture.height / side ** 2 * 1.6)
        for x, y in sorted((self.anywhere(side * 0.4) for _ in range(count)), key=lambda place: place[1]):
            name, size = self.choose(x, y, side) or (None, 0)
            is_cut = name == self.climate.heights and not size * 0.65 < x < self.picture.width - size * 0.65
            if name and not is_cut and self.is_free(x, y, size): self.picture.place(name, x, y - size * 0.47, size)
