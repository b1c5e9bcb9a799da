/*
 * Drives the hero's auto-fight through a set of states. Idle picks a target; Track chooses a skill
 * through IsAttack and goes to Attack if it reaches, to TrackAttackPos if a stand point is known,
 * or else closes in. The end of a command leads to a new choice. The states hand over through the
 * player, who holds the target and the current skill id, so these have to be set before a change.
 * The walking and casting flags keep a command from being given again at every think.
 */
#include "game/ai/PlayerAIStateManager.h"

#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/ai/MonsterAIManager.h"
#include "game/ai/Sight.h"
#include "game/playerState/AttackState.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/CopyGateView.h"
#include "game/scene/DropMaterialManager.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"

using enum PlayerAIStateType;

namespace
{
std::vector<Actor*> livingEnemies()
{
    std::vector<Actor*> enemies;
    auto addLiving = [&](const auto& table) {
        for (const auto& [id, enemy] : table)
            if (isAlive(enemy.get())) enemies.push_back(enemy.get());
    };
    if (isOnMap(Map::WorldBoss))
        addLiving(GameMediator::getInstance()->getWorldBossMap());
    else
        addLiving(GameMediator::getInstance()->getMonsters());
    return enemies;
}

BaseSkill* findSkill(const Player* player, int skillId)
{
    const AttackState* skills = player->getAttackState();
    return skills ? skills->getSkill(skillId) : nullptr;
}

// Asks for potions, and looks for the next enemy; after the last one for the drops, and then for the portal.
class PlayerAIStateIdle : public PlayerAIStateBase
{
public:
    using PlayerAIStateBase::PlayerAIStateBase;

    void Enter() override
    {
        PlayerAIStateBase::Enter();
        m_askedForHp = m_askedForMp = m_walking = false;
        m_player->stand();
    }
    // He stays in this state after a walk, so the next drop is looked for without Enter clearing
    // the potion flags, which would ask for potions again.
    void OnMoveUp() override { m_walking = false; }

private:
    void think(float) override
    {
        if (!isOnMap(Map::PeakDuel)) askForPotions();
        // Off the boss map, FindNearestActor skips enemies that cannot be hurt, but IsEnemyExist
        // counts them. While only such enemies live he neither attacks nor sets out for drops or
        // the portal, but waits.
        if (Actor* enemy = FindNearestActor())
        {
            m_player->SetTarget(enemy);
            changeTo(Track);
        }
        else if (!m_walking && !IsEnemyExist())
        {
            m_walking = true;   // first: a walk may end where it begins
            if (!walkToDrop() && !walkToGate()) m_walking = false;
        }
    }

    void askForPotions()
    {
        if (m_player->getHPRatio() < 0.5f) askOnce(m_askedForHp, BattleNotice::UseHpItem);
        if (m_player->getMaxMP() > 0 && m_player->getMPRatio() < 0.5f)
            askOnce(m_askedForMp, BattleNotice::UseMpItem);
    }

    static void askOnce(bool& hasAsked, GameNotice::Id potion)
    {
        if (!std::exchange(hasAsked, true)) notify(potion);
    }

    bool walkToDrop()
    {
        for (const DropMaterial* drop : DropMaterialManager::GetInstance()->GetMatVec())
            if (!drop->IsDrop() && walkTo(drop->GetDropPos())) return true;
        return false;
    }

    bool walkToGate()
    {
        const auto& gates = GameMediator::getInstance()->getCopyGateViewMap();
        const CopyGateView* gate = gates.empty() ? nullptr : gates.begin()->second.get();
        return gate && walkTo(gate->getPosition());
    }

    bool m_askedForHp = false, m_askedForMp = false, m_walking = false;
};

// Decides how to get at the target.
class PlayerAIStateTrack : public PlayerAIStateBase
{
public:
    using PlayerAIStateBase::PlayerAIStateBase;

    void Enter() override
    {
        PlayerAIStateBase::Enter();
        m_walking = false;
    }
    // The choice is made again from where the walk ended. With no skill in reach and no stand
    // point he goes through Idle, and Track can then start a new walk.
    void OnMoveUp() override { changeTo(chooseAttack().value_or(Idle)); }

private:
    void think(float) override
    {
        if (!isAlive(getTarget())) return changeTo(Idle);
        // Asked at every call, also during the walk, so he attacks as soon as a skill reaches
        // instead of finishing the way.
        if (const auto attack = chooseAttack()) return changeTo(*attack);
        if (!std::exchange(m_walking, true) && !closeIn()) changeTo(Idle);
    }

    std::optional<PlayerAIStateType> chooseAttack()
    {
        std::optional<Point> standPoint;
        if (IsAttack(getTarget(), standPoint)) return Attack;
        if (standPoint) return TrackAttackPos;
        return std::nullopt;
    }

    bool closeIn()
    {
        if (isOnMap(Map::WorldBoss)) return m_player->move(WorldBoss::HerosPlace, nullptr);
        const Point here = m_player->getPosition(), target = getTarget()->getPosition();
        // Beside the target, on the side he comes from: from x 100 towards a target at x 300 he
        // goes to 260, from x 500 to 340.
        const Point place = target + Point{here.x <= target.x ? -40.f : 40.f, 0};
        return place != here && (walkTo(place) || walkNear(target));
    }

    // As near as a way leads: a skill may reach over a fence.
    bool walkNear(Point target)
    {
        constexpr float Stride = 20;
        const Point back = m_player->getPosition() - target;
        // With 100 points between them there are 5 strides, and the places tried lie at 0, 1/6 and
        // so on up to 5/6 of the way back from the target. The added 1 keeps his own place out,
        // and prevents a division by 0 when they are less than 20 points apart.
        const int strides = int(distance(back, {}) / Stride);
        for (int i = 0; i <= strides; ++i)
            if (walkTo(target + back * (float(i) / (strides + 1)))) return true;
        return false;
    }

    bool m_walking = false;
};

// Walks to where the chosen skill reaches the target.
class PlayerAIStateTrackAttackPos : public PlayerAIStateBase
{
public:
    using PlayerAIStateBase::PlayerAIStateBase;

    void Enter() override
    {
        PlayerAIStateBase::Enter();
        m_walking = false;
    }
    void OnMoveUp() override { changeTo(isAlive(getTarget()) ? Attack : Idle); }

private:
    void think(float) override
    {
        if (std::exchange(m_walking, true)) return;
        const BaseSkill* skill = findSkill(m_player, m_player->GetCurSkillID());
        Actor* target = getTarget();
        if (!skill || !target) return changeTo(Idle);
        const std::optional<Point> place = skill->getAttackOffsetPos(m_player->getPosition(), target);
        // Without a place or a way to it, the attack is still tried from where he stands.
        if (!place || !walkTo(*place)) changeTo(Attack);
    }

    bool m_walking = false;
};

// Casts the chosen skill. A basic attack is pressed again and again, for its later stages.
class PlayerAIStateAttack : public PlayerAIStateBase
{
public:
    using PlayerAIStateBase::PlayerAIStateBase;

    void Enter() override
    {
        PlayerAIStateBase::Enter();
        m_casting = false;
        m_sincePress = 0;
    }

private:
    static constexpr float PressSeconds = 0.4f;

    void think(float seconds) override
    {
        if (!isAlive(getTarget())) m_player->SetTarget(FindNearestActor());
        if (!getTarget())
        {
            // With nobody left to hit, a cast may still be running; the state is left only once
            // the player himself is idle.
            if (m_player->getState() == StateId::Idle) changeTo(Idle);
            return;
        }

        const int skillId = m_player->GetCurSkillID();
        if (!std::exchange(m_casting, true))
        {
            if (skillId == 0) return changeTo(Idle);
            cast(skillId);
        }
        const BaseSkill* skill = findSkill(m_player, skillId);
        if (skill && skill->isBasicAttack()) pressAgain(skillId, seconds);
        if (skillId == SkillId::Whirlwind) m_player->SetTarget(FindNearestActor());   // which it follows
    }

    void pressAgain(int skillId, float seconds)
    {
        m_sincePress += seconds;
        // With calls of 0.15 seconds the third reaches 0.45 and presses; the surplus is dropped,
        // not carried over.
        if (m_sincePress < PressSeconds) return;
        m_sincePress = 0;
        cast(skillId);
    }

    void cast(int skillId)
    {
        if (const Actor* target = getTarget()) m_player->skill(skillId, facingTowards(target, m_player));
    }

    bool m_casting = false;
    float m_sincePress = 0;
};

class PlayerAIStateAttacked : public PlayerAIStateBase
{
public:
    using PlayerAIStateBase::PlayerAIStateBase;

private:
    void think(float) override { changeTo(Idle); }
};
}

void PlayerAIStateBase::changeTo(PlayerAIStateType state)
{
    m_player->ChangeAIState(state);
}

Actor* PlayerAIStateBase::getTarget() const
{
    return dynamic_cast<Actor*>(m_player->GetTarget());
}

bool PlayerAIStateBase::walkTo(Point destination)
{
    Map* map = Map::getRunningInstance();
    std::list<Point> path;
    return map && map->findPath(m_player->getPosition(), destination, path) && m_player->move(path);
}

Actor* PlayerAIStateBase::FindNearestActor() const
{
    std::vector<Actor*> enemies = livingEnemies();
    if (!isOnMap(Map::WorldBoss))
        std::erase_if(enemies, [](const Actor* enemy) { return !enemy->isHurtable(); });
    const Map* map = Map::getRunningInstance();
    // Pairs compare their first part first, and false comes before true: an enemy 300 points off
    // with a way to it beats a cut-off one at 50. Without a map all count as cut off, and distance
    // alone decides.
    auto nearest = std::ranges::min_element(enemies, {}, [=, this](const Actor* enemy) {
        const bool isCutOff = !map || !map->hasPath(m_player->getPosition(), enemy->getPosition());
        return std::pair{isCutOff, int64_t(squaredDistance(enemy, m_player))};
    });
    return nearest == enemies.end() ? nullptr : *nearest;
}

bool PlayerAIStateBase::IsEnemyExist()
{
    return !livingEnemies().empty();
}

bool PlayerAIStateBase::IsAttack(Actor* target, std::optional<Point>& standPoint)
{
    if (!target) return false;
    // Cleared first, so that a failed choice leaves no skill of an earlier round behind.
    m_player->SetCurSkillID(0);
    const int skillId = MonsterAIManager::GetInstanceForPlayerHook()->GetPlayerHookActionResult();
    const BaseSkill* skill = findSkill(m_player, skillId);
    if (!skill) return false;

    auto reaches = [&](Actor* enemy) { return skill->isInAttackRange(m_player->getPosition(), enemy); };
    if (isOnMap(Map::WorldBoss))
    {
        // Here any living enemy in reach is enough, whatever the target, and no stand point is
        // given; Track then walks to the fixed place instead.
        if (std::ranges::none_of(livingEnemies(), reaches)) return false;
        m_player->SetCurSkillID(skill->getId());
        return true;
    }
    if (target->isDeath() || !target->isHurtable()) return false;
    // Set before the reach is known: when only a stand point comes back, TrackAttackPos reads the
    // skill from the player.
    m_player->SetCurSkillID(skill->getId());
    if (reaches(target)) return true;
    standPoint = skill->getAttackOffsetPos(m_player->getPosition(), target);
    return false;
}

PlayerAIStateManager::PlayerAIStateManager(Player* player)
{
    SetState(None, std::make_unique<PlayerAIStateBase>(player));
    SetState(Idle, std::make_unique<PlayerAIStateIdle>(player));
    SetState(Track, std::make_unique<PlayerAIStateTrack>(player));
    SetState(Attack, std::make_unique<PlayerAIStateAttack>(player));
    SetState(Attacked, std::make_unique<PlayerAIStateAttacked>(player));
    SetState(TrackAttackPos, std::make_unique<PlayerAIStateTrackAttackPos>(player));
    // Comes after all states are in place, since it enters one of them. A hero who is still busy
    // starts in None, where the base handlers lead him on when his command ends.
    ChangeState(player->getState() == StateId::Idle ? Idle : None);
}
