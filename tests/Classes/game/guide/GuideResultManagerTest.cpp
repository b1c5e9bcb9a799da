/*
 * Runs tutorial guides against a simulated town and checks the arrows they show, the touches they
 * lock out and the requests they send. Tests write guides as XML rows of an action, start
 * conditions and finish conditions, then log in at level 60. Opening windows, clicking, using
 * skills and server answers reach the tutorial as events; each may finish the current step and let
 * another begin. The request log is emptied by take(), so the order of those calls decides which
 * requests a check sees.
 */
#include "game/guide/ArrowTip.h"
#include "game/guide/GuideNotices.h"
#include "game/guide/GuideTasks.h"
#include "game/guide/LockScreen.h"
#include "tests/SentRequests.h"
#include "tests/TownStage.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/GameWindow.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
// The XML texts below spell these same numbers out, 80003 for the window and 904 for the button,
// so a change here has to be made there too.
constexpr int Panel = GuideWindow::Skills, Learn = 904;

std::string condition(int type, int value, const std::string& more = "")
{
    return "<condition type='" + std::to_string(type) + "' value='" + std::to_string(value) + "' " + more +
           "/>";
}

// Rows with the same guide number are successive steps of one guide.
std::string stepOf(int guide, const std::string& action, const std::string& start, const std::string& finish)
{
    return "<playerguide lock='1' id='" + std::to_string(guide) + "'><action " + action +
           "/><startconditions>" + start + "</startconditions><finishconditions>" + finish +
           "</finishconditions></playerguide>";
}

const std::string AtLearn = "type='201' uiid='80003' value='904' dir='2' text='Here'";
const std::string AtMainButton = "type='201' uiid='80001' value='804' dir='6' text='Menu'";
const std::string LearnClicked = condition(107, Learn, "uiid='80003'");

class Tutorial : public TownStage
{
protected:
    // With a button at (100, 100) that the guides know, and another one at (300, 100).
    Node* openWindow()
    {
        // The window is registered before its button, and both under the ids that the guide rows
        // name. The button with the Learn id reports its own click, which is what condition 107
        // waits for; the other one only notes that it was reached.
        Node* window = put(world().getScene(), Node::create());
        tutorial().AddUI(window, Panel);
        UIGButton* learn =
            put(window, UIGButton::create(picture(80, 40))).anchor(0, 0).at(100, 100).priority(-5);
        learn->setClick({window, [] { tutorial().SetClickUIElement(Panel, Learn); }});
        put(window, UIGButton::create(picture(80, 40)))
            .anchor(0, 0)
            .at(300, 100)
            .priority(-5)
            .click(owner.get(), &Owner::onOther);
        tutorial().AddUIElement(nullptr, learn, ElementKind::Button, Panel, Learn);
        return window;
    }
    void start(const std::string& guides)
    {
        writeGuides(guides);
        logIn(60);
        enterTown();
    }
    // The tap at (320, 120) falls inside the second button, which covers 300 to 380 by 100 to 140.
    // A lock swallows it, and then no call is noted.
    bool isOtherButtonFree()
    {
        tap(320, 120);
        return called() == "other ";
    }

    SentRequests& sent = SentRequests::get();
};
}

TEST_F(Tutorial, AnArrowLocksTheScreenUntilItsTargetIsClickedAndThenTheNextGuideBegins)
{
    start(
        stepOf(1, AtLearn, condition(106, Panel), LearnClicked) +
        stepOf(2, AtMainButton, condition(101, 1), condition(120, BottomMenu::Unfolded)));
    EXPECT_THAT(inScene<ArrowTip>(), IsEmpty());

    openWindow();
    ASSERT_EQ(inScene<ArrowTip>().size(), 1);
    // The button's middle is at 100 + 80 / 2 = 140, so x is 140 - 69.5 = 70.5; y is 60 above the
    // button's own 100.
    EXPECT_EQ(inScene<ArrowTip>()[0]->getPosition(), (Point{140 - 139 / 2.f, 160}));
    EXPECT_FALSE(isOtherButtonFree());

    // The click meets condition 107 and ends guide 1. That in turn is the start condition of guide
    // 2, so an arrow and a lock are there again without a further event from the test.
    tap(120, 120);
    EXPECT_THAT(sent.take(), testing::Contains(requestOf(MessageId::GuideFinished, 1)));
    EXPECT_EQ(inScene<ArrowTip>().size(), 1);
    EXPECT_FALSE(isOtherButtonFree());

    tapMainButton();
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::GuideFinished, 2)));
    EXPECT_THAT(inScene<ArrowTip>(), IsEmpty());
    EXPECT_TRUE(isOtherButtonFree());
}

TEST_F(Tutorial, AStepStartsWhenAllPlainConditionsAndOneAlternativeHold)
{
    const std::string yes = condition(103, 60), no = condition(103, 61);
    // Either value of exclude makes a condition an alternative. Plain conditions must all hold;
    // where alternatives exist, one of them must hold as well, so a plain success with a failed
    // alternative is not enough.
    const std::string orYes = condition(103, 1, "exclude='0'"), orNo = condition(108, 0, "exclude='7'");
    const std::pair<std::string, bool> cases[] = {
        {"", true},
        {yes + no, false},
        {yes + orNo, false},
        {yes + orNo + orYes, true},
        {no + orYes, false},
        {condition(101, 99), true},   // a guide that the table lacks
        {condition(123, 1, "uiid='80003'"), true},
        {condition(116, 1, "uiid='80003'"), false}};
    for (const auto& [conditions, starts] : cases)
    {
        start(stepOf(1, AtLearn, conditions, LearnClicked));
        openWindow();
        // The bool is compared as a number: true demands exactly one arrow, false none.
        EXPECT_EQ(inScene<ArrowTip>().size(), starts) << conditions;
    }
}

TEST_F(Tutorial, TheLastStepFinishesAGuideAndOneBadRowDropsAll)
{
    // The first step can't finish at level 60, as it asks for 99. The second has its conditions
    // met in town, and that alone reports the guide as finished.
    const std::string guide = stepOf(1, AtLearn, condition(103, 99), condition(103, 99)) +
                              stepOf(1, AtMainButton, condition(106, 80001), condition(106, 80001));
    start(guide);
    EXPECT_THAT(inScene<ArrowTip>(), IsEmpty());
    EXPECT_THAT(sent.take(), testing::Contains(requestOf(MessageId::GuideFinished, 1)));

    // The added row has condition type 125 and no finish condition. With it in the table even
    // guide 1, which finished a moment ago, is no longer reported.
    start(guide + stepOf(2, AtLearn, condition(125, 0), ""));
    EXPECT_THAT(sent.take(), testing::Not(testing::Contains(requestOf(MessageId::GuideFinished, 1))));
}

TEST_F(Tutorial, WindowsAndElementsEndWithTheirNodesButNotWithThoseOfAnOldScene)
{
    start("");
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));
    Node* window = openWindow();
    EXPECT_FALSE(tutorial().isOnTop(GuideWindow::MainScreen));
    window->setPosition(5, 7);
    // The rectangle follows the window: 5 + 100 and 7 + 100, with the size unchanged.
    EXPECT_EQ(tutorial().GetUIElementRect(Panel, Learn), (Rect{105, 107, 80, 40}));
    // Taking away the children ends the element but not the window, which stays on top until its
    // own node goes.
    window->removeAllChildren();
    EXPECT_FALSE(tutorial().GetUIElement(Panel, Learn));
    EXPECT_TRUE(tutorial().isOnTop(Panel));
    window->removeFromParent();
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));

    openWindow();
    // The second window takes the same ids as the first, whose nodes belong to the old scene.
    // Their end must not wipe out the newer registration.
    world().transformScene();
    openWindow();
    step();
    EXPECT_TRUE(tutorial().GetUIElement(Panel, Learn));
}

TEST_F(Tutorial, AnArrowThatWentWithItsSceneIsDrawnAnewAndALockWithoutItsNodeLetsGo)
{
    start(stepOf(1, AtLearn, condition(103, 1), LearnClicked));
    openWindow();
    // The guide is still running when the scene changes, so the new window needs an arrow of its
    // own, and just one.
    enterTown();
    Node* window = openWindow();
    EXPECT_EQ(inScene<ArrowTip>().size(), 1);
    EXPECT_FALSE(isOtherButtonFree());

    // The first child is the button the arrow points at. With it gone the guide could not be
    // finished, so the lock must release the screen.
    window->getChildren().front()->removeFromParent();
    EXPECT_TRUE(isOtherButtonFree());
}

TEST_F(Tutorial, ALockHoldsOnlyWhileItsButtonCanBeTouchedAndNotForEver)
{
    start(stepOf(1, AtLearn, condition(106, Panel), condition(103, 99)));
    Node* learn = openWindow()->getChildren().front();
    const Node* arrow = inScene<ArrowTip>().at(0);
    // The arrow is placed again on the next step: 300 + 60 = 360.
    learn->setPosition(100, 300);
    step();
    EXPECT_EQ(arrow->getPositionY(), 360);
    EXPECT_FALSE(isOtherButtonFree());

    learn->setVisible(false);
    step();
    EXPECT_FALSE(arrow->isVisible());
    EXPECT_TRUE(isOtherButtonFree());
    // Showing the button again is enough to restore the lock; the test makes no step in between.
    learn->setVisible(true);
    EXPECT_FALSE(isOtherButtonFree());

    // A window above the target hides the arrow as well, until a tap beside it closes that window.
    openInScene(created(new GameWindow, Size{300, 200}, GameWindow::Beside::Closes));
    step();
    EXPECT_FALSE(arrow->isVisible());
    tap(20, 20);   // closes it
    step();
    EXPECT_TRUE(arrow->isVisible());
    EXPECT_FALSE(isOtherButtonFree());

    // The finish condition, level 99, stays unmet, yet three taps on the moved target are enough
    // to end the lock. A guide that can't finish thus doesn't block the player for good.
    for (int touch = 0; touch < 3; ++touch) tap(120, 320);
    EXPECT_TRUE(isOtherButtonFree());
}

TEST_F(Tutorial, OneUseOfASkillEndsOneGuide)
{
    const std::string use = condition(105, 10101);
    start(stepOf(1, "type='202'", condition(103, 1), use) + stepOf(2, "type='202'", condition(101, 1), use));
    // Drops the requests of the login, so that the exact matches below see just those caused by
    // the skill.
    sent.take();
    // Both guides wait for the same skill, and finishing the first starts the second. The use that
    // ended guide 1 must not carry over to guide 2.
    tutorial().TransferSkillID(10101);
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::GuideFinished, 1)));
    tutorial().TransferSkillID(10101);
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::GuideFinished, 2)));
}

TEST_F(Tutorial, EventsAreDroppedUntilEverySuspensionHasEnded)
{
    start(stepOf(1, AtLearn, condition(106, Panel), LearnClicked));
    // Suspensions are counted, and this call comes with none open. It must not be saved up as
    // credit, or the outer suspension below would fail to hold.
    tutorial().SetIsDistributeMsg(true);   // counts for nothing
    {
        SuspendedGuide outer;
        {
            SuspendedGuide inner;
        }
        // The inner suspension has ended but the outer one still holds. The window's event is
        // lost, not queued, so the arrow waits for the next event after the release.
        openWindow();
    }
    EXPECT_THAT(inScene<ArrowTip>(), IsEmpty());
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    EXPECT_EQ(inScene<ArrowTip>().size(), 1);
}

TEST_F(Tutorial, TheServerIsAskedForQuestsInTheFirstTownAndItsAnswerStartsAGuide)
{
    start(stepOf(1, AtMainButton, condition(102, 501), condition(120, BottomMenu::Unfolded)));
    EXPECT_THAT(sent.take(), testing::Contains(requestOf(MessageId::GuideQuestState, 501)));
    enterTown();
    EXPECT_THAT(sent.take(), testing::Not(testing::Contains(requestOf(MessageId::GuideQuestState, 501))));

    // The answer carries 3 and then the quest's id; afterwards quest 501 counts as Finished, which
    // meets condition 102.
    CReadNetData answer = packetOf(260, typed(3, 501));
    notify(GuideTaskNotice::GuideQuestState, 0, answer);
    EXPECT_EQ(tutorial().GetTaskState(501), GuideTasks::Finished);
    EXPECT_EQ(inScene<ArrowTip>().size(), 1);
}

TEST(ArrowTerm, HasEntriesWithTextsAndAreas)
{
    // Entries are split at '#', their fields at commas, blanks or semicolons. After three numbers
    // the rest is text, blanks and digits included. A closing area with four numbers is cut off
    // into the rectangle, one with three stays text, and the last entry is dropped for having too
    // few fields.
    const auto entries =
        parseTerm("801,2,100,Tap 2 times area(10,20,30,40)#802 8 101#803;4;0;See area(1,2,3)#804,2");
    ASSERT_EQ(entries.size(), 3);
    EXPECT_EQ(entries[0].text, "Tap 2 times");
    EXPECT_EQ(entries[0].area, (Rect{10, 20, 30, 40}));
    EXPECT_EQ(
        std::tie(entries[1].value, entries[1].dir, entries[1].animatype, entries[1].text),
        std::tuple(802, 8, 101, ""));
    EXPECT_EQ(entries[2].text, "See area(1,2,3)");
    EXPECT_FALSE(entries[2].area);
}
