#pragma once

#include "engine/scene/Node.h"

struct ChatOption
{
    std::string icon;   // "Top" for the frames chatTop.png and chatSelectedTop.png; or a file with its ending
    int caption;
    Handler<> choose;
};

// Opens a strip of options over the chat panel, with its lower left corner at the point.
void showChatOptions(Node* panel, Point inWorld, const std::vector<ChatOption>& options);
