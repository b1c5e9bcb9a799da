#pragma once

#include "net/Requests.h"

// The blacksmith. An id is that of a player's item, a product is named by its sort; with autoBuy 1 the player
// pays gold for the stones that are missing.

// clang-format off
inline void NET_StrongEquip(int id, int stones, int autoBuy)
{
    ask(MessageId::StrengthenEquip, id, stones, autoBuy);
}
inline void NET_OneKeyStrongEquip(int id, int level, int autoBuy)
{
    ask(MessageId::StrengthenToLevel, id, level, autoBuy);
}

// Rolls the properties anew, but for those that are locked. The new ones are taken (0) or not (1).
inline void NET_Xilian(int id, int kind, bool wait) { request(wait, MessageId::RerollProperties, id, kind); }
inline void NET_XilianLockUnlock(int id, int type, int on) { tell(MessageId::LockProperty, id, type, on); }
inline void NET_XilianSaveCancelProp(int choice) { ask(MessageId::SaveReroll, choice); }

// Makes one thing of others.
inline void NET_SynthesisJewel(int product, int count, int mode)
{
    ask(MessageId::SynthesizeJewel, product, count, mode);
}
inline void NET_SynthesisEquip(int product, int id) { ask(MessageId::SynthesizeEquip, product, id); }
inline void NET_JewelChange(int level, int from, int to, int count)
{
    ask(MessageId::ConvertJewel, level, from, to, count);
}

// Hands on the strength; in mode 2 the properties too.
inline void NET_Inherit(int from, int to, int mode) { ask(MessageId::InheritEquip, from, to, mode); }

// Takes things apart: pieces of equipment, "id#id", or other items, "id,count#id,count".
inline void NET_Explode(const std::string& equips, const std::string& items)
{
    ask(MessageId::DecomposeItems, equips, items);
}
