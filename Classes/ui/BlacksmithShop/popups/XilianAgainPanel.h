#pragma once

#include "ui/BlacksmithShop/parts/RerollFlow.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/notices/PendingReply.h"

class CReadNetData;
class AmountLabel;
class BlacksmithEquipScrollFrame;
class CheckBox;
class SlotGroup;
class WorkSlot;
class XilianCompare;

// Rolls the extra properties of a piece of equipment anew. The server keeps a result until the player saves
// or cancels it.
class XilianAgainPanel : public DialogFrame, private RerollFlow::Host
{
public:
    static XilianAgainPanel* create(int playerItemId);   // with that piece in its slot, if it can be rolled
    bool init(int playerItemId);

private:
    enum XilianStatus
    {
        Idle,
        Automatic,
        ResultWaits
    };

    void addWorkbench();
    void addTypes();
    void addPurse();

    void setStatus(XilianStatus status);
    void onType(CheckBox* box);
    void showItem();
    void showPrices();
    int getStonesNeeded() const;

    void lock(int itemId, int type, bool on);
    void onAutomaticButton();
    void onRollButton();
    void giveUpResult(std::function<void()> then);   // asks first when it has a top property

    void onItemModified(const ITEM_ATTRIBUTE& item);
    void onResult(const CReadNetData& packet);
    void onRolled(const CReadNetData& packet);
    void onSavedOrCancelled();

    ITEM_ATTRIBUTE* getRerollItem() const override;
    RerollPrice getRerollPrice() const override;
    void sendReroll(const ITEM_ATTRIBUTE& item, bool wait) override;
    void onAutomatic(bool running) override;

    RerollFlow* m_flow = nullptr;
    BlacksmithEquipScrollFrame* m_grid = nullptr;
    SlotGroup* m_slots = nullptr;
    WorkSlot* m_stoneSlot = nullptr;
    XilianCompare* m_compare = nullptr;
    Label* m_stonesOwned = nullptr;
    AmountLabel *m_gold = nullptr, *m_silver = nullptr;
    UIGButton *m_automaticButton = nullptr, *m_rollButton = nullptr;
    std::vector<CheckBox*> m_types;   // each has its type as its tag

    XilianStatus m_status = Idle;
    int m_type = 1, m_rolledId = 0;
    std::vector<PlayerEquipViceProp> m_result;
    PendingReply m_lock;
};
