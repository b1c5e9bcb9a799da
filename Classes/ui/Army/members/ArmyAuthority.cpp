/*
 * Lays out the posts from the bottom up, each with its heading and a tick box for every right
 * listed for it. The ticks work on the window's own copy of the army data, and nothing leaves the
 * window until Ok sends the rights of the three lower posts together. Closing without Ok therefore
 * drops the changes. For anyone but the leader the same boxes are shown without being buttons.
 */
#include "ui/Army/members/ArmyAuthority.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
using enum ArmyRight;

// Each inner list is one line of boxes from left to right, and the lines stack upwards. A right
// that isn't listed for a post gets no box there.
struct PostRights
{
    int post, heading;
    std::vector<std::vector<ArmyRight>> rows;
};
const PostRights Posts[] = {
    // from below, as their rows
    {ArmyPost::Member, ArmyText::Soldier, {{Recruit}}},
    {ArmyPost::General, ArmyText::General, {{Recruit, Expel, Mute, Edit}}},
    {ArmyPost::Vice, ArmyText::Vice, {{Activities, Recruit}, {Expel, Appoint, Mute, Edit}}},
    {ArmyPost::Leader,
     ArmyText::Leader,
     {{Activities, Upgrade, Dissolve}, {Recruit, Expel, Appoint, Mute, Edit}}},
};

constexpr float ViewWidth = 712, Gap = 20;

Sprite* checkBoxPicture(const std::string& name)
{
    return Sprite::create("PublicResource/CheckBox/" + name + ".png");
}
}

ArmyAuthority* ArmyAuthority::create(const ArmyData& army)
{
    return created(new ArmyAuthority, army);
}

bool ArmyAuthority::init(const ArmyData& army)
{
    if (!DialogFrame::init({810, 555}, text(ArmyText::Rights), ArmyTitle, {.titleDrop = 52})) return false;
    // The copy has to be made before createPosts, because leads() and isGranted read it while the
    // boxes are built.
    m_army = army;
    putBox(this, {25, 86, 760, 369});
    putScrolling(this, {29, 90, ViewWidth, 361}, createPosts(), false);
    auto addButton = [this](int caption, float middle, auto click) {
        return put(this, textButton(text(caption), {this, click})).anchor(0.5f, 0).at(middle, 25);
    };
    // Only the leader can press Ok, by the same test that lets putRight make the boxes into
    // buttons.
    addButton(Text::Ok, 222.5f, &ArmyAuthority::save)->setEnableTouch(leads(), true);
    addButton(Text::Cancel, 587.5f, &ArmyAuthority::close);
    listen(UiNotice::ArmyPermissions, &ArmyAuthority::onSaved);
    return true;
}

Node* ArmyAuthority::createPosts()
{
    Node* lines = Node::create();
    // y climbs from the bottom: with names 24 high, the first line stands at 10 and the next thing
    // at 10 + 24 + 20 = 54. A post's heading comes after its lines and so stands above them.
    float y = 10;
    for (const auto& [post, heading, rows] : Posts)
    {
        for (const std::vector<ArmyRight>& rights : rows)
        {
            // The made-up first name ends at -10, so the first real one starts at 40. Each later
            // name starts 50 after the end of the one before, which leaves room for its box.
            Rect name{-10, 0, 0, 0};
            for (ArmyRight right : rights) name = putRight(lines, {name.right() + 50, y}, post, right);
            y += name.height + Gap;
        }
        y = put(lines, label(text(heading), 25, Honey)).anchor(0, 0).at(20, y)->boundingBox().top() + Gap;
    }
    // The loop has added a gap above the last heading, which is taken off again so that the
    // content ends at that heading.
    lines->setContentSize({ViewWidth, y - Gap});
    return lines;
}

// The name stands at the place, and its box on the left of it. They are one button.
Rect ArmyAuthority::putRight(Node* lines, Point place, int post, ArmyRight right)
{
    // The leader's own rights are shown as ticked and fixed, even to him.
    const bool canChange = leads() && post != ArmyPost::Leader;
    Label* name = label(getRightName(right), 20);
    const Size size = name->getContentSize();
    Sprite* box = orRoom(checkBoxPicture(canChange ? "CheckBoxOnCheck" : "CheckBoxDisable"), {38, 38});
    Node* line = Line::create({box, name});
    const auto [width, height] = box->getContentSize();
    // The share serves as both anchor and position: 0.5 centres the tick in the box, and 1 sets
    // its right edge on the box's right edge.
    const float share = post == ArmyPost::Leader ? 0.5f : 1;
    Sprite* tick = put(box, checkBoxPicture(canChange ? "CheckTick" : "CheckTickDisable"))
                       .anchor(share, 0.5f)
                       .at(share * width, height / 2)
                       .visible(post == ArmyPost::Leader || isGranted(m_army, post, right));
    if (canChange) line = createToggle(line, tick, post, right);
    // The line is wider than the name by the box on its left. With a name of 80 in a line of 125
    // it starts 45 before the place, so the name itself starts there.
    put(lines, line)
        .anchor(0, 0.5f)
        .at(place.x + size.width - line->getContentSize().width, place.y + size.height / 2);
    return {place.x, place.y, size.width, size.height};
}

Node* ArmyAuthority::createToggle(Node* line, Node* tick, int post, ArmyRight right)
{
    UIGButton* toggle = UIGButton::create(line);
    toggle->setTouchScale(1);
    // The tick is read back from the copy after the change, so what is shown can't differ from
    // what save sends.
    toggle->setClick({this, [=, this] {
                          toggleRight(m_army, post, right);
                          Placed(tick).visible(isGranted(m_army, post, right));
                      }});
    return toggle;
}

void ArmyAuthority::save()
{
    ask(MessageId::ArmyPermissions, m_army.vicePower, m_army.generalPower, m_army.memberPower);
}

void ArmyAuthority::onSaved()
{
    showNotice(text(ArmyText::RightsSaved));
}
