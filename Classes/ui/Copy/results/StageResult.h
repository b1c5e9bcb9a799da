#pragma once

#include "net/RepeatGuard.h"
#include "ui/widgets/frames/GameWindow.h"

class Line;

// The box at the end of a stage or a duel: a title that an effect reveals, amounts in picture digits, and a
// clock by which the hero leaves.
//
//     if (!StageResult::init("Athletics/rewardBox.png")) return false;
//     showTitle(Outcome::Won, 125);
//     put(this, createAmount("Expedition/expIcon.png", experience)).at(165, 58);
//     leaveEvery(5);
class StageResult : public GameWindow
{
public:
    enum class Outcome
    {
        Won,
        Lost,
        Drawn,   // has no effect, and shows at once
    };

    void update(float) override;

protected:
    bool init(const std::string& box, float boxX = 0);   // as large as that picture

    // Centred, with its lower edge at y; the effect plays so far from its middle.
    void showTitle(Outcome outcome, float y, Point toEffect = {10, -50});
    // The same in two steps, for other places.
    Placed<Sprite> addTitle(Outcome outcome);
    void revealTitle(Outcome outcome, Point effectAt);

    static Line* createAmount(const std::string& icon, int amount);   // by its lower left corner

    void leaveEvery(int seconds);   // from now on, for as long as the scene stays
    virtual void leave();           // and waits for the next scene
    // True once the stopwatch reads so many seconds more, and then it counts anew.
    bool hasWaited(int seconds);

private:
    void unloadItems();   // shows the title

    Sprite* m_title = nullptr;
    int64_t m_lastSecond = 0;
    int m_leaveSeconds = 0;
    RepeatGuard m_repeats;
};
