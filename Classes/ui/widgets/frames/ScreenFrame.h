#pragma once

#include "ui/widgets/frames/GameWindow.h"

class TabRow;

// A window on the whole screen, as large as its background, with a title on the left and a close button:
//
//     if (!ScreenFrame::init(text(ArmyText::List), {28, Amber})) return false;
//     putBox(this, {40, 40, 880, 487});
class ScreenFrame : public GameWindow
{
public:
    bool init(const std::string& title, TextStyle titleStyle = {35, Yellow}, const CloseCorner& close = {});

    void onEnter() override;

    Label* getTitle() const { return m_title; }   // its place is the middle of its left edge
    // The middle of the title's band, where tabs and buttons stand, too.
    float getTitleY() const { return getContentSize().height - 53.5f; }
    UIGButton* getCloseButton() const { return m_closeButton; }

protected:
    // Makes the title end before the tabs. Those that are on the window when it enters need no call.
    void leaveRoomFor(const TabRow* tabs);

private:
    Label* m_title = nullptr;
    UIGButton* m_closeButton = nullptr;
};
