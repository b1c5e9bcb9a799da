/*
 * Registers what the updater asks for: the client's version, the list of resource packs, the packs
 * themselves and the notes on the newest. The list is put together once, with the server's address
 * in it, while a pack's file is fetched when it is requested.
 */
#include "sample/http/Updates.h"

#include "engine/files/Files.h"
#include "sample/http/HttpServer.h"

namespace
{
constexpr char Notes[] = R"(<Updatanotice version="1.0.1">
    <data title=" The road to Saltmarsh" text="Heroes of level 39 can now travel to the coast. The ferrymen ask for no fare, but they do ask for news."/>
    <data title=" Rest pays" text="A hero who stands in a town gains experience by the minute."/>
    <data title=" Mended" text="Wolves no longer howl through closed gates."/>
</Updatanotice>)";
}

void offerUpdates(HttpServer& http, const std::string& packs)
{
    http.on("/front/mobile/code-version.action", [](const HttpServer::Fields& fields) -> HttpServer::Reply {
        // The client's own version comes back, so it finds nothing newer.
        return {
            "<VelmarSoft><DownloaderData ver=\"" + fields.at("ver") +
            "\" fileName=\"client.apk\"/></VelmarSoft>"};
    });

    // The first one is for clients without resources; the others are the steps from version to version.
    const std::string first = "1.0.0", next = "1.0.1";
    std::string list = "<VelmarSoft>";
    // The second 1.0.0 registers the same path again, which just replaces its answer, but the list
    // keeps both entries.
    for (const std::string& version : {first, first, next})
    {
        // The faults in main.cpp replace the pack "Step 1.0.1.zip" by its path, so the names must
        // agree.
        const std::string name = "Step " + version + ".zip";
        list += "<Pack ver=\"" + version + "\" url=\"" + http.address() + "/packs/\" fileName=\"" + name +
                "\" fileSize=\"1\"/>";
        http.on(
            "/packs/" + name,
            [file = packs + "/" + version + ".zip"](const HttpServer::Fields&) -> HttpServer::Reply {
                return {Files::get().getText(file)};
            });
    }
    list += "</VelmarSoft>";
    http.on("/front/mobile/res-version.action", [=](const HttpServer::Fields&) -> HttpServer::Reply {
        return {list};
    });

    http.on(
        "/mobile/version1.0/updatenote/" + next + ".xml",
        [](const HttpServer::Fields&) -> HttpServer::Reply { return {Notes}; });
}
