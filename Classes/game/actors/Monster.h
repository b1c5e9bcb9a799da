#pragma once

#include "game/actors/Actor.h"
#include "game/records/BattleRecords.h"

class BaseSkill;
class BufferManager;
struct HurtSyncData;

// An enemy on a map. It thinks for itself where the map's type says so; elsewhere the server's messages
// move it.
class Monster : public Actor
{
public:
    enum Quality : int   // of its record
    {
        General = 1,
        Elite,
        Boss,
    };

    static Monster* create(int id, const std::vector<int>& parts, const std::vector<int>& effects);
    Monster(int id, const std::vector<int>& parts, const std::vector<int>& effects);

    static void setRunLocalAI(bool run) { s_bRunLocalAI = run; }   // off while a fight loads or waits

    void setBattleMonster(const BattleMonster& record);
    BattleMonster& getBattleMonster() { return m_record; }
    BattleAttribute* getBattleAttribute() override { return &m_record.monsterAttribute; }
    void SetBornPoint(Point point) { m_bornPoint = point; }
    Avatar* getAvatar() override { return nullptr; }
    BufferManager* getBufferManager() override { return nullptr; }

    // Commands; a dead monster follows none.
    bool idle();
    bool move(Point target);
    bool move(const std::vector<Point>& path);
    bool moveWithFindPath(Point target);   // false also where there is no way
    bool attack(int direction, int skillId);
    bool dead();
    bool isInAttackRange(Actor* target, int skillId);

    // Each answers whether the hit was taken.
    bool
    hurt(BaseSkill* skill, int damage, int hurtType, int direction, float hurtTime, bool critical) override;
    bool hurtOnlyAction(int hurtType, int direction, float hurtTime);
    bool hurtOnlyNumber(int damage, int direction, bool critical) override;
    bool hurtByNetSynch(HurtSyncData* data, bool absolute);

    void showHead() override;   // at the top of the screen, in place of another monster's

private:
    static inline bool s_bRunLocalAI = true;

    BattleMonster m_record;
    Point m_bornPoint;
};
