#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/RadialProgress.h"

// Unused.
// A picture around its place that can be pressed. Then it rests for some seconds, while its picture comes
// back like the hand of a clock.
class VirtualButton : public Layer
{
public:
    static VirtualButton* createVirtualButton(   // null when a picture is missing
        float seconds, Sprite* cooldownPicture, Sprite* normalPicture, Sprite* pressedPicture);
    bool init(float seconds, Sprite* cooldownPicture, Sprite* normalPicture, Sprite* pressedPicture);

    void onEnter() override;   // the deeper it stands in the scene, the earlier it is asked for touches
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { show(m_normal); }

private:
    void show(const Node* picture);

    float m_seconds = 0;
    Node *m_normal = nullptr, *m_pressed = nullptr, *m_cooldown = nullptr;
    RadialProgress* m_sweep = nullptr;
};
