#pragma once

#include "engine/scene/Layer.h"

// A toggle that turns its picture by a quarter at each tap. It begins in state true, upright.
class UIRotateButton : public Layer
{
public:
    static UIRotateButton* create(Node* first, Node* second, int touchPriority);
    bool init(Node* first, Node* second, int touchPriority);   // the second is shown while it is pressed

    template <class Owner, class Function>
    void setHandler(Owner* owner, Function function)   // gets the toggle and its new state
    {
        m_handler = {owner, function};
    }
    void rotate(bool state);
    bool IsRotated() const { return !m_state; }   // unused

    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { showPressed(false); }

private:
    bool isRotating() const;
    void showPressed(bool pressed);

    Node *m_inner = nullptr, *m_first = nullptr, *m_second = nullptr;
    Handler<Node*, bool> m_handler;
    bool m_state = true;
};
