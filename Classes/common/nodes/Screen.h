#pragma once

#include "engine/base/Geometry.h"

// The design area, 960 x 640 on every screen, and the margins that a screen of another aspect leaves on each
// side of it, in the same points.
float getScreenWidth();
float getScreenHeight();
float getScreenOffsetX();
float getScreenOffsetY();
Size getScreenSize();   // of the design area
Point getScreenMiddle();
Rect getWholeScreen();   // with its margins; the design area begins at the origin

// Turns a place in the design area into pixels of the frame, for clipping.
void displayPosCorrect(Rect& rect);
