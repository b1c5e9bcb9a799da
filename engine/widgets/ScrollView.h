#pragma once

#include "engine/scene/Layer.h"

class ScrollView;

class ScrollViewDelegate
{
public:
    virtual void scrollViewDidScroll(ScrollView* view) {}   // at every change of the offset
    virtual void scrollViewDidZoom(ScrollView* view) {}     // no view zooms yet; unused

protected:
    ~ScrollViewDelegate() = default;
};

// Shows a part of a larger node, its container, which a finger can drag and flick. Children that are added to
// the view go into the container, and the view's content size is the container's.
//
// The offset is the container's position in the view: (0, 0) shows the lower left of the content, scrolled
// values are negative.
class ScrollView : public Layer
{
public:
    enum Direction
    {
        Horizontal,
        Vertical,
        Both
    };

    static ScrollView* create(Size viewSize = {}, Node* container = nullptr);   // null: one of its own
    ScrollView();
    bool init(Size viewSize, Node* container);

    void setViewSize(Size size);
    Size getViewSize() const { return Node::getContentSize(); }
    void setContentSize(Size size) override;
    const Size& getContentSize() const override;
    Rect boundingBox() const override;    // of the view
    void setContainer(Node* container);   // may be null
    Node* getContainer() const;
    void setDirection(Direction direction) { m_direction = direction; }
    Direction getDirection() const { return m_direction; }
    void setDelegate(ScrollViewDelegate* delegate) { m_delegate = delegate; }

    // Taken as given, not kept within the limits.
    void setContentOffset(Point offset);
    void scrollTo(Point offset, float seconds = 0.3f);
    Point getContentOffset() const;
    Point getMinOffset() const;   // view size - content size; positive when the content is smaller

    void setDragEnabled(bool enabled) { m_dragEnabled = enabled; }
    bool isDragging() const { return m_dragging; }
    bool wasTapped() const;   // by the last touch, wherever it lifted
    void letGo();             // of the touch in hand, which then counts for nothing

    // False when a scroll view above the node hides the touched place, scrolls by this touch, was just
    // flicking, or isn't settled there.
    static bool leavesTouchTo(const Node* node, const Touch* touch);
    // False when a scroll view above the node has scrolled the place out of sight, however fast it glides.
    static bool showsPlace(const Node* node, Point place);
    // False where something else lies under the finger than a moment ago: the touch may only scroll.
    virtual bool isSettled(const Touch* touch) const { return true; }

    using Layer::addChild;
    void addChild(Node* child, int zOrder, int tag) override;
    void visit() override;
    void onExit() override;
    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

protected:
    virtual void didScroll();
    virtual void taken(const Touch* touch) {}    // a finger has taken hold of the list
    virtual void tapped(const Touch* touch) {}   // by a touch that neither scrolled nor stopped a glide

private:
    struct Trace   // where the finger was after a frame, and how long that took
    {
        Point finger;
        float seconds;
    };

    Rect getWorldRect() const;
    Point getEnd() const;
    void moveTo(Point offset);
    void advance(float seconds);
    float getGlideSpeed() const { return m_gliding ? distance(m_speed, {}) : 0; }
    Point getFingerSpeed();

    Direction m_direction = Both;
    WeakPtr<Node> m_container;
    WeakPtr<ScrollViewDelegate> m_delegate;

    WeakPtr<Touch> m_touch, m_lastTouch;
    Point m_touchDown;   // in the world, since the view itself may be on a page that moves
    Point m_finger;      // where it was last seen, in the view
    std::vector<Trace> m_trail;
    bool m_dragEnabled = true, m_dragging = false, m_moved = false;

    bool m_gliding = false;
    Point m_speed;
    float m_stoppedSpeed = 0;   // of the glide that the last touch has stopped
    Point m_from, m_to;         // of scrollTo, while it has seconds to go
    float m_duration = 0, m_left = 0;
};
