#pragma once

#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"

class InlayJewelFrame;
class Label;

// The tab on which holes are opened, and jewels set and taken out.
class BlacksmithShopContentInlay : public BlacksmithShopContent
{
public:
    void onModifyEquip(const ITEM_ATTRIBUTE& item) override;
    void onModifyProp(const BlacksmithPropData& stack) override { m_jewels->setStack(stack); }

private:
    void initDisplayElements(const BlacksmithShopModel& model) override;
    void showEquipment();

    WorkSlot* m_slot = nullptr;
    BlacksmithPropScrollFrame* m_jewels = nullptr;
    InlayJewelFrame* m_holes = nullptr;
    Label* m_highestJewel = nullptr;
};
