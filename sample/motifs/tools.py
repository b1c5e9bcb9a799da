"""Tools, and the other things that stand for a feature on its button."""
from .drawing import *
from .gear import blade, shield, swords
from .goods import gem, page
from .nature import flame, moon


def hammer(color=STEEL):
    d = Drawing().rod("0,-52 0,24", WOOD, 8).block("-27,16 -27,44 27,44 27,16", color)
    return Drawing().put(d.pair(Drawing().box(20, 13, 30, 47, dark(color, 0.2))), -2, -2, angle=-40)


def pick(color=STEEL):
    d = Drawing().rod("0,-54 0,42", WOOD, 7).even("0,44 24,39 47,16! 22,28 0,30", color)
    return Drawing().put(d, angle=-40)


def mine(): return Drawing().put(gem(GOLD), 24, -26, 0.55, -20).put(pick(), -4, 4, 0.95)


def anvil(color=IRON):
    outline = "-49,4! 42,4! 42,-10! 20,-16 18,-28 32,-42! -26,-42! -12,-28 -14,-16 -34,-10"
    return Drawing().solid(outline, light(color, 0.2))


def forging(): return anvil().flash(-10, 10, 15, YELLOW, 7, 0.4).put(hammer(), 14, 26, 0.56, 130)


def gavel(color=WOOD):
    d = Drawing().rod("0,-50 0,20", color, 7).box(-22, 14, 22, 40, color).pair(Drawing().box(14, 11, 25, 43, GOLD))
    return Drawing().box(-46, -44, 2, -33, LEATHER).put(d, 8, 4, 0.92, 55)


def pointer(color=GREEN):   # upwards
    return Drawing().block("0,46 36,4 15,4 15,-42 -15,-42 -15,4 -36,4", color)


def enhance(): return Drawing().put(blade(), -8, 2, 0.9, -25).put(pointer(), 27, -14, 0.56).sparkle(-24, 28, 13)


def combine():
    d = Drawing().pair(gem(RED), 29, -27, 0.46).pair(Drawing().rod("26,-8 14,6", YELLOW, 4))
    return d.put(gem(RED), 0, 16, 0.84)


def dice(color=BONE):
    d = Drawing().block("0,46 41,25 41,-24 0,-47 -41,-24 -41,25", color)
    d.facet("0,46 41,25 0,4 -41,25", WHITE).facet("-41,25 0,4 0,-47 -41,-24", dark(color, 0.25)).spot(0, 25, 9, 5, RED)
    for x, y in (-29, 6), (-12, -27), (11, -28), (20, -11), (30, 7): d.spot(x, y, 4.4, 5.4, INK)
    return d


def cycle(color=GOLD):   # to bear an emblem
    half = Drawing().hoop(0, 0, 38, 38, color, 8, 30, 150).block("45,30 21,14 44,0", color)
    return Drawing().around(half, 2)


def inherit():
    d = Drawing().put(blade(IRON), -30, 0, 0.66).glow(30, 0, 40, YELLOW).put(blade(GOLD), 30, 2, 0.78)
    return d.put(pointer(), -1, 8, 0.4, -90)


def salvage():
    d = Drawing().rod("0,-50 0,-28", LEATHER, 7).disc(0, -54, 6, GOLD).block("-8,-26 -9,8 -2,0 3,9 9,0 8,-26", STEEL)
    d.rod("-19,-27 19,-27", GOLD, 7)
    d.put(Drawing().block("-9,8 -10,32 0,52 10,32 9,0 3,9 -2,0", STEEL), 2, 12, angle=-25)
    return Drawing().put(d.sparkle(-18, 14, 10, YELLOW).sparkle(22, 2, 8, YELLOW), -2, 2, angle=-35)


def scales(color=GOLD):
    pan = Drawing().scratch("18,-12 32,26 46,-12", PAPER).solid("15,-12! 49,-12! 32,-25", color)
    d = Drawing().pair(pan).rod("0,-38 0,38", color, 6).rod("-33,26 0,31 33,26", color, 5)
    return d.even("0,-32 12,-36 22,-45! 0,-45", color).disc(0, 41, 6, color)


def cog(color=STEEL):
    d = Drawing().around(Drawing().block("-10,28 -7,46 7,46 10,28", color), 8).disc(0, 0, 33, color)
    return d.disc(0, 0, 13, NIGHT)


def wheel(color=WOOD):
    d = Drawing().disc(0, -2, 44, color)
    for step, tint in enumerate((RED, PAPER, BLUE, PAPER, GREEN, PAPER, PURPLE, PAPER)):
        d.add("flat", [(0, -2), *arc(0, -2, 36, 36, 45 * step, 45 * step + 45)], tint)
    return d.disc(0, -2, 8, GOLD).block("-9,49 9,49 0,28", GOLD)


def letter(color=PAPER):
    d = Drawing().box(-45, -30, 45, 30, color).scratch("-44,-29 0,8 44,-29", dark(color))
    return d.block("-45,30 45,30 0,-8", light(color, 0.3)).disc(0, -5, 10, RED)


def read(color=PAPER):   # the letter, opened
    d = Drawing().block("-43,10 0,45 43,10 43,-40 -43,-40", dark(color, 0.2)).box(-31, -20, 31, 28, WHITE)
    d.line("-21,17 21,17", IRON, 2.4).line("-21,6 21,6", IRON, 2.4)
    return d.block("-43,10 0,-16 43,10 43,-40 -43,-40", color)


def speech(color=WHITE):
    d = Drawing().solid("0,38 34,29 46,6 32,-17 -4,-24! -32,-43! -25,-20! -46,4 -34,29", color)
    return d.dot(-21, 7, 6, NIGHT).dot(0, 7, 6, NIGHT).dot(21, 7, 6, NIGHT)


def bell(color=GOLD):
    d = Drawing().hoop(0, 39, 7, 7, color, 4).disc(0, -36, 9, WOOD).even("0,36 20,26 27,-6 40,-30! 0,-33", color)
    return d.rod("-38,-29 38,-29", color, 6).gleam("11,23 17,6")


def lens(color=ICE):
    d = Drawing().rod("10,-10 39,-39", WOOD, 11).disc(-11, 11, 29, color).hoop(-11, 11, 30, 30, GOLD, 6)
    return d.gleam("-28,14 -22,25 -11,29", 4)


def chart(color=PAPER):
    d = Drawing().block("-46,30 -16,40 14,30 46,40 46,-30 14,-40 -16,-30 -46,-40", color)
    d.facet("-16,40 14,30 14,-40 -16,-30", dark(color, 0.15)).flat("-40,8 -32,24 -14,26 -8,12 -24,2", GREEN)
    for x, y in (-34, -24), (-22, -15), (-9, -17), (3, -12), (12, -2): d.dot(x, y, 2.8, LEATHER)
    return d.scratch("17,22 35,4", RED, 6).scratch("17,4 35,22", RED, 6)


def compass(color=GOLD):
    needle = Drawing().block("-9,0 0,31 9,0", RED).block("-9,0 0,-31 9,0", BLUE)
    d = Drawing().disc(0, 0, 45, color).disc(0, 0, 35, BONE).sparkle(0, 0, 34, STONE)
    return d.put(needle, angle=-40).disc(0, 0, 4, color)


def trophy(color=GOLD):
    d = Drawing().pair(Drawing().rod("26,34 43,32 39,12 20,2", color, 5))
    d.even("0,43 30,43! 25,8 6,-10! 6,-22 18,-32! 0,-32", color).box(-24, -45, 24, -31, LEATHER)
    return d.flash(0, 20, 14, WHITE, 5)


def podium():
    d = Drawing().box(-47, -42, -16, -6, STEEL).box(16, -42, 47, -16, ORANGE).box(-17, -42, 17, 10, GOLD)
    return d.scratch("-6,-8 2,-2 2,-30", LEATHER, 5).star(0, 30, 19, YELLOW)


def laurel(color=GOLD):   # to bear an emblem
    branch = Drawing()
    for angle in range(-70, 60, 24):
        branch.put(Drawing().solid("38,-9! 32,4 40,17! 47,2", color), angle=angle)
    return Drawing().pair(branch)


def calendar(color=RED):   # to bear an emblem
    d = Drawing().box(-39, -42, 39, 38, BONE).box(-39, 24, 39, 40, color)
    return d.pair(Drawing().rod("20,34 20,46", STEEL, 5))


def tick(color=GREEN): return Drawing().block("-42,-12 -26,4 -10,-14 30,32 46,16 -10,-48", color)
def seven(color=RED): return Drawing().block("-30,28 32,28 32,12 4,-56 -18,-56 8,8 -30,8", color)


def checklist():
    d = Drawing().box(-36, -46, 36, 40, WOOD).box(-29, -39, 29, 33, BONE).box(-14, 31, 14, 45, STEEL)
    for y in 17, -4, -25: d.scratch(f"-22,{y} -16,{y - 6} -7,{y + 7}", GREEN, 4.4).line(f"1,{y} 21,{y}", IRON, 3.4)
    return d


def quest():
    return page().block("-6,24 6,24 3,-6 -3,-6", RED).disc(0, -18, 5, RED)


def hourglass(color=GOLD):
    d = Drawing().even("0,38 25,38! 20,16 5,0! 20,-16 25,-38! 0,-38", "#d8e8f0")
    d.flat("-19,20! 19,20! 0,1!", color).flat("-22,-36! 0,-16 22,-36!", color).line("0,2 0,-20", color, 2)
    return d.rod("-30,41 30,41", WOOD, 8).rod("-30,-41 30,-41", WOOD, 8)


def cauldron(color=GOLD):
    d = Drawing().glow(0, 20, 46, color).pair(Drawing().rod("20,-30 28,-44", IRON, 7))
    d.even("0,10 32,10! 42,-12 28,-35 0,-40", IRON).ball(0, 11, 39, 10, IRON).spot(0, 12, 32, 6, color)
    return d.disc(-12, 26, 7, color).disc(12, 33, 5, color).disc(-2, 44, 3.4, color).gleam("32,-8 26,-22")


def dummy():
    d = Drawing().rod("0,-48 0,20", WOOD, 7).rod("-42,10 42,10", WOOD, 7).even("0,19 22,16 20,-24 0,-30", "#dcb868")
    d.dot(0, -4, 14, RED).dot(0, -4, 9, BONE).dot(0, -4, 4.4, RED).disc(0, 33, 14, "#dcb868")
    return d.pair(Drawing().dot(5, 34, 2.2))


def campfire():
    return Drawing().pair(Drawing().rod("-34,-42 34,-28", WOOD, 10)).put(flame(), 0, 8, 0.82)


def rest(): return Drawing().put(moon(), -26, 26, 0.45).put(campfire(), 10, -6, 0.84)


def fireworks():
    def rocket(color): return Drawing().around(Drawing().rod("0,14 0,34", color, 5).dot(0, 45, 4, WHITE), 9)
    return Drawing().put(rocket(ICE), 26, -22, 0.5).put(rocket(PINK), -28, -24, 0.42).put(rocket(YELLOW), -2, 15, 0.74)


def mask(color=PURPLE):
    d = Drawing().even("0,14 22,24 49,26! 42,-6 22,-20 0,-8", color).rod("-46,25 -22,23 0,14 22,23 46,25", GOLD, 3)
    return d.pair(Drawing().solid("10,0! 22,9 35,6! 24,-7", NIGHT)).disc(0, 20, 6, RED)


def stall(color=RED):
    d = Drawing().pair(Drawing().rod("36,-40 36,20", WOOD, 5))
    for x, fruit in (-20, ORANGE), (0, GREEN), (20, GOLD): d.disc(x, -14, 9, fruit)
    d.box(-41, -44, 41, -18, WOOD).line("-40,-31 40,-31", LEATHER, 2)
    for step in range(5):
        x, cloth = 19 * step - 38, BONE if step % 2 else color
        d.solid(f"{x * 0.75 - 7},42! {x * 0.75 + 7},42! {x + 9.5},18! {x},9 {x - 9.5},18!", cloth)
    return d


def crates():
    crate = Drawing().box(-21, -21, 21, 21, "#c89050").scratch("-15,-15 -15,15 15,15 15,-15 -15,-15 15,15", LEATHER, 3)
    return Drawing().pair(crate, 23, -23).put(crate, -4, 21)


def door(color=WOOD):
    d = Drawing().arch(-8, -44, 34, 46, STONE).arch(-8, -44, 25, 37, color)
    return d.line("-16,34 -16,-43", LEATHER, 2).line("0,34 0,-43", LEATHER, 2).put(pointer(GOLD), 22, -8, 0.58, -90)


def gateway(color=BLUE):   # to bear an emblem
    d = Drawing().arch(0, -44, 42, 47, STONE)
    for angle in range(0, 181, 30): d.put(Drawing().line("28,0 41,0", dark(STONE, 0.5), 1.8), 0, 5, angle=angle)
    d.pair(Drawing().line("28,-20 41,-20", dark(STONE, 0.5), 1.8)).arch(0, -44, 27, 32, dark(color, 0.45))
    return d.glow(0, -14, 36, color).box(-47, -48, 47, -41, STONE)


def wall(color=STONE):
    d = Drawing().block("-44,-38 -44,38 -24,38 -24,22 -10,22 -10,38 10,38 10,22 24,22 24,38 44,38 44,-38", color)
    for y, joints in (8, (-22, 22)), (-8, (0,)), (-23, (-22, 22)):
        d.line(f"-43,{y} 43,{y}", dark(color, 0.5), 2)
        for x in joints: d.line(f"{x},{y} {x},{y - 15}", dark(color, 0.5), 2)
    return d


def well():
    d = Drawing().pair(Drawing().rod("26,-14 26,24", WOOD, 6)).line("0,24 0,4", PAPER, 2).box(-7, -4, 7, 8, WOOD)
    d.box(-34, -45, 34, -16, STONE).ball(0, -16, 34, 8, STONE).spot(0, -15, 26, 5, BLUE)
    d.scratch("-33,-34 -12,-35 -12,-25 -12,-35 12,-35 12,-44 12,-35 33,-34", dark(STONE, 0.5))
    return d.block("-43,20 -22,45 22,45 43,20", RED)


def arms(color=RED): return swords().put(shield(color), 0, -2, 0.62)


def padlock(color=GOLD):
    d = Drawing().hoop(0, 14, 20, 26, STEEL, 8).box(-33, -42, 33, 10, color)
    return d.dot(0, -10, 7).line("0,-10 0,-28", INK, 6)
