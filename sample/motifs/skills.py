"""The strokes, spells and shots of the three classes. They stay within the square's circle."""
from .drawing import *
from .gear import blade, shaft
from .goods import tome
from .nature import bolt, burst, comet, drop, snowflake, wing


def cleave():
    d = Drawing().solid("-44,22! -10,46 30,36 47,0 32,-36! 30,2 14,26 -12,32", YELLOW)
    return d.put(blade(), -6, -6, 0.8, -45)


def rush():
    d = Drawing().put(bolt(), -14, 0, 0.95, 0)
    for y in 22, -22: d.line(f"10,{y} 38,{y}", WHITE, 3)
    return d.put(blade(), 2, 0, 0.82, -90)


def whirlwind(color="#e0f0f8"):
    d = Drawing()
    for x, y, half in (4, -38, 8), (-3, -24, 16), (-4, -8, 25), (1, 9, 33), (0, 27, 40): d.ball(x, y, half, 11, color)
    return d.spot(0, 29, 28, 5, dark(color, 0.5))


def thrust():
    d = Drawing()
    for x, half in (-6, 38), (14, 30), (32, 20): d.hoop(x - 10, 0, 16, half, "#c8f0e0", 4, -90, 90)
    return d.put(blade(), 0, 0, 0.84, -90)


def thunderclap():
    d = Drawing().put(burst(GOLD), 0, -18, 0.72).pair(bolt(), 30, 14, 0.42, -15)
    return d.put(blade(), 0, 8, 0.7, 180)


def venomed(weapon):
    return Drawing().put(weapon, -4, 4, 0.85, -45).put(drop(VENOM), 28, -6, 0.32).put(drop(VENOM), 10, -28, 0.36)


def venomblade(): return venomed(blade(VENOM))
def venomtips(): return venomed(shaft(VENOM))


def missile(color=PINK):
    d = Drawing().glow(14, 10, 50, color).solid("4,30! -40,-6! -20,-6! -38,-34! -8,-20! -8,-40! 32,-6!", PURPLE)
    return d.disc(15, 11, 22, color).dot(17, 13, 13, WHITE).sparkle(-24, 26, 9)


def frostseal():
    spike = Drawing().block("-9,0 -12,40 0,66 12,40 9,0", ICE).facet("0,66 12,40 9,0 2,0", WHITE)
    return Drawing().hoop(0, -24, 38, 13, WHITE, 4).pair(spike, 16, -26, 0.72, -18).put(spike, 0, -30, 1.14)


def beam():
    d = Drawing().glow(0, 0, 56, ICE).block("-30,8 46,17 46,-17 -30,-8", ICE)
    d.scratch("-30,0 -12,6 -2,-7 12,9 24,-9 34,8 45,0", WHITE, 5)
    return Drawing().put(d.star(-32, 0, 22, WHITE, 8), angle=25)


def ballbolt(color=PURPLE):
    spark = Drawing().scratch("0,28 7,35 -4,39 3,48", YELLOW, 3)
    return Drawing().glow(0, 0, 60, ICE).around(spark, 7).disc(0, 0, 29, color).put(bolt(), size=0.5)


def nova():
    spike = Drawing().block("0,22 8,32 0,50 -8,32", ICE)
    return Drawing().around(spike, 10).put(snowflake(WHITE), size=0.5)


def meteors():
    return Drawing().put(comet(), -18, 22, 0.48, 15).put(comet(), 30, -4, 0.42, 15).put(comet(), -2, -10, 0.74, 15)


def study():
    return Drawing().glow(0, 16, 46, YELLOW).put(tome(PURPLE), 0, -12, 0.85).sparkle(0, 32, 16).sparkle(-24, 26, 8)


def quickshot():
    d = Drawing().line("-34,-4 0,30", WHITE, 2.6).line("-4,-34 30,0", WHITE, 2.6)
    return d.put(shaft(), size=0.92, angle=-45)


def magicarrow():
    d = Drawing().put(burst(PURPLE), 16, 16, 0.62).put(shaft(PINK, PURPLE), size=0.92, angle=-45)
    return d.sparkle(-24, 18, 10).sparkle(16, -28, 8)


def icearrow():
    return Drawing().put(snowflake(), 14, 14, 0.66).put(shaft(WHITE, BLUE), size=0.92, angle=-45)


def fan():
    d = Drawing()
    for angle in 32, -32, 0: d.put(Drawing().put(shaft(), 0, 40, 0.8), 0, -40, angle=angle)
    return d


def eagle():
    return Drawing().pair(wing(GOLD), 26, 2, 0.54, 10).put(shaft(), size=0.85)


def rain():
    d = Drawing()
    for x, y in (-27, 4), (27, 6), (0, -8): d.put(shaft(), x, y, 0.66, 170)
    return d


def sunder():
    half = Drawing().solid("-4,42! 18,37 36,36! 33,-4 19,-28 2,-42! 8,-18! -2,-4! 8,16!", IRON)
    other = Drawing().solid("-4,42! -18,37 -36,36! -33,-4 -19,-28 2,-42! 8,-18! -2,-4! 8,16!", STEEL)
    return Drawing().put(burst(), size=0.7).put(half, 7, 0, 0.9, -10).put(other, -8, 0, 0.9, 10)


def barb():
    d = Drawing().rod("0,-50 0,0", PAPER, 6).block("0,52 20,8 9,14 24,-18 0,-4 -24,-18 -9,14 -20,8", STEEL)
    return Drawing().put(d.line("0,0 0,40", IRON, 2), angle=-45)


def fist(color=SKIN):
    d = Drawing().box(-19, -46, 19, -20, LEATHER).solid("-32,16! 34,16! 32,-10 18,-28! -18,-28! -32,-10", color)
    for x, top in (26, 26), (10, 32), (-7, 34), (-24, 30): d.rod(f"{x},8 {x},{top}", color, 14)
    return d.rod("-30,-4 -20,-8 2,-4", color, 13)


def anchor(color=STEEL):
    d = Drawing().hoop(0, -8, 34, 32, color, 8, 180, 360).rod("0,-40 0,28", color, 8).rod("-19,16 19,16", WOOD, 7)
    return d.hoop(0, 37, 8, 8, color, 5).pair(Drawing().block("36,6 46,-14 24,-10", color))


def lotus(color=PINK):
    petal = Drawing().even("0,62! 15,30 0,0!", color)
    d = Drawing().ball(0, -28, 40, 9, GREEN).pair(petal, 0, -26, 0.8, -66).pair(petal, 0, -26, 0.95, -33)
    return d.put(petal, 0, -26, 1.08)


def bark(color=WOOD):
    d = Drawing().even("0,30 26,30! 27,-16 42,-38! 16,-34 0,-42!", color)
    for x in -15, 0, 15: d.line(f"{x},18 {x + 3},0 {x - 2},-16 {x * 1.3},-30", dark(color, 0.5), 2.4)
    return d.ball(0, 30, 26, 11, PAPER).circle(0, 30, 14, 5, color)
