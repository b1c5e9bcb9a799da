/*
 * Checks that hits, attacks and walks end up in the same records whether they arrive as a row of
 * typed values or as protobuf messages. The typed form goes through a decoder, and a JSON text at
 * its end supplies what the row lacks, such as the attacker. Numbers that do not fit are tamed
 * instead of being passed on.
 */
#include "game/records/SyncRecords.h"

#include "proto/NewFightProto.pb.h"
#include "sample/server/Values.h"

#include <gmock/gmock.h>

namespace
{
template <class Record>
Record parsed(const std::string& values)
{
    CDecoderStandard body;
    body.initWithString(values);
    Record record;
    record.parser(body);
    return record;
}

// Builds one hit on fighter 7 and leaves open the two parts that the tests vary: the death mark
// and the JSON text.
HurtSynch typedHit(int isDead, const std::string& more)
{
    return parsed<HurtSynch>(typed(7, 2, 100, 200, 6, 18, 55, isDead, 130, 200, 4, 945, more));
}
}

TEST(SyncRecords, TypedHitsNameTheirAttackerInJson)
{
    const HurtSynch hits = typedHit(1, R"({"hurtTime":260.5,"bufferId":9,"flagId":123,"skillId":10101})");
    ASSERT_EQ(hits.syncDatas.size(), 1u);
    const HurtSyncData& hit = hits.syncDatas[0];
    // The flagId 123 is split into id 12 and type 3, its last digit. The victim's type is sent as
    // 2 and stored as 1.
    EXPECT_EQ(std::tie(hits.attackerId, hits.attackerType, hits.skillId), std::tuple(12, 3, 10101));
    EXPECT_EQ(std::tie(hit.attackerId, hit.attackerType, hit.skillId), std::tuple(12, 3, 10101));
    EXPECT_EQ(std::tie(hit.hurterId, hit.hurterType, hit.hurtValue, hit.remainHp), std::tuple(7, 1, 55, 945));
    EXPECT_EQ(
        std::tie(hit.hurtTime, hit.buffId, hit.targetX, hit.isDead), std::tuple(260.5f, 9, 130.f, true));

    // Missing, broken or wrongly typed JSON costs just the attacker; the values before it are
    // still read. A death mark of 2 means alive.
    for (const char* more : {"", "{broken", R"({"flagId":0})", R"({"flagId":[1],"hurtTime":{}})"})
    {
        const HurtSyncData plain = typedHit(2, more).syncDatas.at(0);
        EXPECT_EQ(std::tie(plain.attackerId, plain.flyHeight, plain.isDead), std::tuple(0, 200.f, false))
            << more;
    }
}

TEST(SyncRecords, EachHitOfAMessageCarriesItsAttack)
{
    proto::newFight::HurtSync message;
    message.set_attackerid(5);
    message.set_skillid(10102);
    message.add_syncdatas()->set_remianhp(70);
    message.add_syncdatas()->mutable_param()->set_flyheight(120);
    HurtSynch hits;
    hits.parser(message);
    ASSERT_EQ(hits.syncDatas.size(), 2u);
    EXPECT_EQ(std::tie(hits.syncDatas[0].remainHp, hits.syncDatas[0].flyHeight), std::tuple(70, 0.f));
    // Attacker and skill are sent once per message and copied into its hits, so that a hit can be
    // handled alone.
    EXPECT_EQ(std::tie(hits.syncDatas[1].attackerId, hits.syncDatas[1].skillId), std::tuple(5, 10102));
}

TEST(SyncRecords, ATypedAttackBecomesAStop)
{
    const auto attack = parsed<AttackSynch>(typed(8, 1, 10101, 2, 6, 300, 140, 900.0));
    EXPECT_EQ(std::tie(attack.attackerType, attack.endTime, attack.castSuccess), std::tuple(0, 900.0, true));
    SynchTargetMove stop;
    stop.copyData(&attack);
    // The stop starts and ends where the attack took place, at 300, 140.
    EXPECT_EQ(
        std::tie(stop.moverId, stop.startX, stop.endY, stop.direction, stop.stop),
        std::tuple(8, 300, 140, 6, 1));
}

TEST(SyncRecords, PlacesOfAWalkFitSixteenBits)
{
    proto::newFight::WalkSync message;
    message.set_startx(100.9f);
    message.set_starty(1e20f);
    message.set_endx(NAN);
    SynchTargetMove walk;
    walk.parser(message);
    // Fractions are cut off, too large values stop at the 16-bit maximum, and NaN becomes 0.
    EXPECT_EQ(std::tie(walk.startX, walk.startY, walk.endX), std::tuple(100, 32767, 0));
}
