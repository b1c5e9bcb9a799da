#pragma once

#include <string>

class Sprite;

// What things cost, and whether the player can pay.

enum class PriceType
{
    None,
    Silver,   // of the item itself
    Mall      // of an offer, in gold
};

int getPrice(int itemId);   // that of the mall, or the item's own; -1 when it has none
// Gives `getPrice` and what a window shows with it. The old icon goes, and the new one has no parent.
void addjustPrice(int itemId, PriceType& type, int& price, Sprite*& icon, std::string& name);
Sprite* getIconByPriceType(PriceType type);   // null for no price

bool isEnoughGold(int amount);              // unused
bool isEnoughSilver(int amount);            // unused
bool isEnoughBindGold(int amount);          // unused
bool isEnoughBindGoldAndGold(int amount);   // unused
