/*
 * Lays out the rankings window and redraws it from the model. Touching a tab changes nothing here
 * but asks the delegate for a board; when the model has it, resetView switches the group's words
 * if needed, marks the tabs and shows the own rank and the first page. The buttons below the list
 * act on the chosen row, which showPage clears, so a choice never carries over to another page.
 */
#include "ui/Rank/BillboardView.h"

#include "ui/Army/joining/ArmyViewLegion.h"
#include "ui/Rank/BillboardRow.h"
#include "ui/Rank/RankTexts.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
enum LabelTag
{
    Title = 3,
    MyRankCaption = 4,
    MyChangeCaption = 19,
    MyRankButtonCaption = 21,
    ViewCaption = 26,
    AddCaption = 27,
    RankHeader = 29,
    ChangeHeader,
    NameHeader,
    ValueHeader,
    DetailHeader,
};

enum ItemTag
{
    CloseButton = 2,
    Ornament = 13,
    MyRankButton = 20,   // the side tabs stand above it
    ViewButton = 24,
    AddButton = 25,
    ListAnchor = 28,
};

// These words stay until the group first changes, as switchGroup doesn't run for an opening board
// of players. The two names ending in AtFirst are used only here.
constexpr std::pair<LabelTag, int> FirstTexts[] = {
    {Title, RankText::Title},
    {RankHeader, RankText::RankColumn},
    {ChangeHeader, RankText::Change},
    {NameHeader, RankText::NameColumnAtFirst},
    {DetailHeader, RankText::Army},
    {MyRankCaption, RankText::MyRank},
    {MyChangeCaption, RankText::Change},
    {ViewCaption, RankText::View},
    {AddCaption, RankText::BefriendAtFirst},
    {MyRankButtonCaption, RankText::FindMe},
};

constexpr int SideTabs = 3;
constexpr float ListY = 138;
constexpr Size ListSize{665, 335};

void askToChoose(int request)
{
    ShowMsgBox(text(request), "", MsgBox::Ok);
}

// The values of the own rank stand behind their captions in the layout.
void putBehind(Node* parent, Node* value, const Node* caption, float gap)
{
    // A caption that the layout lacks leaves its value out.
    if (caption)
        put(parent, value)
            .anchor(0, 0)
            .at(caption->boundingBox().right() + gap, caption->getPosition().y - 11);
}
}

BillboardView* BillboardView::createWithModel(const BillboardModel& model, BillboardViewDelegate& delegate)
{
    return created(new BillboardView(model, delegate));
}

bool BillboardView::init()
{
    if (!GameWindow::init({960, 640}) || !UIGLayer::LoadLayer(this, "Rank/Rank.txt")) return false;
    putBackdrop(this);
    for (const auto& [tag, words] : FirstTexts) write(tag, words);
    const auto item = [this](ItemTag tag) { return Placed(UIGLayer::getItem(this, tag)); };
    item(CloseButton).click(this, &BillboardView::close);
    item(ViewButton).click(this, &BillboardView::onView);
    item(AddButton).click(this, &BillboardView::onAdd);
    item(MyRankButton).click(this, &BillboardView::onMyRank);

    addTabs();
    addList();
    put(this, m_myRank = Node::create());
    // This uses the tabs, the list, the pager and the node for the own rank, so it comes after all
    // of them are made. The model must hold a board by now.
    resetView();
    return true;
}

void BillboardView::write(int tag, int words)
{
    // A tag that is absent or isn't a label is passed over.
    if (auto* label = dynamic_cast<Label*>(getChildByTag(tag))) label->setText(text(words));
}

void BillboardView::addTabs()
{
    const TabStyle style{.gap = 35, .size = tabSize(0.9f), .caption = {25, Pale, Dust}};
    m_groupTabs = put(this, TabRow::create({text(RankText::Players), text(RankText::Army)}, style))
                      .at(237.5f, 562)
                      .click(this, &BillboardView::onGroupTab);
    // The title may reach to 10 before the group tabs, so they have to be in place before it is
    // fitted.
    if (auto* title = dynamic_cast<Label*>(getChildByTag(Title)))
        fitted(title, m_groupTabs->getPositionX() - title->boundingBox().x - 10);

    const Node* below = UIGLayer::getItem(this, MyRankButton);
    // The buttons run downwards from 475, each lower than the last by a button's height and 16, in
    // line with the left edge of the layout's button.
    Point place{below ? below->boundingBox().x : 0, 475};
    for (int tab = 0; tab < SideTabs; ++tab)
    {
        UIGButton* button = put(this, createButton("ButtonNormal.png", "ButtonSelect.png", {}))
                                .at(place)
                                .click(this, [this, tab] { onSideTab(tab); });
        // The captions stay empty until markTabs gives them the words of the group's boards.
        m_sideTabs.push_back({button, caption(button, "")});
        place.y -= button->getContentSize().height + 16;
    }
}

void BillboardView::addList()
{
    const Node* anchor = UIGLayer::getItem(this, ListAnchor);
    const float x = anchor ? anchor->getPosition().x : 0;
    const ListLayout layout{.view = ListSize, .row = billboardRowSize(), .bar = false};
    const auto fill = [](ListRow* row, const BillboardCell& cell) { fillBillboardRow(row, cell); };
    // Rows are told apart by the cell's id, which is also what onMyRank uses to choose one.
    m_list =
        put(this, RecordList<BillboardCell>::create(layout, {this, fill}, &BillboardCell::id)).at(x, ListY);

    put(this, NineSlice::create("commonBG01.png")).anchor(0, 1).at(x, ListY - 1);
    // The pager is centred on the list's width, with its foot a page frame's height and 3 more
    // below the list.
    m_pager = put(this, Pager::create({.gap = 5, .across = Line::AtFoot, .text = {25, White}}))
                  .anchor(0.5f, 0)
                  .at(x + ListSize.width / 2, ListY - 3 - pictureSize("pageFrame.png").height)
                  .click(this, &BillboardView::showPage);
    Placed(m_pager->getLabel()).anchor(0, 0).at(20, 8);
}

// A board

void BillboardView::resetView()
{
    const Billboard& board = m_model.getBoard();
    // m_group changes only here, when the board has come, so until then the buttons act for the
    // group still on show.
    if (board.group != m_group) switchGroup(board.group);
    markTabs();
    write(ValueHeader, board.valueText);
    showMyRank();
    // An empty board has 0 pages, which makes this page 0, and getPage answers that with no rows.
    showPage(std::min(1, m_model.getMaxPages()));
}

void BillboardView::switchGroup(BillboardTabType group)
{
    m_group = group;
    const bool armies = group == ArmyBoards;
    write(AddCaption, armies ? RankText::Apply : RankText::Befriend);
    write(NameHeader, armies ? RankText::ArmyNameColumn : RankText::NameColumn);
    write(DetailHeader, armies ? RankText::MembersColumn : RankText::Army);
    if (armies) Placed(UIGLayer::getItem(this, Ornament)).visible(false);
}

void BillboardView::markTabs()
{
    m_groupTabs->mark(m_group);
    for (int tab = 0; tab < SideTabs; ++tab)
    {
        const auto [button, caption] = m_sideTabs[tab];
        const Billboard* board = Billboard::find(m_group, tab);
        const bool isOpen = board == &m_model.getBoard();
        // The third button disappears for armies, which have no board for it. Its board is then
        // null, so it doesn't count as open either.
        button->setVisible(board);
        button->replaceNormal(Sprite::create(isOpen ? "ButtonSelect.png" : "ButtonNormal.png"));
        caption->setColor(isOpen ? Pale : Umber);
        if (board) caption->setText(text(board->tabText));
    }
}

void BillboardView::showMyRank()
{
    // The old values go first, or each new board would draw over them.
    m_myRank->removeAllChildren();
    const Node* rankCaption = getChildByTag(MyRankCaption);
    if (!rankCaption) return;

    const BillboardCell* mine = m_model.getMyCell();
    const std::string rank = mine ? std::to_string(mine->range) : text(RankText::NotRanked);
    putBehind(m_myRank, label(rank, 20, {240, 240, 0}), rankCaption, 19);
    // No change is caught before createRankArrow, which would show it as a fall.
    Node* change = !mine                    ? label(text(RankText::NoChange), 20, Cream)
                   : mine->rangeChange == 0 ? label("-", 25, Cream)
                                            : createRankArrow(mine->rangeChange);
    putBehind(m_myRank, change, getChildByTag(MyChangeCaption), 22);
}

void BillboardView::showPage(int page)
{
    m_pager->setPage(page, m_model.getMaxPages());
    // The choice is dropped before the records change, so onView and onAdd can't act on a row of
    // the page just left.
    m_list->clearChoice();
    m_list->setRecords(m_model.getPage(page));
    m_list->scrollToTop();
}

// Buttons

void BillboardView::onGroupTab(int group)
{
    // The mark goes back to the group on show, since the other board has yet to come.
    markTabs();
    // The tabs stand in the order of BillboardTabType, so the index is the group. Both groups have
    // a tab 0, so the result is never null.
    m_delegate.askForBoard(*Billboard::find(group, 0));
}

void BillboardView::onSideTab(int tab)
{
    if (const Billboard* board = Billboard::find(m_group, tab)) m_delegate.askForBoard(*board);
}

void BillboardView::onView()
{
    const BillboardCell* chosen = m_list->getChosen();
    if (!chosen) return askToChoose(RankText::ChooseRow);
    // Players are left to the delegate, while an army's window is opened from here.
    if (m_group == PlayerBoards) return m_delegate.checkPlayer(*chosen);
    open(ArmyViewLegion::create(chosen->id));
}

void BillboardView::onAdd()
{
    const BillboardCell* chosen = m_list->getChosen();
    if (!chosen) return askToChoose(m_group == ArmyBoards ? RankText::ChooseArmy : RankText::ChooseRow);
    if (m_group == ArmyBoards)
        m_delegate.addArmy(*chosen);
    else
        m_delegate.addFriend(*chosen);
}

// The own row is chosen and comes to the top, even if it is the last of its page.
void BillboardView::onMyRank()
{
    // The page is 0 when the player or his army isn't ranked, and the button then does nothing.
    const int page = m_model.calcMyselfRankAtPage();
    if (page < 1 || page > m_model.getMaxPages()) return;
    showPage(page);
    // The cell can't be null here, because a page of 1 or more is only worked out from an existing
    // one.
    const int id = m_model.getMyCell()->id;
    // Choosing comes after showPage, which clears the choice and brings in the page that has the
    // row.
    m_list->choose(id);
    ScrollTable* table = m_list->getTable();
    // The offset grows by a row's height for each row above the own one: at index 4 it is four
    // heights past the minimum. A row that isn't found counts as index 0.
    table->setContentOffset(
        {0, table->getMinOffset().y + std::max(m_list->indexOf(id), 0) * billboardRowSize().height});
}
