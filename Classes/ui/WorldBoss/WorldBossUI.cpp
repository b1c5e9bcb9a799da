/*
 * Adds the boss's gauge, the table of damage and the buttons for inspiration to what EventHud lays
 * over the hall. init() first copies the server's status into the record that getWorldBossInfo()
 * gives, since the methods below read their figures there. Inspiration packets update that record,
 * while those about health only move the gauge. Once the event is over there are no buttons, the
 * gates ask for nothing, and a message leads the player out.
 */
#include "ui/WorldBoss/WorldBossUI.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/text/NumberLabel.h"
#include "game/marks/BossGauge.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/WorldBoss/WorldBossRank.h"
#include "ui/WorldBoss/WorldBossTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int RevivalQuestion = 8, InspirationQuestion = 9;   // consumption tags
// Sent with InspireWorldBoss to tell what the inspiration is paid with.
constexpr int ForStars = 0, ForGold = 1;
constexpr int ButtonGlow = 110;

Point fromTopMiddle(float x, float below)
{
    // `below` counts down from the screen's top edge, so 170 puts a button 170 under it.
    return {getScreenWidth() / 2 + x, getScreenHeight() + int(getScreenOffsetY()) - below};
}
}

WorldBossUI* WorldBossUI::create(const GetWorldBossInfo& info)
{
    return created(new WorldBossUI, info);
}

bool WorldBossUI::init(const GetWorldBossInfo& info)
{
    *getWorldBossInfo() = info;
    const WorldBossInfo& boss = info.bossInfo;
    m_gauge = putBossGauge(this, boss.bossHead, boss.bossName, 510);
    if (!EventHud::init(CopyText::TimeLeft, boss.continueTime)) return false;
    // Needs the gauge and the record's maxBlood, so both are set before. When the event is over
    // the gauge is empty, whatever currBlood says.
    showHp(isOver() ? 0 : boss.currBlood);
    put(this, WorldBossRank::create());
    // Without the buttons there is no row for the bonus either, which is why showFightAdd() tests
    // m_bonusRow.
    if (!isOver()) addInspirations();

    // At most one wait is set up, since both kinds keep their nodes in m_wait. That for the hero's
    // revival goes first.
    if (boss.status == WorldBossInfo::Fighting && boss.revivalTime > 0)
        waitForRevival(boss.revivalTime, boss.revivalBindGold, RevivalQuestion);
    else if (boss.waitTime > 0 && !isOver())
        waitForStart(boss.waitTime);

    listen(NetNotice::InspireWorldBoss, &WorldBossUI::_onInspire);
    listen(NetNotice::WorldBossHp, &WorldBossUI::_onUpdateHp);
    return true;
}

void WorldBossUI::addInspirations()
{
    addInspiration("WorldBoss/Mars", -100, &WorldBossUI::onMarsButton);
    addInspiration("WorldBoss/star", 100, &WorldBossUI::onStarButton);

    // The characters in this picture start at '/', the one just before '0', while those of the
    // countdowns in EventHud start at '0'.
    m_bonus = NumberLabel::create("", "WorldBoss/fightingNum.png", 16, 23, '/');
    const std::vector<Node*> pieces{
        Sprite::create("WorldBoss/fighting.png"), m_bonus, Sprite::create("WorldBoss/percentage.png")};
    // Hidden until showFightAdd() gets a bonus of at least 1 per cent.
    m_bonusRow = put(this, Line::create(pieces, 1, Line::AtFoot)).at(fromTopMiddle(220, 160)).visible(false);
    showFightAdd(getWorldBossInfo()->bossInfo.fightAdd);
}

void WorldBossUI::addInspiration(const std::string& picture, float x, void (WorldBossUI::*click)())
{
    const Point place = fromTopMiddle(x, 170);
    putEffect(this, ButtonGlow, place);
    put(this, button(picture + "_normal.png", picture + "_select.png", this, click))
        .anchor(0.5f, 0.5f)
        .at(place);
}

void WorldBossUI::onEnter()
{
    EventHud::onEnter();
    if (!isOver()) return;
    // Shown on entering and not from init(), when this node isn't in the scene yet.
    ShowMsgBox(
        text(WorldBossText::EventOver), text(WorldBossText::Title), MsgBox::Ok,
        {.ok = {this, &WorldBossUI::onEndMsgBox}});
}

void WorldBossUI::showFightAdd(int percent)
{
    if (!m_bonusRow || percent < 1) return;
    m_bonusRow->setVisible(true);
    m_bonus->setText(std::to_string(percent));
}

void WorldBossUI::showHp(int hp)
{
    const int most = getWorldBossInfo()->bossInfo.maxBlood;
    // Without the cast whole numbers would be divided, and 250 of 1000 would give 0 in place of
    // 0.25. A maxBlood of 0 gives an empty gauge and no division.
    m_gauge->setHpRatio(most > 0 ? float(hp) / most : 0);
}

void WorldBossUI::passGate(const Npc*)
{
    // EventHud calls this only while no countdown runs, so the end of the event is all that is
    // left to test.
    if (!isOver()) ask(MessageId::WorldBossWait);
}

void WorldBossUI::onMarsButton()
{
    const std::string price = std::to_string(getWorldBossInfo()->bossInfo.goldAdd);
    // Gold is spent only after the player agrees, while onStarButton() sends its request at once.
    ShowMsgBox(
        text(WorldBossText::WillYouSpend) + price + text(WorldBossText::OnInspiration),
        text(WorldBossText::Inspiration), MsgBox::OkCancel,
        {.ok = {this, &WorldBossUI::onMarsButtonOK}, .consumptionTag = InspirationQuestion});
}

void WorldBossUI::onMarsButtonOK()
{
    ask(MessageId::InspireWorldBoss, ForGold);
}

void WorldBossUI::onStarButton()
{
    ask(MessageId::InspireWorldBoss, ForStars);
}

void WorldBossUI::onEndMsgBox()
{
    tell(MessageId::LeaveWorldBossHall);
}

void WorldBossUI::_onInspire(const CReadNetData& packet)
{
    // A reference, so that read() writes the new bonus straight into the shared record, and the
    // row then shows the same figure.
    int& bonus = getWorldBossInfo()->bossInfo.fightAdd;
    if (!packet.read(bonus)) return;
    ShowTexttip(text(WorldBossText::Inspired), Green);
    showFightAdd(bonus);
}

void WorldBossUI::_onUpdateHp(const CReadNetData& packet)
{
    // Goes to the gauge alone; the record's currBlood isn't changed here.
    if (int hp = 0; packet.read(hp)) showHp(hp);
}
