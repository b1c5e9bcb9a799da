/*
 * Gives whole frames to CReadNetData and checks the id, error and body it takes out of them.
 * Scrambled frames name the index of their key, so the table has to be in the NetHelper singleton
 * before they are read.
 */
#include "net/common/ReadNetData.h"

#include "net/common/NetHelper.h"

static CReadNetData reading(const std::string& frame)
{
    CReadNetData packet;
    packet.readData(frame.data(), {});
    return packet;
}

// The scrambled frames were worked out by a script of its own for a table whose entry i is (i * 259 + 7)
// modulo 65536.
TEST(ReadNetData, TakesFramesApart)
{
    std::string table;
    for (int i = 0; i < 256; ++i) table += {3, char((i * 259 + 7) >> 8), char(i * 259 + 7)};
    NetHelper::getInstance()->setValue(table.data(), table.size());

    // The frames are given with their lengths because they contain zero bytes. In the head 18 65
    // the low eleven bits are 101 and the error bits are 3, reported as 101 * 100 + 3 = 10103. The
    // top bit in 82 34 belongs to no error.
    struct
    {
        std::string frame;
        int id;
        unsigned error;
        std::string body;
    } cases[] = {
        {{"\x00\x04\x00\x00\x00\x65", 6}, 101, 0, ""},
        {{"\x00\x06\x00\x00\x18\x65hi", 8}, 101, 10103, "hi"},
        {{"\x00\x06\x00\x00\x82\x34hi", 8}, 564, 0, "hi"},
        {{"\x00\x09\x01\xc8\xb7\x06\x19\x05\x07\x01\x1a", 11}, 101, 10103, "hello"},
        {{"\x00\x04\x01\xff\xcf\x01", 6}, 200, 0, ""},
    };
    for (auto& [frame, id, error, body] : cases)
    {
        CReadNetData packet = reading(frame);
        EXPECT_TRUE(packet.isReadSuccess());
        EXPECT_EQ(packet.getHead(), id);
        EXPECT_EQ(packet.getErrCode(), error);
        EXPECT_EQ(packet.getBody(), body);
    }
    // A length of 3 has no room for the four bytes of flag, key index and head.
    EXPECT_FALSE(reading({"\x00\x03\x00\x00\x00", 5}).isReadSuccess());
    CReadNetData nothing;
    nothing.readData(nullptr, {});
    EXPECT_FALSE(nothing.isReadSuccess());
}
