/*
 * Shows the player's own sales and his bids, page by page, from lists that belong to the panel.
 * OwnOffers keeps a pointer to one of these lists, lays out the shared columns and cuts out the
 * page; the two classes below it fill in their rows and buttons. The buttons ask the server or
 * open a dialog. The panel changes its lists first and then sends a notice, upon which the page
 * reads its list again and, for a reply to a request, shows the result.
 */
#include "ui/Auction/AuctionMySale.h"

#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "ui/Auction/AuctionBuy.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPanel.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Fitted.h"

using namespace auction;

namespace
{
constexpr Color3 Leading{27, 221, 0};

// Where the cells of a column begin, so that a usual one stands in the middle under its heading.
float leftUnder(const Label* heading, int usualText)
{
    const Rect box = heading->boundingBox();
    return box.x + (box.width - label(text(usualText))->getContentSize().width) / 2;
}
}

// The list is kept by address, so it must outlive the page and be changed in place. The columns
// are measured before the first page is shown, since addCells needs m_secondX and m_timeX.
bool OwnOffers::init(AuctionPanel* panel, const Sales* sales, int secondColumn)
{
    if (!OfferList::init(panel, PageSize, barHeight(), {PageSize.width - 4, RowHeight})) return false;
    m_sales = sales;
    Node* header = putBox(
        this, {2, PageSize.height - 2 - barHeight(), PageSize.width - 4, barHeight()}, "BottomBoard2.png");
    auto addHeading = [&](int words, float x) -> Label* {
        return put(header, label(text(words), 18, Heading)).anchor(0, 0.5f).at(x, barHeight() / 2);
    };
    addHeading(AuctionText::ItemColumn, 100);
    m_secondX = leftUnder(addHeading(secondColumn, 275), AuctionText::NoBid);
    m_timeX = leftUnder(addHeading(AuctionText::TimeColumn, 435), AuctionText::TimeSample);
    addHeading(AuctionText::PriceColumn, 660);
    __updatePageState();
    listen(AuctionNotice::BuyClosed, &OwnOffers::__updatePageState);   // the panel held its news back
    return true;
}

// Reads the current page again, for use after the list has changed.
void OwnOffers::__updatePageState()
{
    requestPage(m_pager->getPage());
}

void OwnOffers::requestPage(int page)
{
    const int count = Pager::countPages(m_sales->size(), RowsOfAPage);
    // The list may have shrunk since the page was chosen: if page 3 was open and two are left,
    // page 2 is shown.
    page = std::min(page, count);
    // Hands over all that is left from the first row of the page, not just one page of it.
    showPage({m_sales->begin() + (page - 1) * RowsOfAPage, m_sales->end()}, page, count);
}

void OwnOffers::addCells(ListRow* row, const SaleInfo& sale, Label* second, bool isPriceGreen)
{
    // Fitted to the room before the time column, less a gap of 5, so that a long seller's name
    // does not run into the time.
    put(row, fitted(second, m_timeX - m_secondX - 5)).anchor(0, 0.5f).at(m_secondX, RowHeight / 2);
    // The time is in minutes: 135 becomes 2 and 15.
    put(row, label(formatText(AuctionText::Time, sale.time / 60, sale.time % 60), 18, Cell))
        .anchor(0, 0.5f)
        .at(m_timeX, RowHeight / 2);
    addPrices(row, sale, 475, Cell, isPriceGreen ? Leading : Cell);
}

AuctionMySale* AuctionMySale::create(AuctionPanel* panel)
{
    return created(new AuctionMySale, panel);
}

bool AuctionMySale::init(AuctionPanel* panel)
{
    if (!OwnOffers::init(panel, &panel->getGetMySaleInfo(), AuctionText::StateColumn)) return false;
    // The pager comes from the base's init, so it can be moved only after that. The sell buttons
    // take over its height.
    const float y = m_pager->getPosition().y;
    m_pager->setPosition(265 + pictureSize("pageFrame.png").width / 2, y);
    auto addSellButton = [&](int words, UiNotice::Id notice, float x) {
        put(this, textButton(text(words), {this, [=] { notify(notice); }}, {18})).anchor(0, 0.5f).at(x, y);
    };
    addSellButton(AuctionText::SellEquipment, AuctionNotice::SellEquipment, 445);
    addSellButton(AuctionText::SellProps, AuctionNotice::SellProps, 665);
    listen(AuctionNotice::Withdrawn, &AuctionMySale::__auctionExitauction);
    listen(AuctionNotice::SaleAdded, &AuctionMySale::__updatePageState);
    listen(UiNotice::SalesChanged, &AuctionMySale::__updatePageState);
    return true;
}

void AuctionMySale::fillRow(ListRow* row, const MySaleInfo& sale)
{
    // In this list any state but 0 means that there is a bid.
    const bool hasBid = sale.auctionType != 0;
    addCells(
        row, sale,
        label(text(hasBid ? AuctionText::HasBid : AuctionText::NoBid), 18, hasBid ? Leading : Cell), false);
    // The button keeps a copy of the sale, which stays good when the panel replaces or shortens
    // its list.
    addButton(row, AuctionText::Withdraw, {this, [this, sale] { onCancelButtonButton(sale); }});
}

// Nothing is removed here. OK sends the request, and the row goes when the panel has the reply and
// announces Withdrawn.
void AuctionMySale::onCancelButtonButton(const MySaleInfo& sale)
{
    const std::string words = formatText(
        "%s %s %s", text(AuctionText::WithdrawQuestion), getItemNameById(sale.itemId),
        text(AuctionText::WithdrawQuestionEnd));
    Label* question = Label::create(words, "Arial", 18, {.box = {522, 0}});
    question->setColor(Cell);
    auto withdraw = [id = sale.saleId] { ask(MessageId::CancelSale, id); };
    ShowMsgBox(question, text(AuctionText::Withdraw), MsgBox::OkCancel, {.ok = {this, withdraw}});
}

// The page is brought up to date before the message appears, so the box does not stand over a list
// that still has the sale.
void AuctionMySale::__auctionExitauction(int result)
{
    __updatePageState();
    showResult(result, AuctionText::Withdrawn, AuctionText::NotWithdrawn);
}

AuctionMyAuction* AuctionMyAuction::create(AuctionPanel* panel)
{
    return created(new AuctionMyAuction, panel);
}

bool AuctionMyAuction::init(AuctionPanel* panel)
{
    if (!OwnOffers::init(panel, &panel->getGetAuctionInfo(), AuctionText::SellerColumn)) return false;
    put(this, AmountLabel::createPurse(Money::gold(), {.fontSize = 18}))
        .anchor(0, 0.5f)
        .at(50, 2 + barHeight() / 2);
    addHint();
    listen(UiNotice::BidsChanged, &AuctionMyAuction::__updatePageState);
    listen(AuctionNotice::BoughtOut, &AuctionMyAuction::__auctionBuyUi);
    listen(AuctionNotice::BidPlaced, &AuctionMyAuction::__auctionAuctionUi);
    return true;
}

void AuctionMyAuction::fillRow(ListRow* row, const AuctionInfo& bid)
{
    // Here it is the other way round than in the player's sales: state 0 is the one that turns the
    // price green.
    addCells(row, bid, label(bid.name, 18, Cell), bid.auctionType == 0);
    addButton(row, AuctionText::Buy, {this, [this, bid] { onBuyButtonButton(bid); }});
}

// Takes the bid by value, because it is altered for the dialog while the row's button keeps its
// own copy.
void AuctionMyAuction::onBuyButtonButton(AuctionInfo bid)
{
    constexpr int Somebody = 1;   // has bid, whoever it is
    // getLeastBid asks only whether this is 0. With 1, a price of 500 counts as a bid to be topped
    // and gives 510, or the buyout price if that is lower; with 0 it would give 500.
    bid.auctionId = Somebody;
    Placed(m_panel->open(AuctionBuy::create(bid))).at(getNodeMidPoint(this));
}

void AuctionMyAuction::__auctionBuyUi(int result)
{
    __updatePageState();
    showResult(result, AuctionText::Bought, AuctionText::NotBought);
}

void AuctionMyAuction::__auctionAuctionUi(int result)
{
    __updatePageState();
    showResult(result, AuctionText::BidPlaced, AuctionText::BidFailed);
}
