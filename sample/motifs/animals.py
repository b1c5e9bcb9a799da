"""The star signs, and other creatures. Most are a head from the front."""
from .drawing import *

FUR = "#c08c54"


def eyes(x, y):
    return Drawing().pair(Drawing().spot(x, y, 3.6, 4.6, INK).dot(x + 1, y + 1.6, 1.3, WHITE))


def muzzled(color):   # the long head of whatever grazes
    d = Drawing().even("0,24 18,20 22,-2 14,-28 10,-42 0,-45", color).put(eyes(11, -2))
    return d.ball(0, -34, 12, 10, light(color, 0.45)).pair(Drawing().spot(5, -34, 2, 3, INK))


def ear(color): return Drawing().solid("16,12! 30,16 42,6! 28,0", color)


def ram(color=BONE):
    d = muzzled(color).pair(Drawing().rod("12,24 28,35 43,20 40,-2 28,-2 29,10", GOLD, 11))
    return d.pair(Drawing().disc(9, 22, 8, WHITE)).disc(0, 26, 9, WHITE)


def bull(color="#94583c"):
    d = Drawing().pair(Drawing().solid("14,24! 34,28 38,48! 48,24 20,10!", BONE).put(ear(color), 4, -6))
    d.even("0,26 22,22 27,-2 19,-26 0,-32", color).put(eyes(13, 2)).ball(0, -25, 21, 14, SKIN)
    return d.pair(Drawing().spot(9, -23, 3, 4, INK)).hoop(0, -38, 8, 9, GOLD, 3, 150, 390)


def goat(color="#d8d0c8"):
    d = Drawing().pair(Drawing().solid("3,20! 12,42 36,46! 22,36 17,16!", WOOD).put(ear(color)))
    return d.even("0,-26 8,-30 0,-52!", WHITE).put(muzzled(color), 0, 4, 0.88)


def stag(color=FUR):
    antler = Drawing().rod("20,28 16,46", PAPER, 4).rod("31,33 46,30", PAPER, 4).rod("8,10 20,28 34,35 38,47", PAPER, 5)
    return Drawing().pair(antler).pair(ear(color), 0, -6, 0.9).put(muzzled(color), 0, -8, 0.86)


def horse(color=FUR):
    d = Drawing().solid("4,38! -22,32 -40,4 -44,-40! -20,-30", LEATHER)
    d.solid("-32,-44! -28,0 -10,28! -6,47! 4,32! 18,24 44,-6 38,-18 24,-14 8,-6! 10,-24 20,-44!", color)
    return d.dot(13, 14, 3.4).dot(37, -7, 2).scratch("30,8 22,-12 -2,10 0,28", RED, 2.6)


def lion(color=GOLD):
    d = Drawing().star(0, 0, 49, "#b85c24", 14, 0.8).pair(Drawing().disc(21, 24, 8, color))
    d.even("0,28 22,20 27,-4 14,-28 0,-33", color).put(eyes(12, 6)).pair(Drawing().ball(7, -17, 9, 7, PAPER))
    return d.facet("-8,-6 8,-6 0,-15", INK)


def owl(color=FUR):
    d = Drawing().even("0,34 16,35 33,47! 34,20 36,-14 20,-40 0,-45", color).spot(0, -22, 19, 19, PAPER)
    d.pair(Drawing().disc(15, 14, 14, YELLOW).dot(15, 14, 6).scratch("3,-18 8,-24 13,-18", color))
    return d.block("-5,4 5,4 0,-9", ORANGE)


def hare(color=BONE):
    d = Drawing().pair(Drawing().solid("4,0! 6,30 20,49! 27,26 18,-2!", color).flat("12,6! 13,26 19,38! 20,22", PINK))
    d.ball(0, -20, 29, 25, color)
    return d.put(eyes(13, -15)).facet("-5,-26 5,-26 0,-32", PINK).scratch("-7,-37 0,-32 7,-37")


def bear(color="#8c5c3c"):
    d = Drawing().pair(Drawing().disc(30, 29, 13, color).dot(30, 29, 6, FUR)).ball(0, -4, 41, 37, color)
    return d.put(eyes(17, 5)).ball(0, -19, 18, 15, FUR).spot(0, -13, 8, 5, INK).scratch("-8,-26 0,-21 8,-26")


def crab(color=RED):
    side = Drawing()
    for leg in "20,-12 40,-12 47,-22", "20,-18 36,-24 40,-35", "16,-22 26,-32 26,-42": side.rod(leg, color, 4)
    side.rod("20,-4 34,6 33,16", color, 6).solid("32,12 19,24 22,44! 31,28! 40,44! 46,24", color)
    side.rod("8,0 9,12", color, 3).disc(9, 13, 5, WHITE).dot(9, 13, 2.4)
    return Drawing().pair(side).ball(0, -13, 29, 18, color).line("-8,-14 0,-18 8,-14", INK, 2)


def scorpion(color=ORANGE):
    d = Drawing()
    for x in -14, -2, 10: d.rod(f"{x},-22 {x - 8},-32 {x - 6},-43", color, 3.4)
    d.block("2,42 22,22 0,28", BONE)
    for x, y, radius in (-2, 36, 8), (-16, 38, 8), (-29, 29, 8), (-36, 15, 9), (-34, 0, 10), (-24, -12, 12):
        d.disc(x, y, radius, color)
    claw = Drawing().rod("-16,-4 0,0", color, 5).solid("-4,0 4,11 20,9! 8,1! 20,-6! 4,-9", color)
    return d.put(claw, 26, 4, angle=35).ball(-2, -18, 21, 13, color).put(claw, 29, -26, angle=-5).dot(11, -14, 2.6)


def fish(color=ICE):
    d = Drawing().block("-22,0 -46,17 -40,0 -46,-17", dark(color, 0.15)).block("-8,12 -4,26 14,14", dark(color, 0.15))
    d.solid("-30,0! -2,17 26,14 44,0! 26,-14 -2,-16", color)
    return d.dot(29, 3, 3).line("19,11 15,0 19,-11", dark(color), 2)


def fishes(): return Drawing().put(fish(), 0, 21, 0.9).put(fish(ORANGE), 0, -21, 0.9, 180)


def bust(cloth=BLUE, hair=LEATHER):
    d = Drawing().even("0,-8 22,-14 34,-44! 0,-46", cloth).disc(0, 15, 26, SKIN).put(eyes(10, 10))
    d.solid("-27,10! -25,34 0,46 25,34 27,10! 16,26! 6,21! -4,28! -16,22!", hair)
    return d.line("-6,-1 0,-4 6,-1", "#a04838", 2)


def twins(): return Drawing().pair(bust(BLUE, GOLD), 22, 0, 0.78)
def friends(): return Drawing().put(bust(RED, GOLD), 21, 6, 0.78).put(bust(), -18, -4, 0.86)


def maiden(color=GOLD):
    d = Drawing().even("0,46 28,34 34,0 42,-32! 0,-26", color).put(bust(WHITE, color), size=0.94)
    return d.star(19, 32, 11, PINK, 5, 0.7).dot(19, 32, 3, YELLOW)


def jug(color=ORANGE):
    d = Drawing().hoop(18, 14, 14, 14, color, 5).even("0,38 15,38! 10,22 26,-2 20,-28 12,-36! 0,-36", color)
    d.scratch("-22,-2 -14,5 -7,-2 0,5 7,-2 14,5 22,-2", PAPER, 3)
    return Drawing().rod("-24,20 -37,2 -34,-22 -38,-40", ICE, 9).put(d, 10, 6, 0.95, 62)


def demon(color=RED):
    d = Drawing().pair(Drawing().solid("10,26! 28,34 30,50! 42,28 26,10!", BONE).block("26,6 47,10 28,-14", color))
    d.even("0,32 24,24 32,-2 22,-30 0,-47!", color).flat("-19,-17! 0,-21 19,-17! 0,-35", INK)
    side = Drawing().block("5,-2 24,10 21,-5", YELLOW).dot(15, 0, 2.4).facet("7,-19 15,-17 11,-30", WHITE)
    return d.pair(side)


def dragon(color=GOLD):
    d = Drawing().solid("-6,26! -22,42 -42,44! -26,32 -20,16!", BONE)
    d.block("-20,22 -42,16 -30,6 -46,-6 -30,-12 -40,-30 -20,-26", ORANGE)
    d.solid("-26,-42! -28,0 -14,28 8,30 22,20 44,18! 45,4! 12,0! 36,-14! 28,-22! 0,-14! 2,-28 10,-44!", color)
    d.facet("20,2 24,-5 28,3", WHITE)
    return d.facet("32,3 36,-4 40,4", WHITE).block("-2,20 12,16 2,11", RED).dot(38, 13, 2)
