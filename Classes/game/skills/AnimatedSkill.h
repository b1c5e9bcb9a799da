#pragma once

#include "game/Effect/Effect.h"
#include "game/actors/Avatar.h"
#include "game/skills/BaseSkill.h"

#include <variant>

struct EffectPair   // the ids of an effect for both facings; 0: none
{
    int left = 0, right = 0;

    int facing(int direction) const { return direction == Avatar::Left ? left : right; }
};

// A skill that plays an animation of its caster. Unless a subclass says otherwise, it shows the effects on
// the caster and on the floor, hits at every "attack" frame once the cast is confirmed, and ends with the
// animation.
class AnimatedSkill : public BaseSkill
{
public:
    AnimatedSkill(
        int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, bool loop = false, float runs = 1);

    void onEnter() override;
    void onExit() override;

protected:
    using Event = std::variant<int, std::string>;   // a frame, HighAnimation::End, or an event's name

    // The steps of a cast
    virtual void registerEvent();
    virtual void start();
    virtual Avatar::EDirection getCastFacing() const;
    virtual void showBeginEffects();
    virtual void onAttackFrame() { reachHitPoint(); }
    virtual void onAnimationOver() { finish(); }
    void onHit() override { strike(); }

    // Until the cast ends, in both facings.
    void handle(Avatar::EAnimType type, const Event& event, const HighAnimation::EventHandler& handler);
    void handle(const Event& event, const HighAnimation::EventHandler& handler)
    {
        handle(m_animType, event, handler);
    }

    // Without such an animation this ends the cast, which would wait for ever, and answers false.
    bool play(Avatar::EAnimType type, Avatar::EDirection facing, int frame = 0);
    void begin();                      // plays its own, tells the handler and shows the effects
    bool isAnimationRunning() const;   // its own, from a cast before this one
    Avatar::EDirection getFacing() const { return getAvatar()->getDirection(); }

    // The effects that its record names
    EffectPair getCasterEffect() const;
    EffectPair getFloorEffect() const;
    EffectPair getTrajectoryEffect() const;
    EffectPair getTargetEffect() const;
    EffectPair getTargetFloorEffect() const;

    // As the caster faces now. A decoration belongs to nobody, and so hurts nobody.
    void showOnCaster(EffectPair effect, Point offset = {});   // until the cast ends
    void showOnFloor(EffectPair effect);
    void showOnMap(EffectChildType type, EffectPair effect, Point place);
    void showOnMap(EffectChildType type, EffectPair effect, Point place, int z);
    void decorateMap(EffectChildType type, EffectPair effect, int z);

    // A shot starts at the animation's "guide" point. Others see it in the same place at the same time.
    Point getGuideOffset(int direction) const;
    SkillEffectSyncData getShotSyncData() const;
    const AttackSynch* getLateRecord() const;   // by which the shot should be under way; null: it starts now
    void shoot(EffectPair effect, EffectChildType type = EffectAboveCaster);
    // A shot that should have started so many milliseconds ago catches up, and hits whom it has passed.
    void launch(EffectChildType type, int effectId, Point from, int z, double lateness);

    // Each goes as far as the skill reaches and the ground is free.
    static constexpr int RushTag = 1;
    void rush(int frame);   // slowing down; the whole way takes as long as this frame shows
    void blink(float seconds, float height);
    void land();           // after a blink that was cut short
    Point prepareDash();   // answers with the way

    void shakeHerosView(float amplitude, float seconds, int times) const;

    const Avatar::EAnimType m_animType;

private:
    void unregisterEvent();

    std::vector<std::pair<RefPtr<HighAnimation>, Event>> m_handled;
};
