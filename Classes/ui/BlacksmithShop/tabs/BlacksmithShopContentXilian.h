#pragma once

#include "ui/BlacksmithShop/parts/RerollFlow.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"

class Label;
class UIGButton;
class XilianCompare;

// Unused.
// The tab on which properties are locked, and the price of a roll is seen. It asks all that goes before one,
// but it is the XilianAgainPanel that rolls.
class BlacksmithShopContentXilian : public BlacksmithShopContent, private RerollFlow::Host
{
public:
    void onModifyEquip(const ITEM_ATTRIBUTE& item) override;

private:
    void initDisplayElements(const BlacksmithShopModel& model) override;
    void addCostLine();
    void showItem();
    void showCost();
    int getStonePrice() const;
    void onAutomaticButton();
    void xilianUpdateNewPropertyDisplay();

    ITEM_ATTRIBUTE* getRerollItem() const override { return m_slots->getSlots().front()->getEquipment(); }
    RerollPrice getRerollPrice() const override;
    void sendReroll(const ITEM_ATTRIBUTE&, bool) override {}
    void onAutomatic(bool running) override;

    SlotGroup* m_slots = nullptr;
    XilianCompare* m_properties = nullptr;
    RerollFlow* m_flow = nullptr;
    // The cost's icon holds the two others, one of which is shown.
    Node *m_costIcon = nullptr, *m_stoneIcon = nullptr, *m_goldIcon = nullptr;
    Label *m_stones = nullptr, *m_cost = nullptr;
    UIGButton *m_automaticButton = nullptr, *m_rollButton = nullptr;
};
