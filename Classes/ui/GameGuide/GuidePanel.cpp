/*
 * Runs the game guide: a scrolling column of topic buttons on the left and the page of the chosen
 * topic on the right. The row in the topic table ties everything together, as it picks the
 * button's highlight, the page's contents and the page's tag. When a page announces that it leads
 * away, the panel removes its parent, and itself with it. Opening from outside goes through
 * ShowGuidePanel, which checks first and then wraps the panel in a window.
 */
#include "ui/GameGuide/GuidePanel.h"

#include "game/guide/GuideResultManager.h"
#include "ui/GameGuide/GameGuideNotices.h"
#include "ui/GameGuide/GameGuideTexts.h"
#include "ui/GameGuide/GuidePage.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/Column.h"

namespace
{
constexpr int WindowTag = 55555;
constexpr Rect PageFrame{260, 0, 620, 484};

// The order here is the order of the buttons. Entries without a kind are resources, which affects
// both the links treated as plain and what a second click on the topic does.
constexpr GuideTopic Topics[] = {
    {GameGuideText::Fight, GameGuideText::FightHeading, "fight", GuideTopic::Advice},
    {GameGuideText::BoundGold, GameGuideText::BoundGoldHeading, "lijuan"},
    {GameGuideText::Stars, GameGuideText::StarsHeading, "star", GuideTopic::Advice},
    {GameGuideText::Silver, GameGuideText::SilverHeading, "money", GuideTopic::Advice},
    {GameGuideText::Experience, GameGuideText::ExperienceHeading, "exp", GuideTopic::Advice},
    {GameGuideText::Costumes, GameGuideText::CostumesHeading, "shizhuang"},
    {GameGuideText::Energy, GameGuideText::EnergyHeading, "Activity"},
    {GameGuideText::Whetstones, GameGuideText::WhetstonesHeading, "qianghuashi"},
    {GameGuideText::Laier, GameGuideText::LaierHeading, "laier"},
    {GameGuideText::Mithril, GameGuideText::MithrilHeading, "Mithril"},
    {GameGuideText::Emblems, GameGuideText::EmblemsHeading, "emblem"},
    {GameGuideText::WarSouls, GameGuideText::WarSoulsHeading, "zhanhun"},
    {GameGuideText::Crystals, GameGuideText::CrystalsHeading, "jiejing"},
    {GameGuideText::AdvancingStones, GameGuideText::AdvancingStonesHeading, "jinjieshi"},
    {GameGuideText::SpiritStones, GameGuideText::SpiritStonesHeading, "huanlingshi"},
    {GameGuideText::Stones, GameGuideText::StonesHeading, "stone"},
};

// Translates the caller's number into a row by way of the caption, because the two orders differ:
// 2 means Silver, which stands in row 3. The topics can so be rearranged without changing the
// callers, as long as these five captions remain in the table.
int rowOf(int firstPage)
{
    constexpr int Captions[] = {
        GameGuideText::Fight, GameGuideText::Stars, GameGuideText::Silver, GameGuideText::Experience,
        GameGuideText::Stones};
    // The cast makes a negative number huge, so it falls back to Fight just as 5 or more does.
    const int caption = Captions[std::size_t(firstPage) < std::size(Captions) ? firstPage : 0];
    return int(std::ranges::find(Topics, caption, &GuideTopic::caption) - Topics);
}
}

GuidePanel* GuidePanel::create(int firstPage)
{
    return created(new GuidePanel, firstPage);
}

bool GuidePanel::init(int firstPage)
{
    setContentSize({PageFrame.right(), PageFrame.height});
    putBox(this, {0, 0, 250, 487});
    putBox(this, {2, 2, 246, 483}, "setingBox.png");
    putBox(this, PageFrame);
    // The buttons come first, because showTopic reads the highlights that addTopics collects.
    addTopics();
    showTopic(rowOf(firstPage));

    listen(GameGuideNotice::LeadsAway, &GuidePanel::systemsetExit);
    tutorial().AddUI(this, GuideWindow::GameGuide);
    return true;
}

void GuidePanel::addTopics()
{
    Column* topics = Column::create(12);
    for (int row = 0; row < std::ssize(Topics); ++row)
    {
        UIGButton* topic = textButton(text(Topics[row].caption), {this, [this, row] { showTopic(row); }});
        // Pushed in the order of the topics, so that a row finds its own highlight; it lies behind
        // the button's caption.
        m_highlights.push_back(putPicture(topic, "ButtonSelect.png").z(-1));
        topics->append(topic);
    }
    Node* list = Placed(Node::create()).size(250, topics->getContentSize().height + 12);
    // Centres the column by the width of a button: one of 150 starts at 50 within the 250.
    put(list, topics).at((250 - buttonSize().width) / 2, 0);
    putScrolling(this, {0, 10, 250, 467}, list, false);
}

void GuidePanel::showTopic(int row)
{
    for (Node* highlight : m_highlights) Placed(highlight).visible(highlight == m_highlights[row]);

    // Advice that is open already stays as it is scrolled; a resource's page begins anew.
    if (m_page && m_page->getTag() == row && Topics[row].kind == GuideTopic::Advice) return;
    if (m_page) m_page->removeFromParent();
    // The tag records which row is open, and the next call compares it to tell a repeated click
    // from a change of topic.
    m_page = put(this, GuidePage::create(Topics[row], {PageFrame.width, PageFrame.height}))
                 .at(PageFrame.x, PageFrame.y)
                 .tag(row);
}

void GuidePanel::systemsetExit()
{
    // Removing only the panel would leave its empty window frame standing.
    if (getParent()) getParent()->removeFromParent();
}

void ShowGuidePanel(int firstPage)
{
    // Checked from left to right, ending at the first that forbids, before anything is built. The
    // search by tag keeps a second call from laying another guide over the first.
    if (!Opener{Feature::GameGuide, BehindPanel}.isAllowed() || refuseInRoom() || isWindowOpen(WindowTag))
        return;
    ScreenFrame* window =
        created(new ScreenFrame, text(GameGuideText::Title), TextStyle{30, Saffron}, PanelCorner);
    Placed(window->getTitle()).anchor(0, 0).at(96, 570);
    // The panel has to hang directly in the window, because systemsetExit removes its immediate
    // parent.
    put(window, GuidePanel::create(firstPage)).at(40, 40);
    openInScene(window, WindowTag);
}
