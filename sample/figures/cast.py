"""Who is who: every figure of the sample world under its model's id, as a way to make it and its size."""
from functools import partial
from beasts import Bat, Gate, Rat, Steed, Tower, Wolf
from people import Golem, Person
from wardrobe import STEEL, Look


def person(cloth, size=1, **look): return partial(Person, Look(cloth, **look)), size
def woman(cloth, size=0.97, **look): return person(cloth, size, female=True, **look)
def creature(kind, *colors, size=1): return partial(kind, *colors), size


HEROES = {
    21104: person("#b8342c", armour=STEEL, cape="#c83c30", hair="#7a4020", hat="band", boots="#7c8698", stout=1.08,
                  sleeves="#5a4c58", weapon="sword"),
    21204: woman("#c03848", armour="#e4dcd0", cape="#b02c44", hair="#f4c454", style="tail", hat="circlet", magic="#e84858",
                 boots="#9aa2b4", sleeves="#f6c8a0", eyes="#3c9c88", weapon="sword"),
    22104: person("#3458b8", skirt="robe", hat="wizard", hair="#dce0ec", cape="#28387c", weapon="staff"),
    22204: woman("#7c44b8", skirt="robe", hat="wizard", hair="#f08cb0", style="long", eyes="#9048c0", magic="#ff9cf0",
                 weapon="staff"),
    23104: person("#3c8444", trim="#d8c488", hat="cap", hair="#d89c40", legs="#7c6040", sleeves="#e4d8b4", quiver=True,
                  eyes="#48883c", weapon="bow"),
    23204: woman("#2c9478", trim="#f0e0a8", hair="#d4582c", style="braid", hat="circlet", magic="#70f0a0", legs="#e4d8b4",
                 sleeves="#f6c8a0", quiver=True, eyes="#48883c", weapon="bow"),
}

# A costume keeps its wearer's class and sex, and has the id of his plain look + 6, + 8 and so on
COSTUMES = [
    dict(cloth="#f4ecdc", armour="#eab648", cape="#3050b0", hat="helmet", hat_color="#eab648"),
    dict(cloth="#a8d0e0", trim="#e8f8ff", cape="#e8f8ff", hat="circlet", hair="#f0f4ff"),
    dict(cloth="#302c44", trim="#9048c0", hat="hood", mask="#403844", legs="#201c2c"),
    dict(cloth="#4c9040", trim="#d8c488", cape="#2c6030", hat="band", hair="#70b050"),
    dict(cloth="#602024", armour="#302428", cape="#e04820", hat="horns", eyes="#ff5040"),
    dict(cloth="#f09830", trim="#fff0b0", skirt="robe", hat="circlet", hair="#f4c454"),
]
HEROES |= {20010 + 1000 * occupation + 100 * sex + 2 * number: dress(weapon=weapon, **look)
           for occupation, weapon in enumerate(("sword", "staff", "bow"), 1)
           for sex, dress in enumerate((person, woman), 1) for number, look in enumerate(COSTUMES)}

# The poses of each class's animation types
STRIKES = {
    1: {101: "strike", 102: "backhand", 103: "thrust", 104: "slam", 22: "rush", 23: "uppercut", 24: "whirl",
        25: "pierce", 26: "dive"},
    2: {13: "charge", 21: "strike", 22: "plant", 23: "beam", 24: "strike", 25: "plant", 26: "invoke"},
    3: {302: "charge", 21: "strike", 22: "kneel", 23: "strike", 24: "kneel", 25: "volley", 26: "skyward"},
}

MONSTERS = {
    20001: creature(Rat, "#8c7464", "#ff5040"),
    20002: creature(Wolf, "#94704c", "#ffd040"),
    20003: creature(Wolf, "#8c98ac", "#ff5040", size=1.45),
    20004: creature(Bat, "#5c4878", "#ffd040"),
    20005: person("#4c6468", 0.95, trim="#384448", skin="#8cb8a4", eyes="#c0ffe8", eerie=True, hair="#3c5048", beard="short",
                  hat="lamp", hat_color="#94703c", sleeves="#8cb8a4", weapon="pick"),
    20006: person("#a8d0e0", 0.95, trim="#e8f8ff", skin="#384868", hair="#28344c", eyes="#80f0ff", eerie=True, hat="hood",
                  skirt="wisp", magic="#90ffc8", weapon="lantern"),
    20007: creature(Golem, "#8c8480", "#ffa030", size=1.35),
    20008: person("#7c5c40", 0.96, trim="#4c3828", hat="scarf", hat_color="#b03830", mask="#403844", hair="#2c2428",
                  skin="#e0a878", sleeves="#e0a878", eyes="#5c4028", weapon="sabre"),
    20009: person("#585c44", 0.96, trim="#34382c", hat="hood", mask="#b03830", hair="#2c2428", skin="#e0a878", quiver=True,
                  eyes="#5c4028", weapon="bow"),
    20010: woman("#402c34", 1.2, armour="#84505c", cape="#c42424", hair="#e03820", style="long", hat="band",
                 hat_color="#282028", sleeves="#f6c8a0", eyes="#58a040", stout=1.12, weapon="axe"),
    20011: creature(Steed, "#3c3454", "#58b8ff"),
    20012: person("#342848", 1.35, trim="#b070f0", armour="#585074", cape="#5c2078", skin="#7c7498", eyes="#ff60e0", eerie=True,
                  hat="horns", skirt="robe", boots="#342848", magic="#c878ff", stout=1.2, weapon="scythe"),
}

NPCS = {
    30001: person("#345c9c", armour=STEEL, hat="helmet", beard="short", boots="#7c8698", stout=1.1, weapon="spear"),
    30002: woman("#a05838", 0.92, trim="#e8d0a0", skirt="robe", apron="#f4ecd8", hair="#d4d0d0", style="bun", stout=1.3,
                 weapon="mug"),
    30003: person("#8c8478", 1.04, apron="#5c3c28", hair="#c05828", style="bald", beard="long", skin="#e8ac80",
                  sleeves="#e8ac80", stout=1.35, weapon="hammer"),
    30004: woman("#2c8c8c", skirt="robe", hair="#3c2850", style="tail", eyes="#b07828", magic="#ff6880", weapon="flask"),
    30005: person("#8c6844", trim="#d8c488", skirt="robe", style="bald", hair="#a8a098", stout=1.2, weapon="book"),
    30006: person("#54406c", 0.95, hat="hood", cape="#403054", hair="#28242c", beard="short", eyes="#98882c", stout=0.9,
                  weapon="purse"),
    30007: woman("#4c7434", trim="#c8b478", hat="hood", cape="#385828", hair="#e8cc80", style="braid", quiver=True,
                 weapon="bow"),
    30008: person("#8c2428", 1.05, armour="#d8a848", hair="#241c20", style="swept", beard="short", skin="#c08858",
                  sleeves="#c08858", eyes="#5c4028", stout=1.2, weapon="sabre"),
    30009: woman("#283070", trim="#e0e8ff", skirt="robe", hair="#e8ecff", style="long", hat="circlet", cape="#4858b0",
                 magic="#fff0a0", weapon="staff"),
    30010: person("#602028", 1.06, armour="#606878", cape="#881c24", hair="#c0c0c4", style="swept", beard="long",
                  boots="#484c58", stout=1.2, weapon="sword"),
    30011: person("#e09830", 0.82, trim="#fff0c0", hat="cap", hat_color="#3878b0", hair="#b85828", sleeves="#f4ecd8",
                  weapon="purse"),
}

GATES = {60001: creature(Gate, "#b070ff", "#9890a0", size=1.2), 10997: creature(Gate, "#50c0ff")}
BOSSES = {820000: creature(Golem, "#787088", "#ff5830", size=2.6), 820001: creature(Golem, "#787088", "#ff5830", size=2.4),
          830001: creature(Tower, "#b8b0a4", "#c070ff")}

# The client hangs the world boss on its map's upper edge, and has it hit from far away: where its feet are from there,
# and its reach
HANGING = {820001: ((-370, -600), 600)}

EVERYBODY = HEROES | MONSTERS | NPCS | GATES | BOSSES
