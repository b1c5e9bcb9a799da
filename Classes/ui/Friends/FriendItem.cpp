/*
 * Builds one row: the head and name at the left, the buttons of the player's list at the right.
 * The row keeps a copy of the player's summary and shows him as he was when it was made. Clicks to
 * add, move or delete go out as notices, which FriendMediator turns into requests; attacks, chats
 * and invitations go through PlayerActions. Nothing here changes the lists in Friend.
 */
#include "ui/Friends/FriendItem.h"

#include "common/Texts.h"
#include "net/MessageIds.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

FriendItem* FriendItem::create(FRIENDFLAG list, const PlayerSummary& player)
{
    return created(new FriendItem, list, player);
}

bool FriendItem::init(FRIENDFLAG list, const PlayerSummary& player)
{
    m_list = list;
    m_player = player;
    setContentSize(RowSize);
    // The buttons are laid out first, because their left end limits the width of the name.
    addPortrait(addButtons());
    return true;
}

void FriendItem::addPortrait(float end)
{
    Sprite* box =
        put(this, orRoom(Sprite::create("friend/headBox.png"))).anchor(0, 0.5f).at(8, RowSize.height / 2);
    put(box, createHeadIcon(m_player.sex, m_player.occupation))
        .center(5, 8)
        .scale(0.8f)
        .color(m_player.isOnline() ? White : Slate);

    const Rect head = box->boundingBox();
    put(this, createSexMark(m_player.sex)).anchor(0, 1).at(head.right(), head.top() - 8);
    const float x = head.right() + 30;
    // The name gets the room from x to the first button, so a list with more buttons leaves less
    // for it.
    put(this, fitted(label(m_player.name, 20), end - x)).anchor(0, 1).at(x, head.top() - 8);
    put(this, label(formatText("Lv.%d", m_player.level), 20)).anchor(0, 0).at(x, head.y + 8);
}

float FriendItem::addButtons()
{
    struct Action
    {
        const char* picture;
        void (FriendItem::*click)(UIGButton*);
        const char* disabled = "";
    };
    constexpr Action Delete{"friend/friendDel.png", &FriendItem::delButtonCallBack};
    constexpr Action Ban{"friend/friendBlack.png", &FriendItem::moveBlackButtonCallBack};
    constexpr Action Forgive{"friend/friendAdd.png", &FriendItem::moveBlackButtonCallBack};
    constexpr Action Add{
        "friend/friendAdd.png", &FriendItem::addButtonCallBack, "friend/friendAddDisable.png"};
    constexpr Action Chat{"friend/friendChat.png", &FriendItem::chatButtonCallBack};
    constexpr Action Attack{"attackIcon.png", &FriendItem::attackButtonCallBack};
    constexpr Action Invite{"armyInviteIcon.png", &FriendItem::armyInviteButtonCallBack};
    // Indexed by FRIENDFLAG, so the order of these lists has to match the enum. Within a list, the
    // first action stands at the right edge.
    const std::vector<Action> fromTheRight[] = {
        {Delete, Ban, Chat, Attack, Invite},   // friends
        {Delete, Forgive, Attack, Invite},     // the black list
        {Add, Chat, Attack},                   // the army
        {Add, Chat, Attack, Invite},           // players nearby
    };

    constexpr float Gap = 40;
    // right is the right edge of the next button. It starts at 616 - 55 = 561; a button 40 wide
    // then reaches from 521 to 561, and the next one ends at 521 - 40 = 481.
    float right = RowSize.width - 55;
    for (const Action& action : fromTheRight[m_list])
    {
        UIGButton* button = UIGButton::create(
            orRoom(Sprite::create(action.picture), {40, 40}), nullptr, optionalSprite(action.disabled));
        put(this, button).anchor(1, 0.5f).at(right, RowSize.height / 2);
        button->setClick({this, action.click});
        button->setTouchScale(1.2f);
        // Compares the handler and not the picture, since Forgive has the same picture as Add but
        // must stay usable. The button is disabled for a friend and for the player himself.
        if (action.click == Add.click && Friend::getInstance()->getFriendIs(m_player.name))
            button->setEnableTouch(false, true);
        right -= button->getContentSize().width + Gap;
    }
    // The loop has taken off one gap too many. After a single button 40 wide, right is 481, and
    // 481 + 40 = 521 is where that button begins.
    return right + Gap;
}

void FriendItem::requestAdd(FRIENDFLAG toList)
{
    // The notice carries a reference to this local, so a listener who needs the request later has
    // to copy it.
    AddFriendRequest request{m_player.name, toList};
    notify(FriendNotice::Add, 0, request);
}

void FriendItem::addButtonCallBack(UIGButton* button)
{
    // Sends nothing when begin refuses.
    if (m_adding.begin(MessageId::AddFriend, button)) requestAdd(FRIENDFLAG_GOOD);
}

void FriendItem::moveBlackButtonCallBack(UIGButton*)
{
    // Serves both Ban and Forgive: the target is the list where he isn't. From the friends he goes
    // to the black list, and from there back to the friends.
    requestAdd(m_list == FRIENDFLAG_GOOD ? FRIENDFLAG_BLACK : FRIENDFLAG_GOOD);
}

void FriendItem::delButtonCallBack(UIGButton*)
{
    // The row stays for now; he leaves the lists when the server's reply reaches
    // FriendMediator::getDelFriend.
    notify(FriendNotice::Delete, m_player.id);
}

void FriendItem::chatButtonCallBack(UIGButton*)
{
    if (PlayerActions::isMyself(m_player.id)) return showNotice(text(FriendText::ChatWithYourself));
    PlayerSummary partner = m_player;
    if (m_list == FRIENDFLAG_NEARBY) partner.status = 1;   // a contact who is met nearby is stored as offline
    PlayerActions::chatWith(partner);
}

void FriendItem::attackButtonCallBack(UIGButton*)
{
    if (PlayerActions::isMyself(m_player.id)) return ShowTexttip(text(FriendText::AttackYourself), Green);
    PlayerActions::attack(m_player.id);
    ShowTexttip(text(FriendText::AttackSent), Green);
}

void FriendItem::armyInviteButtonCallBack(UIGButton*)
{
    PlayerActions::inviteToArmy(m_player.name);
}
