#!/usr/bin/python3 -B
"""merge.py FOLDER FILE ...: merges the features' texts into the game's string table, in the folder of the assets.

Each line of a .txt file is a number, a blank and the text, in which \\n breaks the line. Every text that one of the
headers knows by name must be there."""
import os, re, sys
from xml.sax.saxutils import quoteattr

folder, *files = sys.argv[1:]
headers = [file for file in files if file.endswith(".h")]
texts, homes = {}, {}
for file in [file for file in files if file not in headers]:
    for place, line in enumerate(open(file, encoding="utf-8"), 1):
        number, _, text = line.rstrip("\n").partition(" ")
        if not number.isdigit(): sys.exit(f"{file}:{place}: error: the line must begin with a number")
        if texts.get(int(number), text) != text: sys.exit(f"{file}:{place}: error: {number} has a text in {homes[int(number)]}")
        texts[int(number)], homes[int(number)] = text, file

unworded = [f"{header}: error: no file in sample/strings has {number}, the text of {name}" for header in headers
            for name, number in re.findall(r"(\w+) = (\d+)", open(header).read()) if int(number) not in texts]
if unworded: sys.exit("\n".join(unworded))

with open(os.path.join(folder, "chinese_string.xm"), "w", encoding="utf-8") as table:
    table.write("<strings>\n")
    for number, text in sorted(texts.items()):
        table.write(f'<info id="{number}" changeLanguage={quoteattr(text)}/>\n')
    table.write("</strings>\n")
