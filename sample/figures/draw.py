#!/usr/bin/python3 -B
"""draw.py FOLDER: draws every model of the cast into the folder of the assets, with both indexes."""
import os, sys
from collections import namedtuple
from multiprocessing import Pool
from PIL import Image, ImageOps

sys.path.append(os.path.join(os.path.dirname(__file__), ".."))
import cast
from animations import element, png, write, write_index, write_pack
from pieces import compose

SCENE, PANELS = "AvatarModel", "CharacterModel"
FRONT, SIDES = (0,), (2, 6)
LEFT = 2
PANEL_ID = 20000   # so much higher are the ids of the role screen and of windows
PANEL_SIZE, ROLE_SIZE = 1.7, 1.9

# An animation type: which poses it shows, in which facings, for how long each, and on which frames it hits
Motion = namedtuple("Motion", "poses facings time attacks", defaults=(0.1, ()))
# `layers` are those of the figure's drawing that the model shows
Model = namedtuple("Model", "folder id layers motions size", defaults=(1,))

BODY, WEAPON, WHOLE = ("body",), ("weapon",), ("body", "weapon")
STAND = {1: Motion("stand", FRONT, 0.2)}
FIGHT = {2: Motion("walk", SIDES, 0.08), 6: Motion("hurt", SIDES), 10: Motion("ready", SIDES, 0.16)}


def hero_motions(occupation):
    motions = {1: Motion("stand", SIDES, 0.2), 11: Motion("flourish", SIDES, 0.14), **FIGHT}
    for kind, poses in cast.STRIKES[occupation].items():
        thrice = kind == 25 and occupation != 1
        motions[kind] = Motion(poses, SIDES, 0.15 if poses == "beam" else 0.1, (1, 3, 5) if thrice else (3,))
    return motions


def models_of(id):
    if id in cast.HEROES:
        motions = hero_motions(id // 1000 % 10)
        return [Model(SCENE, id, BODY, motions), Model(SCENE, id + 1, WEAPON, motions),
                Model(SCENE, id + PANEL_ID, WHOLE, STAND, ROLE_SIZE),
                Model(PANELS, id + PANEL_ID, BODY, STAND, PANEL_SIZE),
                Model(PANELS, id + PANEL_ID + 1, WEAPON, STAND, PANEL_SIZE)]
    if id in cast.MONSTERS: motions = {**FIGHT, 21: Motion("strike", SIDES, attacks=(3,))}
    elif id in cast.NPCS: motions = {**STAND, 11: Motion("flourish", FRONT, 0.14), 2: FIGHT[2], 10: Motion("stand", SIDES, 0.2)}
    elif id in cast.GATES: motions = {1: Motion("stand", FRONT)}
    else: motions = {10: Motion("ready", FRONT + SIDES, 0.25)}
    return [Model(SCENE, id, WHOLE, motions)]


class Animator:
    """The animator file of one model, and its pictures. A pose is drawn once, however often it is shown."""

    def __init__(self, model, figure, size):
        self.model, self.figure, self.scale = model, figure, size * model.size
        self.pictures, self.frames = {}, {}
        self.feet, self.reach = cast.HANGING.get(model.id, ((0, 0), None))

    def picture(self, pose):
        if pose not in self.frames:
            drawing = self.figure.draw(pose)
            image, x, y = compose([place for layer in self.model.layers for place in getattr(drawing, layer)], self.scale)
            if getattr(pose, "turned", False): image, x = ImageOps.mirror(image), -x - image.width
            name = f"{self.model.id}/{len(self.pictures)}.png"
            self.pictures[name] = png(image.quantize(method=Image.FASTOCTREE) if self.is_small() else image)
            self.frames[pose] = name, x, y, image.width
        return self.frames[pose]

    def is_small(self):   # enough for a palette, which would show in large pictures and in soft light
        return self.scale < 1.5 and self.model.id not in cast.GATES

    def point(self, name, place, mirror):
        x, y = (round(value * self.scale) for value in place)
        return element("point", name, x=self.feet[0] + (-x if mirror else x), y=self.feet[1] + y)

    def animation(self, motion, facing):
        # The boss looks towards the heroes, who come from the left.
        mirror = facing == LEFT or facing in FRONT and self.model.id in cast.BOSSES
        poses, rows = self.figure.poses()[motion.poses], []
        for name, x, y, width in map(self.picture, poses):
            rows.append(element("frame", name, x=self.feet[0] + (-x - width if mirror else x), y=self.feet[1] + y,
                                time=motion.time))
        if "body" in self.model.layers:
            rows += [element("event", "attack", frame=frame) for frame in motion.attacks]
            if motion.attacks: rows.append(self.point("guide", self.figure.draw(poses[3]).tip, mirror))
            else: rows.append(self.point("hurt1", self.figure.chest, mirror))
        return element("animation", rows, direction=facing, mirror=mirror)

    def write(self, assets):
        animators = [element("animator", [self.animation(motion, facing) for facing in motion.facings], type=kind)
                     for kind, motion in self.model.motions.items()]
        is_hero = self.model.id in cast.HEROES or self.model.layers == WEAPON
        measure = lambda length: round(length * (self.model.size if is_hero else self.scale))
        xml = element("avatar", animators, hurtRadius=self.reach or measure(30), bodyHeight=measure(self.figure.height))
        write(assets, f"{self.model.folder}/config/{self.model.id}.xml", xml)
        write_pack(assets, self.model.folder, self.model.id, self.pictures)


def draw_figure(assets, id):
    make, size = cast.EVERYBODY[id]
    figure = make()
    for model in models_of(id): Animator(model, figure, size).write(assets)


def main(assets):
    with Pool(4) as pool: pool.starmap(draw_figure, [(assets, id) for id in cast.EVERYBODY], 1)
    for folder in SCENE, PANELS:
        ids = [model.id for id in cast.EVERYBODY for model in models_of(id) if model.folder == folder]
        write_index(assets, folder, {id: id for id in ids})


if __name__ == "__main__": main(*sys.argv[1:])
