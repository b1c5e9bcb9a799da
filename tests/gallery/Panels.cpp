/*
 * Registers three gallery pages: coloured and underlined texts, tab strips with check boxes and
 * progress bars, and buttons that open panels. The texts are built from lists of coloured pieces
 * and from one markup string. A Tabs node holds both its strip and the label of the chosen tab,
 * which its select and unselect handlers put in and take out. Opener builds a panel at each press
 * and hands it to addNodeToScene, so the panels do not become children of the page.
 */
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"
#include "ui/widgets/frames/CommonBackGround.h"
#include "ui/widgets/frames/SystemBackground.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/lists/ScrollMenu.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/ColorLabel.h"

namespace
{
constexpr Color3 Meadow{120, 220, 90};

// A global object: its constructor takes the page's title and the function that fills a page, so a
// new page needs no call elsewhere in these sources.
GalleryPage texts("coloured texts", [](Node* page) {
    put(page, ColorLayer::create({80, 70, 62}, 960, 600)).at(0, 0);
    put(page, CreatColorLabeTTF(
                  {{"Opens at ", Pale}, {"20:00", Meadow}, {", in army ", Pale}, {"halls", Gold, true}},
                  "Arial", 24))
        .at(60, 500);
    put(page, CreatColorLabeTTF({{"The same ", Pale}, {"with an outline", Meadow}}, "Arial", 24, 2))
        .at(60, 440);
    // The literals join into one string of four pieces. A piece gives a colour, an underline
    // switch and a text, and closes with #End. Only "hammer" is underlined, and the line break is
    // a piece of its own. MakeColorLabeTTFData turns the string into the data from which the label
    // is made.
    std::string rule = "#Color[204,191,132]#UnderLine[false]#String[Smash an egg with a ]#End"
                       "#Color[250,120,90]#UnderLine[true]#String[hammer]#End"
                       "#Color[0,0,0]#UnderLine[false]#String[\n]#End"
                       "#Color[120,220,90]#UnderLine[false]#String[10 times a day]#End";
    put(page, CreatColorLabeTTFExtern(MakeColorLabeTTFData(rule), "Arial", 20, 0, 12)).at(60, 340);
    put(page, CreatLabelWithUnderLine("Two underlined lines\nof one text", 28, 2, 2, Gold, Meadow))
        .anchor(0, 0)
        .at(520, 440);
});

// Each tab shows its name below the strip.
class Tabs : public Node
{
public:
    // The strip has to unselect the old tab before it selects the next one. m_content holds a
    // single label, so in the other order onUnselect would take out the new label and leave the
    // old one on the page.
    void onSelect(ScrollMenuItem* item)
    {
        m_content =
            put(this, Label::create("Content " + std::to_string(item->getTag()), "Arial", 20)).at(130, -30);
    }
    void onUnselect() { m_content->removeFromParent(); }

    // Builds a strip of count tabs as a child of this node and returns it, so that the caller can
    // go on to adjust it.
    ScrollMenu* add(int count, float gap)
    {
        ScrollMenu* menu = put(this, ScrollMenu::create());
        menu->setItemGap(gap);
        for (int i = 0; i < count; ++i)
        {
            ScrollMenuItem* tab = ScrollMenuItem::create(
                Sprite::create("commonNormalTab.png"), Sprite::create("commonSelectedTab.png"),
                Sprite::create("commonDisableTab.png"));
            // onSelect reads the tag back: the third tab has i = 2 and tag 3, and shows "Content
            // 3".
            tab->setTag(i + 1);
            tab->setDescript("Tab " + std::to_string(i + 1), {}, 20);
            tab->setHandleTarget(this, &Tabs::onSelect, &Tabs::onUnselect);
            menu->appendItem(tab);
        }
        // The view is four items long whatever the count, so a strip of seven leaves three tabs to
        // scroll to.
        menu->setViewSizeByItemNumber(4);
        return menu;
    }

private:
    Label* m_content = nullptr;
};

CheckBox* checkBox(const std::string& text)
{
    CheckBox* box = CheckBox::create(
        Sprite::create("PublicResource/CheckBox/CheckBoxOnCheck.png"),
        Sprite::create("PublicResource/CheckBox/CheckTick.png"));
    box->setDescript(text, {10, 8}, 20, Pale);
    return box;
}

GalleryPage choices("tabs, boxes and bars", [](Node* page) {
    ScrollMenu* four = put(page, created(new Tabs)).at(60, 510)->add(4, 0);
    // These four tabs fill the view exactly and there is nothing to scroll to, so both the buttons
    // and the scrolling are turned off.
    four->setScrollButtonVisible(false);
    four->setEnableScroll(false);
    four->getItemByIndex(3)->setEnable(false);
    put(page, created(new Tabs)).at(120, 390)->add(7, 12);

    put(page, checkBox("unchecked")).at(80, 300);
    put(page, checkBox("checked")).at(80, 250)->setCheck(true, false);

    // Both ends of the range, a value just above the empty end and one in between. The bars stand
    // 40 apart, at heights 290, 250, 210 and 170.
    const int values[] = {0, 1, 35, 100};
    for (int i = 0; i < 4; ++i)
    {
        ProgressBar* bar =
            ProgressBar::create("PlayerAttribute/expBox.png", "PlayerAttribute/expSlip.png", 100, 0, {2, 2});
        put(page, bar).at(360, 290 - i * 40);
        bar->setValue(values[i]);
        // Two pieces of different colours make up one description, such as "35 of 100".
        bar->addDesc(std::to_string(values[i]), 16, Meadow, false);
        bar->addDesc(" of 100", 16, Pale, true);
        if (i == 2) bar->addHead("RadioButtonPoint.png");
    }
});

// Opens one panel after another.
class Opener : public Node
{
public:
    void openPopup()
    {
        auto* popup = BlacksmithShopCommonBackground::create(Size{500, 360});
        popup->setTitle("Enhancement", 30, {}, Yellow);
        // The place is counted within the popup, which is 500 wide: 250 is the middle, and 53 is
        // near the lower edge.
        put(popup, CreateNormalButton("Enhance")).at(250, 53);
        addNodeToScene(popup, SceneTag::FeaturePanel);
        popup->setPosition(480, 320);
        popup->setAlwaysTouched(true);
        popup->setTouchPriority(-10);
    }
    void openFrame()
    {
        auto* frame = CommonBackGround::create("commonSmallBG.png", {134, 44, 691, 552}, true, -10);
        frame->SetColorBackGround({Black, 150});
        addNodeToScene(frame, SceneTag::FeaturePanel);
    }
    void openScreen()
    {
        SystemBackground* screen = SystemBackground::create();
        screen->setTitle("Metallurgy", {400, 580});
        screen->setTouchPriority(-10);
        screen->setTouchEnabled(true);
        addNodeToScene(screen, SceneTag::FeaturePanel);
    }
};

GalleryPage panels("panels", [](Node* page) {
    // The opener shows nothing itself. It goes on the page to live there beside the buttons that
    // call it.
    Opener* opener = put(page, created(new Opener));
    put(page, CreateNormalButton("Popup")).at(200, 300).click(opener, &Opener::openPopup);
    put(page, CreateNormalButton("Frame")).at(480, 300).click(opener, &Opener::openFrame);
    put(page, CreateNormalButton("Screen")).at(760, 300).click(opener, &Opener::openScreen);
});
}
