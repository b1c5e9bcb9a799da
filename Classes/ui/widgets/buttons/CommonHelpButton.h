#pragma once

#include "ui/widgets/buttons/UIGButton.h"

// A question mark that opens its window's help text beside itself:
//
//     put(this, CommonHelpButton::create(CommonHelpButton::Round, CommonHelpButton::Skills)).at(820, 560);
class CommonHelpButton : public UIGButton
{
public:
    enum ResType : int
    {
        Square,
        Round,
        Special
    };
    enum UIFlags : int   // rows of config/prompt.xml
    {
        Attributes = 10001,
        Character = 10002,
        Skills = 10003,
        Blacksmith = 10004,
        StarSigns = 10005,
        Runes = 10006,
        WishTree = 10007,
        Mining = 10009,
        StarSummoning = 10010,
        TrialLand = 10011,
        Rooms = 10012,
        DailyTasks = 10013,
        AuctionSale = 10014,
        Arena = 10032,
        WesternJourney = 10045,
        Talismans = 10046,
    };

    // Null without its text. The second form adds it to a parent, with its middle at the point.
    static CommonHelpButton* create(ResType type, UIFlags flags);
    static CommonHelpButton*
    create(Node* parent, ResType type, UIFlags flags, Point point, int priority = 0, int zOrder = 0);
    bool init(ResType type, UIFlags flags);

private:
    void onButtonClick();
    Point getPlaceOfBox(Size box) const;
    int getZOrderOfBox() const;

    UIFlags m_flags{};
};
