#pragma once

class Frames;
class Hand;

// Taps, double-taps and drags whatever takes touches just then, types into fields and presses back, so many
// times. It can't quit the game. The same seed gives the same run. Throws a TourFailure when nothing has
// answered its touches for long.
void runMonkey(unsigned seed, int steps, Hand& hand, Frames& frames);
