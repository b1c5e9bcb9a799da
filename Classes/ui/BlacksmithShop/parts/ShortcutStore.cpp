/*
 * Builds a small buying window with one line per item and sends the orders to the server. Each
 * line looks up its own price and holds a stepper, whose changes come back to the store and
 * refresh the sum at the foot. On buying, the price type of the first line picks the way: one
 * request per item for silver, or one joint request to the mall for gold.
 */
#include "ui/BlacksmithShop/parts/ShortcutStore.h"

#include "game/items/ItemInfo.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/StepButton.h"
#include "ui/Mall/Mall.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"

StepInputBuyFrame* StepInputBuyFrame::create(int itemId, Handler<int> change)
{
    return created(new StepInputBuyFrame, itemId, std::move(change));
}

bool StepInputBuyFrame::init(int itemId, Handler<int> change)
{
    constexpr int MostAtOnce = 9999;
    m_itemId = itemId;
    Sprite* currency = nullptr;
    std::string name;
    // Fills the price type, the price, the currency picture and the name through its reference
    // parameters.
    addjustPrice(itemId, m_priceType, m_price, currency, name);

    setContentSize(LineSize);
    putBox(this, {0, 0, LineSize.width, LineSize.height}, "FrameUnselect.png");
    Node* slot = putPicture(this, "PublicResource/ItemBox/ItemSlot.png", {84, 84}).at(2, 2);
    put(slot, getItemSprite(itemId)).center();
    put(this, label(name, 25)).anchor(0, 0).at(87, 41);
    put(this, currency).anchor(0, 0).at(108, 10);
    put(this, label(std::to_string(m_price), 25, Green))
        .anchor(0, 0)
        .at(currency ? currency->boundingBox().right() : 108, 18);
    m_stepper = put(this, StepInputControl::create(std::move(change), MostAtOnce)).at(315, 10);
    // This already calls the change handler, in the middle of init, so whatever the handler uses
    // must exist before the line is created.
    m_stepper->setValue(1);
    return true;
}

int StepInputBuyFrame::getValue() const
{
    return m_stepper->getValue();
}

// The store

ShortcutStore* ShortcutStore::create(const std::vector<int>& itemIds)
{
    return created(new ShortcutStore, itemIds);
}

bool ShortcutStore::init(const std::vector<int>& itemIds)
{
    constexpr Color3 Copper{207, 160, 87};
    constexpr float HighestList = 393, AroundList = 211;
    const auto [width, lineHeight] = StepInputBuyFrame::LineSize;
    // Four lines take 356 and are shown whole; five would take 445, so the list stays at 393 and
    // scrolls.
    const float height = std::min(itemIds.size() * lineHeight, HighestList);
    // The code below and onBuy read the first line, so an empty list must fail here.
    if (itemIds.empty() ||
        !DialogFrame::init({550, height + AroundList}, text(SmithText::QuickBuy), {25, Yellow}))
        return false;
    const float top = 119 + height;
    Placed(getTitle()).anchor(0.5f, 0).at(275, top + 20);
    Placed(getCloseButton()).anchor(0, 0).at(470, top + 1);

    // Has to come before the lines: each of them sets its stepper to 1 while it is created, and
    // that runs showTotal, which writes to this label.
    m_total = label("", 25, Copper);
    Column* list = Column::create();
    for (int itemId : itemIds)
        list->append(
            m_lines.emplace_back(StepInputBuyFrame::create(itemId, {this, &ShortcutStore::showTotal})));
    putBox(this, {23, 118, width + 2, height + 2});
    putScrolling(this, {24, 119, width, height}, list, false);

    Sprite* currency = getIconByPriceType(m_lines.front()->getPriceType());
    Line* total = Line::create({currency, m_total}, 3, Line::AtFoot);
    put(this, Line::create({label(text(SmithText::Total), 25, Copper), total}, 0, Line::AtFoot)).at(170, 74);
    put(this, smithButton(Text::Buy, {this, &ShortcutStore::onBuy})).at(44, 20);
    put(this, smithButton(Text::Cancel, {this, &ShortcutStore::close})).at(315, 20);
    // The calls during creation came before the newest line was in m_lines, so the sum is complete
    // only now.
    showTotal();
    return true;
}

int64_t ShortcutStore::getTotal() const
{
    int64_t total = 0;
    for (const StepInputBuyFrame* line : m_lines) total += line->getTotal();
    return total;
}

void ShortcutStore::showTotal()
{
    m_total->setText(std::to_string(getTotal()));
}

void ShortcutStore::onBuy()
{
    constexpr int PropertyGoods = 2;
    const PriceType type = m_lines.front()->getPriceType();
    if (type == PriceType::Mall) buyInMall();
    // A line with a count of 0, or without a positive price, has a total of 0 and is not ordered.
    if (type == PriceType::Silver)
        for (const StepInputBuyFrame* line : m_lines)
            if (line->getTotal())
                tell(MessageId::BuyItem, line->getItemId(), PropertyGoods, line->getValue());
    close();
}

void ShortcutStore::buyInMall()
{
    // When the gold is short nothing is ordered; onBuy closes the store all the same.
    if (!Money::gold().isEnough(getTotal())) return ShowDepositGold();
    std::vector<std::pair<int, int>> wanted;
    for (const StepInputBuyFrame* line : m_lines)
        if (line->getTotal()) wanted.emplace_back(line->getItemId(), line->getValue());
    buyFromMall(wanted);
}

void buyFromMall(const std::vector<std::pair<int, int>>& itemsAndCounts)
{
    Mall* mall = World::getInstance()->getMall();
    std::string offers, counts;
    for (auto [itemId, count] : itemsAndCounts)
    {
        const MallData* offer = mall ? mall->getMallDataByItemId(itemId) : nullptr;
        if (!offer) continue;
        // Offers 12 and 40 with counts 3 and 1 become "12#40" and "3#1". An item without an offer
        // adds to neither string, so the two stay in step. The separator must be chosen before
        // offers grows.
        const std::string separator = offers.empty() ? "" : "#";
        offers += separator + std::to_string(offer->mallId);
        counts += separator + std::to_string(count);
    }
    if (!offers.empty()) ask(MessageId::BuyMallItem, offers, counts);
}
