#pragma once

#include "ui/widgets/touch/UIMTObject.h"

class Cooldown;
class OperateButton;
class Sprite;

class IOperateButtonHandler
{
public:
    virtual ~IOperateButtonHandler() = default;
    virtual bool onOperateButtonClick(OperateButton* button) = 0;   // false refuses the press
    virtual void onOperateButtonDown(OperateButton* button) = 0;    // again and again while it is held
    virtual void onOperateButtonUp(OperateButton* button) {}
    virtual void onOperateButtonDisable(OperateButton* button) {}   // touched while it is grey or cooling
};

// A round skill button, centred on its place. Its tag is the skill's id.
class OperateButton : public UIMTObject
{
public:
    static constexpr float RepeatSeconds = 0.2f;   // while it is held

    static OperateButton* create(Sprite* frame, Sprite* icon, float radius);
    bool init(Sprite* frame, Sprite* icon, float radius);

    void setEventHandler(IOperateButtonHandler* handler) { m_handler = handler; }
    void startCD(int seconds);   // less than one only takes the grey away
    void setGlay(bool grey);
    bool isGray() const { return m_grey; }

    void onExit() override;
    void update(float seconds) override;
    bool isTouchValidZoom(Touch* touch) override;
    bool onTouchBegan(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override { setPressed(false); }

private:
    void setPressed(bool pressed);
    void onCooldownOver();
    void enableWhenReady();

    std::vector<Node*> m_pictures;   // frame and icon
    Cooldown* m_cooldown = nullptr;
    float m_radius = 0;
    float m_heldSeconds = 0;   // since the handler was last told
    bool m_pressed = false, m_grey = false;
    WeakPtr<IOperateButtonHandler> m_handler;
};
