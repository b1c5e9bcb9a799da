#pragma once

#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/RecordList.h"

// What the windows that sell for gold have in common.

Node* goldIcon();
Label* struckThrough(Label* price);

// Puts `piece` at `way` from the lower right corner of `before`.
template <class Piece>
Placed<Piece> putAfter(Node* parent, const Node* before, Point way, Piece* piece)
{
    const Rect box = getNodeRect(before);
    return put(parent, piece).anchor(0, 0).at(box.right() + way.x, box.y + way.y);
}

// The strip under the offers: a button that leads to payment, the player's gold, and one that buys.
// Their places are reckoned for buttons of the size `button`.
void putPurchaseBar(Node* page, Handler<UIGButton*> buy, Size button = buttonSize());
UIGButton* rechargeButton();

// An item with its name above a price, for a purchase dialog.
Node* offerSummary(int itemId, Node* price, Size size = {408, 105});

// Cards in two columns over the strip of `putPurchaseBar`, 8 points apart. The first of a full row stands on
// the right.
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
