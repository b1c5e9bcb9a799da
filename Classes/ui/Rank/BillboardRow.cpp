/*
 * Draws one line of a ranking: two frames, the change mark and four texts in fixed columns. The
 * row size includes the gap to the next row, which the frames then leave free.
 */
#include "ui/Rank/BillboardRow.h"

#include "ui/Rank/BillboardModel.h"
#include "ui/Rank/RankTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/RowList.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr Color3 Falling{229, 2, 2};
constexpr float Gap = 2, Foot = 14;   // between the rows, and under the texts

Color3 colorOf(int rank)
{
    constexpr Color3 Leaders[] = {{240, 240, 2}, {204, 2, 204}, Grass};
    // Ranks 1 to 3 take the leaders' colours; 0 and below are as plain as 4 and above.
    return rank >= 1 && rank <= std::ssize(Leaders) ? Leaders[rank - 1] : Cream;
}

void addChangeMark(Node* row, const BillboardCell& cell)
{
    // The arrow is put 3 lower than the texts and its number raised by 3, so the number stands at
    // Foot again.
    constexpr float Middle = 174;
    if (cell.isnew || cell.rangeChange == 0)
        put(row, label(cell.isnew ? text(RankText::New) : "-", 20, Grass)).anchor(0.5f, 0).at(Middle, Foot);
    else
        put(row, createRankArrow(cell.rangeChange, 3)).anchor(0.5f, 0).at(Middle - 5, Foot - 3);
}
}

Size billboardRowSize()
{
    const auto [width, height] = pictureSize("FrameUnselect.png", {289, 46});
    return {width * 2.3f, height + Gap};
}

Node* createRankArrow(int change, float rise)
{
    // Zero would be drawn as a fall, so callers deal with it before they come here.
    const bool rises = change > 0;
    // Widening first keeps the absolute value of the smallest int from overflowing.
    Label* places = label(std::to_string(std::abs(int64_t(change))), 20, rises ? Grass : Falling);
    Node* mark = Node::create();
    // The mark is as wide as the arrow alone, so centring it centres the arrow and not the number.
    mark->setContentSize(putPicture(mark, rises ? "upper.png" : "lower.png", {24, 29})->getContentSize());
    put(mark, places).anchor(0, 0).at(mark->getContentSize().width + 3, rise);
    return mark;
}

void fillBillboardRow(ListRow* row, const BillboardCell& cell)
{
    const auto [width, height] = row->getContentSize();
    const Rect frame{0, 0, width, height - Gap};
    putBox(row, frame, "FrameUnselect.png");
    row->showWhenChosen(putBox(row, frame, "FrameSelect.png"));
    addChangeMark(row, cell);

    const struct
    {
        std::string words;
        float x, room;
    } columns[] = {
        {std::to_string(cell.range), 60, 100},
        {cell.name, 315, 130},
        {std::to_string(cell.value), 437, 110},
        {cell.detail, 560, 130}};
    for (const auto& [words, x, room] : columns)
        put(row, fitted(label(words, 20, colorOf(cell.range)), room)).anchor(0.5f, 0).at(x, Foot);
}
