#include "engine/files/Files.h"
#include "engine/files/Scrambler.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

namespace
{
class FilesTest : public testing::Test
{
protected:
    FilesTest()
    {
        files.setStorageRoot(folder + "/storage");
        files.setAssetsFolder(folder + "/assets");
    }
    ~FilesTest() override { std::filesystem::remove_all(folder); }

    void write(const std::string& name, const std::string& content)
    {
        std::filesystem::create_directories(std::filesystem::path(folder + "/" + name).parent_path());
        std::ofstream(folder + "/" + name, std::ios::binary) << content;
    }

    const std::string folder = std::filesystem::absolute("files-" + std::to_string(getpid()));
    Files files;
};
}

TEST_F(FilesTest, NamesLeadToTheStorageThenTheAssets)
{
    write("storage/both", "storage");
    write("assets/both", "asset");
    write("assets/sub/#1.txt", "asset");

    EXPECT_EQ(files.getText("both"), "storage");
    EXPECT_EQ(files.getText("/@both"), "asset");
    EXPECT_EQ(files.getText("sub/#1.txt"), "asset");
    EXPECT_EQ(files.getText(folder + "/assets/both"), "asset");
    EXPECT_FALSE(files.exists("/both"));
    EXPECT_FALSE(files.exists("sub"));   // a folder

    for (std::string name : {"both", "/@both", "sub/#1.txt"})
        EXPECT_EQ(files.getText(files.fullPathForFilename(name)), files.getText(name));
    for (std::string name : {"sub/none.xml", "/@none", "/none", "sub", ""})
        EXPECT_EQ(files.fullPathForFilename(name), name);
}

TEST_F(FilesTest, MissingAndEmptyFilesHaveNoBytes)
{
    write("assets/empty", "");
    unsigned long size = 7;
    EXPECT_EQ(files.getFileData("none", "rb", &size), nullptr);
    EXPECT_EQ(size, 0u);
    EXPECT_EQ(files.getFileData("", "rb", &size), nullptr);
    std::unique_ptr<unsigned char[]> data(files.getFileData("empty", "rb", &size));
    EXPECT_EQ(size, 0u);
}

TEST_F(FilesTest, MarkedFilesAreUnscrambled)
{
    const std::string marker = "EncodeFileVersion1.0", content("line\n\0x", 7);
    std::string scrambled = content;
    EncodeData(scrambled.data(), scrambled.size());
    write("storage/a", marker + scrambled);
    write("assets/b", marker);
    write("assets/c", marker.substr(0, 19));
    EXPECT_EQ(files.getText("a"), content);
    EXPECT_EQ(files.getText("b"), "");
    EXPECT_EQ(files.getText("c"), marker.substr(0, 19));
}

TEST_F(FilesTest, TheStorageRootBecomesAWholePath)
{
    Files fresh;
    EXPECT_EQ(fresh.getWritablePath(), "");
    fresh.setStorageRoot("/data/");
    EXPECT_EQ(fresh.getWritablePath(), "/data//");
    EXPECT_EQ(fresh.getSystemWritablePath(), "/data//");
    fresh.setStorageRoot("../data");
    EXPECT_EQ(fresh.getSystemWritablePath(), std::filesystem::current_path().string() + "/../data/");
    fresh.setStorageRoot("");
    EXPECT_EQ(fresh.getSystemWritablePath(), "/");
}
