#!/usr/bin/python3 -B
"""copy.py FOLDER FILE ...: copies documents and layouts into the folder of the assets. A layout x.txt is stored as x.t."""
import pathlib, shutil, sys

for file in map(pathlib.Path, sys.argv[2:]):
    kind, *name = file.relative_to(pathlib.Path(__file__).parent).parts
    copy = pathlib.Path(sys.argv[1], *name)
    if kind == "layouts": copy = copy.with_suffix(".t")
    copy.parent.mkdir(parents=True, exist_ok=True)
    shutil.copyfile(file, copy)
