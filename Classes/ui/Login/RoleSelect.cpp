/*
 * Shows a card for each character in m_vecPlayers and lets the player start with one, delete one
 * or go on to a new one. The selection is kept as an id, while the cards are tagged by position;
 * select() joins the two. After a change of the vector initRoleInfo has to run before select,
 * which finds the card by its tag. Starting sends a request from here, a deletion is carried out
 * when the server's notice arrives, and creation and change of server are left to the host.
 */
#include "ui/Login/RoleSelect.h"

#include "engine/widgets/Menu.h"
#include "game/records/LoginRequestData.h"
#include "game/world/World.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Login/ConfirmDeletePlayer.h"
#include "ui/Login/RoleTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

using namespace RoleScreen;

namespace
{
// With three characters the button for a new one is disabled; a longer list would still be laid
// out in full.
constexpr std::size_t MostRoles = 3;
constexpr int FirstCardTag = 100, DeleteDialogTag = 200;
constexpr Refusal RoleRefused{MessageId::EnterGame, 1};
constexpr const char* ClassNames[Classes] = {"C.Sỹ ", "P.Sư ", "X.Thủ "};

Node* createCard(const GetPlayerBaseVOData& role)
{
    Node* card = orRoom(Sprite::createWithFrameName("normalRoleFrame.png"), {198, 70});
    const float height = card->getContentSize().height;
    const char* sex = role.sex == Male ? "Male" : "Female";
    // Classes count from 1 in the data but from 0 in the picture names: a woman of class 2 gets
    // smallHeadIconFemale1.jpg. The subtraction is done in 64 bits, so even the lowest int can't
    // overflow.
    putPicture(card, formatText("smallHeadIcon%s%d.jpg", sex, int64_t(role.occupation) - 1)).at(4, 4);
    put(card, label(formatText("Lv.%d", role.level), 18, White)).at(94, 0.75f * height);
    // A class outside 1 to 3 gets a card without a class name instead of reading past ClassNames.
    if (role.occupation >= 1 && role.occupation <= Classes)
        put(card, label(ClassNames[role.occupation - 1], 20, White)).at(152, 0.75f * height);
    put(card, label(role.nickName, 17, White)).at(121, 0.25f * height);
    return card;
}
}

RoleSelect* RoleSelect::create(std::vector<GetPlayerBaseVOData> roles, int lastLoginId)
{
    return created(new RoleSelect, std::move(roles), lastLoginId);
}

bool RoleSelect::init(std::vector<GetPlayerBaseVOData> roles, int lastLoginId)
{
    if (!Layer::init()) return false;
    m_vecPlayers = std::move(roles);
    takeTouches(Touches);

    const float room = getContentSize().width - ButtonRoom;
    Menu* menu = putMenu(this);
    m_start =
        put(menu, createButton(RoleText::Start, {this, &RoleSelect::startGameCallBack})).at(room / 2, 15);
    // The column is built from the bottom up: the box of this button gives the next one its
    // height, and that one gives the card area its lower edge. The order of these steps has to
    // stay.
    m_delete =
        put(menu, createButton(RoleText::Delete, {this, &RoleSelect::deleteRoleCallBack})).at(room - 55, 15);
    m_create = put(menu, createButton(RoleText::NewRole, {this, &RoleSelect::entryCreateRoleViewCallBack}))
                   .at(room - 55, m_delete->boundingBox().top() + 10);
    putCardArea(menu, m_create->boundingBox().top() - 5);

    // Needs the three buttons and the card node, and select() in turn needs the cards laid out
    // here.
    initRoleInfo();
    const GetPlayerBaseVOData* last = lastLoginId > 0 ? getPlayerData(lastLoginId) : nullptr;
    // The distance from the vector's start is the card's position. When the last character is
    // unknown or gone, the first card is selected.
    select(last ? last - m_vecPlayers.data() : 0);

    listen(UiNotice::DeleteRole, &RoleSelect::onDeleteCharacter);
    listen(UiNotice::EnterGameRefused, &RoleSelect::onLoginResult);
    return true;
}

void RoleSelect::putCardArea(Node* menu, float bottom)
{
    const Rect area =
        getNodeRect(put(this, orRoom(Sprite::createWithFrameName("selectRoleBg.png"), {268, 372}))
                        .anchor(1, 0)
                        .at(getContentSize().width - 20, bottom));
    m_ptCardOrigin = {area.x, area.top()};
    put(this, label(World::getInstance()->getLoginRequestData().serverName, 25, Cream))
        .anchor(0.5f, 0)
        .at(area.middle().x, area.top() + 5);
    put(menu, createButton(LoginText::Servers, {this, &RoleSelect::onBackToSeverList}))
        .at(30, area.top() - 23);

    m_pCardNode = put(this, Node::create());
    m_pSelectFrame = putSheetPicture(this, "selectRoleFrame.png");
}

// Lays out the cards anew, and offers what can be done with so many.
void RoleSelect::initRoleInfo()
{
    m_pCardNode->removeAllChildren();
    float top = m_ptCardOrigin.y - 50;
    int tag = FirstCardTag;
    for (const GetPlayerBaseVOData& role : m_vecPlayers)
    {
        Node* card =
            put(m_pCardNode, createCard(role)).anchor(0, 1).at(m_ptCardOrigin.x + 35, top).tag(tag++);
        // The next card starts 30 below the lower edge of this one, so cards 70 high have their
        // tops 100 apart.
        top = getNodeRect(card).y - 30;
    }
    m_start->setEnabled(!m_vecPlayers.empty());
    m_delete->setEnabled(!m_vecPlayers.empty());
    m_create->setEnabled(m_vecPlayers.size() < MostRoles);
}

void RoleSelect::select(int index)
{
    // An empty list gives the id 0, which stands for no selection. Otherwise the index must lie
    // inside the vector, as it does for 0, for the place found in init and for the tag of a tapped
    // card.
    m_nSelectedId = m_vecPlayers.empty() ? 0 : m_vecPlayers[index].playerBaseId;
    const Node* card = m_pCardNode->getChildByTag(FirstCardTag + index);
    m_pSelectFrame->setVisible(card != nullptr);
    m_pSelectFrame->setPosition(getNodeRect(card).x - 14, getNodeRect(card).y - 12);
    showFigure();
}

void RoleSelect::showFigure()
{
    if (!isVisible()) return;   // the creation shows its own figure
    if (const GetPlayerBaseVOData* role = getSelected())
        call(m_pListener, &IRoleLoginViewListener::onChangeRole, role->getModelIndex());
    else
        call(m_pListener, &IRoleLoginViewListener::onDelOneRole);
}

void RoleSelect::setListener(IRoleLoginViewListener* listener)
{
    m_pListener = listener;
    showFigure();
}

// The pointer leads into m_vecPlayers, so it must not be kept across a deletion, which moves or
// removes the elements.
const GetPlayerBaseVOData* RoleSelect::getPlayerData(int id) const
{
    auto role = std::ranges::find(m_vecPlayers, id, &GetPlayerBaseVOData::playerBaseId);
    return role == m_vecPlayers.end() ? nullptr : &*role;
}

bool RoleSelect::touchBegan(Touch* touch)
{
    const Node* card = nodeContainsTouchLocation(touch, m_pCardNode);
    if (!card) return false;
    // Reverses the tagging of initRoleInfo: tag 102 is index 2. This holds because the cards are
    // tagged anew after each deletion.
    const int index = card->getTag() - FirstCardTag;
    select(index);
    return true;
}

void RoleSelect::startGameCallBack()
{
    if (m_nSelectedId < 1) return;
    // Blocks a second start while the first is awaited; onStartAnswered gives the button back only
    // on an error.
    m_start->setEnabled(false);
    tellQuietly(MessageId::EnterGame, char(2), m_nSelectedId);   // servers expect the 2 in front
    LoadingManager::Instance()->Enter(
        {this, &RoleSelect::onStartAnswered}, MessageId::EnterGame, ReplySeconds);
}

void RoleSelect::onStartAnswered(int error)
{
    m_start->setEnabled(error != 0);
}

void RoleSelect::onLoginResult(int error)
{
    // Just this one refusal is explained here; other errors pass without a box.
    if (error == RoleRefused) ShowMsgBox(text(RoleText::EnterRefused), text(Text::Attention), MsgBox::Ok);
}

void RoleSelect::deleteRoleCallBack()
{
    // The tag keeps a second dialog from opening over the first. Nothing is removed yet: the card
    // stays until onDeleteCharacter hears from the server.
    if (getChildByTag(DeleteDialogTag) || m_vecPlayers.empty()) return;
    put(this, ConfirmDeletePlayer::create(m_nSelectedId)).tag(DeleteDialogTag);
}

void RoleSelect::onDeleteCharacter(const CReadNetData& packet)
{
    int id = 0;
    packet.read(id);
    if (id < 1 || m_vecPlayers.empty()) return;
    // The id comes from the packet, not from the selection, so the right character goes even if
    // another card was tapped meanwhile.
    std::erase_if(m_vecPlayers, [id](const GetPlayerBaseVOData& role) { return role.playerBaseId == id; });
    initRoleInfo();
    // The old position may be gone, so the first card is taken. When none is left, this clears the
    // id and hides the frame.
    select(0);
    removeChildByTag(DeleteDialogTag);
    showNotice(text(RoleText::Deleted));
}

void RoleSelect::entryCreateRoleViewCallBack()
{
    call(m_pListener, &IRoleLoginViewListener::onEntryCreateRole);
}

void RoleSelect::onBackToSeverList()
{
    call(m_pListener, &IRoleLoginViewListener::onChangetToSelectSever);
}
