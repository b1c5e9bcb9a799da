#pragma once

#include "ui/Athletics/CountdownBox.h"

// Asks what the player stakes on a fight: one battle coin, or three, which props can make up for. It answers
// for him when his time is up.
class AthleticsType : public CountdownBox
{
public:
    static constexpr int Matched = 0;

    // An opponent is one of the cruel trial, where the stake is always three.
    static AthleticsType* create(int battleCoins, int opponentId = Matched);
    bool init(int battleCoins, int opponentId);

    void quanliAttack(int propId);   // three coins, or this prop

private:
    void addPicture();
    UIGButton* addChoice(int coins, int textId, void (AthleticsType::*choose)());
    void chooseOne();
    void chooseThree();
    void markChosen();
    void onTimeUp() override;
    void onOpponentGone();

    int m_coins = 0, m_opponentId = Matched;
    bool m_hasChosen = false;
    UIGButton *m_one = nullptr, *m_three = nullptr;
};
