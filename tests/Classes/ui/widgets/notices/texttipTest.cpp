/*
 * Shows short messages and checks when they stand, fly, fade and leave the scene. Plain tips queue
 * up: each is in the scene at once, but gets its content only when its turn comes, which is what
 * countShown() goes by. Tips with icons skip the queue.
 */
#include "ui/widgets/notices/texttip.h"

#include "tests/WidgetStage.h"

namespace
{
struct texttipTest : WidgetStage
{
    std::vector<RefPtr<Node>> tips() { return scene->getChildren(); }
    int countShown()
    {
        auto all = tips();
        return std::ranges::count_if(all, [](Node* tip) { return tip->getChildrenCount() > 0; });
    }
};
}

TEST_F(texttipTest, StandsFliesAndGoes)
{
    ShowTexttip("Saved", White, PlainTip, {480, 320}, 0.8f, 0.8f, 40, 160);
    Node* tip = tips()[0];
    step();
    EXPECT_EQ(tip->getChildrenCount(), 1);
    wait(0.75f);
    EXPECT_EQ(tip->getPosition(), (Point{480, 320}));
    // About 1.2 seconds have passed: 0.8 standing and half of the 0.8 flying. So it has gone half
    // of (40, 160), from (480, 320) to (500, 400).
    wait(0.45f);
    EXPECT_NEAR(tip->getPositionX(), 500, 1);
    EXPECT_NEAR(tip->getPositionY(), 400, 4);
    EXPECT_EQ(tip->getChildren()[0]->getOpacity(), 255);
    wait(0.35f);
    EXPECT_LT(tip->getChildren()[0]->getOpacity(), 80);
    wait(0.1f);
    EXPECT_EQ(countShown(), 0);
}

TEST_F(texttipTest, ManyComeOneAfterAnother)
{
    for (int i = 0; i < 30; ++i) ShowTexttip("Received", Green, PlainTip, {480, 20}, 0, 10, 0, 600);
    for (int shown : {1, 2, 3})
    {
        step();
        EXPECT_EQ(countShown(), shown);
    }
    wait(1);
    // Twenty fit at once; the other ten wait until earlier ones are gone.
    EXPECT_EQ(countShown(), 20);
    // Earlier tips are higher up, and neighbours keep at least 22 apart so that their texts don't
    // overlap.
    for (int i = 1; i < 20; ++i)
        EXPECT_GE(tips()[i - 1]->getPositionY() - tips()[i]->getPositionY(), 22) << i;
    wait(9);
    EXPECT_GT(countShown(), 0);   // the last ones
    wait(10);
    EXPECT_TRUE(tips().empty());
}

TEST_F(texttipTest, IconTipsComeAtOnceWithTimesOfTheirOwn)
{
    ShowTexttip("Your bag is full", Red, WarningTip, {480, 320}, 5, 5);
    ShowTexttip(picture(50, 20), Green, ConfirmationTip);
    ShowTexttip("Of no kind", White, 7);
    // The third has no known kind: it is in the scene but has no content yet.
    EXPECT_EQ(countShown(), 2);
    // A frame of a whole second must not use up their time, or they would vanish unseen.
    step(1);   // the phone was busy, and showed nothing of them
    wait(0.8f);
    EXPECT_EQ(tips().size(), 3u);
    wait(0.2f);
    EXPECT_TRUE(tips().empty());
}
