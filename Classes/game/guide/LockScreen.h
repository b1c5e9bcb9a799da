#pragma once

#include "engine/scene/Layer.h"
#include "game/guide/GuideUIRegistry.h"

// Invisible, and asked for a touch before the game's controls: while it is enabled, the player can touch only
// one place. It never locks him out: he may touch everything while that place can't be seen, and after he has
// touched it a few times without an end.
class LockScreen : public Layer
{
public:
    static constexpr int Priority = -20000;

    static LockScreen* create();
    bool init() override;
    void onExit() override;

    void SetEnable(bool enabled);
    void SetLockRect(const Rect& open);
    // It is asked for at each touch. Lists beneath it scroll or not.
    void SetTrack(TargetFinder open, bool listsScroll);
    // Touches in the rectangle go to that layer, in place of what lies beneath.
    void SetTrackTouchFun(Layer* layer, bool began, bool moved, bool ended);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    std::optional<Rect> getOpen() const;
    bool isInside(const Touch* touch) const;

    bool m_enabled = false;
    TargetFinder m_open;
    bool m_listsScroll = false;
    int m_passed = 0;   // touches of the open place
    WeakPtr<Layer> m_receiver;
    bool m_passesBegan = false, m_passesMoved = false, m_passesEnded = false;
};
