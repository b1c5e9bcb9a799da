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
// The same with all that a window shows. A new icon takes the old one's place, but isn't added to anything
// yet.
void addjustPrice(int itemId, PriceType& type, int& price, Sprite*& icon, std::string& name);
Sprite* getIconByPriceType(PriceType type);   // null for no price

bool isEnoughGold(int amount);              // unused
bool isEnoughSilver(int amount);            // unused
bool isEnoughBindGold(int amount);          // unused
bool isEnoughBindGoldAndGold(int amount);   // unused
