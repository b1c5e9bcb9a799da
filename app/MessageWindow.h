#pragma once

#include <string>

// Shows a native message box in a process of its own, so that the game goes on behind it. While one is open,
// no other is shown.
void openMessageWindow(const std::string& text, const std::string& title);

// The first call in main: true when this is that process, and the player has closed the box.
bool wasMessageWindow(int argc, char** argv);
