#pragma once

#include "ui/widgets/frames/GameWindow.h"

struct DialogLayout
{
    float titleDrop = 50;   // of the title's middle below the upper edge
    CloseCorner close = {};
    bool keepsBorders = false;   // of the frame's picture, instead of a third of it on each side
    GameWindow::Beside beside = GameWindow::Beside::Blocked;
};
// The layout that the dialogs of the crafts, costumes, mines and purchases share.
inline constexpr DialogLayout PopupLayout{45, {1, 12}, true};

// A window in the usual small frame, with a title and a close button:
//
//     if (!DialogFrame::init({590, 380}, text(ArmyText::Donate))) return false;
//     Node* box = addInnerBox(190);
//     put(box, label(text(ArmyText::HowMuch), 20)).center(0, 60);
//     addOkAndCancel({this, &ArmyDonation::onOk});
//
// What differs is said in a word: DialogFrame::init({810, 555}, title, {28}, {.titleDrop = 52}).
class DialogFrame : public GameWindow
{
public:
    bool
    init(Size size, const std::string& title, TextStyle titleStyle = {35}, const DialogLayout& layout = {});

    Label* getTitle() const { return m_title; }   // its place is that of its middle
    UIGButton* getCloseButton() const { return m_closeButton; }

    Node* addInnerBox(float height);   // at (25, 90), above the buttons
    // Cancel closes the window; `ok` has to do so itself. Gives the OK button.
    UIGButton* addOkAndCancel(Handler<UIGButton*> ok, TextStyle captions = {});

private:
    Label* m_title = nullptr;
    UIGButton* m_closeButton = nullptr;
};
