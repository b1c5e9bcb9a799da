/*
 * Feeds a download made-up responses and checks two things together: what its listener is told and
 * what the file on disk holds afterwards. Each test starts from a file with the content "old", so
 * "failed old" proves that a failure left the earlier file alone. One test sends a real request
 * instead, to see a connection without a server end as a failure too.
 */
#include "net/HttpDownload.h"

#include "engine/net/HttpClient.h"
#include "tests/Patience.h"
#include "tests/Stage.h"

#include <filesystem>
#include <fstream>
#include <sstream>

namespace
{
struct HttpDownloadTest : Stage
{
    struct Window : Node, IHttpDownloadListener
    {
        void onDownloadCompleted() override { log += "completed "; }
        void onDownloadFailed() override { log += "failed "; }
        std::string log;
    };

    HttpDownloadTest()
    {
        window->addChild(download);
        download->setListener(window);
        std::ofstream(path) << "old";
    }
    ~HttpDownloadTest() override { std::filesystem::remove(path); }

    // What the window is told and what the file holds then.
    std::string answer(int status, const std::string& body)
    {
        HttpResponse response{nullptr, status == 200, status, body};
        download->onHttpRequestCompleted(download, &response);
        std::ostringstream content;
        if (std::filesystem::exists(path)) content << std::ifstream(path).rdbuf();
        return std::exchange(window->log, "") + content.str();
    }

    const std::string path = testing::TempDir() + "notes";
    Window* window = put(scene, created(new Window));
    // Declared after the path because it is created with it.
    RefPtr<HttpDownload> download = HttpDownload::create(path);
};
}

TEST_F(HttpDownloadTest, StoresTheFileAndTellsItsWindow)
{
    EXPECT_EQ(answer(404, "not found"), "failed old");
    // The zero byte in the middle shows that the body is stored by its length and does not end at
    // a terminator.
    std::string binary("a\0b", 3);
    EXPECT_EQ(answer(200, binary), "completed " + binary);
    EXPECT_EQ(answer(200, ""), "completed ");

    window->removeFromParent();
    EXPECT_EQ(answer(200, "new"), "new");
}

TEST_F(HttpDownloadTest, AnswersWithoutAServerToo)
{
    download->sendHttpRequest("http://127.0.0.1:1/notes.xml");
    outlast([this] { return !window->log.empty(); }, [this] { step(); });
    EXPECT_EQ(window->log, "failed ");
}

TEST_F(HttpDownloadTest, AFullDiskIsAFailure)
{
    std::filesystem::create_symlink("/dev/full", path + ".new");   // where it is written first
    EXPECT_EQ(answer(200, "new"), "failed old");
    EXPECT_FALSE(std::filesystem::is_symlink(path + ".new"));
    // A directory at the path cannot be replaced by the new file, and reading it gives no content,
    // hence the bare "failed ".
    std::filesystem::remove(path);
    std::filesystem::create_directory(path);
    EXPECT_EQ(answer(200, "new"), "failed ");
}
