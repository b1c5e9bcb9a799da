#pragma once

#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/RecordList.h"

// What the windows that sell for gold have in common.

Node* goldIcon();
Label* struckThrough(Label* price);
void addGlow(Node* parent, int effectId, Point place);

// The strip under the offers: a button that leads to payment, the player's gold, and one that buys.
struct PurchaseBar
{
    float margin = 20, goldGap = 30, amountGap = 10;
    int fontSize = 20;   // of the amount
};
void putPurchaseBar(Node* page, Handler<UIGButton*> buy, const PurchaseBar& look = {});
UIGButton* rechargeButton();

// An item with its name above a price, 408 x 105, for a purchase dialog.
Node* offerSummary(int itemId, Node* price);

// Cards in two columns over that strip, 8 points apart. Each row reads from the right, as far as it is full.
template <class Offer>
RecordList<Offer>* putCardGrid(
    Node* page, Size card, std::vector<Offer> offers, typename RecordList<Offer>::Fill fill,
    typename RecordList<Offer>::IdOf idOf)
{
    const ListLayout layout{.view = {861, 434}, .row = {card.width + 8, card.height + 8}, .columns = 2};
    for (std::size_t left = 0; left + 1 < offers.size(); left += 2) std::swap(offers[left], offers[left + 1]);

    RecordList<Offer>* grid = put(page, RecordList<Offer>::create(layout, fill, idOf)).at(44, 93);
    grid->setRecords(std::move(offers));
    grid->scrollToTop();
    return grid;
}
void addCardFrame(ListRow* row, Size card, const std::string& picture, const std::string& highlight);
