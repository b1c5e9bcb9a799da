#pragma once

#include "engine/scene/Layer.h"

class CChatModel;

// The newest public lines in the corner of the screen, beside a picture that opens the chat. It blinks while
// a private line waits. A fight has only the lines.
class CChatWidgetView : public Layer
{
public:
    static CChatWidgetView* create(CChatModel& model);
    bool init(CChatModel& model);

    void update(float) override;
    void visit() override;
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    WeakPtr<CChatModel> m_model;
    Node* m_background = nullptr;
    bool m_isBlinking = false, m_opensPrivate = false;
};
