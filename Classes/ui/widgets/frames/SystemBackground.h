#pragma once

#include "engine/scene/Layer.h"

// Unused.
// The frame of a window on the whole screen, with a close button. It claims every touch once it is told to:
//
//     SystemBackground* frame = SystemBackground::create();
//     put(frame, MallPanel::create());
//     frame->setTouchPriority(-1);
//     frame->setTouchEnabled(true);
//     addNodeToScene(frame, SceneTag::FeaturePanel);
class SystemBackground : public Layer
{
public:
    static SystemBackground* create();   // null when a picture is missing
    bool init() override;

    void setTitle(const std::string& text, Point point);   // one more at each call
    void closeFrame(Object* sender = nullptr);             // and the bag, if it is open

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    Node* m_pressedPicture = nullptr;
    bool m_closePressed = false;
};
