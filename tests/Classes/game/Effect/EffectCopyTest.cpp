#include "game/Effect/EffectCopy.h"

#include "game/Effect/AnimationManager.h"
#include "game/Effect/EffectParser.h"
#include "tests/Animations.h"

namespace
{
constexpr const char* File = "Effect/UI/config/fire.xml";
constexpr const char* First = "Effect/UI/material/first.png";

class EffectCopyTest : public AnimationStage
{
protected:
    EffectCopyTest()
    {
        assets.write("Effect/Skill/avatar.xm", "<a/>");
        assets.write(
            "Effect/UI/avatar.xm", R"(<a><animators a="1" b="2" c="fire.xml"/><animators a="1"/></a>)");
        assets.write("Effect/UI/material/fire.x", pack({{First, picture(4, 6)}}));
        assets.write("Effect/UI/config/fire.xm", R"(<animationList>
            <animation name="a" x="10" mirror="True">
                <event frame="0">early</event>
                <frame x="5" time="0.5" zorder="3">first.png</frame> <frame/>
                <event at="1">attack</event>
            </animation>
            <animation name="b"><frame>first.png</frame></animation>
            <animation name="b" y="7"><frame/><frame/></animation>
        </animationList>)");
    }

    EffectCopy copy;
};
}

TEST(PackPathTest, LiesInTheMaterialFolder)
{
    const std::pair<const char*, const char*> paths[] = {
        {"Effect/UI/config/A.B.xml", "Effect/UI/material/A.x"},
        {"a/config2/b/c.xml", "a/material/b/c.x"},
        {"a/b.xml", ""},
        {"a/config.xml", ""},
        {"a/config/b", ""}};
    for (auto [file, pack] : paths) EXPECT_EQ(packPathOf(file), pack) << file;
}

TEST_F(EffectCopyTest, TheIndexTakesNeitherEventsNorZOrders)
{
    const EffectParser index;
    const EffectAnim* a = index.FindHighAnimation(File, "a");
    ASSERT_TRUE(a);
    EXPECT_TRUE(a->mirror && a->events.empty());
    EXPECT_EQ(a->getImages(), std::vector<std::string>{First});
    EXPECT_EQ(a->frames[0].offset, (Point{15, 0}));
    EXPECT_EQ(a->frames[0].z, 0);
    EXPECT_EQ(index.FindHighAnimation(File, "b")->frames.at(1).offset, (Point{0, 7}));
    EXPECT_FALSE(index.FindHighAnimation(File, "c"));
    EXPECT_TRUE(boxes.empty());
}

TEST_F(EffectCopyTest, TheRecordsTakeAllAndCarryTheOffsetOver)
{
    copy.AddXmlData(File);
    EXPECT_EQ(copy.FindHighAnimation(File, "a")->events.size(), 2u);
    EXPECT_EQ(copy.FindHighAnimation(File, "a")->frames[0].image, First);
    EXPECT_EQ(copy.FindHighAnimation(File, "b")->frames.at(1).offset, (Point{10, 7}));
    copy.RemoveAllXmlDatas();
    EXPECT_FALSE(copy.FindXmlData(File));
}

TEST_F(EffectCopyTest, TheManagerKeepsTheFirstOfANameAndTheEventsAfterTheirFrames)
{
    AnimationManager manager;
    manager.setTextureFolder("Effect/UI/material/");
    manager.loadAnimateFromXml(File);
    HighAnimation* a = manager.getAnimation("a");
    ASSERT_TRUE(a);
    EXPECT_EQ(a->getBindEventFrameIndex("early", 0), HighAnimation::NoFrame);
    EXPECT_EQ(a->getBindEventFrameIndex("attack", 0), 1);
    EXPECT_EQ(a->getFrameZorder(0), 3);
    EXPECT_EQ(a->getFrameSize(), (Size{4, 6}));
    EXPECT_EQ(manager.getAnimation("b")->getFrameCount(), 1);
    EXPECT_EQ(std::exchange(boxes, {}).size(), 1u);

    assets.write("wrong.xm", "<animations/>");
    manager.loadAnimateFromXml("wrong.xml");
    manager.loadAnimateFromXml("none.xml");
    EXPECT_EQ(
        boxes, (std::vector<std::string>{
                   "config error: format error : wrong.xml", "config error: can not open : none.xml!"}));
}

TEST_F(EffectCopyTest, ABrokenPictureIsToldAndTheOthersAreLoadedWithTheirLevel)
{
    assets.write("Effect/UI/material/fire.x", pack({{"broken", "no picture"}, {First, picture(4, 6)}}));
    copy.AddTextureCacheFile(File, 1);
    EXPECT_EQ(
        boxes, (std::vector<std::string>{
                   "broken: PackGetBuff Not Find file [%s]", "NOT NULL: PackGetBuff Not Find file [%s]"}));
    TextureCache::get().removeUnused();
    ASSERT_TRUE(cached(First));

    assets.write("Effect/UI/material/fire.x", pack({{First, picture(8, 8)}, {"new", picture(1, 1)}}));
    drainPool();   // packs stay open until the frame's end
    copy.reloadAllXFiles();
    EXPECT_EQ(cached(First)->getWidth(), 8);
    EXPECT_FALSE(cached("new"));
}

TEST_F(EffectCopyTest, APictureThatItsPackLacksIsToldButAMissingPackIsNot)
{
    copy.AddTextureCacheFileForArray("Effect/UI/config/none.xml", {First});
    EXPECT_TRUE(boxes.empty());
    copy.AddTextureCacheFileForArray(File, {"other.png", First});
    EXPECT_EQ(boxes, std::vector<std::string>{"other.png: PackGetBuffForName Not Find file [%s]"});
    EXPECT_TRUE(cached(First));
}
