#pragma once

#include "engine/scene/Node.h"
#include "ui/widgets/texts/Caption.h"

class UIGButton;

constexpr const char* MailSheet = "mailBox.plist";   // each window with such pages keeps it in use

// A page of the mailbox, with its frame and its heading.
class MailPage : public Node
{
public:
    static constexpr Size FrameSize{653, 628};

protected:
    static constexpr Color3 Ink{255, 246, 204}, Faint{96, 90, 60};

    struct LetterLook
    {
        int party;   // the caption of the first row: who gets it, or has sent it
        Color3 captionColor;
        float rowGap, rulePitch;
        bool hasOwnBoxes = false;   // behind both rows, as large as their picture
    };

    // Where the parts of a letter go, by their lower left corners.
    struct LetterPlaces
    {
        Rect paper;
        Point party, subject;
    };

    // The heading's upper edge stands `drop` below the frame's.
    void addFrame(const std::string& heading, TextStyle style = {32, Lemon}, float drop = 32);
    LetterPlaces addLetter(const LetterLook& look);
    // `place` is 0 for the left button, and 1 for the right one.
    UIGButton* addButton(int place, const std::string& caption, Handler<UIGButton*> click);

private:
    float m_headingY = 0;
};
