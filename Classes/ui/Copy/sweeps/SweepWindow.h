#pragma once

#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/notices/PendingReply.h"

class Column;

// What the windows of all sweeps have: a frame on the left for an explanation and later the rounds, and one
// button that starts and stops.
class SweepWindow : public DialogFrame
{
protected:
    bool init(float height, const std::string& title, int titleSize);

    void addExplanation(int headingText, std::initializer_list<int> paragraphTexts);
    Column* addRules(int fastRuleText, float width);   // by its upper left corner
    Placed<UIGButton> addStartButton(int fontSize);

    virtual void start() = 0;
    virtual void stop() = 0;
    void setRunning(bool running, int captionText);
    bool isSweeping() const { return m_running; }

    Node* m_explanation = nullptr;
    PendingReply m_request;   // the button rests while there is one

private:
    void onStartButton();

    UIGButton* m_start = nullptr;
    bool m_running = false;
};

inline constexpr Color3 SweepGain{111, 187, 65};

std::string nameOfDungeon(int copyId);   // empty for one that the table lacks
