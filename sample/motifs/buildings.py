"""Buildings, which grow with their stage. They stand on the square's lower edge, and may be a quarter wider."""
from .drawing import *
from .gear import banner, blade, shield, swords, target
from .goods import coin, coins, tome
from .nature import rock
from .tools import crates, dummy, pick, scales, stall

PLASTER, MASONRY, LAMP = "#f0dcb0", "#c4bcb0", "#ffd870"
GROUND = -47


class Site(Drawing):
    """Its parts are given from the ground up."""

    def standing(self): return Drawing().put(self, 0, GROUND)
    def window(self, x, y): return self.arch(x, y, 3, y + 9, LAMP)
    def door(self, x, half=6): return self.arch(x, 0, half, half * 2.7, LEATHER)
    def pennant(self, x, y, color): return self.line(f"{x},{y} {x},{y + 12}", INK, 1.4).put(flag(color), x, y + 12)

    def masonry(self, x, half, height, color=MASONRY):
        self.box(x - half, 0, x + half, height, color)
        for course, y in enumerate(range(5, height - 3, 7)):
            for left in range(x - half + 3 + course % 2 * 6, x + half - 6, 13):
                self.patch(left, y, left + 5, y + 2.2, dark(color, 0.16))
        return self

    def battlements(self, x, half, y):
        for left in range(x - half, x + half - 3, 9): self.box(left, y, left + 5, y + 5, MASONRY)
        return self.box(x - half - 1, y - 3, x + half + 1, y + 1, MASONRY)

    def roof(self, x, half, y, height, color, ridge=0.62):
        top = y + height
        self.block(f"{x - half},{y} {x - half * ridge},{top} {x + half * ridge},{top} {x + half},{y}", color)
        for part in 0.33, 0.66:
            reach = half * (1 - part * (1 - ridge)) - 1
            self.scratch(f"{x - reach},{y + height * part} {x + reach},{y + height * part}", dark(color), 1)
        return self

    def cottage(self, x, half, height, roof):   # half-timbered
        self.box(x - half, 0, x + half, height, PLASTER)
        self.scratch(f"{x - half},{height / 2} {x + half},{height / 2}", LEATHER)
        for post in x - half + 1, x + half - 1: self.scratch(f"{post},1 {post},{height}", LEATHER)
        return self.roof(x, half + 5, height, 8 + half * 0.5, roof)

    def turret(self, x, half, height, roof):
        self.masonry(x, half, height).window(x, height - 15)
        return self.roof(x, half + 4, height, half * 2.3, roof, ridge=0)


def flag(color): return Drawing().block("0,0 11,-3 0,-7", color)


def sides(stage):   # where a building has wings
    return (1, -1)[:stage - 1]


def castle(stage=2, color=RED):
    site, reach = Site(), 22 + 6 * stage
    if stage > 3:
        for x in -22, 22: site.turret(x, 7, 56, color)
    if stage > 1: site.turret(0, 12, 42 + 4 * stage, color).pennant(0, 69 + 4 * stage, GOLD)
    site.masonry(0, reach, 30).battlements(0, reach - 2, 30).arch(0, 0, 11, 25, STONE).door(0, 8)
    for x in -reach, reach: site.turret(x, 9, 36 + 2 * stage, color)
    return site.standing()


def inn(stage=1, color=GREEN):
    site = Site()
    for side in sides(stage): site.cottage(40 * side, 16, 28, color).window(42 * side, 16)
    site.box(11, 50, 19, 80, STONE).cottage(0, 27, 48, color).door(-10).window(12, 9)
    for x in -15, 0, 15: site.window(x, 31)
    site.disc(17, 86, 4, WHITE).disc(23, 92, 3, WHITE).rod("-27,42 -43,42", WOOD, 2)
    return site.hoop(-42, 33, 3, 3, GOLD, 1.6).box(-41, 27, -31, 38, GOLD).ball(-36, 38, 6, 2.6, WHITE).standing()


def mint(stage=1, color=GOLD):
    site = Site()
    for side in sides(stage): site.masonry(42 * side, 15, 30).roof(42 * side, 19, 30, 13, color).window(44 * side, 12)
    site.box(-28, 0, 28, 46, dark(MASONRY)).door(0, 8)
    for x in -25, -14, 14, 25: site.box(x - 3, 4, x + 3, 44, BONE)
    site.box(-33, 0, 33, 4, MASONRY).box(-32, 43, 32, 49, BONE).block("-37,49 0,76 37,49", color)
    return site.put(coin(STEEL), 0, 59, 0.18).put(coins(STEEL), -36, 11, 0.3).standing()


def quarry(stage=1):
    site = Site()
    for side in sides(stage): site.put(rock(), 36 * side, 21, 0.56, mirror=side < 0)
    site.put(rock(), 0, 36, 1.05).box(-15, 0, 11, 26, "#281c20").rod("-16,1 -16,28! 12,28! 12,1", WOOD, 4)
    for x, y in (26, 0), (40, 0), (33, 10): site.box(x - 7, y, x + 7, y + 10, BONE)
    return site.put(pick(), -32, 15, 0.36).standing()


def observatory(stage=1, color=BLUE):
    site = Site()
    for side in sides(stage): site.masonry(33 * side, 16, 26).roof(33 * side, 20, 26, 14, color).window(36 * side, 10)
    site.disc(0, 52, 22, color).rod("4,62 24,80", GOLD, 6).rod("22,78 29,85", GOLD, 9)
    site.masonry(0, 21, 50).box(-25, 48, 25, 53, BONE).door(0).window(-10, 30).window(10, 30)
    return site.star(-26, 82, 7, YELLOW).standing()


def barracks(stage=1, color=RED):
    site = Site()
    for side in sides(stage): site.turret(42 * side, 11, 44, color)
    site.masonry(0, 32, 42).roof(0, 37, 42, 22, color).pennant(0, 64, color).door(0, 7).window(-20, 12).window(20, 12)
    return site.put(swords(), 0, 34, 0.36).put(shield(color), 0, 33, 0.2).standing()


def library(stage=1, color=BLUE):
    site = Site()
    if stage > 3: site.turret(0, 9, 76, color)
    for side in sides(stage):
        site.masonry(42 * side, 16, 32, PLASTER).roof(42 * side, 20, 32, 14, color).window(44 * side, 13)
    site.masonry(0, 28, 50, PLASTER).roof(0, 33, 50, 20, color).door(0, 7).window(-18, 10).window(18, 10)
    return site.put(tome(RED), 0, 37, 0.32).standing()


def shop(stage=1, color=ORANGE):
    site = Site()
    if stage > 3: site.turret(-30, 9, 58, color)
    site.cottage(0, 28, 48, color)
    site.door(0, 7).window(-17, 9).window(17, 9).disc(0, 37, 13, NIGHT).put(scales(), 0, 37, 0.2)
    if stage > 1: site.put(stall(), 42, 19, 0.43)
    if stage > 2: site.put(crates(), -42, 15, 0.34)
    return site.standing()


def statue(stage=1, color=GOLD):
    knight = Drawing().block("-13,46 13,46 21,0 -21,0", dark(color, 0.25)).pair(Drawing().rod("6,2 6,22", color, 8))
    knight.even("0,46 13,44! 10,22! 0,20", color)
    knight.pair(Drawing().rod("15,41 16,30 3,31", color, 6).disc(14, 43, 6, color))
    knight.disc(0, 54, 9, color).scratch("-5,54 5,54 0,54 0,48", INK, 1.8).put(blade(), 0, 19, 0.32, 180)
    site = Site()
    if stage > 3: site.glow(0, 66, 40, YELLOW).star(0, 78, 20, YELLOW, 12, 0.7)
    for side in sides(stage): site.put(banner(), 46 * side, 28, 0.42, mirror=side < 0).masonry(34 * side, 6, 12)
    site.box(-28, 0, 28, 7, MASONRY).box(-20, 7, 20, 22, MASONRY).box(-9, 11, 9, 18, color)
    return site.put(knight, 0, 22, 1.08).standing()


def tent(color=ORANGE):
    d = Drawing().even("0,30! 18,4 42,-16! 46,-46! 0,-46", BONE).even("0,32! 20,4 46,-16! 22,-20 0,-17", color)
    return d.block("0,-18 13,-46 -13,-46", NIGHT).line("0,30 0,48", INK, 2).put(flag(color), 0, 48, 1.6)


def drillground(stage=1, color=GREEN):
    site = Site()
    for x in range(-18 - 10 * stage, 19 + 10 * stage, 7):
        site.block(f"{x - 3},8 {x - 3},32 {x},38 {x + 3},32 {x + 3},8", WOOD)
    site.put(tent(color), 0, 39, 0.76).put(dummy(), -34, 19, 0.4)
    if stage > 1: site.rod("34,0 42,20! 50,0", WOOD, 3).put(target(), 42, 22, 0.3)
    return site.standing()


def pagoda(floors=2, color=RED):
    site, height = Site(), 86 / floors
    site.box(-38, 0, 38, 4, STONE)
    for floor in range(floors):
        y, half = 4 + floor * height, 27 - 6 * floor
        eaves, top = y + height * 0.55, y + height
        site.box(-half, y, half, eaves, PLASTER).pair(Drawing().box(half - 4, y, half, eaves, RED))
        site.arch(0, y, 5, eaves - 3, LAMP if floor else LEATHER)
        brim = f"{half + 4},{eaves + 7} {half + 19},{eaves + 7}! {half + 9},{eaves - 1}"
        site.even(f"0,{top} {half - 10},{top}! {brim} 0,{eaves}", color)
    return site.disc(0, 92, 4, GOLD).standing()
