#pragma once

#include "ui/widgets/frames/GameWindow.h"

// A window in the usual small frame, with a title and a close button:
//
//     if (!DialogFrame::init({590, 380}, text(ArmyText::Donate))) return false;
//     Node* box = addInnerBox(190);
//     put(box, label(text(ArmyText::HowMuch), 20)).center(0, 60);
//     addOkAndCancel({this, &ArmyDonation::onOk});
class DialogFrame : public GameWindow
{
public:
    bool
    init(Size size, const std::string& title, TextStyle titleStyle = {35}, Beside beside = Beside::Blocked);

    Label* getTitle() const { return m_title; }   // its place is that of its middle
    UIGButton* getCloseButton() const { return m_closeButton; }

    Node* addInnerBox(float height);   // at (25, 90), above the buttons
    // Cancel closes the window, and OK has to do so itself. Gives OK.
    UIGButton* addOkAndCancel(Handler<UIGButton*> ok, TextStyle captions = {});

private:
    Label* m_title = nullptr;
    UIGButton* m_closeButton = nullptr;
};
