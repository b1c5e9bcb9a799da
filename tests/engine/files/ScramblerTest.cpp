#include "engine/files/Scrambler.h"

#include <cstdio>
#include <filesystem>
#include <fstream>

#include "tests/Hex.h"

// The expected bytes come from a script of its own.
TEST(Scrambler, TurnsBytesIntoKnownOnesAndBack)
{
    struct
    {
        std::string plain;
        const char* key;
        int offset;
        const char* scrambled;
    } cases[] = {
        {"The quick brown fox jumps over the lazy dog", "tqhp", 0x1281,
         "c9 df da 04 d0 d0 da c5 c6 0f d1 de c6 da d9 70 cb c6 c7 74 cb c0 d6 c8 ce 7f d4 ca 3c cd 7b cc 3d "
         "3c 7f 38 20 cd 2a 68 21 3e 3c"},
        {"The quick brown fox jumps over the lazy dog", "TundraHarborVixelQu", 0,
         "b1 7d 7a b6 70 60 5c 7c 66 ba 76 7a 42 66 69 c3 77 42 7e f6 6e 7f 7c 6c 7d e0 7b 6e 8c 75 c5 4c 80 "
         "8d d6 82 a3 6f b0 cb 93 8f 80"},
        {"A", "tqhp", 257, "8a"},
        {std::string(3, '\0'), "", 0, "03 02 01"},
    };
    for (auto& [plain, key, offset, scrambled] : cases)
    {
        std::string data = plain;
        EXPECT_EQ(EncodeDataWithKeyWithOffset(data.data(), data.size(), key, offset), 1);
        EXPECT_EQ(hex(data), scrambled);
        EXPECT_EQ(
            UnEncodeDataWithKeyWithOffsetWithIndex(data.data(), data.size(), key, offset - 300, 300), 1);
        EXPECT_EQ(data, plain);
    }
    char byte = 'A';
    EXPECT_EQ(EncodeDataWithKeyWithOffset(nullptr, 1, "k", 0), 0);
    EXPECT_EQ(EncodeDataWithKeyWithOffset(&byte, 0, "k", 0), 0);
    EXPECT_EQ(UnEncodeDataWithKeyWithOffset(&byte, 1, nullptr, 0), 0);
    EXPECT_EQ(byte, 'A');
}

TEST(Scrambler, ScramblesAFileOnceAndReadsIt)
{
    const std::string path = testing::TempDir() + "scrambled";
    auto onDisk = [&] {
        std::ifstream file(path, std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    };
    auto read = [&] {
        char* content = nullptr;
        int length = UnEncodeFile(path.c_str(), &content);
        std::unique_ptr<char[]> owner(content);
        return std::string(content, length);
    };
    std::ofstream(path) << "<a/>";
    EXPECT_EQ(read(), "<a/>");
    EXPECT_TRUE(EncodeFile(path.c_str()));
    EXPECT_EQ(onDisk(), "EncodeFileVersion1.0\x8e\x8b\xc5\xc1");
    EXPECT_FALSE(EncodeFile(path.c_str()));
    EXPECT_EQ(read(), "<a/>");

    std::ofstream(path) << "EncodeFileVersion1.0";
    EXPECT_EQ(read(), "");
    std::filesystem::remove(path);
    EXPECT_FALSE(EncodeFile(path.c_str()));
}
