/*
 * Writes small story files, plays them in a scene and checks what the parser keeps and when each
 * step gives way to the next. A story leaves the scene when its last step is over, so the fixture
 * holds it weakly and an empty pointer means it has ended.
 */
#include "game/Story/StoryManager.h"

#include "engine/input/KeyDispatcher.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

namespace
{
struct StoryManagerTest : Stage
{
    void play(const std::string& steps)
    {
        assets.write("Story/7.xm", "<story><process>" + steps + "</process></story>");
        story = StoryManager::create(7, {}, nullptr);
        scene->addChild(story.get());
    }

    Assets assets;
    WeakPtr<StoryManager> story;
};
}

TEST(StoryParser, GoesByPlacesAndSkipsWhatItCannotRead)
{
    Assets assets;
    // The file is stored as .xm but asked for as .xml. Tag and attribute names are mostly made up,
    // because places count. An empty number in a list reads as 0, an item with one attribute is
    // dropped, and the second asset block is still read after the process.
    assets.write("Story/7.xm", R"(<any>
        <asset><npc a="10001,,20001" b="4"/><item only="1"/><swf a="1" b="2"/></asset>
        <process><!-- --><x y="say" wait="-9" msg="Hello"/><step kind="say"/><step kind="Say" wait="1"/>
            <step kind="action" wait="1"/><step/><step id="monster" sign="4"/></process>
        <asset><head a="3" b="1"/></asset></any>)");
    StoryParser parser;
    parser.LoadStory("Story/7.xml");
    const StoryInfo& story = parser.GetStoryInfo();
    EXPECT_EQ(story.npcs.at(0).parts, std::vector({10001, 0, 20001}));
    EXPECT_TRUE(story.items.empty());
    EXPECT_EQ(story.heads.at(0).id, 3);
    // Two of six steps remain; a bare "say" and a capitalised "Say" are among those dropped.
    ASSERT_EQ(story.steps.size(), 2u);
    EXPECT_EQ(
        std::tuple(story.steps[0].msg, story.steps[0].wait), std::tuple("Hello", ProcessBaseInfo::UntilTap));
    EXPECT_EQ(std::tuple(story.steps[1].processType, story.steps[1].id), std::tuple(ProcessBaseInfo::Npc, 0));
}

TEST_F(StoryManagerTest, WithoutStepsEndsAtItsFirstFrame)
{
    play("");
    step();
    EXPECT_FALSE(story);
}

TEST_F(StoryManagerTest, IsHurriedOnlyWhereItWaitsForATap)
{
    play("<s k='say' msg='a' wait='-1'/><s k='moveAvatar' sign='0' x='9' time='9000' wait='500'/>");
    step(60);
    EXPECT_TRUE(story->getChildByTag(StoryManager::SpeechTag));
    // The second tap must not shorten the next step, which lasts its wait of 500 ms whatever its
    // time of 9000 says.
    for (int i = 0; i < 2; ++i) tap(1, 1);
    step(0.499f);
    ASSERT_TRUE(story);
    EXPECT_FALSE(story->getChildByTag(StoryManager::SpeechTag));
    step(0.01f);
    EXPECT_FALSE(story);
}

TEST_F(StoryManagerTest, AStrokeOfAKeyTurnsOneLine)
{
    play("<s k='say' msg='a' wait='-1'/><s k='say' msg='b' wait='-1'/>");
    step();
    // A stroke arrives as the key's code and then its negative. If both counted, the second line
    // would be turned too and the story would be over.
    KeyDispatcher::get().deliver(AndroidKey::Up);
    KeyDispatcher::get().deliver(-AndroidKey::Up);
    EXPECT_TRUE(story);
}

TEST_F(StoryManagerTest, AMovingCaptionEndsItsStepByItself)
{
    play("<s k='movetext' msg='a' movedisspacey='40' movetime='1000' wait='-1'/>");
    // No tap comes, though the wait is -1: the story is still there after 7.8 s and gone by 8.5 s.
    for (int tenth = 0; tenth < 78; ++tenth) step(0.1f);
    EXPECT_TRUE(story);
    for (int tenth = 0; tenth < 7; ++tenth) step(0.1f);
    EXPECT_FALSE(story);
}
