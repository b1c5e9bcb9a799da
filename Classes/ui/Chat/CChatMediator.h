#pragma once

#include "engine/base/Object.h"

#include <string_view>

class CChatModel;
struct chatData;

// Hands what the server says of the chat to the model.
class CChatMediator : public Object
{
public:
    explicit CChatMediator(CChatModel& model);

private:
    void receiveChatMsg(int error, void* packet);
    bool chatTipsProcess(int error);   // false for what is no refusal
    void receivePrivateLine(const chatData& line);
    void receivePersonInfo(int, void* packet);
    void receiveOffLineMsg(int, void* packet);
    bool receiveOffLineChat(const auto& chat);   // false at a line that makes no sense
    void receivePublicRewardMsg(int, void* packet);
    void updateAllChatInfo(int, void* packet);
    void keepItems(const auto& message, int most);

    CChatModel& m_model;
};

int countWideChars(std::string_view text);   // as if each had three bytes
