#pragma once

#include "engine/base/Handler.h"

class Loading;

// The waits for the server: while one lasts, a busy animation plays and no touch gets through. Nor does a
// quick second tap just after it: nobody has read the reply, which may have changed a price or what lies
// there (DoubleTapGuard::createForReply).
class LoadingManager
{
public:
    static constexpr int TimedOut = 10000, NoRequest = -1;

    static LoadingManager* Instance();

    // Waits for a reply, by its message id, at most so many seconds; a negative limit is none. The callback
    // gets the reply's error code, 0 for a success, or TimedOut. After the loss of the connection there is no
    // wait for a message, and the callback gets TimedOut in the next frame. `request` is the id of the
    // request where the reply has another one: a refusal then ends the wait, too.
    void Enter(Handler<int> callback, int id, float seconds, int request = NoRequest);

    void OnMsg(int id, int result)   // ends the waits for that reply
    {
        if (!m_loadings.empty()) endWaits(id, result);   // every packet asks
    }
    void onLoss();   // of the connection: ends all waits
    bool IsLoading() const;

private:
    friend Loading;
    void endWaits(int id, int result);
    void end(RefPtr<Loading> loading, int result);

    std::vector<WeakPtr<Loading>> m_loadings;
};
