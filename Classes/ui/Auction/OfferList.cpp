/*
 * Shows a page of sales as rows above a bar with a pager, and builds on it the list of search
 * results from which the player can buy. The base class makes the common part of a row in
 * createRow and leaves the rest to the subclass's fillRow, while a click on the pager goes to
 * requestPage. AuctionBrowseList holds only a pointer to its page, so updateBrowseList must be
 * called after the page changes. The notices about a purchase or a bid do so before they show the
 * result.
 */
#include "ui/Auction/OfferList.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Auction/AuctionBuy.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPanel.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"

using namespace auction;

namespace
{
constexpr float SlotX = 10, ButtonMargin = 15, ButtonShare = 0.5f;
}

float OfferList::barHeight()
{
    return pictureSize("BottomBoard2.png", {90, 42}).height;
}

bool OfferList::init(AuctionPanel* panel, Size size, float headerHeight, Size row)
{
    m_panel = panel;
    setContentSize(size);
    putBox(this, {2, 2, size.width - 4, barHeight()}, "BottomBoard2.png");
    // What the bar, the headings and a margin of 2 at each edge leave over: a height of 420 with a
    // bar of 42 and no headings gives 374.
    const Size view{size.width - 4, size.height - 4 - barHeight() - headerHeight};
    m_rows = RecordList<SaleInfo>::create(
        {.view = view, .row = row, .bar = headerHeight == 0, .barShift = -1}, {this, &OfferList::createRow});
    put(this, m_rows).at(2, barHeight() + 2);
    m_pager = put(this, Pager::create())
                  .anchor(0.5f, 0.5f)
                  .at((size.width - 4) / 2, barHeight() / 2)
                  .click(this, &OfferList::requestPage);
    return true;
}

void OfferList::showPage(Sales sales, int page, int count)
{
    // Only the first 20 are shown. The list was passed by value, so the caller's own stays whole.
    if (sales.size() > RowsOfAPage) sales.resize(RowsOfAPage);
    m_rows->setRecords(std::move(sales));
    // Has to be compared before setPage changes the pager's page. A refresh of the same page
    // doesn't send the player back to the top.
    if (page != m_pager->getPage()) m_rows->scrollToTop();
    m_pager->setPage(page, count);
}

void OfferList::createRow(ListRow* row, const SaleInfo& sale)
{
    row->addFrame();
    const float right = put(row, RewardSlot::create(sale.item.get()))
                            .anchor(0, 0.5f)
                            .at(SlotX, RowHeight / 2)
                            ->boundingBox()
                            .right();
    // Made only for its text and colour; the label in the row is a new one, with a box 80 wide.
    const Label* name = itemNameLabel(sale.itemId);
    put(row, Label::create(name->getText(), "Arial", 18, {.box = {80, 0}}))
        .at(right + 70, RowHeight / 2)
        .color(name->getColor());
    fillRow(row, sale);
}

void OfferList::addPrices(ListRow* row, const SaleInfo& sale, float toSlot, Color3 color, Color3 priceColor)
{
    const float x = SlotX + itemSlotSize().width + toSlot;
    // The width up to 5 short of the button, reckoned from the same margin and share that
    // addButton uses, so the two must change together.
    const float room = row->getContentSize().width - ButtonMargin - buttonSize(ButtonShare).width - x - 5;
    const auto add = [=](int caption, int price, Color3 color, float y) {
        const std::string words = formatText("%s:  %d", text(caption), price);
        put(row, fitted(label(words, 18, color), room)).anchor(0, 0).at(x, y);
    };
    add(AuctionText::Price, sale.auctionPrice, priceColor, 50);
    add(AuctionText::BuyOut, sale.maxPrice, color, 15);
}

void OfferList::addButton(ListRow* row, int captionText, Handler<> click)
{
    put(row, textButton(text(captionText), {this, [click] { click(); }}, {18}, buttonSize(ButtonShare)))
        .anchor(1, 0.5f)
        .at(row->getContentSize().width - ButtonMargin, RowHeight / 2);
}

void OfferList::addHint()
{
    // The hint is placed by the pager's box, so the pager has to be laid out first.
    m_pager->layOut();
    put(this, label(text(AuctionText::Hint), 16, Heading))
        .anchor(0, 0.5f)
        .at(m_pager->boundingBox().right() + 5, m_pager->getPosition().y);
}

AuctionBrowseList*
AuctionBrowseList::create(AuctionPanel* panel, const GetSaleInfo* page, Handler<int> request)
{
    return created(new AuctionBrowseList, panel, page, std::move(request));
}

bool AuctionBrowseList::init(AuctionPanel* panel, const GetSaleInfo* page, Handler<int> request)
{
    if (!OfferList::init(panel, {600, 420}, 0, {595, RowHeight})) return false;
    m_page = page;
    m_request = std::move(request);
    addHint();
    updateBrowseList();
    listen(AuctionNotice::BoughtOut, &AuctionBrowseList::__auctionBuyUi);
    listen(AuctionNotice::BidPlaced, &AuctionBrowseList::__auctionAuctionUi);
    return true;
}

void AuctionBrowseList::updateBrowseList()
{
    // An empty result still counts as one page, and a page number out of range becomes 1: page 4
    // of 3 is shown as page 1 of 3.
    const int count = std::max(1, m_page->pageCount);
    showPage(m_page->infoList, m_page->pageNo >= 1 && m_page->pageNo <= count ? m_page->pageNo : 1, count);
}

void AuctionBrowseList::fillRow(ListRow* row, const SaleInfo& offer)
{
    const bool leads = offer.auctionId == player().playerBaseId;
    addPrices(row, offer, 200, Pale, leads ? Color3{0, 191, 0} : Pale);
    // The handler takes its own copy of the sale, as the reference needn't outlive this call.
    addButton(row, AuctionText::Buy, {this, [this, offer] { onbuyButtonButton(offer); }});
}

void AuctionBrowseList::onbuyButtonButton(const SaleInfo& offer)
{
    if (offer.name == player().nickName) return showNotice(text(AuctionText::OwnOffer));
    // The row's copy doesn't count its minutes down.
    const auto current = std::ranges::find(m_page->infoList, offer.saleId, &SaleInfo::saleId);
    // If the sale is no longer on the page, the row's copy is used after all.
    m_panel->open(AuctionBuy::create(current == m_page->infoList.end() ? offer : *current));
}

void AuctionBrowseList::__auctionBuyUi(int result)
{
    updateBrowseList();
    showResult(result, AuctionText::Bought, AuctionText::NotBought);
}

void AuctionBrowseList::__auctionAuctionUi(int result)
{
    updateBrowseList();
    showResult(result, AuctionText::BidPlaced, AuctionText::BidFailed);
}
