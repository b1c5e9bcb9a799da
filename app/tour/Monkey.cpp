/*
 * Plays with random input and fails when the screen stops answering. `runMonkey` lets Monkey act
 * and pause in turn, and every fifth step Watch compares the widgets in sight with those of its
 * last look. All chance comes from one generator, so an added or moved roll changes everything
 * after it for the same seed.
 */
#include "app/tour/Monkey.h"

#include "app/tour/Hand.h"
#include "app/tour/Sight.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/Keyboard.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"
#include "engine/widgets/MenuItem.h"
#include "ui/widgets/touch/UITouchable.h"

#include <random>

namespace
{
constexpr const char* Texts[] = {
    "1",
    "0",
    "7",
    "-3",
    "99999999999",
    "Borin",
    "%s%n%",
    "Đường",
    "a b, c",
    "#",
    "The quick brown fox jumps over the lazy dog"};

constexpr int Patience = 1000;   // steps, some minutes of the game's time

bool isWidget(Node* node)
{
    return dynamic_cast<MenuItem*>(node) || dynamic_cast<UITouchable*>(node);
}

// Notices a screen on which the same widgets stay in sight, whatever is touched.
class Watch
{
public:
    static constexpr int Every = 5;   // steps

    void look(Hand& hand)
    {
        m_sameFor = hasChanged() ? 0 : m_sameFor + Every;
        // m_sameFor grows by 5, so it meets 250 and 1000 exactly; another value of Every must
        // divide both. The first sweep at 250 may fail without harm, the one at 1000 may not.
        if (m_sameFor == Patience / 4) tapEverywhere(hand);
        if (m_sameFor == Patience && !tapEverywhere(hand))
            throw TourFailure("the screen takes no touch any more");
    }

private:
    bool hasChanged()
    {
        std::vector<WeakPtr<Node>> widgets;
        for (Node* node : nodesInSight())
            if (isWidget(node)) widgets.push_back(node);
        // After the swap m_widgets holds the new ones and `widgets` the old. The first look
        // compares with an empty list, so widgets in sight count as a change.
        widgets.swap(m_widgets);
        return !std::ranges::equal(widgets, m_widgets, {}, &WeakPtr<Node>::get, &WeakPtr<Node>::get);
    }

    // A tutorial leaves only one spot open, which chance may never hit. True when something has answered.
    bool tapEverywhere(Hand& hand)
    {
        // 24 by 16 places, 40 apart: up to 384 taps, ending with the first that changes the
        // widgets.
        for (float y = 20; y < 640; y += 40)
            for (float x = 20; x < 960; x += 40)
            {
                hand.tap({x, y});
                if (!hasChanged()) continue;
                m_sameFor = 0;
                return true;
            }
        return false;
    }

    std::vector<WeakPtr<Node>> m_widgets;
    int m_sameFor = 0;
};

class Monkey
{
public:
    Monkey(unsigned seed, Hand& hand) : m_dice(seed), m_hand(hand) {}

    void act()
    {
        const unsigned choice = roll(100);
        // With a keyboard open, half of the acts write and 20 in 100 tap; otherwise 70 tap. Of the
        // rest 10 double-tap, 18 drag and 2 press back.
        if (Keyboard::get().getClient() && choice < 50) return write();
        if (choice < 70) return m_hand.tap(choosePlace());
        if (choice < 80) return m_hand.doubleTap(choosePlace());
        if (choice >= 98) return KeyDispatcher::get().deliver(AndroidKey::Back);
        const Point from = choosePlace();
        m_hand.drag(from, choosePlace(), 0.1);
    }

    // One in ten lasts half a second, the others 0 to 3 steps, where `pass` makes at least one of
    // 0.
    double pause() { return roll(10) ? roll(4) / 60.0 : 0.5; }

private:
    unsigned roll(std::size_t sides) { return m_dice() % sides; }

    void write()
    {
        Keyboard::get().type(Texts[roll(std::size(Texts))]);
        if (roll(3) == 0) Keyboard::get().backspace();
        if (roll(2) == 0) Keyboard::get().enter();
    }

    // Mostly a widget or a text, and rather one in front, since those behind a window take no touch.
    Point choosePlace()
    {
        const bool wantsText = roll(5) == 0;
        std::vector<Node*> nodes = nodesInSight();
        std::erase_if(
            nodes, [=](Node* node) { return wantsText ? !dynamic_cast<Label*>(node) : !isWidget(node); });
        // Braces evaluate from left to right, so x is rolled before y on any compiler.
        if (nodes.empty() || roll(8) == 0) return {float(roll(960)), float(roll(640))};
        // The inner roll sets how far back the outer one may reach, which favours the front: of
        // two nodes the first comes up three times in four.
        return middleOf(nodes[roll(1 + roll(nodes.size()))]);
    }

    std::mt19937 m_dice;
    Hand& m_hand;
};
}

void runMonkey(unsigned seed, int steps, Hand& hand, Frames& frames)
{
    Director::get().setEndless(true);
    Watch watch;
    for (Monkey monkey(seed, hand); steps > 0; --steps)
    {
        monkey.act();
        frames.pass(monkey.pause());
        if (steps % Watch::Every == 0) watch.look(hand);
    }
    Director::get().setEndless(false);
}
