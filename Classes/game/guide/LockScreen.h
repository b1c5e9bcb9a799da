#pragma once

#include "engine/scene/Layer.h"

// Invisible, and asked for a touch before the game's controls: while it is enabled, the player can touch only
// one rectangle.
class LockScreen : public Layer
{
public:
    static constexpr int Priority = -20000;

    static LockScreen* create();
    bool init() override;
    void onExit() override;

    void SetEnable(bool enabled);
    bool isEnabled() const { return m_enabled; }
    void SetLockRect(const Rect& open) { m_open = open; }
    void SetTrackNode(Node* node, Size size = {});   // the rectangle follows it; null: it stays where it is
    // Touches in the rectangle go to that layer, in place of what lies beneath.
    void SetTrackTouchFun(Layer* layer, bool began, bool moved, bool ended);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    void followNode();
    bool isInside(const Touch* touch);

    bool m_enabled = false;
    Rect m_open;
    bool m_tracks = false;
    WeakPtr<Node> m_node;
    Size m_nodeSize;
    WeakPtr<Layer> m_receiver;
    bool m_passesBegan = false, m_passesMoved = false, m_passesEnded = false;
};
