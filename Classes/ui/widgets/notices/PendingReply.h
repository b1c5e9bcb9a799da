#pragma once

#include "engine/base/Handler.h"

class Node;
class UIGButton;

// One request at a time, for a button that spends without the wait on the screen. Keep it as a member:
//
//     if (m_takeAll.begin(MessageId::TakeAllResults)) tell(MessageId::TakeAllResults);
//
// It ends with the reply, an error or the time-out, just before anybody hears of these; and at once when the
// request can't be sent. Of several that await the same message the first one ends.
class PendingReply : public Object
{
public:
    // False while the last one is pending. A button that is given is disabled meanwhile.
    bool begin(int replyId, UIGButton* button = nullptr, float seconds = 10);
    bool isPending() const { return m_replyId != NoReply; }
    void end();   // when something else has told that it is over

    // Gets the error code, or LoadingManager::TimedOut.
    void onFailure(Handler<int> handler) { m_failed = std::move(handler); }

    static void onReply(int id, int error)   // of every packet
    {
        if (!s_pending.empty()) endFirst(id, error);
    }
    static void onUnsent(int id);   // of a request: ends the last wait that has begun for its reply
    static void onLoss();           // of the connection

private:
    static constexpr int NoReply = -1;

    static void endFirst(int id, int error);
    void finish(int error);
    void timeOut();

    static inline auto& s_pending = *new std::vector<WeakPtr<PendingReply>>;

    int m_replyId = NoReply;
    WeakPtr<UIGButton> m_button;
    Handler<int> m_failed;
};

// For a window that has nothing to show before a reply. The player waits, and after an error or the time-out
// the window goes:
//
//     tell(MessageId::VipState);
//     closeUnlessAnswered(this, MessageId::VipState, 15);
void closeUnlessAnswered(Node* window, int replyId, float seconds = 10);
