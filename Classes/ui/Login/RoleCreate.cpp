/*
 * Lets the player tap a head for class and sex, shows the matching description, frame and figure,
 * and asks the server for the character once a name is accepted. The choice lives in two places:
 * the class in m_nOccupation, the sex in the player's own record, from which the request later
 * reads it. A tap runs through touchBegan to showChoice, which updates this layer, and to
 * showFigure, which tells the host which model to show. The create button leads to the naming; the
 * request itself waits for the notice NameAccepted.
 */
#include "ui/Login/RoleCreate.h"

#include "engine/widgets/Menu.h"
#include "game/records/LoginRequestData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "net/Requests.h"
#include "ui/Login/Bename.h"
#include "ui/Login/RoleTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"

using namespace RoleScreen;

namespace
{
constexpr int HeadRows = 4;   // the last one is of a class that can't be played
constexpr int LoginByAccount = 1;

// One tag carries both halves of the choice: men count from 100, women from 110. Class 2 and
// female give 110 + 2 - 1 = 111. touchBegan turns the tag back, so the two must change together.
int headTag(int occupation, int sex)
{
    return (sex == Male ? 100 : 110) + occupation - 1;
}

Sprite* createNumbered(const char* name, int number)
{
    return Sprite::createWithFrameName(formatText("%s%d.png", name, number));
}
}

RoleCreate* RoleCreate::create(int occupation, int sex)
{
    return created(new RoleCreate, occupation, sex);
}

bool RoleCreate::init(int occupation, int sex)
{
    if (!Layer::init()) return false;
    m_nOccupation = occupation;
    // A proposed sex of 0 becomes male, so that a head can be framed from the start if the class
    // is valid too.
    player().sex = sex == 0 ? Male : sex;
    takeTouches(Touches);

    const float width = getContentSize().width, room = width - ButtonRoom;
    Menu* menu = putMenu(this);
    m_create =
        put(menu, createButton(RoleText::Create, {this, &RoleCreate::createRoleCallBack})).at(room / 2, 15);
    put(menu, createButton(RoleText::Back, {this, &RoleCreate::backCallBack})).at(room - 70, 15);

    putDescriptions();
    const Rect frame =
        getNodeRect(put(this, orRoom(Sprite::createWithFrameName("roleSelectFrame.png"), {298, 570}))
                        .anchor(1, 0)
                        .at(width - 20, 70));
    // showChoice reads the descriptions, the heads and the frame, so all of them have to exist
    // before it runs.
    initHeadIcon({frame.x, frame.top()});
    showChoice(12);

    listen(RoleNotice::NameAccepted, &RoleCreate::getNameToCreateCharacter);
    return true;
}

void RoleCreate::putDescriptions()
{
    constexpr Point Corner{20, 70};
    putSheetPicture(this, "roleSelectInfoFrame.png").at(Corner);
    m_descriptions = put(this, Node::create()).at(Corner + Point{42, 49});
    for (int i = 0; i < Classes; ++i)
        put(m_descriptions, createNumbered("roleInfo", i)).anchor(0, 0).tag(i + 1);
}

void RoleCreate::initHeadIcon(Point corner)
{
    m_pHeadNode = put(this, Node::create());
    for (int row = 0; row < HeadRows; ++row)
    {
        auto add = [&](const char* name, int sex, float x) {
            Node* head = orRoom(createNumbered(name, row), {108, 108});
            const float step = getNodeRect(head).height + 18;
            // The fourth row hangs on the layer itself instead of m_pHeadNode. touchBegan searches
            // m_pHeadNode, so those heads are seen but can't be chosen.
            return getNodeRect(put(row < Classes ? m_pHeadNode : this, head)
                                   .anchor(0, 1)
                                   .at(x, corner.y - 42 - step * row)
                                   .tag(headTag(row + 1, sex)));
        };
        const Rect man = add("roleHeadIconMale", Male, corner.x + 39);
        add("roleHeadIconFemale", Female, man.right() + 4);
    }
    m_pHeadFrame = putSheetPicture(this, "selectedHeadIcon.png").visible(false);
}

// Without a valid class the description of class 1 is shown as a default, and the frame is left as
// it was, which is hidden after init.
void RoleCreate::showChoice(float frameOffset)
{
    const bool hasClass = m_nOccupation >= 1 && m_nOccupation <= Classes;
    for (Node* description : m_descriptions->getChildren())
        description->setVisible(description->getTag() == (hasClass ? m_nOccupation : 1));

    const int sex = player().sex;
    if (!hasClass || (sex != Male && sex != Female)) return;
    const Rect head = getNodeRect(m_pHeadNode->getChildByTag(headTag(m_nOccupation, sex)));
    m_pHeadFrame->setVisible(true);
    m_pHeadFrame->setFlipX(sex == Female);
    m_pHeadFrame->setPosition(head.x - frameOffset, head.y - 13);
}

void RoleCreate::showFigure()
{
    call(m_pListener, &IRoleLoginViewListener::onChangeRole, modelIndex(m_nOccupation, player().sex));
}

// init runs before there is a listener, so the first figure is announced from here. The host sets
// itself again on each entry, which brings the figure back.
void RoleCreate::setListener(IRoleLoginViewListener* listener)
{
    m_pListener = listener;
    showFigure();
}

bool RoleCreate::touchBegan(Touch* touch)
{
    const Node* head = nodeContainsTouchLocation(touch, m_pHeadNode);
    if (!head) return false;
    // For example tag 112 is not below 110, so it is female, row 2 and class 3.
    const int sex = head->getTag() < headTag(1, Female) ? Male : Female;
    const int row = head->getTag() - headTag(1, sex);
    player().sex = sex;
    m_nOccupation = row + 1;
    showChoice(sex == Male ? 12 : 13);
    showFigure();
    return true;
}

void RoleCreate::createRoleCallBack()
{
    // The sex is asked for first, and each missing choice ends the call, so one box at most opens
    // per tap.
    if (player().sex == 0) return ShowMsgBox(text(RoleText::ChooseSex), text(Text::Warning), MsgBox::Ok);
    if (m_nOccupation == 0) return ShowMsgBox(text(RoleText::ChooseClass), text(Text::Warning), MsgBox::Ok);
    nameNewRole();
}

void RoleCreate::getNameToCreateCharacter()
{
    const loginRequestData& login = World::getInstance()->getLoginRequestData();
    // Disabled before the request goes out, so that a second tap can't ask for another character
    // while the answer is awaited.
    m_create->setEnabled(false);
    tellQuietly(   // servers expect the 2 in front
        MessageId::CreateRole, char(2),
        login.loginType == LoginByAccount ? login.account : login.loginUserName, player().nickName,
        player().sex, m_nOccupation);
    LoadingManager::Instance()->Enter(
        {this, &RoleCreate::onCreateAnswered}, MessageId::CreateRole, ReplySeconds);
}

// Only an error gives the button back; after a success it stays disabled.
void RoleCreate::onCreateAnswered(int error)
{
    m_create->setEnabled(error != 0);
}

void RoleCreate::backCallBack()
{
    // The host hides this layer but keeps it, so the name dialog has to be closed explicitly.
    Bename::close();
    call(m_pListener, &IRoleLoginViewListener::onBackToCreateRole);
}
