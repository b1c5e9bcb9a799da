/*
 * Plays a three-frame animation in a scene and checks which frame shows, which events run and when
 * its texture leaves the cache. The fixture puts each frame 100 further right than the one before,
 * so the sprite's position tells which is up. Handlers write into a shared log, whose text gives
 * both their number and their order.
 */
#include "game/Effect/HighAnimation.h"

#include "tests/PictureStage.h"

namespace
{
class HighAnimationTest : public PictureStage
{
protected:
    HighAnimationTest()
    {
        // Each frame lasts 0.1 s, which is six plain steps; the last argument comes back as the
        // z-order once the frame shows.
        for (int frame = 0; frame < 3; ++frame)
            animation->addFrameByFile("corners.png", 0.1f, {100.f * frame, 0}, frame);
    }

    HighAnimation::EventHandler note(const std::string& what)
    {
        return {scene, [this, what] { log += what; }};
    }
    int shownFrame() const { return int(animation->getSprite()->getPositionX() / 100); }

    RefPtr<HighAnimation> animation = HighAnimation::create();
    std::string log;
};
}

TEST_F(HighAnimationTest, ShowsEachFrameForItsTimeAndNeverSkipsOne)
{
    scene->addChild(animation);
    steps(5);
    EXPECT_EQ(shownFrame(), 0);
    step();
    EXPECT_EQ(corners(100, 0), "RGBW");
    EXPECT_EQ(animation->getZOrder(), 1);
    // Half a second would cover more than a whole round, yet one step moves on by a single frame.
    step(0.5f);
    EXPECT_EQ(shownFrame(), 2);
    animation->setPlaySpeed(2);
    steps(3);
    EXPECT_EQ(shownFrame(), 0);
}

TEST_F(HighAnimationTest, TheFirstFramesEventsRunAtTheEntryAlone)
{
    animation->registerEvent(1, "attack");
    // The last frame is 2, so this event never runs: the log has one "a" per round.
    animation->registerEvent(3, "attack");
    animation->addEventHandler("attack", note("a"));
    animation->addEventHandler(0, note("0"));
    animation->addEventHandler(HighAnimation::End, note("."));
    animation->pause();
    scene->addChild(animation);
    // Two rounds of 18 steps. The second shows frame 0 again without its event, and the pause
    // before the entry holds nothing back.
    steps(36);
    EXPECT_EQ(log, "0a.a.");
}

TEST_F(HighAnimationTest, WithoutALoopTheLastFrameStays)
{
    animation->setLoop(false);
    scene->addChild(animation);
    steps(30);
    EXPECT_FALSE(animation->isPlaying());
    // The index is back at 0 while the sprite still shows frame 2.
    EXPECT_EQ(animation->getFrameIndex(), 0);
    EXPECT_EQ(shownFrame(), 2);

    animation->clearTextures();
    EXPECT_EQ(corners(200, 0), "....");
    animation->updateTextureFromCache();
    EXPECT_EQ(corners(200, 0), "RGBW");
}

TEST_F(HighAnimationTest, HandlersMayStopItMoveItAndDestroyIt)
{
    animation->addEventHandler(HighAnimation::End, {scene, [](HighAnimation* self) { self->pause(); }});
    scene->addChild(animation);
    steps(30);
    // End runs with the index one past the last frame; the return to frame 0 comes a step later,
    // so a pause can hold it off.
    EXPECT_EQ(animation->getFrameIndex(), 3);
    animation->resume();
    step();
    EXPECT_EQ(shownFrame(), 0);

    animation->addEventHandler(1, {scene, [](HighAnimation* self) { self->setPlayFrame(-1); }});
    steps(6);
    EXPECT_EQ(shownFrame(), 2);

    const WeakPtr<HighAnimation> watched = animation.get();
    animation->removeEventHandler(HighAnimation::End);
    // The handler removes itself and the one added after it, then drops the fixture's reference
    // and the scene's. It still reads its capture after its own removal, so a running handler has
    // to outlive that.
    animation->addEventHandler(HighAnimation::End, {scene, [this] {
                                                        animation->removeEventHandler(HighAnimation::End);
                                                        std::exchange(animation, nullptr)->removeFromParent();
                                                    }});
    animation->addEventHandler(HighAnimation::End, note("removed before its turn"));
    steps(6);
    EXPECT_FALSE(watched);
    EXPECT_EQ(log, "");
}

TEST_F(HighAnimationTest, RangesAndEventsAreClampedToWhatThereIs)
{
    animation->setFrameTime(-1, 0.4f);
    animation->setFrameTime(3, 9);
    // Negative indices count from the end, then both ends are cut to the range. With times of 0.1,
    // 0.1 and 0.4, 0 to -2 covers frames 0 and 1, so 0.2. A backward range counts its first frame
    // alone: 2 to 1 gives 0.4.
    const struct
    {
        int from, to;
        float time;
    } ranges[] = {{2, 1, 0.4f}, {-5, 100, 0.6f}, {0, -2, 0.2f}, {1, -9, 0.1f}, {7, 7, 0.4f}};
    for (auto [from, to, time] : ranges)
        EXPECT_FLOAT_EQ(animation->getFrameTime(from, to), time) << from << " to " << to;
    EXPECT_EQ(HighAnimation::create()->getTotalTime(), 0);

    animation->registerEvent(1, "attack");
    animation->registerEvent(2, "attack");
    // The number is a place among the event's frames, not a frame: 7 is cut to the last of the
    // two, -3 to the first.
    EXPECT_EQ(animation->getBindEventFrameIndex("attack", 7), 2);
    EXPECT_EQ(animation->getBindEventFrameIndex("attack", -3), 1);
    EXPECT_EQ(animation->getBindEventFrameIndex("other", 0), HighAnimation::NoFrame);
}

TEST_F(HighAnimationTest, ItsLastUserTakesATextureOutOfTheCache)
{
    HighAnimation* other = HighAnimation::create();
    other->addFrameByFile("corners.png", 0, {}, 0);
    other->setRemoveTexture(true);
    animation->setRemoveTexture(true);
    scene->addChild(animation);
    other->clearTextures();
    EXPECT_TRUE(TextureCache::get().find("corners.png"));
    animation->clearTextures();
    EXPECT_FALSE(TextureCache::get().find("corners.png"));
}
