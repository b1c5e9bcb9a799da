#include "ui/Friends/FriendApply.h"

#include "common/Texts.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/GetAddMyFriendListProto.pb.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
constexpr MessageId::Id AnswerApplication{210};

constexpr Rect Frame{25, 30, 760, 425}, Header{29, 401, 752, 50};
constexpr Size Row{752, 55}, RowButton{105, 40};

// In a row; all but the name have their middle there.
constexpr float NameX = 21, LevelX = 200, ClassX = 300, FightX = 440, ButtonsX = 640;
}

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
    if (!DialogFrame::init({810, 555}, text(FriendText::Applications), {35, Amber})) return false;
    putBox(this, Frame);
    Node* header = putBox(this, Header, "BottomBoard2.png");
    const float y = Header.height / 2;
    put(header, label(text(FriendText::NameColumn), 25, Amber)).anchor(0, 0.5f).at(NameX, y);
    const std::pair<int, float> columns[] = {
        {FriendText::LevelColumn, LevelX},
        {FriendText::ClassColumn, ClassX},
        {Text::PropertyFight, FightX + 20},
        {FriendText::ActionColumn, ButtonsX}};
    for (const auto& [heading, x] : columns) put(header, label(text(heading), 25, Amber)).at(x, y);

    m_list = RecordList<AddMyFriend>::create(
        {.view = {Row.width, Header.y - Frame.y - 4}, .row = Row, .bar = false},
        {this, &FriendApply::fillRow});
    put(this, m_list).at(Header.x, Frame.y + 4);
    m_list->setRecords(std::move(applicants));
    return true;
}

void FriendApply::onExit()
{
    if (FriendMediator* mediator = World::getInstance()->getFriendMediator()) mediator->clearAddMyFriendVec();
    DialogFrame::onExit();
}

void FriendApply::fillRow(ListRow* row, const AddMyFriend& applicant, int index)
{
    const float y = Row.height / 2;
    row->addFrame();
    put(row, label(applicant.name, 25)).anchor(0, 0.5f).at(NameX, y);
    put(row, label(std::to_string(applicant.level), 25)).at(LevelX, y);
    put(row, label(getClassName(applicant.occupation), 25)).at(ClassX, y);
    put(row, label(std::to_string(applicant.fight), 25)).at(FightX + 20, y);
    put(row, textButton(text(FriendText::Answer), {this, [=, this] { answer(index); }}, {}, RowButton))
        .anchor(1, 0.5f)
        .at(ButtonsX, y);
    put(row, textButton(text(FriendText::Dismiss), {this, [=, this] { dismiss(index); }}, {}, RowButton))
        .anchor(0, 0.5f)
        .at(ButtonsX, y);
}

void FriendApply::answer(int index)
{
    tell(AnswerApplication, std::to_string(m_list->getRecords()[index].friendId));
    dismiss(index);
}

void FriendApply::dismiss(int index)
{
    std::vector<AddMyFriend> applicants = m_list->getRecords();
    applicants.erase(applicants.begin() + index);
    m_list->setRecords(std::move(applicants));
}

void parserGetFriendInfo(
    std::vector<AddMyFriend>& applicants, const proto::getAddMyFriendList::GetAddMyFriendList& message)
{
    for (const auto& entry : message.addmyfriend()) parserAddMyFriend(applicants.emplace_back(), entry);
}
