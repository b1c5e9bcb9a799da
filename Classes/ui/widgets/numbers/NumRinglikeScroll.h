#pragma once

#include "engine/scene/Layer.h"

class NumRinglikeScroll;

// After a drag the wheel glides (Scrolling), and then snaps to the nearest digit (FixCellPosition); after a
// tap it only snaps.
class NumRingLikeScrollNotify
{
public:
    virtual ~NumRingLikeScrollNotify() = default;
    virtual void onChangeValue(NumRinglikeScroll* wheel) {}   // by setFocusNum, never by a finger
    virtual void onStartScrolling(NumRinglikeScroll* wheel) {}
    virtual void onEndScrollling(NumRinglikeScroll* wheel) {}
    virtual void onStartFixCellPosition(NumRinglikeScroll* wheel) {}
    virtual void onEndFixCellPosition(NumRinglikeScroll* wheel) {}
};

// A wheel with the digits 0 to 9, which a finger turns and flicks. It always comes to rest on one of them.
class NumRinglikeScroll : public Layer
{
public:
    static NumRinglikeScroll* create();
    bool init() override;
    void setContentSize(Size size) override;   // three digits high at first

    void setFocusNum(int number);   // stands still there
    int getFocusNum() const;        // the digit in the middle
    bool isScrolling() const { return m_phase != Resting; }
    void setNotifier(NumRingLikeScrollNotify* notifier) { m_notifier = notifier; }

    void update(float seconds) override;
    void visit() override;
    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    enum Phase
    {
        Resting,
        InHand,   // turned by a finger, or caught by it
        Gliding,
        Snapping
    };
    struct Moment
    {
        float finger = 0;
        int64_t ticks = 0;
    };

    void turnBy(float way);
    void glide(float seconds);
    void snap(float seconds);
    void changeTo(Phase next);

    Node* m_columns[2] = {};   // one continues the other
    float m_digitHeight = 0;
    float m_turned = 0;   // upwards, since the 0 was in the middle; less than once round

    WeakPtr<Touch> m_touch;
    Moment m_start, m_last;   // of the finger's way in one direction
    float m_speed = 0;        // of the glide that follows
    float m_settling = 0;     // seconds until it stands on a digit
    Phase m_phase = Resting;
    bool m_moved = false;
    WeakPtr<NumRingLikeScrollNotify> m_notifier;
};
