#pragma once

#include <list>
#include <optional>
#include <vector>

// In points of the grid: y grows downwards from its first row.
struct AStarPoint
{
    float x = 0, y = 0;
};

// Finds the way on a map's walk grid. It goes to all eight neighbours of a cell but cuts no corner, and then
// leaves out waypoints that can be seen past.
class AStar
{
public:
    // A byte for each cell, row by row; 0 is blocked. A cell is at least one point wide and high.
    AStar(const char* cells, int cellWidth, int cellHeight, int columns, int rows);

    // Adds the waypoints after the start. An end that is blocked or beside an obstacle may be moved.
    bool FindPath(const AStarPoint& start, AStarPoint& end, std::list<AStarPoint>& path);
    bool HasPath(const AStarPoint& start, const AStarPoint& end) const;   // known without a search
    bool IsBlock(const AStarPoint& point) const;
    bool IsFree(const AStarPoint& from, const AStarPoint& to) const;   // all along the straight line
    // These two answer with the centre of a cell.
    AStarPoint FindFarPoint(const AStarPoint& from, const AStarPoint& to) const;   // on the straight line
    AStarPoint FindNearPoint(const AStarPoint& point) const;

private:
    struct Cell
    {
        int col = 0, row = 0;
        bool operator==(const Cell&) const = default;
    };

    struct AStarNode
    {
        enum State : char
        {
            Unseen,
            Open,
            Closed,
        };

        Cell cell;
        int area = 0;   // between two areas there is no way; 0 is blocked
        State state = Unseen;
        int g = 0, f = 0;   // the cost from the start, and with what is guessed of the rest
        int heapIndex = 0;
        AStarNode* parent = nullptr;
    };

    Cell cellOf(const AStarPoint& point) const;
    AStarPoint centreOf(Cell cell) const;
    AStarNode& nodeAt(Cell cell) { return m_nodes[cell.row * m_columns + cell.col]; }

    bool _IsInMap(Cell cell) const;
    bool _IsPassable(Cell cell) const;
    bool _IsNearBlock(Cell cell) const;
    bool _Walkable(Cell from, Cell to, Cell* reached = nullptr) const;
    std::optional<Cell> _FindValidPos(Cell cell) const;
    int areaAround(Cell cell) const;
    void spread(int area, Cell from);
    void _Reset();
    AStarNode* _Searching(Cell start, Cell goal);
    void expand(AStarNode* node);
    bool _PushOpenList(AStarNode* parent, int right, int down, int cost);
    AStarNode* _PopOpenList();
    void siftUp(int index);
    void swapOpen(int a, int b);
    void _SmoothPath(AStarNode* goal) const;

    const int m_cellWidth, m_cellHeight, m_columns, m_rows;
    std::vector<AStarNode> m_nodes;
    std::vector<AStarNode*> m_open;   // a heap by f, from index 1 on
    Cell m_goal;
};
