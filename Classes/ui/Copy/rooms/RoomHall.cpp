#include "ui/Copy/rooms/RoomHall.h"

#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "engine/text/NumberLabel.h"
#include "ui/Copy/CopyLooks.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr int Columns = 3, LeastRows = 3;
constexpr int NoRoom = 0, LastRoom = 9999;
}

bool RoomHall::init(const std::string& cardFolder, float enterShare)
{
    m_emptyCard = cardFolder + "/nullBox.png";
    const float width = pictureSize("SystemBackground.jpg").width - 88;
    const Size card = pictureSize(cardFolder + "/NormalBox.png");
    const ListLayout layout{
        .view = {width, 419}, .row = {card.width - 5, card.height}, .columns = Columns, .bar = false};
    m_cards = put(this, RecordList<int>::create(layout, {this, &RoomHall::fillPlace})).at(40, 104);
    m_cards->setClick({this, [this](int roomId) {
                           if (roomId != NoRoom) enter(roomId);
                       }});
    addBar(width, enterShare);
    return true;
}

void RoomHall::addBar(float width, float enterShare)
{
    const Rect bar{44, 44, width, 60}, field{54, 49, 140, 50};
    const float middle = bar.y + bar.height / 2;
    putBox(this, bar, "BottomBoard2.png");
    putBox(this, field);
    m_number = InputTextField::textFieldWithPlaceHolder(text(RoomText::RoomNumber), "Arial", 20);
    put(this, m_number).at(field.x + 5, middle - m_number->getContentSize().height / 2);
    m_number->setLimitNum(5);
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
    m_createButton->setPositionX(join->boundingBox().x - 10 - m_createButton->getContentSize().width);
}

void RoomHall::setRooms(std::vector<int> roomIds)
{
    const int rows = std::max((int(roomIds.size()) + Columns - 1) / Columns, LeastRows);
    roomIds.resize(rows * Columns, NoRoom);
    m_cards->setRecords(std::move(roomIds));
}

void RoomHall::fillPlace(ListRow* place, int roomId)
{
    if (roomId != NoRoom) return fillCard(place, roomId);
    place->setZOrder(-1);   // under the room beside it
    putPicture(place, m_emptyCard).at(place->getTag() % Columns * m_emptyShift, 0);
}

Node* RoomHall::createNumber(int roomId)
{
    return NumberLabel::create(std::to_string(roomId), "RoomCopy/roomIdNum.png", 21, 25, '0');
}

void RoomHall::enterTyped()
{
    const int roomId = ToInt(m_number->getTextContent());
    if (roomId <= NoRoom || roomId > LastRoom) return ShowTexttip(text(RoomText::BadNumber), Red, WarningTip);
    enter(roomId);
}
