/*
 * Shows one building with its level, picture, goods and countdown, and keeps them in step with the
 * server. init and the replies all end in updateInfo, which takes a whole new record and redraws
 * from it. Between replies a tick each second lowers buildTime locally and reports BuildingDone
 * when it has run out. Replies are not addressed to one item, so readOwn picks out those with its
 * own id. Taps send requests or open a BuildOffer, and the new state comes back as a reply.
 */
#include "ui/Territory/PersonalTerritoryItem.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/text/TimeText.h"
#include "engine/actions/Actions.h"
#include "engine/base/Log.h"
#include "engine/scene/Sprite.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/PlayerTerritoryInfo.pb.h"
#include "ui/Territory/BuildOffer.h"
#include "ui/Territory/TerritoryTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// One entry for each kind index, so the order must follow the building types.
constexpr struct Layout
{
    Point spots[3];   // up to level 2, up to 4, and beyond
    Point countdown;
} Layouts[] = {
    {{{142, 118}, {119, 118}, {124, 125}}, {0, 178}},  {{{165, 176}, {166, 174}, {169, 177}}, {-4, 312}},
    {{{161, 153}, {161, 153}, {161, 153}}, {-2, 238}}, {{{133, 130}, {141, 148}, {129, 146}}, {-2, 238}},
    {{{149, 123}, {138, 132}, {138, 132}}, {0, 178}},
};

constexpr int PictureZ = -1, GoodsZ = 20;
constexpr int BeforePicture = -1;   // the touch priority of the buttons that lie over it
}

PersonalTerritoryItem* PersonalTerritoryItem::create(const OUTPUTTAG& building)
{
    return created(new PersonalTerritoryItem, building);
}

bool PersonalTerritoryItem::init(const OUTPUTTAG& building)
{
    m_building = building;
    setContentSize({286, 386});
    addPlate();
    m_upgrade = put(this, button("PersonalTerritory/update_level.png", this, &PersonalTerritoryItem::onTap))
                    .anchor(0.5f, 0.5f)
                    .at(228, 93)
                    .priority(BeforePicture);
    addCountdown();
    // updateInfo writes to the level label, the upgrade button and the countdown, so all of them
    // have to exist by now.
    updateInfo(building);

    for (NetNotice::Reply notice :
         {NetNotice::StartBuilding, NetNotice::BuildingDone, NetNotice::FinishBuilding})
        listen(notice, &PersonalTerritoryItem::onChanged);
    listen(NetNotice::CollectGoods, &PersonalTerritoryItem::onCollected);
    return true;
}

void PersonalTerritoryItem::addPlate()
{
    putPicture(this, "PersonalTerritory/levelbg.png");
    m_level = put(this, label("", 26, Gold)).at(65, 35);
    put(this, label(m_building.getName(), 20, Bright)).at(160, 35);
}

// The finish button and the time label sit in the same row, so hiding m_countdown hides them
// together.
void PersonalTerritoryItem::addCountdown()
{
    UIGButton* finish = button(
        "Mining/SpeedUpNormal.png", "Mining/SpeedUpSelect.png", this, &PersonalTerritoryItem::offerToFinish);
    m_time = label(hoursText(0), 18, Green);
    Line* timeLeft = Line::create(
        {orRoom(Sprite::create("PersonalTerritory/build.png"), {50, 50}),
         label(text(TerritoryText::TimeLeft), 18, Green), m_time},
        2);
    Line* row = Line::create({timeLeft, Placed(finish).priority(BeforePicture)});
    m_countdown =
        put(this, row).anchor(0, 0.5f).at(Layouts[m_building.getKindIndex()].countdown + Point{10, 25});
}

Point PersonalTerritoryItem::getSpot() const
{
    // The steps match those of OUTPUTTAG::getPicture, which changes its picture at levels 3 and 5,
    // so the two must be changed together. Level 0 shares the first spot.
    const int look = m_building.level <= 2 ? 0 : m_building.level <= 4 ? 1 : 2;
    return Layouts[m_building.getKindIndex()].spots[look];
}

// The countdown of a building that has become idle isn't stopped here: its next tick stops it, and tells the
// server.
void PersonalTerritoryItem::updateInfo(const OUTPUTTAG& building)
{
    m_building = building;
    const int level = building.level;
    m_level->setText(std::to_string(level));
    m_countdown->setVisible(!building.isIdle);
    // The button appears for idle buildings of levels 1 to 4. At level 0 the picture itself takes
    // the tap that leads to the offer.
    Placed(m_upgrade).visible(building.isIdle && level > 0 && level < OUTPUTTAG::HighestLevel);

    // The picture depends on the level, so it is replaced with each record. Its z of -1 keeps it
    // behind the plate and the buttons.
    if (m_picture) m_picture->removeFromParent();
    m_picture = put(this, stillButton(building.getPicture(level), {this, &PersonalTerritoryItem::onTap}))
                    .anchor(0.5f, 0.5f)
                    .at(getSpot())
                    .z(PictureZ);
    if (building.produce > 0) showOutPut();

    if (building.isIdle) return m_time->setText(hoursText(0));
    // Replies can arrive while a countdown is running; the old tick is dropped so that the new one
    // starts with a full second.
    unschedule(&PersonalTerritoryItem::updateTimeLabel);
    schedule(&PersonalTerritoryItem::updateTimeLabel, 1);
}

// The goods sprite is made once and afterwards only shown or hidden. The bonus building yields no
// goods and never gets one.
void PersonalTerritoryItem::showOutPut()
{
    if (m_building.type == BonusBuilding) return;
    if (m_goods) return m_goods->setVisible(true);

    m_goods = put(this, getItemSprite(m_building.rewardId)).at(getSpot() + Point{-20, 60}).z(GoodsZ);
    // Without a sprite m_goods stays null, so the next record with goods tries again.
    if (!m_goods) return logLine("error: item id = %d not found itemIcon!", m_building.rewardId);
    // The two moves cancel out, so the sprite swings 40 to the right and back each second without
    // drifting.
    m_goods->runAction(
        act::repeatForever(act::sequence({act::moveBy(0.5f, {40, 0}), act::moveBy(0.5f, {-40, 0})})));
}

// From a buildTime of 2 the ticks show 1, then 0, and the third one stops the countdown and tells
// the server.
void PersonalTerritoryItem::updateTimeLabel()
{
    if (!m_building.isIdle && m_building.buildTime > 0)
        return m_time->setText(hoursText(--m_building.buildTime));
    unschedule(&PersonalTerritoryItem::updateTimeLabel);
    tell(MessageId::BuildingDone, int(m_building.type));
}

// Goods come first, even while the building is being upgraded. With no goods waiting, a busy
// building ignores the tap.
void PersonalTerritoryItem::onTap()
{
    if (m_building.produce > 0)
        ask(MessageId::CollectGoods, int(m_building.type));
    else if (m_building.isIdle)
        BuildOffer::show(m_building);
}

void PersonalTerritoryItem::offerToFinish()
{
    // The price is asked by minutes rounded up. The lambda holds a copy of the type, so the answer
    // doesn't depend on this item's fields.
    CheckChain(this)
        .confirm(formatText(TerritoryText::FinishAtOnce, m_building.getMinutesLeft()))
        .then([kind = int(m_building.type)] { ask(MessageId::FinishBuilding, kind); });
}

// The whole record is parsed before its id can be compared; a record of another building gives
// nullopt.
std::optional<OUTPUTTAG> PersonalTerritoryItem::readOwn(const CReadNetData& packet) const
{
    OUTPUTTAG building;
    building.parser(packet.parse<proto::playerTerritorys::PlayerTerritoryInfo>());
    return building.id == m_building.id ? std::optional(building) : std::nullopt;
}

void PersonalTerritoryItem::onChanged(const CReadNetData& packet)
{
    if (const auto building = readOwn(packet)) updateInfo(*building);
}

void PersonalTerritoryItem::onCollected(const CReadNetData& packet)
{
    const auto building = readOwn(packet);
    if (!building) return;
    // The goods are hidden before updateInfo, which shows them again if the reply still reports
    // some. The other order would hide what is left.
    Placed(m_goods).visible(false);
    updateInfo(*building);
}
