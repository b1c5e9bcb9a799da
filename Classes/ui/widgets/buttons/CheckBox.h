#pragma once

#include "engine/scene/Layer.h"
#include "engine/text/Label.h"
#include "game/world/Music.h"

// A box with a tick that a tap sets and removes, and perhaps a caption to its right.
class CheckBox : public Layer
{
public:
    static CheckBox* create(Node* box, Node* tick);
    bool init(Node* box, Node* tick);

    template <class Owner, class Uncheck, class Check>
    void setTarget(Owner* target, Uncheck uncheck, Check check)   // they get the check box
    {
        m_uncheck = {target, uncheck};
        m_check = {target, check};
    }
    void setCheck(bool checked, bool notify);   // calls the handler even if nothing changes
    bool isCheck() const { return m_pTick->isVisible(); }
    void setDescript(const std::string& text, Point offset, int fontSize, Color3 color);
    void fitCaption(float right);   // makes it smaller until it ends there, in the box's space
    void setSound(int sound) { m_sound = sound; }                // of a tap; none at first
    void setTouchScale(float scale) { m_fTouchScale = scale; }   // of the area that takes touches; unused

    // Each entry into a scene lowers the priority by one for every node above the check box, so that it comes
    // before all of them.
    void setTouchPriority(int priority) override;
    int getTouchPriority() const override { return m_nTouchPriority; }
    void registerWithTouchDispatcher() override;
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    Node* m_pTick = nullptr;
    Label* m_pCaption = nullptr;
    Handler<CheckBox*> m_uncheck, m_check;
    int m_sound = Sound::None;
    float m_fTouchScale = 1;
    int m_nTouchPriority = 0;
};
