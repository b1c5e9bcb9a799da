#pragma once

#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/texts/extLabelTTF.h"

class Countdown;
struct DropMsg;
struct GetPlayerTrialsLand;

// The box over the trial land's map: the starts and the time that are left, the button that starts a trial,
// and what other players have found.
class TrialBoard : public GameWindow, public IExtLabelTTFHandler
{
public:
    static TrialBoard* create(Handler<UIGButton*> onStart);
    bool init(Handler<UIGButton*> onStart);

    void show(const GetPlayerTrialsLand& trial);   // the drops only once
    int getSecondsLeft() const;

    void OnTouchBeganTouched(Touch*, const std::any&) override {}
    void OnTouchEnded(Touch* touch, const std::any& finder) override;

private:
    void addState(int startsLeft);
    void addDrops(const std::vector<DropMsg>& drops);
    Node* createDropLine(const DropMsg& drop, float width);

    Handler<UIGButton*> m_onStart;
    Label* m_startsLeft = nullptr;
    Countdown* m_time = nullptr;   // null until the first state
    UIGButton* m_start = nullptr;
};
