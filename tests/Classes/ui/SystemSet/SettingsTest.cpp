/*
 * Works the system page by touch, as a player would, and checks both what is heard at once and
 * what a new start would load from the saved settings. The fixture enters the town with a playable
 * music file and opens the settings; the tests then find a slider or switch by its type and touch
 * it at a place within it. The settings belong to the shared world, so they are put back at the
 * end. The last test needs no window and covers how a service letter is split into header and
 * body.
 */
#include "common/text/Format.h"
#include "engine/audio/Audio.h"
#include "engine/widgets/Slider.h"
#include "game/world/SystemSetData.h"
#include "tests/Assets.h"
#include "tests/TownStage.h"
#include "ui/GameGuide/GameGuideNotices.h"
#include "ui/Login/SelectServer.h"
#include "ui/SystemSet/SoundSwitch.h"
#include "ui/SystemSet/SystemSetCustomService.h"
#include "ui/SystemSet/SystemSetpanel.h"

namespace
{
struct SystemSetTest : TownStage
{
    SystemSetTest()
    {
        world().getSystemSetData().load();
        logIn(60);
        enterTown();
        std::filesystem::create_directories(Files::get().getWritablePath() + "music");
        // Without a file for this map there would be no background music whose volume or state
        // could be checked.
        std::ofstream(Files::get().getWritablePath() + "music/10014.mp3") << Assets::silence();   // the map's
        hub().onSettingMenu(nullptr);
    }
    // The audio and the world outlive the fixture, so what a test set would carry over into the
    // next one.
    ~SystemSetTest() override
    {
        Audio::get().end();
        world().getSystemSetData() = before;
    }

    // Looks through the children of the panel's pages in their order. The place is given in the
    // widget's own coordinates and comes back in those of the scene. A missing panel or widget
    // makes at() throw.
    template <class Widget>
    static Point placeIn(Point place, std::size_t index = 0)   // of the system page's widgets of that kind
    {
        std::vector<Widget*> found;
        for (Node* page : inScene<SystemSetpanel>().at(0)->getChildren())
            for (Node* child : page->getChildren())
                if (auto* widget = dynamic_cast<Widget*>(child)) found.push_back(widget);
        return found.at(index)->toWorldSpace(place);
    }
    void tapAt(Point place) { tap(place.x, place.y); }

    // Loads into a fresh object, so a value that was changed in memory but not saved does not show
    // up here.
    static SystemSetData atNextStart()
    {
        SystemSetData settings{};
        settings.load();
        return settings;
    }

    // Filled before the constructor's body runs, and so before load() changes the world's
    // settings.
    const SystemSetData before = world().getSystemSetData();
};
}

TEST_F(SystemSetTest, TheSoundHoldsAfterANewStart)
{
    // A step of the volume is 3 wide and begins at 1: (91 - 1) / 3 = 30 for the music and (241 -
    // 1) / 3 = 80 for the sounds.
    tapAt(placeIn<Slider>({91, 8}, 0));
    tapAt(placeIn<Slider>({241, 8}, 1));
    EXPECT_TRUE(Audio::get().isBackgroundMusicPlaying());
    EXPECT_FLOAT_EQ(Audio::get().getBackgroundMusicVolume(), 0.3f);
    tapAt(placeIn<SoundSwitch>({100, 24}));
    EXPECT_FALSE(Audio::get().isBackgroundMusicPlaying());

    const SystemSetData settings = atNextStart();
    EXPECT_EQ(settings.musicVolume, 30);
    EXPECT_EQ(settings.soundVolume, 80);
    EXPECT_EQ(settings.soundOff, 1);
}

// If each step were saved, the slider would wait for the disk.
TEST_F(SystemSetTest, AVolumeIsHeardAtOnceAndSavedWhenTheFingerGoes)
{
    const auto dragTo = [this](float x) {
        const Point place = placeIn<Slider>({x, 8});
        slide(place.x, place.y);
        return Audio::get().getBackgroundMusicVolume();
    };
    const Point end = placeIn<Slider>({299, 8});
    press(end.x, end.y);
    dragTo(200);
    EXPECT_FLOAT_EQ(dragTo(151), 0.5f);
    // The music is already at half volume, but the file keeps the old 100 until the finger is
    // lifted.
    EXPECT_EQ(atNextStart().musicVolume, 100);
    lift(placeIn<Slider>({151, 8}).x, end.y);
    EXPECT_EQ(atNextStart().musicVolume, 50);

    // The press at 299 gives 298 / 3, which is 99. No lift follows, so the closing window has to
    // save the value itself.
    press(end.x, end.y);
    notify(GameGuideNotice::LeadsAway);   // the window goes first
    EXPECT_EQ(atNextStart().musicVolume, 99);
}

// The box is 130 x 48, and its knob of 60 goes from 5 to 65.
TEST_F(SystemSetTest, TheSwitchGoesToTheNearerEnd)
{
    // The rows build on each other, as each starts from the state that the one before left. From
    // 5, a drag of 29 ends at 34, short of the middle at 35, and falls back; 31 ends at 36 and
    // goes over when the finger lifts. A drag of 70 is stopped at 65, and reaching an end is saved
    // before the lift.
    const struct
    {
        Point from;
        float way;
        bool heldOff, off;   // before and after the finger goes
    } touches[] = {
        {{56, 60}, 0, true, true},   {{54, 60}, 0, false, false},   {{160, 24}, 0, false, false},
        {{150, -15}, 0, true, true}, {{-20, 24}, 0, false, false},  {{30, 24}, 29, false, false},
        {{30, 24}, 31, false, true}, {{90, 24}, -70, false, false}, {{30, 24}, 70, true, true},
    };
    for (const auto& [from, way, heldOff, off] : touches)
    {
        SCOPED_TRACE(formatText("from %.0f by %.0f", from.x, way));
        const auto [x, y] = placeIn<SoundSwitch>(from);
        press(x, y);
        slide(x, y + 100);   // the first move is held back
        slide(x + way, y);
        EXPECT_EQ(atNextStart().soundOff, heldOff);
        lift(x + way, y);
        EXPECT_EQ(atNextStart().soundOff, off);
    }
}

TEST_F(SystemSetTest, WhoClosesTheServerListIsInTheWorldAgain)
{
    tap(677, 125);
    ASSERT_EQ(inScene<SelectServer>().size(), 1);
    EXPECT_FALSE(world().m_bInGame);
    // The music is stopped here so that it can be playing below only if closing the list has
    // started it.
    Audio::get().stopBackgroundMusic();
    tap(910, 600);
    EXPECT_TRUE(inScene<SelectServer>().empty());
    EXPECT_TRUE(world().m_bInGame);
    EXPECT_TRUE(Audio::get().isBackgroundMusicPlaying());

    world().m_bInGame = false;   // as on the role screen, which opens the list too
    put(world().getScene(), SelectServer::create(true));
    tap(910, 600);
    EXPECT_TRUE(inScene<SelectServer>().empty());
    // Closing the list brings back the state from before it was opened, and does not simply set it
    // to true.
    EXPECT_FALSE(world().m_bInGame);

    notify(GameGuideNotice::LeadsAway);
    EXPECT_TRUE(inScene<SystemSetpanel>().empty());
}

TEST(ServiceLetterTest, IsSplitAtItsFirstMark)
{
    // The body begins after the first mark, and later marks stay in it. The header also loses the
    // character before the mark, as a whole even when it has several bytes. With nothing before
    // the mark, or no mark, the header is the full text.
    const struct
    {
        const char *kept, *header, *body;
    } letters[] = {
        {"ab #cd#e", "ab", "cd#e"}, {"ab#cd", "a", "cd"}, {"a\u65E5#cd", "a", "cd"},
        {"\u1EC7#", "", ""},        {"#cd", "#cd", "cd"}, {"plain", "plain", "plain"},
    };
    for (const auto& [kept, header, body] : letters)
    {
        EXPECT_EQ(ServiceLetter(kept).header, header);
        EXPECT_EQ(ServiceLetter(kept).body, body);
    }
}
