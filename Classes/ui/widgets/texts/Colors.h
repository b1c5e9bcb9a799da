#pragma once

#include "engine/base/Color.h"

// The colours that several features share, besides those of the engine. A name means one colour in the whole
// game, so a window that needs another one takes a name that isn't here.
inline constexpr Color3 Pale{204, 191, 132}, Bright{255, 240, 170};   // most texts, and those that stand out

inline constexpr Color3 Blue{0, 155, 206}, Purple{213, 0, 255};   // of quality, with Green, Gold and Red

inline constexpr Color3 Cream{255, 239, 165}, Straw{255, 239, 148}, Parchment{230, 227, 198};
inline constexpr Color3 Biscuit{221, 201, 146}, Fawn{225, 195, 129};
inline constexpr Color3 Yellow{255, 255, 0}, Lemon{246, 240, 66}, Amber{255, 220, 0}, Honey{255, 210, 0};
inline constexpr Color3 Saffron{255, 198, 0}, Marigold{255, 180, 0}, Apricot{245, 175, 24};
inline constexpr Color3 Brass{235, 182, 35}, Ochre{221, 156, 0}, Bronze{184, 134, 11};
inline constexpr Color3 Orange{255, 165, 0}, Carrot{255, 150, 0}, Tangerine{255, 114, 0};
inline constexpr Color3 Magenta{255, 0, 255};

inline constexpr Color3 Faded{192, 187, 176}, Grey{125, 125, 125}, Soot{20, 20, 20};
inline constexpr Color3 Taupe{126, 117, 94}, Umber{126, 110, 88};
inline constexpr Color3 Khaki{130, 120, 90}, Dust{132, 117, 90}, Olive{128, 119, 80};
