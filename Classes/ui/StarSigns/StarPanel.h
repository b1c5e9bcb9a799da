#pragma once

#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;
class Label;
class StarAries;

struct StarStoneList   // a sign of the player
{
    int type = 0;
    int level = 0;   // its lit stars
    int attributeType = 0;
};

// The window of the star signs: all of them in a strip, and above that the page of the chosen one.
class StarPanel : public GameWindow
{
public:
    static StarPanel* create();
    bool init() override;

    int getStarLv(int type) const;   // 0 for one that isn't listed
    void close() override;

private:
    void getList(const CReadNetData& packet);
    void addStrip();
    Node* addSlot(Node* strip, const StarStoneList& sign, float x);
    void addStoneCounter();
    void onSlot(UIGButton* slot);
    void select(const Node* slot);

    void starUpgrade(const CReadNetData& packet);
    void onMpChange(int before);

    std::vector<StarStoneList> m_vecStarStone;
    std::map<int, Label*> m_levelLabels;   // by the sign's type
    int m_nSelectType = 0;
    Node* m_pSelectBox = nullptr;
    StarAries* m_pStarAries = nullptr;
};
