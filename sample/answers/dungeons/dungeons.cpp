/*
 * Turns one room of a config/gameMonster row into a fight and links the rooms. Clearing a room
 * before the last opens a gate to enterNextRoom, which calls startDungeon again for the following
 * one. The last room runs the caller's onCleared or, if there is none, finishDungeon.
 */
#include "sample/server/Connection.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Items.h"
#include "sample/world/Results.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
constexpr int Silver = 2990001;
constexpr Spot Exit{1480, 150};

Foe makeInhabitant(const Row& row)
{
    const Spot spot = Spot::fromWire(row.number("x"), row.number("y"));
    Foe monster = makeMonster(row.number("id"), spot, row.number("level"));
    // A monster of level 10 and quality 2 drops 200.
    addDrop(monster, Silver, 10 * monster.level() * monster.quality());
    if (row.number("drop")) addDrop(monster, kindFor(hero(), row.number("drop")));
    return monster;
}

void enterNextRoom(Connection& client, int dungeonId, Fight rules, std::size_t room)
{
    // currentFight() is still the room being left, so its values must be taken before startDungeon
    // replaces it.
    rules.hero.set_hp(currentFight()->hero.hp());
    rules.hero.set_mp(currentFight()->hero.mp());
    rules.kills = currentFight()->kills;
    rules.combo = currentFight()->combo;
    startDungeon(client, dungeonId, std::move(rules), room);
}
}

void startDungeon(Connection& client, int dungeonId, Fight rules, std::size_t room)
{
    const Row* dungeon = table("config/gameMonster").find(dungeonId);
    if (!dungeon || room >= dungeon->children.size()) return;

    // Works on a copy, because onward hands the untouched rules to the next room.
    Fight fight = rules;
    fight.mapId = dungeon->children[room].number("id");
    fight.sceneId = dungeonId * 10 + int(room) + 1;
    if (fight.name.empty()) fight.name = dungeon->text("name");
    for (const Row& row : dungeon->children[room].children) fight.monsters.push_back(makeInhabitant(row));
    fight.endsWithBoss = room + 1 == dungeon->children.size();

    const Fight::Call onward = [=](Connection& client) { enterNextRoom(client, dungeonId, rules, room + 1); };
    if (!fight.endsWithBoss)
        fight.onCleared = [=](Connection& client) { openGate(client, Exit, onward); };
    else if (!fight.onCleared)
        fight.onCleared = [=](Connection& client) { finishDungeon(client, dungeonId); };
    // The run's state lasts from room to room and is reset only at the first, or when no fight is
    // on.
    if (room == 0 || !currentFight()) hero().state<DungeonRun>() = {};
    startFight(client, std::move(fight));
}
}
