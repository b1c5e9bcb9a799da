#include "ui/Army/members/ArmyAuthority.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/lists/Column.h"

namespace
{
using enum ArmyRight;

struct PostRights
{
    int post, heading;
    std::vector<std::vector<ArmyRight>> rows;
};
const PostRights Posts[] = {
    {ArmyPost::Leader,
     ArmyText::Leader,
     {{Recruit, Expel, Appoint, Mute, Edit}, {Activities, Upgrade, Dissolve}}},
    {ArmyPost::Vice, ArmyText::Vice, {{Expel, Appoint, Mute, Edit}, {Activities, Recruit}}},
    {ArmyPost::General, ArmyText::General, {{Recruit, Expel, Mute, Edit}}},
    {ArmyPost::Member, ArmyText::Soldier, {{Recruit}}},
};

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
    m_army = army;
    putScrolling(addInnerBox(365), {20, 4, 712, 357}, createPosts());
    addOkAndCancel({this, &ArmyAuthority::save})->setEnableTouch(leads(), true);
    listen(UiNotice::ArmyPermissions, &ArmyAuthority::onSaved);
    return true;
}

Node* ArmyAuthority::createPosts()
{
    Column* lines = Column::create(12);
    for (const auto& [post, heading, rows] : Posts)
    {
        lines->append(label(text(heading), 25, ArmyColor::Value));
        for (const std::vector<ArmyRight>& rights : rows)
        {
            Line* line = Line::create({}, 16);
            for (ArmyRight right : rights) line->append(createRight(post, right));
            lines->append(line);
        }
    }
    return lines;
}

// The box and its name are one button.
Node* ArmyAuthority::createRight(int post, ArmyRight right)
{
    const bool canChange = leads() && post != ArmyPost::Leader;
    Sprite* box = checkBoxPicture(canChange ? "CheckBoxOnCheck" : "CheckBoxDisable");
    if (!box) return nullptr;
    Sprite* tick = put(box, checkBoxPicture(canChange ? "CheckTick" : "CheckTickDisable"))
                       .center()
                       .visible(post == ArmyPost::Leader || isGranted(m_army, post, right));
    Line* line = Line::create({box, label(getRightName(right), 20)}, 4);
    if (!canChange) return line;

    UIGButton* toggle = UIGButton::create(line);
    toggle->setTouchScale(1);
    toggle->setClick({this, [=, this] {
                          toggleRight(m_army, post, right);
                          Placed(tick).visible(isGranted(m_army, post, right));
                      }});
    return toggle;
}

void ArmyAuthority::save()
{
    tell(MessageId::ArmyPermissions, m_army.vicePower, m_army.generalPower, m_army.memberPower);
}

void ArmyAuthority::onSaved()
{
    showNotice(text(ArmyText::RightsSaved));
}
