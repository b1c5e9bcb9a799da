#pragma once

#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"

class AmountLabel;
class CheckBox;
class InheritFrame;
class UIGButton;

// The tab on which a piece of equipment hands its enhancement on to another, and perhaps its properties.
class BlacksmithShopContentInherit : public BlacksmithShopContent
{
private:
    void initDisplayElements(const BlacksmithShopModel& model) override;
    void updateStatus();
    void onInherit();
    void confirmInherit(const ITEM_ATTRIBUTE& source, const ITEM_ATTRIBUTE& target);
    void onInherited();

    InheritFrame* m_frame = nullptr;
    AmountLabel *m_gold = nullptr, *m_silver = nullptr;
    CheckBox* m_withProperties = nullptr;
    UIGButton* m_button = nullptr;
};
