#include "ui/Friends/PlayerPage.h"

#include "common/nodes/Screen.h"
#include "ui/Friends/FriendApply.h"
#include "ui/Friends/FriendItem.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/Friends/addFriendView.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Rect ListFrame{40, 40, 624, 487}, BottomBar{44, 44, 616, 90};
constexpr Rect DetailFrame{672, 40, 248, 487}, DetailBoard{676, 44, 240, 479}, InfoFrame{684, 134, 224, 380};
constexpr float DetailsLeft = InfoFrame.x + 20, DetailsStep = 44;
constexpr Color3 NameColor{255, 239, 165}, ValueColor{255, 210, 0};
}

bool PlayerPage::init(FRIENDFLAG list)
{
    m_flag = list;
    setContentSize({getScreenWidth(), getScreenHeight()});
    addFrames();
    const float bottom = list == FRIENDFLAG_NEARBY ? BottomBar.y : BottomBar.top() + 4;   // it has no bar
    m_list = RecordList<PlayerSummary>::create(
        {{FriendItem::RowSize.width - 10, ListFrame.top() - 4 - bottom}, FriendItem::RowSize},
        {this, &PlayerPage::fillRow}, &PlayerSummary::id);
    put(this, m_list).at(BottomBar.x, bottom).click(this, &PlayerPage::onRow);
    m_details = put(this, Node::create());
    listen(FriendNotice::RowChosen, &PlayerPage::chosseFriend);
    return true;
}

void PlayerPage::addFrames()
{
    putBox(this, ListFrame);
    putBox(this, DetailFrame);
    putBox(this, DetailBoard, "BottomBoard2.png");
    putBox(this, InfoFrame);
}

void PlayerPage::addBottomBar()
{
    putBox(this, BottomBar, "BottomBoard2.png");
    const float y = BottomBar.y + BottomBar.height / 2;
    const Rect add = put(this, textButton(text(FriendText::Add), {this, &PlayerPage::addButtonCallBack}))
                         .anchor(0, 0.5f)
                         .at(BottomBar.x + 10, y)
                         ->boundingBox();
    m_count = put(this, label("", 20)).anchor(0, 0.5f).at(add.x + 2 * add.width + 30, y);
}

void PlayerPage::followFriends()
{
    listen(FriendNotice::Added, &PlayerPage::reload);
    listen(FriendNotice::Deleted, &PlayerPage::reload);
}

void PlayerPage::reload()
{
    const int chosenRow = m_list->getChosenId() ? m_list->indexOf(*m_list->getChosenId()) : -1;
    m_list->setRecords(getPlayers());
    const std::vector<PlayerSummary>& players = m_list->getRecords();
    if (chosenRow >= 0 && !m_list->getChosen())   // he is gone: whoever stands in his place, or the last one
    {
        int row = std::min(chosenRow, int(players.size()) - 1);
        notify(FriendNotice::RowChosen, 0, &row);
    }
    updateItem();

    const auto online = std::ranges::count_if(players, &PlayerSummary::isOnline);
    if (m_count) m_count->setText(formatText(FriendText::OnlineCount, online, players.size()));
}

void PlayerPage::fillRow(ListRow* row, const PlayerSummary& player)
{
    const Rect frame{0, 0, m_list->getContentSize().width, FriendItem::RowSize.height};
    putBox(row, frame, player.isOnline() ? "FrameUnselect.png" : "FrameDisable.png");
    row->showWhenChosen(putBox(row, frame, "FrameSelect.png"));
    put(row, FriendItem::create(m_flag, player));
}

void PlayerPage::onRow(const PlayerSummary& player)
{
    int row = m_list->indexOf(player.id);
    notify(FriendNotice::RowChosen, 0, &row);
}

void PlayerPage::chosseFriend(int, void* index)
{
    const std::size_t row = *static_cast<int*>(index);
    if (row < m_list->getRecords().size()) m_list->choose(m_list->getRecords()[row].id);
    updateItem();
}

void PlayerPage::updateItem()
{
    m_details->removeAllChildren();
    const PlayerSummary* player = m_list->getChosen();
    if (!player) return;
    addPortrait(*player);

    const std::pair<int, std::string> facts[] = {
        {FriendText::Level, std::to_string(player->level)},
        {FriendText::ArmyName, player->armyName.empty() ? text(FriendText::NoArmy) : player->armyName},
        {FriendText::Class, getClassName(player->occupation)},
        {FriendText::Fight, std::to_string(player->fight)}};
    float y = 360;
    put(m_details, Line::create({createSexMark(player->sex), label(player->name, 20, NameColor)}, 4))
        .at(DetailsLeft, y);
    for (const auto& [caption, value] : facts)
        captionedValue(m_details, {DetailsLeft, y -= DetailsStep}, text(caption), value, 20, ValueColor);

    auto view = [name = player->name] { PlayerActions::viewEquipment(name); };
    put(m_details, textButton(text(FriendText::ViewEquipment), {this, view}))
        .anchor(0.5f, 0)
        .at(DetailBoard.x + DetailBoard.width / 2, DetailBoard.y + 20);
}

void PlayerPage::addPortrait(const PlayerSummary& player)
{
    Sprite* box = put(m_details, Sprite::create("friend/headBoxBig.png"))
                      .anchor(0, 1)
                      .at(DetailsLeft, InfoFrame.top() - 10);
    if (box) put(box, createHeadIcon(player.sex, player.occupation)).center(0, 5);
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
    if (auto* window = dynamic_cast<GameWindow*>(getParent())) window->open(dialog);
}
