/*
 * Sends a message for the player to the log first, then to the display last set, if there is one.
 */
#include "engine/base/MessageBox.h"

#include "engine/base/Log.h"

namespace
{
MessageBoxDisplay display = nullptr;
}

void setMessageBoxDisplay(MessageBoxDisplay newDisplay)
{
    display = newDisplay;
}

void showNativeMessageBox(const std::string& text, const std::string& title)
{
    logLine("Message to the player: %s: %s", title.c_str(), text.c_str());
    if (display) display(text, title);
}
