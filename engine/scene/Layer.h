#pragma once

#include "engine/input/KeyDispatcher.h"
#include "engine/input/Touch.h"
#include "engine/scene/Node.h"

// A node of the window's size that can take touches and keys.
class Layer : public Node, public TouchDelegate, public KeyDelegate
{
public:
    static Layer* create();
    Layer();
    bool init() override;   // gives it the window's size

    // Gets touches from now on, and keeps those that it claims from everybody behind it, or not.
    void takeTouches(int priority, bool swallows = true);

    // Registration follows the switch: at once in a running scene, otherwise with the entry.
    virtual void setTouchEnabled(bool enabled);
    bool isTouchEnabled() const { return m_touchEnabled; }
    virtual void registerWithTouchDispatcher();
    virtual void setTouchPriority(int priority);   // a new one registers again at once
    virtual int getTouchPriority() const { return m_touchPriority; }
    void setKeyEnabled(bool enabled);

    void onEnter() override;
    void onExit() override;

private:
    bool m_touchEnabled = false, m_swallows = false;
    bool m_keyEnabled = false;
    int m_touchPriority = 0;
};

// A layer filled with one colour.
class ColorLayer : public Layer
{
public:
    static ColorLayer* create(Color4 color);   // as large as the window
    static ColorLayer* create(Color4 color, float width, float height);
    bool init(Color4 color, Size size);

    void setOpacity(int opacity) override;
    int getOpacity() const override { return m_color.a; }
    void setColor(Color3 color) override;
    Color3 getColor() const override { return {m_color.r, m_color.g, m_color.b}; }
    void draw() override;

private:
    Color4 m_color;
};
