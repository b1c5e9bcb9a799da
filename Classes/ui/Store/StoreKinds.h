#pragma once

#include "ui/widgets/items/ArticleBox.h"

struct StoreData;

// What the stores of a type have in common.
struct StoreKind
{
    enum : int   // beside those of StoreData::Type; no table has one
    {
        Samsung = 5
    };
    using Articles = std::vector<std::unique_ptr<ArticleContent>>;

    int type;
    int purchaseKind;   // for the server; 0: the item's type
    const char* priceIcon;
    Articles (*getGoods)(const StoreData& store);
    int (*getOwned)();   // of its currency; null for silver, of which no price warns
    void (*putPurse)(Node* panel);
};

const StoreKind* getStoreKind(int type);   // null when there is none

std::unique_ptr<ArticleContent> articleOf(int itemId);   // null for an item that no table knows
