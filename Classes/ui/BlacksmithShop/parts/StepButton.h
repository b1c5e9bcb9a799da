#pragma once

#include "engine/scene/Layer.h"

class Label;

// A button that gives steps while it is held, the larger the longer that lasts, and one more when it is let
// go. A message box takes the finger off it. Its place is that of its lower left corner.
class StepButton : public Layer
{
public:
    enum Direction
    {
        Up = 1,
        Down = -1
    };

    // Pictures may be missing. The handler gets the step, with its sign.
    static StepButton* create(
        Direction direction, Handler<int> step, Node* normal, Node* touched = nullptr,
        Node* disabled = nullptr);
    bool init(Node* normal, Node* touched, Node* disabled);

    void setEnable(bool enabled);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch*) override { letGo(); }
    void onExit() override;

private:
    void repeat(float seconds);
    void letGo();
    void showState();

    Direction m_direction = Up;
    Handler<int> m_step;
    Node *m_normal = nullptr, *m_touched = nullptr, *m_disabled = nullptr;
    bool m_enabled = true, m_pressed = false, m_underFinger = false;
    float m_held = 0, m_gathered = 0;
};

// A number from 0 to a maximum, between a minus and a plus.
class StepInputControl : public Node
{
public:
    static StepInputControl* create(Handler<int> change, int maximum = 99);
    bool init();

    int getValue() const { return m_value; }
    void setValue(int value);   // tells of a change

private:
    StepButton* createButton(StepButton::Direction direction, const std::string& name);
    void doStep(int step) { setValue(std::clamp(m_value + step, 0, m_maximum)); }
    void show();

    int m_value = 0, m_maximum = 0;
    Handler<int> m_change;
    StepButton *m_minus = nullptr, *m_plus = nullptr;
    Label* m_number = nullptr;
};
