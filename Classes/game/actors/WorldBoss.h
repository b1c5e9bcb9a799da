#pragma once

#include "game/actors/FixedActor.h"

class MonsterHead;

// The enemy whom all players of a server fight together. At each client it casts its skills at that client's
// hero, by timers of its own; only the server changes its HP.
class WorldBoss : public FixedActor
{
public:
    static constexpr int StoneBoss = 820001;        // its kind, and its model
    static constexpr Point HerosPlace{1176, 556};   // where the auto-fight leads the hero to strike it

    static WorldBoss* create(const BattleMonster& record);   // null for any other kind
    explicit WorldBoss(const BattleMonster& record);
    ~WorldBoss() override;

    static void setRunAi(bool run) { s_bRunAi = run; }   // off while its scene loads

    void attack(int skillId);                // unless it is busy or dead
    float getHurtRatio(int skillId) const;   // a hit's share of the hero's maximum HP
    Point getHurtPosition() override { return m_hurtPosition; }
    void setHurtPosition(Point place) { m_hurtPosition = place; }

    bool hurtOnlyNumber(int damage, int direction, bool critical) override;
    void onActorChangeHP(Actor* actor) override;

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

private:
    struct SkillElem
    {
        int skillId;
        float elapsed, interval;   // seconds
        float hurtRatio;
    };

    static WorldBoss* _createStoneBoss(BattleMonster record);
    void addTimer(const MonsterAi& rule);
    void addSigns(Node* scene);
    void onEnterCopy();
    void _onGoOver();
    void _updateSkill(float seconds);
    bool isCasting(int skillId) const;

    static inline bool s_bRunAi = false;

    std::vector<SkillElem> m_timers;
    Point m_hurtPosition;

    // These stand in the scene.
    WeakPtr<MonsterHead> m_hpBar;
    WeakPtr<Node> m_go, m_title;
};
