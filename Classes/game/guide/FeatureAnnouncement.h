#pragma once

#include "engine/scene/Layer.h"

// Shows a feature that has opened, and takes every touch. At a tap it gives way to its icon, which flies to
// the feature's button and bursts there.
class FeatureAnnouncement : public Layer
{
public:
    static FeatureAnnouncement* create(const std::string& icon, const std::string& text, Handler<> onTap);
    bool init(const std::string& icon, const std::string& text, Handler<> onTap);

    void flyTo(Point destination, Handler<> onDone);   // further taps do nothing
    bool touchBegan(Touch* touch) override;

private:
    void onPlayAnim();

    Layer* m_board = nullptr;
    Node* m_flyingIcon = nullptr;
    Handler<> m_onTap, m_onDone;
};
