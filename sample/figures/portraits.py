#!/usr/bin/python3 -B
"""portraits.py FOLDER LIST ...: draws the pictures of the cast that the lists ask for.

Each line of a list is a file name, a size, a model's id and a cut; # begins a comment:

    MonsterHead/20002.png  84x84    20002  medal
    Npc/3.png              260x300  30003  bust

A head, a bust and a whole figure stand free; a medal is a head on a disc, a card a head on a plate. With :left the
figure looks to the left, and with :bronze it is cast in that."""
import os, sys
from functools import lru_cache
from PIL import Image, ImageChops, ImageDraw, ImageOps
import cast
from pieces import compose

# How much of the figure's height is seen, and where in the picture its face is, from the top
CUTS = {"head": (84, 0.54), "medal": (84, 0.54), "card": (84, 0.54), "bust": (156, 0.44), "whole": (236, 0.35)}


@lru_cache(None)
def standing(id):
    figure = cast.EVERYBODY[id][0]()
    poses = figure.poses()
    return figure.draw(poses.get("stand", poses.get("ready"))[0])


def backed(image, cut):
    back = ImageOps.colorize(Image.radial_gradient("L").resize(image.size), "#8c7058", "#1c1418").convert("RGBA")
    back.alpha_composite(image)
    mask = Image.new("L", (image.width * 4, image.height * 4))
    radius = min(mask.size) // 2 - 1 if cut == "medal" else 24
    ImageDraw.Draw(mask).rounded_rectangle((0, 0, mask.width - 1, mask.height - 1), radius, 255)
    back.putalpha(ImageChops.darker(back.getchannel("A"), mask.reduce(4)))
    return back


def portrait(id, width, height, cut):
    (seen, face), drawing = CUTS[cut], standing(id)
    scale = height / seen
    figure, x, y = compose(drawing.body + (drawing.weapon if seen > 100 else []), scale)
    left = round(drawing.head[0] * scale - x - width / 2)
    top = round(figure.height + y - drawing.head[1] * scale - height * face)
    image = figure.crop((left, top, left + width, top + height))
    return backed(image, cut) if cut in ("medal", "card") else image


def bronze(image):
    statue = ImageOps.colorize(image.convert("L"), "#2c180c", "#f0c070", "#a06830").convert("RGBA")
    statue.putalpha(image.getchannel("A"))
    return statue


def main(assets, *lists):
    for names in lists:
        for number, line in enumerate(open(names, encoding="utf-8"), 1):
            words = line.split("#")[0].split()
            if not words: continue
            try:
                name, size, id, cut = words
                cut, *changes = cut.split(":")
                image = portrait(int(id), *map(int, size.split("x")), cut)
            except (ValueError, KeyError, TypeError) as fault:
                sys.exit(f"{names}:{number}: error: can't draw this: {fault!r}")
            path = os.path.join(assets, name)
            os.makedirs(os.path.dirname(path), exist_ok=True)
            for change in changes: image = {"left": ImageOps.mirror, "bronze": bronze}[change](image)
            image.save(path, compress_level=3)


if __name__ == "__main__": main(*sys.argv[1:])
