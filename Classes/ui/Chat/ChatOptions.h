#pragma once

#include "ui/widgets/buttons/OptionStrip.h"

constexpr const char* ChatSheet = "chatView.plist";

struct ChatIcon
{
    const char* normal;
    const char* pressed = nullptr;   // with one both are frames of the panel's sheet; otherwise it is a file
};

namespace ChatIcons
{
constexpr ChatIcon Chat{"chatchat.png", "chatSelectedchat.png"};
constexpr ChatIcon Befriend{"chatAddFriend.png", "chatSelectedAddFriend.png"};
constexpr ChatIcon Blacklist{"chatBlackList.png", "chatSelectedBlackList.png"};
constexpr ChatIcon View{"chatcheck.png", "chatSelectedcheck.png"};
constexpr ChatIcon Top{"chatTop.png", "chatSelectedTop.png"};
constexpr ChatIcon Delete{"chatDelete.png", "chatSelectedDelete.png"};
constexpr ChatIcon Attack{"attackIcon.png"}, Invite{"armyInviteIcon.png"};
}

struct ChatOption
{
    ChatIcon icon;
    int caption;
    Handler<> choose;
};

// The pieces of a strip, while the sheet is loaded.
OptionStrip::Option withIcons(const ChatOption& option);
Node* createOptionsBackground();

// Opens a strip of options over the chat panel, with its lower left corner at the point.
void showChatOptions(Node* panel, Point inWorld, const std::vector<ChatOption>& options);
