/*
 * Writes small archives, unpacks them into a folder two levels below a temporary root, and
 * compares the files found under that root with those expected. Searching from the root rather
 * than the destination also reveals files that landed too high. The cases cover plain archives,
 * packages with a prefix to cut off, names that point elsewhere, and failures part of the way
 * through.
 */
#include "ui/Updater/UnpackZip.h"

#include "engine/files/Files.h"
#include "sample/http/Zip.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <set>

namespace fs = std::filesystem;

class UnpackZipTest : public testing::Test
{
protected:
    UnpackZipTest() { fs::create_directories(destination); }
    ~UnpackZipTest() override { fs::remove_all(root); }

    // Every file below the root, the archive apart.
    std::set<std::string> files() const
    {
        std::set<std::string> found;
        for (auto& entry : fs::recursive_directory_iterator(root))
            if (!entry.is_directory() && entry.path() != archive)
                found.insert(fs::relative(entry.path(), root));
        return found;
    }

    // Members are initialised in the order they are declared, so the root has to come before the
    // two paths built from it.
    const std::string root = testing::TempDir() + "unpack/";
    const std::string archive = root + "archive.zip", destination = root + "inner/most/";
    UnpackZip zip;
};

TEST_F(UnpackZipTest, WritesFoldersAndFilesAndCountsThem)
{
    // A backslash separates folders too: c\d.txt ends up as c/d.txt.
    writeZip(archive, {{"a/", ""}, {"a/b.png", "picture"}, {"c\\d.txt", "text"}});
    EXPECT_EQ(zip.UnpackZipToDir(destination, archive), eUnzipErrCode::Success);
    EXPECT_EQ(files(), (std::set<std::string>{"inner/most/a/b.png", "inner/most/c/d.txt"}));
    EXPECT_EQ(Files::get().getText(destination + "a/b.png"), "picture");
    EXPECT_EQ(zip.getCurrent(), 4);
    EXPECT_EQ(zip.getTotal(), 4);
}

TEST_F(UnpackZipTest, TakesOnlyThePackagesAssets)
{
    // Entries without the prefix are skipped, and the prefix is cut from the rest: assets/x/y.png
    // is written as x/y.png.
    writeZip(archive, {{"assets/x/y.png", ""}, {"classes.dex", ""}, {"res/z.xml", ""}});
    EXPECT_EQ(zip.UnpackApkToDir(archive, destination, "assets/"), eUnzipErrCode::Success);
    EXPECT_EQ(files(), std::set<std::string>{"inner/most/x/y.png"});
}

TEST_F(UnpackZipTest, PassesOverNamesThatCantBeInside)
{
    // Read with slashes, the third name climbs three levels from a/x and would end in inner/b. The
    // long names exceed the usual Linux limits of 255 bytes for a name and 4096 for a path. Dots
    // within a longer name are no step upwards, so the last entry is kept.
    writeZip(
        archive, {{"../up", ""},
                  {root + "absolute", ""},
                  {"a/x\\..\\..\\..\\b/c", ""},
                  {"\\back", ""},
                  {std::string(300, 'n'), ""},
                  {std::string(5000, 'n'), ""},
                  {"..sound..", ""}});
    EXPECT_EQ(zip.UnpackZipToDir(destination, archive), eUnzipErrCode::Success);
    EXPECT_EQ(files(), std::set<std::string>{"inner/most/..sound.."});
    // files() leaves out folders, so an empty one made on the way needs its own check.
    EXPECT_FALSE(fs::exists(root + "inner/b"));
}

TEST_F(UnpackZipTest, KeepsNoBrokenFile)
{
    EXPECT_EQ(zip.UnpackZipToDir(destination, archive), eUnzipErrCode::NoArchive);

    std::string noise(100000, ' ');
    // Random bytes hardly shrink, so offset 50000 falls inside the data of the second entry and
    // leaves the first one whole.
    for (char& byte : noise) byte = char(lrand48());
    writeZip(archive, {{"sound", "text"}, {"broken", noise}});
    std::fstream(archive, std::ios::in | std::ios::out).seekp(50000).put('x').put('y');
    EXPECT_EQ(zip.UnpackZipToDir(destination, archive), eUnzipErrCode::DamagedArchive);
    EXPECT_EQ(files(), std::set<std::string>{"inner/most/sound"});

    writeZip(archive, {{"full", noise}});
    // Each write to /dev/full fails for lack of space. The link makes the entry's own path lead
    // there, and it has to be gone afterwards as well.
    fs::create_symlink("/dev/full", destination + "full");
    EXPECT_EQ(zip.UnpackZipToDir(destination, archive), eUnzipErrCode::NoSpace);
    EXPECT_EQ(files(), std::set<std::string>{"inner/most/sound"});
}
