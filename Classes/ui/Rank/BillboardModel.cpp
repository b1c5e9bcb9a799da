/*
 * Turns the five ranking replies into one type of cell and serves the cells by page. A table ties
 * each board to its request, its reply, its texts and the function that reads it. The model runs
 * that function for the board that came and replaces its cells, so pages and the own rank refer to
 * the last reply. A board has to be read before the own cell is looked up.
 */
#include "ui/Rank/BillboardModel.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "proto/RangeArmyBattleProto.pb.h"
#include "proto/RangeArmyProsperityProto.pb.h"
#include "proto/RangeFightProto.pb.h"
#include "proto/RangeLevelProto.pb.h"
#include "proto/RangeSilverProto.pb.h"
#include "ui/Rank/RankTexts.h"

namespace
{
using Cells = std::vector<BillboardCell>;

template <class Entry>
BillboardCell cellOf(const Entry& entry, int value)
{
    BillboardCell cell;
    cell.range = entry.range();
    cell.rangeChange = entry.rangechange();
    cell.isnew = entry.isnew() != 0;
    cell.value = value;
    // The branch is chosen at compile time by whether the entry has arm_id, so a message type only
    // needs the accessors of its own branch.
    if constexpr (requires { entry.arm_id(); })
    {
        cell.id = entry.arm_id();
        cell.name = entry.army();
        cell.detail = formatText("%d/%d", entry.armynumber(), entry.armynumbertotel());
    }
    else
    {
        cell.id = entry.playerbaseid();
        cell.name = entry.name();
        cell.detail = entry.army();
    }
    return cell;
}

template <class Entry>
Cells cellsOf(const google::protobuf::RepeatedPtrField<Entry>& entries, int32_t (Entry::*value)() const)
{
    Cells cells;
    // Entries past the hundredth are dropped, which limits a board to five pages of 20.
    for (int index = 0; index < std::min(entries.size(), BillboardModel::MostRows); ++index)
        cells.push_back(cellOf(entries[index], (entries[index].*value)()));
    return cells;
}

Cells readLevels(const CReadNetData& reply)
{
    using namespace proto::rangeLevel;
    return cellsOf(reply.parse<RangeLevel>().rangelevellist(), &RangeLevelVo::level);
}

Cells readFights(const CReadNetData& reply)
{
    using namespace proto::rangeFight;
    return cellsOf(reply.parse<RangeFight>().rangefightlist(), &RangeFightVo::fight);
}

Cells readSilver(const CReadNetData& reply)
{
    using namespace proto::rangeSilver;
    return cellsOf(reply.parse<RangeSilver>().rangesilverlist(), &RangeSilverVo::silver);
}

Cells readProsperity(const CReadNetData& reply)
{
    using namespace proto::rangeArmyProsperity;
    return cellsOf(
        reply.parse<RangeArmyProsperity>().rangearmyprosperitylist(), &RangeArmyProsperityVo::prosperity);
}

Cells readArmyBattles(const CReadNetData& reply)
{
    using namespace proto::rangeArmyBattle;
    return cellsOf(reply.parse<RangeArmyBattle>().rangearmybattlelist(), &RangeArmyBattleVo::battle);
}

// In the order of `BillboardKind`, whose numbers `RankingTarget` has, too.
constexpr Billboard Boards[] = {
    {BillboardKind::Level, PlayerBoards, 0, MessageId::LevelRanking, UiNotice::LevelRanking,
     RankText::LevelTab, RankText::LevelColumn, readLevels},
    {BillboardKind::Fight, PlayerBoards, 1, MessageId::FightRanking, UiNotice::FightRanking,
     RankText::FightTab, RankText::FightColumn, readFights},
    {BillboardKind::Silver, PlayerBoards, 2, MessageId::SilverRanking, UiNotice::SilverRanking,
     RankText::SilverTab, RankText::SilverColumn, readSilver},
    {BillboardKind::Prosperity, ArmyBoards, 0, MessageId::ArmyProsperityRanking,
     UiNotice::ArmyProsperityRanking, RankText::ProsperityTab, RankText::ProsperityColumn, readProsperity},
    {BillboardKind::ArmyBattle, ArmyBoards, 1, MessageId::ArmyFightRanking, UiNotice::ArmyFightRanking,
     RankText::FightTab, RankText::FightColumn, readArmyBattles},
};
}

std::span<const Billboard> Billboard::all()
{
    return Boards;
}

const Billboard* Billboard::find(int group, int tab)
{
    // Armies have boards for tabs 0 and 1 only, so tab 2 gives null for them.
    for (const Billboard& board : Boards)
        if (board.group == group && board.tab == tab) return &board;
    return nullptr;
}

void BillboardModel::read(const Billboard& board, const CReadNetData& reply)
{
    m_board = &board;
    m_cells = board.read(reply);
}

Cells BillboardModel::getPage(int page) const
{
    if (page < 1 || page > getMaxPages()) return {};
    // With 45 cells, page 3 starts at index 40 and, being the last, ends after the 45th cell
    // instead of running on to index 60.
    const auto first = m_cells.begin() + (page - 1) * RowsOfAPage;
    return {first, page == getMaxPages() ? m_cells.end() : first + RowsOfAPage};
}

const BillboardCell* BillboardModel::getMyCell() const
{
    const int id = m_board->group == ArmyBoards ? player().armyId : player().playerBaseId;
    // The search runs from the back, so of several cells with this id the last one counts. The
    // result points into m_cells and is valid only until the next read.
    const auto mine = std::ranges::find(m_cells.rbegin(), m_cells.rend(), id, &BillboardCell::id);
    // A cell with rank 0 counts as not ranked.
    return mine != m_cells.rend() && mine->range > 0 ? &*mine : nullptr;
}

int BillboardModel::calcMyselfRankAtPage() const
{
    const BillboardCell* mine = getMyCell();
    // The page follows from the rank and not from the place in the list: rank 45 gives (45 - 1) /
    // 20 + 1 = 3.
    return mine ? pageOf(mine->range) : 0;
}
