#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Sprite.h"

#include <optional>

// The frame of a full panel: one picture stretched over the panel's rectangle, with a close button that takes
// the frame away with all that is in it.
class CommonBackGround : public Layer
{
public:
    // Touches on the panel are always claimed, those beside it if wanted.
    static CommonBackGround*
    create(const std::string& imageName, const Rect& panelRect, bool swallowOutside, int touchPriority);
    bool init(const std::string& imageName, const Rect& rect);
    bool reset(const std::string& imageName, const Rect& rect);   // the panel's rectangle stays; unused
    // Only the frame's picture; null when there is none.
    static Sprite* createPicture(const std::string& imageName, Size size);

    // One picture stands in for the other; without both nothing changes.
    void SetCloseButtonImage(
        const std::string& normalName, const std::string& pressedName, std::optional<Point> position = {},
        std::optional<Rect> touchRect = {});
    template <class Owner, class Function>
    void SetCloseCallBack(Owner* target, Function function)   // before the frame goes
    {
        m_closeCallback = {target, function};
    }
    void SetColorBackGround(Color4 color);   // behind the frame, on the whole screen; unused
    void SetBgVisible(bool visible) { m_frame->setVisible(visible); }   // unused

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { showClosePressed(false); }

private:
    void showClosePressed(bool pressed);

    Node *m_frame = nullptr, *m_close = nullptr, *m_closePressed = nullptr;
    Rect m_rect, m_panelRect, m_closeRect;
    bool m_bSwallowOutside = true;
    Handler<> m_closeCallback;
};
