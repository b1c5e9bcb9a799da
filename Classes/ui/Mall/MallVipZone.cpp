#include "ui/Mall/MallVipZone.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/MallActivityProto.pb.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/MallVipZoneBuy.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Card{422, 212};
constexpr float TextColumn = 114;
constexpr Color3 Heading{255, 114, 0}, Detail{219, 202, 136};

MallVipZoneItem offerOf(const proto::mallActivity::MallActivityInfo& info)
{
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
    std::tm day{};
    localtime_r(&time, &day);
    return formatText("%04d.%02d.%02d", day.tm_year + 1900, day.tm_mon + 1, day.tm_mday);
}

void addHeading(Node* card, const MallVipZoneItem& offer)
{
    constexpr const char* Badges[] = {"Mall/newStrIcon.png", "Mall/hotStrIcon.png", "Mall/promotionIcon.png"};
    if (offer.state >= 1 && offer.state <= int(std::size(Badges)))
        put(card, Sprite::create(Badges[offer.state - 1])).anchor(0, 1).at(5, Card.height + 2);
    if (offer.vipGrade > 0)
        put(card, label(formatText(MallText::NeedsVip, offer.vipGrade), 22, Heading))
            .anchor(0, 1)
            .at(60, 198);
    put(card, label(getItemNameById(offer.itemId), 22, Heading)).anchor(1, 1).at(402, 201);
}

void addPrices(Node* card, const MallVipZoneItem& offer)
{
    Label* now = label(text(MallText::Price) + ": ", 25, {255, 210, 0});
    Line* price = Line::create({now, label(formatText("%d ", offer.rebatePrice), 38, {255, 10, 10})});
    const float iconX = put(card, price).anchor(0, 0.5f).at(TextColumn, 146)->boundingBox().right() + 10;

    const std::string before = formatText("%s: %d", text(MallText::FullPrice), offer.initPrice);
    put(card, struckThrough(label(before, 21, {193, 193, 193}))).anchor(0, 0.5f).at(TextColumn, 109);
    for (float y : {146, 109}) put(card, goldIcon()).anchor(0, 0.5f).at(iconX, y);
    put(card, Sprite::create("Mall/spaceLine.png")).anchor(0, 0).at(TextColumn, 87);
}

void addTerms(Node* card, const MallVipZoneItem& offer)
{
    const auto addLimit = [card](int textId, int left, float y) {
        Node* plate = put(card, Sprite::create("Mall/strBG.png")).anchor(0, 1).at(2, y);
        caption(plate, text(textId) + std::to_string(left), 18, Detail);
    };
    addLimit(MallText::LeftForPlayer, offer.maxNubPlayer, 72);
    addLimit(MallText::LeftToday, offer.maxNubDay, 44);

    Label* period = label(dateOf(offer.startTime) + "-" + dateOf(offer.endTime), 18, {10, 252, 10});
    put(card, Line::create({label(text(MallText::Period) + ": ", 19, Detail), period})).at(TextColumn, 59);
    put(card, label(text(MallText::Description) + offer.describe, 19, Detail))
        .anchor(0, 0)
        .at(TextColumn, 31);
}
}

MallVipZone* MallVipZone::create()
{
    return created(new MallVipZone);
}

bool MallVipZone::init()
{
    putPurchaseBar(this, {this, &MallVipZone::buyCallBack});
    listen(UiNotice::VipZone, &MallVipZone::getMallVipZoneMsg);
    listen(UiNotice::BuyVipZoneItem, &MallVipZone::getMallVipZoneBuyMsg);
    scheduleOnce(&MallVipZone::delaySendMsg, 0.3f);
    return true;
}

void MallVipZone::delaySendMsg()
{
    tell(MessageId::VipZone);
    LoadingManager::Instance()->Enter({}, MessageId::VipZone, 15);
}

void MallVipZone::getMallVipZoneMsg(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::mallActivity::MallActivity>();
    if (m_grid || message.malllist().empty()) return;

    std::vector<MallVipZoneItem> offers;
    for (const auto& info : message.malllist()) offers.push_back(offerOf(info));
    m_grid =
        putCardGrid(this, Card, offers, {this, &MallVipZone::setCellView}, &MallVipZoneItem::mallActivityId);
}

void MallVipZone::setCellView(ListRow* card, const MallVipZoneItem& offer)
{
    addCardFrame(card, Card, "Mall/homeitemBoxDown.png", "Mall/homeitemBoxUp.png");
    put(card, RewardSlot::create(offer.itemId, 0)).anchor(0, 0.5f).at(10, 116);
    addHeading(card, offer);
    addPrices(card, offer);
    addTerms(card, offer);
}

void MallVipZone::buyCallBack()
{
    const MallVipZoneItem* offer = m_grid ? m_grid->getChosen() : nullptr;
    if (!offer || offer->itemId == 0) return;
    if (m_dialog) m_dialog->removeFromParent();

    MallVipZoneBuy* dialog = MallVipZoneBuy::create();
    dialog->setNeedData(offer->mallActivityId);
    dialog->setPrice(Money::gold(), offer->rebatePrice);
    Label* price = label(std::to_string(offer->rebatePrice), 25, White);
    dialog->addUpNode(offerSummary(offer->itemId, Line::create({goldIcon(), price}, 20)));
    dialog->setSentHandler({this, [this, id = offer->mallActivityId] { m_sentOfferId = id; }});
    openInScene(dialog);
    m_dialog = dialog;
}

void MallVipZone::getMallVipZoneBuyMsg(const CReadNetData& packet)
{
    if (!m_sentOfferId) return;
    std::vector<MallVipZoneItem> offers = m_grid->getRecords();
    MallVipZoneItem& bought = offers[m_grid->indexOf(*m_sentOfferId)];
    packet.read(bought.maxNubPlayer, bought.maxNubDay);
    m_grid->setRecords(std::move(offers));
}
