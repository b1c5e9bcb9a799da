#pragma once

#include "engine/scene/Layer.h"

// A layer that takes touches as the player sees it lie: whatever is drawn before it gets none of those that
// it covers, and it is itself asked after its children and all that is drawn over it. Priorities count only
// among these.
class CoverLayer : public Layer
{
public:
    static constexpr int Uncoverable = -10000;   // priorities up to this one are asked wherever they lie

    CoverLayer() { takeTouches(0); }

    virtual bool covers(const Touch* touch) const { return true; }
    bool touchBegan(Touch* touch) override { return findTop(touch) == this; }
    void onEnter() override;
    void onExit() override;

    static CoverLayer* findTop(const Touch* touch);   // null when none covers it
    bool hides(Node* node, int priority);
};
