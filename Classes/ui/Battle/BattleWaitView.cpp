/*
 * Holds hero, monsters and touches still until the fight starts. Entering reports the player as
 * ready; the server's FightStart leads, after a delay, to onStartTime, and from there popUp chains
 * 3, 2, 1 and the go picture, one second each, up to the view's removal. onExit gives control
 * back, whichever way the view was removed.
 */
#include "ui/Battle/BattleWaitView.h"

#include "common/Notices.h"
#include "common/nodes/NodeEffects.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/ai/PlayerAIStateManager.h"
#include "game/scene/GameMediator.h"
#include "net/Requests.h"
#include "net/Timer.h"
#include "net/common/ReadNetData.h"
#include "ui/Battle/BattleTexts.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int BeforeMenus = -129;
constexpr double LeadSeconds = 5;   // from the server's start time to the countdown
constexpr int PopUpTag = 1;

// Null unless there is a hero who fights by himself, so callers need just one check.
PlayerAIStateManager* getAutoFight()
{
    const Player* hero = Player::getLocalPlayer();
    return hero && Player::fightsAlone() ? hero->GetPlayerAIStateManager() : nullptr;
}

void letFight(bool on)
{
    if (Player* hero = Player::getLocalPlayer()) hero->setControllable(on);
    Monster::setRunLocalAI(on);
}

// Another player who walks or attacks shows that the fight is already under way.
bool isAnotherPlayerFighting()
{
    for (const auto& [id, player] : GameMediator::getInstance()->getPlayers())
    {
        if (!player || player->isLocalPlayer()) continue;
        if (player->getState() == StateId::Walk || player->getState() == StateId::Attack) return true;
    }
    return false;
}
}

BattleWaitView* BattleWaitView::create(bool waitsForOthers)
{
    return created(new BattleWaitView, waitsForOthers);
}

bool BattleWaitView::init(bool waitsForOthers)
{
    takeTouches(BeforeMenus);
    if (waitsForOthers) m_waiting = put(this, outlined(text(BattleText::WaitingForOthers), 40, White, 2));
    m_count = put(this, NumberLabel::create("3", "battleNumber/time1.png", 161, 166, '1'))
                  .anchor(0.5f, 0.5f)
                  .visible(false);
    m_go = put(this, Sprite::create("battleNumber/ready_go.png")).visible(false);
    // Registered in init, before onEnter tells the server that the player is ready, so that the
    // answer can't come too early.
    listen(NetNotice::FightStart, &BattleWaitView::onStartMulitCopy);
    return true;
}

void BattleWaitView::onEnter()
{
    Layer::onEnter();
    scheduleUpdate();
    letFight(false);
    tell(MessageId::ReadyToFight);
}

void BattleWaitView::onExit()
{
    letFight(true);
    if (PlayerAIStateManager* autoFight = getAutoFight()) autoFight->ResumeState();
    unscheduleUpdate();
    Layer::onExit();
}

void BattleWaitView::update(float)
{
    // Repeated every frame, so an auto-fight that is switched on during the wait is paused as
    // well.
    if (PlayerAIStateManager* autoFight = getAutoFight()) autoFight->PauseState();
    if (isAnotherPlayerFighting()) onRemoveSelf();   // this player is late
}

void BattleWaitView::onStartMulitCopy(const CReadNetData& packet)
{
    double start = 0;
    packet.read(start);
    const double passed = (Timer::getInstance()->getServerTime() - start) / 1000;
    // Times are in milliseconds, hence the division above. If the start was 2 seconds ago, 3 are
    // left to wait; after 6 seconds it is 0. The upper bound matters when the server clock reads
    // earlier than the start. Without the waiting text there is no delay.
    const double delay = m_waiting ? std::clamp(LeadSeconds - passed, 0.0, LeadSeconds) : 0;
    runAction(act::sequence({act::wait(float(delay)), act::call(this, &BattleWaitView::onStartTime)}));
}

void BattleWaitView::onStartTime()
{
    // Ends a countdown step that is still pending; otherwise onStartDirect during a countdown
    // would leave two chains running.
    stopActionByTag(PopUpTag);
    if (m_waiting) m_waiting->setVisible(false);
    if (m_go) m_go->setVisible(false);
    onChangeTime(3);
}

void BattleWaitView::onChangeTime(int count)
{
    if (count == 0) return onTimeOver();
    m_count->setText(std::to_string(count));
    // Each number starts the next one after its second: 3, 2, 1, and 0 goes on to onTimeOver.
    popUp(m_count, {this, [=, this] { onChangeTime(count - 1); }});
}

void BattleWaitView::onTimeOver()
{
    m_count->setVisible(false);
    popUp(m_go, {this, &BattleWaitView::onRemoveSelf});
}

// For a second, which passes without the picture too.
void BattleWaitView::popUp(Node* picture, Handler<Node*> next)
{
    if (picture)
    {
        picture->setVisible(true);
        runEffect_Scale(picture, 0.2f);
    }
    // Runs on the view and not on the picture, so the chain goes on when the picture is null. The
    // tag lets onStartTime stop it.
    runAction(act::sequence({act::wait(1), act::call(this, next)}))->setTag(PopUpTag);
}
