#pragma once

#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"

class Label;
class StrongStoneFrame;
class UIGButton;

// Unused.
// The tab on which stones of all kinds are laid around a piece of equipment, to see what they are worth. The
// server takes no such list of stones: it is the StrongPanel that enhances.
class BlacksmithShopContentStrong : public BlacksmithShopContent
{
public:
    void onModifyProp(const BlacksmithPropData& stack) override;

private:
    void initDisplayElements(const BlacksmithShopModel& model) override;
    void updateStatus();
    bool showCost(const ITEM_ATTRIBUTE* item);   // true when the player has more than that
    void showPreview(ItemFrame* frame);

    void onEnhance();
    void onEnhanced();
    void openShortcutStore();
    void deleteStrongStoneByConsume();

    WorkSlot* m_slot = nullptr;
    BlacksmithPropScrollFrame* m_picker = nullptr;
    StrongStoneFrame* m_stones = nullptr;
    Label *m_level = nullptr, *m_cost = nullptr, *m_rate = nullptr;
    UIGButton* m_button = nullptr;
    bool m_stoneLock = false;   // the picker doesn't follow the bag
};
