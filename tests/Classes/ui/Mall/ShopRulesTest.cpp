/*
 * Checks the rules behind the shop windows without opening one: the VIP price, the recharge record
 * and its progress bar, the metallurgy costs, the payment groups and the VIP texts. Tables are
 * parsed from XML written in the tests, and server data arrives as packets. Tests that change the
 * shared player() put the value back at their end.
 */
#include "common/Notices.h"
#include "common/files/XmlFile.h"
#include "game/world/OwnPlayer.h"
#include "net/MessageIds.h"
#include "proto/PayPlatProto.pb.h"
#include "tests/Packets.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallBuy.h"
#include "ui/Metallurgy/alchemistXml.h"
#include "ui/Pay/PayDataList.h"
#include "ui/Recharge/CRechargeData.h"
#include "ui/Recharge/RechargeTiers.h"
#include "ui/Vip/VipLevels.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Field;

namespace
{
// Owns the parsed document. Nodes from root() point into it, so they must not be used after the
// Xml is gone.
struct Xml
{
    explicit Xml(const char* text) : document(xmlReadDoc(BAD_CAST text, "", nullptr, 0)) {}
    const xmlNode* root() const { return xmlDocGetRootElement(document.get()); }

    XmlDocument document;
};

// Level and active flag must both fit: level 2 with the flag and level 3 without it still pay 100.
TEST(MallPrice, IsTheVipPriceFromLevelThreeOn)
{
    MallData offer;
    offer.price = 100;
    offer.vipPrice = 80;
    offer.isVip = 1;
    for (auto [level, isActive, price] : {std::tuple{3, 1, 80}, {2, 1, 100}, {3, 0, 100}})
    {
        player().playerVip = {.level = level, .isVip = isActive};
        EXPECT_EQ(getMallUnitPrice(offer), price) << level;
    }
    player().playerVip = {};
}

TEST(RechargeRecord, TakesOnlyWhatIsMeantForIt)
{
    CRechargeData record;
    // The total is cut to a whole number and needs 64 bits. The 5 is binary 101, whose bits 0 and
    // 2 mark tiers 1 and 3 as claimed; tier 33 must not wrap round to bit 0.
    notify(UiNotice::FirstRecharge, 0, packetOf(MessageId::FirstRecharge, typed(0x1p40 + 0.9, 0, 5)));
    notify(
        UiNotice::FirstRecharge, 0,
        packetOf(MessageId::FirstRecharge, typed(1, 888, std::string("the hub's offer"))));
    // The notice is the right one but the packet carries another message id, so tier 0 stays
    // unclaimed until the matching packet below.
    notify(UiNotice::FirstRechargeReward, 0, packetOf(MessageId::DailyRechargeReward));
    EXPECT_EQ(record.getTotal(), int64_t(1) << 40);
    for (int tier : {0, 1, 2, 3, 4, 33}) EXPECT_EQ(record.isClaimed(tier), tier == 1 || tier == 3) << tier;

    notify(UiNotice::FirstRechargeReward, 0, packetOf(MessageId::FirstRechargeReward));
    EXPECT_TRUE(record.isClaimed(0));
    record.forgetPlayer();
    EXPECT_FALSE(record.getTotal() || record.isClaimed(0) || record.isClaimed(1));
}

// The first threshold is worth 70 and each later step 100. A total of 55 is halfway from 10 to 100
// and gives 70 + 50 = 120; 499 gives 170 + 99 = 269. The two equal thresholds of 500 form a step
// without width, which must not lead to a division by zero, and 500 fills it at once.
TEST(RechargeProgress, FillsEachStepBetweenItsThresholds)
{
    RechargeTiers tiers;
    for (int id = 0; int money : {10, 100, 500, 500}) tiers[id++].money = money;
    for (auto [total, progress] :
         {std::pair{-5, 0}, {0, 0}, {10, 70}, {55, 120}, {499, 269}, {500, 370}, {600, 370}})
        EXPECT_EQ(getRechargeProgress(tiers, total), progress) << total;
}

TEST(MetallurgyTable, PricesEachUseByItsRange)
{
    const alchemistXml table(Xml(R"(<metallurgies>
        <times><vip/><vip lv="1" time="20"/><vip lv="1" time="30"/></times>
        <spendgold><metallurgies minTimes="1" maxTimes="5" bindgold="0"/>
            <metallurgies minTimes="6" maxTimes="20" bindgold="2"/>
            <metallurgies minTimes="22" maxTimes="24" bindgold="2000000000"/></spendgold>
        <addmoney><player minLevel="1" maxLevel="29" money="999"/></addmoney></metallurgies>)")
                                 .root());
    // Level 1 is listed twice and the first entry, 20, counts.
    EXPECT_EQ(table.GetTimesByViplv(1), 20);
    EXPECT_EQ(table.GetMaxFreeTimes(), 5);
    EXPECT_EQ(table.GetUseBindGold(4, 8), 12);
    EXPECT_EQ(table.GetUseBindGold(11, 21), 210);
    // This total does not fit into 32 bits, so the sum has to be made in a wider type.
    EXPECT_EQ(table.GetUseBindGold(22, 24), 6'000'000'000);

    player().alchemistValue = 1.5;
    // 999 * 1.5 is 1498.5 and is cut, not rounded. Level 30 lies outside the only range and earns
    // 0.
    EXPECT_EQ(table.GetGoldByPlayerLv(29), 1498);
    EXPECT_EQ(table.GetGoldByPlayerLv(30), 0);
    player().alchemistValue = 1;
}

TEST(PayList, GroupsTheFirstListOfALogin)
{
    proto::payPlat::PayPlat message;
    for (int id = 0; const char* group : {"1", "", "1"})
    {
        proto::payPlat::PayPlatInfo& item = *message.add_payplatlist();
        item.set_id(++id);
        item.set_isspecial(group);
        item.set_tab("tab " + std::to_string(id));
    }
    CReadNetData packet = packetOf(MessageId::PayList, message.SerializeAsString());
    PayDataList list;
    list.parse(packet);
    // Parsing again before clear() adds nothing, or the groups would hold their items twice. Group
    // 1 has items 1 and 3 and the tab of the later one; item 2 goes to group 0.
    list.parse(packet);
    EXPECT_EQ(list.getGroups().at(1).tab, "tab 3");
    EXPECT_THAT(list.getGroups().at(1).items, ElementsAre(Field(&PayData::id, 1), Field(&PayData::id, 3)));

    list.clear();
    list.parse(packet);
    EXPECT_THAT(list.getGroups().at(0).items, ElementsAre(Field(&PayData::id, 2)));
}

// An entry counts when its level is the first attribute, so the one that starts with a name is
// skipped. In the power row vip2 stands too early, before vip1, and its text is not taken.
TEST(VipTables, GoByTheOrderOfTheAttributes)
{
    const Xml prompts(R"(<vipprompt><Vipdescription>
        <Vip level="2"><description line="first" id="3"/></Vip>
        <Vip name="x" level="2"><description line="skipped"/></Vip>
        <Vip level="2"><description line="second"/></Vip></Vipdescription></vipprompt>)");
    EXPECT_THAT(
        readVipLines(prompts.root(), 2),
        ElementsAre(Field(&lineData::linkId, 3), Field(&lineData::text, "second")));

    VipPowerData power;
    power.parse(Xml(R"(<power vip2="early" named="Energy" vip1="e"/>)").root());
    EXPECT_EQ(power.named, "Energy");
    EXPECT_EQ(power.values[0], "e");
    EXPECT_EQ(power.values[1], "");
}
}
