/*
 * Builds the hub's window and fills it with cards for the current page. The page is settled first,
 * because the tutorial and the list of cards both go by m_page; refreshAllItems then makes the
 * cards, and its result decides whether init succeeds. Later a tab's click changes m_page and
 * fills the list again, while notices either do the same or only renew the glow of the cards. The
 * ways of closing that are set up here meet in close, which also tells the tutorial.
 */
#include "ui/Activities/hub/DailyActivityPanel.h"

#include "game/guide/GuideNotices.h"
#include "game/guide/GuideResultManager.h"
#include "ui/Activities/hub/ActivityBaseItem.h"
#include "ui/Activities/hub/ActivityEntry.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"
#include "ui/widgets/lists/Column.h"

namespace
{
constexpr Size PanelSize{800, 500};
constexpr Rect ListView{0, 20, 800, 390};
constexpr float RowHeight = 130;

std::string captionOf(UI_Enum page)
{
    if (page == GuideWindow::ActivityTab) return text(ShellText::BattleHall);
    return page == GuideWindow::RewardTab ? text(ShellText::Welfare) : "";
}
}

DailyActivityPanel* DailyActivityPanel::create(const std::vector<UI_Enum>& pages, const std::string& caption)
{
    return created(new DailyActivityPanel, pages, caption);
}

bool DailyActivityPanel::init(const std::vector<UI_Enum>& pages, const std::string& caption)
{
    // The test for an empty list must come first, as front() on one is undefined.
    if (pages.empty() || !GameWindow::init(PanelSize)) return false;
    m_page = pages.front();
    Node* frame = put(this, BlacksmithShopCommonBackground::genCommonBackground(PanelSize)).center();
    UIGButton* closeButton = addCloseButton({42, 52, {0.5f, 0.5f}});
    if (!frame || !closeButton) return false;

    // This may move m_page to a page that glows, so it has to run before the tutorial and the
    // entries are given the page.
    addTabs(pages);
    put(this, label(caption, 25, {250, 200, 0})).anchor(0, 0).at(45, 435);
    m_list = putScrolling(this, ListView, Node::create(), false);
    m_list->setDelegate(this);
    joinTutorial(closeButton);
    announceEnd();

    listen(UiNotice::ActivityHub, &DailyActivityPanel::onNews);
    listen(UiNotice::DailyRewards, &DailyActivityPanel::onNews);
    listen(AlchemistNotice::Alchemist, &DailyActivityPanel::onNews);
    listen(GuideNotice::CloseActivityHub, &DailyActivityPanel::onWaitPanelClose);
    listen(UiNotice::ActivityTimes, &DailyActivityPanel::refreshAllItems);
    // An entry with askAnew must have openIf too, since it is called here without a test. Only
    // unlocked features that are closed by it are asked about; the answer comes later, as a
    // notice.
    for (const ActivityEntry* entry : entriesOf(m_page))
        if (entry->askAnew && entry->isCanShow() && !entry->openIf()) entry->askAnew();
    return refreshAllItems();
}

// The first page that glows is open. When none does, no tab is marked.
void DailyActivityPanel::addTabs(std::vector<UI_Enum> pages)
{
    // The list is this method's own copy, so pages without an unlocked feature can be struck from
    // it. Tabs are pointless with fewer than two left.
    std::erase_if(pages, std::not_fn(someItemCanShow));
    if (pages.size() < 2) return;
    std::vector<std::string> captions;
    for (UI_Enum page : pages) captions.push_back(captionOf(page));
    TabRow* tabs = TabRow::create(
        captions, {.gap = 0, .size = {160, 48}, .caption = {20, Pale, Pale, 0, 2}, .again = false});
    // The handler keeps a copy of the shortened list, so a tab's index still fits its page after
    // this method has returned.
    put(this, tabs).anchor(1, 0).at(700, 420).click(this, [this, pages](int index) {
        m_page = pages[index];
        refreshAllItems();
        showTop(m_list);
    });

    const auto glowing = std::ranges::find_if(pages, someItemShowEffect);
    if (glowing != pages.end()) m_page = *glowing;
    tabs->mark(glowing != pages.end() ? int(glowing - pages.begin()) : -1);
}

void DailyActivityPanel::joinTutorial(Node* closeButton)
{
    tutorial().AddUI(this, m_page);
    if (!isGuided()) return;
    tutorial().findRectsWith(m_page, [this](int feature) { return getButtonRectByTag(feature); });
    tutorial().AddUIElement(
        nullptr, this, Rect{89, 77, 787, 415}, ElementKind::Marker, m_page, ActivityElement::List);
    tutorial().AddUIElement(nullptr, closeButton, ElementKind::Button, m_page, GuideElement::Close);
}

bool DailyActivityPanel::someItemCanShow(UI_Enum page)
{
    return std::ranges::any_of(entriesOf(page), &ActivityEntry::isCanShow);
}

bool DailyActivityPanel::someItemShowEffect(UI_Enum page)
{
    return std::ranges::any_of(entriesOf(page), &ActivityEntry::showSpcialEffect);
}

// The new cards are gathered apart and replace m_items only if there are some. The partition is
// stable, so both groups keep the order of the table: A closed, B open, C closed, D open gives B,
// D, A, C.
bool DailyActivityPanel::refreshAllItems()
{
    std::vector<const ActivityEntry*> entries = entriesOf(m_page);
    std::ranges::stable_partition(entries, &ActivityEntry::highLight);
    std::vector<ActivityBaseItem*> items;
    for (const ActivityEntry* entry : entries)
        if (auto* item = ActivityBaseItem::create(*entry, m_page, {this, &DailyActivityPanel::close}))
            items.push_back(item);
    if (items.empty()) return false;
    m_items = std::move(items);
    layOutItems();
    return true;
}

void DailyActivityPanel::layOutItems()
{
    const int count = int(m_items.size());
    // Two cards share a row, and an odd one gets its own: 5 cards make 3 rows and 390, just the
    // height of the view, while 7 make 4 rows and 520, which scrolls. The lower limit keeps a few
    // cards at the top, as y runs upwards.
    const float height = std::max(ListView.height, (count + 1) / 2 * RowHeight);
    m_list->getContainer()->removeAllChildren();
    setContentHeight(m_list, height);
    for (int index = 0; index < count; ++index)
    {
        const Size card = m_items[index]->getContentSize();
        // Even indices go left, odd ones right. Index 3 lies at x 20 + card.width and two card
        // heights, each with its gap of 2, below the top.
        m_items[index]->setPosition(
            20 + index % 2 * card.width, height - (index / 2 + 1) * (card.height + 2));
        put(m_list, m_items[index]);
    }
}

void DailyActivityPanel::onNews()
{
    // A card that opens must also move up among the open ones, so the whole list is made again.
    // The loop below then runs over the new cards.
    if (std::ranges::any_of(m_items, &ActivityBaseItem::mayOpen)) refreshAllItems();
    for (ActivityBaseItem* item : m_items) item->refrashEffects();
}

std::optional<Rect> DailyActivityPanel::getButtonRectByTag(int feature) const
{
    const Node* item = m_list->getContainer()->getChildByTag(feature);
    if (!item) return {};
    // The card's y is within the content, and the offset turns it into one within the view: 130
    // with an offset of -130 gives 0 and is in sight, with -131 it gives -1 and is not.
    const float bottom = item->getPositionY() + m_list->getContentOffset().y;
    if (bottom < 0 || bottom + item->getContentSize().height > ListView.height) return {};
    return GuideUIRegistry::rectOfNode(item);
}

void DailyActivityPanel::scrollViewDidScroll(ScrollView*)
{
    // Scrolling changes which cards getButtonRectByTag finds and where, so the tutorial has to
    // hear of it.
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
}

void DailyActivityPanel::onWaitPanelClose(bool& isScreenFree)
{
    // The flag belongs to the sender, who learns through it that the hub was still open.
    isScreenFree = false;
    close();
}

void DailyActivityPanel::close()
{
    // Cards call close as well once their window has opened, so for the tutorial that counts as a
    // press of the close button.
    if (isGuided()) tutorial().SetClickUIElement(m_page, GuideElement::Close);
    GameWindow::close();
}
