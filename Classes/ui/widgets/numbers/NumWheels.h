#pragma once

#include "ui/widgets/numbers/NumRinglikeScroll.h"

enum ThreeNumScrollBoxEvent
{
    WheelTurns,
    WheelsRest,   // all of them
    ValueChanged
};

// A number that is picked with a wheel for each digit. At first it is 1.
class NumWheels : public Layer, public NumRingLikeScrollNotify
{
public:
    static NumWheels* create(int digits, float step);   // from the corner of one wheel to that of the next
    bool init(int digits, float step, Point first = {});

    int getNumValue() const;
    bool isScrolling() const;   // a confirm button should wait until they rest

    // Called with the event.
    template <class Owner, class Function>
    void setEventCallback(Owner* owner, Function function)
    {
        m_callback = {owner, function};
    }
    void setTouchPriority(int priority) override;

private:
    void onChangeValue(NumRinglikeScroll*) override { m_callback(ValueChanged); }
    void onStartScrolling(NumRinglikeScroll*) override { __notifyScrolling(); }
    void onStartFixCellPosition(NumRinglikeScroll*) override { __notifyScrolling(); }
    void onEndScrollling(NumRinglikeScroll* wheel) override { onEndFixCellPosition(wheel); }
    void onEndFixCellPosition(NumRinglikeScroll* wheel) override;
    void __notifyScrolling() { m_callback(isScrolling() ? WheelTurns : WheelsRest); }

    std::vector<NumRinglikeScroll*> m_wheels;   // the first digit first
    Handler<ThreeNumScrollBoxEvent> m_callback;
};

// The frame around three wheels, and what lies over them. A picture that is smaller than they are is
// stretched.
Sprite* createWheelFrame();
Sprite* createWheelCover(const std::string& file);
