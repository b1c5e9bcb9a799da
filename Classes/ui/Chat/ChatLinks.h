#pragma once

#include "engine/base/Handler.h"
#include "ui/Chat/ChatData.h"
#include "ui/widgets/texts/extLabelTTF.h"

// Answers the taps on one kind of link.
class LinkHandler : public Object, public IExtLabelTTFHandler
{
public:
    using Follow = std::function<void(Touch* touch, void* data)>;   // the data are never null

    explicit LinkHandler(Follow follow) : m_follow(std::move(follow)) {}

    void OnTouchBeganTouched(Touch*, void*) override {}
    void OnTouchEnded(Touch* touch, void* data) override
    {
        if (data) m_follow(touch, data);
    }

private:
    const Follow m_follow;
};

enum class ChatLink   // the slots of a MultiFunctionalMessage's command handlers
{
    None,
    MineHelp,
    DungeonRoom,
    ArenaRoom
};

// The server begins each line of the world channel with a digit, and writes links as bare numbers. This gives
// the line the content and the link that are shown, and tells which link it is.
ChatLink rewriteWorldLine(chatData& line);

void followChatLink(ChatLink link, int number);
