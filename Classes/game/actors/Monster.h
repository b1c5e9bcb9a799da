#pragma once

#include "game/actors/Combatant.h"
#include "game/ai/MonsterRule.h"

#include <list>

class AIStateManager;
class CharacterHP;
class Map;
class MonsterHead;
enum class AIStateType : int;

// An enemy on a map. It thinks for itself where the map's type says so; elsewhere the server's messages
// move it.
class Monster : public Combatant
{
public:
    // Values of its record
    enum Quality : int
    {
        General = 1,
        Elite,
        Boss,
    };
    static constexpr int Active = 1;      // type: it needn't be hit first
    static constexpr int Charging = 1;    // invadeType: it doesn't sneak up
    static constexpr int Wandering = 1;   // move
    static constexpr int Ranged = 1;      // attackRangeType

    static Monster* create(int id, const std::vector<int>& parts, const std::vector<int>& effects);
    Monster(int id, const std::vector<int>& parts, const std::vector<int>& effects);
    ~Monster() override;

    static void setRunLocalAI(bool run) { s_bRunLocalAI = run; }   // off while a fight loads or waits

    void setBattleMonster(const BattleMonster& record);   // gives it its skills, its mind and its gauge
    BattleMonster& getBattleMonster() { return m_record; }
    BattleAttribute* getBattleAttribute() { return &m_record.monsterAttribute; }   // unused
    void getBattleAttributeFromEncode(BattleAttribute& out) override { out = m_attribute; }
    void SetBornPoint(Point point) { m_bornPoint = point; }

    // Commands; a dead monster follows none.
    bool idle();
    bool move(Point target) { return move(std::list{target}); }
    bool move(std::list<Point> path);
    bool moveWithFindPath(Point target);   // false also where there is no way, and for what stands fast
    bool attack(int direction, int skillId);
    bool dead();   // unused

    bool hurtByNetSynch(HurtSyncData* hit, bool remainingHp) override;

    void showHead() override;   // in place of another monster's
    int getHpBarNumber() const;
    void adjustHeadLabel(bool preferBodyHeight) override;
    std::vector<Point> GetDropPoints(int count) const;   // around it, where the hero can get

    // Its mind
    void CreateAI(int aiType);   // without rules it never attacks
    void CreateAI(int aiType, const std::vector<MonsterAi>& rules);
    void ChangeAIState(AIStateType state);
    void SetCurActionData(std::optional<ActionData> action) { m_action = action; }
    const std::optional<ActionData>& GetCurActionData() const { return m_action; }

    void onActorChangeHP(Actor* actor) override;
    void onActorDeath(Actor* actor) override;
    void onStateEntered(int id) override;
    void onStateTransform(int leftId) override;

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

private:
    void showAsOpponent();
    bool isFinalBoss() const;
    void finishBattle();
    void leaveDrops(Map& map);
    void onHurtEnded();
    void _removeMySelf();

    static inline bool s_bRunLocalAI = true;
    static inline WeakPtr<MonsterHead> s_pHPBarCurrent;   // it stays on the screen after its monster

    BattleMonster m_record;
    BattleAttribute m_attribute;   // as the server sent it
    Point m_bornPoint;             // unused
    std::unique_ptr<AIStateManager> m_ai;
    std::optional<ActionData> m_action;

    RefPtr<MonsterHead> m_hpBar;
    CharacterHP* m_smallHpBar = nullptr;   // in a siege
    Node* m_headLabel = nullptr;           // in a duel
};
