#pragma once

#include <string>

using MessageBoxDisplay = void (*)(const std::string& text, const std::string& title);

// Tells the player about something that is wrong with the program itself, in a box of the system's. It never
// waits for an answer. Without a display, and when many come at once, the log alone has the text.
void showNativeMessageBox(const std::string& text, const std::string& title);

// What puts the boxes on the screen, when there is one.
void setMessageBoxDisplay(MessageBoxDisplay display);
