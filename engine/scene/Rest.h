#pragma once

// The game has rested for so long. In the next frame, before anything else, whoever counts the seconds or the
// minutes is called for all that have passed, as after a frame of more than a second: the scheduler knows
// them by their intervals of 1 and 60 seconds without end. What others wait for goes on where it stood.
void makeUpFor(float seconds);

float secondsSinceFrame();   // in real time, since the last one began
