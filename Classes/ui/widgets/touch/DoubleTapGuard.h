#pragma once

#include "engine/scene/Layer.h"

#include <string>

class UIGButton;

// Lies for a moment on what has just opened, or come into sight again. Nobody can have read it by then, so
// the second of two quick taps at one place is lost:
//
//     put(box, DoubleTapGuard::create());
class DoubleTapGuard : public Layer
{
public:
    static constexpr float Everywhere = 10000;   // for what comes by itself while the fingers are at work

    static DoubleTapGuard* create(float seconds = 0.4f, float reach = 40);
    bool init(float seconds, float reach);

    bool touchBegan(Touch* touch) override;

private:
    void countDown(float seconds);

    float m_secondsLeft = 0, m_reach = 0;
};

// Gives a text button another caption, and guards it: the second tap was meant for what it did before.
void changeMeaning(UIGButton* textButton, const std::string& caption);
