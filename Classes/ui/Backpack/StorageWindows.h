#pragma once

constexpr int GeneralStoreId = 1000;   // belongs to no NPC

// Windows on the whole screen with the bag on their right. Nothing opens while another feature's panel is
// open.
void ShowShopWithBackpack(int storeId);
void ShowWarehouseWithBackpack();
