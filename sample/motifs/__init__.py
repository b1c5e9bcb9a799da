"""The little drawings on icons, buttons and maps. Each is a function of one of these modules.

A list names one as `gem`, in another of the colours of `drawing.TINTS` as `gem:blue`, and with a second one lying on
it as `shield:green+leaf`. A number is a size or a stage: `inn:3`."""
from functools import lru_cache
from . import animals, buildings, country, gear, goods, nature, skills, tools
from .drawing import TINTS

MOTIFS = {name: make for module in (animals, buildings, country, gear, goods, nature, skills, tools)
          for name, make in vars(module).items() if getattr(make, "__module__", None) == module.__name__}
MARGIN = 1.3   # a glow reaches beyond the square


def single(word):
    name, *options = word.split(":")
    return MOTIFS[name](*(int(option) if option.isdigit() else TINTS[option] for option in options))


def named(words):
    ground, _, emblem = words.partition("+")
    return single(ground).put(single(emblem), size=0.56) if emblem else single(ground)


@lru_cache(None)
def motif(words, side, zoom):
    """Its picture, in whose middle the square has that side; `zoom` times larger than it will be seen."""
    whole = round(side * zoom * MARGIN)
    outline = min(0.6 + side / 80, 1.5) * zoom
    return named(words).image((whole, whole), (whole / 2, whole / 2), side * zoom / 100, outline)
