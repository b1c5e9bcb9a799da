/*
 * Lists the members held by the shared Army object and keeps both in step. The rows are always a
 * copy, sorted by the chosen heading, while Army keeps the server's order. A new post or an
 * expulsion is written into Army's list as well, because showMembers rebuilds the rows from there
 * and would otherwise bring the old state back.
 */
#include "ui/Army/members/ArmyMember.h"

#include "common/time/GameTime.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/members/ArmyMemberBox.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/notices/MsgBox.h"

#include <algorithm>

namespace
{
constexpr int HoursOfDay = 24, HoursOfMonth = 30 * HoursOfDay;

// These must follow the order of the headings in init: sortBy receives the index of a heading, and
// fillRow picks a cell by it.
enum ColumnIndex
{
    NameColumn,
    PostColumn,
    LevelColumn,
    ClassColumn,
    FightColumn,
    ContributionColumn,
};
}

std::string offlineText(int offlineTime, int64_t now)
{
    // Both times are in seconds, and 0 means that the member is online. The steps go from the
    // longest to the shortest and round down: 25 hours give a day, 50 hours give 50 / 24 = 2 days,
    // and from 1440 hours on the months are no longer counted. Less than an hour, or a time later
    // than now, ends as Lately.
    if (offlineTime == 0) return text(ArmyText::Online);
    const int64_t hours = (now - offlineTime) / 3600;
    if (hours >= 2 * HoursOfMonth) return text(ArmyText::MonthsAgo);
    if (hours >= HoursOfMonth) return text(ArmyText::MonthAgo);
    if (hours >= 2 * HoursOfDay) return formatText(ArmyText::DaysAgo, hours / HoursOfDay);
    if (hours >= HoursOfDay) return text(ArmyText::DayAgo);
    return hours > 0 ? formatText(ArmyText::HoursAgo, hours) : text(ArmyText::Lately);
}

ArmyMember* ArmyMember::create(Army* army)
{
    return created(new ArmyMember, army);
}

bool ArmyMember::init(Army* army)
{
    if (!DialogFrame::init({810, 555}, text(ArmyText::MemberList), ArmyTitle, {.titleDrop = 52}))
        return false;
    m_army = army;
    const std::vector<ArmyTable::Heading> headings{
        {ArmyText::NameColumn, 21},  {ArmyText::PostColumn, 65}, {ArmyText::LevelColumn, 45},
        {ArmyText::ClassColumn, 45}, {Text::PropertyFight, 45},  {ArmyText::ContributionColumn, 45},
        {ArmyText::SeenColumn, 45}};
    m_table = put(this, ArmyTable::create({25, 30, 760, 425}, headings, {18, Honey}))
                  .click(this, &ArmyMember::sortBy);
    m_list = m_table->addList<ArmyMemberData>(
        {30, 38, 732}, {762, 50}, {this, &ArmyMember::fillRow}, &ArmyMemberData::playerbaseid);
    m_list->setClick({this, &ArmyMember::openBox});
    // Shows what Army already holds, so the window needn't wait for the answer to the request
    // below.
    showMembers();

    listen(ArmyNotice::MembersChanged, &ArmyMember::showMembers);
    listen(UiNotice::AppointMember, &ArmyMember::onAppointed);
    ask(MessageId::ArmyMembers);
    return true;
}

void ArmyMember::fillRow(ListRow* row, const ArmyMemberData& member)
{
    row->addFrame("FrameUnselect.png", "FrameSelect.png");
    const std::vector<Node*> cells = m_table->putCells(
        row,
        {member.nickname, getPostName(member.position), std::to_string(member.level),
         getClassName(member.occupation), std::to_string(member.fight), std::to_string(member.contribute),
         offlineText(member.offlinetime, GameTime::getInstance()->getSystemTime())});
    cells[PostColumn]->setPositionX(cells[PostColumn]->getPositionX() + 25);
}

void ArmyMember::sortBy(int column)
{
    // The name heading has an empty key and so brings back the server's order. Class and last seen
    // have no entry, and a tap on them changes nothing.
    const std::map<int, SortKey> keys{
        {NameColumn, nullptr},
        {PostColumn, &ArmyMemberData::position},
        {LevelColumn, &ArmyMemberData::level},
        {FightColumn, &ArmyMemberData::fight},
        {ContributionColumn, &ArmyMemberData::contribute}};
    auto key = keys.find(column);
    if (key == keys.end()) return;
    m_sortKey = key->second;
    showMembers();
    m_list->scrollToTop();
}

void ArmyMember::showMembers()
{
    std::vector<ArmyMemberData> members = m_army->getGetArmyMember().members;
    // The highest value comes first. Sorting is stable, so equal members keep the server's order:
    // levels 30, 45, 30 become 45 and then the two 30s as they stood.
    if (m_sortKey) std::ranges::stable_sort(members, std::greater{}, m_sortKey);
    m_list->setRecords(std::move(members));
}

void ArmyMember::openBox(const ArmyMemberData& member)
{
    const ListRow* row = m_list->getRow(member.playerbaseid);
    ArmyMemberBox* box =
        open(ArmyMemberBox::create(member, m_army->getArmyData(), {this, &ArmyMember::updateDelMemberList}));
    if (!row || !box) return;

    // The box's lower edge is worked out in world coordinates, since row and window have different
    // origins. It follows the row but stays under the title and keeps RoomBelow free for the
    // posts. With the title at 480 and a box 200 high the limit is 280: a row at 350 gives 280,
    // and one at 40 gives 100. The clamp needs that limit to be no less than RoomBelow.
    const float title = toWorldSpace({0, getCloseButton()->boundingBox().y}).y;
    const float highest = title - box->getContentSize().height;
    const float y = std::clamp(row->toWorldSpace({0, 60}).y, ArmyMemberBox::RoomBelow, highest);
    Placed(box).anchor(0, 0).at(200, toNodeSpace(Point{0, y}).y);
}

// The list isn't sorted anew: the member keeps his row.
void ArmyMember::onAppointed(const CReadNetData& packet)
{
    int id, post;
    if (!packet.read(id, post)) return;
    std::vector<ArmyMemberData> shown = m_list->getRecords();
    // Both lists need the new post: Army's for the next showMembers, and the shown copy for the
    // rows as they stand now. An id missing from a list is passed over there.
    for (std::vector<ArmyMemberData>* members : {&m_army->getGetArmyMember().members, &shown})
    {
        auto member = std::ranges::find(*members, id, &ArmyMemberData::playerbaseid);
        if (member != members->end()) member->position = post;
    }
    m_list->setRecords(std::move(shown));
    showNotice(text(ArmyText::Appointed));
}

void ArmyMember::updateDelMemberList(int playerBaseId)
{
    // The member goes out of Army's own list first, as showMembers copies from it. ArmyMemberBox
    // calls this through the handler it was given.
    std::erase_if(m_army->getGetArmyMember().members, [=](const ArmyMemberData& member) {
        return member.playerbaseid == playerBaseId;
    });
    showMembers();
}
