#pragma once

#include "engine/scene/Node.h"

class HighAnimation;

// Unused.
// A link in a chain of effects: shows one animation, and hears of chosen frames of other links.
class SpEffect : public Node
{
public:
    static SpEffect* create(HighAnimation* animation);
    bool init(HighAnimation* animation);

    HighAnimation* getAnimation() const { return m_animation; }
    void bindEffect(SpEffect* other, int frame);   // or HighAnimation::End; keeps the other alive
    virtual void onExecuteEffect(HighAnimation* reached) {}

private:
    HighAnimation* m_animation = nullptr;
    std::vector<RefPtr<SpEffect>> m_bound;
};
