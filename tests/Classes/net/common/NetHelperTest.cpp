/*
 * Feeds key tables to NetHelper as raw bytes and reads them back through its index. getNewValue
 * steps the index first and then returns the entry there, while getIncKeyAndInc adds up the
 * entries at even positions and leaves the index alone.
 */
#include "net/common/NetHelper.h"

static std::string tableOf(int count, char first)
{
    std::string body;
    for (int i = 0; i < count; ++i) body += {3, 0, char(first + i)};
    return body;
}

TEST(NetHelper, InstallsWhatTheServerSends)
{
    NetHelper keys;
    std::string table = tableOf(255, 1) + "\x03";   // the last value is cut off
    testing::internal::CaptureStderr();
    keys.setValue(table.data(), 766);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "it not except length 766\nkey table of 255 entries\n");
    EXPECT_EQ(keys.getNewValue(), 2);
    EXPECT_EQ(keys.getIncKeyAndInc(), 128 * 128);   // 1 + 3 + ... + 255
    // The index is 1 here, so 253 steps reach 254, the last entry, and one more wraps to 0.
    for (int i = 2; i < 255; ++i) keys.getNewValue();
    EXPECT_EQ(keys.getIndex(), 254);
    EXPECT_EQ(keys.getNewValue(), 1);
}

TEST(NetHelper, KeepsItsTableWhenTheNewOneCannotBeRead)
{
    NetHelper keys;
    std::string good = tableOf(4, 10);
    keys.setValue(good.data(), good.size());
    // Two good entries stand before an int, and not even these may replace the old table.
    std::string mixed = tableOf(2, 90) + std::string("\x04\0\0\0\x05", 5);
    keys.setValue(mixed.data(), mixed.size());
    keys.setValue(good.data(), 2);
    keys.setValue(nullptr, 0);
    EXPECT_EQ(keys.getNewValue(), 11);
    EXPECT_EQ(keys.getIncKeyAndInc(), 10 + 12);
    for (int i = 0; i < 3; ++i) keys.getNewValue();
    EXPECT_EQ(keys.getIndex(), 0);
}
