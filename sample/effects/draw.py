#!/usr/bin/python3 -B
"""draw.py FOLDER LIST ...: makes the effects of the lists in the folder of the assets: their table, both indexes, the
animation files and the packs. What a line of a list means is told in sample/README.md."""
import os, random, sys
from collections import namedtuple
from multiprocessing import Pool

sys.path.append(os.path.join(os.path.dirname(__file__), ".."))
import drawings
from animations import element, png, write, write_index, write_pack

FIRST_OF_SKILLS = 10000
FOLDERS = "Effect/UI", "Effect/Skill"
FRAME_RATE, FEWEST_FRAMES, MOST_FRAMES = 20, 4, 12

# The words for attributes: their type, what their numbers are called, and what else they say
ATTRIBUTES = {
    "move": (0, ["velocity", "disX", "disY"], {}), "last": (3, ["sustained"], {}), "area": (4, ["spacetime"], {}),
    "fly": (5, [], {"removeowen": True}), "pierce": (5, [], {}), "hit": (6, [], {}),
}
OPTIONS = {"at": [0, 0], "time": [500], "wait": [0], "z": [1], "seed": [0], "loop": None, "emit": None}


class Look(namedtuple("Look", "folder drawing color width height frames seed")):
    """Pictures, which several effects may share."""

    def name(self): return "_".join(map(str, self[1:]))
    def picture(self, index): return f"{self.name()}/{index}.png"

    def draw(self, index):
        frame = drawings.Frame(self.width, self.height, self.color)
        getattr(drawings, self.drawing)(frame, index / self.frames, random.Random(self.seed))
        return png(frame.finish())


class Effect:
    def __init__(self, id, side, drawing, color, size, *words):
        """`side` is -1 for the left one of a pair, which is the mirror image of the right one."""
        self.id, self.side, self.options, self.attributes = id, side, dict(OPTIONS), []
        for word in words: self.read(word)
        frames = min(max(self.options["time"][0] * FRAME_RATE // 1000, FEWEST_FRAMES), MOST_FRAMES)
        self.look = Look(FOLDERS[id >= FIRST_OF_SKILLS], drawing, color, *map(int, size.split("x")), frames,
                         self.options["seed"][0])
        getattr(drawings, drawing), drawings.COLORS[color]   # so that a slip is told with its line

    def read(self, word):
        word, _, delay = word.partition("+")
        name, _, numbers = word.partition("=")
        numbers = [int(number) for number in numbers.split(",") if number]
        if name in OPTIONS:
            self.options[name] = numbers
            return
        kind, names, others = ATTRIBUTES[name]
        values = dict(zip(names, numbers, strict=True))
        if "disX" in values: values["disX"] *= self.side
        self.attributes.append(element("Attribute", type=kind, delay=delay or 0, **values, **others))

    def has(self, option): return self.options[option] is not None

    def definition(self):
        emitter = dict(zip(("time", "spacetime", "radius"), self.options["emit"] or ()))
        return element("Effect", self.attributes, type=2 if emitter else 0, id=self.id, filename=self.id,
                       z=self.options["z"][0], next=0, delay=0, removenext=False,   # no effect follows
                       xml=f"{self.look.folder}/config/{self.look.name()}.xml", loop=self.has("loop"), **emitter)

    def animation(self):
        look, (x, y), (wait,) = self.look, self.options["at"], self.options["wait"]
        width, height = (side * drawings.ENLARGED for side in drawings.picture_size(look.width, look.height))
        time = round(self.options["time"][0] / look.frames / 1000 - 0.002, 3)   # rather a tick less than one more
        frames = [element("frame", time=wait / 1000)] if wait else []
        frames += [element("frame", look.picture(index), time=time) for index in range(look.frames)]
        return element("animation", frames, name=self.id, x=x * self.side - width / 2, y=y - height / 2, mirror=self.side < 0)


def read_lists(lists):
    effects = {}
    for names in lists:
        for number, line in enumerate(open(names, encoding="utf-8"), 1):
            ids, *words = line.split("#")[0].split() or [""]
            try:
                for id, side in zip(reversed(ids.split("/")), (1, -1)) if ids else ():
                    if int(id) in effects: raise ValueError(f"there is an effect {id} already")
                    effects[int(id)] = Effect(int(id), side, *words)
            except (ValueError, KeyError, TypeError, AttributeError) as fault:
                sys.exit(f"{names}:{number}: error: can't make this: {fault!r}")
    return effects.values()


def draw_pack(assets, look):
    """A pack's name tells all about it, so one that is newer than the drawings is still right."""
    path = f"{assets}/{look.folder}/material/{look.name()}.x"
    if os.path.exists(path) and os.path.getmtime(path) > max(map(os.path.getmtime, (drawings.__file__, __file__))): return
    write_pack(assets, look.folder, look.name(), {look.picture(index): look.draw(index) for index in range(look.frames)})


def main(assets, *lists):
    effects, animations = read_lists(lists), {}
    write(assets, "Effect/Effect.xml", element("Effects", [effect.definition() for effect in effects]))
    for effect in effects: animations.setdefault(effect.look, []).append(effect.animation())
    for look, rows in animations.items():
        write(assets, f"{look.folder}/config/{look.name()}.xml", element("animationList", rows))
    for folder in FOLDERS:
        write_index(assets, folder, dict(enumerate(look.name() for look in animations if look.folder == folder)))
    with Pool(4) as pool: pool.starmap(draw_pack, [(assets, look) for look in animations])


if __name__ == "__main__": main(*sys.argv[1:])
