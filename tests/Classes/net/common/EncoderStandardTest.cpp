/*
 * Checks the bytes that CEncoderStandard appends for a series of writes. Every value starts with a
 * type byte, strings and runs add a two-byte length, and getAsString returns the whole stream.
 */
#include "net/common/EncoderStandard.h"

#include "tests/Hex.h"

TEST(EncoderStandard, WritesEveryTypeAsTheServerReadsIt)
{
    CMixArray run;
    run.write(char(5));

    CEncoderStandard stream;
    stream.write(std::string());
    stream.write(std::string("\xe4\xb8\xad"), Gbk, Utf8);
    // 258 is 0x0102, so the expected 01 02 shows that the high byte goes first.
    stream.write(short(258));
    stream.write(-1);
    stream.write(1.0f);
    stream.write(1.0);
    stream.write(run);
    EXPECT_EQ(
        hex(stream.getAsString()), "00 00 00 "
                                   "00 00 03 e4 b8 ad "
                                   "03 01 02 "
                                   "04 ff ff ff ff "
                                   "05 3f 80 00 00 "
                                   "06 3f f0 00 00 00 00 00 00 "
                                   "08 00 02 02 05");
}

TEST(EncoderStandard, GrowsWithItsContent)
{
    CEncoderStandard stream;
    stream.write(7);
    for (char letter : {'a', 'b', 'c'}) stream.write(std::string(1000, letter));
    const std::string& bytes = stream.getAsString();
    ASSERT_EQ(bytes.size(), 5 + 3 * 1003u);
    EXPECT_EQ(hex(bytes.substr(0, 9)), "04 00 00 00 07 00 03 e8 61");
    // Skips the number, two whole strings and the type and length bytes of the third.
    EXPECT_EQ(bytes.substr(5 + 2 * 1003 + 3), std::string(1000, 'c'));
}
