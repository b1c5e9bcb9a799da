#pragma once

#include "net/Requests.h"

constexpr int NewName = 2050167, NewArmyName = 2050168;   // the kinds of items that change a name

// Uses what the id names: an item of the bag (kind 0), an item of that sort (1), or some of a pile in the bag
// (2). An item that changes a name opens the choice of the new one instead.
void NET_UseItem(int id, int idKind, int count);

// Puts an item of the bag on (MessageId::Equip) or takes it off (MessageId::Unequip), but for in a fight.
void requestEquipment(MessageId::Id change, int id);

// clang-format off

// The bag, the warehouse and what lies on the ground. An id is that of a player's item, a cell counts from 1.
inline void NET_DestroyItem(int id) { ask(MessageId::DestroyItem, id); }   // unused
inline void NET_EquipItem(int id) { ask(MessageId::Equip, id); }
inline void NET_MoveToBackpack(int id, int cell) { ask(MessageId::MoveToBackpack, id, cell); }   // unused
inline void NET_MoveInBackpack(int id) { ask(MessageId::MoveInBackpack, id); }     // to any cell
inline void NET_TidyBackpack() { ask(MessageId::TidyBackpack); }   // unused
inline void NET_MoveToWarehouse(int id, int cell) { ask(MessageId::MoveToWarehouse, id, cell); }   // unused
inline void NET_MoveInWarehouse(int id) { ask(MessageId::MoveInWarehouse, id); }   // to any cell
inline void NET_TidyWarehouse() { ask(MessageId::TidyWarehouse); }   // unused
inline void NET_GetDropItem(int dropId) { tell(MessageId::PickUpDrop, dropId); }

// The stores of NPCs: goods are bought by the id of their sort, and the store decides on the kind.
inline void NET_BuyItem(int goodsId, int kind, int count) { ask(MessageId::BuyItem, goodsId, kind, count); }
inline void NET_SellItem(int id) { ask(MessageId::SellItem, id); }
inline void NET_RepurchaseItem(int id) { ask(MessageId::RepurchaseItem, id); }
