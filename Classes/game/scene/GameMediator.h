#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/records/BattleRecords.h"
#include "game/records/SceneRecords.h"

#include <map>

class Actor;
class CityWarTower;
class CopyGateView;
class Map;
class Monster;
class Node;
class Npc;
class Player;
class WorldBoss;

// Turns the server's scenes into running ones, knows who is in them, and tells each what the server says of
// him.
class GameMediator : public Object
{
public:
    static GameMediator* getInstance();

    // Those on the map, by their ids. The map owns them: a handle reads null once its node is gone.
    template <class T>
    using ById = std::map<int, WeakPtr<T>>;
    using Monsters = ById<Monster>;
    ById<Player>& getPlayers() { return m_players; }   // the local hero too
    ById<Npc>& getNpcs() { return m_npcs; }
    Monsters& getMonsters() { return m_monsters; }
    ById<WorldBoss>& getWorldBossMap() { return m_worldBosses; }
    ById<CityWarTower>& getCityWarTowerMap() { return m_towers; }
    ById<CopyGateView>& getCopyGateViewMap() { return m_gates; }
    std::map<int, ScenePlayer>& getHidePlayers() { return m_hiddenPlayers; }   // by the display setting

    // Null when there is none.
    Player* findPlayer(int id) const;
    Monster* findMonster(int id) const;
    Npc* FindNpc(int id) const;
    int getSculptureID() const { return m_sculptureId; }   // the NPC that is the statue

    // The last start of its kind.
    SceneInit& getSceneInit() { return m_sceneInit; }
    BattleInit& getBattleInit() { return m_battleInit; }
    InitPK& getPKInit() { return m_pkInit; }

    bool createMap(const SceneInit& start);
    bool createMap(const BattleInit& start);
    bool createMap(const InitPK& start);

    // These do nothing while no map runs.
    void createPlayer(const ScenePlayer& record, bool asyncAvatar);
    void createPlayer(const BattlePlayer& record, bool asyncAvatar);
    void createPlayer(const PKPlayer& record);
    void createMonster(const BattleMonster& record);   // or a world boss
    void createTower(const BattleMonster& record);
    void createNpc(const NpcObject& record, bool asyncAvatar);

    bool removeMonster(int id);   // from the table only; false when it wasn't there
    void removeAllMonsterAndDelete(bool removeNodes);
    void cleanup();   // the old scene's actors are gone

    // Stories
    using StoryEnd = void (GameMediator::*)();
    void LoadStory(int storyId, StoryEnd end);
    void SetLoadStory(bool pending, int dungeonId);   // the next dungeon begins with its story
    bool LoadStartStory();                            // false when there is none to play
    void showCopyResult();                            // after the story that the server has named, if any
    void LoadCopyResultCallBack();
    int GetRevStoryID() const { return m_resultStoryId; }
    int GetEnterStoryID() const { return m_enterStoryId; }

private:
    struct Handlers;

    GameMediator();

    ById<Player> m_players;
    ById<Npc> m_npcs;
    Monsters m_monsters;
    ById<WorldBoss> m_worldBosses;
    ById<CityWarTower> m_towers;
    ById<CopyGateView> m_gates;
    std::map<int, ScenePlayer> m_hiddenPlayers;
    int m_sculptureId = 0;

    SceneInit m_sceneInit;
    BattleInit m_battleInit;
    InitPK m_pkInit;

    bool m_startStoryPending = false;
    int m_startStoryDungeon = 0;
    int m_resultStoryId = 0, m_enterStoryId = 0;
};
