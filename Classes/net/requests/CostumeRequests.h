#pragma once

#include "net/Requests.h"

// clang-format off
inline void NET_FashionDressEnter() { ask(MessageId::Costumes); }   // unused
inline void NET_FashionRequestDressInfo(int dressId) { ask(MessageId::CostumeInfo, dressId); }
inline void NET_FashionRequestOriginPartList() { ask(MessageId::OriginalParts); }
inline void NET_FashionDressPutOn(int dressId) { ask(MessageId::WearCostume, dressId); }   // unused
inline void NET_FashionDressSaveDress(int dressId, int hide) { ask(MessageId::SaveCostume, dressId, hide); }
inline void NET_FashionDressPurchase(int dressId) { ask(MessageId::BuyCostume, dressId); }
inline void NET_FashionDressPsychic(int dressId) { ask(MessageId::LinkCostume, dressId); }

// Mode 1 trains many times at once; with gold 1 the player pays in gold.
inline void NET_FashionDressTrain(int mode, int gold) { ask(MessageId::TrainCostume, mode, gold); }
inline void NET_FashionDressAdvanced() { ask(MessageId::AdvanceCostume); }
