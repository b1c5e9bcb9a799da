/*
 * Lays a title bar with a clock over the hall, and runs a countdown to the start or to the hero's
 * revival. m_wait holds all that the countdown shows and is also what keeps the gates shut, as
 * _onTriggerGate() does nothing while it is set. The countdown's end and the server's word of the
 * hero's revival both lead to endWait(), which removes it and lets the title's clock run. While he
 * waits for revival the hero is drawn faint.
 */
#include "ui/WorldBoss/EventHud.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/text/NumberLabel.h"
#include "game/actors/Player.h"
#include "game/scene/Map.h"
#include "game/scene/Npc.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyResurrection.h"
#include "ui/Copy/CopyTitleView.h"
#include "ui/WorldBoss/WorldBossTexts.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int BehindWindows = -1;

void setHerosOpacity(int opacity)
{
    if (Player* hero = Player::getLocalPlayer()) hero->getAvatar()->setOpacity(opacity);
}
}

bool EventHud::init(int timePrefix, int seconds)
{
    const Map* map = Map::getRunningInstance();
    const std::string name = map ? map->getMapName() : "";
    m_title = put(this, CopyTitleView::create(name, text(timePrefix), TimerView::CountDown, seconds, 0))
                  .anchor(0.5f, 1)
                  .at(480, getScreenHeight() + getScreenOffsetY());
    listen(NpcNotice::GateReached, &EventHud::_onTriggerGate);
    listen(UiNotice::Revive, &EventHud::_onPlayerRevive);
    return true;
}

EventHud* EventHud::findInScene()
{
    for (Node* child : windowScene()->getChildren())
        if (auto* hud = dynamic_cast<EventHud*>(child)) return hud;
    return nullptr;
}

void EventHud::showInScene()
{
    // The old one has to leave first: its onExit() gives the hero his full opacity back, which
    // would undo the fading that the new one's onEnter() does.
    if (EventHud* old = findInScene()) old->removeFromParent();
    put(windowScene(), this).z(BehindWindows);
}

void EventHud::onEnter()
{
    Node::onEnter();
    fadeHero();
}

void EventHud::onExit()
{
    // The hero outlives this node and would stay faint without it.
    if (m_isHeroFaded) setHerosOpacity(255);
    Node::onExit();
}

void EventHud::waitForStart(int seconds)
{
    // endWait() sets the clock going again.
    m_title->pause();
    m_wait = put(this, Node::create()).at(getScreenMiddle());
    put(m_wait, Sprite::create("WorldBoss/timeBG.png"));
    countDown(
        NumberLabel::create("", "WorldBoss/timeNum.png", 45, 62, '0'), TimerView::formatTimeBySecond,
        seconds);
}

void EventHud::waitForRevival(int seconds, int price, int consumptionTag)
{
    // The title's clock isn't stopped here, as the event goes on while the hero waits.
    m_wait = put(this, Node::create()).at(getScreenWidth() / 2, 320);
    const auto ask = [=, this] { onReviveButton(price, consumptionTag); };
    UIGButton* revive =
        put(m_wait, button("ButtonNormal.png", "ButtonSelect.png", this, ask)).anchor(0.5f, 0.5f).at(0, -100);
    put(revive, outlined(text(WorldBossText::Revive), 18, Papaya)).center();

    const auto plain = [](int left) { return std::to_string(left); };
    countDown(NumberLabel::create("", "WorldBoss/deathNum.png", 68, 94, '0'), plain, seconds);
    m_isHeroFaded = true;
}

void EventHud::countDown(NumberLabel* digits, Countdown::Format format, int seconds)
{
    // m_wait has to be there already. The digits and the countdown are its children, so removing
    // it ends both.
    put(m_wait, digits).anchor(0.5f, 0.5f);
    const auto show = [=, this](int left) {
        digits->setText(format(left));
        fadeHero();   // who may have come since, or changed his look
    };
    put(m_wait, Countdown::create({this, show}))->start(seconds, {this, &EventHud::endWait});
}

void EventHud::endWait()
{
    // The countdown's end and the revival packet may both come. The second finds no m_wait and
    // changes nothing.
    if (!m_wait) return;
    std::exchange(m_wait, nullptr)->removeFromParent();
    m_title->resume();
    // The flag is cleared along with the opacity, or the next fadeHero() would make him faint
    // again.
    if (std::exchange(m_isHeroFaded, false)) setHerosOpacity(255);
}

void EventHud::fadeHero() const
{
    if (m_isHeroFaded) setHerosOpacity(100);
}

// By the time of the answer another `EventHud` may have taken this one's place.
void EventHud::onReviveButton(int price, int consumptionTag)
{
    // The lambda holds no `this`, and its handler belongs to the window scene, so the answer works
    // even when this node is gone. It looks for the node that is there now, and asks for nothing
    // if there is none or the hero no longer waits.
    const auto revive = [] {
        const EventHud* hud = findInScene();
        if (hud && hud->m_isHeroFaded) askForRevival();
    };
    ShowMsgBox(
        text(WorldBossText::WillYouSpend) + std::to_string(price) + text(WorldBossText::OnRevival),
        text(WorldBossText::Revive), MsgBox::OkCancel,
        {.ok = {windowScene(), revive}, .consumptionTag = consumptionTag});
}

void EventHud::_onTriggerGate(const Npc& gate)
{
    // A node that isn't in the running scene must not answer a gate.
    if (!m_wait && isRunning()) passGate(&gate);
}

void EventHud::_onPlayerRevive(const CReadNetData& packet)
{
    const Player* hero = Player::getLocalPlayer();
    int playerId = 0;
    // The packet names the player who revived, and the wait ends only if that is the hero.
    if (hero && packet.read(playerId) && playerId == hero->getId()) endWait();
}
