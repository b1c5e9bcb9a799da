#pragma once

#include "engine/base/WeakPtr.h"
#include "game/records/Enumerations.h"
#include "proto/GetPlayerBaseArmyProto.fwd.h"
#include "proto/GetPlayerSettingProto.fwd.h"
#include "proto/PlayerBase.fwd.h"
#include "proto/UpdatePlayerAttributeProto.fwd.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

class Node;

struct PlayerAttribute
{
    int strength = 0, sharp = 0, clever = 0, body = 0;
    int hp = 0, mp = 0;
    int physicalAttack = 0, magicAttack = 0;
    int physicalDefend = 0, magicDefend = 0;
    int critical = 0, avoid = 0, tenacity = 0, penetrate = 0, stem = 0, hit = 0;
    int fight = 0;                              // the fighting capacity, which sums up all others
    double levelExp = 0, currentLevelExp = 0;   // what this level takes, and how much of it is there
    int playerRank = 0, playerRankChange = 0;
};

struct PlayerVip
{
    int level = 0;
    int vipScore = 0;
    int leftSecond = 0;   // of the membership
    int isVip = 0;        // 1 while it lasts
    int vipBagRecord = 0;
};

struct PlayerBaseEquip   // the item ids of what is worn, 0 for nothing
{
    int weapon = 0, clothes = 0, hat = 0, trousers = 0, belt = 0;
    int handguard = 0, shoes = 0, waist = 0, necklace = 0, ring = 0;
};

struct PlayerBaseArmy   // what the player is in the army
{
    int playerBaseId = 0;
    int armyPosition = 0;
    int useContribute = 0;    // still to be spent
    int armyContribute = 0;   // earned in all
    int forbid = 0;
    int contributeRanking = 0;
    int isArmyReword = 0;   // the welfare has been taken

    void parser(const proto::getPlayerBaseArmy::PlayerBaseArmy& message);
};

struct RewardItem
{
    int type = 0, id = 0, number = 0, isSell = 0;
};

struct CopyClearInfo   // one round of a sweep
{
    int times = 0, exp = 0, silver = 0;
    std::vector<RewardItem> rewardItemList;
};

struct CopyClear   // a sweep: a dungeon that is cleared without a fight
{
    int isFinished = 0;
    int copyId = 0, areaId = 0;   // of the dungeon; 0 without a sweep
    int remainTime = 0, remainTimes = 0;
    std::vector<CopyClearInfo> copyClearList;
};

struct _RechargeInfo   // a reward for a first recharge
{
    bool isOpen = false;    // its window is offered
    bool isReady = false;   // it can be taken
};

struct __PeakVsRewardData
{
    int id = 0, number = 0;
};

struct __PeakVsData   // the ranked duel
{
    // How long the player rests, when the server told it, and when the window showed it.
    int cdSeconds = 0, cdRecvSecond = 0, cdShowSecond = 0;
    int leftTimes = 0, buyCost = 0;
    int rewardDay = 0;
    int range = 0;         // the player's place on the ladder
    bool uiOpen = false;   // the window comes back when the player returns to the town
    std::vector<__PeakVsRewardData> rewardList;
};

struct __Gallery   // the treasure gallery
{
    int luckScore = 0;
    int totalFreeSingle = 0, freeSingle = 0;   // free draws: a day's, and what is left of them
    int single = 0, singleCost = 0;
    int more = 0, moreCost = 0;
    std::vector<int> itemIds;   // drawn and not taken yet
};

struct __ButtonMenuEffect   // what glows on a button of the bottom menu
{
    WeakPtr<Node> effect;   // unused
    bool isOn = false;
};

struct VipConfigBag   // a bag that members of a level may buy
{
    int gold = 0;
    std::string goods;   // "item,count#item,count"
    int occupation = 0;
};

struct ConfigItem   // what a VIP level takes and gives
{
    int level = 0;
    int scroe = 0;
    std::vector<VipConfigBag> bag;
};
using VipConfig = std::vector<ConfigItem>;

struct CallStarValues   // star summoning
{
    int left = 0, freeLucky = 0;
    int lit = 0;   // stars
};

struct SevenDaysFlags   // the goods of the first seven days
{
    bool isOpen = false;         // there is something to take
    int today = 0;               // from 0
    std::array<int, 7> days{};   // from the first one; 0: to be taken
};

struct WindowFlags   // what windows remember until the next login
{
    bool reopenDevilPanel = false;   // back in the town, the window opens again that led into the dungeon
    bool reopenTrialLand = false;
    bool mallVipZoneSeen = false;   // and needs no mark on its button any more
    bool helperSeen = false;
    bool secretShopSeen = false;
};

// A player: the local one, whom the world root keeps up to date, or another one who is looked at.
struct PlayerData
{
    // From the login; the server sends what changes afterwards.
    int playerBaseId = 0;
    int sex = 0;   // 1 a man, 2 a woman
    std::string nickName;
    int occupation = 0;   // an EPlayerOccupation
    int level = 0;
    int experience = 0;
    int gold = 0, silver = 0, bindGold = 0, starStone = 0;
    int stone = 0;                       // for rolling properties anew
    int techPoint = 0;                   // for skills
    int power = 0;                       // energy
    int aneryRemainCount = 0;            // full energy: from there on none can be bought
    int bagNumber = 0, wareNumber = 0;   // open cells
    int magicBottle = 0;                 // of the runes
    int armyId = 0;                      // 0 without an army
    std::string armyName;
    std::string titleName;   // the title that is worn
    int militaryRank = 0;    // 0 without one
    int status = 0, movex = 0, movey = 0, wallow = 0;
    int systemTime = 0, createTime = 0;   // the server's time at the login, and the role's birth, in seconds
    std::vector<int> bodyIdList, effectList;   // parts and effects of the avatar
    PlayerVip playerVip;
    VipConfig vipConfig;
    PlayerAttribute playerAttribute;
    PlayerBaseEquip playerBaseEquip;
    PlayerBaseArmy playerBaseArmy;

    // Where the player is and goes
    int sceneId = 0;                // of the map, not of its scene
    int lastCopyId = 0;             // the dungeon that he asked to enter last
    int resurrectionCount = 0;      // free revivals
    bool inRoom = false;            // waits in a room of a dungeon or of the arena
    int autoTaskTarget = 0;         // the dungeon to which a quest leads the hero
    bool pendingAutoTask = false;   // the next scene resumes the quest pendingAutoTaskId
    int pendingAutoTaskId = 0;
    int pendingNpcId = 0;   // to whom the next scene walks the player
    CopyClear copyClear;

    // What windows and marks on their buttons show
    WindowFlags windowFlags;
    std::map<int, __ButtonMenuEffect> buttonMenuEffects;   // by the button's tag
    bool dailyTaskTip = false, saleBoxTip = false;
    bool propSettingMissing = false;                   // a battle has used up the potions of one kind
    bool noIncomeWarned = false;                       // the arena has said once that it gives nothing more
    bool famHurtOpened = false;                        // the secret realm's window comes back in the town
    _RechargeInfo firstRecharge, dailyFirstRecharge;   // ever, and today

    // Events. A "loaded" or "updated" flag tells that the server's answer is there.
    std::array<int, 4> undercityCounts{};   // underground cities done today, of how many; then the hard ones
    int warPoint = 0, honour = 0;           // of the arena
    __PeakVsData peakVsData;
    bool wishTreeLoaded = false;
    int wishTreeStep = 0, wishTreeTotalTimes = 0;   // today's wishes, and how many a day has
    int wishTreeNextCd = 0;                         // seconds that the next wish takes
    int wishTreeCdSecond = 0;                       // seconds left at the stamp, a time of the engine's clock
    int64_t wishTreeCdStamp = 0;
    bool alchemistUpdated = false;
    int alchemistTimes = 0;
    double alchemistValue = 1;
    bool callStarUpdated = false;
    CallStarValues callStarValues;
    __Gallery gallery;
    SevenDaysFlags sevenDaysFlags;
};

// The login's reply. Members that it knows nothing of stay as they are.
void parserPlayerData(PlayerData& player, const proto::playerbase::PlayerBase& message);
void parserUpdatePlayerAttribute(
    PlayerAttribute& attribute, const proto::updatePlayerAttribute::UpdatePlayerAttribute& message);

struct PlayerSetting   // what lies on a quick slot
{
    int playerSettingId = 0;
    int playerBaseId = 0;
    int settingId = 0;   // a skill or an item's kind; 0: the slot is empty
    int settingType = 0;
    int position = 0;   // from 1: six skills, two potions
    int level = 0;
};
void parserPlayerSetting(PlayerSetting& setting, const proto::getPlayerSetting::PlayerSetting& message);
