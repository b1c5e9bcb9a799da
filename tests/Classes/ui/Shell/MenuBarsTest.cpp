/*
 * Builds the town with a chosen set of open features and checks the two menu bars: where their
 * buttons stand, how they make room for a new one and what the guides learn of them. The features
 * are written to a table before the login, because the bars are filled as the town is entered.
 * Taps and waits then drive the bottom menu between folded and unfolded, and positions are
 * compared once the movement has ended.
 */
#include "engine/scene/Sprite.h"
#include "tests/TownStage.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/menus/IBottomMenuHandler.h"
#include "ui/widgets/Layers.h"

namespace
{
class MenuBars : public TownStage
{
protected:
    // Table and recharge flags have to be set before enterTown, which builds the bars from them.
    void start(std::initializer_list<int> open)
    {
        std::string rows;
        for (int feature : open) rows += "<value id='" + std::to_string(feature) + "'/>";
        writeTable("openfun", "<start>" + rows + "</start>");
        logIn(10);
        player().firstRecharge.isOpen = player().dailyFirstRecharge.isOpen = true;
        enterTown();
    }
    // Positions are relative to the bar, not to the screen. The menu is looked up anew at each
    // call, so this also works after a scene has been replaced.
    static Point bottom(int tag) { return menu().getButton(tag)->getPosition(); }
    static Point top(int tag) { return bar().getButton(tag)->getPosition(); }
};
}

TEST_F(MenuBars, TheBottomMenuFansOutAndMakesRoom)
{
    start({901, 940, 912, 968, 937, 939});
    // While the menu is folded there is no place to offer, and the answer is the zero point.
    EXPECT_EQ(menu().ReadyToAddNewButton(BottomTag::Army), Point{});
    tap(915, 45);
    wait(0.3f);
    // This tap must not turn the movement round: half a second after the first tap the menu is
    // fully open.
    tap(915, 45);   // while it moves
    wait(0.2f);
    ASSERT_EQ(menu().getMenuState(), BottomMenu::Unfolded);
    EXPECT_EQ(bottom(BottomTag::Talismans), (Point{-83, 0}));
    EXPECT_EQ(bottom(BottomTag::Character), (Point{-161, 0}));
    EXPECT_EQ(bottom(BottomTag::OnHook), (Point{-83, 85}));
    EXPECT_EQ(bottom(BottomTag::CustomerService), (Point{-83, 163}));
    EXPECT_EQ(bottom(BottomTag::Mail), (Point{0, 85}));
    EXPECT_EQ(bottom(BottomTag::WorldMap), (Point{0, 165}));

    // The answer is in screen coordinates: the main button's 915 less 161. Army takes the place of
    // Character, which moves 78 further left to -239. The new button exists by then but is still
    // hidden.
    EXPECT_EQ(menu().ReadyToAddNewButton(BottomTag::Army), (Point{915 - 161, 45}));
    wait(0.3f);
    EXPECT_FALSE(menu().getButton(BottomTag::Army)->isVisible());
    EXPECT_EQ(bottom(BottomTag::Character), (Point{-239, 0}));

    // A node with the feature panel's tag is enough to keep the menu from folding.
    Node* panel = put(world().getScene(), Node::create()).tag(SceneTag::FeaturePanel);
    tapMainButton();
    EXPECT_EQ(menu().getMenuState(), BottomMenu::Unfolded);
    panel->removeFromParent();
    tapMainButton();
    EXPECT_FALSE(menu().getButton(BottomTag::Character)->isVisible());
    EXPECT_FALSE(world().getScene()->getChildByTag(SceneTag::MenuStrip)->isVisible());
}

TEST_F(MenuBars, TheBottomMenuEndsOnTheScreen)
{
    start({901, 940, 912, 968, 937, 939});
    // From 180 the usual place at -161 would leave a centre at 19, with part of the button beyond
    // the left edge. The row has to draw closer together yet keep its order.
    menu().setPositionX(180);   // as if its pictures were larger
    tap(180, 45);
    wait(0.5f);
    ASSERT_EQ(menu().getMenuState(), BottomMenu::Unfolded);
    EXPECT_LT(bottom(BottomTag::Character).x, bottom(BottomTag::Talismans).x);
    EXPECT_GE(180 + menu().getButton(BottomTag::Character)->boundingBox().x, 0);
}

TEST_F(MenuBars, AHighlightOutlastsTheSceneAndShowsOnlyUnfolded)
{
    start({901});
    int tag = BottomTag::Character;
    // The notice comes before the town is entered again, so the new menu must take the highlight
    // from something that outlives the old one.
    notify(ShellNotice::HighlightButton, 1, tag);
    enterTown();
    ASSERT_EQ(menu().getButton(tag)->getChildrenCount(), 1);
    // A plain pointer into the button's children; the notice with 0 removes the node, after which
    // it must not be used.
    const Node* glow = menu().getButton(tag)->getChildren().front();
    EXPECT_FALSE(glow->isVisible());
    tapMainButton();
    EXPECT_TRUE(glow->isVisible());
    notify(ShellNotice::HighlightButton, 0, tag);
    EXPECT_EQ(menu().getButton(tag)->getChildrenCount(), 0);
}

TEST_F(MenuBars, ARoomsMenuGivesTheGuidesBackToTheTowns)
{
    start({901});
    tapMainButton();
    // A second menu takes over what the guides see while it is there. Once it is gone, the town's
    // unfolded menu must be the one they see again.
    Node* room = put(world().getScene(), BottomMenu::create()).at(100, 100);
    EXPECT_EQ(tutorial().GetSettingButtonState(), BottomMenu::Folded);
    room->removeFromParent();

    EXPECT_EQ(tutorial().GetSettingButtonState(), BottomMenu::Unfolded);
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));
    // The centre is 915 - 83 = 832 and 45; half of 80 taken off each gives 792 and 5.
    EXPECT_EQ(
        tutorial().GetUIElementRect(GuideWindow::MainScreen, MainScreenElement::Bag), (Rect{792, 5, 80, 80}));
}

TEST_F(MenuBars, TheTopBarMakesRoomAndIsRebuiltWithoutWhatHasClosed)
{
    start({970, 944, 933, 927, 953, 925});
    EXPECT_EQ(top(TopTag::BattleHall), (Point{-120, 30}));
    EXPECT_EQ(top(TopTag::CumulativeRecharge), (Point{-300, 30}));
    EXPECT_EQ(top(TopTag::Mall), (Point{-850, -115}));
    EXPECT_EQ(top(TopTag::SecretShop), (Point{-850, -200}));
    EXPECT_FALSE(bar().getButton(TopTag::DailyTasks));

    // With the bar at 890, 570, Welfare is given -210, 30, and CumulativeRecharge moves 90 left,
    // from -300 to -390.
    EXPECT_EQ(bar().ReadyToAddNewButton(TopTag::Welfare), (Point{890 - 210, 600}));
    EXPECT_EQ(bar().ReadyToAddNewButton(TopTag::DailyTasks), (Point{890, 570 - 115}));
    wait(0.2f);
    EXPECT_EQ(top(TopTag::CumulativeRecharge), (Point{-390, 30}));

    player().firstRecharge.isOpen = false;
    // The rebuilt bar replaces the old one, so one remains in the scene, and the guides must find
    // their buttons in the new one.
    TopMenuBar::updateTopMenuBar();
    EXPECT_EQ(inScene<TopMenuBar>().size(), 1);
    EXPECT_FALSE(bar().getButton(TopTag::FirstRecharge));
    EXPECT_TRUE(tutorial().GetUIElement(GuideWindow::MainScreen, MainScreenElement::Mall));
}

TEST_F(MenuBars, TheirEndLeavesAPlayerAtTheLoginOutOfTheGame)
{
    start({927});
    world().transformScene();
    // Cleared after the change of scene and before the step, so that anything the bars do at their
    // end would show by setting it again.
    world().m_bInGame = false;
    step();
    EXPECT_FALSE(world().m_bInGame);
}
