/*
 * Lets the player pick one of his friends and tells the choice by a notice. The window shows a
 * copy of the friends, taken when it opens, and remembers the chosen one by id. On OK the id is
 * turned into his present index in Friend, which the notice carries and pickedFriend turns back
 * into a record. The index holds only until the order changes again, so a listener should resolve
 * it at once.
 */
#include "ui/Friends/MallFriendList.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"

// Gives null, after a message, when there are no friends, so the caller has to check. init relies
// on this, as it takes the first record of the list.
MallFriendList* MallFriendList::create()
{
    if (!Friend::getInstance()->getGoodFriendVec().empty()) return created(new MallFriendList);
    showNotice(text(FriendText::NobodyToPick));
    return nullptr;
}

namespace
{
constexpr float Width = 340;
}

bool MallFriendList::init()
{
    // On a screen 640 high the window is 580 and the frame 480 high. The frame begins at 80, above
    // the button, and ends 20 below the upper edge.
    const float height = getScreenHeight() - 60;
    if (!GameWindow::init({Width, height})) return false;
    putBox(this, {0, 0, Width, height}, "tipBox.png");

    const Rect frame{20, 80, Width - 40, height - 100};
    putBox(this, frame);
    Node* strip = putHeadings(this, frame);
    const Rect header = strip->boundingBox();
    caption(strip, text(FriendText::PickFriend), 25, {255, 247, 118});
    put(this, textButton(text(FriendText::Pick), {this, &MallFriendList::okButtonCallBack}))
        .anchor(0.5f, 0)
        .at(Width / 2, 20);

    // The 8 leaves 4 below the rows and 4 between them and the heading.
    m_list = RecordList<PlayerFriend>::create(
        {.view = {Width, frame.height - header.height - 8}, .row = {Width, 46}, .bar = false},
        {this, &MallFriendList::fillRow}, &PlayerFriend::friendId);
    put(this, m_list).at(0, frame.y + 4);
    m_list->setRecords(Friend::getInstance()->getGoodFriendVec());
    // Needs the records set before. With the first friend chosen from the start, OK has somebody
    // to report even if no row is tapped.
    m_list->choose(m_list->getRecords().front().friendId);
    return true;
}

void MallFriendList::fillRow(ListRow* row, const PlayerFriend& entry)
{
    Sprite* frame = orRoom(Sprite::create("FrameDisable.png"), {289, 46});
    put(row, frame).anchor(0, 0).at(24, 0);
    row->showWhenChosen(putPicture(row, "FrameSelect.png").at(24, 0));
    // The name is placed first, because the mark of the sex stands 10 to the left of wherever it
    // begins. At most 340 - 150 = 190 wide, it leaves 75 on either side.
    const Rect name = put(row, fitted(label(entry.name, 25), Width - 150))
                          .at(Width / 2, frame->getContentSize().height / 2)
                          ->boundingBox();
    put(row, createSexMark(entry.sex, 25)).anchor(1, 0.5f).at(name.x - 10, row->getContentSize().height / 2);
}

// Friends may have come online or gone meanwhile, and changed places.
void MallFriendList::okButtonCallBack()
{
    // Gives -1 when he is no longer a friend; the window then closes without a notice. The id is
    // read before close, and after that only the local index is used.
    const int index = Friend::getInstance()->getGoodFriendListPosition(m_list->getChosenId().value_or(0));
    close();
    if (index >= 0) notify(FriendNotice::Picked, index);
}

std::optional<PlayerFriend> pickedFriend(int index)
{
    const std::vector<PlayerFriend> friends = Friend::getInstance()->getGoodFriendVec();
    // A negative index becomes a huge unsigned number, so the one comparison below rejects -1 as
    // well as an index past the end.
    const std::size_t row = index;
    return row < friends.size() ? std::optional(friends[row]) : std::nullopt;
}
