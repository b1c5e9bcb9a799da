#include "ui/Copy/rooms/RoomView.h"

#include "common/Screen.h"
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "ui/Battle/PlayerHeadWithTown.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/CopyLooks.h"
#include "ui/Copy/rooms/RoomSeat.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr struct
{
    Point place;
    Color3 color;
} SeatLooks[RoomView::Seats] = {{{100, 200}, Pale}, {{300, 250}, {79, 180, 187}}, {{500, 200}, Pale}};

constexpr float FoldedHeight = 212;
constexpr int ChatPriority = -20;

PlayerData& player()
{
    return World::getInstance()->getPlayerData();
}

UIGButton* roleButton(const std::string& name, Handler<UIGButton*> click)
{
    return createButton(
        "RoomCopy/" + name + "Normal.png", "RoomCopy/" + name + "Select.png", std::move(click));
}
}

RoomView::~RoomView()
{
    player().inRoom = false;
}

bool RoomView::init(int roomId, bool isCaptain)
{
    if (!GameWindow::init({getScreenWidth(), getScreenHeight()})) return false;
    player().inRoom = true;
    m_isCaptain = isCaptain;

    putPicture(this, "Athletics/bj.jpg").z(-2);
    addPanel(roomId);
    put(this, PlayerHeadWithTown::create(0)).at(0, 504);
    m_menu = put(this, BottomMenu::create()).at(910, 50).z(-1);
    if (m_menu) m_menu->setHandler(UIMediator::getInstance());
    CChatController::getInstance()->setVisible(true);
    createChatExtern(windowScene(), false, ChatPriority);

    showRoles();
    scheduleUpdate();
    return true;
}

void RoomView::addPanel(int roomId)
{
    m_panel = put(this, BlacksmithShopCommonBackground::genCommonBackground({Panel.width, Panel.height}))
                  .anchor(0, 1)
                  .at(Panel.x, Panel.top());
    put(this, label(formatText(RoomText::Room, roomId), 25))
        .anchor(0, 0.5f)
        .at(Panel.x + 50, Panel.y + 429.5f);
    m_details = put(this, Node::create());
    m_buttons = put(this, Node::create());
    addButtons();
    addSeparator();
    addCloseButton().at(Panel.right() - 1, Panel.top() - 11).click(this, &RoomView::leave);
}

void RoomView::addButtons()
{
    m_buttonBox = getNodeRect(putPicture(m_buttons, "RoomCopy/createBox.png")
                                  .anchor(0.5f, 0)
                                  .at(Panel.x + Panel.width / 2, Panel.y + 13));
    const Point right{m_buttonBox.right(), m_buttonBox.y + m_buttonBox.height / 2};
    const auto sayReady = [this](bool ready) {
        return [=, this] {
            showReady(ready);
            tellReady(ready);
        };
    };

    m_start = put(m_buttons, roleButton("start", {this, &RoomView::start})).anchor(1, 0.5f).at(right);
    if (m_start) m_start->replaceDisable(Sprite::create("RoomCopy/startDisable.png"));
    m_ready = put(m_buttons, roleButton("ready", {this, sayReady(true)})).anchor(1, 0.5f).at(right);
    m_cancel = put(m_buttons, roleButton("cancel", {this, sayReady(false)})).anchor(1, 0.5f).at(right);
    m_invite = put(m_buttons, roleButton("invite", {this, &RoomView::invite}))
                   .anchor(0, 0.5f)
                   .at(m_buttonBox.x + 10, right.y);
}

// A line between the halves of an ornament.
void RoomView::addSeparator()
{
    Sprite* line = putPicture(m_buttons, "RoomCopy/separator.png").at(Panel.x + 5, m_buttonBox.top());
    if (!line) return;
    line->setScaleX(Panel.width / line->getContentSize().width - 0.2f);

    for (const float side : {0.0f, 1.0f})
    {
        Sprite* end = putPicture(m_buttons, "RoomCopy/separator1.png")
                          .anchor(side, 0.5f)
                          .at(Panel.x + 2 + side * (Panel.width - 4), centreInParent(line).y);
        if (!end) return;
        const auto [width, height] = end->getContentSize();
        end->setTextureRect({side * width / 2, 0, width / 2, height});
    }
}

RoomView::Member* RoomView::findMember(int playerId)
{
    const auto found =
        std::ranges::find(m_members, playerId, [](const Member& one) { return one.record.playerBaseId; });
    return found == m_members.end() ? nullptr : &*found;
}

void RoomView::addMember(const RoomPlayer& record)
{
    if (findMember(record.playerBaseId)) return;
    Member member{record};
    for (int seat = 0; seat < Seats && !member.seat; ++seat)
    {
        const auto sitsThere = [=](const Member& other) {
            return other.seat && other.record.position == seat;
        };
        if (std::ranges::any_of(m_members, sitsThere)) continue;
        const Handler<> kickHim{this, [this, id = record.playerBaseId] { kick(id); }};
        member.record.position = seat;
        member.seat =
            put(this, RoomSeat::create(record, SeatLooks[seat].color, kickHim)).at(SeatLooks[seat].place);
    }
    m_members.push_back(member);
    showRoles();
}

void RoomView::setStatus(int playerId, int status)
{
    if (Member* member = findMember(playerId)) member->record.status = status;
    showRoles();
}

void RoomView::removeMember(int playerId, int captainId)
{
    if (const Member* leaver = findMember(playerId))
    {
        if (playerId == player().playerBaseId) return closeAsKicked();
        if (leaver->seat) leaver->seat->removeFromParent();
        m_members.erase(m_members.begin() + (leaver - m_members.data()));
    }
    if (findMember(captainId))
    {
        for (Member& member : m_members) member.record.captain = member.record.playerBaseId == captainId;
        m_isCaptain |= captainId == player().playerBaseId;
    }
    showRoles();
}

bool RoomView::areAllReady() const
{
    return std::ranges::all_of(m_members, [this](const Member& member) {
        const bool leads =
            m_isCaptain ? member.record.playerBaseId == player().playerBaseId : member.record.captain == 1;
        return leads || member.record.status == 1;
    });
}

void RoomView::showReady(bool ready)
{
    m_saidReady = ready;
    showRoles();
}

void RoomView::showRoles()
{
    for (const auto& [record, seat] : m_members)
        if (seat) seat->show(record, m_isCaptain && record.playerBaseId != player().playerBaseId);
    Placed(m_ready).visible(!m_isCaptain && !m_saidReady);
    Placed(m_cancel).visible(!m_isCaptain && m_saidReady);
    Placed(m_start).visible(m_isCaptain);
    if (m_start) m_start->setEnableTouch(areAllReady(), true);
}

void RoomView::update(float)
{
    if (!m_menu) return;
    const BottomMenu::State state = m_menu->getMenuState();
    const bool moves = state == BottomMenu::Unfolding || state == BottomMenu::Folding;
    if (moves && std::exchange(m_menuState, state) != state) foldPanel(state == BottomMenu::Unfolding);
}

void RoomView::foldPanel(bool folded)
{
    Placed(m_panel).size(Panel.width, folded ? FoldedHeight : Panel.height);
    m_buttons->setPositionY(folded ? Panel.height - FoldedHeight : 0);
    m_details->setVisible(!folded);
    if (!folded) onDetailsBack();
}

void RoomView::close()
{
    removeFromParent();
    createChat(windowScene(), false);
}

void RoomView::closeAsKicked()
{
    close();
    ShowTexttip(text(RoomText::Kicked), Green);
}
