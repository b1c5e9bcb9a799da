/*
 * Shows a list of players with the details of the chosen one beside it. A derived page supplies
 * the players; reload() copies them into the list, and the notices about added or deleted friends
 * call it again. A click does not choose directly: it sends the row's index as a notice, and the
 * handler of that notice makes the choice and rebuilds the details. The list widget holds the
 * records and the choice, so the page keeps no second copy of either.
 */
#include "ui/Friends/PlayerPage.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "ui/Friends/FriendApply.h"
#include "ui/Friends/FriendItem.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/Friends/addFriendView.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Rect ListFrame{40, 40, 624, 487}, BottomBar{44, 44, 616, 90};
constexpr Rect DetailFrame{672, 40, 248, 487}, DetailBoard{676, 44, 240, 479}, InfoFrame{684, 134, 224, 380};
constexpr float DetailsLeft = InfoFrame.x + 20, DetailsGap = 20;
}

bool PlayerPage::init(FRIENDFLAG list)
{
    m_flag = list;
    setContentSize(getScreenSize());
    addFrames();
    m_list = RecordList<PlayerSummary>::create(
        {.view = {ListFrame.width, 385}, .row = FriendItem::RowSize, .barShift = -10},
        {this, &PlayerPage::fillRow}, &PlayerSummary::id);
    // The list starts at 138, just above the bottom bar, and its 385 reach up to 523, 4 below the
    // upper edge of the frame.
    put(this, m_list).at(BottomBar.x, BottomBar.top() + 4).click(this, &PlayerPage::onRow);
    m_list->guardMovedRows();
    // A node of its own for the details, so that updateItem can empty it without touching the
    // frames, the list or the button.
    m_details = put(this, Node::create());
    listen(FriendNotice::RowChosen, &PlayerPage::chosseFriend);
    listen(FriendNotice::Added, &PlayerPage::reload);
    listen(FriendNotice::Deleted, &PlayerPage::reload);
    listen(UiNotice::FriendList, &PlayerPage::reload);
    return true;
}

void PlayerPage::addFrames()
{
    putBox(this, ListFrame);
    putBox(this, DetailFrame);
    putBox(this, DetailBoard, "BottomBoard2.png");
    putBox(this, InfoFrame);
    putBox(this, BottomBar, "BottomBoard2.png");
}

void PlayerPage::addFriendButton()
{
    const float y = BottomBar.middle().y;
    const Rect add = put(this, textButton(text(FriendText::Add), {this, &PlayerPage::addButtonCallBack}))
                         .anchor(0, 0.5f)
                         .at(BottomBar.x + 10, y)
                         ->boundingBox();
    // Leaves the width of a second button free between the button and the count: with a button 100
    // wide at 54, the count starts at 284.
    const float countX = add.x + 2 * add.width + 30;
    m_count = label("", 20);
    put(this, FittedLine::create(BottomBar.right() - 5 - countX, {m_count})).anchor(0, 0.5f).at(countX, y);
}

void PlayerPage::reload()
{
    // The row must be taken before setRecords, because afterwards a player who has gone can no
    // longer be found.
    const int chosenRow = m_list->getChosenId() ? m_list->indexOf(*m_list->getChosenId()) : -1;
    m_list->setRecords(getPlayers());
    const std::vector<PlayerSummary>& players = m_list->getRecords();
    if (chosenRow >= 0 && !m_list->getChosen())   // he is gone: whoever stands in his place, or the last one
    {
        // With five players and the last one gone, min(4, 3) chooses row 3. When nobody is left
        // the index is -1, which chosseFriend takes as no row.
        notify(FriendNotice::RowChosen, std::min(chosenRow, int(players.size()) - 1));
    }
    // Needed even when the choice stands, since the level, army or fight of the chosen player may
    // have changed with the new records.
    updateItem();

    const auto online = std::ranges::count_if(players, &PlayerSummary::isOnline);
    // The count exists only on pages that called addFriendButton.
    if (m_count) m_count->setText(formatText(FriendText::OnlineCount, online, players.size()));
}

void PlayerPage::fillRow(ListRow* row, const PlayerSummary& player)
{
    row->addFrame(player.isOnline() ? "FrameUnselect.png" : "FrameDisable.png", "FrameSelect.png");
    put(row, FriendItem::create(m_flag, player));
}

void PlayerPage::onRow(const PlayerSummary& player)
{
    notify(FriendNotice::RowChosen, m_list->indexOf(player.id));
}

void PlayerPage::chosseFriend(int index)
{
    // A negative index becomes a huge unsigned number, so the one comparison below rejects both
    // ends of the range.
    const std::size_t row = index;
    if (row < m_list->getRecords().size()) m_list->choose(m_list->getRecords()[row].id);
    updateItem();
}

void PlayerPage::updateItem()
{
    // Emptied before the check for a choice, so that without one the details stay blank instead of
    // showing the previous player.
    m_details->removeAllChildren();
    const PlayerSummary* player = m_list->getChosen();
    if (!player) return;
    const float top = addPortrait(*player) - DetailsGap;

    const std::pair<int, std::string> facts[] = {
        {FriendText::Level, std::to_string(player->level)},
        {FriendText::ArmyName, player->armyName.empty() ? text(FriendText::NoArmy) : player->armyName},
        {FriendText::Class, getClassName(player->occupation)},
        {FriendText::Fight, std::to_string(player->fight)}};
    Column* lines = Column::create(DetailsGap);
    const auto append = [=](Label* caption, Label* value) {
        // What is left of the line for the value: the frame ends at 908 and the text starts at
        // 704, so a caption 60 wide leaves 204 - 60 - 5 = 139.
        const float room = InfoFrame.right() - DetailsLeft - caption->getContentSize().width - 5;
        lines->append(Line::create({caption, fitted(value, room)}));
    };
    append(createSexMark(player->sex), label(player->name, 20, Cream));
    for (const auto& [caption, value] : facts) append(label(text(caption), 20), label(value, 20, Honey));
    put(m_details, lines).anchor(0, 1).at(DetailsLeft, top);

    // The name is copied because the player pointer leads into the list's records, which a reload
    // replaces.
    auto view = [name = player->name] { PlayerActions::viewEquipment(name); };
    put(m_details, textButton(text(FriendText::ViewEquipment), {this, view}))
        .anchor(0.5f, 0)
        .at(DetailBoard.middle().x, DetailBoard.y + 20);
}

float PlayerPage::addPortrait(const PlayerSummary& player)
{
    // The box hangs from 504; at a height of 90 its lower end is 414, and the facts begin
    // DetailsGap below that, at 394.
    const float top = InfoFrame.top() - 10;
    Sprite* box = orRoom(Sprite::create("friend/headBoxBig.png"), {90, 90});
    put(m_details, box).anchor(0, 1).at(DetailsLeft, top);
    put(box, createHeadIcon(player.sex, player.occupation)).center(0, 5);
    return box->boundingBox().y;
}

void PlayerPage::addButtonCallBack()
{
    openOverWindow(addFriendView::create());
}

void PlayerPage::afriendApplyButtonCallBack()
{
    openOverWindow(FriendApply::create());
}

void PlayerPage::openOverWindow(Node* dialog)
{
    // The page must be a direct child of a GameWindow, for it is the window that opens the dialog.
    if (auto* window = dynamic_cast<GameWindow*>(getParent())) window->open(dialog);
}
