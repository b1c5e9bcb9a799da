#pragma once

#include "engine/base/Object.h"

class CReadNetData;

// A time in which the hero stands in the town and gains experience.
struct OnHook
{
    bool running = false;
    int time = 0;        // milliseconds that have passed
    int totalTime = 0;   // hours that it may last
    int nowExp = 0;      // gained in it
    int lastExp = 0;     // lost while the player was away; it can be bought back

    void addTime(int milliseconds);
    void remove() { *this = {.lastExp = lastExp}; }
};

// Keeps the hero's `OnHook` as the server tells of it. It hears before the window does.
class OnHookMediator : public Object
{
public:
    OnHookMediator();
    OnHook* getOnHook() { return &m_onHook; }

private:
    void __onhookStart(const CReadNetData& packet);
    void __onhookStop() { m_onHook.running = false; }
    void __onhookPushTotalExperience(const CReadNetData& packet);
    void __onhookPushLoseExperience(const CReadNetData& packet);
    void __onhookRepurchaseExperience() { m_onHook.lastExp = 0; }
    void forgetHero() { m_onHook = {}; }

    OnHook m_onHook;
};
