#pragma once

#include "engine/scene/Layer.h"
#include "ui/widgets/notices/PendingReply.h"

#include <ctime>

class Label;

// Shows the on-hook time and what it has brought. Any touch beside its buttons closes it, as does an arrow,
// which leads the hero away; and however it goes, the time ends with it.
class OnHookPanel : public Layer
{
public:
    static OnHookPanel* create();
    bool init() override;
    void onExit() override;
    void update(float) override;
    bool touchBegan(Touch*) override;
    void onPSPOprateButtonDir(int, int pressed) override
    {
        if (pressed) leadAway();
    }

private:
    Label* addRow(Node* parent, int caption, float y, Color3 color);
    void addLossRow();
    void showExperience();
    void __retrieveButtonCallBack();
    void retrieve();
    void __onhookRepurchaseExperience();
    void __onhookStop() { removeFromParent(); }
    void leadAway();
    void __exitButtonCallBack();

    Label *m_time = nullptr, *m_gain = nullptr, *m_loss = nullptr;
    Node* m_lossRow = nullptr;   // only when something was lost
    time_t m_lastTick = 0;
    bool m_minuteTold = false;
    PendingReply m_retrieval;
};
