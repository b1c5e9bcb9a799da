/*
 * Builds one window full of texts that lie under, beside or outside other things, and checks that
 * describeOverlaps tells of just three cases and passes over the rest.
 */
#include "app/tour/Overlaps.h"

#include "engine/widgets/ScrollView.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/texts/Caption.h"

struct OverlapsTest : WidgetStage
{
    static Node* write(Node* on, const std::string& text, Point place)
    {
        return put(on, label(text, 20)).anchor(0, 0).at(place);
    }
};

TEST_F(OverlapsTest, TellsOfTextsThatTheirOwnWindowHides)
{
    Node* window = put(scene, Node::create());
    write(window, "on a picture", {20, 10});
    // Drawn below its text because of z, so it hides nothing.
    put(window, picture(200, 30)).at(10, 5).z(-1);

    write(window, "12345", {20, 100});
    put(window, picture(60, 30)).at(60, 95);
    write(window, "Selene", {20, 200});
    write(window, "Lv.60", {60, 205});
    write(window, "under another window", {20, 300});

    ScrollView* list = put(window, ScrollView::create({100, 50}));
    list->setPosition(300, 100);
    list->setContentSize({100, 100});
    put(list, picture(100, 100)).at(0, 0);   // of which the list shows the lower half
    // The list shows y 100 to 150, so its picture is cut off before it reaches this text at 160.
    write(window, "above a list", {300, 160});

    ScrollView* map = put(window, ScrollView::create({100, 50}));
    map->setPosition(500, 100);
    map->setContentSize({300, 50});
    // The content is 300 wide in a view of 100, so scrolling can bring the text out.
    write(map, "under a bar, but not for long", {20, 10});
    put(window, picture(100, 30)).at(500, 100);

    write(window, "chosen", {20, 400});
    put(window, picture(60, 30)).at(20, 395);
    // The same text again on top of the picture, so nothing is lost.
    write(window, "chosen", {20, 400});

    ScrollView* narrow = put(window, ScrollView::create({60, 50}));
    narrow->setPosition(700, 100);
    narrow->setDirection(ScrollView::Vertical);
    // The list scrolls just up and down, so what passes its width of 60 is never seen.
    write(narrow, "Contribution", {5, 10});

    put(put(scene, created(new GameWindow, Size{300, 60})).at(160, 320), picture(300, 60));
    step();
    EXPECT_EQ(
        describeOverlaps(),
        "\"12345\" lies under a plain node\n\"Selene\" runs into \"Lv.60\"\n\"Contribution\" is cut off\n");
}
