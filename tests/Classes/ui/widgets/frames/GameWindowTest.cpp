/*
 * Checks which touches get past a window that covers part of the scene. Buttons that log their
 * names stand under, in, beside and above windows of 200 x 200, so (25, 25) is inside a window and
 * (425, 25) beside it. What is drawn later covers what is drawn before, and the window's mode
 * decides about touches beside it. A closed window goes on guarding against the second half of a
 * double tap for a moment.
 */
#include "ui/widgets/frames/GameWindow.h"

#include "engine/base/Clock.h"
#include "engine/widgets/Menu.h"
#include "tests/WidgetStage.h"

namespace
{
using Beside = GameWindow::Beside;

class GameWindows : public WidgetStage
{
protected:
    GameWindow* addWindow(Node* parent, Beside beside = Beside::Blocked)
    {
        return put(parent, created(new GameWindow, Size{200, 200}, beside));
    }
    void addButton(Node* parent, Point place, const std::string& name, int priority = 0)
    {
        put(parent, UIGButton::create(picture(50, 50)))
            .at(place)
            .priority(priority)
            .click(owner.get(), [=, this] { owner->log += name; });
    }
    // called() also empties the log, so the result holds just what this tap caused.
    std::string tapped(float x, float y)
    {
        tap(x, y);
        return called();
    }
};

TEST_F(GameWindows, WhatIsCoveredTakesNoTouchWhateverItsPriority)
{
    // A lower number is served earlier, so by priority alone this button would win over all the
    // others.
    addButton(scene, {0, 0}, "under", -500);
    MenuItem* item = MenuItem::create(picture(50, 50), nullptr, {owner.get(), &Owner::onOther});
    put(scene, Menu::create({item})).at(425, 25);
    GameWindow* lower = addWindow(scene);
    addButton(lower, {100, 0}, "own", 7);
    addButton(scene, {600, 0}, "over", 9);
    EXPECT_EQ(tapped(25, 25) + tapped(425, 25) + tapped(125, 25) + tapped(625, 25), "ownover");

    GameWindow* upper = addWindow(lower);
    EXPECT_EQ(tapped(125, 25), "");
    upper->close();
    // A hidden window covers nothing, so the button and the menu below answer again.
    lower->setVisible(false);
    EXPECT_EQ(tapped(25, 25) + tapped(425, 25), "underother ");
}

TEST_F(GameWindows, TheOneThatIsDrawnLastCoversAndAWaitComesBeforeAll)
{
    GameWindow* front = addWindow(scene);
    front->setZOrder(5);
    addButton(front, {0, 0}, "front");
    addButton(addWindow(scene), {0, 0}, "back");
    // The front window has z-order 5 and is drawn over this button, which answers only because it
    // is Uncoverable.
    addButton(scene, {600, 0}, "wait", CoverLayer::Uncoverable);
    EXPECT_EQ(tapped(25, 25) + tapped(625, 25), "frontwait");
}

TEST_F(GameWindows, ATouchBesidePassesOrCloses)
{
    addButton(scene, {0, 0}, "under");
    addButton(scene, {400, 0}, "beside");
    addWindow(scene, Beside::Passes);
    EXPECT_EQ(tapped(25, 25) + tapped(425, 25), "beside");

    // The reference keeps the tip alive after it closes, so that getParent() can still be asked.
    const RefPtr<GameWindow> tip = addWindow(scene, Beside::Closes);
    tap(25, 25);
    press(425, 25);
    // Pressed beside the tip but released on it, which doesn't count as a tap beside it.
    lift(25, 25);
    EXPECT_TRUE(tip->getParent());
    EXPECT_EQ(tapped(425, 25), "");
    EXPECT_FALSE(tip->getParent());
}

TEST_F(GameWindows, ASecondTapThatWasForAWindowIsLostWhenItHasClosed)
{
    const struct
    {
        Beside beside;
        float x;
        // Ticks are microseconds: 0.4 s still counts as a double tap, 0.6 s no longer does.
        int64_t ticks;   // from the first tap until it closes
        const char* second;
    } cases[] = {
        {Beside::Blocked, 25, 400'000, ""},      {Beside::Blocked, 425, 400'000, ""},
        {Beside::Passes, 25, 400'000, ""},       {Beside::Passes, 425, 400'000, "beside"},
        {Beside::Closes, 25, 400'000, ""},       {Beside::Closes, 425, 400'000, "beside"},
        {Beside::Blocked, 25, 600'000, "under"},
    };
    // Static, because a lambda without captures can't reach a local variable of the test.
    static int64_t ticks = 0;
    setClockTicks([] { return ticks; });
    addButton(scene, {0, 0}, "under");
    addButton(scene, {400, 0}, "beside");
    for (const auto& each : cases)
    {
        GameWindow* window = addWindow(scene, each.beside);
        tapped(each.x, 25);
        ticks += each.ticks;
        window->close();
        EXPECT_EQ(tapped(each.x, 25), each.second) << int(each.beside) << " " << each.x;
        wait(1);   // the guard goes
    }
    setClockTicks(nullptr);
}
}
