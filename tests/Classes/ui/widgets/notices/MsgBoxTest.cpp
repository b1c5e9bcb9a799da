/*
 * Opens message boxes over a 960 x 640 scene and taps their buttons at places worked out from the
 * size of the front box. The answers go into the owner's log, "click" for ok and "other" for
 * cancel, unless a test binds them otherwise. A new box ignores touches for a moment, so the usual
 * order is to ask, to read and then to tap; tapOn() does the last two. The tests cover answers,
 * locking, stacked boxes, owners and windows that vanish, key input and the choice not to be asked
 * again.
 */
#include "ui/widgets/notices/MsgBox.h"

#include "engine/input/KeyDispatcher.h"
#include "engine/widgets/ScrollView.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"
#include "tests/Notices.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/UIGButton.h"

#include <gmock/gmock.h>

namespace
{
struct MsgBoxTest : WidgetStage
{
    enum Button
    {
        Left,
        Middle,
        Right,
        Close,
        Check
    };

    // Finds boxes that stand directly on the scene, in the order of its children; one inside
    // another node is missed.
    std::vector<Node*> boxes()
    {
        std::vector<Node*> found;
        for (Node* child : scene->getChildren())
            if (dynamic_cast<MsgBox*>(child)) found.push_back(child);
        return found;
    }
    // The last child is drawn on top. At least one box must be open.
    Node* front() { return boxes().back(); }
    bool isAsking() { return !boxes().empty(); }
    void read()   // a box takes no touch before that
    {
        // Nine frames of 1/20 second make 0.45 seconds.
        for (int frame = 0; frame < 9; ++frame) step(1 / 20.0f);
    }
    // Places are counted from the middle of the box, in the order of the enum, and then moved to
    // the middle of the screen. In a box 400 x 300, Left is at (480 - 100, 320 + 78 - 150) = (380,
    // 248). The size depends on the text, so it is asked for anew each time.
    Point placeOf(Button button)
    {
        const auto [width, height] = front()->getContentSize();
        const Point places[] = {
            {-width / 4, 78 - height / 2},
            {0, 78 - height / 2},
            {width / 4, 78 - height / 2},
            {width / 2 - 41, height / 2 - 50},
            {0, 145 - height / 2}};
        return Point{480, 320} + places[button];
    }
    void tapOn(Button button)
    {
        read();
        const Point place = placeOf(button);
        tap(place.x, place.y);
    }
    void ask(MsgBox::EMSG_BOX_TYPE type, int tag = BoxOptions::AlwaysAsks)
    {
        ShowMsgBox(
            "Buy?", "", type,
            {.ok = {owner.get(), &Owner::onClick},
             .cancel = {owner.get(), &Owner::onOther},
             .consumptionTag = tag});
    }
};
}

TEST_F(MsgBoxTest, AnswersOnceAndGoes)
{
    // Closing a box counts as its mildest answer: ok where that is the only one, cancel where
    // there is a choice, and none without buttons.
    const std::tuple<MsgBox::EMSG_BOX_TYPE, Button, const char*> cases[] = {
        {MsgBox::Ok, Middle, "click "},      {MsgBox::Ok, Close, "click "},
        {MsgBox::OkCancel, Left, "click "},  {MsgBox::OkCancel, Right, "other "},
        {MsgBox::OkCancel, Close, "other "}, {MsgBox::NoButton, Close, ""}};
    for (auto [type, button, expected] : cases)
    {
        ask(type);
        read();
        // Kept for later, since the box may be gone once the finger lifts and placeOf() needs one.
        const Point place = placeOf(button);
        press(place.x, place.y);
        // A second finger goes down on Close while the first still holds its button. Whatever it
        // does after the first has answered must not add another answer.
        TouchDispatcher::get().begin(1, placeOf(Close));
        lift(place.x, place.y);
        TouchDispatcher::get().end(1, place);
        EXPECT_EQ(called(), expected);
        EXPECT_FALSE(isAsking());
    }
}

TEST_F(MsgBoxTest, AQuickSecondTapNeitherAnswersNorFallsThrough)
{
    // This box only serves to find out where its left button will be.
    ask(MsgBox::OkCancel);
    const Point place = placeOf(Left);
    front()->removeFromParent();
    UIGButton* behind = put(scene, UIGButton::create(picture(960, 640)));
    behind->setClick({owner.get(), [&] { ask(MsgBox::OkCancel); }});
    // The first tap opens a box whose left button lies under the finger, so the second would
    // answer it unread. It must be ignored.
    tap(place.x, place.y);
    step();
    tap(place.x, place.y);
    EXPECT_EQ(called(), "");
    tapOn(Left);
    EXPECT_EQ(called(), "click ");
    step();
    // The same the other way round: a quick tap after the answer must not reach the button behind
    // and open the box again. After a pause it does.
    tap(place.x, place.y);
    EXPECT_FALSE(isAsking());
    read();
    tap(place.x, place.y);
    EXPECT_TRUE(isAsking());
}

TEST_F(MsgBoxTest, KeepsTheScreenToItself)
{
    HeardNotices heard{"UI"};
    Layer* behind = put(scene, Layer::create());
    // The layer has the same priority as the boxes, so priority alone doesn't keep touches from
    // it.
    behind->takeTouches(MsgBox::TouchPriority);
    ask(MsgBox::Ok);
    ask(MsgBox::OkCancel);
    tap(10, 10);
    EXPECT_EQ(scene->getChildrenCount(), 5);   // each box with its own shade, and the layer
    // The box opened last answers first, and only then can the one below be reached.
    tapOn(Right);
    EXPECT_EQ(called(), "other ");
    tapOn(Middle);
    EXPECT_EQ(called(), "click ");
    read();
    EXPECT_EQ(scene->getChildrenCount(), 1);
    // Each opening is told with 1 and each closing without it.
    EXPECT_THAT(
        heard.take(), testing::ElementsAre(
                          noticeOf(UiNotice::MessageBox, 1), noticeOf(UiNotice::MessageBox, 1),
                          noticeOf(UiNotice::MessageBox), noticeOf(UiNotice::MessageBox)));
}

TEST_F(MsgBoxTest, ALongTextScrollsBesideItsButtons)
{
    std::string text;
    for (int line = 1; line <= 40; ++line) text += "Line " + std::to_string(line) + '\n';
    ShowMsgBox(text, "", MsgBox::Ok, {.ok = {owner.get(), &Owner::onClick}});
    EXPECT_LE(front()->getContentSize().height, 640);
    read();
    const Node* words = nullptr;
    // The scroll view lies two levels below the box.
    for (const auto& child : front()->getChildren())
        for (const auto& inner : child->getChildren())
            if (auto* view = dynamic_cast<ScrollView*>(inner.get())) words = view->getContainer();
    ASSERT_TRUE(words);
    const float before = words->getPositionY();
    // A drag up by 100 moves the text and presses no button.
    press(480, 300);
    slide(480, 400);
    lift(480, 400);
    EXPECT_GT(words->getPositionY(), before);
    EXPECT_EQ(called(), "");
    tapOn(Middle);
    EXPECT_EQ(called(), "click ");
}

TEST_F(MsgBoxTest, BearsWhatEndsWhileItIsOpen)
{
    ask(MsgBox::Ok);
    owner = nullptr;
    step();
    tapOn(Middle);
    EXPECT_FALSE(isAsking());

    // The answer closes the window on which the box stands, and opens another box.
    Node* window = put(scene, Node::create());
    owner = created(new Owner);
    // The box is destroyed by its own answer, together with its parent, while it is still handling
    // the tap.
    Handler<Object*> stop{owner.get(), [&] {
                              window->removeFromParent();
                              ask(MsgBox::Ok);
                          }};
    ShowMsgBoxWithTagAndScene("", "", MsgBox::Ok, window, 108, {.ok = stop});
    // placeOf() can't find this box, which stands on the window and not on the scene, so the
    // height of its button is worked out here.
    const float y = 320 - window->getChildByTag(108)->getContentSize().height / 2 + 78;
    read();
    tap(480, y);
    EXPECT_TRUE(isAsking());   // the other box
    tapOn(Middle);
    EXPECT_EQ(called(), "click ");
    EXPECT_FALSE(isAsking());
}

TEST_F(MsgBoxTest, OnlyTheFrontBoxHearsTheGamePad)
{
    // It opens first, but its order and priority keep it in front of the next one. Its ok logs
    // "other", which is why that comes first.
    ShowMsgBox(
        "Leave?", "", MsgBox::OkCancel,
        {.ok = {owner.get(), &Owner::onOther},
         .touchPriority = MsgBox::TouchPriority - 1,
         .zOrder = MsgBox::ZOrder + 1});
    ask(MsgBox::Ok);
    // Eight presses a round give one answer, and the box behind must not take those left over. The
    // third round finds no box.
    for (const char* expected : {"other ", "click ", ""})
    {
        read();
        for (int frame = 0; frame < 4; ++frame)   // only the first press counts
        {
            KeyDispatcher::get().deliver(AndroidKey::Start);
            KeyDispatcher::get().deliver(AndroidKey::Start);
            step();
        }
        EXPECT_EQ(called(), expected);
    }
    EXPECT_FALSE(isAsking());
}

TEST_F(MsgBoxTest, AsksUntilThePlayerHasHadEnough)
{
    auto isAsked = [&](int tag) {
        ask(MsgBox::OkCancel, tag);
        // When no box appears, ok is called at once and logs a click, so an empty log means that
        // the player was asked. Reading it clears it, and the answers given later have to be
        // cleared before the next question.
        return called().empty();
    };
    auto& stored = World::getInstance()->getSystemSetData().consumptionTips;
    std::fill_n(stored, 35, '0');

    // The server stores the choice, and then it counts.
    ASSERT_TRUE(isAsked(12));
    // Ticking the box doesn't change the stored value by itself, so tag 12 asks again until the
    // entry becomes '1'.
    tapOn(Check);
    tapOn(Right);
    called();
    ASSERT_TRUE(isAsked(12));
    tapOn(Right);
    called();
    stored[12] = '1';
    EXPECT_FALSE(isAsked(12));
    EXPECT_FALSE(isAsking());
    // Setting entry 12 affects no other tag: 11 is its neighbour, and 35 lies just past the 35
    // entries, which run from 0 to 34.
    for (int tag : {int(BoxOptions::AlwaysAsks), 11, 35})
    {
        ASSERT_TRUE(isAsked(tag));
        if (tag != BoxOptions::AlwaysAsks) tapOn(Check);
        tapOn(Close);
        called();
    }

    // This one is remembered until the next login.
    for (Button no : {Right, Close})
    {
        ASSERT_TRUE(isAsked(MsgBox::LocalTag));
        tapOn(Check);
        tapOn(no);
        called();
    }
    ASSERT_TRUE(isAsked(MsgBox::LocalTag)) << "a ticked no isn't a yes";
    tapOn(Check);
    tapOn(Left);
    called();
    EXPECT_FALSE(isAsked(MsgBox::LocalTag));
    MsgBox::clearLocalTag();
    EXPECT_TRUE(isAsked(MsgBox::LocalTag));
}
