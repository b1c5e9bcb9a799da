/*
 * Copies the server's messages into the plain records that the windows read. Single numbers are
 * overwritten by each message, whereas rows are appended, so a holder that wants a fresh list has
 * to empty it before parsing. The exceptions are the warehouse items, which are keyed by id, and
 * skills that another list already shows.
 */
#include "ui/Army/ArmyRecords.h"

#include "proto/GetArmyActivityListProto.pb.h"
#include "proto/GetArmyGodListProto.pb.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "proto/GetArmyStocksProtos.pb.h"
#include "proto/GetPlayerArmySkillListProto.pb.h"

void parserArmyMember(ArmyMemberData& member, const proto::getArmyMember::ArmyMember& message)
{
    // Milliseconds become seconds before the cast, so that 1700000000000 turns into 1700000000 and
    // fits an int. A 0 stays 0, which isOnline() takes as being online.
    member = {
        .nickname = message.nickname(),
        .position = message.position(),
        .level = message.level(),
        .occupation = message.occupation(),
        .fight = message.fight(),
        .contribute = message.contribute(),
        .offlinetime = int(message.offlinetime() / 1000),
        .playerbaseid = message.playerbaseid(),
        .sex = message.sex()};
}

void parserGetArmyMember(
    GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message, bool onlineFirst)
{
    // Both counts start anew with each message although `members` keeps its older rows, so after
    // two messages without a reset `count` is smaller than the list.
    army.count = message.armymember_size();
    army.onlineCount = 0;
    for (const auto& row : message.armymember())
    {
        ArmyMemberData member;
        parserArmyMember(member, row);
        // Inserting at the front reverses the online members: A online, B offline, C online ends
        // as C, A, B.
        army.onlineCount += member.isOnline();
        army.members.insert(
            onlineFirst && member.isOnline() ? army.members.begin() : army.members.end(), member);
    }
}

void GetArmyActivityList::parser(const proto::getArmyActivityList::GetArmyActivityList& message)
{
    for (const auto& activity : message.armyactivity())
        armyActivity.push_back({activity.type(), activity.level(), activity.exp()});
}

void GetPlayerArmySkillList::parser(
    std::deque<PlayerArmySkill>& shown, const proto::getPlayerArmySkillList::GetPlayerArmySkillList& message)
{
    for (const auto& skill : message.playerarmyskill())
    {
        bool isShown = false;
        for (PlayerArmySkill& other : shown)
        {
            // No early exit after a match, so each shown entry with this id gets the new level. An
            // id that isn't shown is appended below without a look at what this list already
            // holds.
            if (other.skillId != skill.skillid()) continue;
            other.skillLevel = skill.skilllevel();
            isShown = true;
        }
        if (!isShown) playerArmySkill.push_back({skill.skillid(), skill.skilllevel()});
    }
}

void GetArmyGodList::parser(const proto::getArmyGodList::GetArmyGodList& message)
{
    for (const auto& god : message.armygod())
        armyGod.push_back({god.godtype(), god.level(), god.exp(), god.isgod()});
}

void GetArmyStocksProto::parser(const proto::GetArmyStocks::GetArmyStocksProto& message)
{
    contributeValue = message.contributevalue();
    todayNums = message.todaynums();
    totalNums = message.totalnums();
    for (const auto& person : message.getgoodsperson())
        getGoodSPerson.push_back({person.nickname(), person.name(), person.itemid(), person.useoffer()});
    for (const auto& item : message.addplayeritemlist())
        parserItemAttribute(addPlayerItemList[item.playeritemid()], item);
}
