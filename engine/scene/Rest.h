#pragma once

// Tells that the game has rested for so long. At the start of the next frame every running countdown, a timer
// of 1 or 60 seconds without end, is called once for each interval that has passed. Actions and all other
// timers go on where they stood.
void makeUpFor(float seconds);

float secondsSinceFrame();   // in real time, since the last frame began
