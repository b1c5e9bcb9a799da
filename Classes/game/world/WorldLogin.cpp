/*
 * Starts and ends a hero's stay in the World singleton. The reply to a login or to the creation of
 * a role fills player() from one message, resets what belongs to a single session, then either
 * parses the tables, on the first login, or calls beginAnew to empty what an earlier hero left.
 * After that it asks the server for more lists and sets up the guide. forgetHero does the other
 * half of the clearing, for data that the server may push before that reply. A new per-hero field
 * belongs in one of the two, depending on when its data can arrive.
 */
#include "common/Notices.h"
#include "common/platform/GamePlatform.h"
#include "engine/base/Log.h"
#include "game/actors/AvatarParser.h"
#include "game/actors/Cooldowns.h"
#include "game/actors/Player.h"
#include "game/buffs/ItemBuffList.h"
#include "game/costumes/FashionDressManager.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/scene/SculptureModel.h"
#include "game/tables/Tables.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/OwnPlayer.h"
#include "game/world/SystemSetData.h"
#include "game/world/WorldReplies.h"
#include "net/requests/TalismanRequests.h"
#include "proto/PlayerBase.pb.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Copy/CopyTitleView.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/Mining/MyMine.h"
#include "ui/Mining/NewMineXmlData.h"
#include "ui/Pay/PayDataList.h"
#include "ui/Recharge/CRechargeData.h"
#include "ui/Shell/notes/UITipIcon.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/items/ItemFrameHelper.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

// Serves two rows of Routes, CreateRole and EnterGame, so both replies have to carry the same
// PlayerBase message.
void World::Replies::_onLoginSucceed(const CReadNetData& packet)
{
    World& world = *getInstance();
    const auto message = packet.parse<proto::playerbase::PlayerBase>();
    parserPlayerData(player(), message);
    GamePlatform::EntryGame();   // which asks for the hero's id
    // The baseline for the next attribute update: with 1200 here and 1250 in the update,
    // _onUpdatePlayerAttribute shows a gain of 50. A baseline of 0 shows no tip at all.
    world.m_nLastFightValue = player().playerAttribute.fight;

    // This and the next resets come after the record has been parsed, so anything it put into
    // these fields does not last. The rank stays 0 until the MilitaryRank reply stores the real
    // one.
    player().militaryRank = 0;
    player().windowFlags = {};
    player().propSettingMissing = false;
    player().firstRecharge = player().dailyFirstRecharge = {};
    player().buttonMenuEffects.clear();
    player().alchemistUpdated = false;
    player().alchemistTimes = 0;
    player().peakVsData.uiOpen = false;
    player().saleBoxTip = true;

    OnlineRewardHelper::getInstance()->requestOnlineRewardTime();
    // The tables do not depend on the hero, so they are parsed once and kept for later logins.
    // Only from the second login on is there an earlier hero's data for beginAnew to end.
    if (world.m_hasTables)
        world.beginAnew();
    else
    {
        parseTables();
        AvatarParser::getPanelModels();   // or the first window with a figure would wait for them
        world.m_hasTables = true;
        notify(DesignationNotice::ReadTable);
        tell(MessageId::FriendLost);   // the server expects it once
    }
    tell(MessageId::DailyTasks);
    tell(MessageId::UndergroundCity);
    tell(MessageId::FriendList);   // rooms and letters offer them before their own window has opened
    world.getWishTreeData();

    GuideResultManager* guide = GuideResultManager::GetInstance();
    guide->GuideReload();
    // Reads its list from the same login message, after the reload and before Run.
    guide->parserGuiderList(message);
    guide->Run();
    guide->GetFunModulePoint()->NetGetNotOpenFun(message);
    // _onUpdateLevel sends this only when a reply changes the level. A login brings the level
    // without such a reply, so the condition is raised by hand here.
    guide->GetFunModulePoint()->ReciveMsg(ConditionType_Enum::LevelChanged);
    Map::resetOldMapType();
    NetInterface::NET_TalismanGetAllInfo();
}

// Ends what the server only sends after its reply to a login. The rest may come sooner, and ends when a hero
// leaves.
void World::beginAnew()
{
    if (m_tipIcon) m_tipIcon->clearPanel();
    // New objects replace the old ones instead of being cleared. Whoever still holds a shared
    // pointer to an old one keeps that, not the new one.
    m_taskMediator = std::make_shared<TaskMediator>();
    m_gameCopy = std::make_shared<GameCopy>();
    m_friendMediator = FriendMediator::create();
    // An empty map also means "not yet come" to fillPotionSlots, so the last hero's items must not
    // stay in it.
    getPlayerItemsMap().clear();
    m_activityPanelIds.clear();
    m_specialActivity = false;
    ItemFrameHelper::getInstance()->clearData();
    m_itemBuffList->clear();
    m_talismanModel->clear();
    m_payDataList->clear();
    NewMineXmlData::getInstance()->initData();
    MsgBox::clearLocalTag();
}

// Returns the hero's own state to its defaults while keeping what is common to all heroes. It
// works on player(), the settings and the helpers in place, so references to those objects
// themselves stay valid, but pointers into the old record's contents do not.
void World::forgetHero()
{
    PlayerData nobody;
    nobody.vipConfig = std::move(player().vipConfig);   // the same for all heroes
    // Overwrites the whole record, so anything worth keeping has to be moved into the new one
    // before this line. playerBaseId goes as well, by which fillPotionSlots tells whether a hero's
    // record has come.
    player() = std::move(nobody);
    // The slots are emptied but not removed: _onSettingSkill takes their number from the size of
    // this vector. Their positions are reset too, so knowsQuickSlots says no until the next hero's
    // slots arrive.
    std::ranges::fill(getPlayerSetting(), PlayerSetting{});
    std::ranges::fill(getSystemSetData().consumptionTips, 0);

    m_myMine = std::make_shared<MyMine>();
    m_sculptureModel = std::make_shared<SculptureModel>();
    // Filled by the TrialLandTimeLeft reply, which stores straight into this member.
    m_nTrialsLandLeftTime = 0;
    m_playerDesignation->forgetPlayer();
    m_rechargeData->forgetPlayer();
    costumes().forgetPlayer();
    RewardHelper::getInstance()->clear();

    // A town ends all this, but the connection may be lost in a fight, and the next hero may begin in one.
    Cooldowns::Skills.clear();
    Cooldowns::Items.clear();
    Player::setFightsAlone(false);
    CopyTitleView::clearCopyTime();
    GameMediator::getInstance()->SetLoadStory(false, 0);
}

// The server sends the finished text, so no text id is looked up here.
void World::Replies::_onNetTip(const CReadNetData& packet)
{
    std::string text;
    packet.read(text);
    ShowTexttip(text, Red);
}
