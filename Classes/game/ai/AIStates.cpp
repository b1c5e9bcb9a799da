/*
 * Defines the states of mind of monsters and pets, and makes them by kind. Once a state's delay is
 * over, think runs in each frame and either changes the state or gives the monster a command. The
 * end of a walk or an attack comes back through OnMoveUp or OnAttackUp, which choose what follows.
 * A skill picked by IsAttack travels to AIStateAttack as the monster's current action. A change
 * takes effect at once, so the code returns right after it.
 */
#include "game/ai/AIStates.h"

#include "common/Saturated.h"
#include "common/text/NumberText.h"
#include "game/actors/Pet.h"
#include "game/actors/Player.h"
#include "game/ai/MonsterAIManager.h"
#include "game/ai/Sight.h"
#include "game/playerState/AttackState.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"

#include <cmath>

using enum AIStateType;

namespace
{
constexpr int Draws = 9;   // of a place to go to, before the monster gives up

// The other leg of a right triangle.
float leg(float hypotenuse, float side)
{
    // With 100 and 60 it gives 80. A side longer than the hypotenuse gives 0, where the root of a
    // negative number would be NaN.
    return std::sqrt(std::max(hypotenuse * hypotenuse - side * side, 0.0f));
}

int randomSign()
{
    return ComRandOm(0, 2) == 1 ? 1 : -1;
}

// What several of the states ask and do.
class MonsterMind : public AIStateBase
{
public:
    using AIStateBase::AIStateBase;

protected:
    BattleMonster& record() const { return m_monster->getBattleMonster(); }
    bool isPet() const { return m_monster->getActorType() == Actor::PetType; }
    // Valid only for a pet, so isPet has to be asked first.
    Actor* owner() const { return static_cast<Pet*>(m_monster)->GetParentActor(); }

    bool notices(const Actor* target) const
    {
        return record().type == Monster::Active && isAlive(target) &&
               isWithin(m_monster, target, record().range);
    }

    // True when the state has been left: for lack of a target, or to attack it.
    bool breaksOffFor(Actor* target)
    {
        // After false the target is known to be alive, and callers use it without another test.
        // When it leaves for Attack, IsAttack has already stored the skill.
        if (isAlive(target) && !IsAttack(target)) return false;
        changeTo(isAlive(target) ? Attack : Idle);
        return true;
    }

    void attackOr(AIStateType otherwise, Actor* target) { changeTo(IsAttack(target) ? Attack : otherwise); }

    void walkOr(AIStateType otherwise, Point destination)
    {
        // A walk that can't start would bring no OnMoveUp, and the monster would be stuck in its
        // state.
        if (!m_monster->moveWithFindPath(destination)) changeTo(otherwise);
    }
};

// Waits, and then looks for somebody or strolls off.
class AIStateIdle : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    void Enter() override
    {
        MonsterMind::Enter();
        // Drawn anew at each entry, so that monsters of one kind don't move in step.
        waitBetween(record().minWaittime, record().maxWaittime);
    }

private:
    void think(float) override
    {
        const Actor* target = isPet() ? petsTarget() : Player::getLocalPlayer();
        if (isPet() && !target) return;
        // The 150 is held against a squared distance, so the border lies at about 12: an owner 12
        // and 3 away (153) is tracked, one 10 and 7 away (149) is not.
        if (isPet() && target == owner())
            changeTo(squaredDistance(m_monster, target) > 150 ? Track : Walk);
        else if (notices(target))
            changeTo(record().invadeType == Monster::Charging ? Track : Sneak);
        else if (record().move == Monster::Wandering)
            changeTo(Walk);
    }

    const Actor* petsTarget() const
    {
        const GameMediator::Monsters& monsters = GameMediator::getInstance()->getMonsters();
        // The pet takes the first monster of the container, not the nearest. In town, or with no
        // monsters, it turns to its owner.
        return isOnMap(Map::Town) || monsters.empty() ? owner() : monsters.begin()->second.get();
    }
};

// Walks to some place nearby, whatever the hero does.
class AIStateAttackWalk : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

protected:
    void think(float) override
    {
        const Map* map = Map::getRunningInstance();
        // The map is tested first, so that a frame without one doesn't use up the single walk of
        // this entry.
        if (!map || !actsNow()) return;
        const float x = stepFrom(m_monster->getPositionX(), map->getMapWidth());
        const float y = stepFrom(m_monster->getPositionY(), map->getMapHeight());
        walkOr(Idle, {x, y});
    }

private:
    float stepFrom(float start, float edge) const   // the map's edges throw a step back
    {
        const float sign = randomSign();
        // A start of 100 and a step of -250 give -150, which becomes 150.
        const float end = std::abs(start + sign * ComRandOm(record().moverangeMin, record().moverangeMax));
        // On a map 2000 wide an end of 2150 is 150 too far, and becomes 1850.
        return end < edge ? end : edge - (end - edge);
    }
};

// Walks to some place nearby, and goes after the hero when it notices him.
class AIStateWalk : public AIStateAttackWalk
{
public:
    using AIStateAttackWalk::AIStateAttackWalk;

private:
    void think(float seconds) override
    {
        // Looked at in each frame, even during the walk; only the choice of a place is limited to
        // once per entry.
        if (notices(Player::getLocalPlayer())) return changeTo(Track);
        AIStateAttackWalk::think(seconds);
    }
};

// Closes in on the hero, or follows a pet's owner.
class AIStateTrack : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    void Enter() override
    {
        MonsterMind::Enter();
        // Empty means that the first think after this entry plans at once, without waiting half a
        // second.
        m_sincePlan.reset();
    }
    // On arrival it strikes if it can, and otherwise circles him.
    void OnMoveUp() override { attackOr(Hesitate, target()); }

private:
    static constexpr float PlanSeconds = 0.5f, Closeness = 40;

    Actor* target() const { return isPet() ? owner() : Player::getLocalPlayer(); }

    void think(float seconds) override
    {
        // The test of the target has to come first: once the state has been left nothing more may
        // be done here, and the lines below rely on a living target.
        if (breaksOffFor(target()) || !isTimeToPlan(seconds)) return;
        const Player* hero = Player::getLocalPlayer();
        // While the hero walks, the last destination grows stale, so each plan may choose a new
        // one. When he stands, one walk per entry is enough.
        if (hero && hero->getState() == StateId::Walk) actAgain();
        if (!actsNow()) return;

        const Point destination = placeBeside(target()->getPosition());
        if (destination == m_monster->getPosition()) return changeTo(Walk);
        walkOr(Walk, destination);
    }

    bool isTimeToPlan(float seconds)
    {
        const bool isFirst = !m_sincePlan;
        m_sincePlan = m_sincePlan.value_or(0) + seconds;
        if (isFirst) return true;
        // With frames of 0.2 seconds the first plan leaves 0.2, then 0.4 is too little and 0.6
        // brings the next. The 0.1 left over is kept, so that the plans don't drift.
        if (*m_sincePlan < PlanSeconds) return false;
        *m_sincePlan -= PlanSeconds;
        return true;
    }

    // The degrees are taken for radians, so that a pack spreads all round him.
    Point placeBeside(Point centre) const
    {
        const double angle = centre.x < m_monster->getPositionX() ? ComRandOm(0, 180) : ComRandOm(180, 360);
        return centre + Point{float(Closeness * std::cos(angle)), float(Closeness * std::sin(angle))};
    }

    std::optional<float> m_sincePlan;   // nothing before the first plan
};

// Creeps up on the hero, a step at a time.
class AIStateSneak : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    // Back in Idle it has to notice him afresh before the next step, which gives the pauses in its
    // creeping.
    void OnMoveUp() override { attackOr(Idle, Player::getLocalPlayer()); }

private:
    void think(float) override
    {
        Player* hero = Player::getLocalPlayer();
        if (breaksOffFor(hero) || !actsNow()) return;
        // Near enough already, so it takes no further step. This asks IsAttack a second time, as
        // breaksOffFor has just had a no.
        if (isWithin(m_monster, hero, record().moverangeMin)) return attackOr(Hesitate, hero);

        for (int draw = 0; draw < Draws; ++draw)
        {
            // A step may overshoot the hero, hence the test whether it leads away. After nine
            // draws without a fit it stops creeping and tracks him openly.
            const Point place = stepTowards(hero->getPosition());
            const bool leadsAway =
                squaredDistance(place, hero->getPosition()) > squaredDistance(m_monster, hero);
            if (BaseState::isWalkable(place) && !leadsAway) return walkOr(Walk, place);
        }
        changeTo(Track);
    }

    Point stepTowards(Point goal) const
    {
        const int least = record().moverangeMin, most = record().moverangeMax;
        const float x = ComRandOm(0, most);
        // Keeps the step's length between the two ranges: for 50 and 100, an x of 30 allows a y
        // from 40 to 95, and an x of 60 one from 0 to 80.
        const float y = ComRandOm(saturated(leg(least, x)), saturated(leg(most, x)));
        const Point from = m_monster->getPosition();
        return {from.x + (from.x > goal.x ? -x : x), from.y + (from.y > goal.y ? -y : y)};
    }
};

// Takes a moment, and casts the skill that was chosen.
class AIStateAttack : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    void Enter() override
    {
        MonsterMind::Enter();
        waitBetween(record().minResponsetime, record().maxResponsetime);
    }
    void Exit() override
    {
        // An action left over from this visit would otherwise be cast at the next one without a
        // new test of reach.
        m_monster->SetCurActionData(std::nullopt);
        MonsterMind::Exit();
    }

private:
    void think(float) override
    {
        // One cast per entry; OnAttackUp then leads on.
        if (!actsNow()) return;
        Player* hero = livingHero();
        // A pet needs a living monster on the map, and doesn't fight in town.
        if (!hero || (isPet() && !hasPrey())) return changeTo(Idle);
        // When OnAttackUp leads from Attack to Attack, Exit has cleared the action, so a skill is
        // chosen here after the delay. If none will do, it hesitates.
        if (!m_monster->GetCurActionData() && !IsAttack(hero)) return changeTo(Hesitate);

        // The number is copied out first, because leaving this state clears the action.
        const int skillId = m_monster->GetCurActionData()->skillId;
        MonsterAIManager::GetInstance()->SetMonsterSKillCDState(m_monster, skillId, true);
        m_monster->attack(facingTowards(hero, m_monster), skillId);
    }

    static bool hasPrey()
    {
        return !isOnMap(Map::Town) && isAnyAlive(GameMediator::getInstance()->getMonsters());
    }
};

// Recovers from a hit, which has made the monster fierce for the rest of its life.
class AIStateAttacked : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    void Enter() override
    {
        MonsterMind::Enter();
        // OnAttackUp reads this type, so from now on another attack follows in eight of ten cases.
        record().aiType = AIType::Fierce;
        waitBetween(record().minRecovertime, record().maxRecovertime);
    }

private:
    void think(float) override { changeTo(isPet() ? Idle : Track); }
};

// Circles the hero until it has a chance.
class AIStateHesitate : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    // Hesitate entered again starts anew, which allows one more walk.
    void OnMoveUp() override { attackOr(Hesitate, Player::getLocalPlayer()); }

private:
    void think(float) override
    {
        Player* hero = Player::getLocalPlayer();
        if (breaksOffFor(hero) || !actsNow()) return;

        // Compared with a square, so that it hardly ever keeps the monster away.
        const float keep = record().moverangeMin + reachOfFirstChoice();
        const Point centre = hero->getPosition();
        for (int draw = 0; draw < Draws; ++draw)
        {
            const Point place = centre + placeOnRing();
            if (BaseState::isWalkable(place) && squaredDistance(place, centre) >= keep)
                return walkOr(Walk, place);
        }
        // No draw would do, so it heads for the hero himself.
        walkOr(Walk, centre);
    }

    float reachOfFirstChoice() const
    {
        MonsterAIManager* rules = MonsterAIManager::GetInstance();
        // front() relies on a yes here meaning that there is at least one action.
        if (!rules->UpdateMonsterIsAllConditionSatisfied(m_monster)) return 0;
        const int skillId = rules->GetMonsterActionResult(m_monster)->front().skillId;
        const BaseSkill* skill = m_monster->getAttackState()->getSkill(skillId);
        if (!skill) return 0;
        const BaseSkill::EAttackType type = skill->getAttackType();
        return type == BaseSkill::Rectangle || type == BaseSkill::ByEffects ? skill->getAttackRect().width
                                                                            : skill->getMaxAttackDistance();
    }

    Point placeOnRing() const
    {
        int inner = record().moverangeMin;
        // A ranged monster keeps at least 120 away, even if its record allows less.
        if (record().attackRangeType == Monster::Ranged) inner = std::max(inner, 120);
        const float x = ComRandOm(0, record().moverangeMax);
        // Below the inner radius y is fixed, which puts the place right on the inner circle: for
        // 120 and an x of 72 it is 96. Beyond it y is drawn up to the outer circle: for 200 and an
        // x of 160, from 0 to 120.
        const float y = x < inner ? leg(inner, x) : ComRandOm(0, saturated(leg(record().moverangeMax, x)));
        // The signs are drawn apart, so all four quarters round the hero come up.
        return {-x * randomSign(), -y * randomSign()};
    }
};

// Lets the auto-fight look for another target.
class AIStateDead : public MonsterMind
{
public:
    using MonsterMind::MonsterMind;

    // Overrides Update and not think, because a paused state never reaches think.
    void Update(float) override   // the death has paused it
    {
        Player* hero = Player::getLocalPlayer();
        // Done once per entry, and only if the hero still aims at this monster, so a target he has
        // chosen since is kept.
        if (actsNow() && Player::fightsAlone() && hero && hero->GetTarget() == m_monster)
            hero->SetTarget(nullptr);
    }
};
}

std::unique_ptr<AIStateBase> createAIState(AIStateType kind, Monster* monster)
{
    switch (kind)
    {
    case Idle:
        return std::make_unique<AIStateIdle>(monster);
    case Walk:
        return std::make_unique<AIStateWalk>(monster);
    case Track:
        return std::make_unique<AIStateTrack>(monster);
    case Sneak:
        return std::make_unique<AIStateSneak>(monster);
    case Attack:
        return std::make_unique<AIStateAttack>(monster);
    case Attacked:
        return std::make_unique<AIStateAttacked>(monster);
    case AttackWalk:
        return std::make_unique<AIStateAttackWalk>(monster);
    case Hesitate:
        return std::make_unique<AIStateHesitate>(monster);
    case Dead:
        return std::make_unique<AIStateDead>(monster);
    default:
        // SetState ignores a null state, so an unknown kind leaves its slot as it was.
        return nullptr;
    }
}
