#pragma once

#include "engine/scene/Layer.h"

#include <string>

class UIGButton;
class UIObject;

// Lies for a moment on what has just opened, changed, or come into sight again. Nobody can have read it by
// then, so a quick second tap where the last one was is lost. A touch elsewhere is meant, and ends the guard.
// On a widget it lets all touches beside that pass. Each GameWindow opens with one; others, and what changes
// in a window, need their own:
//
//     put(box, DoubleTapGuard::create());
class DoubleTapGuard : public Layer
{
public:
    static constexpr float ReactionTime = 0.3f, ReadingTime = 0.6f;
    static constexpr float SamePlace = 40;
    static constexpr float Everywhere = 10000;   // for what comes by itself while the fingers are at work

    static DoubleTapGuard* create(float seconds = 0.4f, float reach = SamePlace);
    bool init(float seconds, float reach);
    // For a question, and for what opens over rows or places of which the next one may be tapped already: it
    // takes no touch at all until somebody can have seen it. A window whose buttons a player finds blindly
    // needs none.
    static DoubleTapGuard* createForOpening(float secondsUnseen = ReactionTime);
    // Comes with a reply. Whoever taps on and on where he has just asked means it, if the same widget still
    // lies there; only a double tap's second one is lost.
    static DoubleTapGuard* createForReply(float seconds = 0.4f);
    static bool liesOn(Node* node);              // for keys, which have no place
    bool isOnUnseen(const Touch* touch) const;   // on what has opened so lately
    static float secondsSeen(float frame);       // how much of a frame's time a player can read

    bool touchBegan(Touch* touch) override;

private:
    void countDown(float seconds);

    Point m_lastTouch;
    WeakPtr<UIObject> m_asker;
    float m_secondsLeft = 0, m_reach = 0;
    float m_secondsUnseen = 0;
};

// Guards a button that does something else now: a tap before that can be read, or a finger that is still on
// it, was meant for what it did before.
void changeMeaning(UIGButton* button);
void changeMeaning(UIGButton* textButton, const std::string& caption);   // unless it says the same as before
