/*
 * Sets up a fight in which casters and monsters are placed with one call each, with huge HP and
 * the same attributes for all of them. The constructor changes switches that belong to the whole
 * program, and the destructor turns them back. A caster or monster is built from a record, entered
 * in the GameMediator under its id, and then passed through stand, which fills its HP and puts it
 * on the map. Hits are counted by the handler that watch hangs on an actor.
 */
#pragma once

#include "game/Effect/EffectFactory.h"
#include "game/actors/Monster.h"
#include "game/playerState/AttackState.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"
#include "sample/world/Skills.h"
#include "tests/FightStage.h"

// A fight with the sample's skills and effects, in which nobody thinks and no blow misses.
class SkillStage : public FightStage
{
protected:
    static constexpr int Ample = 1000000;   // HP
    static constexpr int Bandit = 20008;

    SkillStage()
    {
        EffectFactory::GetInstance()->Init();
        Monster::setRunLocalAI(false);
        Renderer::get().setDry(true);
    }
    ~SkillStage() override
    {
        // Both switches outlive the test; left as they are, they would also rule whatever test
        // comes next in the program.
        Monster::setRunLocalAI(true);
        Renderer::get().setDry(false);
    }

    static SkillInfo infoOf(int skillId)
    {
        SkillInfo info;
        info.parser(sample::skillInfoOf(skillId));
        return info;
    }

    // Of the class whose skill that is.
    Player* addCaster(int id, Point place, const std::vector<SkillInfo>& skills)
    {
        // The hundreds digit gives the class: id 1234 becomes 12, then 2, and casterOf turns that
        // into the parts 22104 and 22105. The list must not be empty, as its first skill is read
        // unasked.
        const int occupation = skills.front().id / 100 % 10;
        Player* player =
            map->IsPVP()
                ? Player::create(casterOf<PKPlayer>(id, occupation, skills), id == HeroId)
                : Player::create(casterOf<BattlePlayer>(id, occupation, skills), id == HeroId, false);
        GameMediator::getInstance()->getPlayers()[id] = player;
        return stand(player, place);
    }

    Monster* addMonster(Point place, const std::vector<SkillInfo>& skills = {}, int model = Bandit)
    {
        BattleMonster record;
        // The first monster of a test gets 1001 and each further one the next number, so no two
        // share an entry in the mediator's map.
        record.id = ++m_lastMonster;
        record.partList = {model};
        record.headModule = Bandit;
        record.quality = Monster::General;
        record.skillList = skills;
        record.monsterAttribute = Attribute;
        Monster* monster = Monster::create(record.id, record.partList, {});
        monster->setBattleMonster(record);
        GameMediator::getInstance()->getMonsters()[record.id] = monster;
        return stand(monster, place);
    }

    // Quicker than a new map.
    void clearField()
    {
        for (Node* child : map->getChildren())
            if (dynamic_cast<Actor*>(child) || dynamic_cast<Effect*>(child)) child->removeFromParent();
        step();
    }

    // Counts the hits on an actor, who no longer flinches if he is a monster.
    struct Wounds : Object, IActorHandler
    {
        void onActorChangeHP(Actor*) override { ++count; }
        int count = 0;
    };
    static RefPtr<Wounds> watch(Actor* actor)
    {
        const RefPtr<Wounds> wounds = new Wounds;
        // Gives up the count that came with new, leaving the one of the RefPtr.
        wounds->release();
        actor->setInitEndure(99);
        actor->addActorHandler(wounds);
        return wounds;
    }

private:
    static constexpr BattleAttribute Attribute{
        .hp = Ample, .physicalAttack = 100, .magicAttack = 100, .hit = 100000, .level = 10};

    template <class Record>
    static Record casterOf(int id, int occupation, const std::vector<SkillInfo>& skills)
    {
        Record record;
        record.playerBaseId = record.camp = id;
        record.occupation = occupation;
        record.partList = {20104 + 1000 * occupation, 20105 + 1000 * occupation};
        record.battleAttribute = Attribute;
        record.skillList = skills;
        return record;
    }

    template <class Someone>
    Someone* stand(Someone* actor, Point place)
    {
        m_figures.emplace_back(actor->getAvatar());
        actor->setMaxHP(Ample);
        actor->setHP(Ample);
        return put(map, actor).at(place);
    }

    int m_lastMonster = 1000;
    std::vector<RefPtr<Avatar>> m_figures;   // so that the next case needn't load their pictures anew
};
