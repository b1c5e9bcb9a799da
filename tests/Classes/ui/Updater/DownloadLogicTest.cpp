/*
 * Runs the updater against a small local web server and a folder on the disk, and reduces each
 * start of the program to a short report such as "game 3" or "no connection". The fixture serves a
 * list of clients, a list of packs and the packs themselves; start() creates the updater, passes
 * its phases on and waits for a final callback or the finished state. Files in the folder last
 * from one start to the next, so a test can break something, start, mend it and start again.
 */
#include "ui/Updater/DownloadLogic.h"

#include "app/tour/Damage.h"
#include "common/text/Format.h"
#include "engine/files/Settings.h"
#include "sample/http/HttpServer.h"
#include "sample/http/Zip.h"
#include "tests/Assets.h"
#include "tests/Java.h"

#include <gmock/gmock.h>

#include <chrono>
#include <thread>

namespace fs = std::filesystem;

namespace
{
// Empty means that syncing succeeds. A test that sets it must empty it again before the locals it
// refers to are gone.
std::function<int()> onSync;
}

// Takes the place of the system's, so that a test sees when files are brought to the disk.
extern "C" int syncfs(int) noexcept
{
    return onSync ? onSync() : 0;
}

// A client with the resources 1 on a server that has 2 and 3.
class DownloadLogicTest : public WithJava, protected IDownloadListener
{
protected:
    // The folder and the client's package must be there before the first start, since the updater
    // unpacks version 1 from the package and brings it up to date with the packs.
    DownloadLogicTest()
    {
        fs::remove_all(folder);
        fs::create_directories(folder);
        Files::get().setStorageRoot(folder);
        assets.write("config.txt", "zip=\"true\" ver=\"1\"");
        writeZip(folder + ".apk", {{"assets/old", "1"}, {"assets/picture", "1"}});
        setApkPath(folder + ".apk");
        setSharedFolder(folder + "/sdcard-");
        // No earlier client is known, so the next start treats this one as newly installed and
        // unpacks its resources.
        Settings::get().setText("PREV_CODE_VER", "");

        setPack("2", {{"picture", "2"}, {"removeRes.xml", removal("old")}, {"noise", noise()}});
        setPack("3", {{"picture", "3"}, {"old", "3"}});
        connect();
    }
    ~DownloadLogicTest() override
    {
        fs::remove_all(folder);
        // The package lies beside the folder and not in it, so removing the folder does not take
        // it along.
        fs::remove(folder + ".apk");
    }

    // Also used to mend things after a fault: it sets the address and both lists anew, but leaves
    // the packs as they are.
    void connect()
    {
        setenv("CLIENT_ACCOUNT_CENTRE", server.address().c_str(), true);
        const std::string url = server.address() + "/packs/";
        setClients("");
        // The first row stands apart from the steps after it. Nothing serves its all.zip, and an
        // update from 1 to 3 still succeeds by way of 2.zip and 3.zip.
        setPacks(
            "<Pack ver='3' fileName='all.zip'/><Pack ver='1'/><Pack ver='2' url='" + url +
            "' fileName='2.zip'/><Pack ver='3' url='" + url + "' fileName='3.zip'/>");
    }
    void setClients(const std::string& rows) { setList("code", rows); }
    void setPacks(const std::string& rows) { setList("res", rows); }
    void setList(const std::string& kind, const std::string& rows)
    {
        // A request with another version than the client's 1.0.0 is answered with 400, so each
        // start also checks what the updater sends.
        server.on("/front/mobile/" + kind + "-version.action", [=](const HttpServer::Fields& fields) {
            return HttpServer::Reply{
                "<VelmarSoft>" + rows + "</VelmarSoft>", fields.at("ver") == "1.0.0" ? 200 : 400};
        });
    }
    // The zip is written to a file first and read back, because the server and the tests need its
    // bytes. They are kept in packs, where tests compare sizes or damage a copy.
    void setPack(const std::string& version, const std::vector<std::pair<std::string, std::string>>& entries)
    {
        const std::string file = folder + "/served";
        writeZip(file, entries);
        setPack(version, Files::get().getText(file));
        fs::remove(file);
    }
    void setPack(const std::string& version, const std::string& bytes)
    {
        packs[version] = bytes;
        server.on("/packs/" + version + ".zip", [=](const HttpServer::Fields&) {
            return HttpServer::Reply{bytes};
        });
    }
    static std::string removal(const std::string& path)
    {
        return "<VelmarSoft><RemoveRes filePathName='" + path + "'/></VelmarSoft>";
    }
    // Random bytes hardly compress, so pack 2 stays near 200000 bytes and a cut after 100000 falls
    // in the middle of it.
    static std::string noise()
    {
        std::string bytes(200000, ' ');
        for (char& byte : bytes) byte = char(lrand48());
        return bytes;
    }

    // One start of the program: what the updater reports until it ends.
    std::string start(const std::function<bool(DownloadLogic&)>& leaves = [](auto&) { return false; })
    {
        report.clear();
        ended = false;
        DownloadLogic logic;
        // The callbacks ask the updater for details through this pointer, which is valid only
        // while start() runs.
        updater = &logic;
        logic.setListener(this);
        // When this fails, the listener has already been told why, and nothing may be run.
        if (!logic.initFilePath(1000)) return report;
        logic.run();
        // At one millisecond or more a turn, this gives up after 100 seconds at the earliest. The
        // report is then empty, which no test takes for a proper end.
        for (int left = 100'000; left > 0 && !ended && !leaves(logic); --left)
        {
            // The callback only sets a flag, and the next phase is begun here, outside the
            // callback. The exchange clears the flag in the same step, so a phase is not begun
            // twice for one call.
            if (phaseIsDue.exchange(false)) logic.autoDownload();
            if (logic.getDownloadStatus() == eDownloadStatus::Finished)
                return report + "game " + logic.getResPackVerison();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return report;
    }
    std::string textOf(const std::string& name) { return Files::get().getText(folder + "/" + name); }

    void end(const std::string& what)
    {
        // The text must be written before the flag is set, because start() may read it from
        // another thread as soon as it sees the flag.
        report = what;
        ended = true;
    }
    void onDownloadSuccessed() override {}
    void onStartScheduleUpdate() override { phaseIsDue = true; }
    void onShowWarning() override { end(formatText("needs %d MB", updater->getCurrDownloadFileSize())); }
    void onShowUnzipFailed(eUnzipErrCode code) override { end(formatText("zip %d", int(code))); }
    void onShowConnectFailed(CURLcode code) override { end("no connection"); }
    void onShowConnectUnusual(int response, int) override { end(formatText("status %d", response)); }
    // The folder's part is cut off, so the expected text does not depend on where the tests keep
    // their files.
    void onReInstallApk() override { end("client " + updater->getInstallPath().substr(folder.size())); }
    void refreshVersionLabel() override {}
    void onShowFailedTips(eTipsType type) override { end(formatText("tip %d", int(type))); }
    void onShowVerisonError(std::string version) override { end("unknown version " + version); }

    const std::string folder = testing::TempDir() + "updater";
    Assets assets;
    HttpServer server;
    std::map<std::string, std::string> packs;
    DownloadLogic* updater = nullptr;
    std::string report;
    std::atomic<bool> phaseIsDue = false, ended = false;
};

TEST_F(DownloadLogicTest, BringsTheResourcesUpToDate)
{
    EXPECT_EQ(start(), "game 3");
    EXPECT_EQ(textOf("picture"), "3");
    EXPECT_EQ(textOf("old"), "3");   // the second pack removed it, and the third brought it back
    EXPECT_FALSE(fs::exists(folder + "/3.zip"));
    // The pack is no longer served, so the second start can succeed only if it sees that 3 is
    // already installed.
    server.on("/packs/3.zip", nullptr);
    EXPECT_EQ(start(), "game 3");
}

// What goes wrong in one start is said or passed over, and mended by the next.
TEST_F(DownloadLogicTest, ComesThroughFaults)
{
    // The cause is set before the first start, whose report is compared. The end runs before the
    // second start, which must reach version 3 whatever the first one left on the disk.
    struct Fault
    {
        const char* name;
        std::function<void()> cause;
        std::string report;
        std::function<void()> end = [] {};
    };
    std::string damaged = packs["2"];
    // One flipped bit in the middle lies within the noise. The archive can still be read, but the
    // checksum of that entry no longer fits.
    damaged[damaged.size() / 2] ^= 1;
    auto other = std::make_unique<HttpServer>();
    // These are the files the updater writes for a begun pack, a list and the record. A link to
    // /dev/full in their place can be opened, but writing to it fails as on a full disk; a
    // directory there can't be opened for writing at all.
    const std::string full = folder + "/2.zip.tmp", list = folder + "/apkres.xml";
    const std::string record = folder + "/resPack.save.new";
    const std::string portal = "<html><body>Welcome to the hotel</body></html>";
    // Offers pack 2 as the last step, from any address, while the lists still come from the usual
    // server.
    auto offerPack2 = [&](const std::string& address) {
        setPacks("<Pack ver='0'/><Pack ver='1'/><Pack ver='2' fileName='2.zip' url='" + address + "/'/>");
    };
    // A second server holds the pack, so that it can change or vanish while the lists stay in
    // reach. One of the cases destroys it, and no case after that may use it.
    auto offerElsewhere = [&] {
        other->cutAfter = 100000;
        other->on("/2.zip", [&](auto&) { return HttpServer::Reply{packs["2"]}; });
        offerPack2(other->address());
    };
    const Fault faults[] = {
        {"server down", [] { setenv("CLIENT_ACCOUNT_CENTRE", "http://127.0.0.1:1", true); }, "no connection"},
        {"packs out of reach", [&] { offerPack2("http://127.0.0.1:1"); }, "no connection"},
        {"no such page", [&] { offerPack2(server.address() + "/nowhere"); }, "status 404"},
        {"cut", [&] { server.cutAfter = 100000; }, "no connection"},
        {"cut, and ranges ignored then", [&] { server.cutAfter = 100000; }, "no connection",
         [&] { server.ignoresRanges = true; }},
        {"cut, and the pack goes", offerElsewhere, "no connection",
         [&] { other->on("/2.zip", [](auto&) {
                   return HttpServer::Reply{"not found", 404};
               }); }},
        {"cut, and the packs move", offerElsewhere, "no connection", [&] { other.reset(); }},
        {"cut, and the pack has changed",
         [&] {
             // The reversed pack has the same length but other bytes. The first start keeps 100000
             // of them, and joining the rest of the real pack to these would give a broken
             // archive.
             std::string reversed = packs["2"];
             std::ranges::reverse(reversed);
             setPack("2", reversed);
             server.cutAfter = 100000;
         },
         "no connection"},
        {"a portal instead of the lists",
         [&] {
             for (const char* list : {"code", "res"})
                 server.on(formatText("/front/mobile/%s-version.action", list), [&](auto&) {
                     return HttpServer::Reply{portal};
                 });
         },
         "no connection"},
        {"a portal instead of the pack", [&] { setPack("2", portal); }, "tip 1"},
        {"damaged pack", [&] { setPack("2", damaged); }, "tip 1"},
        {"refused name",
         [&] {
             // The name leads out of the folder, so the pack is passed over without a message and
             // the game starts with the old resources.
             setPacks("<Pack ver='0'/><Pack ver='1'/><Pack ver='2' fileName='../2.zip'/><Pack ver='3'/>");
         },
         "game 1"},
        {"endless list", [&] { setPacks("<Pack ver='0'/><Pack ver='1'/>" + std::string(5'000'000, ' ')); },
         "no connection"},
        {"unknown length",
         [&] { server.on("/packs/2.zip", [&](auto&) {
                   return HttpServer::Reply{packs["2"], 200, false};
               }); },
         "game 1"},
        {"disk broken", [] { onSync = [] { return -1; }; }, "zip 5", [] { onSync = nullptr; }},
        {"disk full", [&] { fs::create_symlink("/dev/full", full); }, "zip 5", [&] { fs::remove(full); }},
        {"disk full at a list", [&] { fs::create_symlink("/dev/full", list); }, "zip 5",
         [&] { fs::remove(list); }},
        {"no room for a list", [&] { fs::create_directory(list); }, "zip 5", [&] { fs::remove(list); }},
        {"no room for the record", [&] { fs::create_directory(record); }, "zip 5",
         [&] { fs::remove(record); }},
    };
    // Some causes replace the pack, so a copy is needed to serve the right one again.
    const std::string whole = packs["2"];
    for (const Fault& fault : faults)
    {
        SCOPED_TRACE(fault.name);
        // Both marks of an installation go, so each case begins like a new client. Unfinished
        // downloads are left in place on purpose, as the next start has to cope with them.
        Settings::get().setText("PREV_CODE_VER", "");
        fs::remove(folder + "/resPack.save");
        fault.cause();
        EXPECT_EQ(start(), fault.report);

        server.cutAfter = 0;
        setPack("2", whole);
        connect();
        // Comes after the general repairs, because some ends set a second difficulty, such as
        // ignored ranges, which must still hold during the next start.
        fault.end();
        EXPECT_EQ(start(), "game 3");
        EXPECT_EQ(textOf("noise").size(), 200000u);
        // Reset after the second start and not before, since one case needs the setting for it.
        server.ignoresRanges = false;
    }
}

// Otherwise a power cut could leave empty files that count as installed.
TEST_F(DownloadLogicTest, MarksOnlyWhatIsOnTheDisk)
{
    std::vector<std::string> marks;   // what was unpacked, and what counted as installed then
    onSync = [&] {
        const std::string record = textOf("resPack.save");   // a text begins with its length
        // The minimum keeps substr from throwing when there is no record yet and its text is
        // empty. After the four bytes of the length comes the version, of which one digit is
        // enough here.
        marks.push_back(
            "picture " + textOf("picture") + ", client " + Settings::get().getText("PREV_CODE_VER") +
            ", resources " + record.substr(std::min<std::size_t>(record.size(), 4), 1));
        return 0;
    };
    EXPECT_EQ(start(), "game 3");
    onSync = nullptr;
    // There is one sync after each unpacking. The new picture is already there each time, while
    // the marks still name the step before: pack 2 is unpacked while the record says 1.
    EXPECT_THAT(
        marks, testing::ElementsAre(
                   "picture 1, client , resources ", "picture 2, client 1.0.0, resources 1",
                   "picture 3, client 1.0.0, resources 2"));
}

TEST_F(DownloadLogicTest, GoesOnWhereItWasLeft)
{
    // The server stops sending at three quarters and holds the connection, so the download is sure
    // to be unfinished when the test leaves at half.
    server.stallAfter = int(packs["2"].size() * 3 / 4);
    // Leaving returns from start() and destroys the updater in the middle of the download, as when
    // the program is closed.
    start([](DownloadLogic& logic) {
        return logic.getDownloadCount() == 2 && logic.getDownloadPercent() >= 50;
    });
    server.stallAfter = 0;
    // Slow enough for the loop in start() to read the progress before the rest of the pack has
    // come.
    server.bytesPerSecond = 400000;
    EXPECT_GE(fs::file_size(folder + "/2.zip.tmp"), packs["2"].size() / 2);
    EXPECT_LT(fs::file_size(folder + "/2.zip.tmp"), packs["2"].size());

    // A hotel's portal answers everything with its own page. What has been downloaded so far is kept.
    const auto begun = fs::file_size(folder + "/2.zip.tmp");
    const std::string pack = packs["2"];
    server.on("/front/mobile/res-version.action", [](auto&) { return HttpServer::Reply{"<html/>"}; });
    server.ignoresRanges = true;
    for (const char* page : {"<html/>", ""})
    {
        setPack("2", page);
        EXPECT_EQ(start(), "no connection");
        EXPECT_EQ(fs::file_size(folder + "/2.zip.tmp"), begun);
    }
    server.ignoresRanges = false;
    setPack("2", pack);
    connect();

    float first = 0;
    EXPECT_EQ(
        start([&](DownloadLogic& logic) {
            // Keeps the first progress that isn't zero. At 50 or more the download has gone on
            // from the kept part; from the beginning it would be small.
            if (first == 0) first = logic.getDownloadPercent();
            return false;
        }),
        "game 3");
    EXPECT_GE(first, 50);
}

TEST_F(DownloadLogicTest, ABegunPackThatTheServerHasWithdrawnGoes)
{
    server.cutAfter = 100000;
    EXPECT_EQ(start(), "no connection");
    EXPECT_TRUE(fs::exists(folder + "/2.zip.tmp"));
    server.cutAfter = 0;
    server.on("/packs/2.zip", [](auto&) { return HttpServer::Reply{"not found", 404}; });
    // The new list ends at version 1, so nobody will ask for the rest of pack 2, and its begun
    // file would only take up space.
    setPacks("<Pack ver='0'/><Pack ver='1'/>");
    EXPECT_EQ(start(), "game 1");
    EXPECT_FALSE(fs::exists(folder + "/2.zip.tmp"));
}

TEST_F(DownloadLogicTest, AWholeDownloadIsNotFetchedAgain)
{
    server.cutAfter = 100000;
    ASSERT_EQ(start(), "no connection");
    server.cutAfter = 0;
    // All bytes are there, but the file still has its temporary name, as after a stop just before
    // renaming.
    std::ofstream(folder + "/2.zip.tmp") << packs["2"];
    // A server answers 416 when the range begins at or past the end of the file. Here that must
    // count as a finished download and not as a failure.
    server.on("/packs/2.zip", [](auto&) { return HttpServer::Reply{"", 416}; });
    EXPECT_EQ(start(), "game 3");
}

// A newer client brings resources of its own, behind which an older pack would fall back.
TEST_F(DownloadLogicTest, ANewClientForgetsThePackThatTheOldOneHasBegun)
{
    server.cutAfter = 100000;
    ASSERT_EQ(start(), "no connection");
    server.cutAfter = 0;
    // With this cleared and a package of version 3, the start sees a new client, while the begun
    // file of pack 2 still lies in the folder.
    Settings::get().setText("PREV_CODE_VER", "");
    assets.write("config.txt", "zip=\"true\" ver=\"3\"");
    writeZip(folder + ".apk", {{"assets/picture", "3"}});
    setPacks("<Pack ver='3'/><Pack ver='3'/>");
    EXPECT_EQ(start(), "game 3");
    // The second start shows that the begun pack was not just put off: the picture must stay that
    // of version 3.
    EXPECT_EQ(start(), "game 3");
    EXPECT_EQ(textOf("picture"), "3");
}

TEST_F(DownloadLogicTest, UnpacksAPackThatWasDownloadedOnly)
{
    EXPECT_EQ(start(), "game 3");
    // The record says that 3 is installed, so the picture can come back only from the 3.zip that
    // is put into the folder next.
    fs::remove(folder + "/picture");
    std::ofstream(folder + "/3.zip") << packs["3"];
    std::ofstream(folder + "/removeRes.xml") << removal("old");
    EXPECT_EQ(start(), "game 3");
    EXPECT_EQ(textOf("picture"), "3");
}

TEST_F(DownloadLogicTest, ADamagedRecordIsNone)
{
    EXPECT_EQ(start(), "game 3");
    // The first length is far too large, the second promises 127 bytes where one follows, and the
    // third text ends within the length itself. The second needs its size given, or the string
    // would end at the first zero.
    for (const std::string& record :
         {std::string("\xff\xff\xff\xff"), std::string("\x7f\0\0\0x", 5), std::string("\1")})
    {
        std::ofstream(folder + "/resPack.save") << record;
        // With no rows there is no version to name, so the report ends after the space.
        setPacks("");
        EXPECT_EQ(start(), "unknown version ");
    }
}

// Each start must come to the game or to a box, and one that finds a download half done does the most.
TEST_F(DownloadLogicTest, SurvivesADamagedRecordAndConfiguration)
{
    setenv("http_proxy", "http://127.0.0.1:1", true);   // a damaged address stays on this machine
    setenv("no_proxy", "127.0.0.1", true);
    server.cutAfter = 100000;
    ASSERT_EQ(start(), "no connection");
    server.cutAfter = 0;
    // Kept so that each round can begin with the same half-done download, which the round before
    // may have finished or removed.
    const std::string record = textOf("resPack.save"), begun = textOf("2.zip.tmp");
    const std::string config = Files::get().getText("/@config.txt");
    for (unsigned seed = 1; seed <= 12; ++seed)
    {
        SCOPED_TRACE(seed);
        // Odd seeds harm the record and even ones the configuration, so each gets six of the
        // twelve rounds while the other stays whole.
        const bool harmsRecord = seed % 2;
        std::ofstream(folder + "/2.zip.tmp") << begun;
        std::ofstream(folder + "/resPack.save") << (harmsRecord ? damaged(record, seed) : record);
        assets.write("config.txt", harmsRecord ? config : damaged(config, seed));
        if (!harmsRecord) Settings::get().setText("PREV_CODE_VER", "");   // or its version isn't read
        // An empty report means that the start ran out of time without reaching the game or a box.
        EXPECT_NE(start(), "");
    }
}

TEST_F(DownloadLogicTest, OffersANewClient)
{
    // The file lies beside the folder, where the first row's name leads. A download under that
    // name would overwrite it, or clearing up would remove it.
    std::ofstream(folder + "-precious") << "kept";
    server.on("/new.apk", [](auto&) { return HttpServer::Reply{"package"}; });
    // The first row is passed over for its name and the second because it is the client that runs
    // already. The third is offered although 0.9 is lower than 1.0.0, so it is enough that the
    // version differs.
    setClients(
        "<DownloaderData ver='2' fileName='../" + fs::path(folder).filename().string() +
        "-precious'/><DownloaderData ver='1.0.0' fileName='same.apk'/><DownloaderData ver='0.9' url='" +
        server.address() + "/' fileName='new.apk'/>");
    // The shared folder was set to a path ending in "sdcard-", and the name is simply added to it.
    EXPECT_EQ(start(), "client /sdcard-new.apk");
    EXPECT_EQ(textOf("sdcard-new.apk"), "package");
    // remove() returns true only if the file was still there.
    EXPECT_TRUE(fs::remove(folder + "-precious"));
}

TEST_F(DownloadLogicTest, NeedsSpace)
{
    struct
    {
        int freeSpace;
        std::string report;
        // The limit is 200 MB: 199 is refused with the amount that is needed, and 200 passes. With
        // no space at all the report depends on the storage, which is missing in the second case.
        // The last row sets the folder itself again, which the start below needs.
        std::string storage = "";
    } cases[] = {{0, "zip 5"}, {0, "tip 2", "/no/card"}, {199, "needs 200 MB"}, {200, ""}};
    for (auto& [freeSpace, expected, storage] : cases)
    {
        report.clear();
        Files::get().setStorageRoot(folder + storage);
        DownloadLogic logic;
        updater = &logic;
        logic.setListener(this);
        // It returns true exactly when nothing was reported.
        EXPECT_EQ(logic.initFilePath(freeSpace), expected.empty());
        EXPECT_EQ(report, expected);
    }
    // The size in the list is in MB and is the number that the box names.
    setPacks("<Pack ver='0'/><Pack ver='1'/><Pack ver='2' fileName='2.zip' fileSize='1000'/>");
    EXPECT_EQ(start(), "needs 1000 MB");
}

// A configuration without the switch: nothing is unpacked or downloaded, but the versions are asked for. A
// list that can't be written doesn't matter then.
TEST_F(DownloadLogicTest, TheConfigurationDecides)
{
    fs::create_directory(folder + "/apkres.xml");
    // An absent, empty, oddly written or unclosed value leaves the switch off. The version is then
    // empty too, so nothing follows "game ".
    for (const char* config : {"", "zip=\"\"", "zip=\"tRue\"", "zip=\"true"})
    {
        assets.write("config.txt", config);
        EXPECT_EQ(start(), "game ");
    }
    fs::remove(folder + "/apkres.xml");
    // Upper case is accepted as a whole, unlike the mixed "tRue" above, and the order of the two
    // settings doesn't matter.
    assets.write("config.txt", "ver=\"1\" zip=\"TRUE\"");
    EXPECT_EQ(start(), "game 3");
}
