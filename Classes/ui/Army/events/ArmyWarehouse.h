#pragma once

#include "ui/Army/Army.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;
class RewardSlot;

// The army's stock, from which a member draws by chance: a light runs over the slots and stops on his item.
class ArmyWarehouse : public DialogFrame
{
public:
    static ArmyWarehouse* create(Army* army);
    bool init(Army* army);

private:
    void addSlots();
    void addDesk();
    void showStock();
    void showNumbers();
    void showLog();

    void onWarehouse(const CReadNetData& packet);
    void onWithdrawal(const CReadNetData& packet);
    void onItemAdded(const CReadNetData& packet);
    void onItemRemoved(const CReadNetData& packet);

    void onDrawButton();
    void onDrawn(const CReadNetData& packet);
    void aimAt(int playerItemId);
    void takePiece(int playerItemId);
    void roll();
    void light(int position);
    void stopRoll();

    RefPtr<Army> m_army;
    GetArmyStocksProto m_stock;
    int m_lit = 0, m_highestPosition = 0;
    std::optional<int> m_target;   // where the light is to stop

    std::vector<RewardSlot*> m_slots;   // by position
    Node* m_light = nullptr;
    RecordList<GetGoodSPerson>* m_log = nullptr;
    Label *m_usable = nullptr, *m_draws = nullptr, *m_price = nullptr;
    UIGButton* m_drawButton = nullptr;
};
