#include "ui/Athletics/ArenaFrame.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Athletics/CruelTrial.h"
#include "ui/Athletics/TrialChampion.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/buttons/TabRow.h"

bool ArenaFrame::init(const std::string& title)
{
    if (!ScreenFrame::init(title)) return false;
    announceEnd();
    Placed(getCloseButton()).click(this, &ArenaFrame::leave);
    return true;
}

void ArenaFrame::addTabs(Page own)
{
    const Rect title = getTitle()->boundingBox();
    const std::vector<std::string> names{
        text(ArenaText::HomeTab), text(ArenaText::HeroTrialTab), text(ArenaText::CruelTrialTab)};
    m_tabs = put(this, TabRow::create(names, {.caption = {18, Pale, Pale, 5, 0}}))
                 .at(title.right() + 20, title.y)
                 .click(this, &ArenaFrame::onTab);
    m_tabs->mark(m_page = own);
}

void ArenaFrame::onTab(int page)
{
    m_tabs->mark(m_page);
    if (page == m_page) return;
    const Opener home{Feature::Arena, BehindTwin, AthleticsPanel::Where};
    const Opener trial{Opener::NoFeature, m_page == Home ? BehindPanel : Never, {Place::Centred}};
    const Opener& opener = page == Home ? home : trial;
    if (!opener.isAllowed()) return;

    {
        SuspendedGuide quiet;
        tutorial().RemoveUIByPoint(this);   // frees its numbers for the next window
    }
    if (page == Home) placeWindow(AthleticsPanel::create(true), opener.placement);
    if (page == HeroTrial) placeWindow(TrialChampion::create(), opener.placement);
    if (page == Cruel) placeWindow(CruelTrial::create(), opener.placement);
    leave();
}

bool TrialFrame::init(Page own)
{
    if (!ArenaFrame::init(text(ArenaText::Title))) return false;
    tutorial().AddUI(this, GuideWindow::Other);
    tutorial().AddUI(this, GuideWindow::Arena);
    addTabs(own);
    m_body = put(this, Node::create());
    return true;
}

Node* TrialFrame::newBody()
{
    m_body->removeAllChildren();
    return m_body;
}

std::string TrialFrame::getOwnRank()
{
    return getMilitaryRank(player().militaryRank);
}
