#pragma once

#include "ui/widgets/frames/GameWindow.h"

// Options side by side, each an icon over a word. It goes when one is chosen, or at a touch beside it:
//
//     const OptionStrip::Option top{icon, pressedIcon, text(ChatText::Top), {this, &ChatPanel::onTop}};
//     put(this, OptionStrip::create(background, {top})).at(x, y);
class OptionStrip : public GameWindow
{
public:
    struct Option
    {
        Node *icon, *pressedIcon;
        std::string caption;
        Handler<> choose;
    };

    static OptionStrip* create(Node* background, const std::vector<Option>& options);   // stretches it
    // One that lasts stays after a choice, and keeps the touch that ends it to itself.
    bool init(Node* background, const std::vector<Option>& options, bool lasts = false);
};
