#pragma once

#include "engine/widgets/ScrollView.h"

// A small box that opens beside a point, inside the window, and scrolls a content that is larger than itself.
// A touch beside it closes it. Its lower left corner stands at its place.
class ScrollBox : public Layer
{
public:
    static ScrollBox* create(Point point = {});
    bool init(Point point);

    void setContentSize(Size size) override;   // of the box and of what is seen of the content
    void setBackGround(Node* node);            // the box takes its size, and the content keeps its view
    void setBoxContainer(Node* content);       // begins at its top
    void setContainerExtOffset(float x, float y) { m_view->setPosition(x, y); }   // from the box's corner
    void setScrollDirection(ScrollView::Direction direction) { m_view->setDirection(direction); }
    void setTouchPriority(int priority) override;
    virtual void closeScrollBox() { removeFromParent(); }

    bool touchBegan(Touch* touch) override;

private:
    void showTop();
    void adjustPosition();

    Point m_point;
    ScrollView* m_view = nullptr;
    Node *m_background = nullptr, *m_content = nullptr;
};

// Shows a content in the usual frame, at most so large; a size of 0 sets no limit. It stands in the parent,
// or else in the scene.
ScrollBox* showScrollTip(
    Point point, Node* content, int touchPriority, Size margin, Size maxSize = {}, Node* parent = nullptr);
