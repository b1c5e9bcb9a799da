#pragma once

#include "ui/widgets/frames/GameWindow.h"

// A help text in a box, which scrolls a long one. A tap beside it closes it.
class CommonHelpBox : public GameWindow
{
public:
    // A backslash and an n break the line. Null without a text.
    static CommonHelpBox* create(const std::string& text, int priority);
    bool init(const std::string& text, int priority);
    void close() override;
};
