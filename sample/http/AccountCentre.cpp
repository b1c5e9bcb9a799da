/*
 * Answers the two steps of a login: the first takes the token and lists the game servers, the
 * second gives the address and the sign for the chosen one. Both handlers share the number of the
 * server chosen last, so that a later login can name it. Calling answerLogins() again replaces
 * both, and that number is forgotten.
 */
#include "sample/http/AccountCentre.h"

#include <json/value.h>

#include "sample/http/HttpServer.h"

namespace
{
Json::Value serverCalled(int id, const char* name, int heat)
{
    Json::Value server;
    server["id"] = id;
    server["name"] = name;
    server["heatFlag"] = heat;
    return server;
}

std::string refusal(const char* why)
{
    Json::Value reply;
    reply["code"] = 1;
    reply["actionErrors"].append(why);
    return reply.toStyledString();
}
}

void answerLogins(HttpServer& http, int gamePort)
{
    const std::map<int, Json::Value> servers{
        {1, serverCalled(1, "Silver Harbour", 0)}, {FullServer, serverCalled(FullServer, "Iron Peak", 1)}};
    // Both handlers own it, as they outlive this call; 0 means that no server has been chosen.
    auto lastServer = std::make_shared<int>(0);   // where somebody has been

    // The platform's token ends with the player's name.
    http.on("/front/login/tirn-login.action", [=](const HttpServer::Fields& fields) -> HttpServer::Reply {
        const std::string& token = fields.at("token_key");
        if (token.empty()) return {refusal("The platform doesn't know you.")};
        Json::Value reply;
        reply["token_key"] = token;
        reply["user"] = "known";
        reply["userid"] = 1;
        // The name follows the first dash: "x-Bob" gives "Bob". Without a dash find() returns
        // npos, and npos + 1 is 0, so the whole token is the name.
        reply["username"] = token.substr(token.find('-') + 1);
        for (const auto& [id, server] : servers) reply["allServer"].append(server);
        reply["recommendServer"].append(servers.at(1));
        if (*lastServer) reply["loginServer"].append(servers.at(*lastServer));
        return {reply.toStyledString()};
    });

    http.on("/front/game-login.action", [=](const HttpServer::Fields& fields) -> HttpServer::Reply {
        const std::string& token = fields.at("token_key");
        const int area = std::atoi(fields.at("areaId").c_str());
        // Text that isn't a number becomes 0, which is no server either. The check comes before
        // the number is remembered, so servers.at() in the other handler finds it.
        if (!servers.contains(area)) return {refusal("There is no such server.")};
        *lastServer = area;
        Json::Value reply;
        Json::Value& sign = reply["loginSign"];
        sign["userName"] = token.substr(token.find('-') + 1);
        sign["time"] = "0";
        sign["ip"] = "127.0.0.1";
        sign["port"] = gamePort;
        sign["key"] = "sample";
        sign["ptCode"] = "tirn";
        return {reply.toStyledString()};
    });
}
