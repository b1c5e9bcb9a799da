"""The elements, the sky, and the signs of life and death."""
from .drawing import *


def flame(color=ORANGE):
    tongue = "2,49! 12,22 20,14! 26,28! 36,-10 24,-38 0,-46 -26,-36 -35,-8 -24,20! -17,8! -12,30"
    d = Drawing().solid(tongue, mix(color, RED, 0.6) if color == ORANGE else dark(color, 0.15))
    return d.put(Drawing().flat(tongue, color), 0, -12, 0.68).flat("0,0! 12,-26 0,-41 -12,-26", light(color, 0.75))


def bolt(color=YELLOW):
    return Drawing().glow(0, 0, 54, color).block("-4,48 26,48 9,13 31,13 -18,-49 -5,-6 -28,-6", color)


def snowflake(color=ICE):
    d = Drawing().glow(0, 0, 56, color)
    d.around(Drawing().rod("-12,39 0,27! 12,39", color, 4).rod("0,0 0,46", color, 6), 6)
    return d.star(0, 0, 17, WHITE, 6, 0.6)


def drop(color=BLUE):
    return Drawing().even("0,48! 14,20 31,-14 21,-39 0,-46", color).gleam("19,-10 18,-23 10,-32", 4)


def heart(color=RED):
    return Drawing().even("0,22! 18,39 40,32 43,4 22,-22 0,-43!", color).gleam("20,29 31,25 34,14", 4)


def star(color=GOLD):
    d = Drawing().glow(0, 0, 60, color).star(0, -3, 48, color)
    return d.around(Drawing().facet("0,0 0,40 9,17", light(color, 0.5)), 5)


def stars(color=GOLD):
    d = Drawing()
    places = (-34, -30, 13), (-14, 10, 15), (30, -14, 12), (24, 30, 21)
    d.scratch("-34,-30 -14,10 24,30 30,-14 -14,10", ICE, 2.4)
    for x, y, radius in places: d.star(x, y, radius, color)
    return d


def twinkle(color=ICE):
    d = Drawing().glow(0, 0, 60, color).star(0, 0, 48, color, 4, 0.32).sparkle(0, 0, 28)
    return d.sparkle(30, 30, 11).sparkle(-30, -28, 8)


def burst(color=ORANGE):
    return Drawing().star(0, 0, 49, color, 9, 0.55).flash(0, 0, 32, light(color, 0.5), 9).dot(0, 0, 11, WHITE)


def sun(color=GOLD):
    return Drawing().glow(0, 0, 62, color).star(0, 0, 49, ORANGE, 12, 0.62).disc(0, 0, 26, color).gleam("6,18 16,10")


def moon(color="#fff0a8"):
    d = Drawing().solid("10,44! -24,34 -40,0 -24,-35 12,-43 40,-22! 10,-22 -8,4 -4,28", color)
    return d.sparkle(22, 14, 14, color)


def leaf(color=GREEN):
    d = Drawing().even("0,56! 22,24 27,-8 0,-38", color).rod("0,-56 0,-36", dark(color), 4)
    for y in -26, -8, 10: d.scratch(f"-15,{y + 15} 0,{y} 15,{y + 15}", light(color, 0.5))
    return Drawing().put(d.line("0,-36 0,42", light(color, 0.5), 2.6), angle=-35)


def acorn(color="#d09848"):
    d = Drawing().put(leaf(), 16, 18, 0.66).rod("-12,20 -16,38", LEATHER, 5)
    nut = Drawing().even("0,10 24,8! 22,-22 0,-44!", color).even("0,28 22,22 30,2! 0,-2", LEATHER).gleam("14,-8 11,-22")
    return d.put(nut, -10, -2)


def wind(color="#c8f0e0"):
    d = Drawing().rod("-44,14 0,14 18,22 16,38 2,38 0,30", color, 6).rod("-34,-3 24,-3 42,4 42,18 32,20", color, 6)
    return d.rod("-44,-20 4,-20 20,-27 17,-41 5,-40", color, 6)


def wave(color=BLUE):
    d = Drawing().solid("-46,-36! -36,4 -12,34 20,36 38,14! 18,16 8,0 20,-18 46,-22! 46,-36!", color)
    d.solid("-26,22! -10,37 22,39 40,12! 28,18! 22,11! 14,22! 4,17! -2,27! -14,20!", WHITE)
    return d.line("-26,-26 -18,-2 -6,10", light(color, 0.6), 3)


def rock(color=STONE):
    d = Drawing().block("-44,-34 -38,6 -14,36 20,30 42,0 44,-34", color)
    d.facet("-14,36 20,30 42,0 10,-2 -12,12", light(color))
    return d.scratch("-38,6 -12,12 10,-2 6,-18 14,-33", dark(color, 0.5))


def skull(color=BONE):
    d = Drawing().even("0,44 28,35 39,8 33,-16 21,-22! 19,-42! 0,-44", color)
    d.pair(Drawing().flat("6,2 16,10 28,6 26,-8 12,-10", INK).line("10,-30 10,-42", INK, 2))
    return d.facet("0,-10 6,-22 -6,-22", INK).line("0,-30 0,-43", INK, 2)


def ghost(color=ICE):
    d = Drawing().glow(0, 0, 60, color)
    d.solid("0,44 26,32 33,0 28,-26 40,-44! 14,-36! 2,-46! -10,-34! -30,-42! -33,0 -26,32", color)
    return d.pair(Drawing().spot(12, 13, 6, 9, INK)).spot(0, -10, 5, 7, INK)


def eye(color=BLUE):
    d = Drawing().solid("-48,0! -22,23 0,28 22,23 48,0! 22,-22 0,-26 -22,-22", WHITE)
    return d.disc(0, 1, 21, color).dot(0, 1, 10).dot(7, 9, 4.4, WHITE).line("-47,1 -22,24 0,29 22,24 47,1", INK, 4)


def fang(color=BONE):
    d = Drawing().solid("-22,32! 22,36! 24,0 8,-30 -22,-48! -8,-18 -12,10", color)
    return d.rod("-22,34 22,38", GOLD, 10).gleam("14,20 13,0")


def wing(color=WHITE):
    d = Drawing()
    for tip in "14,-38", "34,-22", "45,2", "47,38": d.solid(f"-34,-22! -22,10 {tip}! -4,-22", color)
    return d.solid("-42,-30! -38,4 -12,26 47,42! 16,14 -8,0 -18,-22", color)


def comet(color=ORANGE):
    d = Drawing().glow(-18, -18, 44, color).solid("-36,-4! 18,44! 10,24! 47,47! 24,10! 44,18! -4,-36!", color)
    d.facet("-30,-8 26,26 -8,-30", light(color, 0.65))
    return d.disc(-21, -21, 20, dark(color, 0.45)).dot(-16, -15, 5, color).dot(-28, -26, 3.4, color)


def wish(color=GOLD):   # a falling star
    d = Drawing()
    for tail in "-10,4 14,32 34,44", "-6,-8 22,14 46,24", "0,-20 24,-6 42,-2": d.rod(tail, ICE, 4)
    return d.put(star(color), -17, -15, 0.7, 15)


def whirl(color=PURPLE):
    arm = Drawing().solid("0,0! -12,18 -2,40 24,42! 8,32 4,16", color)
    return Drawing().glow(0, 0, 62, color).around(arm, 6).disc(0, 0, 10, NIGHT)


def wishtree(color=GREEN):
    d = Drawing().pair(Drawing().rod("0,-24 12,-12 26,-4", WOOD, 5)).even("0,10 6,10! 6,-28 10,-40 20,-47! 0,-45", WOOD)
    for rx, ry, tint in (34, 19, dark(color)), (20, 10, dark(color, 0.12)):
        for x, y in arc(0, 16, rx, ry)[::2]: d.disc(x, y, 12, tint)
    d.pair(Drawing().disc(8, 19, 11, color))
    for x, y in (-32, 8), (30, 10), (-14, 32), (0, 8), (17, 30): d.glow(x, y, 14, YELLOW).star(x, y, 6.5, YELLOW)
    return d
