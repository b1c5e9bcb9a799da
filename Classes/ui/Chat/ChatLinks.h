#pragma once

#include "engine/base/Handler.h"
#include "ui/Chat/ChatData.h"
#include "ui/widgets/texts/extLabelTTF.h"

// Answers the taps on one kind of link, which carries a `Data`.
template <class Data>
class LinkHandler : public Object, public IExtLabelTTFHandler
{
public:
    using Follow = std::function<void(Touch* touch, const Data& data)>;

    explicit LinkHandler(Follow follow) : m_follow(std::move(follow)) {}

    void OnTouchBeganTouched(Touch*, const std::any&) override {}
    void OnTouchEnded(Touch* touch, const std::any& data) override
    {
        if (const auto* known = std::any_cast<Data>(&data)) m_follow(touch, *known);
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

void followChatLink(ChatLink link, int number);   // to nowhere with 0
