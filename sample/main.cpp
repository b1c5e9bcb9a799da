/*
 * Splits into two processes joined by a pair of sockets. The child starts the game server and the
 * web server, sends the web address through its socket and then takes stagings from there. The
 * parent waits for that address, puts it and the number of its own socket into the environment,
 * and becomes the client. Faults of both servers are stagings too, so they can be switched on
 * while the client runs.
 */
#include <sys/prctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "app/tour/WordLine.h"
#include "engine/files/Files.h"
#include "sample/http/AccountCentre.h"
#include "sample/http/HttpServer.h"
#include "sample/http/Updates.h"
#include "sample/http/Zip.h"
#include "sample/server/GameServer.h"
#include "sample/server/Stagings.h"
#include "sample/server/TourLine.h"
#include "sample/server/Values.h"

// with-world PROGRAM ARGUMENT ...: runs the client in the sample world. Its servers are a process of their
// own that ends with the client.

namespace
{
// Has to be the path that offerUpdates() gives this pack, since a fault takes the place of its
// answer.
constexpr char Update[] = "/packs/Step 1.0.1.zip";

void spoil(HttpServer& http, const std::string& packs, const std::string& fault)
{
    if (fault == "down") http.stop();
    if (fault == "slow") http.bytesPerSecond = 20000;
    if (fault == "cut") http.cutAfter = 30000;
    if (fault == "ranges") http.ignoresRanges = true;
    if (fault == "zip")
        http.on(Update, [=](const HttpServer::Fields&) -> HttpServer::Reply {
            std::string pack = Files::get().getText(packs + "/1.0.1.zip");
            // Turns one bit in the middle and keeps the length, so the damage shows only in the
            // content.
            pack[pack.size() / 2] ^= 1;
            return {pack};
        });
    if (fault == "client")
    {
        // Offers a version 2.0, whose file below is a single word and no package.
        http.on("/front/mobile/code-version.action", [&](const HttpServer::Fields&) -> HttpServer::Reply {
            return {
                "<VelmarSoft><DownloaderData ver=\"2.0\" url=\"" + http.address() +
                "/\" fileName=\"client.apk\"/></VelmarSoft>"};
        });
        http.on("/client.apk", [](const HttpServer::Fields&) -> HttpServer::Reply { return {"unsigned"}; });
    }
    if (fault == "names")
    {
        const std::string pack = packs + "/names.zip";
        // Three of the names lead out of the folder: by "..", by an absolute path, and by
        // backslashes where these separate folders. The last is an ordinary one to compare with.
        writeZip(
            pack, {{"../outside", ""}, {"/tmp/outside", ""}, {"a\\..\\..\\outside", ""}, {"inside", ""}});
        http.on(Update, [=](const HttpServer::Fields&) -> HttpServer::Reply {
            return {Files::get().getText(pack)};
        });
    }
}

[[noreturn]] void serve(int socket)
{
    // The packs lie beside the program's own file, whatever folder it is started from.
    const std::string packs = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "packs";
    GameServer game;
    HttpServer http;
    offerUpdates(http, packs);
    answerLogins(http, game.port());
    // "port" without a number brings back the true port. "send" takes a message id first, and the
    // words after it make the body.
    const Stagings faults{
        {"web", [&](const Words& words) { spoil(http, packs, words.text(0)); }},
        {"port", [&](const Words& words) { answerLogins(http, words.number(0, game.port())); }},
        {"refuse", [&](const Words& words) { game.mischief.refuseNext(words.number(0), words.number(1)); }},
        {"ignore", [&](const Words& words) { game.mischief.ignoreNext(words.number(0)); }},
        {"send",
         [&](const Words& words) {
             game.send(words.number(0), bodyOf({words.all.begin() + 1, words.all.end()}));
         }},
        {"slow", [&](const Words& words) { game.mischief.slowDown(words.number(0), words.number(1)); }},
        {"unreliable", [&](const Words& words) { game.mischief.spoilReplies(words.number(0, 1)); }},
        {"stall", [&](const Words& words) { game.mischief.stall(words.number(0)); }},
        {"stalling", [&](const Words& words) { game.mischief.stallAgainAndAgain(words.number(0)); }},
        {"cut", [&](const Words&) { game.drop(); }}};

    TourLine tour(game);
    // Comes after everything is registered, as the client may ask as soon as it knows the address.
    WordLine(socket).write({http.address()});
    tour.serve(socket);
    // Ends the process at once, without destructors and without waiting for threads.
    std::_Exit(0);
}
}

int main(int argc, char** argv)
{
    int line[2];   // the client's end and the world's
    if (argc < 2 || socketpair(AF_UNIX, SOCK_STREAM, 0, line) != 0) return 2;
    const pid_t world = fork();
    if (world == 0)
    {
        // The signal comes when the parent dies. execv() keeps the parent's process, so the
        // servers end with the client.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        close(line[0]);
        serve(line[1]);
    }
    // With this copy open, the read below would wait for ever if the child died before writing.
    // After a failed fork() too, it finds the line closed and no address.
    close(line[1]);
    const auto address = WordLine(line[0]).read();
    if (!address) return 1;
    setenv("CLIENT_ACCOUNT_CENTRE", address->at(0).c_str(), true);
    setenv("CLIENT_DOWNLOAD_SERVER", address->at(0).c_str(), true);
    setenv("no_proxy", "127.0.0.1", true);
    // The socket stays open across execv(), so its number is enough for the client.
    setenv(WordLine::Variable, std::to_string(line[0]).c_str(), true);
    // Returns only if it fails. The list in argv ends with a null pointer, so argv + 1 is a
    // complete one for the client.
    execv(argv[1], argv + 1);
    std::perror(argv[1]);
    return 1;
}
