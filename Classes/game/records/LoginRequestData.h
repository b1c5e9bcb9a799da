#pragma once

#include <string>
#include <vector>

// What the account centre has told about the player, for the login at the game server.
struct loginRequestData
{
    std::string account;
    std::string userName, loginUserName;
    std::string ptCode;   // of the platform
    std::string tokenKey;
    std::string loginTime;
    std::string ip;
    std::string serverName;
    std::string loginKey;
    std::string token360;
    std::string errorText;
    int userId = 0;
    int areaId = 0;   // of the server
    int port = 0;
    int loginType = 0;   // 1: the account counts, not the user name
};

struct SeverListData   // a game server
{
    int id = 0;
    std::string name;
    bool openFlag = true;
    int heatFlag = 1;   // how busy it is
};

struct GameSeverData
{
    std::vector<SeverListData> allServer, recommendServer, loginServer;   // the last: where the player was
};
