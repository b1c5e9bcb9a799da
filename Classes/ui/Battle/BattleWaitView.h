#pragma once

#include "engine/scene/Layer.h"

class CReadNetData;
class NumberLabel;

// Holds a fight of several players until all are there, and counts 3, 2, 1 around its place. Meanwhile
// neither the hero nor the monsters move.
class BattleWaitView : public Layer
{
public:
    static BattleWaitView* create(bool waitsForOthers);   // or else it counts as soon as the server answers
    bool init(bool waitsForOthers);

    void onStartDirect() { onStartTime(); }
    void onExitDirect() { onRemoveSelf(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    bool touchBegan(Touch*) override { return true; }

private:
    void onStartMulitCopy(const CReadNetData& packet);
    void onStartTime();
    void onChangeTime(int count);
    void onTimeOver();
    void onRemoveSelf() { removeFromParent(); }
    void popUp(Node* picture, Handler<Node*> next);

    Node *m_waiting = nullptr, *m_go = nullptr;
    NumberLabel* m_count = nullptr;
};
