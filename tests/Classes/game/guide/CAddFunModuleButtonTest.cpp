/*
 * Drives a simulated town through the opening of game features. A test writes the openfun table,
 * logs in at a level and enters the town; then it raises the level, which queues announcements,
 * and plays them until the feature's button appears. Level, table rows and player state together
 * decide what is open, and the tutorial's notion of the top window shows whether an announcement
 * still holds the screen.
 */
#include "engine/scene/Sprite.h"
#include "game/guide/FeatureAnnouncement.h"
#include "game/guide/Features.h"
#include "tests/TownStage.h"
#include "ui/widgets/Layers.h"

namespace
{
class Features : public TownStage
{
protected:
    void start(const std::string& rows, int level)
    {
        writeTable("openfun", "<start>" + rows + "</start>");
        logIn(level);
        enterTown();
    }
    // The level is set before the messages go out, because their receivers look at the player. The
    // wait gives the first announcement time to appear.
    void riseTo(int level)
    {
        player().level = level;
        tutorial().ReciveMsg(ConditionType_Enum::LevelChanged);
        tutorial().ReciveMsg(ConditionType_Enum::StrongerByLevel);
        wait(0.6f);
    }
    // A fatal failure here ends just this helper, not the calling test. After the tap, 12 steps of
    // 0.25 make 3 seconds for the announcement to play out.
    void watchAnnouncement()
    {
        ASSERT_EQ(inScene<FeatureAnnouncement>().size(), 1);
        tap(100, 300);
        for (int part = 0; part < 12; ++part) step(0.25f);
    }
    // A button that does not exist counts as not shown, so a check fails instead of following a
    // null pointer.
    static bool isShown(const Node* button) { return button && button->isVisible(); }
};
}

TEST_F(Features, OpenByLevelQuestActivityAndOffer)
{
    start(
        "<value id='901' openLv='5'/><value id='903' openLv='6'/><value id='972'/><value id='944'/>"
        "<value id='919' openLv='50'/><value id='931' activities='1'/><value id='910' activities='1'/>"
        "<value id='911' openLv='6' taskid='7'/>",
        5);
    // Being listed here does not open a feature by itself: Skills is listed but stays closed at
    // level 5, while Arena opens and the unlisted WorldBoss does not.
    world().getActivityPanelId() = {Feature::Arena, Feature::Skills};
    const std::pair<int, bool> cases[] = {
        {Feature::Character, true},      {Feature::Skills, false}, {Feature::EnhancementShortcut, false},
        {Feature::FirstRecharge, false}, {Feature::Arena, true},   {Feature::WorldBoss, false},
        {Feature::StarSigns, true},      {Feature::Mall, false}};
    for (const auto& [feature, open] : cases) EXPECT_EQ(isFeatureOpen(feature), open) << feature;

    // The first recharge has its row from the start; what it lacked was the offer in the player's
    // record.
    player().firstRecharge.isOpen = true;
    player().level = 6;
    EXPECT_TRUE(isFeatureOpen(Feature::FirstRecharge));
    EXPECT_TRUE(isFeatureOpen(Feature::Skills));
    EXPECT_FALSE(isFeatureOpen(Feature::Runes));
}

TEST_F(Features, AreAnnouncedOneAfterAnotherWithTheMenuAsEachNeedsIt)
{
    start(
        "<value id='901'/><value id='904' openLv='2' father='932'/><value id='932' openLv='9'/><value "
        "id='925' openLv='2'/>",
        1);
    // Blacksmith opens at level 2 although its father, 932, waits for level 9. Its button is in
    // the bottom menu, so the menu unfolds for it and folds again for DailyTasks in the top bar.
    riseTo(2);
    EXPECT_EQ(menu().getMenuState(), BottomMenu::Unfolded);
    watchAnnouncement();
    EXPECT_TRUE(menu().getButton(BottomTag::Blacksmith));
    EXPECT_TRUE(isFeatureOpen(Feature::Blacksmith));
    EXPECT_FALSE(bar().getButton(TopTag::DailyTasks));

    wait(0.6f);
    EXPECT_EQ(menu().getMenuState(), BottomMenu::Folded);
    watchAnnouncement();
    EXPECT_TRUE(isShown(bar().getButton(TopTag::DailyTasks)));
    EXPECT_TRUE(inScene<FeatureAnnouncement>().empty());
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));
}

TEST_F(Features, AnOfferThatIsNotThereKeepsNobodyWaiting)
{
    start("<value id='944' openLv='2'/><value id='927' openLv='2'/>", 1);
    // Both rows are due at level 2, but the recharge offer is not open, so the mall must not wait
    // behind it.
    riseTo(2);
    watchAnnouncement();
    EXPECT_TRUE(isShown(bar().getButton(TopTag::Mall)));
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));

    player().firstRecharge.isOpen = true;
    tutorial().GetFunModulePoint()->Update();
    wait(0.6f);
    watchAnnouncement();
    EXPECT_TRUE(isShown(bar().getButton(TopTag::FirstRecharge)));
}

TEST_F(Features, AnAnnouncementThatIsTakenAwayComesAgain)
{
    start("<value id='927' openLv='2'/>", 1);
    riseTo(2);
    tap(100, 300);
    // The panel is removed in the middle of its announcement. The main screen is on top again at
    // once, and the next step starts the announcement anew because the feature was not yet handed
    // over.
    world().getScene()->removeChildByTag(SceneTag::FeaturePanel);
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));
    step();
    EXPECT_EQ(inScene<FeatureAnnouncement>().size(), 1);

    enterTown();
    steps(2);
    watchAnnouncement();
    EXPECT_TRUE(isShown(bar().getButton(TopTag::Mall)));
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::MainScreen));
}

TEST_F(Features, OneWithoutItsIconIsAnnouncedAllTheSame)
{
    std::filesystem::create_directories(Files::get().getWritablePath() + "systemMenu");
    // The folder must exist first, as a stream creates none. The temporary stream closes at the
    // end of this statement, so the unreadable icon is complete before the town loads.
    std::ofstream(Files::get().getWritablePath() + "systemMenu/QiangHua.png") << "no picture";
    start("<value id='904' openLv='2' father='932'/><value id='969' openLv='2'/>", 1);
    riseTo(2);
    watchAnnouncement();
    EXPECT_TRUE(isShown(menu().getButton(BottomTag::Blacksmith)));
    wait(0.6f);
    watchAnnouncement();
    EXPECT_TRUE(isShown(menu().getButton(BottomTag::GameGuide)));
}
