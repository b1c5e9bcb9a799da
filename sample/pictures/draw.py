#!/usr/bin/python3 -B
"""draw.py FOLDER LIST: draws the pictures of a list into the folder of the assets.

Each line of a list is a file name, a size, what it is, and perhaps a caption; # begins a comment:

    shop/buy.png      150x56  button          Buy
    shop/buyDown.png  150x56  button:pressed  Buy
    ItemIcon/7.png    78x78   item:wood       boot

A name like loginView:logo.png is a part of loginView.png, which loginView.plist lists. A sign is the
name of a little drawing in ../motifs, or else a character of the font.

The functions below are what there is; a list x.txt may have more of its own in x.py, which can use these and
import from ../figures. All of it is of one family: dark wood and leather in golden edges."""
import io, math, os, random, sys
from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

sys.path += [os.path.join(os.path.dirname(__file__), folder) for folder in ("..", "../figures", "../maps")]
from motifs import motif
from vista import DUSK, NIGHTFALL, vista

Image.core.set_blocks_max(16)   # fresh memory for every mask costs more than drawing it

FONT = "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf"   # has many symbols
INK, CREAM = (24, 14, 10), (250, 234, 196)

# The colours at the upper and the lower end of a surface
LINE = INK, INK
GOLD, BRIGHT = ((250, 218, 136), (146, 96, 38)), ((255, 246, 206), (236, 180, 78))
DULL = (158, 152, 142), (84, 80, 74)
COLORS = {
    "wood": ((82, 56, 40), (50, 34, 26)), "dark": ((40, 29, 24), (28, 20, 17)),
    "brown": ((136, 62, 40), (72, 28, 20)), "grey": ((104, 100, 95), (60, 57, 54)),
    "red": ((208, 68, 50), (106, 22, 20)), "orange": ((240, 152, 56), (146, 66, 16)),
    "gold": ((246, 210, 104), (158, 102, 30)), "green": ((116, 182, 76), (34, 86, 34)),
    "blue": ((86, 150, 218), (28, 60, 126)), "purple": ((166, 100, 206), (70, 30, 112)),
    "silver": ((244, 246, 250), (140, 146, 160)),
}
BAND = (92, 36, 26), (40, 15, 12)   # under titles, some of which are dim
RAMP = Image.linear_gradient("L").crop((0, 0, 1, 256))
FIBRES = Image.frombytes("L", (6, 170), random.Random(7).randbytes(1020))


def faded(mask, alpha):
    return ImageChops.multiply(mask, Image.new("L", mask.size, alpha))


def is_motif(sign):
    return sign[:1].isascii() and sign[:1].islower()


def behind(sign, color):
    """The surface under a sign: a motif wants a darker one than a character."""
    top, bottom = COLORS[color]
    if not is_motif(sign) or color == "wood": return top, bottom
    return tuple(part * 2 // 3 for part in top), tuple(part * 2 // 3 for part in bottom)


class Picture:
    """Drawn larger than it will be. Places are in final pixels from the upper left."""

    def __init__(self, width, height):
        self.width, self.height = width, height
        self.zoom = 4 if width * height < 10000 else 3 if width * height < 30000 else 2
        self.image = Image.new("RGBA", (width * self.zoom, height * self.zoom))

    def shape(self, name, points, **options):
        """What a function of ImageDraw covers. Its versions round fractions of a pixel differently."""
        mask = Image.new("L", self.image.size)
        options = {key: round(value * self.zoom) for key, value in options.items()}
        getattr(ImageDraw.Draw(mask), name)([int(value * self.zoom) for value in points], fill=255, **options)
        return mask

    def paint(self, mask, surface, alpha=255, grain=0):
        box = alpha and mask.getbbox()
        if not box: return
        mask = mask.crop(box)
        column = 1, mask.height
        top, bottom = (Image.new("RGBA", column, color) for color in surface)
        fill = Image.composite(bottom, top, RAMP.resize(column)).resize(mask.size, Image.NEAREST)
        if grain:   # fibres from left to right
            fill.paste(INK, mask=faded(FIBRES, grain).resize(mask.size, Image.BICUBIC))
        if alpha == 255: return self.image.paste(fill, box, mask)
        fill.putalpha(faded(mask, alpha))
        self.image.alpha_composite(fill, box[:2])

    def plate(self, surface, edge=GOLD, box=None, radius=9, width=2, alpha=255, grain=0):
        """A surface within an edge."""
        left, top, right, bottom = box or (0, 0, self.width, self.height)
        depths = 0, 1, 1 + width, 2 + width
        masks = [
            self.shape("rounded_rectangle", (left + d, top + d, max(right - d - 0.25, left + d),
                                             max(bottom - d - 0.25, top + d)), radius=max(radius - d, 0))
            for d in depths]
        for outer, inner, color in zip(masks, masks[1:], (LINE, edge, LINE)):
            self.paint(ImageChops.subtract(outer, inner), color)
        self.paint(masks[-1], surface, alpha, grain)

    def gloss(self, box, radius, alpha=34):
        self.paint(self.shape("rounded_rectangle", box, radius=radius), (CREAM, CREAM), alpha)

    def disc(self, surface, edge, margin, width=3):
        w, h = self.width, self.height
        self.plate(surface, edge, (margin, margin, w - margin, h - margin), w / 2 - margin, width)
        self.paint(self.shape("chord", (margin + 7, margin + 6, w - margin - 7, h * 0.62), start=0, end=360 / self.zoom),
                   (CREAM, CREAM), 18)

    def write(self, text, color=CREAM, part=0.5, y=0.5):
        """In the middle, as high as that part of the picture, or smaller when it is too long."""
        font = lambda size: ImageFont.truetype(FONT, max(int(size), 1))
        size = self.height * part * self.zoom
        size = min(size, size * self.image.width * 0.84 / max(font(size).getlength(text), 1))
        ImageDraw.Draw(self.image).text(
            (self.image.width / 2, self.image.height * y), text, color, font(size), "mm",
            stroke_width=max(int(size / 13), 1), stroke_fill=INK)

    def place(self, name, x, y, side):
        """A motif, by its middle and the side of its square."""
        image = motif(name, side, self.zoom)
        corner = round(x * self.zoom - image.width / 2), round(y * self.zoom - image.height / 2)
        self.image.alpha_composite(image, corner)

    def show(self, sign, part, y=0.5):
        """In the middle, as high as that part of the picture."""
        if is_motif(sign): self.place(sign, self.width / 2, self.height * y, self.height * part)
        else: self.write(sign, part=part * 0.75, y=y)


def state(variant, color):
    """The surface and the edge of what can be pressed."""
    top, bottom = COLORS[color]
    looks = {"pressed": ((bottom, top), BRIGHT), "disabled": (COLORS["grey"], DULL)}
    return looks.get(variant, ((top, bottom), GOLD))


def button(picture, variant, caption):   # pressed, disabled
    picture.plate(*state(variant, "brown"))
    if variant != "pressed": picture.gloss((5, 5, picture.width - 5, picture.height * 0.45), 5, 14)
    picture.write(caption)


def row(picture, variant, caption):   # pressed, disabled; of a list, without round corners
    picture.plate(*state(variant, "wood"), radius=0, width=1)


def medal(picture, variant, caption):   # a round menu button; one of the colours; a sign, and perhaps a name
    sign, _, name = caption.partition(" ")
    picture.disc(behind(sign, variant or "brown"), GOLD, 5)
    picture.show(sign, 0.63 if is_motif(sign) else 0.74, 0.45 if name else 0.5)
    if name: picture.write(name, BRIGHT[0], 15 / picture.height, 0.86)


def close(picture, variant, caption):   # pressed
    w, h = picture.width, picture.height
    side = min(w, h) - 12
    box = (w - side) / 2, (h - side) / 2, (w + side) / 2, (h + side) / 2
    picture.plate(*state(variant, "red"), box, side / 2, 4)
    picture.write("✕", part=0.42)


def tab(picture, variant, caption):   # selected, disabled
    looks = {"selected": (COLORS["brown"], BRIGHT), "disabled": (LINE, DULL)}
    picture.plate(*looks.get(variant, (COLORS["dark"], GOLD)), (0, 0, picture.width, picture.height + 12), 12)
    picture.write(caption)


def arrow(picture, variant, caption):   # pressed, disabled; the caption is left, or it points to the right
    picture.plate(*state(variant, "brown"), radius=8)
    w, h = picture.width, picture.height
    back, tip = (0.68, 0.34) if caption == "left" else (0.32, 0.66)
    head = picture.shape("polygon", (back * w, 0.26 * h, tip * w, 0.5 * h, back * w, 0.74 * h))
    picture.paint(head, DULL if variant == "disabled" else BRIGHT)


def panel(picture, variant, caption):   # one of the colours; with room for a title and a close button above
    w = picture.width
    picture.plate(COLORS[variant or "wood"], radius=14, width=4, grain=110)
    picture.plate(BAND, GOLD, (9, 9, w - 9, 84), 9, 1)
    picture.write(caption, part=32 / picture.height, y=46 / picture.height)


def screen(picture, variant, caption):   # the same on the whole screen
    panel(picture, variant, caption)
    picture.plate(COLORS["dark"], DULL, (16, 90, picture.width - 16, picture.height - 16), 8, 1, grain=60)


def box(picture, variant, caption):   # one of the colours; lets what is behind it show through
    picture.plate(COLORS[variant or "dark"], GOLD if variant else DULL, radius=6, width=1, alpha=190)
    picture.write(caption)


def card(picture, variant, caption):   # the same, but it hides what is behind it
    picture.plate(COLORS["dark"], DULL, radius=6, width=1)


def slot(picture, variant, caption):   # one of the colours
    picture.plate(COLORS["dark"], COLORS[variant or "grey"], radius=8, width=3)


def edge(picture, variant, caption):   # one of the colours; around something else
    picture.plate(LINE, COLORS[variant], radius=8, width=3, alpha=0)


def icon(picture, variant, caption):   # one of the colours; a sign on a square
    picture.plate(behind(caption, variant or "wood"), DULL, radius=min(8, picture.height / 6), width=1)
    picture.show(caption, 0.8)


def item(picture, variant, caption):   # the same, in the shade where its count is written
    icon(picture, variant, caption)
    w, h = picture.width, picture.height
    shadow = picture.shape("ellipse", (w * 0.36, h * 0.66, w * 1.3, h * 1.2)).filter(ImageFilter.BoxBlur(6 * picture.zoom))
    picture.paint(ImageChops.darker(shadow, picture.shape("rounded_rectangle", (3, 3, w - 3, h - 3), radius=5)), LINE, 170)


def token(picture, variant, caption):   # one of the colours; a sign on a disc
    edge = DULL if variant == "grey" else GOLD
    picture.plate(behind(caption, variant), edge, radius=picture.height / 2, width=2 if picture.height > 36 else 1)
    picture.show(caption, 0.72)


def thing(picture, variant, caption):   # only a motif; small, with room around it
    share = 0.8 if variant == "small" else 0.96
    picture.place(caption, picture.width / 2, picture.height / 2, min(picture.width, picture.height) * share)


def bar(picture, variant, caption):   # one of the colours; without one the empty bar
    if not variant: return picture.plate(COLORS["dark"], radius=5, width=1)
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), COLORS[variant])
    if picture.height > 4: picture.gloss((0, 2, picture.width, picture.height * 0.45), 0)


def rail(picture, variant, caption):   # of a scroll bar; disabled; the caption is top, or it is the middle
    color = LINE if variant == "disabled" else COLORS["dark"]
    top = 0 if caption == "top" else -20
    picture.plate(color, DULL, (2, top, picture.width - 2, picture.height + 20), picture.width / 2, 1)


def lump(picture, variant, caption):   # of a scroll bar; pressed, disabled; the caption is top, bottom or grip
    w, h = picture.width, picture.height
    surface, edge = state(variant, "brown")
    top, bottom = {"top": (0, h + 20), "bottom": (-20, h)}.get(caption, (-20, h + 20))
    picture.plate((surface[0], surface[0]), (edge[1], edge[1]), (1, top, w - 1, bottom), w / 2, 1)
    for y in (0.2, 0.5, 0.8) if caption == "grip" else ():
        picture.paint(picture.shape("rectangle", (6, y * h - 1, w - 7, y * h)), edge)


def digits(picture, variant, caption):   # the ring of a wheel, the 0 on top
    picture.paint(picture.shape("rectangle", (0, 0, picture.width, picture.height)), (CREAM, CREAM))
    for digit in range(10): picture.write(str(digit), COLORS["brown"][0], 0.075, (digit + 0.5) / 10)


def wheels(picture, variant, caption):   # a frame with three windows; the caption is the step between them
    picture.plate(COLORS["wood"], radius=12, width=3, grain=110)
    for x in range(3):
        left, zoom = 16 + x * int(caption), picture.zoom
        picture.image.paste((0, 0, 0, 0), (left * zoom, 15 * zoom, (left + 98) * zoom, 135 * zoom))


def shade(picture, variant, caption):   # makes a flat wheel look round
    w, h = picture.width, picture.height
    for y in range(h): picture.paint(picture.shape("rectangle", (0, y, w, y + 0.9)), LINE, int(abs(2 * y / h - 1) ** 2 * 200))


def glass(picture, variant, caption):   # marks the middle of the wheels
    w, h = picture.width, picture.height
    picture.paint(picture.shape("rectangle", (0, h / 3, w, h * 2 / 3)), (BRIGHT[1], BRIGHT[1]), 40)
    for y in (h / 3, h * 2 / 3): picture.paint(picture.shape("rectangle", (0, y - 1, w, y)), GOLD)


def dot(picture, variant, caption):   # one of the colours
    picture.plate(COLORS[variant or "dark"], radius=picture.height / 2, width=1)


def word(picture, variant, caption):   # one of the colours; only the caption
    picture.write(caption, COLORS[variant or "gold"][0], 0.72)


def strip(picture, variant, caption):   # one of the colours; each character in a cell of the same width
    font = ImageFont.truetype(FONT, int(picture.height * 0.9 * picture.zoom))
    for place, letter in enumerate(caption):
        middle = (place + 0.5) / len(caption) * picture.image.width, picture.image.height / 2
        ImageDraw.Draw(picture.image).text(middle, letter, COLORS[variant or "gold"][0], font, "mm",
                                           stroke_width=picture.zoom * 2, stroke_fill=INK)


def title(picture, variant, caption):   # before two swords
    w, h = picture.width, picture.height
    picture.place("crest", w / 2, h / 2, min(w * 0.72, h * 1.9))
    font = ImageFont.truetype(FONT, int(h * 0.46 * picture.zoom))
    for edge, surface in (8, LINE), (4, GOLD), (1, LINE), (0, BRIGHT):
        letters = Image.new("L", picture.image.size)
        ImageDraw.Draw(letters).text([side / 2 for side in letters.size], caption, 255, font, "mm",
                                     stroke_width=edge * picture.zoom)
        picture.paint(letters, surface)


def scenery(picture, variant, caption):   # night, or it is dusk
    picture.image.paste(vista(*picture.image.size, NIGHTFALL if variant else DUSK))


def save_sheet(path, parts):   # in rows, the highest first
    width = max(1024, *(part.width for part in parts.values()))
    places, x, y, bottom = {}, 0, 0, 0
    for name, part in sorted(parts.items(), key=lambda named: -named[1].height):
        if x + part.width > width: x, y = 0, bottom + 2
        places[name], x, bottom = (x, y), x + part.width + 2, max(bottom, y + part.height)
    sheet, frames = Image.new("RGBA", (width, bottom)), ""
    for name, part in parts.items():
        sheet.paste(part, places[name])
        size = f"{{{part.width},{part.height}}}"
        frames += (f"<key>{name}</key><dict><key>frame</key><string>{{{{%d,%d}},{size}}}</string>" % places[name] +
                   f"<key>sourceSize</key><string>{size}</string></dict>\n")
    sheet.save(path + ".png", compress_level=3)
    with open(path + ".plist", "w") as names:
        names.write(f'<plist version="1.0"><dict><key>frames</key><dict>\n{frames}</dict></dict></plist>\n')


def main(folder, names):
    own = os.path.splitext(names)[0] + ".py"
    if os.path.exists(own):
        exec(compile(open(own, encoding="utf-8").read(), own, "exec"), globals())
    sheets = {}
    for number, line in enumerate(open(names, encoding="utf-8"), 1):
        line = line.split("#")[0].split(None, 3)
        if not line: continue
        try:
            name, size, what, caption = (line + [""])[:4]
            kind, _, variant = what.partition(":")
            picture = Picture(*map(int, size.split("x")))
            globals()[kind](picture, variant, caption.strip())
        except (ValueError, KeyError, TypeError) as fault:
            sys.exit(f"{names}:{number}: error: can't draw this: {fault!r}")
        path = os.path.join(folder, name)
        os.makedirs(os.path.dirname(path), exist_ok=True)
        image = picture.image.resize((picture.width, picture.height), Image.LANCZOS)
        sheet, _, part = name.rpartition(":")
        if sheet:
            sheets.setdefault(sheet, {})[part] = image
        elif name.endswith(".jpg"):
            whole = Image.new("RGB", image.size, INK)   # its corners can't be clear
            whole.paste(image, mask=image)
            data = io.BytesIO()   # saved straight into a file, it may lose its end on a full disk without an error
            whole.save(data, "JPEG", quality=92)
            with open(path, "wb") as file: file.write(data.getvalue())
        else:
            image.save(path, compress_level=3)
    for name, parts in sheets.items(): save_sheet(os.path.join(folder, name), parts)


if __name__ == "__main__": main(*sys.argv[1:])
