#!/usr/bin/python3
"""paint.py FOLDER TEXT: makes a map's project, walk grid and clips in the folder of the assets.

The text is named after the map, and after the others that look the same, in the line `also`. It lists the layers
with their widths, each followed by what is in it from back to front; # begins a comment:

    also 20102022
    far 1500
        sky 5f9bd6 f3e3c3
    middle 2400
        cobbles 9a8f80
        house 120 260 efdcb4 a5482f

What there is are the functions of landscape.py and buildings.py. Six hexadecimal digits are a colour, and places
count from the lower left. The middle layer is as large as the map; its ground is walkable but for what blocks it.
What stands at the horizon can stand so much nearer, on the ground: `nearer 90 hut 1050 170 b09068`.
With a line `raised 300` the map is so much higher, and all of it lies so much further up."""
import io, pathlib, struct, sys
sys.dont_write_bytecode = True
from PIL import ImageOps
import buildings, landscape
from canvas import HEIGHT, Canvas

CLIP, CELL_WIDTH, CELL_HEIGHT = 2048, 20, 10
NEAREST, FARTHEST = 20, 280   # of the walkable ground
MARGIN = 140   # beside it, where half of the broadest monster has room
LAYERS = {"far": (3, HEIGHT, "jpg"), "middle": (2, HEIGHT, "png"), "front": (1, 130, "png")}
THINGS = vars(landscape) | vars(buildings)


def value(word):
    return tuple(bytes.fromhex(word)) if len(word) == 6 else int(word)


def read(text):
    """The ids of the maps, their layers by name, and how far they are raised."""
    ids, layers, raised = [text.stem], {}, 0
    for place, line in enumerate(text.read_text().splitlines(), 1):
        name, *words = line.partition("#")[0].split() or [None]
        nearer = 0
        if name == "nearer": nearer, name, *words = int(words[0]), *words[1:]
        if name == "also":
            ids += words
        elif name == "raised":
            raised = int(words[0])
        elif name in LAYERS:
            canvas = layers[name] = Canvas(int(words[0]), LAYERS[name][1], seed=text.stem + name)
        elif name in THINGS:
            canvas.nearer = nearer
            THINGS[name](canvas, *map(value, words))
        elif name:
            sys.exit(f"{text}:{place}: error: nobody paints '{name}'")
    return ids, layers, raised


def grid(ground):
    def is_walkable(x, y):
        return MARGIN < x < ground.width - MARGIN and NEAREST < y < FARTHEST and not ground.blocks(x, y)

    rows, columns = (HEIGHT + raised) // CELL_HEIGHT, ground.width // CELL_WIDTH
    header = struct.pack(">xIIBBhh5x", ground.width, HEIGHT + raised, CELL_WIDTH, CELL_HEIGHT, rows, columns)
    return header + bytes(is_walkable((column + .5) * CELL_WIDTH, HEIGHT - (row + .5) * CELL_HEIGHT)
                          for row in range(rows) for column in range(columns))


def project(clips_id, layers):
    lines = [f"<mapWidth>{layers['middle'].width}</mapWidth><mapHeight>{HEIGHT + raised}</mapHeight><id>{clips_id}</id>",
             f"<nodeWidth>{CELL_WIDTH}</nodeWidth><nodeHeight>{CELL_HEIGHT}</nodeHeight>"]
    for name, canvas in layers.items():
        number, height, extension = LAYERS[name]
        lines.append(f'<layer{number} valid="true"><width>{canvas.width}</width><height>{height + raised}</height>'
                     f"<extension>{extension}</extension></layer{number}>")
    return "\n".join(["<mapdata>", *lines, "</mapdata>\n"])


def with_foot(image, height):
    """Goes on below with its own mirror image."""
    whole = image.crop((0, 0, image.width, image.height + height))
    whole.paste(ImageOps.flip(image), (0, image.height))
    return whole


def save_clips(folder, name, canvas):
    number, height, extension = LAYERS[name]
    image = canvas.finished().convert("RGB" if extension == "jpg" else "RGBA")
    if raised: image = with_foot(image, raised)
    (folder / f"layer{number}").mkdir(parents=True, exist_ok=True)
    for column, left in enumerate(range(0, canvas.width, CLIP)):
        clip = image.crop((left, 0, min(left + CLIP, canvas.width), height + raised))
        data = io.BytesIO()   # saved straight into a file, a JPEG may lose its end on a full disk without an error
        clip.save(data, "JPEG" if extension == "jpg" else "PNG", quality=88, compress_level=4)
        (folder / f"layer{number}/0_{column}.{extension}").write_bytes(data.getvalue())


maps, text = pathlib.Path(sys.argv[1]) / "map", pathlib.Path(sys.argv[2])
ids, layers, raised = read(text)
for name, canvas in layers.items(): save_clips(maps / ids[0] / "clip", name, canvas)
for id in ids:
    (maps / id).mkdir(exist_ok=True)
    (maps / id / f"{id}.smap").write_bytes(grid(layers["middle"]))
    (maps / id / f"{id}.mapproject").write_text(project(ids[0], layers))
