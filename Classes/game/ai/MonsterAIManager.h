#pragma once

#include "game/ai/MonsterRule.h"

#include <map>

class Monster;
class Player;

// Keeps the rules by which monsters choose their skills, and the actions that came of the last look at them.
// A second one chooses the skills of the hero's auto-fight: each monster has rules there too, which are made
// from the hero's skills.
class MonsterAIManager
{
public:
    using Actions = std::vector<ActionData>;

    static MonsterAIManager* GetInstance();
    static MonsterAIManager* GetInstanceForPlayerHook();

    // One record of an unknown action leaves the monster without any. The auto-fight learns of the monster as
    // well. Whoever has rules has to be removed before it ends.
    void AddActionResultByMonster(Monster* monster, const std::vector<MonsterAi>& records);
    void AddActionResultByMonsterJusetForHook(Actor* monster);
    void RemoveActionResultByMonster(Actor* monster);

    bool UpdateMonsterIsAllConditionSatisfied(Actor* monster);     // whether any rule holds now
    const Actions* GetMonsterActionResult(Actor* monster) const;   // of the rules that held; null for none
    bool SetMonsterSKillCDState(Actor* monster, int skillId, bool cooling);

    // Of the auto-fight
    int GetPlayerHookActionResult();   // the skill to cast; 0 for none
    bool SetPlayerHookSKillCDState(int skillId, bool cooling);
    static bool IsOkToUseThisSkill(Player* player, int skillId);

private:
    struct Entry
    {
        std::vector<MonsterRule> rules;
        Actions pending;

        void fire(MonsterRule& first, const Actor* monster);
        MonsterRule* findNext(const MonsterRule& rule);
    };

    static std::vector<MonsterAi> GetPlayerHookDefaultAi();
    Actor* GetNearestDistanceMonsterForPlayer(Player* player) const;

    std::map<Actor*, Entry> m_monsters;
};
