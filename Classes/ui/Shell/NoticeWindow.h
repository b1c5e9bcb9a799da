#pragma once

#include "engine/scene/Layer.h"

class ScrollView;

// The frame in which the server's announcements stand: a title, a box that scrolls, and two buttons that
// close.
class NoticeWindow : public Layer
{
public:
    bool touchBegan(Touch*) override { return isVisible(); }

protected:
    static constexpr float Width = 810, Height = 555;
    static constexpr float BoxLeft = 25, BoxBottom = 70, BoxWidth = Width - 50;

    NoticeWindow() { setContentSize({Width, Height}); }

    void addFrame(int title, float boxHeight, int buttonPriority);
    // Shows the top of the content, which is as wide as the view and so far from the box's sides.
    ScrollView* addScrollView(Node* content, float contentHeight, float margin, float boxHeight);
    void close() { removeFromParent(); }
};
