"""What grows and lies about on a map. All of it stands on the square's lower edge."""
from .drawing import *
from .goods import crystals, gem
from .nature import flame, rock


def pine(color=MOSS):
    d = Drawing().box(-4, -48, 4, -28, LEATHER)
    for y, half, tint in (-34, 31, color), (-12, 25, light(color, 0.05)), (10, 18, light(color, 0.1)):
        d.even(f"0,{y + 40}! {half * 0.45},{y + 18} {half},{y}! {half / 2},{y + 1}! 0,{y - 4}!", tint)
    return d


def oak(color=GREEN):
    d = Drawing().even("0,0 6,0! 6,-34 13,-48! 0,-47", LEATHER)
    for x, y, radius in (-21, -6, 18), (22, -5, 17), (-12, 19, 20), (13, 21, 19), (0, 0, 20):
        d.disc(x, y, radius, dark(color, 0.15))
    return d.spot(16, 26, 6, 4, light(color, 0.2)).spot(5, 6, 6, 4, light(color, 0.2))


def bush(color=GREEN):
    return Drawing().pair(Drawing().ball(14, -39, 12, 9, dark(color, 0.2))).ball(0, -35, 14, 13, dark(color, 0.1))


def snag(color=IRON):
    d = Drawing().rod("0,-8 -18,6 -22,28", color, 4).rod("-18,6 -32,8", color, 3).rod("0,2 18,16 18,36", color, 4)
    return d.solid("-11,-48! -5,-20 -4,10 -2,42! 5,8 6,-22 12,-48!", color)


def palm(color=GREEN):
    frond = Drawing().solid("0,0! 16,12 32,6 40,-10! 20,0", color)
    d = Drawing().rod("-6,-46 -4,-10 2,22", WOOD, 6)
    return d.pair(frond, 2, 22, 0.8, -25).pair(frond, 2, 22, 0.95, 5).pair(frond, 2, 22, 0.7, 45)


def boulder(color=STONE): return Drawing().put(rock(color), 0, -36, 0.36)
def geode(color=PINK): return Drawing().put(crystals(color), 0, -28, 0.46)


def mountain(color=STONE):
    d = Drawing().block("10,-47 34,4 62,-47", dark(color, 0.12))
    d.block("-60,-47 -30,2 -22,-2 -2,40 18,6 24,4 48,-47", color)
    d.facet("-60,-47 -30,2 -22,-2 -2,40 -6,8 2,-10 -10,-26 -4,-47", dark(color, 0.25))
    return d.facet("-2,40 14,13 6,17 1,8 -6,17 -15,12", light(color, 0.85))


def ship(color=BONE):
    d = Drawing().rod("0,-24 0,44", LEATHER, 3).solid("-20,36! 22,36! 29,12 22,-12! -20,-12! -14,12", color)
    d.block("0,50 16,46 0,41", RED).solid("-44,-12! -24,-22! 26,-22! 48,-14! 28,-42! -32,-42!", WOOD)
    return d.line("-48,-42 -30,-46 -10,-41 10,-46 30,-41 48,-45", WHITE, 3)


def standard(color=RED):
    d = Drawing().solid("0,40! 16,43 32,37 50,40! 41,22! 50,4! 32,1 16,7 0,4!", color).star(20, 23, 10, GOLD)
    return d.rod("0,-46 0,40", WOOD, 5).disc(0, 43, 5, GOLD)


def barrel(color=WOOD):
    d = Drawing().even("0,36 28,36! 36,-5 28,-47! 0,-47", color)
    d.pair(Drawing().line("10,35 13,-5 10,-46", dark(color), 2))
    return d.rod("-33,18 33,18", IRON, 5).rod("-33,-28 33,-28", IRON, 5)


def torch():
    d = Drawing().glow(0, 14, 64, ORANGE).rod("0,-46 0,-10", LEATHER, 7).put(flame(), 0, 16, 0.5)
    return d.block("-14,-4 14,-4 8,-17 -8,-17", IRON)


def ore(color=GOLD):
    d = Drawing().put(rock("#7c7068"), 0, -10, 1).pair(rock("#887c74"), 36, -31, 0.46)
    for x, y, size, angle in (2, 12, 0.34, -15), (-18, -14, 0.28, 30), (16, -20, 0.3, -35):
        d.put(gem(color), x, y, size, angle)
    return d.pair(gem(color), 38, -31, 0.19)
