#pragma once

#include "engine/scene/Node.h"

#include <memory>

class Actor;
class BaseSkill;
class EffectAttribute;
class Sprite;
struct EffectAttributeInfo;

// Where an effect is put, on which its z-order depends.
enum EffectChildType : int
{
    EffectOnWindow = 0,      // or on a scene. Its definition's z-order, unless an animation is given one
    EffectOnHero = 1,        // the same
    EffectOnAvatar = 2,      // the z-order given
    EffectOnActor = 3,       // on a skill's caster; as on a window
    EffectOnMap = 4,         // the z-order given
    EffectAboveCaster = 5,   // on the map, one above the z-order given
    EffectAboveTarget = 6,   // the same
    EffectOnFloor = 7,       // of the map; the z-order given
};

// An effect on the screen. Its attributes move it, fade it and let it hurt; it can start a follower, and it
// removes itself. The `EffectFactory` makes it.
class Effect : public Node
{
public:
    struct Setup
    {
        EffectChildType childType = EffectOnWindow;
        Actor* owner = nullptr;
        BaseSkill* skill = nullptr;
        int id = 0;
        int z = 0;
        int next = 0;              // the id of its follower
        int delay = 0;             // milliseconds until that one starts
        bool removenext = false;   // the follower ends with it
    };

    using Hurters = std::vector<WeakPtr<Actor>>;

    explicit Effect(const Setup& setup);
    ~Effect() override;

    void Active();       // starts it, once it has its parent
    void RemoveOwen();   // ends it
    // Not run when the effect goes with its parent.
    void SetRemoveCallBack(const Handler<>& onRemove) { m_onRemove = onRemove; }
    virtual void setEffectPlaySpeed(float speed) { m_speed = speed; }
    void update(float seconds) override;   // may be called to catch up with a late start

    // These act on what it shows.
    void RunAction(Action* action);
    void SetOpacity(int opacity);
    void SetFlipX(bool flip);
    void SetFlipY(bool flip);

    int getEffectId() const { return m_id; }
    EffectChildType getChildType() const { return m_childType; }
    bool isOnMapItself() const { return m_childType == EffectOnMap || m_childType == EffectOnFloor; }
    int GetZ() const { return m_z; }
    Actor* GetActor() const;
    BaseSkill* GetSkill() const;
    // Whom its flight has hit. A follower that starts with it flies along, and hits none of them again.
    Hurters& getHurters() { return *m_hurters; }
    void beginFlight();   // a second one may hit them again

    void AddEffectAttribute(const std::vector<EffectAttributeInfo>& infos);
    void AddEffectAttribute(std::unique_ptr<EffectAttribute> attribute);
    void RemoveAttributeCallBack(EffectAttribute* attribute);   // it has completed
    bool IsAllAttributeDone() const;

    void onEnter() override;
    void onExit() override;

protected:
    static constexpr int PictureTag = 1;

    virtual Sprite* getSprite() const { return nullptr; }
    virtual void tick(float seconds) {}   // after the attributes; the play speed doesn't count

private:
    void startFollower();
    void shareHurters(const std::shared_ptr<Hurters>& hurters);
    void end();

    const EffectChildType m_childType;
    const int m_id, m_z, m_next, m_delay;
    const bool m_removenext;
    WeakPtr<Actor> m_owner;
    WeakPtr<BaseSkill> m_skill;
    RefPtr<Object> m_heldOwner, m_heldSkill;   // in the scene, so that a dead monster's arrow still hits
    std::vector<std::unique_ptr<EffectAttribute>> m_attributes;
    std::shared_ptr<Hurters> m_hurters = std::make_shared<Hurters>();
    WeakPtr<Effect> m_follower;
    Handler<> m_onRemove;
    int m_elapsed = 0;   // milliseconds
    float m_speed = 1;
    bool m_active = false, m_chained = false, m_hasFlown = false;
    bool m_ticking = false, m_ending = false;
};
