"""Whatever has four legs or wings, the two gates and a tower."""
import math
from collections import namedtuple
from people import Drawing, between, strike
from pieces import INK, Piece, Place, dark, jointed, light, moved, spun

# `body` is counted from its place at rest, and `sink` is the part of its height that it has lost. The feet are
# counted from below their legs: near fore, far fore, near hind, far hind.
Gait = namedtuple("Gait", "body sink pitch nod tail feet mood spin", defaults=(
    (0, 0), 0, 0, 0, 0, ((0, 0), (9, 0), (-5, 0), (5, 0)), "calm", 0))
TOOTH, PINK = "#fff8e8", "#e89c9c"


def gaits():
    rest = Gait()
    walk = []
    for step in range(8):
        turn = step * math.pi / 4
        foot = lambda late: (17 * math.cos(turn - late), 11 * max(-math.sin(turn - late), 0))
        walk.append(Gait((0, 2 * math.sin(2 * turn)), 0.06, 2 * math.sin(turn), -4, 8 * math.cos(turn),
                         (foot(0), foot(math.pi), foot(math.pi * 0.8), foot(math.pi * 1.8))))
    hit = Gait((-10, 0), 0.1, 12, 22, -20, ((-2, 10), (6, 14), (-2, 0), (6, 0)), "hurt")
    air = hit._replace(body=(-8, 10), feet=((10, 22), (18, 28), (4, 16), (12, 20)))
    lying = Gait((0, 0), 0.64, 0, -22, 24, ((34, 0), (42, 2), (-34, 0), (-26, 0)), "hurt")
    coiled = Gait((-14, 0), 0.26, -7, -6, -16)
    pounce = Gait((30, 8), 0, 10, 2, 14, ((58, 26), (66, 34), (2, 0), (10, 2)))
    return {"ready": [Gait((0, -depth), nod=-depth, tail=tail) for depth, tail in ((0, 0), (1, 5), (2, 9), (1, 4))],
            "walk": walk, "strike": strike(rest, coiled, pounce, Gait((34, 0), 0.14, -8, -12, 4, ((44, 0), (52, 0), (20, 6), (28, 8)))),
            "hurt": [hit, air._replace(spin=22), air._replace(spin=44), between(air, lying, 0.7), lying, lying,
                     between(lying, rest, 0.35), between(lying, rest, 0.75)]}


def beast_eye(head, x, y, color, mood):
    if mood == "hurt": return head.line(f"{x - 4},{y + 3}! {x + 3},{y}! {x - 4},{y - 2}!", width=1.6)
    head.glow(x, y, 8, color).solid(f"{x - 4},{y + 2.6}! {x + 4.5},{y}! {x},{y - 2.6}", light(color, 0.3))
    return head.spot(x + 0.6, y, 1, 2, INK)


class Beast:
    """A kind sets the pieces, how high its body stands, and where on that its legs, head and tail begin."""
    GAITS = gaits()

    def __init__(self, *colors):
        self.build(*colors)
        self.heads = {mood: self.head(mood, *colors) for mood in ("calm", "fierce", "hurt")}
        self.chest = 10, self.stands + 6

    def draw(self, gait):
        centre = gait.body[0], self.stands * (1 - gait.sink) + gait.body[1]
        on_body = lambda point: moved(centre, point, gait.pitch)
        legs = []
        for index, (x, y) in enumerate(gait.feet):
            joint, is_fore = self.joints[index // 2], index < 2
            leg, _ = jointed(self.fore if is_fore else self.hind, self.shank, on_body(joint), (joint[0] + x, y + 4),
                             self.bones, 1 if is_fore else -1, index % 2 == 1)
            legs.append(leg[::-1])
        neck, nod = on_body(self.neck), gait.pitch + gait.nod
        places = [*legs[1], *legs[3], Place(self.tail, *on_body(self.rump), gait.pitch + gait.tail),
                  Place(self.body, *centre, gait.pitch), *legs[0], *legs[2], Place(self.heads[gait.mood], *neck, nod)]
        return Drawing(spun(places, centre, gait.spin), [], moved(neck, (44, 0), nod), moved(neck, self.face, nod))

    def poses(self):
        return self.GAITS


class Wolf(Beast):
    height, stands, bones, joints, neck, rump, face = 112, 56, (24, 24), ((26, -7), (-32, -6)), (38, 14), (-44, 8), (20, 10)

    def build(self, fur, eyes):
        self.body = Piece().solid("-48,4 -36,19 -8,19! -4,26! 4,22! 10,30! 18,25! 26,31! 44,14 42,-12 22,-23 -8,-14 -38,-15", fur)
        self.body.flat("38,-12 22,-21 -8,-12.5 6,-8 24,-10", light(fur, 0.45))
        self.fore, self.hind = Piece().limb(24, 10, 5.5, fur), Piece().limb(24, 13, 5.5, fur)
        self.shank = Piece().limb(22, 5.4, 4.2, fur).solid("-5,-20 -5,-28! 11,-28! 8,-22", light(fur, 0.3))
        self.tail = Piece().solid("4,4 -14,10 -34,4 -48,-14! -36,-11! -36,-18! -18,-9 0,-6", fur)
        self.tail.flat("-34,3 -46,-12.5! -35,-9.5! -35,-16! -27,-11", light(fur, 0.5))

    def head(self, mood, fur, eyes):
        drop = 13 if mood != "calm" else 0
        head = Piece().solid("14,22! 20,42! 27,20!", dark(fur, 0.2))
        head.flat(f"16,2! 44,0! 40,{-5 - drop}! 14,-8!", "#7c2030")
        head.solid(f"12,-2! 42,{-2 - drop}! 40,{-8 - drop} 12,-13", light(fur, 0.4))
        head.solid("-12,14 4,26 22,24 32,13 49,9 49,0! 24,-2! 14,-12! 8,-24! 2,-15! -8,-22! -8,-10! -18,-9!", fur)
        head.flat("26,5 47,4 47,1! 24,-1! 13,-10 14,0", light(fur, 0.45)).ball(48, 7, 3.4, 3, "#302830")
        for x in 30, 40: head.flat(f"{x},0! {x + 2},-6! {x + 4},0!", TOOTH)
        head.solid("-3,20! 1,44! 15,23!", fur).flat("2,24! 3,36! 10,25!", dark(PINK))
        return beast_eye(head, 24, 14, eyes, mood)


class Rat(Beast):
    height, stands, bones, joints, neck, rump, face = 76, 30, (12, 12), ((18, -8), (-20, -7)), (26, 4), (-36, -4), (16, 8)

    def build(self, fur, eyes):
        self.body = Piece().solid("-40,-4 -32,18 -16,25! -12,30! -6,25! 0,28! 4,23! 28,14 32,-8 10,-19 -24,-19", fur)
        self.body.flat("26,-9 10,-17 -16,-17 4,-10", light(fur, 0.4))
        self.fore, self.hind = Piece().limb(12, 6.5, 4, fur), Piece().limb(12, 12, 5, fur)
        self.shank = Piece().limb(11, 3.2, 2.6, PINK).solid("-3,-10 -3,-16! 10,-16! 6,-12", PINK)
        self.tail = Piece().rod("0,0 -18,-4 -32,6 -34,22 -46,30", PINK, 3.4)

    def head(self, mood, fur, eyes):
        drop = 9 if mood != "calm" else 0
        head = Piece().ball(13, 22, 7, 9, dark(fur, 0.2)).solid(f"8,-4! 32,{-4 - drop}! 26,{-9 - drop} 6,-12", light(fur, 0.3))
        head.solid("32,-1! 32,-10! 36,-10! 37,-1!", TOOTH).solid("-8,6 2,18 18,16 41,3! 36,-3 16,-6 0,-11", fur)
        head.ball(41, 2, 3, 2.8, PINK).ball(1, 21, 9, 10.5, fur).spot(1.5, 21, 5.6, 7, PINK)
        head.line("32,1 20,-2", TOOTH, 0.7).line("32,0 22,-8", TOOTH, 0.7)
        return beast_eye(head, 20, 8, eyes, mood)


class Steed(Beast):
    height, stands, bones, joints, neck, rump, face = 180, 88, (39, 39), ((32, -9), (-36, -7)), (36, 10), (-52, 12), (28, 46)

    def build(self, coat, fire):
        self.body = Piece().solid("-56,4 -44,25 -10,21 24,27 50,14 48,-14 24,-26 -12,-22 -44,-20", coat)
        self.body.line("-14,10! -6,0! -12,-8!", fire, 1.4).line("0,12! 8,2! 2,-8!", fire, 1.4)
        self.fore, self.hind = Piece().limb(39, 12, 5.5, coat), Piece().limb(39, 17, 6, coat)
        self.shank = Piece().limb(36, 5.4, 4.2, coat).glow(0, -34, 14, fire).solid("-5,-34! -7,-43! 9,-43! 5,-34!", fire)
        self.tail = Piece().glow(-24, -10, 32, fire).solid("4,2 -14,12 -38,10! -28,2! -50,-12! -34,-13! -42,-42! -20,-24 -10,-6", fire)
        self.tail.flat("0,1 -14,6 -26,-6 -29,-22! -15,-8", light(fire, 0.6))

    def head(self, mood, coat, fire):
        head = Piece().glow(-4, 44, 36, fire)
        head.solid("22,62! 14,80! 8,68! -8,76! -6,60! -24,60! -16,46! -34,40! -22,30! -36,16! -12,8!", fire)
        head.flat("14,62! -1,66! -1,54! -14,52! -9,42! -21,35! -10,22!", light(fire, 0.6))
        head.solid("-16,4 -4,40 12,60 30,58 44,42 57,28 50,19 36,26 22,32! 18,14 12,-10", coat)
        head.solid("12,57! 14,74! 22,59!", coat).solid("28,57! 46,78! 35,52!", "#eee2c4").spot(52, 28, 1.6, 2, fire)
        head.line("49,21 38,29" if mood == "calm" else "51,22 36,31", INK if mood == "calm" else fire, 1.8)
        return beast_eye(head, 31, 46, fire, mood)


class Bat:
    """Its wings beat with the gait's tail."""
    height, chest = 150, (0, 104)

    def __init__(self, fur, eyes):
        self.bodies = {mood: self.body(mood, fur, eyes) for mood in ("calm", "fierce", "hurt")}
        self.wings = [self.wing(side, fur) for side in (1, -1)]

    @staticmethod
    def wing(side, fur):
        wing = Piece(side).solid("0,6! 26,28! 54,22 72,0! 58,2 50,-14! 38,-6 26,-20! 14,-10 0,-12!", "#a85c88")
        return wing.line("26,27 50,-12", dark(fur)).line("26,27 26,-18", dark(fur)).rod("0,6! 26,28! 54,22 71,1", fur, 2.4)

    @staticmethod
    def body(mood, fur, eyes):
        body = Piece().rod("-5,-22 -8,-33", fur, 2.4).rod("5,-22 6,-33", fur, 2.4).ball(0, -8, 14, 18, fur)
        body.spot(3, -10, 7, 11, light(fur, 0.3))
        for x in -9, 13: body.solid(f"{x - 7},20! {x * 1.5},44! {x + 7},22!", fur).flat(f"{x - 3},25! {x * 1.35},37! {x + 3},25!", PINK)
        body.ball(3, 14, 17, 14, fur).spot(7, 7, 7, 1.6 if mood == "calm" else 4.4, "#5c1424")
        for x in 2, 9: body.flat(f"{x},9! {x + 1.6},2! {x + 3.2},9!", TOOTH)
        return beast_eye(beast_eye(body, -1, 17, eyes, mood), 13, 17, eyes, mood)

    def draw(self, gait):
        centre = gait.body[0], 104 * (1 - gait.sink) + gait.body[1]
        places = [Place(self.wings[0], *moved(centre, (8, 0)), gait.tail, True),
                  Place(self.wings[1], *moved(centre, (-8, 0)), -gait.tail), Place(self.bodies[gait.mood], *centre)]
        return Drawing(spun(places, centre, gait.spin), [], moved(centre, (24, 0)), moved(centre, (3, 16)))

    def poses(self):
        beat = [Gait((0, rise), tail=wing) for rise, wing in ((-3, 38), (0, 4), (5, -36), (2, -4))]
        hit, lying = Gait((-10, 0), tail=50, mood="hurt", spin=24), Gait(sink=0.7, tail=14, mood="hurt", spin=174)
        return {"ready": beat, "walk": [gait._replace(spin=-14) for gait in beat] * 2,
                "strike": strike(beat[1], Gait((-16, 20), tail=54, spin=14), Gait((44, -16), tail=-40, spin=-40)),
                "hurt": [hit, between(hit, lying, 0.2), between(hit, lying, 0.45), between(hit, lying, 0.8), lying, lying,
                         between(lying, beat[0], 0.4), between(lying, beat[0], 0.8)]}


class Gate:
    """A whirl of light, perhaps under an arch. Its poses are the whirl's angles."""
    height, chest = 190, (0, 90)

    def __init__(self, color, stone=None):
        self.arch = self.masonry(stone, color) if stone else None
        self.pool = Piece().glow(0, 0, 98, color).spot(0, 0, 58, 58, light(color, 0.5)).spot(0, 0, 55, 55, dark(color, 0.55))
        self.pool.glow(0, 0, 54, color)
        self.whirl = Piece()
        for arm in range(3):
            spiral = lambda lead: ["%f,%f" % moved((0, 0), (6 + step * 8, 0), arm * 120 + step * 34 + lead * math.sin(step / 2))
                                   for step in range(7)]
            self.whirl.flat(" ".join(spiral(0) + spiral(34)[::-1]), light(color, 0.55))
            self.whirl.glow(*moved((0, 0), (66, 0), arm * 120), 9, "#ffffff")
        self.whirl.glow(0, 0, 28, "#ffffff")

    @staticmethod
    def masonry(stone, color):
        arch = Piece().solid("-84,-8! -76,10! 76,10! 84,-8!", dark(stone, 0.15))
        for x in -1, 1:
            for y in 10, 44: arch.solid(f"{50 * x},{y}! {78 * x},{y}! {78 * x},{y + 34}! {54 * x},{y + 34}!", stone)
        for angle in range(0, 180, 26):
            corners = (54, angle), (80, angle), (80, angle + 24), (54, angle + 24)
            arch.solid(" ".join("%f,%f!" % moved((0, 78), (radius, 0), turn) for radius, turn in corners), stone)
            arch.spot(*moved((0, 78), (67, 0), angle + 12), 2.6, 2.6, light(color))
        return arch.glow(0, 150, 24, color).solid("0,168! 11,150! 0,132! -11,150!", color)

    def draw(self, angle):
        return Drawing([Place(self.pool, 0, 72), Place(self.whirl, 0, 72, angle), Place(self.arch, 0, 0)], [], (0, 72), (0, 72))

    def poses(self):
        return {"stand": [-30 * step for step in range(4)]}


class Tower:
    """Of a stronghold, under a floating crystal. Its poses are that crystal's heights."""
    height, chest = 145, (0, 60)

    def __init__(self, stone, color):
        self.walls = Piece().solid("-50,-8! -44,12! 44,12! 50,-8!", dark(stone, 0.2)).solid("-36,12! -29,78! 29,78! 36,12!", stone)
        for y in 28, 45, 62: self.walls.line(f"-30,{y} 30,{y}", dark(stone, 0.35))
        self.walls.solid("-10,12! -10,36 0,46 10,36 10,12!", dark(stone, 0.75))
        for x in -40, -9, 22: self.walls.solid(f"{x},88! {x},102! {x + 18},102! {x + 18},88!", stone)
        self.walls.solid("-34,74! -42,90! 42,90! 34,74!", light(stone, 0.15))
        self.crystal = Piece().glow(0, 0, 36, color).solid("0,20! 12,0! 0,-20! -12,0!", color)

    def draw(self, lift):
        return Drawing([Place(self.crystal, 0, 120 + lift), Place(self.walls, 0, 0)], [], (0, 120), (0, 120))

    def poses(self):
        return {"ready": [0, 2, 4, 2]}
