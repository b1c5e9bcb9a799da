#pragma once

#include "common/Notices.h"
#include "net/MessageIds.h"
#include "ui/widgets/frames/DialogFrame.h"

#include <array>

class RowList;

namespace SiegeNotice
{
constexpr UiNotice::Id FirstPageClosed{640};
}

using SiegeTimes = std::array<std::string, 4>;   // as the server words them; no page shows them

// The frame of the siege's pages.
class SiegePage : public DialogFrame
{
protected:
    bool init(Size size, int title);

    Placed<UIGButton> addButton(int caption, Handler<UIGButton*> click, float y);   // in the page's middle
    // A caption with its value, by the lower left corner or another point of the left edge. Gives the
    // value's label.
    Label* addValue(
        Point place, const std::string& caption, const std::string& value, Color3 color, float anchorY = 0);
};

// A page with a list, and a button that sends the id of the chosen row.
class ChoicePage : public SiegePage
{
protected:
    static constexpr float RowHeight = 60;
    static constexpr const char *RowFrame = "FrameDisable.png", *ChosenRowFrame = "FrameSelect.png";

    struct Deed
    {
        int caption;
        MessageId::Id request;
        int reminder;   // the text for a player who has chosen nothing
    };
    void addChoice(RowList* list, Point place, Deed deed, float buttonY);
};
