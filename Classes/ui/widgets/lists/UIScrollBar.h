#pragma once

#include "engine/scene/Sprite.h"
#include "engine/widgets/ScrollView.h"

// Shows beside a vertical scroll view or table how far it is scrolled, and scrolls it when its lump is
// dragged. It stands at the view's right edge and follows the view by itself:
//
//     put(this, UIScrollBar::create(m_list));
class UIScrollBar : public Layer
{
public:
    enum TouchState
    {
        Normal,
        Pressed,
        Disabled
    };

    static constexpr int Lead = 3;   // it is asked for a touch so many steps before its view

    // Null for a view that goes sideways, and without one of its pictures: no bar is better than parts of
    // one.
    static UIScrollBar* create(ScrollView* view);
    bool init(ScrollView* view);
    void setState(TouchState state);

    void visit() override;
    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override { setState(Normal); }
    void touchCancelled(Touch* touch) override { setState(Normal); }

    // How far up its content a view is: 0 at the lower end, 1 at the upper one.
    static float getPlace(const ScrollView* view);

private:
    void layOut();
    void follow();

    WeakPtr<ScrollView> m_view;
    float m_viewHeight = 0, m_contentHeight = 0;   // for which it is laid out
    float m_way = 0;                               // that the lump can go
    TouchState m_state = Normal;

    Sprite *m_lowerCap = nullptr, *m_middle = nullptr, *m_upperCap = nullptr;   // of the bar
    Sprite *m_lowerEnd = nullptr, *m_grip = nullptr, *m_upperEnd = nullptr;     // of the lump
    Node* m_lump = nullptr;
};
