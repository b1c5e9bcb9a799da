/*
 * Checks that an open mine tip takes in news of its own mine, 7, and ignores mine 8. The width
 * serves as the sign, since a long army name widens it.
 */
#include "ui/Mining/MineTip.h"

#include "common/Notices.h"
#include "proto/NMineProto.pb.h"
#include "tests/Packets.h"
#include "tests/TownStage.h"

using MineTipTest = TownStage;

TEST_F(MineTipTest, TakesOnlyTheDetailsOfItsOwnMine)
{
    MineTip* tip = put(scene, MineTip::create({.id = 7, .ownerId = 3, .nickName = "Bao", .oreLevel = 2}, {}));
    auto tell = [](int mineId, const char* army) {
        proto::nMine::NMine mine;
        mine.set_id(mineId);
        mine.set_armyname(army);
        // The partial form skips protobuf's check for required fields, as few are set here.
        receive(UiNotice::MineAdded, mine.SerializePartialAsString());
    };
    const float narrow = tip->getContentSize().width;
    tell(8, "The Company of the Very Long Name");
    EXPECT_EQ(tip->getContentSize().width, narrow);
    tell(7, "The Company of the Very Long Name");
    EXPECT_GT(tip->getContentSize().width, narrow);
}
