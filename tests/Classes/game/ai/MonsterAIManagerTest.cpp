/*
 * Asks the rule managers directly which skill a monster or the auto-fighting hero would use. The
 * fixture switches off the monsters' own thinking after entering the map, so nothing acts or
 * starts a cooldown between two questions. Wolves are made with the rules under test, and the
 * answer is a list of skill ids, empty if nothing may be done. Asking does not use up a skill: a
 * cooldown begins when a cast is reported.
 */
#include "game/ai/MonsterAIManager.h"

#include "tests/MonsterStage.h"

namespace
{
using Skills = std::vector<int>;

struct MonsterRules : MonsterStage
{
    MonsterRules()
    {
        enter(Map::StoryDungeon);
        Monster::setRunLocalAI(false);
    }

    Monster* addWolf(std::vector<MonsterAi> rules)
    {
        BattleMonster record = wolf(7);
        record.monsterAiList = std::move(rules);
        return addMonster(record, {400, 100});
    }
    static Skills choices(Monster* monster)
    {
        MonsterAIManager* rules = MonsterAIManager::GetInstance();
        Skills skills;
        // The conditions have to be worked out first, and the result is fetched and dereferenced
        // only if they are met.
        if (rules->UpdateMonsterIsAllConditionSatisfied(monster))
            for (ActionData action : *rules->GetMonsterActionResult(monster))
                skills.push_back(action.skillId);
        return skills;
    }
    static int herosChoice()
    {
        return MonsterAIManager::GetInstanceForPlayerHook()->GetPlayerHookActionResult();
    }
};
}

TEST_F(MonsterRules, Conditions)
{
    addPlayer(HeroId, {100, 100});
    // The hero stands 300 from the wolf, whose HP is set to 40. Limits of 300 and 40 are still met
    // and 299 and 39 are not, so both include their bound.
    const std::pair<AICondition, bool> cases[] = {
        {{1001, 0}, true},  {{1001, 2}, false},  {{1002, 300}, true}, {{1002, 299}, false},
        {{1003, 40}, true}, {{1003, 39}, false}, {{1005, 9}, true},   {{1007, 0}, false}};
    for (const auto& [condition, holds] : cases)
    {
        Monster* monster = addWolf({ruleOf(1, Bite, {condition})});
        monster->setHP(40);
        EXPECT_EQ(!choices(monster).empty(), holds) << condition.type << " " << condition.value;
    }
}

TEST_F(MonsterRules, NoneHoldsWithoutALivingHero)
{
    Monster* monster = addWolf({ruleOf(1, Bite)});
    EXPECT_EQ(choices(monster), Skills{});
    Player* hero = addPlayer(HeroId, {100, 100});
    EXPECT_EQ(choices(monster), Skills{Bite});
    hero->setHP(0);
    EXPECT_EQ(choices(monster), Skills{});
}

TEST_F(MonsterRules, AChainEndsWhereItHasBeen)
{
    addPlayer(HeroId, {100, 100});
    // The last argument names the rule that follows. A rule that leads back to itself yields its
    // skill once and does not loop.
    EXPECT_EQ(choices(addWolf({ruleOf(1, Bite, {}, 1)})), Skills{Bite});
    // Both rules hold, so each starts a chain of its own: rule 1 gives Bite and Howl, rule 2 gives
    // Howl and Bite, and each stops where it would return to its start.
    EXPECT_EQ(
        choices(addWolf({ruleOf(1, Bite, {}, 2), ruleOf(2, Howl, {}, 1)})), (Skills{Bite, Howl, Howl, Bite}));
}

TEST_F(MonsterRules, AnUnknownActionSpoilsThemAll)
{
    addPlayer(HeroId, {100, 100});
    MonsterAi unknown = ruleOf(2, Howl);
    unknown.action.type = 2003;
    // The rule with Bite is sound and yet lost, since one unknown action empties the whole answer.
    EXPECT_EQ(choices(addWolf({ruleOf(1, Bite), unknown})), Skills{});
    EXPECT_EQ(herosChoice(), 10101) << "the auto-fight still knows the monster";
}

TEST_F(MonsterRules, ACooldownRunsFromTheCast)
{
    addPlayer(HeroId, {100, 100});
    MonsterAi howl = ruleOf(1, Howl);
    howl.cd = 1500;
    Monster* monster = addWolf({howl, ruleOf(2, Bite)});
    EXPECT_EQ(choices(monster), (Skills{Howl, Bite}));
    // The cooldown of 1500 milliseconds starts here and not at the question above. Howl is still
    // missing after 1.4 seconds and back after 1.6.
    MonsterAIManager::GetInstance()->SetMonsterSKillCDState(monster, Howl, true);
    pass(1.4f);
    EXPECT_EQ(choices(monster), Skills{Bite});
    pass(0.2f);
    EXPECT_EQ(choices(monster), (Skills{Howl, Bite}));
}

TEST_F(MonsterRules, TheHeroTakesTheBestSkillThatHeCanAfford)
{
    SkillInfo best = skillOf(10105, 25), second = skillOf(10102, 22), unlearnt = skillOf(10103, 23);
    best.mpConsume = 60;
    second.cd = 2;
    unlearnt.level = 0;
    Player* hero = addPlayer(HeroId, {100, 100}, {unlearnt, second, best});
    EXPECT_EQ(herosChoice(), 0) << "nobody is there to fight";

    addWolf({});
    EXPECT_EQ(herosChoice(), 10105);
    // One point short of the 60 that the best skill costs, he falls back on the second. The
    // unlearnt one is passed over because its level is 0.
    hero->setMP(59);
    addPlayer(OtherId, {300, 100}, {second})->skill(AttackSynch{.skillId = 10102, .x = 300, .y = 100});
    EXPECT_EQ(herosChoice(), 10102);   // only his own casts cool his skills
    MonsterAIManager::GetInstanceForPlayerHook()->SetPlayerHookSKillCDState(10102, true);
    // With cd set to 2 the skill is still withheld after 2.9 seconds and offered again after 3.1.
    // In between he uses 10101, which is not in his list.
    pass(2.9f);
    EXPECT_EQ(herosChoice(), 10101);
    pass(0.2f);
    EXPECT_EQ(herosChoice(), 10102);
    hero->setHP(0);
    EXPECT_EQ(herosChoice(), 0);
}
