/*
 * Lists armies in a table, with a button in each row that opens the army's details. It asks for
 * the list once, when it opens, and every list that arrives later replaces the rows. Whether it
 * has a panel decides the rest: with one it also offers founding an army and the player's
 * applications, and closing it leaves the panel.
 */
#include "ui/Army/joining/ArmyList.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyListProto.pb.h"
#include "ui/Army/ArmyPanel.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/joining/ArmyCreate.h"
#include "ui/Army/joining/ArmyMyApply.h"
#include "ui/Army/joining/ArmySearch.h"
#include "ui/Army/joining/ArmyViewLegion.h"

namespace
{
constexpr Color3 CaptionColor{209, 191, 132};
}

ArmyList* ArmyList::create(ArmyPanel* panel)
{
    return created(new ArmyList, panel);
}

bool ArmyList::init(ArmyPanel* panel)
{
    if (!ScreenFrame::init(text(ArmyText::Armies), {28, Amber})) return false;
    // Has to be set before the buttons are added, as they depend on it.
    m_panel = panel;
    addButtons();
    const std::vector<ArmyTable::Heading> headings{
        {ArmyText::ArmyColumn, 30},
        {ArmyText::Leader, 110},
        {ArmyText::ArmyLevelColumn, 30},
        {ArmyText::MembersColumn, 10}};
    m_table = put(this, ArmyTable::create({40, 40, 880, 487}, headings));
    m_list = m_table->addList<ArmyListData>({44, 40, 853}, {868, 54}, {this, &ArmyList::fillRow});

    listen(UiNotice::ArmyList, &ArmyList::onArmies);
    ask(MessageId::ArmyList);
    return true;
}

void ArmyList::addButtons()
{
    constexpr float Left = 200, Gap = 20;
    // Three buttons share the room between 200 and the close button, each with a gap of 20 behind
    // it. If the close button starts at 800, each is at most 600 / 3 - 20 = 180 wide, and they
    // stand at 200, 400 and 600.
    const float room = getCloseButton()->boundingBox().x - Left,
                width = std::min(buttonSize().width, room / 3 - Gap);
    auto add = [=, this](int place, int caption, auto click) {
        put(this, textButton(text(caption), {this, click}, {18, CaptionColor}, {width, 0}))
            .anchor(0, 0.5f)
            .at(Left + place * (width + Gap), getTitleY());
    };
    // Without a panel the search is the only button and takes the last place, next to the close
    // button.
    add(m_panel ? 0 : 2, ArmyText::Search, [this] { open(ArmySearch::create()); });
    if (!m_panel) return;
    add(1, ArmyText::Found, [this] { open(ArmyCreate::create(m_panel->getArmyMediator())); });
    add(2, ArmyText::MyApplications, [this] { open(ArmyMyApply::create()); });
}

void ArmyList::close()
{
    // As a page of the panel the list doesn't close by itself, since the panel would be left
    // without it.
    if (m_panel)
        m_panel->exit();
    else
        ScreenFrame::close();
}

void ArmyList::fillRow(ListRow* row, const ArmyListData& army)
{
    // A level below 1 counts as 1, both in the text and for the limit.
    const int level = std::max(army.level, 1), limit = getMemberLimit(level);
    row->addFrame();
    // The row is red when the army is exactly full: at a limit of 30 that is 30/30, but not 29/30.
    const std::vector<Node*> cells = m_table->putCells(
        row, {army.name, army.owner, std::to_string(level), formatText("%d/%d", army.armyNumber, limit)},
        {18, army.armyNumber == limit ? Red : Pale});
    // Each text starts at the left edge of its column and is centred on 27, half the row's height.
    for (int column = 0; column < int(cells.size()); ++column)
        Placed(cells[column]).anchor(0, 0.5f).at(m_table->getColumn(column).x, 27);
    // The id is copied, because the record may be replaced before the button is tapped.
    const auto view = [this, id = army.id] { open(ArmyViewLegion::create(id)); };
    // The button has no column of its own and stands 50 to the right of the last one.
    UIGButton* button = put(row, textButton("", {this, view}))
                            .anchor(0, 0.5f)
                            .at(m_table->getColumn(int(cells.size()) - 1).right() + 50, 27);
    caption(button, text(ArmyText::View), 18, CaptionColor).center(0, -1);
}

void ArmyList::onArmies(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getArmyList::GetArmyList>();
    std::vector<ArmyListData> armies;
    for (const auto& army : message.armylist())
        armies.push_back(
            {army.id(), army.name(), army.level(), army.owner(), army.armynumber(), army.isapply()});
    m_list->setRecords(std::move(armies));
    // A place scrolled to in the old list means nothing in the new one.
    m_list->scrollToTop();
}
