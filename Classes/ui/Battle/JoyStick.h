#pragma once

#include "ui/widgets/touch/UIMTObject.h"

#include <map>

class JoyStick;
class Sprite;

// Is steered by a stick. It must be an Object, and is held weakly.
class IJoyStickHandler
{
public:
    virtual ~IJoyStickHandler() = default;

    virtual void onJoyStickOperate(JoyStick* stick) = 0;   // in every frame of a drag, once at least
    virtual void onJoyStickCanel(JoyStick* stick) = 0;     // the finger has gone
};

// The stick that moves the hero in a fight. It jumps under a finger anywhere on the left half of the screen,
// and follows one that leaves its ring. Of several fingers there the first that moves off steers, until it
// lifts.
class JoyStick : public UIMTObject
{
public:
    static JoyStick* create(Sprite* knob, Sprite* background, float travelRadius, float dragRadius);
    JoyStick(Sprite* knob, Sprite* background, float travelRadius, float dragRadius);

    void setHandler(IJoyStickHandler* handler) { m_handler = handler; }   // until it leaves the scene
    bool isOperate() const { return m_steering; }

    float getAngle() const;       // radians, positive below the centre
    void setAngle(float angle);   // radians, positive above the centre
    void reset();
    Point getDirection() const;     // unused
    float getOffsetRatio() const;   // of the travel radius; unused

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

    bool isTouchValidZoom(Touch* touch) override;
    bool onTouchBegan(Touch* touch) override;
    bool onTouchMoved(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override;

private:
    void operate();
    void setOffset(Point offset);
    void setZoom(float zoom);

    Sprite* const m_knob;
    Sprite* const m_background;
    const float m_travelRadius, m_dragRadius;
    Point m_offset;                     // of the knob
    std::map<Touch*, Point> m_starts;   // of the fingers that rest on it
    Touch* m_steering = nullptr;
    bool m_reported = false;
    WeakPtr<IJoyStickHandler> m_handler;
};
