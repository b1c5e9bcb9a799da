#!/usr/bin/env python3
"""merge.py OUTPUT FOLDER: builds the game's data tables from the files in a folder.

"config/store.xml" becomes the table of that name. Other features add their rows in files of their own, such
as "config/store.arena.xml"."""
import pathlib, sys
from xml.etree import ElementTree

output, folder = map(pathlib.Path, sys.argv[1:])
tables = {}
for file in sorted(folder.rglob("*.xml")):
    try:
        root = ElementTree.parse(file).getroot()
    except ElementTree.ParseError as fault:
        sys.exit(f"{file}:{fault.position[0]}: error: {fault}")
    name = file.relative_to(folder).with_name(file.name.split(".")[0] + ".xm")   # the game drops the last letter
    table = tables.setdefault(name, root)
    if table.tag != root.tag: sys.exit(f"{file}:1: error: this table begins with <{table.tag}>")
    if table is not root: table.extend(root)

for name, table in tables.items():
    (output / name).parent.mkdir(parents=True, exist_ok=True)
    ElementTree.ElementTree(table).write(output / name, "utf-8")
