#pragma once

#include "net/Requests.h"

// Unused.
// Requests that no window makes. The bodies of the last two are the caller's.

enum SHOP_TYPE : int
{
    WesternJourneyShop = 8,
};

// clang-format off
inline void NET_ShopDataGetFromType(SHOP_TYPE type) { ask(MessageId::BuyShopGoods, type); }
inline void NET_ShopDataRefreshFromType(SHOP_TYPE type) { ask(MessageId::RefreshShop, type); }
inline void NET_ResetSkills() { tell(MessageId::ResetSkills); }
inline void NET_InitDungeon(const auto&... body) { tell(MessageId::InitDungeon, body...); }
inline void NET_GiveMallItem(const auto&... body) { tell(MessageId::GiveMallItem, body...); }
