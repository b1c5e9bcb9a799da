"""The pieces that figures are cut from: outlined, shaded shapes around a joint, with x to the right and y upwards.

A path is its points, "0,0 10,4 12,-8!", through which a smooth line is drawn; a ! makes a point a corner."""
import math
from collections import namedtuple
from functools import lru_cache
from PIL import Image, ImageChops, ImageColor, ImageDraw

INK = "#20141c"
OUTLINE = 1.3
FINE = 4        # so many times larger a piece is drawn,
KEPT = 1.5      # and so many times larger it is kept, to be turned without blurring

Shape = namedtuple("Shape", "kind points color width")
Place = namedtuple("Place", "piece x y angle far", defaults=(0, False))   # far ones lie in the shade


def mix(color, other, part):
    a, b = (ImageColor.getrgb(c) if isinstance(c, str) else c for c in (color, other))
    return tuple(round(x + (y - x) * part) for x, y in zip(a, b))


def dark(color, part=0.3): return mix(color, "#26143c", part)
def light(color, part=0.35): return mix(color, "#fff8e0", part)


def turned(x, y, degrees):   # against the clock
    cos, sin = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    return x * cos - y * sin, x * sin + y * cos


def curve(path, closed):
    knots = [(complex(*map(float, word.rstrip("!").split(","))), word.endswith("!")) for word in path.split()]
    count = len(knots)

    def slope(i):
        if knots[i][1] or not closed and i in (0, count - 1): return 0
        return (knots[(i + 1) % count][0] - knots[i - 1][0]) / 6

    points = []
    for i in range(count if closed else count - 1):
        j = (i + 1) % count
        a, b, c, d = knots[i][0], knots[i][0] + slope(i), knots[j][0] - slope(j), knots[j][0]
        for t in (0, 0.2, 0.4, 0.6, 0.8):
            points.append((1 - t) ** 3 * a + 3 * t * (1 - t) * ((1 - t) * b + t * c) + t ** 3 * d)
    return [(p.real, p.imag) for p in points + ([] if closed else [knots[-1][0]])]


def arc(x, y, rx, ry, start=0, end=360):
    return [(x + rx * math.cos(math.radians(a)), y + ry * math.sin(math.radians(a))) for a in range(start, end + 1, 15)]


class Piece:
    """Later shapes lie on earlier ones. `wide` stretches all of them sideways."""

    def __init__(self, wide=1):
        self.shapes, self.wide = [], wide

    def add(self, kind, points, color, width=0):
        self.shapes.append(Shape(kind, [(x * self.wide, y) for x, y in points], color, width))
        return self

    def solid(self, path, color): return self.add("solid", curve(path, True), color)
    def flat(self, path, color): return self.add("flat", curve(path, True), color)
    def ball(self, x, y, rx, ry, color): return self.add("solid", arc(x, y, rx, ry), color)
    def spot(self, x, y, rx, ry, color): return self.add("flat", arc(x, y, rx, ry), color)
    def glow(self, x, y, radius, color): return self.add("glow", arc(x, y, radius, radius), color, radius)
    def line(self, path, color=INK, width=1.1): return self.add("line", curve(path, False), color, width)

    def rod(self, path, color, width):
        return self.line(path, INK, width + 2 * OUTLINE).line(path, dark(color, 0.15), width).line(
            path, light(color, 0.2), width * 0.35)

    def limb(self, length, upper, lower, color):   # hangs down from its joint
        return self.add("solid", arc(0, 0, upper, upper, 0, 180) + arc(0, -length, lower, lower, 180, 360), color)


def stroke(draw, points, color, width):
    draw.line(points, color, max(round(width), 1))
    for x, y in points if width >= 1 else ():   # round ends
        draw.ellipse((x - width / 2, y - width / 2, x + width / 2 - 1, y + width / 2 - 1), color)


def shade(image, points, color, zoom):
    """The light comes from above and in front."""
    xs, ys = zip(*points)
    left, top = int(min(xs)), int(min(ys))
    size = int(max(xs)) - left + 2, int(max(ys)) - top + 2

    def mask(dx, dy):
        cover = Image.new("L", size)
        ImageDraw.Draw(cover).polygon([(x - left + dx, y - top + dy) for x, y in points], 255)
        return cover

    depth = min(min(size) * 0.24, 6 * zoom)
    whole = mask(0, 0)
    lit = ImageChops.darker(whole, mask(depth, -depth * 0.7))
    image.paste(dark(color), (left, top), whole)
    image.paste(light(color), (left, top), lit)
    image.paste(mix(color, color, 0), (left, top), ImageChops.darker(lit, mask(-depth * 0.3, depth * 0.4)))


def shine(image, points, color, radius):
    (x, y), side = points[0], round(radius * 2)
    light_ = Image.new("RGBA", (side, side), color)
    light_.putalpha(Image.radial_gradient("L").resize((side, side)).point(lambda d: max(180 - d, 0) ** 2 // 140))
    image.alpha_composite(light_, (round(x) - side, round(y - radius)))


@lru_cache(None)
def painted(piece, scale, far):
    """The picture, and where its joint is."""
    if far:
        image, joint = painted(piece, scale, False)
        return ImageChops.multiply(image, Image.new("RGBa", image.size, (186, 180, 200, 255))), joint
    zoom = scale * FINE if scale < 1.5 else scale * FINE / 2
    xs, ys = zip(*(point for shape in piece.shapes for point in shape.points))
    margin = 3 + max(shape.width / 2 for shape in piece.shapes if shape.kind != "glow")
    left, top = min(xs) - margin, max(ys) + margin
    image = Image.new("RGBA", (round((max(xs) + margin - left) * zoom), round((top - min(ys) + margin) * zoom)))
    draw = ImageDraw.Draw(image)
    for kind, points, color, width in piece.shapes:
        points = [((x - left) * zoom, (top - y) * zoom) for x, y in points]
        if kind == "solid":
            stroke(draw, points + points[:1], mix(color, INK, 0.85), 2 * OUTLINE * zoom / max(scale, 1) ** 0.4)
            shade(image, points, color, zoom)
        elif kind == "flat": draw.polygon(points, color)
        elif kind == "line": stroke(draw, points, color, width * zoom)
        else: shine(image, points, color, width * zoom)
    shrink = scale * KEPT / zoom
    size = round(image.width * shrink), round(image.height * shrink)
    return image.convert("RGBa").resize(size, Image.BILINEAR), (-left * scale * KEPT, top * scale * KEPT)


@lru_cache(None)
def posed(piece, scale, angle, far):
    """The turned picture, and its upper left corner as seen from the joint, with y downwards."""
    image, (jx, jy) = painted(piece, scale, far)
    corners = [turned((x - jx) / KEPT, (y - jy) / KEPT, -angle) for x in (0, image.width) for y in (0, image.height)]
    xs, ys = zip(*corners)
    left, top = math.floor(min(xs)), math.floor(min(ys))
    size = math.ceil(max(xs)) - left, math.ceil(max(ys)) - top
    (a, d), (b, e), (c, f) = (turned(x * KEPT, y * KEPT, angle) for x, y in ((1, 0), (0, 1), (left, top)))
    return image.transform(size, Image.AFFINE, (a, b, c + jx, d, e, f + jy), Image.BILINEAR).convert("RGBA"), left, top


def compose(places, scale):
    """The cropped picture of pieces in their places, and its lower left corner as seen from the feet."""
    layers = []
    for piece, x, y, angle, far in places:
        if not piece or not piece.shapes: continue
        image, left, top = posed(piece, scale, round(angle), far)
        layers.append((image, left + round(x * scale), top - round(y * scale)))
    left, top = min(x for _, x, _ in layers), min(y for _, _, y in layers)
    right, bottom = max(x + i.width for i, x, _ in layers), max(y + i.height for i, _, y in layers)
    whole = Image.new("RGBA", (right - left, bottom - top))
    for image, x, y in layers: whole.alpha_composite(image, (x - left, y - top))
    box = whole.getchannel("A").getbbox()
    return whole.crop(box), left + box[0], -(top + box[3])


def jointed(upper, lower, start, end, lengths, bend, far=False):
    """A limb that reaches for a point; `bend` is 1 where its joint points forwards. Also where it really ends."""
    dx, dy = end[0] - start[0], end[1] - start[1]
    first, second = lengths
    reach = max(min(math.hypot(dx, dy), first + second - 0.01), abs(first - second) + 0.01)
    aim = math.degrees(math.atan2(dx, -dy))
    corner = lambda near, other: math.degrees(math.acos((near ** 2 + reach ** 2 - other ** 2) / (2 * near * reach)))
    angles = aim + bend * corner(first, second), aim - bend * corner(second, first)
    middle = moved(start, (0, -first), angles[0])
    places = [Place(upper, *start, angles[0], far), Place(lower, *middle, angles[1], far)]
    return places, moved(middle, (0, -second), angles[1])


def moved(point, offset, angle=0):
    x, y = turned(*offset, angle)
    return point[0] + x, point[1] + y


def spun(places, centre, angle):
    return [place._replace(angle=place.angle + angle, **dict(zip("xy", moved(
        centre, (place.x - centre[0], place.y - centre[1]), angle)))) for place in places]
