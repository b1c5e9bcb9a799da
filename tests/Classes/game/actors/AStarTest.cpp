/*
 * Draws small maps as text, turns them into grids and checks the searches on them: full paths,
 * straight lines, reachability and the nearest free cell. Points go in as coordinates and are
 * compared as text cut to whole numbers, so a cell's centre reads as 35,5 for column 3, row 0.
 */
#include "game/actors/AStar.h"

#include <gmock/gmock.h>

namespace
{
// '#' is blocked. Cells are 10 wide unless said otherwise, and 10 high.
AStar gridOf(const std::vector<std::string>& rows, int cellWidth = 10)
{
    // One byte per cell, row by row, 1 for free and 0 for blocked. The string ends with this
    // function, so the grid must keep its own copy. Rows must be as long as the first, which gives
    // the width.
    std::string cells;
    for (const std::string& row : rows)
        for (char cell : row) cells += char(cell != '#');
    return AStar(cells.data(), cellWidth, 10, int(rows[0].size()), int(rows.size()));
}

std::string textOf(AStarPoint point)
{
    return std::to_string(int(point.x)) + ',' + std::to_string(int(point.y));
}

std::string pathOf(AStar& grid, AStarPoint start, AStarPoint end)
{
    std::list<AStarPoint> path;
    std::string text = grid.FindPath(start, end, path) ? "" : "none";
    // Points are added even after a failure, so a failed search that leaves some behind does not
    // read as a plain "none".
    for (AStarPoint point : path) text += (text.empty() ? "" : " ") + textOf(point);
    return text;
}
}

TEST(AStar, FindsItsWayOrNone)
{
    AStar grid = gridOf({
        ".........#.",
        "....#....#.",
        "....#.....#",
        "....#......",
        "....#......",
    });
    // One grid serves all cases in turn, so anything a search leaves behind would show in the
    // next. In the corner case, column 10 of row 1 touches the free cell at column 9 of row 2 only
    // diagonally, between two blocked cells. The last case has coordinates that cannot be
    // converted to int, so they must be caught before that.
    const struct
    {
        const char* what;
        AStarPoint start, end;
        const char* path;
    } cases[] = {
        {"in the open the end stays exact", {5, 5}, {22, 33}, "22,33"},
        {"beside a wall it is the cell's centre", {5, 5}, {32, 33}, "35,35"},
        {"a blocked end is moved", {5, 25}, {42, 22}, "45,5 55,5 55,25"},
        {"round the wall", {25, 35}, {72, 33}, "35,5 45,5 72,33"},
        {"from the edge", {0, 0}, {22, 33}, "22,33"},
        {"no corner is cut", {75, 35}, {105, 15}, "none"},
        {"already there", {22.2f, 33}, {22.9f, 33}, "none"},
        {"within a cell", {21, 31}, {28, 38}, "none"},
        {"off the grid", {5, 5}, {500, 5}, "none"},
        {"no number", {5, 5}, {1e30f, NAN}, "none"},
    };
    for (const auto& [what, start, end, path] : cases) EXPECT_EQ(pathOf(grid, start, end), path) << what;
}

TEST(AStar, StraightLinesEndBeforeAWall)
{
    const AStar grid = gridOf({".....#.."});
    // The wall is column 5, so the line stops at the centre of column 4. Even a free end gives its
    // cell's centre, 35 for 31, and an end off the grid stops in the last column.
    EXPECT_EQ(textOf(grid.FindFarPoint({2, 2}, {78, 2})), "45,5");
    EXPECT_EQ(textOf(grid.FindFarPoint({2, 2}, {31, 2})), "35,5");
    EXPECT_EQ(textOf(grid.FindFarPoint({62, 2}, {2, 2})), "65,5");
    EXPECT_EQ(textOf(grid.FindFarPoint({62, 2}, {900, 2})), "75,5");
}

TEST(AStar, AStraightLineEndsOnTheGroundWhereverItBegins)
{
    const AStar grid = gridOf({
        ".......",
        "..##...",
        "..##...",
        ".......",
    });
    const auto centreOf = [](int cell) { return AStarPoint(cell % 7 * 10 + 5, cell / 7 * 10 + 5); };
    for (int start = 0; start < 28; ++start)
        for (int end = 0; end < 28; ++end)
        {
            const AStarPoint from = centreOf(start), to = centreOf(end),
                             reached = grid.FindFarPoint(from, to);
            EXPECT_FALSE(grid.IsBlock(reached)) << textOf(from) << " to " << textOf(to);
            // Reads as an implication: where the way is free, the line must reach its end. Starts
            // inside the blocked block are tried as well.
            EXPECT_TRUE(!grid.IsFree(from, to) || textOf(reached) == textOf(to)) << textOf(from);
        }
    EXPECT_EQ(textOf(grid.FindFarPoint({35, 25}, {65, 25})), "65,25");   // out of the house
}

TEST(AStar, WhereThereIsNoWayIsKnownWithoutASearch)
{
    const AStar grid = gridOf({
        "..#..",
        "..#.#",
        "...#.",
    });
    // The cell at 45,25 has blocked cells above and to its left, and a diagonal step between them
    // does not count as a way.
    const struct
    {
        const char* what;
        AStarPoint end;
        bool hasPath;
    } cases[] = {
        {"round the corner", {25, 25}, true},
        {"behind the wall", {35, 5}, false},
        {"only diagonally", {45, 25}, false},
        {"off the grid", {95, 5}, false},
    };
    for (const auto& [what, end, hasPath] : cases) EXPECT_EQ(grid.HasPath({5, 5}, end), hasPath) << what;
}

TEST(AStar, TheNearestCellIsNearestInPoints)
{
    const std::vector<std::string> rows{"###.###", "#######", "####.##", "#######", "#######"};
    // With square cells the free cell beside is 10 away and the one two rows up 20. With cells 30
    // wide it is 30 against 20, so the other one wins.
    EXPECT_EQ(textOf(gridOf(rows).FindNearPoint({35, 25})), "45,25");
    EXPECT_EQ(textOf(gridOf(rows, 30).FindNearPoint({105, 25})), "105,5");
    EXPECT_EQ(textOf(gridOf(rows).FindNearPoint({-500, 900})), "45,25");   // from the centre
    // With nothing free, the answer is the centre of the point's own cell.
    EXPECT_EQ(textOf(gridOf({"##", "##"}).FindNearPoint({3, 3})), "5,5");
}
