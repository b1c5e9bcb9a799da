/*
 * Turns the server's world lines into what is shown, and acts on the links in them. The first
 * digit picks a row of a table, whose function writes the link's markup out of the fields behind
 * the digit. A field that isn't a number counts as 0, and followChatLink ignores 0.
 */
#include "ui/Chat/ChatLinks.h"

#include "common/Texts.h"
#include "common/text/Split.h"
#include "engine/base/Log.h"
#include "game/tables/DungeonTables.h"
#include "net/requests/MineRequests.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Copy/rooms/RoomCopyPanel.h"
#include "ui/Mining/CMiningUI.h"
#include "ui/Shell/openers/Opener.h"

#include <charconv>

namespace
{
constexpr std::size_t LongestLink = 255;

// A place behind the end gives an empty string, where substr alone would throw; a line may be as
// short as "2".
std::string from(const std::string& text, std::size_t place)
{
    return text.substr(std::min(place, text.size()));
}

// Stops at the first character that isn't a digit, so "12 x" gives 12. Empty text, a leading space
// or a number too big for an int leaves 0.
int leadingNumber(std::string_view text)
{
    int number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

template <class... Values>
std::string link(int format, const Values&... values)
{
    return cutText(formatText(format, values...), LongestLink);
}

// "2 LEVEL MINE"
std::string mineHelpText(const chatData& line)
{
    // The level is the single digit at place 2 and the mine's number starts at place 4: "2 3 57"
    // is level 3, mine 57. If the level has no name, the sender's id is linked instead.
    std::string mine = CMiningUI::getMineName(leadingNumber(from(line.content, 2).substr(0, 1)));
    int number = leadingNumber(from(line.content, 4));
    if (mine.empty())
    {
        mine = text(ChatText::UnnamedMine);
        number = line.senderId;
    }
    return link(ChatText::MineHelpLine, "mineName", 1, mine, "mineHelp", number, text(ChatText::MineHelp));
}

// "3&DUNGEON&ROOM"
std::string dungeonRoomText(const chatData& line)
{
    const std::vector<std::string> fields = SplitStr(line.content, "&");
    if (fields.size() < 3) return "";
    const int dungeonId = leadingNumber(fields[1]), room = leadingNumber(fields[2]);
    const GameCopyData* dungeon = getGameCopy(dungeonId);
    // Without a known dungeon and a positive room the link is empty, and as this kind clears the
    // content too, the line has no text left.
    if (!dungeon || dungeonId <= 0 || room <= 0) return "";
    return link(ChatText::DungeonRoomLine, "copyLink", room, dungeon->name, dungeon->level, room);
}

// "4 ROOM"
std::string arenaRoomText(const chatData& line)
{
    const int room = leadingNumber(from(line.content, 2));
    // The rich text knows a link into the arena by this name.
    return link(ChatText::ArenaRoomLine, "alchemistLink", room, room);
}
}

ChatLink rewriteWorldLine(chatData& line)
{
    struct Kind
    {
        char digit;
        ChatLink link;
        std::string (*write)(const chatData&);
    };
    constexpr Kind Kinds[] = {
        {'2', ChatLink::MineHelp, mineHelpText},
        {'3', ChatLink::DungeonRoom, dungeonRoomText},
        {'4', ChatLink::ArenaRoom, arenaRoomText}};

    for (const Kind& kind : Kinds)
        if (line.content.starts_with(kind.digit))
        {
            // Must come before the content is replaced, since the functions read their fields from
            // it.
            line.link = kind.write(line);
            line.content = kind.link == ChatLink::DungeonRoom ? "" : line.sender;
            return kind.link;
        }
    // Drops the digit and the character behind it: "1 hello" becomes "hello".
    line.content = from(line.content, 2);
    return ChatLink::None;
}

void followChatLink(ChatLink link, int number)
{
    if (number == 0) return;
    // A request for the mine leaves the chat open; only the two kinds of room close it.
    if (link == ChatLink::MineHelp) return NET_MineHlepMineing(number);
    if (link == ChatLink::DungeonRoom)
        addRoomCopy(number);
    else
        addAthleticsRoom(number);
    closeFeaturePanel();   // the chat, and the friends under it
}
