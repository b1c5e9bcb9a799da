"""What motifs are made of: the outlined, shaded shapes of the figures, and other motifs.

A motif fills the square from -50 to 50, with y upwards. `pieces.py` tells how a path is written."""
from PIL import Image, ImageDraw
from pieces import INK, Piece, Shape, arc, curve, dark, light, mix, shade, shine, stroke, turned

RED, ORANGE, GOLD, GREEN, BLUE, PURPLE = "#dc4038", "#f08c2c", "#f2c044", "#5cb448", "#4488e0", "#a05cd8"
STEEL, IRON, STONE, WOOD, LEATHER = "#ccd6e4", "#747c90", "#a8a29c", "#a06434", "#84502c"
PAPER, BONE, SKIN, ICE, PINK = "#f4e4b8", "#f0e8d4", "#f6c8a0", "#98e0f8", "#f088b0"
WHITE, YELLOW, NIGHT, VENOM, MOSS = "#fffcf0", "#ffe860", "#483c68", "#98e038", "#3c7c48"

# As the lists call them
TINTS = {"red": RED, "orange": ORANGE, "gold": GOLD, "green": GREEN, "blue": BLUE, "purple": PURPLE, "silver": STEEL,
         "iron": IRON, "grey": STONE, "brown": WOOD, "ice": ICE, "pink": PINK, "night": NIGHT, "venom": VENOM,
         "moss": MOSS}


def corners(path):
    return [tuple(map(float, word.split(","))) for word in path.split()]


def mirrored(path):
    return " ".join(word[1:] if word.startswith("-") else "-" + word for word in reversed(path.split()))


def rays(x, y, radius, count, waist):
    reaches = [radius, radius * waist] * count
    points = (turned(0, reach, 180 * step / count) for step, reach in enumerate(reaches))
    return [(x + dx, y + dy) for dx, dy in points]


class Drawing(Piece):
    """Solids and rods have an outline, which is as thick in a small part as in a large one."""

    def block(self, path, color): return self.add("solid", corners(path), color)
    def facet(self, path, color): return self.add("flat", corners(path), color)
    def scratch(self, path, color=INK, width=2): return self.add("line", corners(path), color, width)
    def rod(self, path, color, width): return self.add("rod", curve(path, False), color, width)
    def gleam(self, path, width=3): return self.line(path, WHITE, width)
    def glow(self, x, y, radius, color): return self.add("glow", [(x, y)], color, radius)
    def disc(self, x, y, radius, color): return self.ball(x, y, radius, radius, color)
    def dot(self, x, y, radius, color=INK): return self.spot(x, y, radius, radius, color)
    def sparkle(self, x, y, radius, color=WHITE): return self.flash(x, y, radius, color, 4, 0.26)

    def star(self, x, y, radius, color, count=5, waist=0.5):
        return self.add("solid", rays(x, y, radius, count, waist), color)

    def flash(self, x, y, radius, color, count=8, waist=0.5):
        return self.add("flat", rays(x, y, radius, count, waist), color)

    def box(self, left, bottom, right, top, color):
        return self.add("solid", [(left, bottom), (left, top), (right, top), (right, bottom)], color)

    def patch(self, left, bottom, right, top, color):   # a box without outline and shade
        return self.add("flat", [(left, bottom), (left, top), (right, top), (right, bottom)], color)

    def arch(self, x, bottom, half, top, color):
        bow = arc(x, top - half, half, half, 0, 180)
        return self.add("solid", [(x + half, bottom), *bow, (x - half, bottom)], color)

    def hoop(self, x, y, rx, ry, color, width, start=0, end=360):
        return self.add("rod", arc(x, y, rx, ry, start, end), color, width)

    def circle(self, x, y, rx, ry, color, width=2):
        return self.add("line", arc(x, y, rx, ry), color, width)

    def even(self, half, color):
        """A solid of which the path is the right half, from the axis to the axis."""
        between = half.split(None, 1)[1].rsplit(None, 1)[0]
        return self.solid(f"{half} {mirrored(between)}", color)

    def put(self, other, x=0, y=0, size=1, angle=0, mirror=False):
        for kind, points, color, width in other.shapes:
            points = (turned((-px if mirror else px) * size, py * size, angle) for px, py in points)
            self.shapes.append(Shape(kind, [(x + px, y + py) for px, py in points], color, width * size))
        return self

    def pair(self, right, x=0, y=0, size=1, angle=0):
        return self.put(right, -x, y, size, -angle, mirror=True).put(right, x, y, size, angle)

    def around(self, spoke, count):
        for step in range(count): self.put(spoke, angle=360 * step / count)
        return self

    def image(self, size, origin, scale, outline):
        """Its point 0,0 lies at the origin, and a unit takes `scale` pixels."""
        image = Image.new("RGBA", size)
        pen = ImageDraw.Draw(image)
        for kind, points, color, width in self.shapes:
            points = [(origin[0] + x * scale, origin[1] - y * scale) for x, y in points]
            width *= scale
            if kind == "solid":
                stroke(pen, points + points[:1], mix(color, INK, 0.88), 2 * outline)
                shade(image, points, color, scale)
            elif kind == "rod":
                stroke(pen, points, mix(color, INK, 0.88), width + 2 * outline)
                stroke(pen, points, dark(color, 0.12), width)
                stroke(pen, points, light(color, 0.25), width * 0.4)
            elif kind == "flat": pen.polygon(points, color)
            elif kind == "line": stroke(pen, points, color, width)
            else: shine(image, [(points[0][0] + width, points[0][1])], color, width)
        return image
