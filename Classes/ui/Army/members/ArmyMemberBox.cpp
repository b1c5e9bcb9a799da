/*
 * Offers icons for one member: five for everybody, and up to three more where the player's rights
 * reach over the member's post. Icons are laid out by addAction in the order of the calls, which
 * share a counter and the place of the next icon. Appointing, muting and expelling wait for the
 * server's word before anything is reported as done. An expulsion goes back to the member list
 * through the handler given to create.
 */
#include "ui/Army/members/ArmyMemberBox.h"

#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr Size BoxSize{600, 200}, PostSize{130, 90};
constexpr int ActionsInRow = 4;
}

ArmyMemberBox*
ArmyMemberBox::create(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled)
{
    return created(new ArmyMemberBox, member, army, std::move(expelled));
}

bool ArmyMemberBox::init(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled)
{
    if (!GameWindow::init(BoxSize, Beside::Closes)) return false;
    put(this, DoubleTapGuard::createForOpening(DoubleTapGuard::ReadingTime));   // it expels unasked
    // A copy, because the list may replace its records while the box is open.
    m_member = member;
    m_ownPost = army.playerBaseArmy.armyPosition;
    m_expelled = std::move(expelled);
    putBox(this, {0, 0, BoxSize.width, BoxSize.height}, "FrameUnselect.png");

    const std::string name = member.nickname;
    addAction(ArmyText::Befriend, "normalAddFriend.png", {this, [=] { PlayerActions::befriend(name); }});
    addAction(ArmyText::Blacklist, "normalBlackList.png", {this, [=] { PlayerActions::blacklist(name); }});
    addAction(ArmyText::Chat, "normalChat.png", {this, &ArmyMemberBox::chat});
    addAction(ArmyText::Challenge, "attackIcon.png", {this, &ArmyMemberBox::challenge});
    addAction(ArmyText::Inspect, "normalCheckInfo.png", {this, [=] { PlayerActions::viewEquipment(name); }});
    // The three rights are asked separately and their icons come last, so a missing one moves only
    // those after it. Five icons and these three fill exactly two rows of four.
    if (hasRightOver(army, ArmyRight::Appoint, member.position))
        m_postsX = addAction(ArmyText::Appoint, "normalAppointment.png", {this, &ArmyMemberBox::togglePosts});
    if (hasRightOver(army, ArmyRight::Mute, member.position))
        addAction(ArmyText::Mute, "normalGag.png", {this, &ArmyMemberBox::mute});
    if (hasRightOver(army, ArmyRight::Expel, member.position))
        addAction(ArmyText::Expel, "normalExpel.png", {this, &ArmyMemberBox::expel});

    listen(UiNotice::ExpelMember, &ArmyMemberBox::onExpelled);
    listen(UiNotice::MuteMember, &ArmyMemberBox::onMuted);
    return true;
}

// Each icon follows the one before at a gap of 110, at the height of its row's first one.
float ArmyMemberBox::addAction(int name, const char* icon, Handler<UIGButton*> click)
{
    const std::string shade = "Army/listShade.png";
    const Size size = pictureSize(shade, {121, 74}), iconSize = pictureSize(icon);
    // The column has to be read before the next line counts the action. The sixth action has index
    // 5, which gives column 1 of the lower row.
    const int column = m_actions % ActionsInRow;
    const bool isUpper = m_actions++ < ActionsInRow;
    // With a shade of 121 by 74 the upper row stands at 200 - 74 - 20 = 106 and the lower one at
    // 30, as 106 - 74 = 32 is higher. A shade 90 high would put them at 90 and 0, so the rows
    // don't overlap.
    const float upperY = BoxSize.height - size.height - 20;
    const Point corner{
        30 + column * (size.width + 25), isUpper ? upperY : std::min(30.0f, upperY - size.height)};
    // Icons advance by their own widths and not by the shade's step, so their place is kept from
    // call to call and starts anew with each row.
    if (column == 0) m_nextIcon = {70, isUpper ? BoxSize.height - iconSize.height - 30 : 60};
    const Point place = m_nextIcon;
    m_nextIcon.x += iconSize.width + 110;
    const float middle = place.x + iconSize.width / 2;

    UIGButton* action = UIGButton::create(orRoom(Sprite::create(shade), size));
    put(this, action).at(corner)->setClick(std::move(click));
    // Icon and label are children of the shade, so their places in the box are made relative to
    // its corner: an icon at 70 on a shade at 30 goes to 40.
    putPicture(action, icon).at(place - corner);
    put(action, label(text(name), 20)).anchor(0.5f, 1).at(Point{middle, place.y - 10} - corner);
    return middle;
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

void ArmyMemberBox::togglePosts()
{
    // A second tap takes the posts away. The pointer is emptied along with them, so the tap after
    // that builds them anew.
    if (m_posts) return std::exchange(m_posts, nullptr)->removeFromParent();

    constexpr int names[] = {ArmyText::Soldier, ArmyText::General, ArmyText::Deputy};
    Line* choices = Line::create({}, 5);
    // Only posts below the player's own are offered, the highest first. The names are indexed by
    // post, so his own can be 3 at most: 3 offers Deputy, General and Soldier.
    for (int post = m_ownPost - 1; post >= ArmyPost::Member; --post)
    {
        UIGButton* choice = UIGButton::create(orRoom(gen9Sprite("FrameUnselect.png", PostSize), PostSize));
        choice->setClick({this, [=, this] { tell(MessageId::AppointMember, m_member.playerbaseid, post); }});
        caption(choice, text(names[post]));
        choices->append(choice);
    }
    m_posts = put(this, Node::create()).at(m_postsX, 0);
    put(m_posts, Sprite::create("appointmentArrow.png")).anchor(0.5f, 0).at(0, 5);
    // Half the width of the choices goes to the left of the icon's middle: three of 130 start at
    // -195. They hang below the box, in the room that ArmyMember::openBox keeps free.
    put(m_posts, choices).at(-m_ownPost * PostSize.width / 2, -RoomBelow);
}

void ArmyMemberBox::mute()
{
    // The numbers are the reverse of lifting a mute for one member, where the last one is 0.
    constexpr int wholeList = 0, muted = 1;
    tell(MessageId::MuteMember, m_member.playerbaseid, wholeList, muted);
}

// This only raises a notice with the member's id. The box stays open until ExpelMember arrives and
// onExpelled closes it.
void ArmyMemberBox::expel()
{
    if (PlayerActions::isMyself(m_member.playerbaseid))
        showNotice(text(ArmyText::ExpelYourself));
    else
        notify(ArmyNotice::Expel, m_member.playerbaseid);
}

void ArmyMemberBox::onMuted()
{
    showNotice(text(ArmyText::Muted));
}

void ArmyMemberBox::onExpelled(const CReadNetData& packet)
{
    int id;
    // The handler runs before close, while the box that holds it is still open. It gets the id
    // from the packet, and an unreadable packet only closes the box.
    if (packet.read(id)) m_expelled(id);
    close();
}
