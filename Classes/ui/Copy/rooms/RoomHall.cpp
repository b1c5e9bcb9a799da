/*
 * Lays out a page with a list of room cards above a bar for entering by number, joining and
 * creating. A subclass gives setRooms the ids; the list calls back fillCard for a card and enter
 * for a click, and a typed number ends in the same enter. Pictures of empty cards lie behind the
 * list, and setRooms lays them anew, since they depend on the number of rows.
 */
#include "ui/Copy/rooms/RoomHall.h"

#include "common/Texts.h"
#include "engine/text/NumberLabel.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr int Columns = 3, LeastRows = 3;
constexpr int LastRoom = 9999;
}

bool RoomHall::init(const std::string& cardFolder, float emptyOverlap, float enterShare)
{
    m_emptyCard = cardFolder + "/nullBox.png";
    m_emptyOverlap = emptyOverlap;
    // A background 960 wide gives 872, which holds three cards of 294 - 5 = 289, together 867.
    const float width = pictureSize("SystemBackground.jpg", {960, 640}).width - 88;
    const Size card = pictureSize(cardFolder + "/NormalBox.png", UsualCard);
    const ListLayout layout{
        .view = {width, 419}, .row = {card.width - 5, card.height}, .columns = Columns, .bar = false};
    m_cards =
        put(this, RecordList<int>::create(layout, {this, &RoomHall::fillCard}, std::identity())).at(40, 104);
    m_cards->setClick({this, &RoomHall::enter});
    put(m_cards->getTable(), m_emptyCards = Node::create()).z(-1);
    addBar(width, enterShare);
    return true;
}

void RoomHall::addBar(float width, float enterShare)
{
    const Rect bar{44, 44, width, 60}, field{54, 49, 140, 50};
    const float middle = bar.middle().y;
    putBox(this, bar, "BottomBoard2.png");
    putBox(this, field);
    m_number = InputTextField::textFieldWithPlaceHolder(text(RoomText::RoomNumber), "Arial", 20);
    put(this, m_number).at(field.x + 5, middle - m_number->getContentSize().height / 2);
    m_number->setLimitNum(5);
    m_number->setReplacedByTyping();
    m_number->setDefaultRect(field);

    const Size enterSize = buttonSize(0.7f, enterShare);
    put(this, textButton(text(CopyText::Enter), {this, &RoomHall::enterTyped}, {}, enterSize))
        .anchor(0, 0.5f)
        .at(field.right() + 10, middle);
    const Node* join = put(this, textButton(text(RoomText::JoinAny), {this, &RoomHall::joinAny}))
                           .anchor(1, 0.5f)
                           .at(bar.right() - 10, middle);
    m_createButton = put(this, textButton(text(RoomText::CreateRoom), {this, &RoomHall::createRoom}))
                         .at(0, join->boundingBox().y);
    // Set last, because the button's own width decides where it must begin to end 10 before its
    // neighbour.
    m_createButton->setPositionX(join->boundingBox().x - 10 - m_createButton->getContentSize().width);
}

void RoomHall::setRooms(std::vector<int> roomIds)
{
    // Rounded up to whole rows: 7 rooms make (7 + 2) / 3 = 3, and none make 0. The size is taken
    // before the ids are moved away.
    putEmptyCards((int(roomIds.size()) + Columns - 1) / Columns);
    m_cards->setRecords(std::move(roomIds));
}

// Under the rooms: they fill the free places of the last row, and the view below it.
void RoomHall::putEmptyCards(int rowsOfRooms)
{
    const auto [width, height] = pictureSize(m_emptyCard, UsualCard);
    // The last row of rooms stands at 0, so the first empty row lies behind it; without rooms it
    // starts one card lower. With cards 160 high, one row of rooms gives empty rows at 0, -160 and
    // -320, and no rooms give -160, -320 and -480. From three rows on, the one at 0 is enough.
    const float top = rowsOfRooms == 0 ? -height : 0;
    m_emptyCards->removeAllChildren();
    for (int row = 0; row < (rowsOfRooms < LeastRows ? LeastRows : 1); ++row)
        for (int column = 0; column < Columns; ++column)
            putPicture(m_emptyCards, m_emptyCard).at(column * (width - m_emptyOverlap), top - row * height);
}

Node* RoomHall::createNumber(int roomId)
{
    return NumberLabel::create(std::to_string(roomId), "RoomCopy/roomIdNum.png", 21, 25, '0');
}

void RoomHall::enterTyped()
{
    const int roomId = m_number->getNumber();
    // 0 and 10000 are refused, 1 and 9999 go on to the subclass.
    if (roomId <= 0 || roomId > LastRoom) return ShowTexttip(text(RoomText::BadNumber), Red, WarningTip);
    enter(roomId);
}
