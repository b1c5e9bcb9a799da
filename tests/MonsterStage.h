/*
 * Sets up fights with monsters that can be repeated exactly: the dice get a fixed seed, and the
 * clock is derived from a count of frames instead of real time. A test takes a record from wolf,
 * changes it as needed, hands it to addMonster and lets time pass with comes or pass. Only these
 * two move the clock; a bare step draws a frame while the clock stands still.
 */
#pragma once

#include "engine/base/Clock.h"
#include "game/actors/Monster.h"
#include "game/playerState/HurtParams.h"
#include "tests/FightStage.h"

// A fight with wolves, whose dice fall the same way in every run. The stopwatch runs with the frames.
class MonsterStage : public FightStage
{
protected:
    static constexpr int Bite = 29001, Howl = 29002;

    MonsterStage()
    {
        srand48(1);
        Monster::setRunLocalAI(true);
        // In microseconds: 30 frames make 500,000. The function can't capture anything, so the
        // count is static.
        setClockTicks([] { return s_frames * int64_t(1'000'000) / 60; });
    }
    ~MonsterStage() override
    {
        setClockTicks(nullptr);
        // Undoes what a test may have switched on, as the setting outlives the stage.
        Player::setFightsAlone(false);
    }

    static SkillInfo skillOf(int id, int action = 21)   // reaches 120 points ahead
    {
        SkillInfo skill;
        skill.id = id;
        skill.level = 1;
        skill.target = 1;
        skill.rangetype = 1;
        skill.rangetargetx = 60;
        skill.rangex = 120;
        skill.rangey = 90;
        skill.attackHeight = 260;
        skill.action = action;
        skill.baseHurt = 10;
        skill.seniorHurt = 10000;
        return skill;
    }
    static MonsterAi ruleOf(int id, int skillId, std::vector<AICondition> conditions = {}, int next = 0)
    {
        return {.id = id, .next = next, .action = {2001, 1, skillId, 0}, .condition = std::move(conditions)};
    }

    // Charges at a hero within 400 points, and bites.
    static BattleMonster wolf(int id)
    {
        BattleMonster record;
        record.id = id;
        record.name = "Wolf";
        record.headModule = 20002;
        record.partList = {20002};
        record.skillList = {skillOf(Bite), skillOf(Howl)};
        record.hp = 100;
        record.quality = Monster::General;
        record.type = Monster::Active;
        record.movevelocity = 40;
        record.moverangeMin = 40;
        record.moverangeMax = 120;
        record.minWaittime = 100;
        record.maxWaittime = 200;
        record.minResponsetime = 100;
        record.maxResponsetime = 200;
        record.minRecovertime = 100;
        record.maxRecovertime = 200;
        record.monsterAttribute = {.hp = 100, .physicalAttack = 10, .hit = 100000, .level = 10};
        record.range = 400;
        record.invadeType = Monster::Charging;
        record.listenAttackProp = 100;
        record.monsterAiList = {ruleOf(1, Bite)};
        return record;
    }

    Monster* addMonster(BattleMonster record, Point place)
    {
        record.x = place.x;
        // The record counts y from the opposite edge: on a map 640 high, 100 becomes 540.
        record.y = map->getMapHeight() - place.y;
        GameMediator::getInstance()->createMonster(record);
        return GameMediator::getInstance()->findMonster(record.id);
    }

    // Whether it comes about within so many seconds.
    bool comes(float seconds, const std::function<bool()>& isThere)
    {
        // Asks before each step, so a condition that already holds costs no frame.
        for (int frame = 0; frame < seconds * 60 && !isThere(); ++frame, ++s_frames) step();
        return isThere();
    }
    void pass(float seconds)
    {
        comes(seconds, [] { return false; });
    }

private:
    // Goes on from test to test, so the clock never jumps back.
    static inline int s_frames = 0;
};
