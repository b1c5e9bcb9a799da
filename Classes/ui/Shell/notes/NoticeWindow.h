#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class ScrollView;

// The frame in which the server's announcements stand: a title, a box that scrolls, and two buttons that
// close.
class NoticeWindow : public DialogFrame
{
protected:
    static constexpr Size FrameSize{810, 555};
    static constexpr float BoxLeft = 25, BoxBottom = 70, BoxWidth = FrameSize.width - 50;

    NoticeWindow() { setContentSize(FrameSize); }

    // The content keeps the margin from the box's sides. The priority is that of all that can be touched.
    ScrollView* addFrame(int title, float boxHeight, Node* content, float margin, int priority);
};
