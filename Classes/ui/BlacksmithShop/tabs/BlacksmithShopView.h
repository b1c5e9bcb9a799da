#pragma once

#include "ui/BlacksmithShop/tabs/BlacksmithShopModel.h"
#include "ui/widgets/frames/ScreenFrame.h"

// The screen around a tab of the blacksmith: its title, and the player's money.
class BlacksmithShopView : public ScreenFrame
{
public:
    // The items are put into the tab's slots, in their order.
    static BlacksmithShopView* create(BlacksmithShopMenu menu, const std::vector<int>& playerItemIds = {});
    bool init(BlacksmithShopMenu menu, const std::vector<int>& playerItemIds);

    void close() override;

private:
    void addMoney();

    BlacksmithShopMenu m_menu{};
};
