#include <sys/prctl.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "engine/files/Files.h"
#include "sample/http/AccountCentre.h"
#include "sample/http/HttpServer.h"
#include "sample/http/Updates.h"
#include "sample/http/Zip.h"
#include "sample/server/GameServer.h"

// with-world PROGRAM ARGUMENT ...: runs the client in the sample world. Its servers are a process of their
// own that ends with the client.
//
// SAMPLE_FAULT names what is wrong with the web server: down, slow, cut, ranges, zip or names.

namespace
{
constexpr char Update[] = "/packs/1.0.1.zip";

void spoil(HttpServer& http, const std::string& packs, const std::string& fault)
{
    if (fault == "slow") http.bytesPerSecond = 20000;
    if (fault == "cut") http.cutAfter = 30000;
    if (fault == "ranges") http.ignoresRanges = true;
    if (fault == "zip")
        http.on(Update, [=](const HttpServer::Fields&) -> HttpServer::Reply {
            std::string pack = Files::get().getText(packs + "/1.0.1.zip");
            pack[pack.size() / 2] ^= 1;
            return {pack};
        });
    if (fault == "names")
    {
        const std::string pack = packs + "/names.zip";
        writeZip(
            pack, {{"../outside", ""}, {"/tmp/outside", ""}, {"a\\..\\..\\outside", ""}, {"inside", ""}});
        http.on(Update, [=](const HttpServer::Fields&) -> HttpServer::Reply {
            return {Files::get().getText(pack)};
        });
    }
}

[[noreturn]] void serve(int ready)
{
    const std::string packs = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "packs";
    const char* chosen = std::getenv("SAMPLE_FAULT");
    const std::string fault = chosen ? chosen : "";
    GameServer game;
    HttpServer http;
    offerUpdates(http, packs);
    answerLogins(http, game.port());
    spoil(http, packs, fault);
    const std::string address = fault == "down" ? "http://127.0.0.1:1" : http.address();
    if (write(ready, address.data(), address.size()) < 0) std::exit(1);
    close(ready);
    for (;;) pause();
}
}

int main(int argc, char** argv)
{
    int ready[2];
    if (argc < 2 || pipe(ready) != 0) return 2;
    const pid_t client = getpid();
    const pid_t world = fork();
    if (world == 0)
    {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        if (getppid() != client) return 0;   // it has ended already
        close(ready[0]);
        serve(ready[1]);
    }
    close(ready[1]);
    char address[64] = "";
    if (world < 0 || read(ready[0], address, sizeof address - 1) <= 0) return 1;
    close(ready[0]);
    setenv("CLIENT_ACCOUNT_CENTRE", address, true);
    setenv("CLIENT_DOWNLOAD_SERVER", address, true);
    execv(argv[1], argv + 1);
    std::perror(argv[1]);
    return 1;
}
