#pragma once

#include "ui/RichText/MFM_Token.h"

namespace ServerChannel
{
enum : int
{
    Private = 1,
    Team,
    Nearby,
    Army,
    World,   // its lines begin with the kind of their link, see ChatLinks.h
    Horn,
    System,       // here and on the next one no player can speak
    Notice,       // its lines may begin with a priority, a digit and a space
    GameMaster,   // only to the server
};
}

enum class ChatChannel   // the tabs of the panel
{
    All,
    Team,
    Legion,
    Private
};

enum class ChannelBtn   // on which the player's public lines go out
{
    Nearby,
    World,
    Team,
    Legion,
    Horn
};

// One line, as it came.
struct chatData
{
    int channel = 0;
    std::string sender = {};
    int senderId = 0;
    std::string receive = {};
    int receiveId = 0;
    std::string content = {};
    std::string link = {};   // the client's own markup, behind the content
    int sex = 0;
    int chatTime = 0;   // seconds
    int vipLevel = 0;
    int noticePriority = 0;   // 1 to 3: it passes those with less on the banner
};

// Of a player's words; the server's own may carry links and colours.
inline Markup markupOf(const std::string& sender, int channel = ServerChannel::Private)
{
    return sender.empty() || channel >= ServerChannel::System ? Markup::Full : Markup::Speech;
}

struct clickNameData   // the player behind a name that can be touched
{
    int id = 0;
    std::string name;
};

struct sendItemData   // an item in the line that is being typed
{
    std::string text;   // "[Sword]"
    int id = 0;
};

struct ChatInfo   // news of a contact
{
    int friendId = 0, level = 0;
    std::string name, armyName;
    int fight = 0;
};
