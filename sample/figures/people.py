"""The jointed puppet of everybody who walks on two legs, and its poses."""
import math
from collections import namedtuple
import wardrobe
from pieces import Piece, Place, jointed, light, moved, spun

# Hands are counted from their shoulders, all else from the ground between the feet. Angles go against the clock.
# `hand` is the near one, which holds the weapon unless that is a bow; `aim` is the weapon's angle.
Pose = namedtuple("Pose", "hip lean nod hand other aim foot rear mood wind spin drawn turned", defaults=(
    (0, 71), 0, 0, (-2, -43), (6, -42), 0, (-10, 0), (11, 0), "calm", 0, 0, 0, False))
Drawing = namedtuple("Drawing", "body weapon tip head")   # two lists of places, and two points

ARM, LEG, ANKLE = (23, 23), (33, 32), 7


class Person:
    chest = 4, 104
    height = 180

    def __init__(self, look):
        self.look, self.shoulders = look, (12 if look.female else 15) * look.stout
        self.heads = {mood: wardrobe.head(look, mood) for mood in ("calm", "fierce", "hurt")}
        self.mane, self.back = wardrobe.mane(look), wardrobe.back(look)
        self.torso, self.skirt = wardrobe.torso(look), wardrobe.skirt(look)
        self.arm, self.leg = wardrobe.arm(look), wardrobe.leg(look)
        self.weapon, self.tip = wardrobe.WEAPONS[look.weapon](look) if look.weapon else (None, (0, 0))
        self.fist = Piece().ball(0, 0, 5, 5.2, look.skin) if look.weapon else None

    def draw_leg(self, hip, foot, far):
        places, ankle = jointed(*self.leg[:2], hip, moved(foot, (0, ANKLE)), LEG, 1, far)
        return places + [Place(self.leg[2], *ankle, places[1].angle * 0.7 if foot[1] > 2 else 0, far)]

    def draw(self, pose):
        on_torso = lambda x, y: moved(pose.hip, (x, y), pose.lean)
        neck, near, far = on_torso(1, 51), on_torso(-self.shoulders * 0.8, 41), on_torso(self.shoulders * 0.7, 42)
        near_arm, hand = jointed(*self.arm, near, moved(near, pose.hand), ARM, -1)
        far_arm, other = jointed(*self.arm, far, moved(far, pose.other), ARM, -1, True)
        nod = pose.lean * 0.4 + pose.nod
        stride = ((pose.foot[0] + pose.rear[0]) / 2 - pose.hip[0]) * 0.7
        body = [
            Place(self.back, *on_torso(-2, 47), pose.lean * 0.6 - pose.wind * bool(self.look.cape)),
            Place(self.mane, *neck, nod - pose.wind * 0.3), *far_arm,
            *self.draw_leg(moved(pose.hip, (6, 0)), pose.rear, True),
            *self.draw_leg(moved(pose.hip, (-6, 0)), pose.foot, False),
            Place(self.skirt, *pose.hip, stride - pose.wind * 0.2), Place(self.torso, *pose.hip, pose.lean),
            Place(self.heads[pose.mood], *neck, nod), *near_arm]

        grip = other if self.look.weapon == "bow" else hand
        held = wardrobe.bow(self.look, pose.drawn)[0] if pose.drawn else self.weapon
        weapon = [Place(held, *grip, pose.aim), Place(self.fist, *grip)]
        body, weapon = spun(body, pose.hip, pose.spin), spun(weapon, pose.hip, pose.spin)
        return Drawing(body, weapon, moved(grip, self.tip, pose.aim), moved(neck, (2, 26), nod))

    def poses(self):
        return POSES[STANCES.get(self.look.weapon, "holder")]


class Golem(Person):
    """The same puppet, of boulders."""

    def __init__(self, stone, fire):
        super().__init__(wardrobe.Look(stone))
        self.shoulders, self.skirt = 36, Piece().solid("-22,10! -25,-8! -8,-18! 16,-15! 24,-2! 20,10!", stone)
        self.torso = Piece().solid("-18,2! -36,28! -38,54! -16,70! 20,68! 38,50! 32,22! 18,2!", stone)
        self.torso.flat("-34,54! -15,68! 8,67! -2,59! -14,60! -22,50!", "#6c9448")
        self.torso.line("-14,20! -2,26! 8,24! 16,12!", fire, 1.6).line("8,24! 22,32! 30,30!", fire, 1.6)
        self.torso.glow(8, 26, 22, fire).solid("8,35! 15,26! 8,17! 1,26!", light(fire))
        self.heads = {mood: self.boulder_head(stone, fire, mood) for mood in self.heads}
        self.arm = (Piece().limb(22, 11, 9, stone).solid("-17,-8! -18,8! -4,18! 14,13! 18,-4! 4,-14!", light(stone, 0.1)),
                    Piece().solid("-10,2! -16,-20! 16,-20! 10,2!", stone)
                    .solid("-17,-18! -18,-34! -6,-43! 13,-41! 19,-28! 15,-17!", stone).line("-4,-31 -4,-41").line("6,-31 6,-40"))
        self.leg = (Piece().limb(30, 12, 10, stone), Piece().solid("-10,6! -15,-30! 14,-30! 12,2!", stone),
                    Piece().solid("-15,5! -17,-7! 22,-7! 18,4!", stone))

    @staticmethod
    def boulder_head(stone, fire, mood):
        head = Piece().solid("-8,-2! -12,18! -2,32! 20,31! 29,16! 25,-4! 8,-8!", light(stone, 0.12))
        for x in 7, 20:
            if mood != "hurt": head.glow(x, 14, 9, fire)
            head.spot(x, 14, 3.6, 0.9 if mood == "hurt" else 2.6, light(fire, 0.6))
        return head.line("0,21! 13,17! 27,21!", width=2.4).line("5,2! 11,4! 16,1! 22,3!", width=1.6)

    def poses(self):
        return POSES["brute"]


def breathing(pose):
    (x, y), sink = pose.hip, lambda point, depth: (point[0], point[1] - depth * 0.4)
    return [pose._replace(hip=(x, y - depth), hand=sink(pose.hand, depth), other=sink(pose.other, depth),
                          wind=pose.wind + wind) for depth, wind in ((0, 0), (1, 2), (2, 4), (1, 3))]


def walking(pose, swing):
    """`swing` is how freely the near and the far arm go along."""
    frames = []
    for step in range(8):
        cos, sin = math.cos(step * math.pi / 4), math.sin(step * math.pi / 4)
        foot = lambda side, x: (x + 27 * cos * side, round(max(-sin * side, 0) * 17))
        arm = lambda hand, by: (hand[0] + cos * by, hand[1] + abs(cos * by) * 0.4)
        frames.append(pose._replace(
            hip=(2, 66 + 4 * abs(sin)), lean=-7, foot=foot(1, -3), rear=foot(-1, 3), wind=16 + 5 * sin,
            hand=arm(pose.hand, -swing[0]), other=arm(pose.other, swing[1]), aim=pose.aim - cos * 4))
    return frames


def between(a, b, part):
    def blend(x, y):
        if isinstance(x, tuple): return tuple(map(blend, x, y))
        return (y if part > 0.5 else x) if isinstance(x, (str, bool)) else x + (y - x) * part
    return type(a)(*map(blend, a, b))


def flourish(rest, peak, other):
    return [between(rest, peak, 0.35), between(rest, peak, 0.75), peak, other, peak, other,
            between(rest, peak, 0.75), between(rest, peak, 0.35)]


def falling(ready):
    hit = ready._replace(hip=(-8, 66), lean=18, nod=12, hand=(12, -30), other=(24, -18), mood="hurt", wind=-10,
                         drawn=0, aim=ready.aim + 15)
    air = hit._replace(hip=(-6, 72), foot=(8, 16), rear=(22, 24), hand=(30, -14), other=(34, 6), lean=8)
    lying = hit._replace(hip=(14, 17), spin=90, lean=0, nod=-14, foot=(10, -52), rear=(22, -44), hand=(-2, -43),
                         other=(10, -40), aim=172, wind=-14)
    return [hit, air._replace(spin=28), air._replace(spin=58, hip=(0, 60), foot=(8, 4), rear=(26, 14)),
            lying._replace(hip=(10, 32), spin=80, foot=(20, -30), rear=(30, -18), hand=(28, -20), other=(36, 0), aim=140),
            lying, lying,
            ready._replace(hip=(-10, 22), lean=16, foot=(30, 0), rear=(22, 0), hand=(-14, -42), mood="hurt", drawn=0, aim=-80),
            ready._replace(hip=(-6, 44), lean=-24, foot=(-26, 0), rear=(16, 0))]


def strike(ready, raised, blow, through=None):
    """Six frames, of which the fourth hits."""
    raised, blow = raised._replace(mood="fierce"), blow._replace(mood="fierce")
    through = through or between(raised, blow, 1.06)
    return [between(ready, raised, 0.55), raised, between(raised, blow, 0.45), blow, through, between(through, ready, 0.6)]


def repertoire(rest, ready, swing, peak, strikes):
    return {"stand": breathing(rest), "ready": breathing(ready), "walk": walking(rest, swing), "hurt": falling(ready),
            "flourish": flourish(rest, peak, peak._replace(aim=peak.aim + 10, hand=moved(peak.hand, (-3, 3)), nod=6)),
            **strikes}


WIDE = Pose(hip=(0, 65), lean=-5, foot=(-21, 0), rear=(21, 0), wind=5)
COILED = WIDE._replace(hip=(-7, 64), lean=11, wind=-3)
LUNGE = WIDE._replace(hip=(12, 57), lean=-20, foot=(-28, 0), rear=(36, 0), wind=28, other=(-16, -30))
LEAP = WIDE._replace(hip=(4, 104), lean=8, foot=(-18, 44), rear=(20, 58), wind=14)
CROUCH = WIDE._replace(hip=(2, 46), lean=-26, foot=(-28, 0), rear=(26, 0), wind=20)


def fighter():
    rest, ready = Pose(hand=(6, -41), aim=-118), WIDE._replace(hand=(24, -28), other=(16, -26), aim=-42)
    high, low = COILED._replace(hand=(-16, 34), aim=62), CROUCH._replace(hand=(-30, -28), aim=-236)
    cut = LUNGE._replace(hand=(42, -16), aim=-108)
    thrust = LUNGE._replace(hand=(46, -2), aim=-90, lean=-26, wind=44, mood="fierce")
    drawn_back, slam = COILED._replace(hand=(-26, -20), aim=-86), CROUCH._replace(hand=(40, -22), aim=-116)
    aloft = LEAP._replace(hand=(-14, 40), other=(10, 30), aim=74)
    whirl = WIDE._replace(hand=(45, -4), other=(-30, -8), aim=-92, wind=50, mood="fierce", foot=(-14, 0), rear=(14, 0))
    behind = whirl._replace(hand=(-42, -8), other=(36, -6), aim=96)
    return repertoire(rest, ready, (9, 20), Pose(hand=(-14, 38), aim=8, other=(14, -26), wind=12), {
        "strike": strike(ready, high, cut),
        "backhand": strike(ready, low, LUNGE._replace(hand=(40, 18), aim=-48, lean=-8)),
        "thrust": strike(ready, drawn_back, thrust),
        "slam": strike(ready, aloft, slam, slam),
        "rush": [thrust, thrust, between(high, cut, 0.3), *strike(ready, high, cut)[3:]],
        "uppercut": strike(ready, low, LEAP._replace(hand=(34, 30), aim=-22)),
        "whirl": [whirl, behind, whirl._replace(turned=True), behind._replace(turned=True)] * 5,
        "pierce": [drawn_back, thrust, thrust, thrust._replace(wind=30), thrust._replace(wind=16), between(thrust, ready, 0.6)],
        "dive": [low, aloft, between(aloft, slam, 0.4), slam._replace(mood="fierce"), slam, between(slam, ready, 0.6)]})


def caster():
    rest, ready = Pose(hand=(-20, -30), aim=4), WIDE._replace(hand=(30, -28), other=(26, -16), aim=-26)
    back = COILED._replace(hand=(-20, 4), other=(34, -6), aim=34)
    point = LUNGE._replace(hand=(38, -22), aim=-72, lean=-10, hip=(8, 62))
    aloft = Pose(hand=(-22, 32), other=(30, 24), aim=4, nod=10, wind=24, hip=(0, 80), foot=(-8, 9), rear=(10, 14))
    planted = CROUCH._replace(hand=(42, -14), aim=-4, lean=-12, hip=(2, 54))
    gather = [back._replace(wind=wind, aim=34 + wind / 3, mood="fierce") for wind in (4, 16, 28, 18)]
    return repertoire(rest, ready, (6, 18), aloft._replace(hip=(0, 71), foot=(-10, 0), rear=(11, 0)), {
        "strike": strike(ready, back, point), "charge": gather,
        "plant": strike(ready, aloft, planted, planted._replace(wind=8)),
        "beam": strike(ready, back, point._replace(other=(40, -6)), point._replace(other=(40, -6), wind=40, mood="fierce")),
        "invoke": strike(ready, planted, aloft)})


def archer():
    rest = Pose(other=(20, -36), aim=-16)
    ready = WIDE._replace(hand=(14, -30), other=(34, -22), aim=-24)
    nocked = WIDE._replace(hand=(40, -4), other=(44, -2), lean=0, drawn=8, mood="fierce")

    def shot(stance, aim):
        other = moved((0, 0), (45, -2), aim)
        pulled = stance._replace(hand=moved((14, -2), (8, 0), aim), other=other, aim=aim, drawn=28, mood="fierce", nod=aim / 3)
        loosed = pulled._replace(hand=(-16, -2), drawn=0, wind=20)
        return [between(nocked, pulled, 0.1), between(nocked, pulled, 0.6), pulled, loosed, loosed._replace(wind=10),
                between(loosed, ready, 0.6)]

    level = shot(WIDE._replace(lean=3), 0)
    return repertoire(rest, ready, (20, 7), Pose(other=(30, 30), hand=(8, -26), aim=30, wind=12), {
        "strike": level, "kneel": shot(WIDE._replace(hip=(-4, 48), foot=(-30, 0), rear=(24, 0)), 0),
        "skyward": shot(COILED, 52), "volley": [level[2], level[3]] * 3,
        "charge": [level[2]._replace(drawn=drawn, wind=drawn - 10, lean=drawn / 5) for drawn in (22, 28, 33, 36)]})


def holder():   # of something that stays upright
    rest = Pose(hand=(-18, -32))
    ready = rest._replace(hand=(30, -20))
    return repertoire(rest, ready, (6, 18), rest._replace(hand=(-26, 6), other=(34, 20), lean=3), {
        "strike": strike(ready, COILED._replace(hand=(-28, 16), aim=-30), LUNGE._replace(hand=(46, 0), aim=60))})


def brute():
    ready = WIDE._replace(hand=(-6, -42), other=(14, -40), lean=-8)
    aloft = COILED._replace(hand=(6, 44), other=(10, 44))
    return repertoire(ready, ready, (16, 16), aloft, {
        "strike": strike(ready, aloft, CROUCH._replace(hand=(40, -26), other=(30, -34), lean=-36))})


POSES = {kind.__name__: kind() for kind in (fighter, caster, archer, holder, brute)}
STANCES = {"sword": "fighter", "sabre": "fighter", "axe": "fighter", "pick": "fighter", "staff": "caster",
           "scythe": "caster", "bow": "archer"}
