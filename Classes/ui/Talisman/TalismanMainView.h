#pragma once

#include "game/talismans/TalismanModel.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;
class TalismanItemInfo;

// The player's talismans in a grid, and the chosen one with what its next step costs.
class TalismanMainView : public ScreenFrame
{
public:
    static TalismanMainView* create(Handler<> exit);
    bool init(Handler<> exit);

    void close() override { m_exit(); }

private:
    void initTalismanBag();
    void drawTalismanItem(ListRow* cell, const int& weaponId);
    void select(const int& weaponId);

    void refreshGrowUpInfo(const TalismanItemData* talisman);
    void drawEvolutionInfo(const TalismanItemData& talisman, float headingY);
    void drawBreakInfo(const TalismanItemData& talisman, float headingY);
    void evolve(int weaponId);
    void askToBreakUp(int weaponId);

    void onTalismanUpdate(int notice, const CReadNetData& packet);
    void onExpeditionResponse(const CReadNetData& packet);

    Handler<> m_exit;
    TalismanItemInfo* m_itemInfo = nullptr;
    Node* m_growUpInfo = nullptr;
    RecordList<int>* m_bag = nullptr;   // of weapon ids; those of empty cells are negative
    std::vector<TalismanBaseAttr> m_beforeEvolution;
};
