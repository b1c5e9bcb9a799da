/*
 * Reads typed values from a byte buffer and checks that a failed read changes neither the caller's
 * variable nor, on a wrong type, the position. Each value starts with a byte for its type,
 * followed by its bytes with the high one first; a string has a two-byte length before its
 * characters.
 */
#include "net/common/DecoderStandard.h"

// Takes the length from the literal, so zero bytes inside it are kept.
static std::string operator""_bytes(const char* text, size_t size)
{
    return {text, size};
}

TEST(DecoderStandard, ReadsValuesInOrder)
{
    // In order: int -2, string "hi", char 7, short -32768 and double -1.0.
    const std::string body =
        "\x04\xff\xff\xff\xfe\x00\x00\x02hi\x02\x07\x03\x80\x00\x06\xbf\xf0\0\0\0\0\0\0"_bytes;
    CDecoderStandard stream;
    stream.initWithString(body);
    int number = 0;
    std::string text;
    char byte = 0;
    short small = 0;
    double real = 0;
    testing::internal::CaptureStderr();
    EXPECT_FALSE(stream.read(text));   // an int stands here, and still does afterwards
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "readString false\n");
    EXPECT_TRUE(
        stream.read(number) && stream.read(text) && stream.read(byte) && stream.read(small) &&
        stream.read(real));
    EXPECT_EQ(number, -2);
    EXPECT_EQ(text, "hi");
    EXPECT_EQ(byte, 7);
    EXPECT_EQ(small, -32768);
    EXPECT_EQ(real, -1.0);
    EXPECT_EQ(stream.getCurType(), DataType::Null);
}

// Each body ends too early. It is copied to the heap in its exact size, so that reading on is seen.
TEST(DecoderStandard, StopsAtTheEndOfTheBody)
{
    // Among them are a type without a value, an int with three of its four bytes, a string that
    // announces 3 characters but has 2, and one that announces 65535 and has 1.
    const std::string bodies[] = {
        "",         "\x02",       "\x03\x01"_bytes,   "\x04\0\0\0"_bytes,  "\x06\0\0\0\0\0\0\0"_bytes,
        "\0"_bytes, "\0\0"_bytes, "\0\0\x03hi"_bytes, "\0\xff\xff!"_bytes,
    };
    for (const std::string& body : bodies)
    {
        std::unique_ptr<char[]> data(new char[body.size()]);
        std::copy(body.begin(), body.end(), data.get());
        CDecoderStandard stream;
        stream.initData(data.get(), body.size());
        int number = 11;
        std::string text = "kept";
        char byte = 12;
        short small = 13;
        double real = 14;
        // Every read fails, so the chain tries all five types, including the one that the body
        // begins with.
        EXPECT_FALSE(
            stream.read(number) || stream.read(text) || stream.read(byte) || stream.read(small) ||
            stream.read(real));
        EXPECT_EQ(stream.getDataSize(), 0);
        EXPECT_TRUE(number == 11 && text == "kept" && byte == 12 && small == 13 && real == 14);
    }
}
