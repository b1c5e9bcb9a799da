#include "ui/Army/members/ArmyMemberBox.h"

#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr Size BoxSize{600, 200}, PostSize{130, 90};
constexpr int ActionsInRow = 4;

// The rows under it must not show through.
Node* createPlate(Size size)
{
    Node* plate = ColorLayer::create({40, 29, 24, 255}, size.width, size.height);
    putBox(plate, {0, 0, size.width, size.height}, "FrameUnselect.png");
    return plate;
}
}

ArmyMemberBox*
ArmyMemberBox::create(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled)
{
    return created(new ArmyMemberBox, member, army, std::move(expelled));
}

bool ArmyMemberBox::init(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled)
{
    if (!GameWindow::init(BoxSize, Beside::Closes)) return false;
    m_member = member;
    m_ownPost = army.playerBaseArmy.armyPosition;
    m_expelled = std::move(expelled);
    put(this, createPlate(BoxSize));

    const std::string name = member.nickname;
    addAction(ArmyText::Befriend, "normalAddFriend.png", {this, [=] { PlayerActions::befriend(name); }});
    addAction(ArmyText::Blacklist, "normalBlackList.png", {this, [=] { PlayerActions::blacklist(name); }});
    addAction(ArmyText::Chat, "normalChat.png", {this, &ArmyMemberBox::chat});
    addAction(ArmyText::Challenge, "attackIcon.png", {this, &ArmyMemberBox::challenge});
    addAction(ArmyText::Inspect, "normalCheckInfo.png", {this, [=] { PlayerActions::viewEquipment(name); }});
    if (hasRightOver(army, ArmyRight::Appoint, member.position))
        addAction(ArmyText::Appoint, "normalAppointment.png", {this, &ArmyMemberBox::togglePosts});
    if (hasRightOver(army, ArmyRight::Mute, member.position))
        addAction(ArmyText::Mute, "normalGag.png", {this, &ArmyMemberBox::mute});
    if (hasRightOver(army, ArmyRight::Expel, member.position))
        addAction(ArmyText::Expel, "normalExpel.png", {this, &ArmyMemberBox::expel});

    listen(UiNotice::ExpelMember, &ArmyMemberBox::onExpelled);
    listen(UiNotice::MuteMember, &ArmyMemberBox::onMuted);
    return true;
}

void ArmyMemberBox::addAction(int name, const char* icon, Handler<UIGButton*> click)
{
    const int place = m_actions++;
    UIGButton* action = put(this, createButton("Army/listShade.png", "", std::move(click)))
                            .at(30 + place % ActionsInRow * 140, place < ActionsInRow ? 105 : 20);
    if (!action) return;
    put(action, stretched(icon, {40, 40})).center(0, 14);
    put(action, label(text(name), 20)).center(0, -22);
}

void ArmyMemberBox::chat()
{
    if (PlayerActions::isMyself(m_member.playerbaseid))
        return ShowTexttip(text(ArmyText::ChatWithYourself), Red);
    PlayerActions::chatWith(PlayerSummary::of(m_member));
    close();
}

void ArmyMemberBox::challenge()
{
    const bool isMyself = PlayerActions::isMyself(m_member.playerbaseid);
    if (!isMyself) PlayerActions::attack(m_member.playerbaseid);
    ShowTexttip(text(isMyself ? ArmyText::ChallengeYourself : ArmyText::ChallengeSent), Green);
}

void ArmyMemberBox::togglePosts(UIGButton* action)
{
    if (m_posts) return std::exchange(m_posts, nullptr)->removeFromParent();

    constexpr int names[] = {ArmyText::Soldier, ArmyText::General, ArmyText::Deputy};
    Line* choices = Line::create({}, 5);
    for (int post = m_ownPost - 1; post >= ArmyPost::Member; --post)
    {
        UIGButton* choice = UIGButton::create(createPlate(PostSize));
        choice->setClick({this, [=, this] { tell(MessageId::AppointMember, m_member.playerbaseid, post); }});
        caption(choice, text(names[post]));
        choices->append(choice);
    }
    m_posts = put(this, Node::create()).at(action->getPositionX() + action->getContentSize().width / 2, 0);
    put(m_posts, Sprite::create("appointmentArrow.png")).anchor(0.5f, 0).at(0, 5);
    const float width = choices->getContentSize().width + 20;
    put(m_posts, createPlate({width, RoomBelow + 10})).at(-width / 2, -RoomBelow - 10);
    put(m_posts, choices).anchor(0.5f, 0).at(0, -RoomBelow);
}

void ArmyMemberBox::mute()
{
    constexpr int wholeList = 0, muted = 1;
    tell(MessageId::MuteMember, m_member.playerbaseid, wholeList, muted);
}

void ArmyMemberBox::expel()
{
    if (PlayerActions::isMyself(m_member.playerbaseid))
        showNotice(text(ArmyText::ExpelYourself));
    else
        notify(ArmyNotice::Expel, 0, &m_member.playerbaseid);
}

void ArmyMemberBox::onMuted()
{
    showNotice(text(ArmyText::Muted));
}

void ArmyMemberBox::onExpelled(const CReadNetData& packet)
{
    int id;
    if (packet.read(id)) m_expelled(id);
    close();
}
