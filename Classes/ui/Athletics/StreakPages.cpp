/*
 * Fills two pages of the same size with lists of reward rows, both through putRewardRows. The
 * streak page is complete after init, since its records are already in the game's tables. The
 * ranking page stays empty until the answer to its request arrives, which is then cut to six rows
 * at most. Both pages register themselves with the tutorial while they are set up.
 */
#include "ui/Athletics/StreakPages.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/StreakTable.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetStreakRankingProto.pb.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaRecords.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Page{467, 308}, Row{448, 96};

// The list lies inside a border of 2 on each side: 448 by 304 in a box of 452 by 308. About three
// rows of 96 fit in at a time.
template <class Record>
void putRewardRows(Node* page, std::vector<Record> records, typename RecordList<Record>::Fill fill)
{
    putBox(page, {0, 0, Row.width + 4, Page.height});
    put(page, RecordList<Record>::create({{Row.width, Page.height - 4}, Row}, std::move(fill)))
        .at(2, 2)
        ->setRecords(std::move(records));
}

// The text in Items is parsed into two parallel lists, ids and counts, and only the first pair is
// used. A missing id becomes 0 and a missing count 1, so an empty text can't lead to a read past
// the end.
_ComRewardInfo firstRewardOf(const StreakRanking& leader)
{
    std::vector<int> items, counts;
    parseBaseData(items, counts, leader.Items);
    return {items.empty() ? 0 : items[0], counts.empty() ? 1 : counts[0]};
}

void describeLeader(Node* box, const StreakRanking& leader)
{
    const float height = box->getContentSize().height;
    Sprite* frame = orRoom(Sprite::create("friend/headBox.png"), {62, 62});
    put(box, frame).anchor(0, 0.5f).at(0, height / 2);
    put(frame, createHeadIcon(leader.userSex, leader.userRole)).center(5, 8).scale(0.8f);

    const float x = frame->boundingBox().right() + 5;
    // The width left over to the right of x, less 5, limits the name, so that a long one doesn't
    // run out of the box.
    put(box, fitted(label(leader.userName, 18, Apricot), box->getContentSize().width - x - 5))
        .anchor(0, 1)
        .at(x, height - 8);
    const auto addCount = [box](int caption, int count) {
        return put(box, Line::create({label(text(caption)), label(std::to_string(count), 18, Green)}));
    };
    addCount(ArenaText::Streak, leader.streakWin).anchor(0, 0.5f).at(x, height / 2);
    addCount(ArenaText::WinsToday, leader.dayWin).at(x, 10);
}
}

AthleticsStreak* AthleticsStreak::create()
{
    return created(new AthleticsStreak);
}

bool AthleticsStreak::init()
{
    setContentSize(Page);
    putRewardRows(this, World::getLianShengDataVec(), {this, &AthleticsStreak::fillRow});
    tutorial().AddUIElement(nullptr, this, ElementKind::Marker, GuideWindow::Arena, ArenaElement::StreakPage);
    return true;
}

void AthleticsStreak::fillRow(ListRow* row, const LianShengData& streak, int index)
{
    constexpr int Pictures = 10;
    constexpr float Middle = 50;
    putBox(row, {0, 4, Row.width, Row.height - 4});
    // Rows count from 0 and pictures from 1: row 0 takes streakWin1.png, and row 9 and all after
    // it share streakWin10.png.
    Sprite* picture = orRoom(
        Sprite::create(formatText("Athletics/streakWin%d.png", std::min(index + 1, Pictures))), {120, 50});
    put(row, picture).anchor(0, 0.5f).at(20, Middle);

    std::vector<_ComRewardInfo> rewards;
    for (const auto& [id, count] : streak.rewards) rewards.push_back({id, count});
    put(row, RewardGrid::create(rewards, {.gap = {4, 0}}))
        .anchor(0, 0.5f)
        .at(picture->boundingBox().right() + 20, Middle);
}

AthleticsRank* AthleticsRank::create()
{
    return created(new AthleticsRank);
}

bool AthleticsRank::init()
{
    setContentSize(Page);
    tutorial().AddUIElement(nullptr, this, ElementKind::Button, GuideWindow::Arena, ArenaElement::RankPage);
    // Listens before it asks, so the answer finds its listener.
    listen(UiNotice::ArenaRanking, &AthleticsRank::onRanking);
    ask(MessageId::ArenaRanking);
    return true;
}

void AthleticsRank::onRanking(const CReadNetData& packet)
{
    constexpr std::size_t Leaders = 6;
    // Once rows are shown, later answers are dropped. An empty ranking leaves the flag unset, so
    // the next answer can still fill the page.
    if (m_hasRows) return;
    GetStreakRanking ranking;
    ranking.parser(packet.parse<proto::getStreakRanking::GetStreakRanking>());
    // Can only shorten: 20 rows become 6, but 4 stay 4, where a plain resize to 6 would add two
    // blank ones.
    ranking.rows.resize(std::min(ranking.rows.size(), Leaders));
    // Has to be read before the rows are moved into the list below.
    m_hasRows = !ranking.rows.empty();

    // Takes away the empty list that an earlier answer without rows has left, or the new one would
    // lie on top of it.
    removeAllChildren();
    putRewardRows(this, std::move(ranking.rows), {this, &AthleticsRank::fillRow});
}

void AthleticsRank::fillRow(ListRow* row, const StreakRanking& leader, int index)
{
    constexpr float Middle = Row.height / 2;
    row->addFrame("BoxFrame.png");
    Sprite* badge = orRoom(Sprite::create(formatText("Athletics/rank%d.png", index + 1)), {84, 60});
    put(row, badge).anchor(0, 0.5f).at(0, Middle);
    const auto [item, count] = firstRewardOf(leader);
    // The slot begins 20 inside the badge's right edge: a badge 84 wide at 0 puts it at 64.
    const Node* slot = put(row, RewardSlot::create(item, count))
                           .anchor(0, 0.5f)
                           .at(badge->boundingBox().right() - 20, Middle);
    const float x = slot->boundingBox().right() + 4;
    // The x cancels out, so the box ends at 427 in each row, 21 short of the right edge, however
    // wide the badge and slot are.
    describeLeader(putBox(row, {x, 5, Row.width - 21 - x, 86}), leader);
}
