#include "benches/game/BenchScene.h"
#include "common/Notices.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/world/OwnPlayer.h"
#include "tests/Packets.h"

// Fifty players with names and titles who cross the hero's view of a town, and each other's depths, without a
// rest. The server tells each where to go next.
namespace
{
constexpr int Ironhold = 2010101, HeroId = 1, Crowd = 50;

ScenePlayer townsman(int id)
{
    ScenePlayer record;
    record.playerBaseId = record.level = id;
    record.movex = 60 + id * 37 % 800;
    record.movey = 450 + id * 53 % 230;
    record.occupation = 1 + id % 3;
    record.sex = 1 + id % 2;
    record.vip = id % 4;
    record.nickName = "Player " + std::to_string(id);
    record.title = id % 5 ? "" : "The Tireless";
    const int body = 20004 + record.occupation * 1000 + record.sex * 100;
    record.partList = {body, body + 1};
    return record;
}

void sendAcross(int id, const Player& player)
{
    const short x = player.getPositionX() < 480 ? 900 : 60, y = player.getPositionY() < 150 ? 450 : 690;
    CReadNetData packet = packetOf(0, typed(id, char(0), x, y, char(Avatar::Right), Ironhold));
    notify(NetNotice::Walk, 0, packet);
}

Bench town("town", 2, Bench::Last, [] {
    enterBenchScene(Ironhold, Map::Town);
    GameMediator* mediator = GameMediator::getInstance();
    PlayerData& hero = player();
    hero.playerBaseId = HeroId;
    hero.playerAttribute.hp = 100;
    for (int id = HeroId; id <= HeroId + Crowd; ++id) mediator->createPlayer(townsman(id), false);

    return frameAgainstSprites([=] {
        for (const auto& [id, player] : mediator->getPlayers())
            if (id != HeroId && player->getState() != StateId::Walk) sendAcross(id, *player);
    });
});
}
