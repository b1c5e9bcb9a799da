/*
 * Parses hand-written protobuf bytes into message types looked up by name and compares their text
 * form with the expected fields. This pins the field numbers, types and names of the schema
 * without using the generated classes directly.
 */
#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>
#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>

#include <regex>

using namespace std::string_literals;

// Messages are found by name, so this also fails when one that no code uses isn't in the library.
TEST(Schema, ReadsWhatTheServerSends)
{
    struct
    {
        const char* message;
        // A field starts with its number times 8 plus its wire type: e8 01 is 232, field 29 as a
        // varint, and ea 01 is the same field packed, so both spellings must be read. The s suffix
        // keeps the zero bytes. An enum value that the schema doesn't know is kept as an unknown
        // field and printed by number, as in 2: 5.
        std::string body;
        const char* content;
    } const cases[] = {
        {"proto.getInviteInfoProto.InviteInfo", "\x0a\x01\x41\x10\x02"s, "code: \"A\" rewardStatus: 2"},
        {"proto.getplayerbase.GetPlayerBase", "\x0a\x03\x12\x01\x41\x20\x07"s,
         "playerBase { nickName: \"A\" } lastLoginId: 7"},
        {"proto.playerbase.PlayerBase", "\x70\x80\x80\x80\x80\x10"s, "experience: 4294967296"},
        {"proto.playerbase.PlayerBase", "\xe8\x01\x05\xe8\x01\x06"s, "bodyIdList: 5 bodyIdList: 6"},
        {"proto.playerbase.PlayerBase", "\xea\x01\x02\x05\x06"s, "bodyIdList: 5 bodyIdList: 6"},
        {"proto.InitBattle.InitBattle", "\x2a\x05\x42\x03\xa0\x02\x03"s,
         "battlePlayerList { skillList { level: 3 } }"},
        {"proto.newFight.HurtSyncData", "\x08\xac\x02\x10\x04\x1d\x00\x00\xc0\x3f\x38\x01"s,
         "hurterId: 300 hurterType: Tower hurtPosX: 1.5 isDead: true"},
        {"proto.newFight.SkillEffectParam", "\x09\x00\x00\x00\x00\x00\x00\x00\x40\x18\x03"s,
         "starttime: 2 zorder: -2"},
        {"proto.newFight.WalkSync", "\x08\x07\x10\x05"s, "walkerId: 7 2: 5"},   // no actor has type 5
    };
    for (const auto& [name, body, content] : cases)
    {
        SCOPED_TRACE(name);
        auto type = google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName(name);
        ASSERT_TRUE(type);
        // New hands over ownership, so the pointer has to be wrapped.
        std::unique_ptr<google::protobuf::Message> message(
            google::protobuf::MessageFactory::generated_factory()->GetPrototype(type)->New());
        EXPECT_TRUE(message->ParseFromString(body));
        std::string text;
        ASSERT_TRUE(google::protobuf::TextFormat::PrintToString(*message, &text));
        // The printer breaks and indents lines. Every run of white space becomes one blank, also
        // the line break at the end, hence the blank added to the expected content.
        EXPECT_EQ(std::regex_replace(text, std::regex("\\s+"), " "), content + " "s);
    }
}
