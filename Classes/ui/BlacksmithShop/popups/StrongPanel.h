#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class AmountLabel;
class CheckBox;
class InputTextField;
class ItemFrame;
class StrongCompare;
class StrongProgress;
class WorkSlot;
struct ITEM_ATTRIBUTE;

// Enhances a piece of equipment with the plainest stones: once, or again and again up to a level.
class StrongPanel : public DialogFrame
{
public:
    static StrongPanel* create(int playerItemId);   // with that piece in its slot, if the player has it
    bool init(int playerItemId);

    void close() override;

private:
    void addSlots();
    void addSteppers();
    void addOrders();

    // The piece
    ITEM_ATTRIBUTE* getItem() const;
    void setItem(ITEM_ATTRIBUTE* item);
    void chooseItem();
    void onChosen(ItemFrame* frame);
    void beginAnew();
    void resetTargetLevel();

    // The stones
    void putStones(int count);
    int getStonesThatFit(int wanted) const;
    void onPlus(int step);
    void onMinus(int step);
    void openQuickBuy();
    void onStonesBought();
    // When a notice tells that an item goes, the item still lies in the bag.
    void recountSoon() { scheduleOnce(&StrongPanel::recount, 0); }
    void recount();

    void onEnhance();
    void onOneKey();

    WorkSlot *m_equipment = nullptr, *m_stoneSlot = nullptr;
    StrongProgress* m_progress = nullptr;
    StrongCompare* m_compare = nullptr;
    Label* m_stonesOwnedLabel = nullptr;
    AmountLabel* m_silver = nullptr;
    CheckBox* m_autoBuy = nullptr;
    InputTextField* m_targetLevel = nullptr;
    WeakPtr<Node> m_quickBuy;
    int m_stonesOwned = 0, m_stonesPut = 0;
};
