/*
 * Ties touch and key registration to a node's time in the scene. Outside a running scene the
 * switches are only remembered, and `onEnter` registers what is on. `onExit` takes the layer off
 * both dispatchers but leaves the switches alone, so it registers again on its next entry.
 * `ColorLayer` adds a filled rectangle of its content size.
 */
#include "engine/scene/Layer.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Director.h"

Layer* Layer::create()
{
    return created(new Layer);
}

Layer::Layer()
{
    setAnchorPoint({0.5f, 0.5f});
    // The position then means the layer's origin corner, while scaling and turning still go about
    // the centre.
    setIgnoreAnchorForPosition(true);
}

bool Layer::init()
{
    setContentSize(Director::get().getWindowSize());
    return true;
}

void Layer::setTouchEnabled(bool enabled)
{
    if (m_touchEnabled == enabled) return;
    m_touchEnabled = enabled;
    if (!isRunning()) return;
    if (enabled)
        registerWithTouchDispatcher();
    else
        TouchDispatcher::get().remove(this);
}

void Layer::registerWithTouchDispatcher()
{
    TouchDispatcher::get().addTargeted(this, getTouchPriority(), m_swallows);
}

void Layer::takeTouches(int priority, bool swallows)
{
    // Off first, or a layer that is already on would keep its old registration. This way it
    // registers once, with both new values.
    setTouchEnabled(false);
    m_swallows = swallows;
    setTouchPriority(priority);
    setTouchEnabled(true);
}

void Layer::setTouchPriority(int priority)
{
    // The dispatcher gets the priority on registering, so a registered layer has to be taken out
    // and put in again.
    if (std::exchange(m_touchPriority, priority) == priority || !m_touchEnabled || !isRunning()) return;
    TouchDispatcher::get().remove(this);
    registerWithTouchDispatcher();
}

void Layer::setKeyEnabled(bool enabled)
{
    if (m_keyEnabled == enabled) return;
    m_keyEnabled = enabled;
    if (!isRunning()) return;
    if (enabled)
        KeyDispatcher::get().add(this);
    else
        KeyDispatcher::get().remove(this);
}

void Layer::onEnter()
{
    // First the layer, then its children: at equal priority they are asked before it.
    if (m_touchEnabled) registerWithTouchDispatcher();
    Node::onEnter();
    if (m_keyEnabled) KeyDispatcher::get().add(this);
}

void Layer::onExit()
{
    TouchDispatcher::get().remove(this);
    KeyDispatcher::get().remove(this);
    Node::onExit();
}

ColorLayer* ColorLayer::create(Color4 color)
{
    return created(new ColorLayer, color, Director::get().getWindowSize());
}

ColorLayer* ColorLayer::create(Color4 color, float width, float height)
{
    return created(new ColorLayer, color, Size{width, height});
}

bool ColorLayer::init(Color4 color, Size size)
{
    if (!Layer::init()) return false;
    m_color = color;
    // Has to follow `Layer::init`, which sets the window's size.
    setContentSize(size);
    return true;
}

void ColorLayer::setOpacity(int opacity)
{
    // Without the limits 300 would wrap to 44 in eight bits.
    m_color.a = uint8_t(std::clamp(opacity, 0, 255));
}

void ColorLayer::setColor(Color3 color)
{
    m_color = Color4(color, m_color.a);
}

void ColorLayer::draw()
{
    Size size = getContentSize();
    fillRect({0, 0, size.width, size.height}, m_color);
}
