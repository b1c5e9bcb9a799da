#pragma once

#include "ui/widgets/frames/GameWindow.h"

#include <span>

// The level ranges or the qualities, under their box in a search form. The first touch closes it.
class AuctionDropDownList : public GameWindow
{
public:
    enum Kind
    {
        Levels,
        Qualities
    };
    struct Choice
    {
        int text;
        Color3 color = Pale;
        int levelFrom = 0, levelTo = 500;
    };

    static std::span<const Choice> choicesOf(Kind kind);   // the first lets everything through
    static AuctionDropDownList* create(Kind kind, int chosen);
    bool init(Kind kind, int chosen);
    bool touchBegan(Touch* touch) override;

private:
    int m_chosen = 0;
    float m_rowHeight = 1;
};
