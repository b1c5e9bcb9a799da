#!/usr/bin/python3 -B
"""merge.py FOLDER FILE ...: builds the game's data tables in the folder of the assets.

"config/store.xml" becomes the table of that name. Other features add their rows in files of their own, such
as "config/store.arena.xml". A row like <data for="1..10" price="{50*n}"/> stands for one with each n."""
import copy, pathlib, re, sys
from xml.etree import ElementTree


def unroll(parent):
    rows = []
    for row in parent:
        unroll(row)
        if "for" not in row.attrib:
            rows.append(row)
            continue
        first, last = map(int, row.attrib.pop("for").split(".."))
        for n in range(first, last + 1):
            rows.append(copy.deepcopy(row))
            for name, value in row.items():
                rows[-1].set(name, re.sub(r"{(.*?)}", lambda formula: str(eval(formula[1], {"n": n})), value))
    parent[:] = rows


home = pathlib.Path(__file__).parent
output, *files = map(pathlib.Path, sys.argv[1:])
tables = {}
for file in sorted(files):
    try:
        root = ElementTree.parse(file).getroot()
    except ElementTree.ParseError as fault:
        sys.exit(f"{file}:{fault.position[0]}: error: {fault}")
    unroll(root)
    name = file.relative_to(home).with_name(file.name.split(".")[0] + ".xm")   # the game drops the last letter
    table = tables.setdefault(name, root)
    if table.tag != root.tag: sys.exit(f"{file}:1: error: this table begins with <{table.tag}>")
    if table is not root: table.extend(root)

for name, table in tables.items():
    (output / name).parent.mkdir(parents=True, exist_ok=True)
    ElementTree.ElementTree(table).write(output / name, "utf-8")
