/*
 * Runs a shop whose goods cost points and gold together. init() binds the handlers and asks for
 * the goods and the points; the first list with goods builds m_grid, from which a purchase then
 * starts. Buying goes through a PointsExchangeBuy dialog, which reports when it has sent the
 * order. m_sentGoodsId remembers for which goods, as buyItemResult() takes only a new limit from
 * the answer. The points are updated by a message of their own.
 */
#include "ui/PointsExchange/PointsExchange.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/MallSpecialProto.pb.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/PointsExchange/PointsExchangeBuy.h"
#include "ui/PointsExchange/PointsTexts.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Card{422, 142};
constexpr Color3 Pink{235, 11, 135};

SingleExchangeData goodsOf(const proto::mallSpecial::MallSpecialInfo& info)
{
    SingleExchangeData goods{
        .id = info.id(),
        .listPrice = info.initprice(),
        .pointsPrice = info.score(),
        .goldPrice = info.price(),
        .limit = info.limited()};

    // Ids and counts take turns, and the last of each holds.
    const std::vector<int> numbers = GetIntInfo(info.goods());
    // Of 101, 2, 205, 5 the goods keep item 205 and count 5. An empty list leaves the item at 0,
    // which onBuyItem() refuses.
    for (std::size_t index = 0; index < numbers.size(); ++index)
        (index % 2 == 0 ? goods.itemId : goods.itemCount) = numbers[index];
    return goods;
}

Line* priceLine(const SingleExchangeData& goods)
{
    return Line::create(
        {label(formatText(PointsText::PriceCaption, text(MallText::Price)), 25),
         label(std::to_string(goods.pointsPrice), 25, Pink), label(text(PointsText::Points) + "+", 25),
         label(std::to_string(goods.goldPrice) + " ", 25, Pink)},
        2);
}
}

PointsExchange* PointsExchange::create(int exchangeId)
{
    return created(new PointsExchange, exchangeId);
}

bool PointsExchange::init(int exchangeId)
{
    m_exchangeId = exchangeId;
    if (!ScreenFrame::init(text(PointsText::Title), {32, Apricot}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(100, getContentSize().height - 50);
    // Makes m_points, which pointUpdate() writes to without a test, so it must come before the
    // requests.
    addBar();
    tutorial().AddUI(this, GuideWindow::PointsExchange);

    listen(UiNotice::PointsShop, &PointsExchange::getData);
    listen(UiNotice::BuyWithPoints, &PointsExchange::buyItemResult);
    listen(UiNotice::ActivityPoints, &PointsExchange::pointUpdate);
    askWithin(15, MessageId::PointsShop, exchangeId);
    tell(MessageId::ActivityPoints, exchangeId);
    return true;
}

void PointsExchange::addBar()
{
    Node* bar = putBox(this, {42, 40, 881, 45});
    const Rect recharge = put(bar, rechargeButton()).at(10, -1)->boundingBox();
    // Leaves 10 at the right for a button 198 wide.
    put(bar, textButton(text(Text::Buy), {this, &PointsExchange::onBuyItem})).at(881 - 198 - 10, -1);
    const Node* icon = put(bar, goldIcon()).anchor(0, 0).at(recharge.right() + 10, 5);
    const Money amount{"", Money::gold().owned};
    putAfter(bar, icon, {5, 3}, AmountLabel::createPurse(amount, {.fontSize = 23}));
    m_points = label("", 20, Pink);
    put(this, Line::create({label(text(PointsText::Owned), 22), m_points}, 3, Line::AtFoot)).at(490, 50);
}

void PointsExchange::getData(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::mallSpecial::MallSpecial>();
    // Only the first list with goods is taken; a later one is ignored. m_grid stays null until
    // then, which is why the buying methods test for it.
    if (m_grid || message.mallspeciallist().empty()) return;

    std::vector<SingleExchangeData> goods;
    for (const auto& info : message.mallspeciallist()) goods.push_back(goodsOf(info));
    m_grid = putCardGrid(this, Card, goods, {this, &PointsExchange::setCellView}, &SingleExchangeData::id);
}

void PointsExchange::setCellView(ListRow* card, const SingleExchangeData& goods)
{
    addCardFrame(card, Card, "Mall/propitemBoxUp.png", "Mall/propitemBoxDown.png");
    if (goods.limit >= 0)
        put(card, label(text(PointsText::Limit) + std::to_string(goods.limit), 22)).anchor(0, 1).at(10, 137);
    put(card, label(getItemNameById(goods.itemId), 22, Tangerine)).anchor(1, 1).at(402, 137);
    const Rect slot = put(card, RewardSlot::create(goods.itemId, goods.itemCount))
                          .anchor(0, 0.5f)
                          .at(15, Card.height / 2 - 14)
                          ->boundingBox();

    const std::string listPrice = formatText("%s: %d", text(MallText::FullPrice), goods.listPrice);
    Node* before = put(card, struckThrough(label(listPrice, 25, Chalk)));
    Node* now = put(card, priceLine(goods));
    // The icon takes its height from the price, so the price must be placed first. The full price
    // hangs 10 below the slot's top and the present one 50.
    for (auto [price, down] : {std::pair{before, 10}, {now, 50}})
    {
        Placed(price).anchor(0, 1).at(slot.right() + 10, slot.top() - down);
        put(card, goldIcon()).anchor(1, 0).at(402, price->boundingBox().y);
    }
}

void PointsExchange::onBuyItem()
{
    const SingleExchangeData* goods = m_grid ? m_grid->getChosen() : nullptr;
    if (!goods || goods->itemId == 0) return;
    // The weak pointer is null once a dialog is gone, so only one that still exists is removed.
    if (m_dialog) m_dialog->removeFromParent();

    PointsExchangeBuy* dialog = PointsExchangeBuy::create();
    dialog->setNeedData(goods->id, m_exchangeId);
    dialog->setPrice(Money::gold(), goods->goldPrice, goods->pointsPrice);
    Label* points = label(text(PointsText::Points) + std::to_string(goods->pointsPrice) + " + ", 25, White);
    Label* gold = label(std::to_string(goods->goldPrice), 25, White);
    dialog->addUpNode(offerSummary(goods->itemId, Line::create({points, goldIcon(), gold}, 20)));
    // The id is copied, since the record that goods points to may be replaced before the order is
    // sent.
    dialog->setSentHandler({this, [this, id = goods->id] { m_sentGoodsId = id; }});
    openInScene(dialog);
    m_dialog = dialog;
}

void PointsExchange::confirmBuyCallBack(int goodsId)
{
    // An id outside the grid is dropped here, because buyItemResult() looks the sent id up without
    // a test.
    if (!m_grid || !m_grid->find(goodsId)) return;
    m_sentGoodsId = goodsId;
    askWithin(12, MessageId::BuyWithPoints, goodsId, m_exchangeId);
}

void PointsExchange::buyItemResult(const CReadNetData& packet)
{
    int unused = 0, limit = -1;
    packet.read(unused, limit);
    // A sent id also means that m_grid exists, as nothing sets it without one. A negative limit
    // changes nothing.
    if (!m_sentGoodsId || limit < 0) return;

    std::vector<SingleExchangeData> goods = m_grid->getRecords();
    SingleExchangeData& bought = goods[m_grid->indexOf(*m_sentGoodsId)];
    // Goods without a limit stay so, whatever number comes.
    if (bought.limit < 0) return;
    bought.limit = limit;
    // The grid is given the whole changed copy, so that the card can show the new limit.
    m_grid->setRecords(std::move(goods));
}

void PointsExchange::pointUpdate(const CReadNetData& packet)
{
    int points = 0;
    packet.read(points);
    m_points->setText(std::to_string(points));
}
