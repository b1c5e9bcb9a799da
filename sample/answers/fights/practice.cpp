#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Skills.h"

// What a tour needs to try skills.
namespace
{
using namespace sample;

constexpr int Bandit = 20008, Middle = 800;

// It neither walks nor strikes back.
Foe makeDummy(Spot spot, int hp)
{
    Foe dummy = makeMonster(Bandit, spot);
    dummy.clear_monsterailist();
    dummy.set_type(0);
    dummy.set_move(0);
    dummy.set_movevelocity(0);
    dummy.set_hp(hp);
    dummy.mutable_monsterattribute()->set_hp(hp);
    return dummy;
}

// "practice" MP HP X...: the hero's MP and the dummies' HP; then where each stands, counted from the hero.
void stagePractice(Connection& client, const Words& words)
{
    Fight practice{.hero = heroAsFighter({Middle, 140})};
    practice.hero.set_mp(words.number(0));
    makeSure(practice.hero);
    for (std::size_t word = 2; word < words.all.size(); ++word)
        practice.monsters.push_back(makeDummy({Middle + words.number(word), 140}, words.number(1)));
    practice.onCleared = [](Connection&) {};
    startFight(client, practice);
}

// One more, which falls at the first hit.
void stageWeakling(Connection& client, const Words& words)
{
    addWave(client, {makeDummy({Middle + words.number(0), 140}, 1)});
}

void stageForget(Connection&, const Words& words)
{
    hero().state<LearntSkills>().levels.erase(words.number(0));
}

const Stagings stagings{{"forget", stageForget}, {"practice", stagePractice}, {"weakling", stageWeakling}};
}
