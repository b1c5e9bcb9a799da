#pragma once

#include "ui/widgets/frames/GameWindow.h"

// A window on the whole screen, with a title on the left and a close button:
//
//     if (!ScreenFrame::init(text(ArmyText::List), {28, Amber})) return false;
//     putBox(this, {40, 40, 880, 487});
class ScreenFrame : public GameWindow
{
public:
    static constexpr float TitleY =
        586.5f;   // the middle of the title's band, where tabs and buttons stand too

    bool init(const std::string& title, TextStyle titleStyle = {35, Yellow});

    Label* getTitle() const { return m_title; }   // its place is the middle of its left edge
    UIGButton* getCloseButton() const { return m_closeButton; }

private:
    Label* m_title = nullptr;
    UIGButton* m_closeButton = nullptr;
};
