#pragma once

#include "engine/base/Handler.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopModel.h"

class BlacksmithShopContent;

// Tells a tab what becomes of the player's items while it is open.
class BlacksmithShopControl : public Object
{
public:
    BlacksmithShopControl(const BlacksmithShopModel& model, BlacksmithShopContent* content);

    // Requests. Holes count from 1, and one that is out of range sends nothing.
    static void _strongEquip(int playerItemId, int stones, int autoBuy);   // unused
    static void _drillEquip(int playerItemId, int hole);                   // unused
    static void _inlayJewel(int playerItemId, int hole, int jewelId);      // unused
    static void _removeJewel(int playerItemId, int hole);                  // unused
    static void _xilianLockAdditionalProperty(int playerItemId, int property, bool lock);

private:
    void onItemModify(const ITEM_ATTRIBUTE& item);
    void onItemAdd(const ITEM_ATTRIBUTE& item);
    void onItemDelete(const ITEM_ATTRIBUTE& item);
    void recount(const ITEM_ATTRIBUTE& item, bool isGoing);

    const BlacksmithShopModel m_model;
    BlacksmithShopContent* const m_content;   // which owns it
};
