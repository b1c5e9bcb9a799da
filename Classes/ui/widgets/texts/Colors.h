#pragma once

#include "engine/base/Color.h"

// The colours that several features share, besides those of the engine. A name means one colour in the whole
// game, so a window that needs another one takes a name that isn't here.
inline constexpr Color3 Pale{204, 191, 132}, Bright{255, 240, 170};   // most texts, and those that stand out

inline constexpr Color3 Blue{0, 155, 206}, Purple{213, 0, 255};   // of quality, with Green, Gold and Red

inline constexpr Color3 Snow{255, 250, 255}, Chalk{250, 250, 250}, Ivory{242, 238, 230},
    Eggshell{255, 244, 193};
inline constexpr Color3 Cream{255, 239, 165}, Straw{255, 239, 148}, Primrose{255, 247, 158},
    Peach{255, 215, 124};
inline constexpr Color3 Parchment{230, 227, 198}, Barley{221, 207, 142}, Biscuit{221, 201, 146};
inline constexpr Color3 Fawn{225, 195, 129}, Rye{201, 185, 123}, Clay{188, 178, 134};
inline constexpr Color3 Yellow{255, 255, 0}, Lemon{246, 240, 66}, Amber{255, 220, 0}, Honey{255, 210, 0};
inline constexpr Color3 Corn{255, 209, 0}, Sunflower{255, 200, 0}, Saffron{255, 198, 0},
    Marigold{255, 180, 0};
inline constexpr Color3 Apricot{245, 175, 24}, Brass{235, 182, 35}, Ochre{221, 156, 0}, Bronze{184, 134, 11};
inline constexpr Color3 Orange{255, 165, 0}, Papaya{255, 153, 0}, Carrot{255, 150, 0}, Tangerine{255, 114, 0};
inline constexpr Color3 Magenta{255, 0, 255}, Cerise{244, 0, 241}, Violet{232, 0, 255}, Orchid{243, 110, 255};
inline constexpr Color3 Sky{0, 191, 255}, Azure{0, 186, 255}, Lime{0, 240, 0}, Grass{0, 204, 0};

inline constexpr Color3 Faded{192, 187, 176}, Cinder{128, 128, 128}, Grey{125, 125, 125},
    Slate{100, 100, 100};
inline constexpr Color3 Taupe{126, 117, 94}, Umber{126, 110, 88}, Soot{20, 20, 20};
inline constexpr Color3 Khaki{130, 120, 90}, Dust{132, 117, 90}, Olive{128, 119, 80};
