/*
 * Sends the mall's offers as packets and checks the pages and lookups that a Mall builds from
 * them. A second list must leave nothing of the first behind.
 */
#include "ui/Mall/Mall.h"

#include "common/Notices.h"
#include "net/MessageIds.h"
#include "proto/MallProto.pb.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

namespace
{
void list(const std::vector<MallData>& offers)
{
    proto::mall::Mall message;
    for (const MallData& offer : offers)
    {
        proto::mall::MallInfo& info = *message.add_malllist();
        info.set_mallid(offer.mallId);
        info.set_itemid(offer.itemId);
        info.set_malltype(offer.mallType);
        info.set_selltype(offer.sellType);
        info.set_hot(1);
        info.set_showflag(offer.showFlag);
        info.set_times(offer.mallId * 10);
    }
    receive(UiNotice::Mall, message.SerializeAsString());
}

MallData offer(int mallId, int itemId, int mallType, int sellType, int showFlag = 0)
{
    return {
        .mallId = mallId,
        .itemId = itemId,
        .mallType = mallType,
        .sellType = sellType,
        .showFlag = showFlag,
        .name = ""};
}

TEST(Mall, EachListIsSortedIntoPagesAndReplacesTheLast)
{
    Mall mall;
    list(
        {offer(9, 100, 1, 1, 1), offer(8, 200, 1, 1), offer(7, 200, 2, 1), offer(6, 300, 1, 2),
         offer(5, 400, 1, 1)});
    // Offer 9 has its show flag set and is on neither page, though getItemId still finds it. The
    // prop page takes offers with mall type 1 and sell type 1, which are 8 and 5.
    EXPECT_THAT(mall.getMallPropVec(), testing::ElementsAre(8, 5));
    EXPECT_THAT(mall.getMallRankVec(), testing::ElementsAre(8, 7, 6));
    EXPECT_EQ(mall.getItemId(9), 100);
    // Offers 8 and 7 both sell item 200. The lookup by item gives the first, 8, but the number is
    // 70, the times of offer 7.
    EXPECT_EQ(mall.getMallDataByItemId(200)->mallId, 8);
    EXPECT_EQ(mall.getMallDataNum(200), 70);

    list({offer(1, 100, 1, 1)});
    EXPECT_FALSE(mall.getMallData(8));
    EXPECT_EQ(mall.getMallIdByItemid(100), 1);
    EXPECT_THAT(mall.getMallRankVec(), testing::ElementsAre(1));
}
}
