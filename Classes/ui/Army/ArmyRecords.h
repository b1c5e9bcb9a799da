#pragma once

#include "game/items/ItemAttribute.h"
#include "proto/GetArmyActivityListProto.fwd.h"
#include "proto/GetArmyGodListProto.fwd.h"
#include "proto/GetArmyMemberProto.fwd.h"
#include "proto/GetArmyStocksProtos.fwd.h"
#include "proto/GetPlayerArmySkillListProto.fwd.h"

#include <deque>
#include <map>

// What the army's windows show. Messages add to the lists, and what is in them, except for the members, stays
// in its place, so that a window can point at it; whoever holds a record empties it.

struct ArmyMemberData
{
    std::string nickname;
    int position = 0;
    int level = 0, occupation = 0, fight = 0;
    int contribute = 0;
    int offlinetime = 0;   // when he left, in seconds; 0: he is online
    int playerbaseid = 0;
    int sex = 0;

    bool isOnline() const { return offlinetime == 0; }
};
void parserArmyMember(ArmyMemberData& member, const proto::getArmyMember::ArmyMember& message);

struct GetArmyMember
{
    int count = 0, onlineCount = 0;   // of the last message
    std::vector<ArmyMemberData> members;
};
// Adds the members in the order of the message. With `onlineFirst` each online one goes to the very front.
void parserGetArmyMember(
    GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message, bool onlineFirst);

struct ArmyActivityData
{
    int type = 0;
    int level = 0, exp = 0;
};

struct GetArmyActivityList
{
    std::deque<ArmyActivityData> armyActivity;

    void parser(const proto::getArmyActivityList::GetArmyActivityList& message);
};

struct PlayerArmySkill
{
    int skillId = 0, skillLevel = 0;
};

struct GetPlayerArmySkillList
{
    std::deque<PlayerArmySkill> playerArmySkill;

    // Skills that are shown already get their new level there, and only the others come into this list.
    void parser(
        std::deque<PlayerArmySkill>& shown,
        const proto::getPlayerArmySkillList::GetPlayerArmySkillList& message);
};

struct ArmyGod
{
    int godType = 0;
    int level = 0, exp = 0;
    int isGod = 0;
};

struct GetArmyGodList
{
    std::deque<ArmyGod> armyGod;

    void parser(const proto::getArmyGodList::GetArmyGodList& message);
};

struct GetGoodSPerson   // who has taken something from the warehouse
{
    std::string nickName;
    std::string name;   // of the item
    int itemid = 0;
    int useoffer = 0;   // what it cost
};

struct GetArmyStocksProto   // the warehouse
{
    std::deque<GetGoodSPerson> getGoodSPerson;
    int contributeValue = 0;
    int todayNums = 0, totalNums = 0;
    std::map<int, ITEM_ATTRIBUTE> addPlayerItemList;   // by player-item id

    void parser(const proto::GetArmyStocks::GetArmyStocksProto& message);
};
