#pragma once

#include "ui/Athletics/ArenaFrame.h"
#include "ui/Athletics/ArenaRecords.h"

class CReadNetData;
class ListRow;

// The players of the cruel trial, each of whom can be challenged; or why the player can't take part.
class CruelTrial : public TrialFrame
{
public:
    static CruelTrial* create();
    bool init() override;

private:
    void onPlayers(const CReadNetData& packet);
    void onPoints();
    void onClosed();
    void onNotQualified();
    void askForTime(int notice);
    void onTime(const CReadNetData& packet);

    void show(const std::string& time);
    void fillRow(ListRow* row, const PlayerArenaActivity& rival);
    void challenge(int playerId);

    AddPlayerArenaActivity m_trial;
    int m_refusal = 0;   // the text that says why
};
