/*
 * Swipes through three coloured pages, each 400 wide, and checks which page the view settles on,
 * where its container stands and what is drawn. The pages lie side by side, so page n rests with
 * the container at -400 * n. The index changes as soon as the finger lifts, but the slide to the
 * new page takes time, so the tests wait before they read a resting position.
 */
#include "ui/widgets/lists/UIGPageView.h"

#include "tests/WidgetStage.h"

namespace
{
struct UIGPageViewTest : WidgetStage
{
    UIGPageViewTest()
    {
        for (Color3 color : {Red, Green, Gold}) view->addPage(picture(400, 300, color));
    }
    // With seconds given, the finger rests halfway, which makes a slow drag of a quick swipe.
    int swipe(float way, float seconds = 0)
    {
        press(300, 200);
        slide(300 + way / 2, 200);
        slide(300 + way / 2, 200);
        wait(seconds);
        slide(300 + way, 200);
        lift(300 + way, 200);
        return view->getPageIndex();
    }
    Color4 shown(int x = 300)
    {
        step();
        return pixel(x, 350);
    }

    UIGPageView* view = put(scene, UIGPageView::create({400, 300})).at(100, 100);
};
}

TEST_F(UIGPageViewTest, TurnsByQuickSwipesAndLongDrags)
{
    // A row starts on the page where the one before it ended. Quick swipes turn at 60 but not at
    // 40; slow drags turn at 210, more than half the width, but not at 150. Beyond the first and
    // the last page there is nothing to turn to.
    const std::tuple<float, float, int> swipes[] = {
        {-40, 0, 0},     {60, 0, 0},  {-60, 0, 1},    {-150, 0.5f, 1},
        {-210, 0.5f, 2}, {-60, 0, 2}, {210, 0.5f, 1}, {60, 0, 0},
    };
    for (auto [way, seconds, page] : swipes)
    {
        EXPECT_EQ(swipe(way, seconds), page) << way;
        wait(0.2f);
        EXPECT_EQ(view->getContainer()->getPositionX(), -400 * page) << way;
    }
}

TEST_F(UIGPageViewTest, TurnsAsFarAsItIsTold)
{
    view->setTurning(20, 0.3f);
    EXPECT_EQ(swipe(-15), 0);
    // Slow, but 25 is more than the 20 set above, so it turns.
    EXPECT_EQ(swipe(-25, 0.5f), 1);
    wait(0.2f);
    EXPECT_GT(view->getContainer()->getPositionX(), -400);
    wait(0.2f);
    EXPECT_EQ(view->getContainer()->getPositionX(), -400);
}

TEST_F(UIGPageViewTest, ShowsNeighboursOnlyWhileItSlides)
{
    press(300, 200);
    slide(280, 200);
    slide(200, 200);
    // Page 1 has been pulled to about x = 400 and the view ends at 500: 450 shows the page, 550
    // lies outside and stays black.
    EXPECT_EQ(shown(450), Color4(Green));
    EXPECT_EQ(shown(550), Color4(Black));
    lift(300, 200);
    wait(0.2f);
    EXPECT_EQ(shown(450), Color4(Red));
    EXPECT_FALSE(view->getPage(1)->isVisible());
}

TEST_F(UIGPageViewTest, JumpsToPagesThatExist)
{
    EXPECT_EQ(view->getPage(3), nullptr);
    EXPECT_EQ(view->getPage(-1), nullptr);
    // A number without a page leaves the index where it was.
    for (auto [wanted, page] : {std::pair{5, 0}, {-1, 0}, {2, 2}, {3, 2}})
    {
        view->jumpToPage(wanted);
        EXPECT_EQ(view->getPageIndex(), page);
    }
    EXPECT_EQ(shown(), Color4(Gold));
    EXPECT_EQ(UIGPageView::create({400, 300})->getPageIndex(), -1);
}

TEST_F(UIGPageViewTest, IconsMarkTheCurrentPage)
{
    Sprite *selected = Sprite::create("1.png"), *normal = Sprite::create("2.png");
    view->setIndexIcon(selected, normal);
    view->jumpToPage(2);
    const auto [width, height] = normal->getContentSize();
    // The pages move up by the height of an icon to make room for the row.
    EXPECT_EQ(view->getContainer()->getPositionY(), height);
    Node* row = view->getChildren()[0];
    // Three icons are centred in the width: if they were 20 wide, the row would start at (400 -
    // 60) / 2 = 170.
    EXPECT_EQ(row->getPosition(), (Point{(400 - 3 * width) / 2, height / 2}));
    std::string marks;
    for (Node* icon : row->getChildren())
        marks += static_cast<Sprite*>(icon)->getTexture() == selected->getTexture() ? "x" : "-";
    EXPECT_EQ(marks, "--x");
}
