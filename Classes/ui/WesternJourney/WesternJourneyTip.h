#pragma once

#include "ui/widgets/frames/GameWindow.h"

struct FightPlayerData;

// Who guards a stage of the western journey, or what its box holds. A locked stage tells neither.
class WesternJourneyTip : public GameWindow
{
public:
    enum Kind
    {
        Opponent = 1,
        Reward,
    };

    static WesternJourneyTip* create(Kind kind, int stageIndex, int maxLayer, const FightPlayerData& stage);
    bool init(Kind kind, int stageIndex, int maxLayer, const FightPlayerData& stage);

private:
    void showOpponent(const FightPlayerData& stage, const Rect& panel);
    void addFightButton(float y);
    void showReward(const FightPlayerData& stage);
    void addTakeButton(const FightPlayerData& stage);
    void onGetReward();

    int m_stageIndex = 0;
};
