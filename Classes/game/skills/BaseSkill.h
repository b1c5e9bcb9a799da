#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/records/SkillInfo.h"

#include <map>
#include <memory>
#include <optional>

class Actor;
class Avatar;
class Effect;
class ISkillHandler;
struct AttackSynch;

struct SkillEffectSyncData   // an effect of a cast that others have to see in the same place
{
    bool isPresent = false;
    float delay = 0;   // seconds after the start of the cast
    int zOrder = 0;
};

// A skill of one actor. It is prepared, starts, reaches its hit point and ends; one object serves every cast.
// In a new fight the hero's cast may hit only when the server has echoed it.
class BaseSkill : public Object
{
public:
    enum EAttackType : int
    {
        Rectangle = 1,   // on the side that the caster faces
        Circle = 2,
        ByEffects = 3,   // the rectangle ahead of each of its effects, which do the hitting
        Burst = 4,       // the circle around each of them
    };
    using EAttackDir = int;   // Avatar::Left or Avatar::Right

    static constexpr const char* ClearFlag = "clear_flag";   // the notice that no further stage shall follow

    BaseSkill(int id, Actor* actor, Avatar* avatar);
    ~BaseSkill() override;

    int getId() const { return m_id; }
    bool isBasicAttack() const;
    Actor* getActor() const;   // null when an effect has kept the skill for longer than its caster
    Avatar* getAvatar() const;
    ISkillHandler* getHandler() const { return m_handler.get(); }   // unused
    void setHandler(ISkillHandler* handler);                        // an Object; it is held weakly
    void setSkillInfo(const SkillInfo& info) { m_info = info; }
    const SkillInfo& getSkillInfo() const { return m_info; }
    void getSkillInfo(SkillInfo* info) const;

    // A cast
    void preToPlay(float delay);   // prepares it, and starts it after these seconds
    virtual void onEnter();
    virtual bool onEnterAgain() { return false; }   // true when the cast takes another press for itself
    virtual void onExit();
    void update(float seconds) override;   // already multiplied by the play speed
    virtual void moveTo(const Point& target) {}
    virtual void notify(const std::string& name) {}
    virtual void onCorrected() {}                   // the server has put the caster elsewhere
    virtual float getExitWaitTime() { return 0; }   // seconds in the attack state after the cast is over

    bool isRunning() const { return m_phase == Phase::Running; }
    int getStage() const { return m_stage; }
    void setStage(int stage) { m_stage = stage; }
    int getNextStage() const { return m_nextStage; }
    int getPreDir() const { return m_preDir; }
    EAttackDir getAttackDir() const { return m_attackDir; }
    void setAttackDir(EAttackDir direction) { m_attackDir = direction; }
    double getCastTime() const { return m_castTime; }   // its start, a server time in milliseconds; unused
    double getNextCastTime() const { return m_nextCastTime; }
    float getSkillPlayTime(int stage) const;   // seconds; -1: of the current stage
    float getSkillPlaySpeedMuti() const { return m_playSpeed; }
    void setSkillPlaySpeedMuti(float speed);   // 1 to 1.5
    bool getAddBuffer4Self() const { return m_addBuffer4Self; }
    void setAddBuffer4Self(bool add) { m_addBuffer4Self = add; }

    // What the server says of the cast. The first is called for one of another player's, to replay it.
    void setAttackSyncData(std::shared_ptr<AttackSynch> record) { m_replayed = std::move(record); }
    void onSyncSuccess(const AttackSynch& echo);
    bool needWaitForSync() const;
    bool castSuccess() const { return m_syncConfirmed && m_attackReached; }

    // Its effects
    void appendEffectTag(int tag) { m_effectTags.push_back(tag); }   // on the caster: it ends with the cast
    virtual SkillEffectSyncData getEffectSyncData(int stage) { return {}; }
    virtual Point getEffectOffset(int direction) { return {}; }

    // Whom it reaches. Depth on the ground counts twice.
    Point getStrikePlace() const;   // the caster's, or for a late echo where he was
    virtual bool isInAttackZoom(Point attackPoint, Actor* target) const;
    bool isInAttackRange(Point from, Actor* target) const;   // facing either way, its dash included
    std::optional<Point> getAttackOffsetPos(Point from, Actor* target) const;   // where to stand for it

    EAttackType getAttackType() const { return m_attackType; }
    void setAttackType(int type) { m_attackType = EAttackType(type); }
    bool hasRectangle() const { return m_attackType == Rectangle || m_attackType == ByEffects; }
    int getHurtType() const { return m_hurtType; }
    void setHurtType(int type) { m_hurtType = type; }
    const Rect& getAttackRect() const { return m_attackRect; }   // its origin is the offset of its centre
    void setAttackRect(const Rect& rect) { m_attackRect = rect; }
    float getMaxAttackDistance() const { return m_maxAttackDistance; }
    void setMaxAttackDistance(float distance) { m_maxAttackDistance = distance; }
    float getAttackHeight() const { return m_attackHeight; }   // unused
    void setAttackHeight(float height) { m_attackHeight = height; }
    float getAttackHeightOffset() const { return m_attackHeightOffset; }   // unused
    void setAttackHeightOffset(float offset) { m_attackHeightOffset = offset; }
    float getBurstRange() const { return m_burstRange; }
    void setBurstRange(float radius) { m_burstRange = radius; }

    // Whom it has hit already, and doesn't hit again until the list is cleared
    void addHurter(Actor* actor);
    bool hasHurter(const Actor* actor) const;
    void clearHurter();
    using Hurters = std::vector<WeakPtr<Actor>>;
    void swapHurters(Hurters& others) { m_hurters.swap(others); }   // for an effect with a list of its own

protected:
    enum class Phase
    {
        Idle,
        Prepared,
        Running,
    };

    virtual void preToPlayCallBack() {}
    virtual void onHit() {}   // the hit point is reached and the cast confirmed, whichever came last

    // For the handler
    void announce();   // the next stage is about to start
    void reportBegin();
    void strike();   // everybody in the zone who hasn't been hit yet
    void finish();   // as a rule the cast has ended when this returns

    void reachHitPoint();
    bool isHeroCasting() const;
    void autoSetPreAttackDir();
    void addSkillAnimation(int animType, bool loop, float multiplier, int stage);
    const AttackSynch* getAttackSyncData() const { return m_echo ? m_echo : m_replayed.get(); }

    int m_stage = 0;
    int m_nextStage = 0;   // the one that the server is told of
    int m_preDir = 0;      // the facing that was chosen for it
    double m_castTime = 0, m_nextCastTime = 0;
    Phase m_phase = Phase::Idle;
    bool m_syncConfirmed = false, m_nextStageConfirmed = false;
    bool m_attackReached = false;
    bool m_movingToSync = false;   // a replayed cast walks to where it was made

private:
    void playInTime();
    void hitIfDue();
    void pay(double lateness) const;
    double latenessOf(const AttackSynch& echo) const;
    void greyButton(bool grey) const;
    std::vector<Effect*> getEffectsOnCaster() const;
    Point getZoneCentre(Point from, float toTheRight) const;
    float getDistanceToCircle(Point from, int side, Point place) const;
    bool reachesHeightOf(const Avatar* target) const;

    const int m_id;
    const WeakPtr<Actor> m_actor;
    const WeakPtr<Avatar> m_avatar;
    WeakPtr<ISkillHandler> m_handler;
    SkillInfo m_info;

    EAttackType m_attackType = ByEffects;
    int m_hurtType = 0;
    EAttackDir m_attackDir = 0;
    Rect m_attackRect;
    float m_maxAttackDistance = 0;
    float m_attackHeight = 0, m_attackHeightOffset = 0;
    float m_burstRange = 0;

    bool m_addBuffer4Self = false;
    bool m_paid = false;   // MP and cooldown were charged when its echo came
    float m_playSpeed = 1;
    std::map<int, float> m_stagePlayTimes;
    Hurters m_hurters;
    std::vector<int> m_effectTags;
    std::shared_ptr<AttackSynch> m_replayed;
    const AttackSynch* m_echo = nullptr;   // lent while it is handled
};

bool circleIntersectRect(Point centre, float radius, Point rectCentre, float halfWidth, float halfHeight);
