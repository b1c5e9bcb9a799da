/*
 * Builds a player from the record of a town, a battle or a duel, and carries him through his time
 * in the scene. The constructor sets up what all kinds share, and each factory then adds what its
 * record holds. The first state is chosen only in onEnter, update runs each frame, and onExit
 * takes down what he has put on the screen. The local hero and the opponent's head now shown are
 * kept in weak pointers shared by all players.
 */
#include "game/actors/Player.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "game/actors/ActionQueue.h"
#include "game/ai/PlayerAIStateManager.h"
#include "game/buffs/BufferManager.h"
#include "game/buffs/ItemBuffList.h"
#include "game/guide/Features.h"
#include "game/marks/CharacterHead.h"
#include "game/marks/DoubleHit.h"
#include "game/marks/HeadLabels.h"
#include "game/playerState/AttackState.h"
#include "game/playerState/LocalPlayerWalk.h"
#include "game/playerState/PlayerIdle.h"
#include "game/playerState/PlayerWalk.h"
#include "game/records/SceneRecords.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "net/FightSync.h"
#include "net/Requests.h"
#include "ui/Battle/PlayerController.h"
#include "ui/CommonProgressCue/LoadingProgress.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"

namespace
{
constexpr float HookIdleTime = 60;
constexpr float MonsterReportInterval = 5;

WeakPtr<Player> s_pLocalPlayer;
WeakPtr<CharacterHead> s_pCharacterHeadCurrent;

void addToScene(Node* node)
{
    if (Node* scene = World::getInstance()->getScene()) put(scene, node);
}
}

Player* Player::getLocalPlayer()
{
    return s_pLocalPlayer.get();
}

bool Player::isPlainPK()
{
    const Map* map = Map::getRunningInstance();
    return map && map->isPlainPK();
}

Player* Player::create(const ScenePlayer& record, bool local, bool async)
{
    Player* player =
        created(new Player(record.playerBaseId, record.partList, record.effectList, local, async));
    *player->m_scenePlayer = record;
    player->showLabels({record.nickName, record.title, record.armyName, record.vip, record.rank});
    // The hero's own talisman has been shown by setUpHero during construction, so only another
    // player's icon is taken from the record.
    if (!local)
        player->setTalismanIcon(record.magicWeaponIcon);
    else if (const ItemBuffList* itemBuffs = World::getInstance()->getBufferServerList())
        player->getBufferManager()->initBuffer(*itemBuffs);
    return player;
}

Player* Player::create(const BattlePlayer& record, bool local, bool async)
{
    Player* player =
        created(new Player(record.playerBaseId, record.partList, record.effectList, local, async));
    player->m_battlePlayer = record;
    player->setUpFighter(record);
    if (local) player->schedule(&Player::_syncAllMonsterHP, MonsterReportInterval);
    return player;
}

Player* Player::create(const PKPlayer& record, bool local)
{
    Player* player =
        created(new Player(record.playerBaseId, record.partList, record.effectList, local, false));
    player->m_pkPlayer = record;
    // Only the occupation is copied, so getBattlePlayer answers it in a duel too, while the rest
    // of that record stays empty.
    player->m_battlePlayer.occupation = record.occupation;
    player->m_srcName = record.name;
    player->turnTo(record.direct);
    player->setUpFighter(record);
    if (!local) player->createHead(record);
    return player;
}

Player::Player(int id, const std::vector<int>& parts, const std::vector<int>& effects, bool local, bool async)
    : Combatant(PlayerType, id),
      m_scenePlayer(std::make_unique<ScenePlayer>()),
      m_parts(parts),
      m_effects(effects),
      m_actions(std::make_unique<ActionQueue>(this))
{
    // Set first, so that getLocalPlayer already answers this hero during the rest of his
    // construction.
    if (local) s_pLocalPlayer = this;
    setSpeed(WalkSpeed);
    setFigure(
        async ? Avatar::createWithAsynch(parts, {this, &Player::onAvatarLoaded}) : Avatar::create(parts),
        effects);
    m_labels = put(this, HeadLabels::create(local)).z(1);

    addState<PlayerIdle>(StateId::Idle);
    // Both kinds of walk are registered under the same id. A message for one kind must not be sent
    // to a player who has the other; takesWalk sees to that.
    if (local)
        setUpHero();
    else
        addState<PlayerWalk>(StateId::Walk);

    if (local && hasTalismanBuffs()) initBufferVec();
    listen(UiNotice::ArenaReward, &Player::__stopSendDeathRequest);
    listen(UiNotice::SiegeReward, &Player::__stopSendDeathRequest);
    listen(UiNotice::Talismans, &Player::upDateTalismanHead);
}

Player::~Player() = default;

void Player::setUpHero()
{
    addState<LocalPlayerWalk>(StateId::Walk);
    showEquippedTalisman();
    listen(UiNotice::OnHookStart, &Player::onEnterHook);
    listen(UiNotice::StopOnHook, &Player::onExitHook);
    if (!BaseState::isInBattle())
    {
        // The best series is kept beyond the battle and cleared when the hero is next built
        // outside one.
        s_nMaxHitCount = 0;
        const Node* scene = windowScene();
        m_mayAskForHook =
            !scene || !scene->getChildByTag(SceneTag::OnHook);   // a new look doesn't end his rest
        return;
    }
    DoubleHit* combo = DoubleHit::create();
    combo->setPosition(-getScreenOffsetX(), getScreenOffsetY() + (isOnMap(Map::Tutorial) ? 420 : 350));
    addToScene(combo);
    // The reference is weak because the counter hangs in the scene and not on him, so onExit has
    // to remove it.
    m_combo = combo;
}

void Player::setUpFighter(const Fighter& record)
{
    m_attribute = record.battleAttribute;
    // The states must be there before the loop below, which sends each skill to the attack state.
    addFightStates();
    getBufferManager()->initBuffer(record.skillList);
    // Each skill is a copy, so the record stays as it was, and the attack state and m_skills get
    // the same version, taken after updateSkillInfo.
    for (SkillInfo skill : record.skillList)
    {
        getBufferManager()->updateSkillInfo(skill);
        m_machine.sendMessage(StateId::Attack, &AttackState::addSkill, skill);
        m_skills.push_back(skill);
    }
    showLabels({record.name, record.title, record.armyName, record.vipLevel, record.rank});
    if (isLocalPlayer()) return;
    m_labels->addHpBar(record.isSameCamp);
    setTalismanIcon(record.magicWeaponIcon);
}

void Player::createHead(const PKPlayer& record)
{
    const std::string caption = "Lv." + std::to_string(record.battleAttribute.level) + " " + record.name;
    m_head = CharacterHead::create(caption, record.sex, record.occupation);
    m_head->setPosition(getScreenOffsetX() + 940, getScreenOffsetY() + 490);
    addActorHandler(m_head);
}

// At most one opponent's head is shown, so the one before it is taken off first. m_head keeps its
// own head alive, which can therefore be shown again later.
void Player::showHead()
{
    if (isOnMap(Map::Siege) || s_pCharacterHeadCurrent == m_head.get()) return;
    if (s_pCharacterHeadCurrent) s_pCharacterHeadCurrent->removeFromParent();
    s_pCharacterHeadCurrent = m_head.get();
    addToScene(m_head);
}

SkillInfo* Player::getSkillInfo(int id)
{
    // The answer points into m_skills and holds only until that vector is changed.
    const auto found = std::ranges::find(m_skills, id, &SkillInfo::id);
    return found == m_skills.end() ? nullptr : &*found;
}

PlayerController* Player::getPlayerController() const
{
    return m_controller;
}

void Player::setControllable(bool controllable)
{
    if (m_controller) m_controller->setEnableOperate(controllable);
}

void Player::greySkillButton(int skillId, bool grey) const
{
    OperateButton* button = m_controller ? m_controller->getOperateButtonBySkillId(skillId) : nullptr;
    if (button) button->setGlay(grey);
}

std::optional<int> Player::getStickSide() const
{
    if (!m_controller || !m_controller->isJoyStickOperate()) return {};
    if (m_controller->getJoyStickDir() & PlayerController::Left) return Avatar::Left;
    if (m_controller->getJoyStickDir() & PlayerController::Right) return Avatar::Right;
    return {};
}

void Player::onEnter()
{
    Combatant::onEnter();
    // This can't be decided in the constructor, because the caller gives him his HP only after
    // create. One who enters a battle dead lies down at once.
    m_machine.setCurrentState(isFallen() ? StateId::Death : StateId::Idle);
    // `isLoading` is true while no loading screen is up.
    if (isFallen() && !LoadingProgress::isLoading()) onActorDeath(this);
    // An avatar that loads later has the label placed by body height for now; onAvatarLoaded
    // places it again.
    adjustHeadLabel(getAvatar()->isAsynch());

    if (isLocalPlayer())
        addToScene(m_controller = PlayerController::create(this));
    else if (isOnMap(Map::PlainDuel))
        showHead();
}

void Player::onExit()
{
    m_actions->cancelPending();
    unschedule(&Player::_syncAllMonsterHP);
    setControllable(false);
    // The exchange empties m_controller before the removal, so anything called meanwhile finds no
    // controller, and the old one lives until the statement ends.
    if (m_controller) std::exchange(m_controller, nullptr)->removeFromParent();
    if (m_combo) m_combo->removeFromParent();
    if (m_head) m_head->removeFromParent();
    Combatant::onExit();
}

// He has been in the scene without his pictures for some frames, and goes on with what he has begun.
void Player::onAvatarLoaded()
{
    // A reel is left to run out even if he is dead, since onStateTransform lays him down after it.
    const bool reels = getState() == StateId::Hurt;
    if (isFallen() && !reels) m_machine.setCurrentState(StateId::Death);
    adjustHeadLabel(reels || isOnAttack());
}

void Player::update(float seconds)
{
    Combatant::update(seconds);
    if (isLocalPlayer())
    {
        if (Map* map = Map::getRunningInstance()) map->adjustViewTo(getPosition());
        countIdleTime(seconds);
    }
    // Update may lead to setFightsAlone(false), which empties m_ai. The local copy keeps the
    // manager alive until the call returns.
    if (const auto ai = m_ai) ai->Update(seconds);
    // This comes again every frame while he lies dead in such a duel, so startDeathRequests must
    // bear repeated calls.
    if (getState() == StateId::Death && isPlainPK()) startDeathRequests();
    m_labels->changeTalismanIconDirection(getAvatar()->getDirection());
}

// A hero who stands about in a town begins to rest.
void Player::countIdleTime(float seconds)
{
    const bool idles = m_mayAskForHook && getState() == StateId::Idle && isOnMap(Map::Town);
    // One frame in which he walks, is elsewhere or has the feature closed sets the time back to 0,
    // so the 60 seconds must be unbroken.
    m_idleTime = idles && isFeatureOpen(Feature::OnHook) ? m_idleTime + seconds : 0;
    if (m_idleTime <= HookIdleTime) return;
    tell(MessageId::OnHookStart);
    // Without this the request would go out again each frame. onExitHook allows the next one and
    // starts the count afresh.
    m_mayAskForHook = false;
}

void Player::onEnterHook()
{
    m_mayAskForHook = false;
}

void Player::onExitHook()
{
    m_mayAskForHook = true;
    m_idleTime = 0;
}

void Player::_syncAllMonsterHP()
{
    net_allMonsterHP();
}
