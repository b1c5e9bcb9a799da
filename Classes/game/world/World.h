#pragma once

#include "engine/base/Object.h"

#include <map>
#include <memory>
#include <vector>

class CReadNetData;
class Node;
enum class EAdditionPropertyType : int;
enum class EItemEquipSubclassType : int;
enum class EItemPlace : int;
enum class EItemPropSubclassType : int;
enum class EItemType : int;
struct ITEM_ATTRIBUTE;
struct PlayerSetting;
template <class T>
class Table;

// The root of the game. It owns the player's data and whatever features keep while their windows are closed,
// and hands out the tables and the scene to which every window is added. Main thread only.
//
// Nearly every type is only named here, because everything includes this header: include as well the one of
// what you ask for.
class World : public Object
{
public:
    static World* getInstance();   // made when it is first asked for

    // Saves and ends everything here. For the application's end, after the last scene and before the engine.
    static void shutdown();

    void startup();      // the updater is done: the game begins
    void pause();        // the application goes to the background
    void resume();       // and comes back
    void logoutGame();   // at the next tick, so that anybody may ask for it at any time

    Node* getScene() const { return m_scene.get(); }   // null before the start
    Node* transformScene();                            // replaces it by an empty one, which it returns
    void returnToLogin();                              // and opens the account login in it

    // A reply of the server: the received packet, under its message id.
    void translateMessage(int id, const CReadNetData& packet);

    void sendNode(int node) {}   // tells which step the player has reached; nobody listens; unused

    bool m_bInGame = false;   // the player is in the world, not at the login
    bool m_bNaming = false;   // the hero is getting another name, not his first

    // The player
    struct PlayerData& getPlayerData() const;
    struct SystemSetData& getSystemSetData() const;
    struct loginRequestData& getLoginRequestData() const;
    void clearLoginRequestData();
    struct GameSeverData& getSeverData() const;
    std::vector<PlayerSetting>& getPlayerSetting() const;                // 8 slots
    void getPlayerSetting(std::vector<PlayerSetting>& settings) const;   // adds those that hold something
    int getPlayerAttributeValueByType(EAdditionPropertyType type) const;
    void onShowAttributeChangeTip(EAdditionPropertyType type, int change);   // nothing for 0
    struct ConfigItem* getVipConfigByLevel(int level) const;                 // null when there is none

    // The player's items, wherever they lie, by player-item id. The lists are added to, in that order.
    using Items = std::vector<ITEM_ATTRIBUTE*>;
    std::map<int, std::unique_ptr<ITEM_ATTRIBUTE>>& getPlayerItemsMap() const;
    ITEM_ATTRIBUTE* getItemById(int playerItemId) const;   // null when there is none
    void getAllItems(Items& items) const;
    void getItemsByPlace(EItemPlace place, Items& items) const;
    void getItemsByPlaceAndType(EItemPlace place, EItemType type, Items& items) const;
    void getItemsByPlaceAndItemId(EItemPlace place, int itemId, Items& items) const;
    void getItemsByType(EItemType type, Items& items) const;                                 // unused
    void getItemsByEquipmentSubclass(EItemEquipSubclassType subclass, Items& items) const;   // unused
    void getItemsByPropertySubclass(EItemPropSubclassType subclass, Items& items) const;     // unused
    void
    getItemsByPropertySubclassAndPlace(EItemPlace place, EItemPropSubclassType subclass, Items& items) const;
    template <class Owner, class Test>   // a member that tells of an item whether it is wanted; unused
    void getItemsByCompareFunc(Owner* owner, Test test, Items& items) const
    {
        Items all;
        if (owner && test) getAllItems(all);
        for (ITEM_ATTRIBUTE* item : all)
            if ((owner->*test)(item)) items.push_back(item);
    }
    int getBackpackItemNum(int itemId) const;   // how many of a kind lie in the bag
    bool removeItemById(int playerItemId, ITEM_ATTRIBUTE* copy = nullptr);   // posts no notice

    // What features keep. Null before the start.
    class ActivityMediator* getActivityMediator() const { return m_activityMediator.get(); }
    class CMailBoxMediator* getMailBoxMediator() const { return m_mailBoxMediator.get(); }
    class CPlayerDesignation* GetPlayerDesignation() const { return m_playerDesignation.get(); }
    class CRechargeData* GetRechargeData() const { return m_rechargeData.get(); }
    class FriendMediator* getFriendMediator() const { return m_friendMediator.get(); }
    class GameCopy* getGameCopy() const { return m_gameCopy.get(); }
    class ItemBuffList* getBufferServerList() const { return m_itemBuffList.get(); }
    class Mall* getMall() const { return m_mall.get(); }
    class Music* getMusic() const { return m_music.get(); }
    class MyMine* GetMyMine() const { return m_myMine.get(); }
    class OnHookMediator* getOnHookMediator() const { return m_onHookMediator.get(); }
    class PayDataList* getPayDataList() const { return m_payDataList.get(); }
    class SculptureModel* getSculptureModelDate() const { return m_sculptureModel.get(); }
    class TalismanModel* getTalismanModel() const { return m_talismanModel.get(); }
    class TaskMediator* getTaskMed() const { return m_taskMediator.get(); }
    class UITipIcon* getUITipIcon() const { return m_tipIcon.get(); }
    class VIPMediator* getVIPMediator() const { return m_vipMediator; }   // unused

    // The features that have an activity now, and whether there is news of a special one.
    std::vector<int>& getActivityPanelId() { return m_activityPanelIds; }
    bool getActivityState(int panelId) const;
    bool& getRecievedMsgMark() { return m_specialActivity; }
    int getTrialsLandLeftTime() const { return m_nTrialsLandLeftTime; }   // seconds; unused
    bool isVipDescriptReadFromPropXml() const { return m_bVipDescriptFromPropXml == 1; }

    // The wish tree: asks the server for it, lets it rest for some seconds, and tells what is left of them.
    void getWishTreeData();
    void _onUpdateWishTreeSecond(int seconds);
    int getWishTreeCDsecond();

    void resetBufferState();   // buffs may take effect anew

    // The way out of a duel: a window counts the seconds down, or has a button for it. Its label has the tag
    // 101, and the menu with the button 102.
    void _exitPeakCopyMapCallBack(Node* window, int seconds);
    void _exitPeakCopyMapButtonCallBack(Object* button);

    // The tables. The first login fills them; each is defined beside its reader.
    static Table<struct ActivityData>& getActivityDataMap();
    static Table<struct BaseEquip_Data>& getBaseEquipMap();
    static Table<struct BaseMonster>& getBaseMonsterMap();
    static Table<struct BaseProperty_Data>& getBasePropertyMap();
    static Table<struct BuffData>& getBuffDataMap();
    static Table<struct CopyMonsterData>& getCopyMonsterMap();
    static Table<struct CopySweepConsumeInfo>& getSweepConsumeMap();
    static Table<struct GameCopyData>& getGameCopyMap();
    static Table<struct GamePrompt>& getGamePromptMap();
    static Table<struct MapData>& getMapDataMap();
    static Table<struct NightmareCopy>& getNightmareCopyMap();
    static Table<struct NPC_Data>& getNPCMap();
    static Table<struct RankIntegraData>& getRankIntegraDataMap();
    static Table<struct SkillData>& getSkillPropMap();
    static Table<struct StoreData>& getStoreMap();
    static std::vector<struct Classify>& getClassifyVec();
    static std::vector<struct ConsumptionSet>& getConsumptionSetVec();
    static std::vector<struct LianShengData>& getLianShengDataVec();
    static std::vector<struct StarData>& getStarDataVec();
    static std::vector<struct WestenJourneyPosData>& getWesternJourneyDataVec();
    static struct CJunTuanXmlData& getCJunTuanXmlData();
    static struct CultureData& getCultureData();
    static struct GuideData& getGuideData();
    static struct RechargeXmlData& getRechargeData();
    static struct XmlRuneData& getXmlRuneData();

private:
    World();
    ~World() override;

    void initialization();
    void beginAnew();
    void forgetHero();
    void runNewScene();
    void schecduleLogoutGame();
    void _updateWishTreeCDState();

    struct Replies;
    struct PlayerRecords;
    const std::unique_ptr<PlayerRecords> m_player;
    WeakPtr<Node> m_scene;
    bool m_hasTables = false;
    int m_nLastFightValue = 0;   // that the player has been told of

    std::vector<int> m_activityPanelIds;
    bool m_specialActivity = false;
    int m_nTrialsLandLeftTime = 0;
    int m_bVipDescriptFromPropXml = 1;   // as the server sends it; 1: yes

    // Shared pointers can end what is only named here. The last is the first to go.
    std::shared_ptr<Music> m_music;
    std::shared_ptr<Mall> m_mall;
    std::shared_ptr<GameCopy> m_gameCopy;
    std::shared_ptr<TaskMediator> m_taskMediator;
    std::shared_ptr<FriendMediator> m_friendMediator;
    std::shared_ptr<CMailBoxMediator> m_mailBoxMediator;
    std::shared_ptr<OnHookMediator> m_onHookMediator;
    std::shared_ptr<ActivityMediator> m_activityMediator;
    std::shared_ptr<SculptureModel> m_sculptureModel;
    std::shared_ptr<TalismanModel> m_talismanModel;
    std::shared_ptr<ItemBuffList> m_itemBuffList;
    std::shared_ptr<PayDataList> m_payDataList;
    std::shared_ptr<CPlayerDesignation> m_playerDesignation;
    std::shared_ptr<MyMine> m_myMine;
    std::shared_ptr<CRechargeData> m_rechargeData;
    std::shared_ptr<UITipIcon> m_tipIcon;
    VIPMediator* m_vipMediator = nullptr;
};

// For the platform's side and the updater. What nobody has told yet is empty or 0.
extern "C" {
void RunGame();                      // unused
const char* GetVelmarUserName();     // unused
const char* GetVelmarServerName();   // unused
const char* GetVelmarNickName();     // unused
int GetVelmarPlayerBaseId();
int GetVelmarAreaId();
int GetUserLevel();   // unused
}
