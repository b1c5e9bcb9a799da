#!/usr/bin/python3 -B
"""stars.py FOLDER: writes the layouts of the twelve star signs into the folder of the assets."""
import math, os, sys

LINE_LENGTH = 100   # of Star/clubDisable.png

# The stars in their order, as a column (0 to 9) and a row (0 to 6, upwards); and the lines, as two stars each
CHAIN = "01 12 23 34 45 56 67 78 89"
SIGNS = {
    "baiyang": ("03 05 26 44 40 50 54 76 95 93", CHAIN),
    "jinniu": ("06 26 24 43 52 41 60 72 84 96", "02 12 23 34 45 56 67 78 89"),
    "shuangzi": ("16 24 22 10 40 70 62 64 76 46", CHAIN),
    "jvxie": ("06 14 33 42 30 50 72 64 85 93", "01 12 23 34 45 56 67 37 78 89"),
    "shizi": ("01 20 50 70 63 43 22 75 86 94", "01 12 23 34 45 56 26 67 78 89"),
    "chunv": ("05 24 26 43 31 10 64 52 71 93", "01 13 23 34 45 67 37 78 48 89"),
    "tianping": ("01 14 35 56 75 84 62 42 80 91", "01 12 23 34 45 56 67 27 78 89"),
    "tianxie": ("96 84 63 51 40 20 01 23 03 15", "01 12 23 34 45 56 78 68 89"),
    "sheshou": ("00 12 05 33 41 54 66 72 84 96", "01 23 35 34 45 56 78 68 58 89"),
    "moxie": ("05 13 31 50 71 83 95 64 44 26", "01 12 23 34 45 56 67 78 18 89"),
    "shuiping": ("03 15 33 45 63 75 93 71 40 11", CHAIN + " 09"),
    "shuangyu": ("06 14 22 30 51 62 73 94 96 75", CHAIN + " 69"),
}


def item(name, x, y, tag, picture, z=1, stretch=1, degrees=0):
    return f"0,{name},0,{x / 960:.4f},{y / 640:.4f},0.5,0.5,{stretch:.3f},1,{z},{tag},{degrees:.1f},Star/{picture}.png,,"


folder = os.path.join(sys.argv[1], "Star")
os.makedirs(folder, exist_ok=True)
for name, (stars, lines) in SIGNS.items():
    places = [(340 + 46 * int(column), 150 + 43 * int(row)) for column, row in stars.split()]
    items = [item("star", *place, tag, "lvDisable") for tag, place in enumerate(places, 1)]
    for tag, ends in enumerate(lines.split(), 12):
        (ax, ay), (bx, by) = (places[int(star)] for star in ends)
        items.append(item("line", (ax + bx) / 2, (ay + by) / 2, tag, "clubDisable", 0,
                          math.hypot(bx - ax, by - ay) / LINE_LENGTH, -math.degrees(math.atan2(by - ay, bx - ax))))
    with open(os.path.join(folder, name + ".t"), "w") as layout:
        layout.write("\n".join([str(len(items)), *items, ""]))
