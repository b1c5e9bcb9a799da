#pragma once

#include "common/Notices.h"
#include "net/MessageIds.h"

#include <span>
#include <string>
#include <vector>

class CReadNetData;

enum class BillboardKind
{
    Level,
    Fight,
    Silver,
    Prosperity,
    ArmyBattle
};

enum BillboardTabType   // whom a board ranks
{
    PlayerBoards,
    ArmyBoards
};

struct BillboardCell   // a player or an army on a board
{
    int id = 0;
    int range = 0;         // the rank, from 1
    int rangeChange = 0;   // places won
    bool isnew = false;
    std::string name;
    int value = 0;        // by which the board ranks
    std::string detail;   // a player's army, or an army's members
};

// All in which the five rankings differ.
struct Billboard
{
    BillboardKind kind;
    BillboardTabType group;
    int tab;   // in its group
    MessageId::Id request;
    UiNotice::Reply reply;
    int tabText, valueText;
    std::vector<BillboardCell> (*read)(const CReadNetData& reply);

    static std::span<const Billboard> all();
    static const Billboard& of(BillboardKind kind) { return all()[int(kind)]; }
    static const Billboard* find(int group, int tab);   // null when there is none
};

// The ranking that came last, in pages that count from 1.
class BillboardModel
{
public:
    static constexpr int MostRows = 100, RowsOfAPage = 20;

    void read(const Billboard& board, const CReadNetData& reply);

    bool getIsInit() const { return m_board; }   // nothing else is known before
    const Billboard& getBoard() const { return *m_board; }
    int getMaxPages() const { return pageOf(int(m_cells.size())); }
    std::vector<BillboardCell> getPage(int page) const;   // empty when there is none

    const BillboardCell* getMyCell() const;   // the player's or his army's; null when it isn't ranked
    int calcMyselfRankAtPage() const;         // 0 when it isn't ranked

private:
    static int pageOf(int rank) { return rank > 0 ? (rank - 1) / RowsOfAPage + 1 : 0; }

    const Billboard* m_board = nullptr;
    std::vector<BillboardCell> m_cells;
};
