"""Weapons, armour and jewellery."""
from .drawing import *


def blade(color=STEEL):   # a sword that stands upright, and is as long as the square's diagonal
    d = Drawing().rod("0,-50 0,-28", LEATHER, 7).disc(0, -54, 6, GOLD)
    d.block("-8,-26 -10,42 0,62 10,42 8,-26", color).line("0,-20 0,42", dark(color), 2.4)
    return d.even("0,-23 14,-23 23,-18! 17,-31 0,-32", GOLD).disc(0, -27, 4, RED)


def sword(color=STEEL): return Drawing().put(blade(color), angle=-45)
def swords(color=STEEL): return Drawing().pair(blade(color), size=0.95, angle=-42)


def staff(color=ICE):
    d = Drawing().glow(0, 38, 40, color).rod("0,-60 0,18", WOOD, 7).rod("0,-60 0,-54", GOLD, 8)
    d.even("0,24 12,31 15,44 9,59! 22,46 20,26 6,14 0,8!", GOLD).disc(0, 41, 11, color).dot(3, 45, 3, WHITE)
    return Drawing().put(d, angle=-45)


def shaft(head=STEEL, feathers=RED):   # an arrow that points upwards
    d = Drawing().pair(Drawing().block("0,-24 12,-35 12,-54 0,-44", feathers))
    return d.rod("0,-48 0,30", PAPER, 5).block("0,56 15,23 0,29 -15,23", head)


def bow(color=WOOD):
    d = Drawing().scratch("-50,-6 0,-26 50,-6", BONE, 2)
    d.even("0,24 24,20 42,2 51,-3 60,2! 52,-10 39,-5 21,10 0,13", color).pair(Drawing().rod("20,11 23,20", GOLD, 4))
    return Drawing().put(d.put(shaft(), 0, 10, 0.85), -2, -2, angle=-45)


def axe(color=STEEL):
    d = Drawing().rod("0,-56 0,46", WOOD, 7).pair(Drawing().solid("2,34! 16,38 28,50! 38,24 28,-2! 16,12 2,16!", color))
    return Drawing().put(d.ball(0, 25, 6, 12, GOLD), -2, -2, angle=-35)


def shield(color=BLUE):
    outline = "0,48! 20,41 41,40! 38,-4 22,-32 0,-49!"
    return Drawing().even(outline, STEEL).put(Drawing().even(outline, color), size=0.8).gleam("12,30 25,27", 2.4)


def breastplate(color=STEEL):
    d = Drawing().even("0,-20 23,-20! 30,-42! 0,-47", IRON).line("-10,-26 -12,-44", INK, 1.6)
    d.line("10,-26 12,-44", INK, 1.6)
    d.even("0,28 12,33 16,42! 30,36! 30,8 22,-22! 0,-26", color).line("0,24 0,-20", dark(color), 2)
    d.pair(Drawing().solid("23,40! 41,37 50,14! 29,15!", color).rod("30,15 49,14", GOLD, 3))
    return d.rod("-15,41 0,29 15,41", GOLD, 4).rod("-23,-22 0,-26 23,-22", GOLD, 5).disc(0, 8, 6, RED)


def robe(color=BLUE):
    d = Drawing().pair(Drawing().solid("14,40! 30,34 49,-2! 32,-12! 16,14!", color).rod("33,-11 48,-2", GOLD, 4))
    d.even("0,34 12,45! 22,36! 16,6! 30,-44! 0,-47", color).rod("-29,-43 0,-46 29,-43", GOLD, 4)
    return d.pair(Drawing().rod("12,44 0,22", GOLD, 4)).line("0,20 0,-44", GOLD, 3).rod("-16,4 16,4", RED, 6)


def jerkin(color=GREEN):
    d = Drawing().pair(Drawing().block("20,40 36,35 48,10 32,3 22,18", PAPER))
    d.even("0,18! 13,43! 29,38! 26,10 23,-16 30,-40! 12,-46! 0,-34!", color)
    d.pair(Drawing().scratch("-5,14 5,6 -5,-3", PAPER, 2)).pair(Drawing().block("0,19 12,45 24,40 16,24", LEATHER))
    return d.box(-24, -22, 24, -13, LEATHER).box(-6, -24, 6, -11, GOLD)


def helmet(color=STEEL):
    d = Drawing().solid("-4,26! -4,46 18,50 40,38 46,12! 30,28", RED)
    d.even("0,32 24,23 33,-2 33,-36! 10,-47! 0,-44", color)
    d.facet("-25,0 25,0 23,-12 6,-15 6,-45 -6,-45 -6,-15 -23,-12", INK)
    return d.rod("-32,6 0,4 32,6", GOLD, 5).rod("0,31 0,-14", GOLD, 5).gleam("12,22 21,15")


def horned(color=IRON):
    d = Drawing().pair(Drawing().solid("20,14! 36,24 37,49! 49,20 28,-6!", BONE))
    d.even("0,26 22,18 30,-4 30,-36! 12,-47! 0,-36!", color)
    return d.pair(Drawing().facet("4,-12 24,-2 21,-16", YELLOW)).rod("0,25 0,-30", GOLD, 4)


def hat(color=BLUE):
    d = Drawing().ball(0, -25, 49, 15, color)
    d.solid("-27,-20! -16,16 2,44 24,46 40,28! 20,30 18,12 27,-20! 0,-27", color)
    return d.rod("-25,-15 0,-21 25,-15", GOLD, 7).star(0, 9, 9, YELLOW)


def hood(color=GREEN):
    d = Drawing().even("0,-10 28,-14 46,-36! 22,-40 0,-49!", dark(color, 0.15))
    d.even("0,49! 22,34 34,2 24,-22 0,-30!", color).even("0,27! 16,13 21,-6 0,-23!", "#281c28")
    return d.pair(Drawing().spot(8, -1, 4, 2, PAPER)).disc(0, -31, 6, GOLD)


def greaves(color=STEEL):
    leg = Drawing().solid("2,32! 28,32! 33,-6 32,-45! 11,-45! 7,-6", LEATHER)
    leg.solid("9,-10! 33,-10! 32,-40! 22,-45 12,-40!", color).ball(20, -6, 13, 10, color).dot(20, -6, 3, GOLD)
    leg.solid("8,32! 30,32! 35,12! 14,9!", color)
    return Drawing().pair(leg).box(-29, 32, 29, 44, WOOD).box(-7, 30, 7, 46, GOLD)


def belt(color=LEATHER):
    d = Drawing().hoop(0, 8, 41, 17, dark(color), 12, 0, 180)
    d.solid("-47,12! -28,2 0,-1 28,2 47,12! 47,-10! 28,-21 0,-24 -28,-21 -47,-10!", light(color, 0.15))
    d.pair(Drawing().dot(26, -9, 3, GOLD).dot(38, -4, 3, GOLD))
    return d.box(-16, -29, 16, 4, GOLD).box(-8, -21, 8, -4, color).rod("0,-12 14,-12", GOLD, 3)


def gauntlet(color=STEEL):
    d = Drawing().rod("-14,-8 -30,4 -34,16", color, 11)
    for x, top in (20, 32), (9, 41), (-2, 44), (-13, 39): d.rod(f"{x},8 {x * 1.2},{top}", color, 9)
    d.solid("-20,16! 26,14! 22,-8 16,-20! -14,-20! -20,-6", color).rod("-18,15 24,13", IRON, 4)
    return d.block("-16,-18 18,-18 27,-47 -25,-47", LEATHER).rod("-17,-19 19,-19", GOLD, 5).disc(3, -1, 5, RED)


def boot(color=WOOD):
    d = Drawing().solid("-28,34! 8,34! 6,-6 20,-16 40,-22 44,-37! -30,-37! -30,-18 -25,-4", color)
    d.block("-31,-36 45,-36 43,-44 -4,-44 -8,-41 -12,-45 -31,-45", NIGHT).block("-34,45 14,45 12,24 -31,24", PAPER)
    return d.rod("-26,-8 6,-4", LEATHER, 6).box(-13, -12, -3, 0, GOLD).gleam("20,-22 33,-26", 2.4)


def necklace(color=BLUE):
    d = Drawing()
    for x, y in arc(0, 16, 34, 29)[::2]: d.disc(x, y, 6.5, GOLD if y > 0 else BONE)
    return d.even("0,-8! 17,-28 0,-49!", GOLD).even("0,-16! 10,-28 0,-41!", color).sparkle(5, -24, 7)


def ring(color=RED):
    d = Drawing().hoop(0, -14, 28, 27, GOLD, 10).block("-17,22 17,22 11,8 -11,8", GOLD)
    d.block("-12,45 12,45 21,33 10,19 -10,19 -21,33", color).facet("-8,42 8,42 12,33 -12,33", light(color, 0.5))
    return d.sparkle(20, 42, 10)


def pendant(color=GREEN):
    d = Drawing().hoop(0, 36, 9, 10, RED, 4).rod("0,-20 0,-30", RED, 3).even("0,-28 6,-32 11,-49! 0,-47", RED)
    return d.disc(0, 3, 27, GOLD).disc(0, 3, 20, color).box(-5, -2, 5, 8, GOLD).gleam("4,17 13,11")


def charm(color=PURPLE):   # to bear an emblem
    d = Drawing().star(0, 0, 48, LEATHER, 12, 0.84)
    return d.disc(0, 0, 32, dark(color, 0.35)).circle(0, 0, 32, 32, GOLD, 3)


def crown(color=GOLD):
    d = Drawing().ball(0, 0, 30, 22, RED).block("-36,-26 -44,22 -20,-2 0,32 20,-2 44,22 36,-26", color)
    d.pair(Drawing().disc(43, 24, 5, color)).disc(0, 35, 6, color).rod("-35,-27 0,-31 35,-27", color, 10)
    return d.ball(0, -8, 6, 8, RED).pair(Drawing().disc(23, -14, 4, BLUE))


def banner(color=RED):
    d = Drawing().solid("-30,38! -8,42 16,34 44,38! 32,16! 44,-8! 16,-10 -8,-2 -30,-6!", color).star(0, 18, 13, GOLD)
    return d.rod("-32,-47 -32,40", WOOD, 6).disc(-32, 44, 6, GOLD)


def crest(color=RED):   # behind a title: half as high as the square
    d = Drawing().rod("0,-58 0,-45", LEATHER, 2.6).disc(0, -60, 2.6, GOLD)
    d.block("-3,-44 -3.6,50 0,62 3.6,50 3,-44", STEEL).line("0,-40 0,50", IRON, 0.7)
    d.even("0,-42.5 6,-42.5 10,-40! 7.5,-45.5 0,-46", GOLD).disc(0, -44, 1.6, color)
    return Drawing().pair(d, 0, 1.5, angle=-68).put(shield(color), size=0.5)


def target(color=RED):
    d = Drawing().disc(0, 0, 42, color).dot(0, 0, 32, BONE).dot(0, 0, 22, color).dot(0, 0, 12, BONE)
    return d.put(shaft(GOLD, GREEN), 22, 22, 0.62, 135)
