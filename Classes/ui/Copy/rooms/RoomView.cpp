/*
 * Keeps the list of a room's members and derives from it what the seats and the role buttons show.
 * Whatever changes a member or a flag stores the new state first and then calls showRoles, which
 * works everything out anew. init must have built the buttons before that, as showRoles uses them.
 * Taps end in the virtual methods of the derived class, whose answers come back through calls such
 * as setStatus and onLeft. Apart from this, update watches the bottom menu and folds the panel to
 * make room for it.
 */
#include "ui/Copy/rooms/RoomView.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "ui/Battle/PlayerHeadWithTown.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/rooms/RoomSeat.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
// The index is the seat number, which addMember also stores as the member's position; seats are
// filled from the left, at x 100, 300 and 500.
constexpr struct
{
    Point place;
    Color3 color;
} SeatLooks[RoomView::Seats] = {{{100, 200}, Pale}, {{300, 250}, {79, 180, 187}}, {{500, 200}, Pale}};

constexpr float FoldedHeight = 212;

UIGButton* roleButton(const std::string& name, Handler<UIGButton*> click)
{
    return createButton(
        "RoomCopy/" + name + "Normal.png", "RoomCopy/" + name + "Select.png", std::move(click));
}
}

void RoomView::onEnter()
{
    // Set before the base class enters and cleared after it has left, so the flag holds during
    // both of its calls.
    player().inRoom = true;
    GameWindow::onEnter();
}

void RoomView::onExit()
{
    GameWindow::onExit();
    player().inRoom = false;
}

Sprite* RoomView::createBackground()
{
    return orRoom(Sprite::create("Athletics/bj.jpg"), {960, 640});
}

bool RoomView::init(int roomId, bool isCaptain, const Look& look)
{
    // Made before the base init, because its size becomes the size of the window.
    Sprite* background = createBackground();
    if (!GameWindow::init(background->getContentSize())) return false;
    m_isCaptain = isCaptain;
    m_look = look;

    put(this, background).anchor(0, 0).z(-2);
    addPanel(roomId);
    for (int seat = 0; seat < Seats; ++seat)
        m_vacancies[seat] = put(this, createVacancy(seat)).at(SeatLooks[seat].place);
    put(this, PlayerHeadWithTown::create(0)).at(0, 504);
    m_menu = put(this, BottomMenu::create()).at(910, 50).z(-1);
    if (m_menu) m_menu->setHandler(UIMediator::getInstance());
    CChatController::getInstance()->moveInto(this, {20 - getScreenOffsetX(), 0});

    // Only now do the buttons and vacancies exist that this call switches.
    showRoles();
    scheduleUpdate();
    return true;
}

void RoomView::addPanel(int roomId)
{
    const Rect& panel = m_look.panel;
    // Held by its upper left corner, so that foldPanel can change the height and only the lower
    // edge moves.
    m_panel = put(this, gen9Sprite("commonSmallBG.png", {panel.width, panel.height}))
                  .anchor(0, 1)
                  .at(panel.x, panel.top());
    put(this, label(formatText(RoomText::Room, roomId), 25))
        .anchor(0, 0.5f)
        .at(panel.x + 50, panel.top() - 49.5f);
    m_details = put(this, Node::create());
    m_buttons = put(this, Node::create());
    addButtons();
    addSeparator();
    addCloseButton().at(panel.right() - 1, panel.top() - 11).click(this, &RoomView::leave);
}

void RoomView::addButtons()
{
    const Rect& panel = m_look.panel;
    // The frame's rectangle is kept because the buttons and the separator are placed by it;
    // addSeparator therefore has to come after addButtons.
    m_buttonBox = getNodeRect(putPicture(m_buttons, "RoomCopy/createBox.png", {246, 106})
                                  .anchor(0.5f, 0)
                                  .at(panel.middle().x, panel.y + 13));
    const Point right{m_buttonBox.right(), m_buttonBox.middle().y};
    const auto say = [this](bool ready) { return [=, this] { sayReady(ready); }; };

    // Start, ready and cancel lie on the same spot; showRoles makes exactly one of them visible.
    m_start = put(m_buttons, roleButton("start", {this, &RoomView::start})).anchor(1, 0.5f).at(right);
    m_start->replaceDisable(Sprite::create("RoomCopy/startDisable.png"));
    m_ready = put(m_buttons, roleButton("ready", {this, say(true)})).anchor(1, 0.5f).at(right);
    m_cancel = put(m_buttons, roleButton("cancel", {this, say(false)})).anchor(1, 0.5f).at(right);
    m_invite = put(m_buttons, roleButton("invite", {this, &RoomView::invite}))
                   .anchor(0, 0.5f)
                   .at(m_buttonBox.x + 10, right.y);
}

// A line between the halves of an ornament.
void RoomView::addSeparator()
{
    const Rect& panel = m_look.panel;
    Sprite* line = putPicture(m_buttons, "RoomCopy/separator.png").at(panel.x + 5, m_buttonBox.top());
    // The line falls short of the panel by a fifth of its picture's width: with a panel of 400 and
    // a picture of 100 the scale is 3.8, which gives 380.
    line->setScaleX(panel.width / line->getContentSize().width - 0.2f);

    // The side serves as anchor, as place and as choice of the picture's half. In a panel from 10
    // to 310 the left half begins at 12 and the right half ends at 308.
    for (const float side : {0.0f, 1.0f})
    {
        Sprite* end = putPicture(m_buttons, "RoomCopy/separator1.png")
                          .anchor(side, 0.5f)
                          .at(panel.x + 2 + side * (panel.width - 4), getNodeMidPoint(line).y);
        const auto [width, height] = end->getContentSize();
        end->setTextureRect({side * width / 2, 0, width / 2, height});
    }
}

RoomView::Member* RoomView::findMember(int playerId)
{
    // The pointer leads into m_members, so it holds only until the next member is added or erased.
    const auto found =
        std::ranges::find(m_members, playerId, [](const Member& one) { return one.record.playerBaseId; });
    return found == m_members.end() ? nullptr : &*found;
}

bool RoomView::isTaken(int seat) const
{
    // A member without a seat still carries the position of his record, which takes up no place
    // here, so he is passed over.
    return std::ranges::any_of(
        m_members, [=](const Member& member) { return member.seat && member.record.position == seat; });
}

RoomSeat* RoomView::addMember(const RoomPlayer& record)
{
    // A player who is reported twice keeps his first entry, and the caller gets null.
    if (findMember(record.playerBaseId)) return nullptr;
    Member member{record};
    // Ends with the first free seat: if 0 and 2 are taken, the new member gets 1. If none is free
    // he is still listed below, and so counts in areAllReady.
    for (int seat = 0; seat < Seats && !member.seat; ++seat)
    {
        if (isTaken(seat)) continue;
        const RoomSeat::Look look{SeatLooks[seat].color, m_look.nameRise, m_look.captainRise};
        // The id is copied into the handler, since the record is only a reference that may be gone
        // when the button is tapped.
        const Handler<> kickHim{this, [this, id = record.playerBaseId] { kick(id); }};
        // Our own seat number replaces the one in the record, because isTaken compares with it.
        member.record.position = seat;
        member.seat = put(this, RoomSeat::create(record, look, kickHim)).at(SeatLooks[seat].place);
    }
    m_members.push_back(member);
    showRoles();
    return member.seat;
}

void RoomView::setStatus(int playerId, int status)
{
    if (Member* member = findMember(playerId)) member->record.status = status;
    showRoles();
}

void RoomView::onLeft(const CReadNetData& packet)
{
    int playerId = 0, captainId = 0;
    packet.read(playerId, captainId);
    if (const Member* leaver = findMember(playerId))
    {
        // When the player himself was removed, the window closes at once and the rest of the
        // packet no longer matters.
        if (playerId == player().playerBaseId) return closeAsKicked();
        if (leaver->seat) leaver->seat->removeFromParent();
        // The distance from the start of the vector turns the pointer into an iterator. The seat
        // had to be removed before, as the erased entry holds the pointer to it.
        m_members.erase(m_members.begin() + (leaver - m_members.data()));
    }
    // A captain who is not in the list changes nothing: the old marks and the player's own role
    // stay.
    if (findMember(captainId))
    {
        for (Member& member : m_members) member.record.captain = member.record.playerBaseId == captainId;
        // "Start" comes up where he may be about to tap on "Ready".
        if (!m_isCaptain && captainId == player().playerBaseId) changeMeaning(m_start);
        // Raised only after the test above, which needs the role as it was before this packet. The
        // flag is never lowered here.
        m_isCaptain |= captainId == player().playerBaseId;
    }
    showRoles();
}

bool RoomView::areAllReady() const
{
    // The player's own status is left out, and an empty list counts as ready, so a captain who is
    // alone finds "Start" enabled unless a search is on.
    return std::ranges::all_of(m_members, [](const Member& member) {
        return member.record.playerBaseId == player().playerBaseId || member.record.status == 1;
    });
}

void RoomView::setSearching(bool searching)
{
    m_isSearching = searching;
    showRoles();
}

void RoomView::showReady(bool ready)
{
    m_saidReady = ready;
    showRoles();
}

void RoomView::showRoles()
{
    // Only the captain sees the kick buttons, and none on his own seat.
    for (const auto& [record, seat] : m_members)
        if (seat) seat->show(record, m_isCaptain && record.playerBaseId != player().playerBaseId);
    for (int seat = 0; seat < Seats; ++seat) Placed(m_vacancies[seat]).visible(!isTaken(seat));
    Placed(m_ready).visible(!m_isCaptain && !m_saidReady);
    Placed(m_cancel).visible(!m_isCaptain && m_saidReady);
    Placed(m_start).visible(m_isCaptain);
    m_start->setEnableTouch(areAllReady() && !m_isSearching, true);
    for (UIGButton* button : {m_cancel, m_invite})
        if (button) button->setEnableTouch(!m_isSearching, true);
}

void RoomView::update(float)
{
    if (!m_menu) return;
    const BottomMenu::State state = m_menu->getMenuState();
    const bool moves = state == BottomMenu::Unfolding || state == BottomMenu::Folding;
    // A movement lasts many frames, but only its first one gets past this line. The menu's resting
    // states are ignored, so the next movement the other way folds or unfolds again.
    if (!moves || state == m_menuState) return;
    m_menuState = state;
    foldPanel(state == BottomMenu::Unfolding);
}

void RoomView::foldPanel(bool folded)
{
    const Rect& panel = m_look.panel;
    Placed(m_panel).size(panel.width, folded ? FoldedHeight : panel.height);
    // The lower edge of the panel rises when it folds, and the buttons must rise as far: with a
    // height of 400 that is 400 - 212 = 188.
    m_buttons->setPositionY(folded ? panel.height - FoldedHeight : 0);
    m_details->setVisible(!folded);
    // Called once the details are visible again, so that a derived class can bring them up to
    // date.
    if (!folded) onDetailsBack();
}

void RoomView::closeAsKicked()
{
    close();
    ShowTexttip(text(RoomText::Kicked), Green);
}
