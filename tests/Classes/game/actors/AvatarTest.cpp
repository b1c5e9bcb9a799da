/*
 * Builds avatars from several parts out of small model files and picture packs, and checks their
 * measures, how the parts play together and how textures are loaded and given up. The fixture
 * writes the files first and reads the models from them. Loading finishes some steps after it is
 * asked for, so those tests step the scene until a counter or the cache shows the result. The last
 * test leaves the made-up files and goes through the real assets.
 */
#include "game/actors/Avatar.h"

#include "engine/render/ImagePack.h"
#include "game/actors/AvatarParser.h"
#include "tests/Animations.h"
#include "tests/Patience.h"

namespace
{
// Ids of the models in the table below. Patchy lacks one of its pictures, and Lost names a file
// that is never written.
constexpr int Body = 1, Weapon = 2, Patchy = 3, Lost = 4;
constexpr const char* BodyPicture = "M/material/body.png";

class TestAvatar : public Avatar
{
public:
    TestAvatar(AvatarParser& models, const std::vector<int>& parts) { assemble(&models, parts); }
};

class AvatarTest : public AnimationStage
{
protected:
    AvatarTest()
    {
        assets.write(
            "M/avatar.xm", R"(<a><animators a="1" b="" c="body.xml"/><animators a="2" b="" c="weapon.xml"/>
            <animators a="3" b="" c="patchy.xml"/><animators a="4" b="" c="lost.xml"/></a>)");
        // Stand is type 1 and Walk type 2. Facing left has four frames of 0.1 s, with an event on
        // the first and a hurt point for frame 1 alone.
        assets.write("M/config/body.xm", R"(<a hurtRadius="40" bodyHeight="150">
            <animator type="1">
                <a direction="2" mirror="true" y="5">
                    <event f="0">attack</event> <point a="3" b="70">hurt1</point> <point a="30" b="40">guide</point>
                    <frame time="0.1">body.png</frame><frame time="0.1">body.png</frame>
                    <frame time="0.1">body.png</frame><frame time="0.1">body.png</frame>
                </a>
                <a direction="8"><frame>body.png</frame></a>
            </animator>
            <animator type="2"><a direction="2"><frame time="1">body.png</frame></a></animator></a>)");
        // Its frames last 9 s, so any quick change of frame must come from another part. It has no
        // Walk, and its measures of 0 call for the defaults.
        assets.write("M/config/weapon.xm", R"(<a hurtRadius="0" bodyHeight="0"><animator type="1">
            <a direction="2"><frame time="9">sword.png</frame><frame time="9">sword.png</frame></a></animator></a>)");
        assets.write("M/config/patchy.xm", R"(<a><animator type="1">
            <a direction="2"><frame time="9">there.png</frame><frame>gone.png</frame></a></animator></a>)");
        assets.write("M/material/body.x", pack({{BodyPicture, picture(20, 100)}}));
        assets.write("M/material/weapon.x", pack({{"M/material/sword.png", picture(50, 10)}}));
        assets.write("M/material/patchy.x", pack({{"M/material/there.png", picture(9, 9)}}));
        // The models are optional so that they can be read here, once the files exist.
        models.emplace("M/avatar.xml", "M/config/", "M/material/");
    }

    Avatar* make(const std::vector<int>& parts) { return created(new TestAvatar(*models, parts)); }

    // An avatar that stands in the scene and has not asked for its pictures yet.
    Avatar* makeWithoutTextures(const std::vector<int>& parts)
    {
        Avatar* avatar = make(parts);
        // Must come before the animation is loaded, or the pictures would be fetched with it.
        avatar->setRunningWithoutTexture();
        avatar->loadAnimation(Avatar::Stand, true);
        scene->addChild(avatar);
        avatar->playAnimate(Avatar::Stand, Avatar::Left);
        return avatar;
    }

    void waitUntil(const std::function<bool()>& isDone)
    {
        // Steps of no length let the answers arrive without moving the animations on.
        outlast(isDone, [this] { step(0); });
    }

    std::optional<AvatarParser> models;
    int loads = 0;
    const Handler<> count{scene, [this] { ++loads; }};
};
}

TEST_F(AvatarTest, TheLastPartWithAModelGivesTheMeasures)
{
    const struct
    {
        std::vector<int> parts;
        // A part without a model, such as 0, is passed over. Measures that are 0 or absent become
        // 30 and 180. When the last model's file is missing the height is 0, even with Body before
        // it.
        float radius, height;
    } figures[] = {
        {{0}, 30, 0},
        {{Weapon, Body, 0}, 40, 150},
        {{Body, Weapon}, 30, 180},
        {{Body, Lost}, 30, 0},
        {{Patchy}, 30, 180}};
    for (const auto& [parts, radius, height] : figures)
    {
        EXPECT_EQ(make(parts)->getHurtRadius(), radius);
        EXPECT_EQ(make(parts)->getBodyHeight(), height);
    }
    // The lost file is asked for by two avatars but reported once.
    EXPECT_EQ(boxes.size(), 1u);   // for the lost file
}

TEST_F(AvatarTest, PartsPlayTogetherAtTheTimesOfTheFirst)
{
    Avatar* avatar = put(scene, make({Body, Weapon}));
    avatar->loadAnimation(Avatar::Stand, true);
    avatar->setColor(Red);
    ASSERT_TRUE(avatar->playAnimate(Avatar::Stand, Avatar::Left));
    HighAnimation* weapon = avatar->getAnimation(1);
    steps(6);
    // After 0.1 s the weapon is at frame 1, though its own first frame would last 9 s: the body
    // sets the pace.
    EXPECT_EQ(weapon->getFrameIndex(), 1);
    EXPECT_EQ(weapon->getZOrder(), 1);
    EXPECT_EQ(weapon->getColor(), Red);
    // The guide point's x of 30 changes sign here, while the hurt point's x of 3 does not.
    EXPECT_EQ(avatar->getGuidePoint(), (Point{-30, 40}));
    EXPECT_EQ(avatar->getHurtPoint(), (Point{3, 70}));
    steps(12);
    // Frame 3 has no hurt point of its own, so it is the middle of a picture 100 high.
    EXPECT_EQ(avatar->getHurtPoint(), (Point{0, 50}));

    avatar->pause();
    steps(12);
    EXPECT_EQ(avatar->getAnimation(0)->getFrameIndex(), 3);
    // The pause stops the pictures, not the avatar's own ticks.
    EXPECT_TRUE(avatar->isTicking());

    EXPECT_FALSE(avatar->playAnimate(Avatar::Walk));   // not loaded
    // A failed start has already taken the old animation down.
    EXPECT_FALSE(weapon->getParent());
    EXPECT_FALSE(avatar->playAnimate(Avatar::Stand, Avatar::EDirection(8)));
}

TEST_F(AvatarTest, AnEventOfTheFirstFrameMayStartAnotherAnimation)
{
    Avatar* avatar = put(scene, make({Body, Weapon}));
    avatar->loadAnimation(Avatar::Stand, true);
    avatar->loadAnimation(Avatar::Walk, true);
    // The body's first frame runs its event as soon as it enters the scene, so Walk starts while
    // Stand is still being started. The weapon's Stand must not be added after that; as the weapon
    // has no Walk, the body is the only child.
    avatar->getAnimation(Avatar::Stand, Avatar::Left, 0)->addEventHandler("attack", {avatar, [=] {
                                                                                         avatar->playAnimate(
                                                                                             Avatar::Walk);
                                                                                     }});
    avatar->playAnimate(Avatar::Stand, Avatar::Left);
    EXPECT_EQ(avatar->getAnimType(), Avatar::Walk);
    EXPECT_EQ(avatar->getChildrenCount(), 1);
}

TEST_F(AvatarTest, GivesUpItsPicturesAndFetchesThemAgain)
{
    Avatar* avatar = makeWithoutTextures({Body, Weapon});
    avatar->playAnimate(3);
    EXPECT_EQ(avatar->getHurtPoint(), (Point{0, 90}));   // in the middle of its body
    for (int round : {1, 2})
    {
        EXPECT_FALSE(cached(BodyPicture));
        avatar->loadTextures(count);
        // Both calls pass the same counter, yet each round may add only one to it.
        avatar->loadTextures(count);   // it is loading already
        waitUntil([&] { return loads == round; });
        EXPECT_EQ(avatar->getContentSize(), (Size{20, 100}));
        EXPECT_TRUE(avatar->checkAvatarUseTeturesHasLoaded());
        avatar->clearTextures();
    }
    EXPECT_EQ(loads, 2);
}

TEST_F(AvatarTest, NeitherAMissingPictureNorAnEmptyTableKeepsItLoading)
{
    Avatar* patchy = makeWithoutTextures({Patchy});
    patchy->loadTextures(count);
    // Without parts there is nothing to wait for, and the handler must still be called.
    makeWithoutTextures({})->loadTextures(count);
    waitUntil([&] { return loads == 2; });
    EXPECT_EQ(loads, 2);
    EXPECT_EQ(patchy->getContentSize(), (Size{9, 9}));
}

TEST_F(AvatarTest, AnswersToAnEarlierRequestDoNotCount)
{
    Avatar* avatar = makeWithoutTextures({Body, Weapon});
    avatar->loadTextures();
    avatar->clearTextures();
    // Adds 1 only if the weapon has its picture by then. Were answers to the first request
    // counted, this could run too early and the count would stay at 0.
    avatar->loadTextures({scene, [&] { loads += avatar->getAnimation(1)->getFrameSize().width > 0; }});
    waitUntil([&] { return loads == 1; });
    EXPECT_EQ(loads, 1);
}

TEST_F(AvatarTest, OneThatLeftTheSceneWhileLoadingLoadsAtItsNextEntry)
{
    const RefPtr<Avatar> avatar = makeWithoutTextures({Body});
    avatar->loadTextures(count);
    avatar->removeFromParent();
    // The picture arrives while the avatar is out of the scene, kept by the reference above. Its
    // handler is not called then or later, so the count stays at 0.
    waitUntil([] { return cached(BodyPicture); });
    scene->addChild(avatar);
    avatar->playAnimate(Avatar::Stand);
    step();
    EXPECT_EQ(avatar->getContentSize(), (Size{20, 100}));
    EXPECT_EQ(loads, 0);
}

TEST_F(AvatarTest, EveryModelOfTheSampleHasAllItsPictures)
{
    Files::get().setAssetsFolder("assets");
    for (const AvatarParser* set : {AvatarParser::getSceneModels(), AvatarParser::getPanelModels()})
    {
        // Without this check an empty set would pass, as the loops would have nothing to look at.
        EXPECT_FALSE(set->getModels().empty());
        for (const auto& [id, model] : set->getModels())
        {
            // All animations of a model are looked up in the pack of the first, so they must share
            // it. The bytes stay in a local because the pack is given only a pointer and a size.
            const std::string data = Files::get().getText(packPathOf(model.animations.at(0).source));
            const ImagePack pictures({reinterpret_cast<const unsigned char*>(data.data()), data.size()});
            for (const Animation_G& animation : model.animations)
                for (const std::string& image : animation.getImages())
                    EXPECT_TRUE(pictures.find(image) && pictures.find(image)->name == image) << image;
        }
    }
}
