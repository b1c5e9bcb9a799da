"""What people look like: heads, clothes and weapons as pieces, all seen half from the right."""
from dataclasses import dataclass
from pieces import INK, Piece, dark, light

GOLD, STEEL, WOOD, LEATHER, BONE = "#eab648", "#b8c4d4", "#8a5630", "#6e4428", "#eee2c4"


@dataclass(frozen=True)
class Look:
    cloth: str
    trim: str = GOLD
    legs: str = "#4a3c4c"
    boots: str = LEATHER
    sleeves: str = None   # those of the cloth
    skin: str = "#f6c8a0"
    eyes: str = "#4a78b8"
    hair: str = "#6a3c22"
    style: str = "short"   # of the hair
    beard: str = None
    hat: str = None
    hat_color: str = None
    mask: str = None
    skirt: str = "tunic"
    apron: str = None
    armour: str = None
    cape: str = None
    quiver: bool = False
    female: bool = False
    eerie: bool = False   # with glowing eyes
    stout: float = 1
    weapon: str = None
    magic: str = "#6cd8ff"


FRINGES = {
    "short": "-19,15! -26,28 -24,42! -29,48! -16,51! -15,60! -3,55! 5,63! 11,54! 24,55! 22,47! 30,38! 24,37! 23,29! "
             "17,38! 11,29! 5,38! -3,29! -7,36! -11,22! -15,29!",
    "swept": "-20,10! -26,28 -21,47 -2,56 18,52 27,39 25,22! 19,36 13,42! 5,33 -9,29! -12,17! -15,27!",
    "bangs": "-17,2! -25,22 -23,44 -4,56 17,52 27,38 26,14! 22,30! 17,37! 14,31! 8,39! 3,31! -3,37! -8,29 -10,8! -14,16!",
    "bald": "-19,14! -25,26 -21,38! -13,32 -11,23! -15,28!",
}
HAIR = {   # the fringe, and what hangs behind the shoulders
    "short": ("short", None), "swept": ("swept", None), "bald": ("bald", None),
    "long": ("bangs", "-18,46 -29,24 -33,-6 -38,-32! -27,-24! -22,-37! -13,-24! 0,-28! 18,-14! 24,20 10,44"),
    "tail": ("bangs", "-16,48! -26,60 -41,54 -47,30 -45,6 -52,-14! -36,-2 -31,20 -29,40"),
    "braid": ("swept", "-18,26 -29,12 -28,0! -34,-10 -31,-19! -36,-28 -35,-42! -25,-30 -25,-21! -20,-11 -21,-2! -12,8"),
    "bun": ("swept", "-12,50 -20,62 -33,58 -36,45 -24,37"),
}


def eye(head, look, x, wide, mood):
    if mood == "hurt":
        side = 1 if wide > 3.5 else -1
        return head.line(f"{x - 3 * side},26! {x + 3 * side},22! {x - 3 * side},19!", width=1.7)
    if look.eerie:
        return head.spot(x, 23, wide + 1, 5, INK).glow(x, 23, 10, look.eyes).spot(x, 23, wide - 1, 2.8, light(look.eyes, 0.6))
    tall = 5.6 if look.female else 4.6
    head.spot(x, 22, wide, tall, "#ffffff").spot(x + 0.9, 22, wide * 0.72, tall * 0.95, look.eyes)
    head.spot(x + 1, 22.6, wide * 0.42, tall * 0.6, INK).spot(x + 1.9, 24, 1.1, 1.3, "#ffffff")
    lash = 2 if look.female and wide > 3.5 else 0
    head.line(f"{x - wide - lash},{24.5 + lash / 2} {x},{22 + tall} {x + wide},25", width=1.7)


def face(head, look, mood):
    eye(head, look, 2, 4.3, mood)
    eye(head, look, 17, 3.3, mood)
    frown = 2.5 if mood == "fierce" else 0 if look.female else 1
    weight = 1.1 if look.female else 1.9
    head.line(f"-3,{31.5 + frown / 2} 7,{31.5 - frown}", dark(look.hair, 0.5), weight)
    head.line(f"14,{31.5 - frown} 21,{31.5 + frown / 2}", dark(look.hair, 0.5), weight)
    head.line("12,17! 13.5,14.5! 11.5,14!", dark(look.skin, 0.4), 0.9)
    if look.female and not look.eerie: head.spot(-2, 13.5, 3.8, 1.9, "#f4a090")
    if look.beard:
        head.solid("-13,19! -6,12 10,13 23,16! 23,4 12,-14! -2,-6 -12,6" if look.beard == "long" else
                   "-13,19! -5,11 10,12.5 23,15! 20,3 9,-4 -6,1", look.hair)
    if mood == "calm": head.line("6,9 10,7.6 14,9", "#b04848" if look.female else dark(look.skin, 0.7))
    else: head.spot(10, 7.5, 3.6, 2.8, "#6a1c28").spot(10, 9.2, 2.8, 0.9, "#ffffff")
    if look.mask: head.solid("-17,18! 8,17 24,18! 21,4 9,-9! -10,2", look.mask)


def hat(head, look):
    color = look.hat_color or look.cloth
    if look.hat == "wizard":
        head.solid("-40,36! -18,51 16,53 41,43! 20,39 -12,36", dark(color, 0.15))
        head.solid("-21,45! -14,64 -14,76 -31,78! -12,87 4,76 14,62 21,48! 0,44", color)
        head.solid("-21,45! -18,53! 0,52 18,55! 21,48! 0,44", look.trim).ball(8, 49, 3.6, 4, look.magic)
    elif look.hat == "hood":
        head.solid("-8,-3! -24,4 -30,26 -38,44! -18,56 4,59 22,50 29,33! 12,42 -5,37 -13,20", color)
        head.line("-8,-2 -12.5,20 -5,37 12,42 27,34", look.trim, 1.6)
    elif look.hat == "cap":
        head.solid("-8,52! -22,68 -40,72! -32,58 -16,48!", "#e85840")
        head.solid("-27,35! -20,52 -2,61 16,53 36,38! 8,39", color).line("-25,38 6,43 30,41", look.trim, 2)
    elif look.hat == "helmet":
        head.solid("2,55! -2,68 -20,70 -36,54 -38,36! -26,52 -14,52!", look.cape or look.cloth)
        head.solid("-12,8! -26,12! -27,34 -18,52 2,57 20,50 27,32! 8,35 -9,32!", look.armour or STEEL)
        head.line("-25,33 -8,35 8,38 25,35", look.trim, 2.4)
    elif look.hat == "lamp":
        head.solid("-30,33! -23,38! -16,52 2,57 19,50 25,39! 33,35! 4,34", color)
        head.ball(15, 46, 5.5, 6, "#fff0a0").glow(16, 46, 16, "#ffe070")
    elif look.hat == "band":
        head.solid("-23,37! -36,36 -44,24! -33,28 -35,16! -24,31!", color)
        head.solid("-25,32! -24,39! 2,43 26,41! 26,35! 2,36.5", color)
    elif look.hat == "scarf":
        head.solid("-22,28! -36,24 -38,12! -24,20!", color).solid("-24,22! -25,42 -6,57 17,53 27,38! 4,40", color)
    elif look.hat == "circlet":
        head.line("-22,39 2,42 25,41", look.trim, 2.2).ball(12, 42, 2.8, 3.6, look.magic)
    elif look.hat == "horns":
        head.solid("14,46! 28,56 27,78! 38,58 24,38!", dark(BONE, 0.25))
        head.solid("-12,6! -26,10! -27,34 -18,52! -8,50! 2,64! 9,51! 20,50! 27,31! 10,27! -9,32!", look.armour)
        head.solid("-8,44! -24,58 -22,84! -39,60 -20,34!", BONE).ball(10, 40, 3, 4.5, look.magic)


def head(look, mood):
    piece = Piece().limb(5, 6, 6, dark(look.skin, 0.15))
    piece.solid("-21,30 -16,45 2,50 19,44 24,30 23,16 17,5 8,0.5 -7,4 -18,14", look.skin)
    face(piece, look, mood)
    piece.ball(-15, 20, 3.6, 5, look.skin)
    if look.hat not in ("helmet", "horns"):
        fringe = "swept" if look.hat in ("hood", "cap", "lamp", "scarf", "wizard") and look.style == "short" else HAIR[look.style][0]
        piece.solid(FRINGES[fringe], look.hair)
        if fringe != "bald": piece.line("-15,43 -6,48 4,49", light(look.hair, 0.4), 2)
    hat(piece, look)
    return piece


def mane(look):
    path = HAIR[look.style][1]
    return Piece().solid(path, dark(look.hair, 0.1)) if path else None


def torso(look):
    piece = Piece(look.stout)
    if look.female: piece.solid("-13,-4! -10,16 -15,36 -11,48 0,51 11,47 17,33 11,18 13,-4!", look.cloth)
    else: piece.solid("-15,-4! -15,16 -19,38 -13,49 0,52 14,48 19,34 15,15 15,-4!", look.cloth)
    if look.armour:
        piece.solid("-12,20! -15,38 -9,46! 4,42 13,46! 19,34 13,20! 5,15!", look.armour)
        piece.line("5,41 7,30 5,17", dark(look.armour, 0.35)).ball(6, 32, 3.4, 3.8, look.trim)
    elif look.quiver: piece.rod("12,46 2,28 -11,12", LEATHER, 4).ball(4, 31, 2.6, 2.6, GOLD)
    elif look.apron: piece.solid("-5,40! 13,40! 14,4! -8,4!", look.apron)
    else: piece.line("-7,48! 6,31! 12,46!", look.trim, 2.6).line("6,31 6,10", look.trim, 2.2)
    if look.cape: piece.solid("-17,46 -8,54 12,52 15,46 6,41 -8,42", look.cape).ball(8, 45, 2.8, 2.8, GOLD)
    waist = 12.5 if look.female else 16
    return piece.solid(f"{-waist},4! {-waist},11! {waist},11! {waist},4!", LEATHER).ball(6, 7.5, 4, 4.2, GOLD)


def skirt(look):
    piece = Piece(look.stout)
    if look.skirt == "tunic":
        piece.solid("-14,6! -21,-17! -6,-22 4,-19! 12,-22 21,-17! 14,6!", look.cloth)
        piece.line("-19,-15.5 -6,-20 4,-17! 12,-20 19,-15.5", look.trim, 2)
        if look.armour: piece.solid("-15,5! -22,-12! -6,-17! -3,4!", look.armour)
    elif look.skirt == "robe":
        piece.solid("-13,6! -20,-22 -30,-56! -10,-61 12,-61 29,-56! 20,-22 13,6!", look.cloth)
        piece.flat("5,4! 1,-60! 17,-59! 9,4!", light(look.cloth, 0.5)).line("-9,-12 -14,-52", dark(look.cloth))
        piece.line("-28,-54 -10,-58.5 12,-58.5 27,-54", look.trim, 3)
    elif look.skirt == "wisp":
        piece.solid("-14,8! -22,-20 -44,-44! -26,-41! -28,-60! -12,-48! -4,-62! 4,-44! 14,-50! 19,-20 14,8!", look.cloth)
    if look.apron: piece.solid("-7,5! -10,-34! 6,-38 20,-34! 14,5!", look.apron)
    return piece


def arm(look):
    sleeve, thick = look.sleeves or look.cloth, (5.4 if look.female else 6.6) * look.stout ** 0.7
    upper, lower = Piece().limb(23, thick + 0.6, thick - 0.6, sleeve), Piece().limb(18, thick - 0.8, thick - 1.6, sleeve)
    if look.armour:
        upper.solid("-11,-9! -11,3 0,10 11,3 11,-9! 0,-6", look.armour).line("-10,-8 0,-5 10,-8", look.trim, 2)
    if look.skirt in ("robe", "wisp") and not look.sleeves:
        lower.solid("-5,-2! -11,-18! 8,-17! 5,-2!", sleeve).line("-9.5,-16.5 7,-15.6", look.trim, 2.4)
    else:
        lower.solid(f"{-thick},-7! {1 - thick},-18! {thick - 1},-18! {thick},-7!", look.armour or look.boots)
    return upper, lower.ball(0, -23, 5, 5.2, look.skin)


def leg(look):
    if look.skirt == "wisp": return None, None, None
    thick = (7 if look.female else 8.2) * look.stout ** 0.6
    foot = Piece().solid("-6,3! -7,-7! 16,-7! 14,-1 5,3!", look.boots)
    if look.skirt == "robe":   # which goes along with the legs
        shin = Piece().solid("-10,6! -16,-26! 14,-26! 10,4", look.cloth).line("-14,-24 12,-24", look.trim, 3)
        return Piece().limb(33, thick + 2, 10, look.cloth), shin, foot
    thigh = Piece().limb(33, thick + 1, thick - 1.4, look.legs)
    shin = Piece().limb(31, thick - 1.4, thick - 2.6, look.legs)
    shin.solid(f"{-thick},-8! {2 - thick},-33! {thick - 2},-33! {thick},-6!", look.boots)
    shin.line(f"{1 - thick},-9.5 {thick - 1},-7.6", light(look.boots, 0.3), 2.4)
    if look.armour: shin.ball(2, -1, 6, 6.5, look.armour)
    return thigh, shin, foot


def back(look):   # what hangs from the shoulders
    piece = Piece(look.stout)
    if look.cape:
        piece.solid("8,2! -13,2 -25,-30 -36,-84! -22,-80 -12,-88! 0,-82 12,-84! 10,-30", dark(look.cape, 0.12))
        piece.line("-14,-20 -21,-76", dark(look.cape, 0.4))
    if look.quiver:
        for x, y in (-32, 16), (-26, 20), (-36, 10):
            piece.rod(f"-20,-6 {x},{y}", BONE, 1).solid(f"{x + 3},{y - 7}! {x - 4},{y - 2}! {x - 2},{y + 6}! {x + 4},{y + 2}!", "#e85840")
        piece.solid("-33,-1! -21,6! -2,-36! -13,-41!", LEATHER)
    return piece


# Weapons point upwards from the hand. Each comes with the place of its tip.
def sword(look):
    piece = Piece().rod("0,-11 0,9", LEATHER, 4).ball(0, -13, 3.6, 3.6, GOLD)
    piece.solid("-5.5,10! -7,70! 0,88! 7,70! 5.5,10!", "#dce6f2").line("0,14 0,70", "#8c9cb8", 1.6)
    return piece.solid("-16,15! -11,6 0,6 11,6 16,15! 0,13", GOLD).ball(0, 10, 3, 3.4, "#e04040"), (0, 84)


def sabre(look):
    piece = Piece().rod("0,-8 0,8", LEATHER, 4).solid("-3,9! -4,36 -13,66! 3,54 8,32 4,9!", "#cdd6e0")
    return piece.rod("-8,8 9,8", GOLD, 3), (-8, 62)


def staff(look):
    piece = Piece().rod("0,-52 0,56", WOOD, 3.6).glow(0, 70, 26, look.magic)
    piece.solid("0,50! -12,60 -14,74 -5,85! -9,72 0,60 9,72 5,85! 14,74 12,60", GOLD)
    return piece.ball(0, 72, 6.5, 7.5, look.magic).spot(2, 75, 2.2, 2.4, "#ffffff"), (0, 72)


def bow(look, drawn=0):
    piece = Piece().line(f"-15,51! {-15 - drawn},0! -15,-51!", BONE, 1)
    for y in 1, -1:
        piece.solid(f"-2,0! -1,{22 * y} -15,{48 * y} -11,{59 * y}! -10,{48 * y} 6,{24 * y} 4,0!", "#b06c30")
        piece.ball(2.5, 20 * y, 4, 2.2, GOLD)
    if drawn: piece.rod(f"{-15 - drawn},1 20,1", BONE, 1.2).solid("18,5! 29,1! 18,-3!", STEEL)
    return piece, (18, 0)


def axe(look):
    piece = Piece().rod("0,-22 0,72", WOOD, 4.4)
    for x in 1, -1: piece.solid(f"{2 * x},62! {12 * x},66 {22 * x},78! {29 * x},56 {22 * x},36! {12 * x},48 {2 * x},50!", STEEL)
    return piece.ball(0, 56, 4.5, 8, GOLD), (20, 58)


def pick(look):
    return Piece().rod("0,-12 0,56", WOOD, 4).solid("-26,44! -10,57 10,57 30,42! 8,49 -8,49", "#8a949c"), (26, 44)


def hammer(look):
    return Piece().rod("0,-8 0,34", WOOD, 4).solid("-12,30! -12,46! 14,47! 14,29!", "#8a949c"), (0, 40)


def spear(look):
    piece = Piece().rod("0,-66 0,88", WOOD, 3.4).solid("2,86! 26,80! 15,74! 24,66! 2,68!", look.cloth)
    return piece.solid("0,86! -6,96 0,116! 6,96", STEEL), (0, 110)


def scythe(look):
    piece = Piece().rod("0,-48 0,88", "#3c3048", 4.2).glow(24, 82, 30, look.magic)
    return piece.solid("-6,92! 26,95 54,78 66,52! 46,72 22,79 -4,76!", light(look.magic, 0.3)).ball(0, 84, 6, 7, BONE), (56, 66)


def lantern(look):
    piece = Piece().line("0,0 0,-10", width=2).glow(0, -24, 34, look.magic)
    piece.solid("-8,-15! -9,-34! 9,-34! 8,-15!", light(look.magic, 0.6)).line("0,-15 0,-34")
    return piece.solid("-11,-15! 0,-7! 11,-15!", "#4a4450").rod("-9,-36 9,-36", "#4a4450", 2.4), (0, -24)


def flask(look):
    piece = Piece().glow(0, 12, 18, look.magic).rod("0,14 0,25", "#d8ecf0", 4.4).ball(0, 10, 9, 9, look.magic)
    return piece.spot(3, 13, 2, 2.6, "#ffffff"), (0, 12)


def mug(look):
    return Piece().solid("1,-7! 1,11! 16,11! 16,-7!", WOOD).solid("-1,10 3,17 9,16 15,17 18,10 9,9", "#fff8e8"), (8, 10)


def book(look):
    piece = Piece().solid("-4,-4! -2,24! 18,22! 16,-6!", "#8a2c34")
    return piece.line("7,2 8,17", GOLD, 2).line("3,12 13,11", GOLD, 2), (8, 10)


def purse(look):
    return Piece().solid("-5,0! -2,-7! -11,-18 0,-27 11,-18 2,-7! 5,0!", "#c89858").ball(0, -18, 3.6, 3.6, GOLD), (0, -16)


WEAPONS = {make.__name__: make for make in (sword, sabre, staff, bow, axe, pick, hammer, spear, scythe, lantern, flask,
                                            mug, book, purse)}
