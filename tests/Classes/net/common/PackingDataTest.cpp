/*
 * Compares the frames that CPackingData builds with known bytes. A frame holds the length of what
 * follows, a flag for scrambling, the index of the key, a two-byte head and the body. Scrambled
 * frames draw their key from the NetHelper singleton, so the second test depends on how many keys
 * were taken before each frame.
 */
#include "net/common/PackingData.h"

#include "net/common/NetHelper.h"
#include "tests/Hex.h"

static std::string bytesOf(const CPackingData& frame)
{
    // The size is passed along because frames contain zero bytes, at which a plain C string would
    // end.
    return {frame.data(), frame.getDataSize()};
}

static std::string packed(int id, const std::string& body, bool scramble, bool protobuf)
{
    CPackingData frame;
    frame.MakeAllOnce(id, body, scramble, protobuf);
    return bytesOf(frame);
}

TEST(PackingData, BuildsPlainFrames)
{
    CPackingData ping;
    ping.MakeAllOnce(7, nullptr, false, false);
    EXPECT_EQ(hex(bytesOf(ping)), "00 04 00 00 00 07");
    // 564 is 0x234, and the protobuf flag sets the top bit, which gives 82 34. The id has eleven
    // bits, so 2049 in the next line comes out as 1.
    EXPECT_EQ(hex(packed(564, "abc", false, true)), "00 07 00 00 82 34 61 62 63");
    EXPECT_EQ(hex(packed(2049, "", false, false)), "00 04 00 00 00 01");

    CPackingData refusal;
    refusal.MakeEncode(false);
    // The error goes into the four bits above the id: -1 fills them, and 0x7800 with 101 makes 78
    // 65.
    refusal.MakeHead(101, false, -1);
    refusal.MakeHead(7, false, 0);   // made already
    EXPECT_EQ(refusal.getDataSize(), 0);
    refusal.MakeBody("");
    refusal.MakeEnd();
    EXPECT_EQ(hex(bytesOf(refusal)), "00 04 00 00 78 65");
}

// The frames were worked out by a script of its own for a table whose entry i is (i * 259 + 7) modulo 65536.
TEST(PackingData, ScramblesWithTheNextKey)
{
    std::string table;
    for (int i = 0; i < 256; ++i) table += {3, char((i * 259 + 7) >> 8), char(i * 259 + 7)};
    // The singleton may come with any index, so it is stepped round to 0 and the first frame takes
    // key 1.
    NetHelper* keys = NetHelper::getInstance();
    keys->setValue(table.data(), table.size());
    while (keys->getIndex() != 0) keys->getNewValue();

    EXPECT_EQ(hex(packed(3, std::string("\x04\0\0\0*", 5), true, false)), "00 09 01 01 d8 df c6 c3 c4 c0 e0");

    // What is not sent takes no key.
    CPackingData refused;
    refused.MakeAllOnce(300, "lost", true, false);
    keys->putBackKey(refused.data(), refused.getDataSize());
    const std::string ping = packed(7, "", false, false);
    // A plain frame has taken no key, so handing it back must not move the index a second time.
    keys->putBackKey(ping.data(), ping.size());
    testing::internal::CaptureStderr();
    const std::string tooLong = packed(75, std::string(4089, 'x'), true, false);
    EXPECT_NE(
        testing::internal::GetCapturedStderr().find("message 75 is not sent: its body of 4089 bytes"),
        std::string::npos);
    EXPECT_EQ(tooLong, "");
    keys->putBackKey(tooLong.data(), tooLong.size());

    // Key 2 is used here, although a refused frame and one that was too long came in between.
    EXPECT_EQ(hex(packed(564, "\x08\x01", true, true)), "00 06 01 02 5d 89 cd dd");
    EXPECT_EQ(packed(75, std::string(4088, 'x'), true, false).size(), 4094u);
    // Key 3 went to the longest body allowed, 4088 bytes. These 252 frames use up keys 4 to 255,
    // and the next one starts again at 0.
    for (int i = 4; i < 256; ++i) packed(5, "", true, false);
    EXPECT_EQ(hex(packed(5, "", true, false)), "00 04 01 00 c1 c0");
}
