/*
 * Checks how records of a battle are read from server messages, above all the rules of monsters,
 * whose action and conditions come as JSON text inside the message. A helper builds a message with
 * one monster and one rule, parses it into the record under test and returns the monster. The same
 * rule is then sent through three kinds of records to show what each of them reads. Portals are
 * checked separately, since their record collects where the others replace.
 */
#include "game/records/BattleRecords.h"

#include "proto/AddBattleMonster.pb.h"
#include "proto/CopyGateProto.pb.h"
#include "proto/InitBattleProto.pb.h"
#include "proto/InitPKProto.pb.h"

#include <gtest/gtest.h>

namespace
{
constexpr char ActionJson[] = R"({"type":3,"param":{"skillId":1201,"staticHurtPer":40}})";

// The messages are different types with the same fields, so a template serves them all. The
// monster is returned by value because the record ends with the call.
template <class Record, class Message>
BattleMonster monsterWith(const std::string& action, const std::string& condition)
{
    Message message;
    auto* monster = message.add_monsterlist();
    monster->set_occupation(2);
    auto* rule = monster->add_monsterailist();
    rule->set_cd(500);
    rule->set_action(action);
    rule->set_condition(condition);
    Record record;
    for (int i = 0; i < 2; ++i) record.parser(message);   // the second time replaces the first
    EXPECT_EQ(record.monsterList.size(), 1u);
    return record.monsterList.at(0);
}

// Writes each condition as type:value, so that number, order and content are compared at once.
std::string conditionsOf(const BattleMonster& monster)
{
    std::string text;
    for (const AICondition& condition : monster.monsterAiList.at(0).condition)
        text += std::to_string(condition.type) + ":" + std::to_string(condition.value) + " ";
    return text;
}
}

TEST(BattleRecords, RulesOfMonstersComeAsJson)
{
    struct
    {
        const char *text, *conditions;
    } const cases[] = {
        {R"([{"type":2,"appointHp":30},{"type":5}])", "2:30 5:0 "},
        {R"([{"type":1,"appointHp":30,"warnRange":9,"waitTime":5}])", "1:9 "},
        {R"([{"type":4,"waitTime":5}])", "4:5 "},
        {R"([{"type":"x","warnRange":[],"aiFinish":7.0},8])", "0:7 0:0 "},
        {R"({"type":4})", ""},
        {"[{", ""},
        {"", ""},
    };
    for (const auto& one : cases)
        EXPECT_EQ(
            conditionsOf(monsterWith<BattleInit, proto::InitBattle::InitBattle>("", one.text)),
            one.conditions);

    // An unusable action becomes type 0, but the rule around it survives with its cd.
    for (const char* broken : {"", "{", "[]", R"({"type":{},"param":3})"})
    {
        MonsterAi rule =
            monsterWith<BattleInit, proto::InitBattle::InitBattle>(broken, "").monsterAiList.at(0);
        EXPECT_EQ(rule.cd, 500);
        EXPECT_EQ(rule.action.type, 0) << broken;
    }
}

TEST(BattleRecords, OnlyADungeonsStartTellsAllOfAMonster)
{
    const char* wait = R"([{"type":4,"waitTime":5}])";
    BattleMonster started = monsterWith<BattleInit, proto::InitBattle::InitBattle>(ActionJson, wait);
    BattleMonster added =
        monsterWith<AddBattleMonster, proto::AddBattleMonster::AddBattleMonster>(ActionJson, wait);
    BattleMonster inDuel = monsterWith<InitPK, proto::InitPK::InitPK>(ActionJson, wait);
    EXPECT_EQ(started.monsterAiList[0].action.staticHurtPer, 40);
    for (const BattleMonster& monster : {added, inDuel})
    {
        EXPECT_EQ(monster.monsterAiList[0].action.skillId, 1201);
        EXPECT_EQ(monster.monsterAiList[0].action.staticHurtPer, 0);
        // The type of the condition is read here too, but its waitTime of 5 is not, so the value
        // stays 0.
        EXPECT_EQ(conditionsOf(monster), "4:0 ");
    }
    EXPECT_EQ(added.initEndure, 0);
    EXPECT_EQ(inDuel.initEndure, 20);   // it fights like a player
}

TEST(BattleRecords, PortalsAddUp)
{
    proto::copyGateProto::CopyGate message;
    message.add_copygatelist()->set_gateid(4);
    CopyGate gates;
    // The same message is parsed twice on purpose: the second portal is added although it has the
    // same id.
    for (int i = 0; i < 2; ++i) gates.parser(message);
    EXPECT_EQ(gates.copyGateList.size(), 2u);
}
