/*
 * Lists the fighters of the hero's side and lets him appoint one as commander. The page is built
 * hidden and asks for the members; it shows itself when they arrive and closes if no answer comes.
 * An appointment changes nothing here until its own notice returns with the new commander's id,
 * after which the records are corrected and set again. Both handlers use m_list, so the list is
 * made before they are registered.
 */
#include "ui/Siege/CityFightMember.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetMemberListProto.pb.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int Participant = 0, Commander = 1;   // a member's position
constexpr Rect Frame{25, 90, 500, 323};
constexpr struct
{
    int heading;
    float x;
} Columns[] = {
    {SiegeText::Members, 18}, {SiegeText::Level, 143}, {SiegeText::Location, 252}, {SiegeText::Post, 350}};
}

CityFightMember* CityFightMember::create()
{
    return created(new CityFightMember);
}

bool CityFightMember::init()
{
    if (!SiegePage::init({560, 512}, SiegeText::Members)) return false;
    getTitle()->setPositionY(458);
    setVisible(false);   // until it has somebody to show
    putBox(this, Frame);
    // The list gets what the heading strip and a margin of 4 leave of the frame: a strip 40 high
    // would leave 323 - 4 - 40 = 279.
    const float height = Frame.height - 4 - addHeadings();
    m_list = RecordList<GetMember>::create(
        {{496, height}, {496, RowHeight}}, {this, &CityFightMember::fillRow}, &GetMember::playerBaseId);
    addChoice(
        m_list, {27, 92}, {SiegeText::Appoint, MessageId::AppointCommander, SiegeText::ChooseMember}, 20);

    listen(UiNotice::SiegeMembers, &CityFightMember::__cityFightMemberList);
    listen(UiNotice::AppointCommander, &CityFightMember::__cityFightAssignmentCommand);
    tell(MessageId::SiegeMembers);
    closeUnlessAnswered(this, MessageId::SiegeMembers);
    return true;
}

// Gives their height.
float CityFightMember::addHeadings()
{
    Node* strip = putHeadings(this, Frame);
    const float height = strip->getContentSize().height;
    for (const auto& column : Columns)
        put(strip, outlined(text(column.heading), 18, Marigold)).anchor(0, 0.5f).at(column.x, height / 2);
    return height;
}

void CityFightMember::fillRow(ListRow* row, const GetMember& member)
{
    row->addFrame(RowFrame, ChosenRowFrame);
    // In the order of Columns, with which the loop below pairs them by index, so a new column
    // needs its value at the same place here. Any position but Participant is shown as Commander.
    const std::string values[] = {
        member.nickName, std::to_string(member.level), member.location,
        text(member.position == Participant ? SiegeText::Participant : SiegeText::Commander)};
    for (std::size_t i = 0; i < std::size(Columns); ++i)
    {
        // A column ends 5 before the next one, which gives the name 143 - 5 - 18 = 120. The last
        // has no next one and runs to the end of the row.
        const float end = i + 1 < std::size(Columns) ? Columns[i + 1].x - 5 : row->getContentSize().width;
        put(row, fitted(label(values[i]), end - Columns[i].x))
            .anchor(0, 0.5f)
            .at(Columns[i].x, RowHeight / 2);
    }
}

void CityFightMember::__cityFightMemberList(const CReadNetData& packet)
{
    GetMemberList members;
    members.parser(packet.parse<proto::getMemberList::GetMemberList>());
    m_list->setRecords({members.member.begin(), members.member.end()});
    setVisible(true);
}

void CityFightMember::__cityFightAssignmentCommand(const CReadNetData& packet)
{
    int commanderId = 0;
    std::string name;
    // If the packet cannot be read, the list stays as it was and no tip appears.
    if (!packet.read(commanderId, name)) return;
    // The positions are changed in a copy, which is then set as a whole so that the list takes up
    // the new values.
    std::vector<GetMember> members = m_list->getRecords();
    for (GetMember& member : members)
    {
        // The old commander steps down before the new one is marked. The order matters when the
        // same member is appointed again: the first check demotes him and the second restores him.
        if (member.position == Commander) member.position = Participant;
        if (member.playerBaseId == commanderId) member.position = Commander;
    }
    m_list->setRecords(std::move(members));
    ShowTexttip(text(SiegeText::Appointed) + name + text(SiegeText::EndOfAppointed), Green);
}
