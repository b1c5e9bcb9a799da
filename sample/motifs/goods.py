"""What lies in a bag or a purse."""
from .drawing import *


def flask(color=RED):
    d = Drawing().even("0,34 10,34! 10,16! 30,0 32,-28 0,-46", "#d8e8f0")
    d.flat("-28,-4! 28,-4! 27,-27 0,-42 -27,-27", color).flat("-28,-12! -8,-32 20,-34! 0,-42 -26,-28", dark(color))
    return d.box(-12, 32, 12, 45, WOOD).gleam("20,-10 19,-22", 4)


def bread(color="#dc9c4c"):
    d = Drawing().solid("-48,-8 -34,18 0,26 34,18 48,-8 30,-22 -30,-22", color)
    for x in -22, 0, 22: d.flat(f"{x - 8},-3! {x - 3},12 {x + 8},20! {x + 4},6", PAPER)
    return Drawing().put(d, angle=22)


def oilstone(color=STONE):
    d = Drawing().block("-47,-12 -47,-26 -22,-39 47,4 47,18", WOOD)
    d.block("-42,0 -42,-16 -21,-27 42,11 42,27 21,37", dark(color, 0.15))
    d.facet("-42,0 -21,-10 42,27 21,37", light(color, 0.3)).facet("-42,0 -42,-16 -21,-27 -21,-10", dark(color, 0.4))
    return d.scratch("-22,1 8,19", light(color, 0.7)).scratch("-4,7 22,23", light(color, 0.7)).sparkle(-14, 30, 14)


def marble(color=ORANGE):
    d = Drawing().glow(0, 0, 62, color).disc(0, 0, 36, color)
    d.flat("0,35! 18,18 0,0 -18,-18 0,-35! -25,-25 -35,0 -25,25", PURPLE)
    return d.dot(0, 18, 6, color).dot(0, -18, 6, PURPLE).gleam("17,26 27,14")


def chip(color=RED):
    d = Drawing().block("-24,-14 -16,18 8,28 26,4 14,-24 -6,-26", color)
    d.facet("-16,18 8,28 10,6 -6,0", light(color, 0.5))
    return d.facet("-6,0 10,6 14,-24 -6,-26 -24,-14", dark(color, 0.22)).sparkle(12, 18, 7)


def gem(color=RED):
    d = Drawing().block("-16,36 16,36 30,20 30,-20 16,-36 -16,-36 -30,-20 -30,20", color)
    d.facet("-16,36 16,36 30,20 16,13 9,21 -9,21", light(color, 0.55))
    d.facet("-30,20 -30,-20 -16,-36 16,-36 9,-21 -9,-21 -16,-13 -16,13", dark(color))
    return d.facet("-9,21 9,21 16,13 16,-13 9,-21 -9,-21 -16,-13 -16,13", light(color, 0.18)).sparkle(15, 22, 10)


def jewel(color=RED):
    d = Drawing().glow(0, 0, 62, color).block("-26,34 26,34 46,10 0,-44 -46,10", color)
    d.facet("-26,34 26,34 46,10 -46,10", light(color, 0.3)).facet("0,34 18,10 -18,10", light(color, 0.65))
    d.facet("26,34 46,10 18,10", light(color, 0.55)).facet("-26,34 -46,10 -18,10", color)
    d.facet("-46,10 -18,10 0,-44", dark(color, 0.35)).facet("-18,10 18,10 0,-44", light(color, 0.12))
    return d.sparkle(28, 32, 15).sparkle(-30, -24, 9)


def jewels(color=RED):
    return Drawing().put(gem(BLUE), -24, 14, 0.7, 18).put(gem(GREEN), 25, 16, 0.66, -18).put(jewel(color), 0, -14, 0.76)


def crystals(color=BLUE):
    spike = Drawing().block("-9,0 -13,52 0,72 13,52 9,0", color).facet("0,72 13,52 9,0 2,0 3,50", light(color, 0.5))
    d = Drawing().glow(0, 0, 60, color).pair(spike, 10, -36, 0.8, -30).put(spike, 0, -38, 1.18)
    return d.solid("-32,-44! -22,-30 0,-28 24,-31 32,-44!", IRON).sparkle(22, 34, 11)


def drill(color=ICE):
    d = Drawing().rod("0,16 0,52", WOOD, 15).box(-17, 4, 17, 18, GOLD).block("-15,4 15,4 18,-12 0,-58 -18,-12", color)
    d.facet("0,2 14,2 17,-12 0,-56", light(color, 0.6)).scratch("-17,-12 17,-12", dark(color), 1.6)
    return Drawing().put(d, angle=-45).sparkle(-34, -12, 11)


def ingot(color=IRON):
    d = Drawing().block("-47,-12 -38,12 18,32 39,22 47,-2 -18,-30", color)
    d.facet("-38,12 18,32 39,22 -18,-2", light(color, 0.45)).facet("-47,-12 -38,12 -18,-2 -18,-30", dark(color))
    return d.flash(14, -2, 11, YELLOW, 5).sparkle(-16, 34, 12).sparkle(34, -28, 8)


def dragonscale(color=RED):
    outline = "0,36 18,44! 36,22 28,-18 0,-48!"
    d = Drawing().even(outline, color).put(Drawing().even(outline, light(color, 0.15)), 0, 10, 0.62)
    return d.line("0,30 0,-42", GOLD, 3).gleam("27,20 24,-6")


def feather(color=BONE):
    d = Drawing().solid("0,-34! -17,-14 -20,6! -10,2! -19,22 0,60! 19,30 20,12! 10,8! 19,0! 14,-18", color)
    return Drawing().put(d.rod("0,-58 0,-30", PAPER, 3).line("0,-30 0,42", light(color, 0.7), 2.6), angle=-40)


def phoenix():
    d = Drawing().glow(4, 4, 60, ORANGE).put(feather(RED))
    d.flat("-16,-20! -12,6 20,26! 10,-4", ORANGE)
    return d.flat("-16,-20! -8,-2 8,10! 0,-10", YELLOW).sparkle(-26, 28, 9, YELLOW)


def coin(color=GOLD):
    return Drawing().disc(0, 0, 44, color).dot(0, 0, 34, dark(color, 0.22)).gleam("14,36 29,26", 2.6)


def minted(color, face): return coin(color).flash(0, 0, 27, face, 5)
def gold(): return minted(GOLD, light(GOLD, 0.6))
def silver(): return minted(STEEL, WHITE)
def bound(): return minted(PURPLE, GOLD)
def laier(): return coin("#d88448").box(-13, -13, 13, 13, NIGHT).around(Drawing().dot(0, 24, 4.4, PAPER), 4)


def stack(color, count):
    d = Drawing()
    for level in range(count):
        d.ball(0, 9 * level - 3, 21, 9, dark(color, 0.2)).spot(0, 9 * level, 20, 7, light(color, 0.25))
    return d


def coins(color=GOLD):
    d = Drawing().put(stack(color, 6), 4, -10).put(stack(color, 3), -25, -26)
    return d.put(minted(color, light(color, 0.6)), 22, -20, 0.54).sparkle(32, 32, 11)


def hoard(color=GOLD):
    d = Drawing().glow(0, 0, 64, color)
    for x, y, count in (0, -6, 7), (-30, -16, 5), (30, -16, 4), (-16, -34, 3), (18, -37, 2):
        d.put(stack(color, count), x, y, 0.85)
    return d.sparkle(32, 34, 12).sparkle(-34, 36, 8)


def purse(color=WOOD, money=GOLD):
    d = Drawing().even("0,38 10,44 22,42! 11,22! 34,0 38,-30 0,-45", color).rod("-13,22 13,22", GOLD, 5)
    return d.disc(0, -13, 17, money).flash(0, -13, 11, dark(money), 5)


def dust(color=GOLD):
    d = Drawing().glow(0, 0, 56, color).even("0,24 12,14 26,-6 38,-16! 0,-24", color)
    d.even("0,-18 44,-12! 32,-34 0,-41", WOOD)
    for x, y in (-10, 0), (6, 8), (14, -8), (-20, -10), (0, -9): d.dot(x, y, 1.8, WHITE)
    return d.sparkle(26, 28, 13).sparkle(-26, 22, 9).sparkle(-4, 40, 7)


def horn(color=BONE):
    d = Drawing().line("-32,-8 -8,28 24,18", RED, 3.4)
    d.solid("-46,10! -26,-12 2,-10 16,22! 46,6! 26,-30 -8,-38 -36,-22 -50,6!", color)
    d.rod("-24,-13 -30,-26", WOOD, 5).rod("4,-9 18,-33", WOOD, 5)
    return d.put(Drawing().ball(0, 0, 19, 9, GOLD).spot(0, 0, 13, 5, INK), 31, 15, angle=-28)


def ink(color=BLUE):
    d = Drawing().put(feather(), 18, 18, 0.72, 14).even("0,4 12,4! 12,-4! 30,-14 32,-44! 0,-45", dark(color, 0.2))
    return d.box(-15, 0, 15, 8, GOLD).box(-15, -36, 15, -18, PAPER).dot(0, -27, 5, color).gleam("24,-18 26,-30")


def quill(color=BONE):
    return Drawing().line("-40,-40 -18,-46 0,-38 24,-44", ICE, 3).put(feather(color), 2, 4)


def page(color=PAPER):   # to bear an emblem
    d = Drawing().box(-31, -36, 31, 36, color)
    for y in -37, 37: d.rod(f"-42,{y} 42,{y}", WOOD, 5).rod(f"-30,{y} 30,{y}", color, 13)
    return d


def deed(color=RED):
    d = page()
    for y, end in (20, 20), (9, 20), (-2, 2): d.line(f"-21,{y} {end},{y}", LEATHER, 2.6)
    return d.block("8,-18 22,-18 27,-46 16,-39 6,-47", color).disc(15, -17, 11, color).dot(15, -17, 5, dark(color))


def scroll(color=PURPLE):
    d = Drawing().rod("0,-55 0,55", WOOD, 7).box(-15, -44, 15, 44, PAPER).line("6,-43 6,43", dark(PAPER), 1.6)
    d = Drawing().put(d.box(-16, -7, 16, 7, color), angle=-48)
    return d.block("0,0 22,-22 12,-22 8,-32", color).disc(0, 0, 8, GOLD)


def book(color=RED):   # to bear an emblem
    d = Drawing().box(-32, -46, 35, -20, PAPER).line("-26,-41 33,-41", dark(PAPER), 1.4).box(-34, -35, 37, 45, color)
    d.rod("-34,-42 -34,42", dark(color, 0.2), 8)
    return d.facet("37,45 22,45 37,30", GOLD).facet("37,-35 22,-35 37,-20", GOLD)


def tome(color=BLUE):   # lies open
    half = Drawing().solid("0,20! 20,31 43,28! 43,-22! 20,-20 0,-30!", PAPER)
    for y in 16, 5, -6: half.line(f"8,{y - 3} 22,{y + 2} 36,{y + 1}", LEATHER, 2)
    return Drawing().block("-49,22 49,22 49,-30 8,-32 0,-37 -8,-32 -49,-30", color).pair(half)


def wool(color=PINK):
    d = Drawing().rod("0,-30 24,-40 36,-30 46,-38", color, 3.4).disc(-4, 4, 36, color)
    over = "-36,18 -6,12 20,-22", "-28,30 4,22 28,-12", "-14,38 14,28 32,2"
    under = "-8,10 -22,-6 -28,-22", "3,1 -10,-14 -14,-30", "12,-10 4,-20 0,-31"
    for strand in over + under: d.line(strand, dark(color, 0.45), 2.2)
    return d


def silk(color="#b8a8f0"):
    d = Drawing().solid("-30,20! 38,30! 34,0 46,-30! 14,-34 -24,-44! -34,-12", color)
    d.flat("10,0! -6,-6 -6,-22 12,-24! 1,-19 0,-8", WHITE).sparkle(20, -10, 6)
    return d.rod("-32,21 32,31", light(color, 0.2), 22).disc(-33, 21, 11, color).dot(-33, 21, 4, LEATHER)


def bag(color=WOOD):
    d = Drawing().hoop(0, 30, 16, 15, LEATHER, 5, 0, 180).pair(Drawing().ball(37, -20, 10, 17, LEATHER))
    d.even("0,32 28,28 36,0 35,-36 0,-44", color).even("0,33 30,29 34,4 0,-6", light(color, 0.18))
    return d.pair(Drawing().rod("17,30 17,-18", LEATHER, 6).box(12, -12, 22, -2, GOLD))


def medicine(color=PAPER):
    d = Drawing().hoop(0, 22, 18, 18, LEATHER, 6, 0, 180).even("0,24 34,22 44,-6 40,-36 0,-40", color)
    d.rod("-33,21 33,21", LEATHER, 6)
    return d.block("-6,8 6,8 6,-4 18,-4 18,-16 6,-16 6,-28 -6,-28 -6,-16 -18,-16 -18,-4 -6,-4", GREEN)


def trunk(color):
    d = Drawing().box(-43, -38, 43, 2, WOOD).line("-42,-18 42,-18", LEATHER, 2)
    return d.pair(Drawing().box(27, -39, 38, 2, color).dot(32.5, -30, 2))


def chest(color=GOLD):
    d = trunk(color).even("0,36 34,34 44,20 45,2! 0,2", WOOD).line("-42,19 42,19", LEATHER, 2)
    d.pair(Drawing().solid("27,2! 26,35! 35,34! 39,20 38,2!", color)).rod("-44,1 44,1", color, 5)
    return d.even("0,10 10,10! 10,-10 0,-18!", color).dot(0, 0, 3.4).line("0,0 0,-8", INK, 2.6)


def opened(color=GOLD):   # the chest, with nothing left in it
    d = Drawing().block("-38,10 -44,42 44,42 38,10", color).facet("-32,12 -36,35 36,35 32,12", dark(WOOD))
    return d.block("-43,0 -37,12 37,12 43,0", "#281c20").put(trunk(color)).rod("-44,0 44,0", color, 5)


def treasure(color=GOLD):
    d = opened(color).glow(0, 16, 56, YELLOW).even("0,26 20,20 38,3! 0,2", GOLD)
    d.put(gem(RED), -16, 14, 0.3, 20).put(gem(BLUE), 17, 13, 0.26, -20).rod("-44,0 44,0", color, 5)
    return d.box(-8, -16, 8, 0, color).sparkle(2, 30, 13)


def key(color=IRON):
    d = Drawing().block("0,-50 20,-50 20,-42 12,-42 12,-35 20,-35 20,-27 0,-27", color).rod("0,-53 0,18", color, 8)
    return Drawing().put(d.hoop(0, 35, 17, 16, color, 9).rod("-8,10 8,10", color, 5), angle=45)


def gift(color=RED):
    d = Drawing().box(-34, -44, 34, 8, color).box(-40, 6, 40, 22, light(color, 0.12)).box(-7, -44, 7, 22, GOLD)
    d.pair(Drawing().solid("0,24! 14,44 30,42 26,27", GOLD).spot(19, 35, 5, 3, dark(GOLD, 0.5)))
    return d.disc(0, 26, 6, GOLD)


def tablet(color=STONE):   # to bear an emblem
    d = Drawing().block("-40,-46 -40,34 -28,47 30,47 40,36 40,-36 32,-46", color)
    d.facet("-32,-38 -32,30 -24,39 26,39 32,32 32,-32 28,-38", dark(color, 0.72))
    return d.scratch("-40,-20 -34,-24 -36,-32", INK, 1.4)


def runestone(color=PURPLE):
    d = Drawing().solid("-30,-40 -36,6 -20,42 16,45 35,14 32,-36 0,-46", IRON).glow(0, 0, 40, color)
    for tint, width in (color, 9), (light(color, 0.8), 3.6): d.scratch("0,-30 0,30 0,2 -17,24 0,2 17,24", tint, width)
    return d


def shard(color=STONE):
    d = Drawing().block("-30,-30 -22,10 6,42 12,16 30,6 18,-12 24,-34", color)
    return d.facet("6,42 12,16 30,6 18,-12 -2,0", light(color)).scratch("-14,-22 -8,2 6,-14", dark(color, 0.6), 3)


def order(color=RED):
    d = Drawing().pair(Drawing().block("-8,4 12,47 32,47 10,0", color).scratch("21,45 3,6", BONE, 3))
    return d.disc(0, -19, 27, GOLD).star(0, -19, 18, YELLOW)


def ticket(color=ORANGE):
    d = Drawing().solid("-46,26! 46,26! 46,9! 38,0 46,-9! 46,-26! -46,-26! -46,-9! -38,0 -46,9!", color)
    for y in range(-20, 21, 10): d.dot(-22, y, 2, dark(color, 0.6))
    return Drawing().put(d.star(8, -1, 18, YELLOW), angle=18)


def tag(color=RED):
    d = Drawing().block("0,52 26,28 26,-44 -26,-44 -26,28", color).disc(0, 32, 5, PAPER)
    d = Drawing().put(d, angle=-35).circle(-15, 3, 6, 6, WHITE, 4).circle(7, -19, 6, 6, WHITE, 4)
    return d.line("-17,-22 9,6", WHITE, 4)


def egg(color=GOLD):
    d = Drawing().even("0,47 20,34 35,-8 24,-38 0,-46", color)
    d.scratch("-33,-6 -22,4 -11,-8 0,4 11,-8 22,4 33,-6", light(color, 0.65), 3.4)
    for x in -16, 0, 16: d.dot(x, -22 + abs(x) / 8, 3.4, light(color, 0.65))
    return d.gleam("8,36 18,24", 4)


def dumpling(color=BONE):
    d = Drawing()
    for x, y in arc(0, -14, 35, 34, 15, 165)[::2]: d.disc(x, y, 12, color)
    d.even("0,16 28,8 46,-16! 26,-30 0,-33", color)
    return d.pair(Drawing().line("7,14 5,2", dark(color), 2).line("23,9 17,-2", dark(color), 2))


def lantern(color=RED):
    d = Drawing().rod("0,49 0,-30", GOLD, 2.4).even("0,-30 5,-34 8,-49! 0,-48", GOLD).ball(0, 5, 38, 29, color)
    d.glow(0, 5, 34, YELLOW).circle(0, 5, 24, 28, dark(color), 1.6).circle(0, 5, 9, 28, dark(color), 1.6)
    return d.box(-15, 30, 15, 38, GOLD).box(-15, -28, 15, -20, GOLD)
