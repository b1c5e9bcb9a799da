/*
 * Loads sprite sheets from property lists and checks the frames that sprites and nine-slices make
 * of them. One sheet text serves most tests: the fixture writes it as a file, and the tests load
 * it with a picture whose four corners differ in colour, so a wrong turn, flip or offset shows up
 * in the letters. The set of sheets is shared by the whole program, so a test that loads one has
 * to remove it again, or its frames would be found by the next.
 */
#include "engine/render/SpriteSheets.h"

#include "engine/base/Missing.h"
#include "engine/scene/NineSlice.h"
#include "tests/PictureStage.h"

namespace
{
// A sheet in both ways of writing: "plain" is the whole picture, "turned" lies clockwise in it and has lost a
// transparent edge of 4 points on its left.
const char Sheet[] = R"(<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist SYSTEM "http://localhost/sheet.dtd">
<plist version="1.0"><dict>
<key>frames</key><dict>
  <key>plain.jpg</key><dict>
    <key>frame</key><string>{{0,0},{20,20}}</string>
    <key>offset</key><string>{0,0}</string>
    <key>rotated</key><false/>
    <key>sourceSize</key><string>{20,20}</string>
  </dict>
  <key>turned.png</key><dict>
    <key>textureRect</key><string>{{0, 0}, {20, 20}}</string>
    <key>spriteOffset</key><string>{2, 0}</string>
    <key>textureRotated</key><true/>
    <key>spriteSourceSize</key><string>{24, 20}</string>
  </dict>
</dict>
<key>metadata</key><dict><key>format</key><integer>2</integer></dict>
</dict></plist>)";

class SpriteSheetsTest : public PictureStage
{
protected:
    SpriteSheetsTest() { assets.write("sheet.plist", Sheet); }

    static bool has(const char* frame) { return sheets().find(frame) != nullptr; }
    static SpriteSheets& sheets() { return SpriteSheets::get(); }
};
}

TEST_F(SpriteSheetsTest, FramesStandAsTheyWereBeforeTheyWerePacked)
{
    sheets().load("sheet.plist", "corners.png");
    put(scene, Sprite::createWithFrameName("plain.jpg")).anchor(0, 0);
    Sprite* turned = put(scene, Sprite::createWithFrameName("turned.png")).at(50, 0).anchor(0, 0);
    // The sprites keep what they show although the names can no longer be found.
    sheets().remove("sheet.plist");
    EXPECT_FALSE(has("plain.jpg"));

    EXPECT_EQ(corners(0, 0), "RGBW");
    EXPECT_EQ(turned->getContentSize(), (Size{24, 20}));
    // The frame is centred in 24 points, which leaves 2 on each side, and its offset of 2 makes
    // that 4 on the left: the picture starts at 54. Turned back anticlockwise, RGBW reads GWRB.
    EXPECT_EQ(corners(54, 0), "GWRB");
    turned->setFlipX(true);
    // Mirrored, the empty edge lies on the right, so the picture starts at 50.
    EXPECT_EQ(corners(50, 0), "WGBR");
}

TEST_F(SpriteSheetsTest, ASheetStaysAsLongAsSomebodyHasIt)
{
    // The sheet names no picture and `load` is given none here, so this file with the sheet's own
    // name is used.
    assets.write("sheet.png", Assets::png(20, 20, cornerColor));
    sheets().load("sheet.plist");
    sheets().load("sheet.plist");
    sheets().remove("sheet.plist");
    EXPECT_TRUE(has("plain.jpg"));

    // The frames go at once, but one of the two earlier loads has not been removed yet. The next
    // load makes two again, which is why it takes two removals until the frames are gone.
    sheets().removeAllFrames();
    EXPECT_FALSE(has("plain.jpg"));
    sheets().load("sheet.plist");     // by a new screen
    sheets().remove("sheet.plist");   // by the old one
    EXPECT_TRUE(has("plain.jpg"));
    sheets().remove("sheet.plist");
    EXPECT_FALSE(has("plain.jpg"));
    // One removal too many must do no harm.
    sheets().remove("sheet.plist");
}

TEST_F(SpriteSheetsTest, APictureIsFoundInASheetOrAsAFile)
{
    std::string missing;
    setMissingListener([&](const std::string& what) { missing += what + ' '; });
    sheets().load("sheet.plist", "corners.png");
    // Now "plain.jpg" is both a file 30 wide and a frame 20 wide: `create` prefers the file,
    // `createWithFrameName` the frame. Each falls back on the other when its first choice is
    // missing.
    assets.write("plain.jpg", Assets::png(30, 30, Color4(255, 0, 0)));

    put(scene, Sprite::createWithFrameName("corners.png")).anchor(0, 0);
    EXPECT_EQ(corners(0, 0), "RGBW");
    const Sprite* turned = put(scene, Sprite::create("turned.png")).at(50, 0).anchor(0, 0);
    EXPECT_EQ(turned->getContentSize(), (Size{24, 20}));
    EXPECT_EQ(turned->getTextureRect(), (Rect{0, 0, 24, 20}));
    EXPECT_EQ(corners(54, 0), "GWRB");

    EXPECT_EQ(Sprite::create("plain.jpg")->getContentSize().width, 30);
    EXPECT_EQ(Sprite::createWithFrameName("plain.jpg")->getContentSize().width, 20);
    EXPECT_EQ(missing, "");
    EXPECT_EQ(Sprite::createWithFrameName("nowhere.png"), nullptr);
    EXPECT_EQ(missing, "picture nowhere.png ");
    // The listener refers to the local `missing`, so it must not outlive this test.
    setMissingListener({});
    sheets().remove("sheet.plist");
}

TEST_F(SpriteSheetsTest, AStretchedFrameHasTheEdgeThatWasCutOff)
{
    sheets().load("sheet.plist", "corners.png");
    NineSlice* slices = put(scene, NineSlice::createWithFrameName("turned.png")).anchor(0, 0);
    EXPECT_EQ(slices->getContentSize(), (Size{24, 20}));
    EXPECT_EQ(corners(4, 0), "GWRB");
    // The 20 extra points must not widen the lost edge: x = 2 is still empty and x = 5 already
    // shows the red corner.
    slices->setContentSize({44, 20});
    step();
    EXPECT_EQ(letter(pixel(2, 2)), '.');
    EXPECT_EQ(letter(pixel(5, 2)), 'R');
    sheets().remove("sheet.plist");
}

TEST_F(SpriteSheetsTest, FramesThatDifferInTheirOffsetAloneAreTwo)
{
    sheets().load("sheet.plist", "corners.png");
    SpriteFrame* frame = sheets().find("turned.png");
    const Sprite* sprite = Sprite::createWithFrame(frame);
    EXPECT_TRUE(sprite->isFrameDisplayed(frame));
    // Changes the shared frame in place; the sprite still shows the offset it was made with, so
    // the two no longer match.
    frame->offset.x = -2;
    EXPECT_FALSE(sprite->isFrameDisplayed(frame));
    sheets().remove("sheet.plist");
}

TEST_F(SpriteSheetsTest, APictureGoesWithItsSheet)
{
    std::string other(Sheet);
    // The new size is as long as the old one, eight characters, and is the only difference between
    // the sheets. A "turned.png" remembered from the first sheet would be 24 wide in the second
    // round as well.
    other.replace(other.find("{24, 20}"), 8, "{30, 20}");
    assets.write("other.plist", other);
    for (const auto& [sheet, width] : {std::pair{"sheet.plist", 24}, {"other.plist", 30}})
    {
        sheets().load(sheet, "corners.png");
        EXPECT_EQ(Sprite::create("turned.png")->getContentSize().width, width);
        sheets().remove(sheet);
    }
}

TEST_F(SpriteSheetsTest, ADamagedSheetHasNoFrames)
{
    // Nothing at all, a text broken off after 500 characters, and a list without frames that is
    // never closed.
    for (std::string text : {std::string(), std::string(Sheet).substr(0, 500), std::string("<plist><dict/>")})
    {
        assets.write("damaged.plist", text);
        sheets().load("damaged.plist", "corners.png");
        EXPECT_FALSE(has("plain.jpg"));
        sheets().remove("damaged.plist");
    }
    // A sound sheet gives no frames either when its picture cannot be found.
    sheets().load("sheet.plist", "missing.png");
    EXPECT_FALSE(has("plain.jpg"));
    sheets().remove("sheet.plist");
}
