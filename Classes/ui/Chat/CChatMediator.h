#pragma once

#include "engine/base/Object.h"

#include <string_view>

class CReadNetData;
class CChatModel;
struct chatData;

// Hands what the server says of the chat to the model.
class CChatMediator : public Object
{
public:
    explicit CChatMediator(CChatModel& model);

private:
    void receiveChatMsg(int error, const CReadNetData& packet);
    bool chatTipsProcess(int error);   // false for what is no refusal
    void receivePrivateLine(const chatData& line);
    void receivePersonInfo(const CReadNetData& packet);
    void receiveOffLineMsg(const CReadNetData& packet);
    bool receiveOffLineChat(const auto& chat);   // false at a line that makes no sense
    void receivePublicRewardMsg(const CReadNetData& packet);
    void updateAllChatInfo(const CReadNetData& packet);
    void keepItems(const auto& message, int most);

    CChatModel& m_model;
};

int countWideChars(std::string_view text);   // as if each had three bytes
