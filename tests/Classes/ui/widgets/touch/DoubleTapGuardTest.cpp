#include "ui/widgets/touch/DoubleTapGuard.h"

#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
struct DoubleTapGuardTest : WidgetStage
{
    DoubleTapGuardTest() { put(scene, behind)->takeTouches(0); }

    struct Behind : Layer
    {
        bool touchBegan(Touch*) override { return ++taps; }
        int taps = 0;
    };
    bool getsTap(float x, float y)
    {
        behind->taps = 0;
        tap(x, y);
        return behind->taps;
    }

    Behind* behind = created(new Behind);
};
}

TEST_F(DoubleTapGuardTest, LosesQuickTapsAtOnePlaceUntilTheFingerMovesOn)
{
    tap(300, 200);
    put(scene, DoubleTapGuard::create());
    EXPECT_FALSE(getsTap(320, 210));
    EXPECT_FALSE(getsTap(300, 200));
    EXPECT_TRUE(getsTap(350, 200));
    EXPECT_TRUE(getsTap(350, 200));   // a double one elsewhere is meant
    EXPECT_TRUE(getsTap(300, 200));
}

TEST_F(DoubleTapGuardTest, EndsWhenTheQuestionCanHaveBeenRead)
{
    tap(300, 200);
    Node* question = put(scene, Node::create());
    put(question, DoubleTapGuard::create());
    question->setVisible(false);
    EXPECT_TRUE(getsTap(300, 200));
    question->setVisible(true);
    wait(0.39f);
    EXPECT_FALSE(getsTap(300, 200));
    wait(0.05f);
    EXPECT_TRUE(getsTap(300, 200));
}

TEST_F(DoubleTapGuardTest, CountsFromWhenThePlayerSeesTheQuestion)
{
    tap(300, 200);
    put(scene, DoubleTapGuard::create());
    step(1);   // its pictures load
    EXPECT_FALSE(getsTap(300, 200));
    for (int frame = 0; frame < 8; ++frame) step(1 / 20.0f);
    EXPECT_TRUE(getsTap(300, 200));
}

TEST_F(DoubleTapGuardTest, AFingerThatIsDownHasPressedTheOldMeaning)
{
    UIGButton* start = put(scene, textButton("Start", {})).at(300, 200).click(owner.get(), &Owner::onClick);
    press(310, 210);
    changeMeaning(start, "Stop");
    lift(310, 210);
    EXPECT_EQ(called(), "");
    wait(0.5f);
    tap(310, 210);
    EXPECT_EQ(called(), "click ");
}
