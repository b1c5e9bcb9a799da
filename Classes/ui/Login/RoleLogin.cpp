/*
 * Hosts the selection and the creation of characters, and owns the figures, of which onChangeRole
 * shows one at a time. translateData turns the login's packet into the selection layer; the
 * creation layer is made on first demand and then kept. Both report through
 * IRoleLoginViewListener, and this class answers by switching visibility and figures.
 * translateData must have made the selection before the layers can be switched.
 */
#include "ui/Login/RoleLogin.h"

#include "common/platform/GamePlatform.h"
#include "engine/scene/Director.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "engine/widgets/Menu.h"
#include "game/actors/Avatar.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerBaseProto.pb.h"
#include "ui/Login/RoleCreate.h"
#include "ui/Login/RoleSelect.h"
#include "ui/Login/RoleTexts.h"
#include "ui/Login/SelectServer.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int LoggedIn = 0, NoRoleYet = 1;   // the values of the login's notice
constexpr int SelectionTag = 321, CreationTag = 333;
constexpr int FrontZ = 10;

// The order must match RoleScreen::modelIndex: the men of the three classes, then the women. The
// offset moves a figure to the right of the centred place.
constexpr struct
{
    int part;
    float offset;
} Models[] = {{41104, 180}, {42104, 180}, {43104, 120}, {41204, 180}, {42204, 145}, {43204, 120}};
}

RoleLogin* RoleLogin::create()
{
    return created(new RoleLogin);
}

bool RoleLogin::init()
{
    if (!Layer::init()) return false;
    putPicture(this, "roleLoginBG.jpg");
    for (const auto& [part, offset] : Models)
    {
        Avatar* figure = Avatar::create({part});
        figure->loadAnimation(Avatar::Stand, true);
        figure->playAnimate(Avatar::Stand, Avatar::Front);
        const float x = (getContentSize().width - figure->getContentSize().width) / 2 + offset;
        m_pRoleModels.push_back(put(this, figure).at(x, 100).z(FrontZ).visible(false));
    }
    put(RoleScreen::putMenu(this),
        RoleScreen::createButton(RoleText::BackToLogin, {this, &RoleLogin::onBackToLogin}))
        .at(30, 25);
    return true;
}

void RoleLogin::translateData(int value, const CReadNetData& packet)
{
    if (value != LoggedIn && value != NoRoleYet) return;
    const auto account = packet.parse<proto::getplayerbase::GetPlayerBase>();
    // Kept even when there are characters, since the creation may be opened later from the
    // selection and starts with these values.
    m_nOccupation = account.occupation();
    m_nSex = account.sex();

    std::vector<GetPlayerBaseVOData> roles;
    if (value == LoggedIn)
    {
        for (const auto& role : account.playerbase())
            roles.push_back(
                {role.playerbaseid(), role.nickname(), role.occupation(), role.sex(), role.level()});
        if (roles.empty()) return;
    }
    m_pRoleSelect =
        put(this, RoleSelect::create(std::move(roles), account.lastloginid())).z(FrontZ).tag(SelectionTag);
    m_pRoleSelect->setListener(this);
}

void RoleLogin::onEntryCreateRole()
{
    // Hidden first, because RoleSelect reports no figure while it is invisible and so can't
    // replace the one of the creation.
    m_pRoleSelect->setVisible(false);
    if (!m_pRoleCreate)
        m_pRoleCreate = put(this, RoleCreate::create(m_nOccupation, m_nSex)).z(FrontZ).tag(CreationTag);
    m_pRoleCreate->setVisible(true);
    // Repeated on every entry, as setting the listener makes the creation report its present
    // choice again.
    m_pRoleCreate->setListener(this);
}

void RoleLogin::onBackToCreateRole()
{
    // The selection is still hidden here and would not report by itself, so the host asks it who
    // is selected and restores that figure.
    if (const GetPlayerBaseVOData* role = m_pRoleSelect->getSelected())
        onChangeRole(role->getModelIndex());
    else
        onDelOneRole();
    m_pRoleSelect->setVisible(true);
    m_pRoleCreate->setVisible(false);
    put(this, DoubleTapGuard::create());
}

void RoleLogin::onChangetToSelectSever()
{
    // The list goes on the running scene rather than on this layer; true gives it the close button
    // and its own HTTP client.
    put(Director::get().getRunningScene(), SelectServer::create(true));
}

void RoleLogin::onChangeRole(int modelIndex)
{
    // An index outside the list leaves the present figure standing. Class 3 and female give 2 + 3
    // * 1 = 5, the last figure; class 0 and male give -1 and are ignored.
    if (modelIndex < 0 || modelIndex >= std::ssize(m_pRoleModels)) return;
    onDelOneRole();
    m_pRoleModels[modelIndex]->setVisible(true);
}

void RoleLogin::onDelOneRole()
{
    for (Node* figure : m_pRoleModels) figure->setVisible(false);
}

void RoleLogin::onBackToLogin()
{
    GamePlatform::GamePlatformLogout(reinterpret_cast<void*>(1));
}
