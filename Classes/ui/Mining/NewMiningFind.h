#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// Chooses the kind of ore for the player's next mine, and occupies one.
class NewMiningFind : public DialogFrame
{
public:
    static NewMiningFind* create();
    bool init() override;

    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    static Node* getMineSpr(int oreLevel);
    Node* getCardAt(const Touch* touch) const;
    void __setSelectFrameAtSpr(int oreLevel);
    void __onCheckMineButton();
    void __starMine(int oreLevel);

    Node *m_cards = nullptr, *m_selection = nullptr;   // a card's tag is its kind
    Label *m_description = nullptr, *m_yield = nullptr;
    int m_oreLevel = -1;
    bool m_beganOnCard = false;
};
