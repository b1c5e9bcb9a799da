/*
 * Shows the VIP offers as a grid of cards and opens a purchase dialog for the chosen one. The page
 * listens first and asks for the offers shortly after; the first reply that holds offers builds
 * the grid, which fills its cards through setCellView. The dialog reports back when it has sent a
 * purchase, and the id noted then tells getMallVipZoneBuyMsg which record the reply brings up to
 * date.
 */
#include "ui/Mall/MallVipZone.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/MallActivityProto.pb.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/MallVipZoneBuy.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Card{422, 212};
constexpr Color3 Detail{219, 202, 136};

MallVipZoneItem offerOf(const proto::mallActivity::MallActivityInfo& info)
{
    // The division by 1000 turns the message's times into the whole seconds that std::time_t holds
    // for dateOf.
    return {
        .mallActivityId = info.mallactivityid(),
        .itemId = info.itemid(),
        .initPrice = info.initprice(),
        .rebatePrice = info.rebateprice(),
        .startTime = info.starttime() / 1000,
        .endTime = info.endtime() / 1000,
        .vipGrade = info.vipgrade(),
        .state = info.state(),
        .maxNubPlayer = info.maxnubplayer(),
        .maxNubDay = info.maxnubday(),
        .describe = info.describe()};
}

std::string dateOf(std::time_t time)
{
    // std::tm counts years from 1900 and months from 0, so tm_year 124, tm_mon 0 and tm_mday 5
    // give "2024.01.05".
    const std::tm day = localTime(time);
    return formatText("%04d.%02d.%02d", day.tm_year + 1900, day.tm_mon + 1, day.tm_mday);
}

void addHeading(Node* card, const MallVipZoneItem& offer)
{
    constexpr const char* Badges[] = {"Mall/newStrIcon.png", "Mall/hotStrIcon.png", "Mall/promotionIcon.png"};
    // The state counts badges from 1: state 1 takes Badges[0] and state 3 the last. Zero or a
    // number past the array gives no badge, and the test also keeps the index in range.
    if (offer.state >= 1 && offer.state <= int(std::size(Badges)))
        put(card, Sprite::create(Badges[offer.state - 1])).anchor(0, 1).at(5, Card.height + 2);
    if (offer.vipGrade > 0)
        put(card, label(formatText(MallText::NeedsVip, offer.vipGrade), 22, Tangerine))
            .anchor(0, 1)
            .at(60, 198);
    put(card, label(getItemNameById(offer.itemId), 22, Tangerine)).anchor(1, 1).at(402, 201);
}

// Gives the place of the line under the prices.
Point addPrices(Node* card, const MallVipZoneItem& offer, float x)
{
    // The prices are stacked downwards, each placed from the measured box of the one above,
    // because the widths and heights depend on the language and the digits.
    const Rect now = put(card, label(text(MallText::Price) + ": ", 25, Honey))
                         .anchor(0, 1)
                         .at(x, Card.height - 52)
                         ->boundingBox();
    const Node* price = put(card, label(formatText("%d ", offer.rebatePrice), 38, {255, 10, 10}))
                            .anchor(0, 0)
                            .at(now.right(), now.y - 5);
    // Both gold icons share this x, taken from the right edge of the large price, so they stand in
    // one column whatever the width of the old price.
    const float iconX = price->boundingBox().right() + 10;
    put(card, goldIcon()).anchor(0, 0).at(iconX, now.y - 2);

    const std::string before = formatText("%s: %d", text(MallText::FullPrice), offer.initPrice);
    const Rect full = put(card, struckThrough(label(before, 21, {193, 193, 193})))
                          .anchor(0, 1)
                          .at(x, now.y - 10)
                          ->boundingBox();
    put(card, goldIcon()).anchor(0, 0).at(iconX, full.y - 4);
    // The dividing line also serves as the return value: addTerms hangs its texts below this point
    // and starts them at the same x.
    const Point line{x, full.y - 10};
    putPicture(card, "Mall/spaceLine.png").at(line);
    return line;
}

// `place` is the lower left corner of the item's icon.
void addLimits(Node* card, const MallVipZoneItem& offer, Point place)
{
    // The plates are stacked by the picture's height. With 26 points the first stands at place.y -
    // 27 and the second at place.y - 47, so the second reaches 6 points into the first.
    const float height = pictureSize("Mall/strBG.png", {104, 26}).height;
    const auto addLimit = [card, x = place.x - 14](int textId, int left, float y) {
        Node* plate = putPicture(card, "Mall/strBG.png", {104, 26}).at(x, y);
        caption(plate, text(textId) + std::to_string(left), 18, Detail);
    };
    addLimit(MallText::LeftForPlayer, offer.maxNubPlayer, place.y - height - 1);
    addLimit(MallText::LeftToday, offer.maxNubDay, place.y - 2 * height + 5);
}

void addTerms(Node* card, const MallVipZoneItem& offer, Point line)
{
    const Node* period =
        put(card, label(text(MallText::Period) + ": ", 19, Detail)).anchor(0, 1).at(line - Point{0, 6});
    // The dates are a label of their own because they have another colour and size; putAfter sets
    // them by the caption's right edge, so a longer caption pushes them along.
    const std::string days = dateOf(offer.startTime) + "-" + dateOf(offer.endTime);
    putAfter(card, period, {-7, 0}, label(days, 18, {10, 252, 10}));
    const Node* description = put(card, label(text(MallText::Description), 19, Detail))
                                  .anchor(0, 1)
                                  .at(line.x, period->boundingBox().y - 6);
    putAfter(card, description, {-5, 0}, label(offer.describe, 19, Detail));
}
}

MallVipZone* MallVipZone::create()
{
    return created(new MallVipZone);
}

bool MallVipZone::init()
{
    putPurchaseBar(this, {this, &MallVipZone::buyCallBack}, {198, 47});
    listen(UiNotice::VipZone, &MallVipZone::getMallVipZoneMsg);
    listen(UiNotice::BuyVipZoneItem, &MallVipZone::getMallVipZoneBuyMsg);
    // The listeners are in place before this request is even scheduled, so its reply can't arrive
    // unheard.
    scheduleOnce(&MallVipZone::delaySendMsg, 0.3f);
    return true;
}

void MallVipZone::delaySendMsg()
{
    askWithin(15, MessageId::VipZone);
}

void MallVipZone::getMallVipZoneMsg(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::mallActivity::MallActivity>();
    // Only the first list with offers is used. An empty one leaves m_grid null, so a later reply
    // may still build the grid, while buyCallBack does nothing until then.
    if (m_grid || message.malllist().empty()) return;

    std::vector<MallVipZoneItem> offers;
    for (const auto& info : message.malllist()) offers.push_back(offerOf(info));
    m_grid =
        putCardGrid(this, Card, offers, {this, &MallVipZone::setCellView}, &MallVipZoneItem::mallActivityId);
}

void MallVipZone::setCellView(ListRow* card, const MallVipZoneItem& offer)
{
    addCardFrame(card, Card, "Mall/homeitemBoxDown.png", "Mall/homeitemBoxUp.png");
    const RewardSlot* slot =
        put(card, RewardSlot::create(offer.itemId, 0)).anchor(0, 0.5f).at(10, Card.height / 2 + 10);
    const Rect box = slot->boundingBox();
    // The item frame's box is given within the slot, so the slot's own corner is added to bring it
    // into the card's coordinates. A slot without an item frame gets no limits.
    if (const ItemFrame* item = slot->getItemFrame())
        addLimits(card, offer, Point{box.x, box.y} + Point{item->boundingBox().x, item->boundingBox().y});
    addHeading(card, offer);
    // addPrices runs first, as an argument, and hands addTerms the line to go on from. The prices
    // start 20 points right of the slot.
    addTerms(card, offer, addPrices(card, offer, box.right() + 20));
}

void MallVipZone::buyCallBack()
{
    const MallVipZoneItem* offer = m_grid ? m_grid->getChosen() : nullptr;
    if (!offer || offer->itemId == 0) return;
    // One dialog at a time: pressing the button again replaces the open one, so the dialog always
    // belongs to the latest choice. The weak pointer is empty once a dialog is gone by itself.
    if (m_dialog) m_dialog->removeFromParent();

    MallVipZoneBuy* dialog = MallVipZoneBuy::create();
    dialog->setNeedData(offer->mallActivityId);
    dialog->setPrice(Money::gold(), offer->rebatePrice);
    Label* price = label(std::to_string(offer->rebatePrice), 25, White);
    dialog->addUpNode(offerSummary(offer->itemId, Line::create({goldIcon(), price}, 20)));
    // The id is copied into the handler, because the offer pointer need not outlast the grid's
    // next setRecords. It is noted on sending and not on opening, so a dialog closed without a
    // purchase leaves the earlier id in place.
    dialog->setSentHandler({this, [this, id = offer->mallActivityId] { m_sentOfferId = id; }});
    openInScene(dialog);
    m_dialog = dialog;
}

void MallVipZone::getMallVipZoneBuyMsg(const CReadNetData& packet)
{
    // A reply without a noted purchase is ignored. A noted id also implies that m_grid exists,
    // since the dialog is opened only for an offer chosen in it.
    if (!m_sentOfferId) return;
    // The limits are changed in a copy that then replaces the grid's records. The copy already has
    // the order that putCardGrid gave the cards, so the pairs must not be swapped again.
    std::vector<MallVipZoneItem> offers = m_grid->getRecords();
    MallVipZoneItem& bought = offers[m_grid->indexOf(*m_sentOfferId)];
    packet.read(bought.maxNubPlayer, bought.maxNubDay);
    m_grid->setRecords(std::move(offers));
}
