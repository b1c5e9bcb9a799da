#!/usr/bin/python3 -BE
"""dress.py ASSETS OUTPUT: makes a second dress for the client, in which all that it measures must follow. What the
server dresses up is in server/Dress.cpp.

Each picture is 15 % larger or smaller, and each word of a text or a record's name a third longer. What fills a page
stays, and so does what the client cuts at known places: digits, the rows of lists, and the frame of dialogs."""
import glob, os, re, shutil, sys, zlib
from PIL import Image

sys.path.append(os.path.join(os.path.dirname(__file__), "pictures"))
from draw import save_sheet

CELLS = "strip", "figures", "broad", "row", "panel", "roomCard", "seam", "chosen"
GRIDS = (   # icons and cards that stand side by side, and what lies on them
    "PublicResource/ItemBox/", "Mall/propitemBox", "RoomCopy/", "CopyActivities/icon", "FrameUnselect.png")
PART = re.compile(r"<key>([^<]+)</key><dict><key>frame</key><string>{{(\d+),(\d+)},{(\d+),(\d+)}}")


STATES = re.compile(r"un|normal|nomral|select(ed)?|disable|press|up|down|\d|\.\w+$", re.I)


def factor(name, size, kind):   # the same for the states of a button, and for pictures that differ by a number
    width, height = map(int, size.split("x"))
    if width >= 400 or height >= 400 or kind in CELLS or name.startswith(GRIDS): return 1
    return 1.15 if zlib.crc32(STATES.sub("", name).encode()) % 2 else 0.85


def stretched(image, factor):
    return image.resize([round(side * factor) for side in image.size], Image.LANCZOS)


def longer(word):   # tours pass over what is added, see app/tour/Dress.h
    length = max(round(len(word[0]) / 3), 1)
    return word[0] + ("战" * -(-length // 2) if len(word[0]) % 5 == 0 else "ế" * length)


def dress(assets, output):
    shutil.rmtree(output, ignore_errors=True)
    shutil.copytree(assets, output, copy_function=os.link)

    def replace(name, save):   # the link, not the file behind it
        path = os.path.join(output, name)
        os.remove(path)
        save(path)

    sheets = {}
    for names in glob.glob(os.path.join(os.path.dirname(__file__), "pictures", "*.txt")):
        for line in open(names, encoding="utf-8"):
            words = line.split("#")[0].split()
            if not words: continue
            sheet, _, name = words[0].rpartition(":")
            change = factor(name, words[1], words[2].partition(":")[0])
            if sheet: sheets.setdefault(sheet, {})[name] = change
            elif change != 1:
                image = stretched(Image.open(os.path.join(assets, name)), change)
                replace(name, lambda path: image.save(path, quality=92))
    for sheet, changes in sheets.items():
        whole, parts = Image.open(os.path.join(assets, sheet + ".png")), {}
        for name, *frame in PART.findall(open(os.path.join(assets, sheet + ".plist"), encoding="utf-8").read()):
            x, y, width, height = map(int, frame)
            parts[name] = stretched(whole.crop((x, y, x + width, y + height)), changes[name])
        for ending in ".png", ".plist": os.remove(os.path.join(output, sheet + ending))
        save_sheet(os.path.join(output, sheet), parts)

    lengthen = lambda text: re.sub(r"(?<![%&\w])[A-Za-z]{2,}", longer, text[0])   # no field or entity
    for file in ["chinese_string.xm", *glob.glob("config/*.xm", root_dir=assets)]:
        words = open(os.path.join(assets, file), encoding="utf-8").read()
        words = re.sub(r'(?<=changeLanguage=")[^"]*|(?<= name=")[^"]*', lengthen, words)
        replace(file, lambda path: open(path, "w", encoding="utf-8").write(words))


dress(*sys.argv[1:])
