/*
 * Builds the settings dialog and keeps one page in it at a time. init puts up the title and the
 * tabs and opens the first page itself; after that a click on a tab removes the page, and showPage
 * creates the one that belongs to the new tab. The page's tag holds its tab, which is how a click
 * on the tab already open is recognised.
 */
#include "ui/SystemSet/SystemSetpanel.h"

#include "game/guide/GuideResultManager.h"
#include "ui/GameGuide/GameGuideNotices.h"
#include "ui/SystemSet/SystemSetFunction.h"
#include "ui/SystemSet/SystemSetSystem.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int SystemTab = 0;
constexpr int PageZ = 2;   // what a page opens covers the close button too
}

SystemSetpanel* SystemSetpanel::create()
{
    return created(new SystemSetpanel);
}

bool SystemSetpanel::init()
{
    if (!DialogFrame::init(SystemSetPage::PageSize, text(SettingsText::Title), {30, Honey})) return false;
    constexpr float Left = 50, TabsX = 200;
    // The title may take 200 - 50 - 10 = 140 units, so it ends at least 10 before the tabs.
    Placed(fitted(getTitle(), TabsX - Left - 10)).anchor(0, 0.5f).at(Left, 505);
    const TabStyle style{.gap = 10, .size = tabSize(0.7f)};
    put(this, TabRow::create({text(SettingsText::SystemTab), text(SettingsText::FunctionTab)}, style))
        .anchor(0, 0.5f)
        .at(TabsX, 501.5f)
        .click(this, &SystemSetpanel::onTab);
    showPage(SystemTab);

    listen(GameGuideNotice::LeadsAway, &SystemSetpanel::close);
    tutorial().AddUI(this, GuideWindow::Settings);
    return true;
}

void SystemSetpanel::onTab(int tab)
{
    if (m_page->getTag() == tab) return;
    m_page->removeFromParent();
    showPage(tab);
}

void SystemSetpanel::showPage(int tab)
{
    if (tab == SystemTab)
        m_page = SystemSetSystem::create();
    else
        m_page = SystemSetFunction::create();
    put(this, m_page).tag(tab).z(PageZ);
}
