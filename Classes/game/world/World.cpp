/*
 * Builds the root object, starts it, changes its scenes and takes it down again. The constructor
 * makes the records and those features that need no start; startup() loads the strings, makes the
 * other features, runs the first scene and then posts the notice that the game has begun. A logout
 * is put off to a tick of the scheduler, while returnToLogin() empties the login data and puts the
 * login window into a fresh scene. The accessors hand out references into one set of records,
 * which the plain functions at the end read as well.
 */
#include "game/world/World.h"
#include "game/Effect/EffectFactory.h"
#include "game/world/OwnPlayer.h"

#include "common/Multilanguage.h"
#include "common/Notices.h"
#include "engine/base/Log.h"
#include "engine/render/SpriteSheets.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/Director.h"
#include "game/buffs/ItemBuffList.h"
#include "game/costumes/FashionDressManager.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/quests/TaskMediator.h"
#include "game/records/LoginRequestData.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/scene/GameScene.h"
#include "game/scene/SculptureModel.h"
#include "game/scene/Trigger_Manager.h"
#include "game/talismans/TalismanModel.h"
#include "game/vip/VIPMediator.h"
#include "game/world/Music.h"
#include "game/world/SystemSetData.h"
#include "game/world/WorldNotices.h"
#include "net/NetMediator.h"
#include "net/Timer.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Activities/list/ActivityModel.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/Login/AcccountLogin.h"
#include "ui/Mail/CMailBoxMediator.h"
#include "ui/Mall/Mall.h"
#include "ui/Mining/MyMine.h"
#include "ui/Mining/NewMineXmlData.h"
#include "ui/Pay/PayDataList.h"
#include "ui/Pay/PayMediator.h"
#include "ui/Recharge/CRechargeData.h"
#include "ui/Rune/RuneControl.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/QuitMenu.h"
#include "ui/Shell/notes/UITipIcon.h"
#include "ui/Shell/resting/OnHookMediator.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/items/ItemFrameHelper.h"

// Complete only here, which is why the constructor and the destructor stand in this file too: the
// unique_ptr must see the whole type to delete it.
struct World::PlayerRecords
{
    PlayerData data;
    // The braces zero it. The struct has no initial values of its own, and load() leaves alone
    // what a short file doesn't reach.
    SystemSetData systemSetData{};
    loginRequestData login;
    GameSeverData severs;
    std::vector<PlayerSetting> settings = std::vector<PlayerSetting>(8);
    std::map<int, std::unique_ptr<ITEM_ATTRIBUTE>> items;
};

namespace
{
World* instance = nullptr;
}

World* World::getInstance()
{
    // The pointer is set only when the constructor has returned. Nothing made in there may ask for
    // the World, or a second one would be begun.
    if (!instance) instance = new World;
    return instance;
}

void World::shutdown()
{
    if (instance) NetMediator::getInstance()->deleteClient();
    CChatController::getInstance()->shutdown();
    // The pointer is cleared after the delete, so a destructor that calls getInstance() still gets
    // this object, not a new one, and may touch just those members that have not gone yet.
    delete instance;
    instance = nullptr;
}

World::World()
    : m_player(new PlayerRecords),
      m_taskMediator(new TaskMediator),
      m_talismanModel(new TalismanModel),
      m_itemBuffList(new ItemBuffList),
      m_payDataList(new PayDataList),
      m_playerDesignation(new CPlayerDesignation),
      m_rechargeData(new CRechargeData)
{
    listen(WorldNotice::HeroLeft, &World::forgetHero);
}

// Members go in the reverse order of their declaration. Music saves through a reference into
// m_player, which is declared before it and so outlives it.
World::~World() = default;

void World::startup()
{
    Multilanguage::getInstance()->loadStrings();
    initialization();
    Timer::getInstance()->run();
    Trigger_Manager::GetInstance()->Run();
    runNewScene();
    // Posted when the features observe their buses and a scene stands, so that a listener may
    // already add windows to getScene().
    notify(AppNotice::Start);
    GuideResultManager::GetInstance();   // observes the bag from now on
}

// Each observes its buses from now on, in this order.
void World::initialization()
{
    FashionDressManager::getInstance();
    ItemFrameHelper::getInstance();
    NetMediator::getInstance();
    GameMediator::getInstance();
    UIMediator::getInstance();
    PayMediator::getInstance();
    m_myMine = std::make_shared<MyMine>();
    NewMineXmlData::getInstance();
    RuneControl::getInstance();
    m_friendMediator = FriendMediator::create();
    CChatController::getInstance()->getChatModel();
    m_vipMediator = VIPMediator::getInstance();
    m_mailBoxMediator = std::make_shared<CMailBoxMediator>();
    m_onHookMediator = std::make_shared<OnHookMediator>();
    // Music keeps a reference to these settings. It stays good because m_player is const and never
    // points to other records.
    m_music = std::make_shared<Music>(m_player->systemSetData);
    m_mall = Mall::create();
    RewardHelper::getInstance();
    m_activityMediator = std::make_shared<ActivityMediator>();
    m_gameCopy = std::make_shared<GameCopy>();
    m_sculptureModel = std::make_shared<SculptureModel>();
    m_tipIcon = std::make_shared<UITipIcon>();
    EffectFactory::GetInstance()->Init();
}

void World::pause()
{
    notify(AppNotice::Pause);
}

void World::resume()
{
    notify(AppNotice::Resume);
}

void World::runNewScene()
{
    GameScene* scene = GameScene::create();
    put(scene, QuitMenu::create());
    Director::get().runScene(scene);
    // A weak pointer: it watches the scene but doesn't keep it alive.
    m_scene = scene;
}

Node* World::transformScene()
{
    // Lives until the return, so it covers the whole change. The old scene is cleaned up before
    // the frames and textures go, and the new one is built after that, or its pictures would be
    // thrown out with the old ones.
    const SuspendedGuide quiet;
    tutorial().SetDisableLockScreen();
    if (m_scene) m_scene->cleanup();
    SpriteSheets::get().removeAllFrames();
    TextureCache::get().removeAll();
    runNewScene();
    GameMediator::getInstance()->cleanup();
    UIMediator::getInstance()->clearup();
    tutorial().ChangeScene();
    return getScene();
}

void World::logoutGame()
{
    // Before startup() there is no scene to leave, and the request is dropped.
    if (m_scene) Scheduler::get().scheduleOnce({this, &World::schecduleLogoutGame}, 0);
}

void World::schecduleLogoutGame()
{
    NetMediator* net = NetMediator::getInstance();
    net->stopBuyEneryCountDown();
    net->onReturnLogin();
    GuideResultManager::GetInstance()->ReciveMsg(ConditionType_Enum::WorldEnteredOrLeft);
    RewardHelper::getInstance()->clear();
}

void World::returnToLogin()
{
    forgetChatMailAndFriends();
    clearLoginRequestData();
    put(transformScene(), AcccountLogin::create()).tag(SceneTag::AccountLogin);
    // Falls last, so whatever runs during the change of scene still sees the player in the world.
    m_bInGame = false;
}

PlayerData& player()
{
    return World::getInstance()->getPlayerData();
}

PlayerData& World::getPlayerData() const
{
    return m_player->data;
}

SystemSetData& World::getSystemSetData() const
{
    return m_player->systemSetData;
}

loginRequestData& World::getLoginRequestData() const
{
    return m_player->login;
}

void World::clearLoginRequestData()
{
    // Starts from defaults and copies just the two fields that must survive. A field added to the
    // struct later is therefore cleared unless it is copied here too.
    loginRequestData kept;
    kept.token360 = m_player->login.token360;
    kept.errorText = m_player->login.errorText;
    m_player->login = kept;
}

GameSeverData& World::getSeverData() const
{
    return m_player->severs;
}

std::vector<PlayerSetting>& World::getPlayerSetting() const
{
    return m_player->settings;
}

std::map<int, std::unique_ptr<ITEM_ATTRIBUTE>>& World::getPlayerItemsMap() const
{
    return m_player->items;
}

void RunGame()
{
    World::getInstance()->startup();
}

const char* GetVelmarUserName()
{
    // The pointer leads into the record's string and is good only until the name changes, as in
    // clearLoginRequestData(). A caller that wants to keep the name must copy it.
    return World::getInstance()->getLoginRequestData().userName.c_str();
}

const char* GetVelmarServerName()
{
    return World::getInstance()->getLoginRequestData().serverName.c_str();
}

const char* GetVelmarNickName()
{
    return player().nickName.c_str();
}

int GetVelmarPlayerBaseId()
{
    // May be asked before startup(): getInstance() then makes the World, and its fresh records
    // answer.
    return player().playerBaseId;
}

int GetVelmarAreaId()
{
    return World::getInstance()->getLoginRequestData().areaId;
}

int GetUserLevel()
{
    return player().level;
}
