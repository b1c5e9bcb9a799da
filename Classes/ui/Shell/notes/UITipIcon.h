#pragma once

#include "engine/base/Object.h"

#include <vector>

class CReadNetData;

struct PlayerMessageBox   // a message that waits for the player's answer: a request, an invitation
{
    static constexpr int FriendRequest = 3;

    int id = 0;
    int messageType = 0;
    std::string content;
    int times = 0;
    std::string playerName;   // of a friend request
    int targetId = 0;         // that the answer to an invitation names

    void parser(const auto& message);
};
using GetPlayerMessageBoxList = std::vector<PlayerMessageBox>;

// Keeps the player's messages, and outside the fights shows a blinking icon while there are any.
class UITipIcon : public Object
{
public:
    UITipIcon();

    GetPlayerMessageBoxList& getGetPlayerMessageBoxList() { return m_messages; }   // their window erases them
    void openIcon();    // unless there are no messages
    void closeIcon();   // the messages stay
    void clearPanel();

private:
    void __msgboxGet(const CReadNetData& packet);
    void __msgboxAdd(const CReadNetData& packet);

    GetPlayerMessageBoxList m_messages;
};
