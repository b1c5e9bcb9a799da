#pragma once

#include "engine/base/Object.h"
#include "game/records/BattleRecords.h"
#include "game/records/SceneRecords.h"
#include "ui/widgets/notices/PendingReply.h"

#include <map>

class CReadNetData;
class CityWarTower;
class CopyGateView;
class Monster;
class Npc;
class Player;
class WorldBoss;
struct HurtSynch;
struct NpcQuestState;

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

    void dealHits(HurtSynch& hits);   // to the players and monsters that they name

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
    int GetRevStoryID() const { return m_resultStoryId; }    // unused
    int GetEnterStoryID() const { return m_enterStoryId; }   // unused

private:
    GameMediator();

    // GameMediator.cpp: who is on the map
    Player* addTownPlayer(const ScenePlayer& record, bool asyncAvatar);
    void addMonster(const BattleMonster& record, int maxHp);
    void _onSetDisplayPlayerNumber();
    void showHiddenPlayers(std::size_t upTo);
    void hidePlayers(std::size_t downTo);

    // SceneStart.cpp
    bool showMap(int mapId, int type, int sceneId, const std::string& name);
    void _onInitScene(const CReadNetData& packet);
    void _onInitCopy(const CReadNetData& packet);
    void _onInitPK(const CReadNetData& packet);
    void _onEnterTown();
    void _onEnterCopy(int entry);
    void _onEnterPK();

    // SceneStories.cpp
    void _onInitStory(const CReadNetData& packet);
    void _onEnterStory(const CReadNetData& packet);
    void playStoryAfterFight();
    void LoadEnterStoryCallBack();
    void leaveIfRefused(int request);
    void LoadCopyResourceCallBack();

    // SceneChanges.cpp: who comes and goes, and how he looks
    void _onAddCharacter(const CReadNetData& packet);
    void _onAddBattleCharacter(const CReadNetData& packet);
    void _onRemoveCharacter(const CReadNetData& packet);
    void _onUpdatePlayerBody(const CReadNetData& packet);
    void rebuild(Player& old, const ScenePlayer& record);
    void _onAddMonster(const CReadNetData& packet);
    void _onCreateNextMonster(const AddBattleMonster& wave);
    void _onAddCopyPortal(const CReadNetData& packet);
    void _onRemoveCopyGate(const CReadNetData& packet);
    void _onUpdateNpcState(const NpcQuestState& quest);
    void _onUpdateTitleName();
    void _onUpdateArmyName();
    void _onUpdateNickName();
    void _onRandomName(const CReadNetData& packet);
    void _onUpdateMilitaryrank();

    // RemoteActions.cpp: what the others do
    void _onUnsynchTargetMove(const CReadNetData& packet);
    void _onSynchTargetMove(int isProtobuf, const CReadNetData& packet);
    void _onAdjustCharacterPosition(const CReadNetData& packet);
    void _onAttackSynch(int isProtobuf, const CReadNetData& packet);
    void _onHurtSynch(int isProtobuf, const CReadNetData& packet);
    void _onHpUpdate(const CReadNetData& packet);
    void _onMpUpdate(const CReadNetData& packet);
    void _onPlayerRevive(const CReadNetData& packet);
    void _onUpdateItemCd(const CReadNetData& packet);

    // SceneEvents.cpp: the world boss, the siege and the statue
    void _onWorldBossEnterWaiting(const CReadNetData& packet);
    void _onWorldBossUpdateHp(const CReadNetData& packet);
    void _onWorldBossEndTip(const CReadNetData& packet);
    void _onCityWarEnterWaiting(const CReadNetData& packet);
    void _onCityWarGetLineList(const CReadNetData& packet);
    void _onCityWarHostChange();
    void _onCityWarLoadFinish(const CReadNetData& packet);
    void getSculptureData(const CReadNetData& packet);
    void _onUpdateSculptureNpc(const CReadNetData& packet);

    ById<Player> m_players;
    ById<Npc> m_npcs;
    Monsters m_monsters;
    ById<WorldBoss> m_worldBosses;
    ById<CityWarTower> m_towers;
    ById<CopyGateView> m_gates;
    std::map<int, ScenePlayer> m_hiddenPlayers;
    int m_sculptureId = 0;
    std::vector<RefPtr<Object>> m_preloaded;   // or the old scene, which ends a frame later, would purge them

    SceneInit m_sceneInit;
    BattleInit m_battleInit;
    InitPK m_pkInit;

    bool m_startStoryPending = false;
    int m_startStoryDungeon = 0;
    int m_resultStoryId = 0, m_enterStoryId = 0;
    PendingReply m_nextScene;
};
