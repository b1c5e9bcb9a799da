#pragma once

class Scene;

// Plays the phone's part from the launch to the end, and answers the program's exit code. A first scene takes
// the place of the game's own.
int runOnDesktop(int argc, char** argv, Scene* (*firstScene)() = nullptr);
