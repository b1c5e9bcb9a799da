"""What the maps are painted on."""
import random
from PIL import Image, ImageDraw

HEIGHT = 720   # of every map
HORIZON = 310   # where the ground ends, and what stands behind it begins
ZOOM = 2
BLACK, WHITE = (14, 10, 24), (255, 250, 236)


def mix(color, other, share):
    return tuple(round(a + (b - a) * share) for a, b in zip(color, other))


def shade(color, by):
    """Lighter above 0, darker below."""
    return mix(color, WHITE if by > 0 else BLACK, abs(by))


class Canvas:
    """Painted larger than it will be. Places count from the lower left."""

    def __init__(self, width, height, seed):
        self.width, self.height = width, height
        self.image = Image.new("RGBA", (width * ZOOM, height * ZOOM))
        self.pen = ImageDraw.Draw(self.image)
        self.dice = random.Random(seed)
        self.obstacles = []
        self.nearer = 0   # so far before the horizon stands what is being painted

    def any(self, low, high): return self.dice.uniform(low, high)
    def vary(self, color, by=.07): return shade(color, self.any(-by, by))

    def steps(self, start, end, least, most):
        """Places at uneven distances."""
        while start < end:
            yield start
            start += self.any(least, most)

    def _points(self, points): return [(x * ZOOM, (self.height - y + self.nearer) * ZOOM) for x, y in points]
    def _box(self, x, y, width, height): return self._points([(x, y + height), (x + width, y)])

    def shape(self, color, *points): self.pen.polygon(self._points(points), color)
    def line(self, color, width, *points): self.pen.line(self._points(points), color, round(width * ZOOM), "curve")
    def oval(self, color, x, y, rx, ry=None):
        ry = ry or rx
        self.pen.ellipse(self._box(x - rx, y - ry, 2 * rx, 2 * ry), color)

    def box(self, color, x, y, width, height): self.pen.rectangle(self._box(x, y, width, height), color)

    def arch(self, color, x, y, width, height):
        """Round at the top; x is its middle."""
        self.box(color, x - width / 2, y, width, height - width / 2)
        self.pen.pieslice(self._box(x - width / 2, y + height - width, width, width), 180, 360, color)

    def _blend(self, color, mask, x, y, width, height):
        tile = Image.new("RGBA", (round(width * ZOOM), round(height * ZOOM)), color)
        tile.putalpha(mask.resize(tile.size, Image.BILINEAR))
        left, top = (round(place) for place in self._box(x, y, width, height)[0])
        if left < self.image.width and top < self.image.height:
            self.image.alpha_composite(tile, (max(left, 0), max(top, 0)), (max(-left, 0), max(-top, 0)))

    def fade(self, color, x, y, width, height, top, bottom):
        """A veil, with its opacities from 0 to 1."""
        ramp = Image.linear_gradient("L").crop((0, 0, 1, 256))
        self._blend(color, ramp.point(lambda at: 255 * top + (bottom - top) * at), x, y, width, height)

    def glow(self, color, x, y, rx, ry, opacity):
        spot = Image.radial_gradient("L").point(lambda at: 255 * opacity * max(1 - at / 180, 0) ** 1.5)
        self._blend(color, spot, x - rx, y - ry, 2 * rx, 2 * ry)

    def shadow(self, x, y, width):
        """Of something that stands there. Figures are drawn over it, so on the ground nobody may walk behind it."""
        self.glow(BLACK, x, y, width, width / 4.5, .75)
        if self.nearer: self.wall(x - width * .6, x + width * .6, y - 10, HEIGHT)

    def block(self, x, y, rx, ry): self.obstacles.append(lambda a, b: ((x - a) / rx) ** 2 + ((y - b) / ry) ** 2 < 1)
    def wall(self, left, right, low, high):
        low, high = low - self.nearer, high - self.nearer
        self.obstacles.append(lambda x, y: left < x < right and low < y < high)

    def blocks(self, x, y): return any(covers(x, y) for covers in self.obstacles)

    def finished(self): return self.image.reduce(ZOOM)
