/*
 * Builds the selling form beside the picker of sellable items and sends the sale to the server.
 * The picker calls __updateItem, which clears the old choice and then, for a real item, lets
 * choose fill m_choice, the slot and the start price. The fee follows from that choice and from
 * m_minutes, so __updateStorage runs after either changes. Starting a sale only sends the request:
 * the form is emptied when SaleAdded arrives or when the chosen item goes.
 */
#include "ui/Auction/AuctionSell.h"

#include "game/tables/ItemTables.h"
#include "net/Requests.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/Auction/AuctionRecords.h"
#include "ui/Auction/AuctionScrollFrame.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/InputTextField.h"

using namespace auction;

namespace
{
constexpr Color3 Mustard{201, 143, 17};
constexpr float LeftWidth = 445;
constexpr int HalfADay = 720, NoBuyOut = -1;

// Both ends pass, 0 as well as MaxPrice. NoBuyOut doesn't, so the buy-out price is tested only if
// one was entered.
bool isPrice(int amount)
{
    return amount >= 0 && amount <= SaleInfo::MaxPrice;
}

void informOfLimit(int words, int64_t amount)
{
    showNotice(text(words) + std::to_string(amount) + text(AuctionText::AfterAmount));
}
}

AuctionSell* AuctionSell::create(GameWindow* window, const Sales* sales, int maxSales, EItemType kind)
{
    return created(new AuctionSell, window, sales, maxSales, kind);
}

bool AuctionSell::init(GameWindow* window, const Sales* sales, int maxSales, EItemType kind)
{
    m_kind = kind;
    // Only the pointer is kept, so showSales reads the list as it is at that moment, and the list
    // must outlive this form.
    m_sales = sales;
    m_maxSales = maxSales;
    // Must be set before addDurations, which marks the radio button whose minutes match it.
    m_minutes = HalfADay;
    setContentSize(PageSize);
    putBox(this, {0, 0, LeftWidth, PageSize.height});
    putBox(this, {455, 0, 425, PageSize.height});
    const Size slot = pictureSize("BlacksmithShop/ItemFrame.png", {128, 128});
    m_slot = putBox(
        this, {25, PageSize.height - slot.height - 25, slot.width, slot.height},
        "BlacksmithShop/ItemFrame.png");
    addPrices();
    addDurations();
    addFee();
    m_start = put(this, textButton(text(AuctionText::Start), {this, &AuctionSell::onStartButtonButton}, {18}))
                  .anchor(0.5f, 0)
                  .at(LeftWidth / 2, kind == EItemType::Equipment ? 66 : 50);
    addFooter();

    // The slot is handed over as the place to drop on, so it has to exist by now.
    m_picker = AuctionScrollFrame::create(window, kind, m_slot, {this, &AuctionSell::__updateItem});
    const Rect picker =
        put(this, m_picker).anchor(1, 1).at(PageSize.width - 1, PageSize.height - 10)->boundingBox();
    put(this, textButton(text(AuctionText::Back), {this, &AuctionSell::onHangOnButtonButton}, {18}))
        .anchor(0.5f, 0)
        .at(picker.middle().x, 3);
    // Touches the picker, the slot, the price fields and the start button, so it comes after them
    // all. It also writes the first fee, since addDurations ran before m_fee existed.
    __updateItem(nullptr, 0);
    listen(AuctionNotice::SaleAdded, &AuctionSell::__auctionAuctionUi);
    listen(UiNotice::SalesChanged, &AuctionSell::showSales);
    listen(UiNotice::ItemGone, &AuctionSell::onItemGone);
    return true;
}

Rect AuctionSell::addCaption(int words, float y)
{
    return put(this, label(text(words), 18, Barley)).anchor(0, 0).at(25, y)->boundingBox();
}

void AuctionSell::addPrices()
{
    const std::string icon = (m_kind == EItemType::Equipment ? Money::gold() : Money::boundGold()).icon;
    const Rect start = addCaption(AuctionText::StartPrice, 280),
               buyOut = addCaption(AuctionText::BuyOutPrice, 235);
    // Both fields start to the right of the start price's caption, which keeps them in one column.
    const float x = start.right() + 10;
    m_startPrice = putPriceField(this, {x, start.middle().y}, AuctionText::AmountPlaceholder, 8, icon);
    m_buyOutPrice = putPriceField(this, {x, buyOut.middle().y}, AuctionText::BuyOutPlaceholder, 9, icon);
}

void AuctionSell::addDurations()
{
    const Rect row = addCaption(AuctionText::Duration, 185);
    Node* marker = put(this, Node::create()).z(1);
    put(marker, Sprite::create("RadioButtonPoint.png"));
    Point place{row.right() + 10, row.middle().y};
    for (int minutes : {HalfADay, 2 * HalfADay, 4 * HalfADay})
    {
        UIGButton* radio = UIGButton::create(orRoom(Sprite::create("RadioButton.png"), {40, 41}));
        put(this, radio).anchor(0, 0.5f).at(place)->setTouchScale(1);
        const float width = radio->getContentSize().width;
        // The lambda copies place as it stands in this round, so the later step of place.x doesn't
        // shift the marker of an earlier button.
        auto select = [=, this] {
            marker->setPosition(place.x + width / 2, place.y);
            m_minutes = minutes;
            __updateStorage();
        };
        radio->setClick({this, select});
        // At the start this holds for 720 minutes, the first button, whose label reads 12h.
        if (minutes == m_minutes) select();
        put(this, label(formatText("%dh", minutes / 60), 18, Mustard))
            .anchor(0, 0.5f)
            .at(place.x + width, place.y);
        place.x += width + 50;
    }
}

void AuctionSell::addFee()
{
    // Here m_fee stays null, which getFee and __updateStorage take to mean that there is no fee.
    if (m_kind != EItemType::Equipment)
    {
        put(this, paragraph(text(AuctionText::PropsNote), LeftWidth - 50, 18, Mustard))
            .anchor(0, 1)
            .at(25, 170);
        return;
    }
    const Rect row = addCaption(AuctionText::Fee, 140);
    m_fee = put(this, label("")).anchor(0, 0).at(row.right() + 10, row.y);
    put(this, Sprite::create(Money::silver().icon)).anchor(0, 0.5f).at(row.right() + 100, row.middle().y);
}

void AuctionSell::addFooter()
{
    const Rect purse =
        put(this, AmountLabel::createPurse(Money::silver(), {.fontSize = 18, .color = Mustard}))
            .at(25, 15)
            ->boundingBox();
    m_salesLabel = put(this, label("", 18, Barley)).anchor(0, 0.5f).at(LeftWidth / 2, purse.middle().y);
    // The text is set before the help button is placed, because that goes by the label's bounding
    // box.
    showSales();
    CommonHelpButton::create(
        this, CommonHelpButton::Round, CommonHelpButton::AuctionSale,
        {LeftWidth - 40, m_salesLabel->boundingBox().top() + 20});
}

void AuctionSell::showSales()
{
    // A maximum of 0 is left out: three sales read "3" without a maximum and "3/10" with a maximum
    // of 10.
    const std::string limit = m_maxSales ? formatText("/%d", m_maxSales) : "";
    m_salesLabel->setText(text(AuctionText::Sales) + std::to_string(m_sales->size()) + limit);
}

int AuctionSell::getFee() const
{
    // A tenth of the sell price for each half day, with the fraction cut off. A sell price of 257
    // for 1440 minutes gives 257 * 0.1 * 2 = 51.4, so 51.
    return m_fee ? int(m_choice.sellPrice * 0.1 * (m_minutes / HalfADay)) : 0;
}

void AuctionSell::__updateStorage()
{
    if (!m_fee) return;
    m_fee->setText(std::to_string(getFee()));
    m_fee->setColor(Money::silver().isEnough(getFee()) ? Mustard : Red);
}

void AuctionSell::__updateItem(ITEM_ATTRIBUTE* item, int count)
{
    // Empties the choice and unlocks its item in one step. It must come before choose, which locks
    // the new item: if the same item is chosen again, it ends up locked.
    m_picker->setLock(std::exchange(m_choice, {}).playerItemId, false);
    m_slot->removeAllChildren();
    // The button is on only while an item is chosen, which keeps onStartButtonButton from sending
    // an empty choice.
    m_start->setEnableTouch(item, !item);
    m_buyOutPrice->clearContent();
    m_startPrice->clearContent();
    if (item) choose(item, count);
    __updateStorage();
}

void AuctionSell::choose(ITEM_ATTRIBUTE* item, int count)
{
    const bool isEquipment = m_kind == EItemType::Equipment;
    m_choice = {item->playerItemId, count};
    // Both tables are asked, and a null record leaves the choice as it is. The parameter is auto
    // because the two record types differ.
    auto takePrices = [&](const auto* kind) {
        if (!kind) return;
        m_choice.sellPrice = kind->sellPrice;
        // Widened before the multiplication: 3,000,000 times 999 is 2,997,000,000, more than a
        // 32-bit int holds.
        m_choice.leastPrice = int64_t(kind->sellGold) * (isEquipment ? item->itemNumber : count);
    };
    takePrices(getBasePropData(item->itemId));
    takePrices(getBaseEquipData(item->itemId));

    m_picker->setLock(item->playerItemId, true);
    m_startPrice->setText(std::to_string(m_choice.leastPrice));
    // Equipment is shown from the item itself, a prop from its id with the chosen count rather
    // than that of the whole stack.
    ItemFrame* frame = isEquipment ? ItemFrame::create(item) : ItemFrame::create(item->itemId, count);
    if (put(m_slot, frame).center()) frame->setListener(this);
}

void AuctionSell::onClick(ItemFrame* frame)
{
    ShowTooltipByItemId(frame->getTouchPoint(), frame->getItemId());
}

void AuctionSell::onStartButtonButton()
{
    if (m_maxSales && int(m_sales->size()) >= m_maxSales) return showNotice(text(AuctionText::TooManySales));
    // The buy-out price is optional: an empty field sends NoBuyOut, while an entered 0 counts as a
    // price and then fails against the start price.
    const bool hasBuyOut = m_buyOutPrice->getContentLength() > 0;
    const int buyOut = hasBuyOut ? m_buyOutPrice->getNumber() : NoBuyOut, start = m_startPrice->getNumber();
    if (hasBuyOut && !isPrice(buyOut)) return showNotice(text(AuctionText::BuyOutOutOfRange));
    if (!isPrice(start)) return showNotice(text(AuctionText::StartOutOfRange));
    if (start < m_choice.leastPrice) return informOfLimit(AuctionText::StartTooLow, m_choice.leastPrice);
    // The buy-out price must lie above the start price: with a start of 500, 500 is refused and
    // 501 passes.
    if (hasBuyOut && buyOut <= start) return informOfLimit(AuctionText::BuyOutTooLow, start);
    if (!Money::silver().isEnough(getFee()))
        return NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(AuctionText::NoSilver));
    ask(MessageId::StartSale, m_choice.playerItemId, start, buyOut, m_minutes, m_choice.count);
}

void AuctionSell::__auctionAuctionUi()
{
    __updateItem(nullptr, 0);
    showSales();
}

void AuctionSell::onItemGone(const ITEM_ATTRIBUTE& item)
{
    if (item.playerItemId == m_choice.playerItemId) __updateItem(nullptr, 0);
}

void AuctionSell::onHangOnButtonButton()
{
    removeFromParent();
    notify(AuctionNotice::SellClosed);
}
