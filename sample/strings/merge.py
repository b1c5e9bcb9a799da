#!/usr/bin/env python3
"""merge.py OUTPUT TEXTS_H FILE ...: merges the features' texts into the game's string table.

Each line of a file is a number, a blank and the text, in which \\n breaks the line. Every text that the code
knows by name must be there."""
import re, sys
from xml.sax.saxutils import quoteattr

output, header, *files = sys.argv[1:]
texts = {}
for file in files:
    for place, line in enumerate(open(file, encoding="utf-8"), 1):
        number, _, text = line.rstrip("\n").partition(" ")
        if not number.isdigit() or int(number) in texts:
            sys.exit(f"{file}:{place}: error: the line must begin with a number that has no text yet")
        texts[int(number)] = text

for name, number in re.findall(r"(\w+) = (\d+)", open(header).read()):
    if int(number) not in texts:
        sys.exit(f"{header}: error: no file in sample/strings has {number}, the text of Text::{name}")

with open(output, "w", encoding="utf-8") as table:
    table.write("<strings>\n")
    for number, text in sorted(texts.items()):
        table.write(f'<info id="{number}" changeLanguage={quoteattr(text)}/>\n')
    table.write("</strings>\n")
