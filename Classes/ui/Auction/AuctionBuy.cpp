/*
 * Shows one sale and lets the player bid on it or buy it out. The figures, the countdown and both
 * buttons work on m_sale, a copy made in init. A bid is tested against the sale's limits, and one
 * that equals the buy-out price is handled as a buy-out. Both ways ask canPay before they send a
 * request and close the window. Notices tell the rest of the auction when the dialog enters and
 * leaves the scene.
 */
#include "ui/Auction/AuctionBuy.h"

#include "game/items/Money.h"
#include "net/Requests.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"
#include "ui/widgets/texts/Line.h"

using namespace auction;

AuctionBuy* AuctionBuy::create(const SaleInfo& sale)
{
    return created(new AuctionBuy, sale);
}

bool AuctionBuy::init(const SaleInfo& sale)
{
    if (!DialogFrame::init({510, 500}, text(AuctionText::Buy), {28})) return false;
    // Copied before addFigures, which reads only the copy. The countdown can then change the time
    // without touching the caller's record.
    m_sale = sale;
    putBox(this, {25, 80, 460, 320});
    const Rect slot = put(this, RewardSlot::create(sale.itemId, 0)).anchor(0, 1).at(70, 385)->boundingBox();
    put(this, itemNameLabel(sale.itemId)).anchor(0, 0.5f).at(slot.right() + 20, slot.middle().y);
    addFigures({slot.x, slot.y});

    put(this, textButton(text(AuctionText::Bid), {this, &AuctionBuy::__okButtonCallBack}, {18}))
        .anchor(0, 0.5f)
        .at(40, 50);
    // A maxPrice of 0 means that the sale has no buy-out price, and the button is disabled.
    put(this, textButton(text(AuctionText::BuyOut), {this, &AuctionBuy::__backButtonCallBack}, {18}))
        .anchor(1, 0.5f)
        .at(470, 50)
        ->setEnableTouch(sale.maxPrice != 0, sale.maxPrice == 0);
    // The time left is kept in minutes, so one step every 60 seconds is enough.
    schedule(&AuctionBuy::__update, 60);
    return true;
}

void AuctionBuy::addFigures(Point corner)
{
    const std::string gold = Money::gold().icon;
    // Rows are measured downwards from the slot's lower left corner: with the corner at 300, a
    // distance of 75 puts the row at 225.
    auto addRow = [&](const std::string& words, float below) -> Label* {
        return put(this, label(words, 18, Barley)).anchor(0, 0).at(corner.x, corner.y - below);
    };
    auto addPrice = [&](int words, int price, float below) {
        const Rect row = addRow(text(words), below)->boundingBox();
        put(this, Line::create({label(std::to_string(price), 18, Cerise), Sprite::create(gold)}, 20))
            .anchor(0, 0.5f)
            .at(row.right(), row.middle().y);
    };
    addRow(text(AuctionText::Seller) + m_sale.name, 30);
    m_time = addRow("", 75);
    showTime();
    addPrice(AuctionText::BuyOutPrice, m_sale.maxPrice, 117);
    addPrice(AuctionText::LeastBid, m_sale.getLeastBid(), 158);
    const Rect row = addRow(text(AuctionText::YourBid), 201)->boundingBox();
    m_amount =
        putPriceField(this, {row.right() + 10, row.middle().y}, AuctionText::AmountPlaceholder, 6, gold);
    // Starts with the least bid, so a tap on Bid with the field unchanged isn't turned down as too
    // low.
    m_amount->setText(std::to_string(m_sale.getLeastBid()));
}

void AuctionBuy::onEnter()
{
    DialogFrame::onEnter();
    notify(AuctionNotice::BuyOpened);
}

void AuctionBuy::onExit()
{
    // The reverse of the order in onEnter, so both notices go out between the base class's enter
    // and exit.
    notify(AuctionNotice::BuyClosed);
    DialogFrame::onExit();
}

void AuctionBuy::showTime()
{
    // Splits the minutes into hours and minutes: 125 gives 2 and 5.
    m_time->setText(formatText(AuctionText::TimeLeft, m_sale.time / 60, m_sale.time % 60));
}

void AuctionBuy::__update()
{
    // Raised to at least 1 before the step, so the time stops at 0: 5 becomes 4, 1 becomes 0, and
    // 0 stays 0.
    m_sale.time = std::max(m_sale.time, 1) - 1;
    showTime();
}

void AuctionBuy::__okButtonCallBack()
{
    const int amount = m_amount->getNumber();
    // The first test that fails gives the notice. With a least bid of 100 and a buy-out price of
    // 500, 80 is too low, 600 too high, 300 is a bid and 500 buys the item out.
    if (amount < 0 || amount > SaleInfo::MaxPrice) return showNotice(text(AuctionText::BidOutOfRange));
    if (amount < m_sale.getLeastBid()) return showNotice(text(AuctionText::BidTooLow));
    // Without the test for 0, a sale with no buy-out price would turn down every bid above 0 as
    // too high.
    if (m_sale.maxPrice && amount > m_sale.maxPrice) return showNotice(text(AuctionText::BidTooHigh));
    if (m_sale.maxPrice && amount == m_sale.maxPrice) return __backButtonCallBack();
    if (!canPay(amount)) return;
    ask(MessageId::Bid, m_sale.saleId, amount);
    close();
}

void AuctionBuy::__backButtonCallBack()
{
    // Tests the sale's own price and not the amount in the field, which plays no part here. The
    // request names only the sale.
    if (!canPay(m_sale.maxPrice)) return;
    ask(MessageId::BuyOut, m_sale.saleId);
    close();
}

// Does more than answer: if the gold falls short, it also brings up the offer to deposit more.
// Call it only when a payment is about to be made.
bool AuctionBuy::canPay(int price) const
{
    if (Money::gold().isEnough(price)) return true;
    ShowDepositGold();
    return false;
}
