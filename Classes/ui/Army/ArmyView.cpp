/*
 * Shows one of three tabs under the army's name and keeps the name current on each Changed notice.
 * The home page is made once and merely hidden, while the other two are built on entry and removed
 * on leaving. Closing is left to the handler given at creation.
 */
#include "ui/Army/ArmyView.h"

#include "common/Texts.h"
#include "ui/Army/ArmyHome.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/members/ArmyMemberManage.h"
#include "ui/Army/station/ArmyActivity.h"
#include "ui/widgets/buttons/TabRow.h"

namespace
{
constexpr float NameX = 30, TabsX = 200;
}

ArmyView* ArmyView::create(Army* army, Handler<> leave)
{
    return created(new ArmyView, army, std::move(leave));
}

bool ArmyView::init(Army* army, Handler<> leave)
{
    if (!ScreenFrame::init("", {23, {250, 250, 0}})) return false;
    m_army = army;
    m_leave = std::move(leave);
    getTitle()->setPositionX(NameX);
    showName();
    put(this,
        TabRow::create({text(ArmyText::HomeTab), text(ArmyText::MembersTab), text(ArmyText::Activities)}))
        .anchor(0, 0.5f)
        .at(TabsX, getTitleY())
        .click(this, &ArmyView::showTab);
    m_home = put(this, ArmyHome::create(this, army));
    listen(ArmyNotice::Changed, &ArmyView::showName);
    return true;
}

void ArmyView::showName()
{
    Label* name = getTitle();
    name->setText(m_army->getArmyData().name);
    const float room = TabsX - NameX - 5;
    // The room is 200 - 30 - 5 = 165, so a name 330 wide is halved, and one of up to 165 keeps a
    // scale of 1.
    name->setScale(room / std::max(room, name->getContentSize().width));
}

void ArmyView::showTab(int tab)
{
    // Without this, a click on the current tab would rebuild its page.
    if (tab == m_tab) return;
    m_tab = tab;
    m_home->setVisible(tab == Home);
    // Clears m_page along with the removal, so that going Home leaves no pointer to a removed
    // page.
    if (m_page) std::exchange(m_page, nullptr)->removeFromParent();
    if (tab == Members)
        m_page = put(this, ArmyMemberManage::create(this, m_army.get()));
    else if (tab == Activities)
        m_page = put(this, ArmyActivity::create(this, m_army.get()));
}
