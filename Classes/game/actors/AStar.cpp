/*
 * Finds ways on a grid whose walkable cells the constructor sorts into numbered areas, so that
 * HasPath only compares two numbers. FindPath moves both ends to walkable cells, searches with a
 * heap ordered by f, straightens the chain of parents and turns it into points. The state of a
 * search lives in m_nodes and m_open, which each search resets, so two searches on one object must
 * not overlap.
 */
#include "game/actors/AStar.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int StraightCost = 10, DiagonalCost = 14;
constexpr float SampleStep = 0.1f;   // cells
constexpr int Unnumbered = -1;       // an area, at first

// Places come from outside too, and must fit an int.
int wholePoints(float value)
{
    constexpr float Far = 1e8f;
    // Converting a float that doesn't fit an int is undefined, so the value is clamped first. NaN
    // would pass through the clamp and is caught before it.
    return std::isnan(value) ? 0 : int(std::clamp(value, -Far, Far));
}
}

AStar::AStar(const char* cells, int cellWidth, int cellHeight, int columns, int rows)
    : m_cellWidth(cellWidth),
      m_cellHeight(cellHeight),
      m_columns(columns),
      m_rows(rows)
{
    m_nodes.reserve(columns * rows);
    // The index is row * columns + column: with 5 columns, cell 7 is column 2 of row 1.
    for (int i = 0; i < columns * rows; ++i)
        m_nodes.push_back({.cell = {i % columns, i / columns}, .area = cells[i] ? Unnumbered : 0});
    // One more than the nodes, for the unused slot 0. A node is in the heap at most once, so it
    // never has to grow.
    m_open.reserve(m_nodes.size() + 1);

    int areas = 0;
    // spread numbers a whole area at once, so its other cells are passed over when the loop
    // reaches them.
    for (const AStarNode& node : m_nodes)
        if (node.area == Unnumbered) spread(++areas, node.cell);
}

// A diagonal step needs both cells beside it, so the straight ones reach all.
void AStar::spread(int area, Cell from)
{
    std::vector<Cell> edge{from};
    nodeAt(from).area = area;
    while (!edge.empty())
    {
        const auto [col, row] = edge.back();
        edge.pop_back();
        for (Cell next : {Cell{col + 1, row}, Cell{col, row + 1}, Cell{col - 1, row}, Cell{col, row - 1}})
        {
            if (!_IsInMap(next) || nodeAt(next).area != Unnumbered) continue;
            // Numbered when it is pushed, not when it is popped, so no cell enters the list twice.
            nodeAt(next).area = area;
            edge.push_back(next);
        }
    }
}

// On false, end and path are left as they were. That happens when both points are the same in
// whole points, when there is no way, or when both ends fall on one cell.
bool AStar::FindPath(const AStarPoint& start, AStarPoint& end, std::list<AStarPoint>& path)
{
    const bool isThere =
        wholePoints(start.x) == wholePoints(end.x) && wholePoints(start.y) == wholePoints(end.y);
    if (isThere || !HasPath(start, end)) return false;
    // Both have a value here, because HasPath has found an area around each.
    const std::optional<Cell> first = _FindValidPos(cellOf(start)), last = _FindValidPos(cellOf(end));
    if (first == last) return false;
    AStarNode* goal = _Searching(*first, *last);

    _SmoothPath(goal);
    // The walk goes from the goal back to the start, hence push_front. The start has no parent and
    // is left out, and the goal is added below as end. Points already in the list would land
    // between the waypoints and the end.
    for (const AStarNode* node = goal->parent; node->parent; node = node->parent)
        path.push_front(centreOf(node->cell));
    // A blocked end is moved too: the cell found in its place has a blocked neighbour, or an
    // earlier ring would have held a walkable one.
    if (_IsNearBlock(*last)) end = centreOf(*last);
    path.push_back(end);
    return true;
}

// The start may lie outside the map and is moved in, but the end may not. Area 0 means that no
// walkable cell was found.
bool AStar::HasPath(const AStarPoint& start, const AStarPoint& end) const
{
    const int area = areaAround(cellOf(start));
    return area && _IsInMap(cellOf(end)) && area == areaAround(cellOf(end));
}

bool AStar::IsFree(const AStarPoint& from, const AStarPoint& to) const
{
    return !IsBlock(to) && _Walkable(cellOf(from), cellOf(to));
}

bool AStar::IsBlock(const AStarPoint& point) const
{
    // Division rounds towards zero, so with cells 50 wide an x of -30 would count as column 0.
    // Hence the separate test of the coordinates.
    return point.x <= 0 || point.y <= 0 || !_IsPassable(cellOf(point));
}

AStarPoint AStar::FindFarPoint(const AStarPoint& from, const AStarPoint& to) const
{
    const Cell start = cellOf(from);
    Cell reached;
    // When the line is blocked, reached keeps the last cell before the obstacle.
    _Walkable(_FindValidPos(start).value_or(start), cellOf(to), &reached);
    return centreOf(reached);
}

AStarPoint AStar::FindNearPoint(const AStarPoint& point) const
{
    // A point outside the map is replaced by the middle of the grid, not by the nearest edge.
    const Cell cell = _IsInMap(cellOf(point)) ? cellOf(point) : Cell{m_columns / 2, m_rows / 2};
    return centreOf(_FindValidPos(cell).value_or(cell));
}

AStar::Cell AStar::cellOf(const AStarPoint& point) const
{
    return {wholePoints(point.x) / m_cellWidth, wholePoints(point.y) / m_cellHeight};
}

AStarPoint AStar::centreOf(Cell cell) const
{
    return {
        float(cell.col * m_cellWidth + m_cellWidth / 2), float(cell.row * m_cellHeight + m_cellHeight / 2)};
}

bool AStar::_IsInMap(Cell cell) const
{
    return cell.col >= 0 && cell.col < m_columns && cell.row >= 0 && cell.row < m_rows;
}

bool AStar::_IsPassable(Cell cell) const
{
    return _IsInMap(cell) && m_nodes[cell.row * m_columns + cell.col].area;
}

bool AStar::_IsNearBlock(Cell cell) const
{
    // Cells beyond the map's edge count as blocked, so a cell on the border is near a block.
    for (int down : {-1, 0, 1})
        for (int right : {-1, 0, 1})
            if (!_IsPassable({cell.col + right, cell.row + down})) return true;
    return false;
}

bool AStar::_Walkable(Cell from, Cell to, Cell* reached) const
{
    const float dx = to.col - from.col, dy = to.row - from.row;
    const float length = std::sqrt(dx * dx + dy * dy);
    float x = from.col, y = from.row;
    // Samples the line between the two cells in steps of a tenth of a cell. From {0, 0} to {3, 4}
    // the length is 5 and each step adds 0.06 and 0.08, so the line passes {0, 1} at step 13 and
    // {1, 1} at step 17. For equal cells the loop is skipped, and with it the division by a length
    // of 0.
    for (float gone = 0; gone < length; gone += SampleStep)
    {
        if (reached) *reached = {int(x), int(y)};
        x += SampleStep * (dx / length);
        y += SampleStep * (dy / length);
        if (!_IsPassable({int(x), int(y)})) return false;
    }
    if (!_IsPassable(to)) return false;   // the last sample may lie just before it
    if (reached) *reached = to;
    return true;
}

// The walkable cell that is nearest in points, looked for in ever larger square rings.
std::optional<AStar::Cell> AStar::_FindValidPos(Cell cell) const
{
    if (_IsPassable(cell)) return cell;

    std::optional<Cell> best;
    double bestDistance = 0;
    auto consider = [&](Cell other) {
        if (!_IsPassable(other)) return;
        const double x = m_cellWidth * (other.col - cell.col), y = m_cellHeight * (other.row - cell.row);
        // At equal distance the cell met first stays, so the order of the sides matters.
        if (best && x * x + y * y >= bestDistance) return;
        best = other;
        bestDistance = x * x + y * y;
    };

    // Where cells are oblong, one of a farther ring may be nearer.
    const float flatness = float(std::min(m_cellWidth, m_cellHeight)) / std::max(m_cellWidth, m_cellHeight);
    constexpr Cell Along[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
    int knownSince = 0;
    for (int ring = 1;; ++ring)
    {
        const auto [col, row] = cell;
        const Cell sides[] = {
            {col + 1 - ring, row - ring},
            {col + ring, row + 1 - ring},
            {col + ring - 1, row + ring},
            {col - ring, row + ring - 1}};
        if (std::ranges::none_of(sides, [this](Cell first) { return _IsInMap(first); })) return best;
        if (best && !knownSince) knownSince = ring;
        // knownSince is the ring after the one with the first find. Square cells end the search
        // there. With cells of 40 by 20 the flatness is 0.5, so after a find in ring 2 rings 3 to
        // 5 are still looked through, and ring 6 ends it.
        if (best && ring * flatness >= knownSince) return best;

        // Each side starts just past one corner and ends on the next, so no cell comes twice: ring
        // 1 has 4 * 2 = 8.
        for (int side = 0; side < 4; ++side)
            for (int i = 0; i < 2 * ring; ++i)
                consider({sides[side].col + i * Along[side].col, sides[side].row + i * Along[side].row});
    }
}

int AStar::areaAround(Cell cell) const
{
    const std::optional<Cell> near = _FindValidPos(cell);
    return near ? m_nodes[near->row * m_columns + near->col].area : 0;
}

void AStar::_Reset()
{
    for (AStarNode& node : m_nodes) node = {.cell = node.cell, .area = node.area};
    // Slot 0 stays unused, so that the children of i are at 2 * i and 2 * i + 1 and its parent is
    // at i / 2.
    m_open.assign(1, nullptr);
}

// Start and goal must be different cells of one area, so that there is a way.
AStar::AStarNode* AStar::_Searching(Cell start, Cell goal)
{
    _Reset();
    m_goal = goal;
    AStarNode* node = &nodeAt(start);
    node->state = AStarNode::Closed;
    // The heap isn't tested for being empty; it relies on the goal being reachable, which FindPath
    // checks first.
    do {
        expand(node);
        node = _PopOpenList();
    } while (node->cell != goal);
    return node;
}

void AStar::expand(AStarNode* node)
{
    const bool right = _PushOpenList(node, 1, 0, StraightCost);
    const bool down = _PushOpenList(node, 0, 1, StraightCost);
    const bool left = _PushOpenList(node, -1, 0, StraightCost);
    const bool up = _PushOpenList(node, 0, -1, StraightCost);
    if (right && down) _PushOpenList(node, 1, 1, DiagonalCost);
    if (left && down) _PushOpenList(node, -1, 1, DiagonalCost);
    if (left && up) _PushOpenList(node, -1, -1, DiagonalCost);
    if (right && up) _PushOpenList(node, 1, -1, DiagonalCost);
}

// False when that neighbour can't be walked on.
bool AStar::_PushOpenList(AStarNode* parent, int right, int down, int cost)
{
    const Cell cell{parent->cell.col + right, parent->cell.row + down};
    if (!_IsPassable(cell)) return false;
    AStarNode& node = nodeAt(cell);
    const int g = parent->g + cost;
    // True here too, because the answer is about walking, not about whether the node was added;
    // expand needs it for the diagonals.
    if (node.state == AStarNode::Closed || (node.state == AStarNode::Open && g >= node.g)) return true;

    if (node.state == AStarNode::Unseen)
    {
        node.state = AStarNode::Open;
        node.heapIndex = int(m_open.size());
        m_open.push_back(&node);
    }
    node.g = g;
    // The guess counts straight steps only: 3 columns and 2 rows add 50, though two diagonal steps
    // and a straight one cost 38. The search therefore leans towards the goal and not strictly to
    // the cheapest way.
    node.f = g + (std::abs(cell.col - m_goal.col) + std::abs(cell.row - m_goal.row)) * StraightCost;
    node.parent = parent;
    // A node already in the heap gets here only with a smaller g, so its f has dropped and it can
    // only move up.
    siftUp(node.heapIndex);
    return true;
}

// How ties are broken shapes the path, and every client must find the same: hence no std::pop_heap.
AStar::AStarNode* AStar::_PopOpenList()
{
    const int count = int(m_open.size()) - 2;   // of the nodes that stay
    AStarNode* best = m_open[1];
    best->state = AStarNode::Closed;
    swapOpen(1, count + 1);
    m_open.pop_back();

    for (int index = 1;;)
    {
        int least = index;
        for (int child : {2 * index, 2 * index + 1})
            if (child <= count && m_open[least]->f >= m_open[child]->f) least = child;
        if (least == index) return best;
        swapOpen(index, least);
        index = least;
    }
}

void AStar::siftUp(int index)
{
    for (; index > 1 && m_open[index]->f < m_open[index / 2]->f; index /= 2) swapOpen(index, index / 2);
}

void AStar::swapOpen(int a, int b)
{
    std::swap(m_open[a], m_open[b]);
    // heapIndex must follow every move, since _PushOpenList uses it to find a node whose f has
    // dropped.
    m_open[a]->heapIndex = a;
    m_open[b]->heapIndex = b;
}

void AStar::_SmoothPath(AStarNode* goal) const
{
    AStarNode* anchor = goal;
    // Take a chain D, C, B, A with D as the goal. If D sees B, C is dropped and D is tried against
    // A. If that fails, A becomes the anchor and B stays as a waypoint.
    while (AStarNode* beyond = anchor->parent ? anchor->parent->parent : nullptr)
    {
        if (_Walkable(anchor->cell, beyond->cell))
            anchor->parent = beyond;
        else
            anchor = beyond;   // not `anchor->parent`: every client must find the same path
    }
}
