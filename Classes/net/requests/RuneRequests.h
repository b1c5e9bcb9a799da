#pragma once

#include "net/Requests.h"

// Runes lie in slots, counted from 1, of the bag or of what is worn; isFree is 1 when the new one is empty.

// clang-format off
inline void NET_GetRuneAllInfo() { ask(MessageId::Runes); }
inline void NET_LoadRune(int id, int slot, int isFree) { ask(MessageId::WearRune, id, slot, isFree); }
inline void NET_UnloadRune(int from, int to, int isFree) { ask(MessageId::TakeOffRune, from, to, isFree); }
inline void NET_AddjustRunePositionOnBag(int id, int slot) { ask(MessageId::MoveBagRune, id, slot); }
inline void NET_AddjustRunePositionOnLoad(int id, int slot) { ask(MessageId::MoveWornRune, id, slot); }
inline void NET_UnlockRuneBag(int slot) { ask(MessageId::UnlockRuneBag, slot); }   // unused
inline void NET_changeRuneLockState(int id) { ask(MessageId::LockRune, id); }

// Writing them with a master, who may be invited for gold, and picking them up
inline void NET_WriteRune(int master, int zero, int paid) { ask(MessageId::WriteRune, master, zero, paid); }
inline void NET_OneKeyWriteRune(int choice) { ask(MessageId::WriteRunes, choice); }
inline void NET_PickupRune(int id) { ask(MessageId::PickUpRune, id); }   // unused
inline void NET_OneKeyGetRune(int choice) { tell(MessageId::PickUpRunes, choice); }   // unused
inline void NET_SellRuneFragment(int id) { ask(MessageId::SellRuneFragment, id); }
inline void NET_OneKeySellRuneFragment() { ask(MessageId::SellRuneFragments); }
inline void NET_AutoCompoundLowLevelRune() { ask(MessageId::CompoundLowRunes); }   // unused

// The shop
inline void NET_GetRuneShopInfo() { ask(MessageId::RuneShop); }
inline void NET_BuyRune(int id) { ask(MessageId::BuyRune, id); }

// Refining, and feeding a rune with what the magic bottle holds
inline void NET_refineSigleRune(int id) { ask(MessageId::RefineRune, id); }
inline void NET_refineAllRune() { ask(MessageId::RefineRunes); }
inline void NET_premingSigleRune(int id) { ask(MessageId::FeedRune, id); }
