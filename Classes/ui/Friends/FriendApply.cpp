/*
 * Shows those who have added the player in a table and gives each row two buttons, one to answer
 * and one to dismiss. The dialog works on its own records, held by m_list: every removal takes a
 * copy, shortens it and sets it again. The mediator's vector is just the source for the create
 * without arguments, and it is emptied when the dialog leaves the scene. Both buttons end in
 * dismiss, so a row goes away whichever is tapped.
 */
#include "ui/Friends/FriendApply.h"

#include "common/Texts.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/GetAddMyFriendListProto.pb.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

FriendApply* FriendApply::create()
{
    return create(World::getInstance()->getFriendMediator()->getAddMyFriendVec());
}

FriendApply* FriendApply::create(std::vector<AddMyFriend> applicants)
{
    return created(new FriendApply, std::move(applicants));
}

bool FriendApply::init(std::vector<AddMyFriend> applicants)
{
    if (!DialogFrame::init({810, 555}, text(FriendText::Applications), {35, Amber}, {.titleDrop = 52}))
        return false;
    const std::vector<ArmyTable::Heading> headings{
        {FriendText::NameColumn, 21},
        {FriendText::LevelColumn, 50},
        {FriendText::ClassColumn, 50},
        {Text::PropertyFight, 50},
        {FriendText::ActionColumn, 130}};
    m_table = put(this, ArmyTable::create({25, 30, 760, 425}, headings, {25, Amber}));
    m_list = m_table->addList<AddMyFriend>({30, 34, 755, 0, false}, {760, 55}, {this, &FriendApply::fillRow});
    m_list->setRecords(std::move(applicants));
    return true;
}

void FriendApply::onExit()
{
    if (FriendMediator* mediator = World::getInstance()->getFriendMediator()) mediator->clearAddMyFriendVec();
    DialogFrame::onExit();
}

// The buttons capture the index by value, so they fit the records as they were when the row was
// filled. After a removal the rows behind it need new buttons.
void FriendApply::fillRow(ListRow* row, const AddMyFriend& applicant, int index)
{
    const Size narrow = buttonSize(0.7f, 0.7f);
    row->addFrame();
    m_table->putCells(
        row,
        {applicant.name, std::to_string(applicant.level), getClassName(applicant.occupation),
         std::to_string(applicant.fight)},
        {25},
        {textButton(text(FriendText::Answer), {this, [=, this] { answer(index); }}, {}, narrow),
         textButton(text(FriendText::Dismiss), {this, [=, this] { dismiss(index); }}, {}, narrow)});
}

void FriendApply::answer(int index)
{
    // The id has to be read before dismiss: afterwards the same index names the next applicant, or
    // lies past the end.
    tell(MessageId::AnswerFriendApplicant, std::to_string(m_list->getRecords()[index].friendId));
    dismiss(index);
}

void FriendApply::dismiss(int index)
{
    // With three applicants and index 1, the third moves to index 1 and the list has two left.
    std::vector<AddMyFriend> applicants = m_list->getRecords();
    applicants.erase(applicants.begin() + index);
    m_list->setRecords(std::move(applicants));
    put(this, DoubleTapGuard::create());   // the next one has moved under the finger
}

// Appends to what the vector holds; a caller who wants just this message has to clear it first.
void parserGetFriendInfo(
    std::vector<AddMyFriend>& applicants, const proto::getAddMyFriendList::GetAddMyFriendList& message)
{
    for (const auto& entry : message.addmyfriend()) parserAddMyFriend(applicants.emplace_back(), entry);
}
