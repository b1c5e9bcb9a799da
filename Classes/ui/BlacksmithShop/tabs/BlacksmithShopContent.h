#pragma once

#include "ui/BlacksmithShop/parts/SlotGroup.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopControl.h"

#include <memory>

// A tab of the blacksmith: one craft, with a grid of the equipment that it can work on.
class BlacksmithShopContent : public Node
{
public:
    bool init(BlacksmithShopMenu menu);

    virtual void preparePutEquipment(int playerItemId) { m_equipment->doubleClickItem(playerItemId); }

    // What becomes of the player's things
    virtual void onModifyEquip(const ITEM_ATTRIBUTE& item) {}
    virtual void onDeleteEquip(int playerItemId) {}
    virtual void onModifyProp(const BlacksmithPropData& stack) {}   // also a new one, and one that is used up

protected:
    virtual void initDisplayElements(const BlacksmithShopModel& model) = 0;

    void putEquipment(const BlacksmithShopModel& model, int rows, Point at);
    void putBoards();   // the two halves that inheritance and decomposition have

    BlacksmithEquipScrollFrame* m_equipment = nullptr;

private:
    std::unique_ptr<BlacksmithShopControl> m_control;
};
