#pragma once

#include "ui/widgets/numbers/Countdown.h"

class CReadNetData;
class CopyTitleView;
class Npc;
class NumberLabel;

// What lies over the hall of the world boss or of a siege: a title bar, and perhaps a countdown during which
// the gates stay shut. Every status from the server makes a new one.
class EventHud : public Node
{
public:
    void showInScene();   // in place of the one that is there

    void onEnter() override;
    void onExit() override;

protected:
    bool init(int timePrefix, int seconds);   // of the title bar's clock

    void waitForStart(int seconds);   // the title bar's clock stands still meanwhile
    void waitForRevival(int seconds, int price, int consumptionTag);

private:
    using Node::init;
    static EventHud* findInScene();

    virtual void passGate(const Npc* gate) = 0;

    void countDown(NumberLabel* digits, Countdown::Format format, int seconds);
    void endWait();
    void fadeHero() const;
    void onReviveButton(int price, int consumptionTag);
    void _onTriggerGate(const Npc& gate);
    void _onPlayerRevive(const CReadNetData& packet);

    CopyTitleView* m_title = nullptr;
    Node* m_wait = nullptr;   // all that the countdown shows; null without one
    bool m_isHeroFaded = false;
};
