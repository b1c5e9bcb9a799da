#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

class Node;

// One finger on the screen: the same object from its begin to its end. Its place is in design points and goes
// beyond the design size in the margins.
class Touch : public Object
{
public:
    Touch(int finger, Point location) : m_finger(finger), m_location(location) {}

    int getFinger() const { return m_finger; }
    Point getLocation() const { return m_location; }
    bool isOn(const Node* node) const;   // within its bounding box
    void moveTo(Point location) { m_location = location; }

private:
    int m_finger;
    Point m_location;
};

// Who can be asked by the touch dispatcher. The singular calls go to targeted delegates, the plural ones,
// which bring a single touch as well, to untargeted ones.
class TouchDelegate
{
public:
    virtual bool touchBegan(Touch* touch) { return false; }   // true: claims it, moves and end included
    virtual void touchMoved(Touch* touch) {}
    virtual void touchEnded(Touch* touch) {}
    virtual void touchCancelled(Touch* touch) {}

    virtual void touchesBegan(Touch* touch) {}
    virtual void touchesMoved(Touch* touch) {}
    virtual void touchesEnded(Touch* touch) {}
    virtual void touchesCancelled(Touch* touch) {}

protected:
    ~TouchDelegate() = default;
};
