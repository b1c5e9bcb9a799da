#pragma once

#include "engine/base/Geometry.h"

// How the design size (960 x 640) lies on the frame, and where its touches come from.
//
// On a frame of another aspect the extended mode is on: the game's scene is scaled and centred by the game
// itself and may draw into the margins, whose size the functions below tell.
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
    static float GetViewScale();   // the smaller one
    static float GetViewXScale();
    static float GetViewYScale();
    static float GetXoffset();
    static float GetYoffset();
    static void SetViewScale(float x, float y);
    static void SetViewOffset(float x, float y);
    static void SetPhoneScreenResolution(float width, float height);
    static void SetResourceResolution(float width, float height);
    static void ViewExternModeInit(float width, float height, float designWidth, float designHeight);

    void setFrameSize(float width, float height);
    Size getFrameSize() const { return m_frame; }
    void setDesignSize(float width, float height, Policy policy);
    Size getDesignSize() const { return m_design; }
    int getPolicy() const;

    Rect getViewport() const;                 // for GL, in pixels
    Rect toPixels(const Rect& world) const;   // the clip rectangle of a place in the world
    Point toWorld(Point pixel) const;         // from a pixel counted from the upper left

    // From the window, in pixels from the upper left. While moves are suppressed none is delivered.
    void touchBegan(int finger, Point pixel);
    void touchMoved(int finger, Point pixel);
    void touchEnded(int finger, Point pixel);
    void touchCancelled(int finger, Point pixel);
    void setMovesSuppressed(bool suppressed) { m_movesSuppressed = suppressed; }

private:
    Size m_frame, m_design;
    Policy m_policy = ShowAll;
    bool m_movesSuppressed = false;
};
