#pragma once

#include "engine/base/Geometry.h"

// How the design area (960 x 640) lies on the frame, and where its touches come from.
//
// On a frame of another aspect the extended mode is on. The engine then does not fit the area itself: it
// stretches it over the whole frame (NoBorder), or on a small frame draws one point a pixel (ShowAll). The
// scene undoes that with the scale and the offset below, and may draw into the margins.
class View
{
public:
    enum Policy
    {
        ExactFit,
        NoBorder,
        ShowAll
    };

    static View& get();

    static View* Getlocal();   // the view on which the design size was last set
    static bool IsOpenViewExternMode();
    static float GetViewScale();   // the smaller of the next two
    static float GetViewXScale();
    static float GetViewYScale();
    static float GetXoffset();
    static float GetYoffset();
    static void SetViewScale(float x, float y);
    static void SetViewOffset(float x, float y);
    static void SetPhoneScreenResolution(float width, float height);   // the frame
    static void SetResourceResolution(float width, float height);      // the design size
    static void ViewExternModeInit(float width, float height, float designWidth, float designHeight);

    void setFrameSize(float width, float height) { m_frame = {width, height}; }
    Size getFrameSize() const { return m_frame; }
    void setDesignSize(float width, float height, Policy policy);   // after the frame's
    Size getDesignSize() const { return m_design; }
    Policy getPolicy() const { return m_policy; }

    Rect getViewport() const;                 // for GL, in pixels; may be larger than the frame
    Rect toPixels(const Rect& world) const;   // the clip rectangle of a place in the world
    Point toWorld(Point pixel) const;         // from a pixel counted from the upper left

    // From the window, in pixels from the upper left. While moves are suppressed none is delivered.
    void touchBegan(int finger, Point pixel);
    void touchMoved(int finger, Point pixel);
    void touchEnded(int finger, Point pixel);
    void touchCancelled(int finger, Point pixel);
    void cancelTouches();   // all, also those that wait for a frame
    void setMovesSuppressed(bool suppressed) { m_movesSuppressed = suppressed; }
    bool areMovesSuppressed() const { return m_movesSuppressed; }

private:
    Size m_frame, m_design;
    Policy m_policy = ShowAll;
    bool m_extended = false;
    Point m_viewScale{1, 1}, m_viewOffset;
    float m_contentScale = 1;   // pixels a point
    Point m_contentOffset;      // of the design area in the frame, in pixels
    bool m_movesSuppressed = false;
};
