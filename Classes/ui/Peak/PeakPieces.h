#pragma once

#include "ui/Peak/PeakRecords.h"
#include "ui/widgets/frames/DialogFrame.h"

class ListRow;

// What the window of the peak duel is made of.

Label* duelLabel(const std::string& text, Color3 color);
__PeakVsData& ownDuels();
int currentSecond();

UIGButton* createOpponentCard(const PeakPlayerData& opponent, Handler<UIGButton*> challenge);

// The rest after a duel, with the button that ends it for gold. It ends the rest in the player's record when
// that is over, and goes.
class PeakRest : public Node
{
public:
    static PeakRest* create(Handler<UIGButton*> end);   // null when he needn't rest
    bool init(Handler<UIGButton*> end);

    static int getSecondsLeft();

private:
    void tick();

    Label* m_clock = nullptr;
};

// The best of the ladder.
class PeakTopTen : public DialogFrame
{
public:
    static PeakTopTen* create(std::vector<PeakPlayerData> players);
    bool init(std::vector<PeakPlayerData> players);

private:
    void fillRow(ListRow* row, const PeakPlayerData& player);
};
