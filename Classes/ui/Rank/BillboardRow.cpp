#include "ui/Rank/BillboardRow.h"

#include "ui/Rank/BillboardModel.h"
#include "ui/Rank/RankTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/RowList.h"
#include "ui/widgets/texts/FitWidth.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Color3 Rising{0, 204, 0}, Falling{229, 2, 2};
constexpr Rect Frame{0, 0, BillboardRowSize.width, BillboardRowSize.height - 2};

Color3 colorOf(int rank)
{
    constexpr Color3 Leaders[] = {{240, 240, 2}, {204, 2, 204}, {0, 204, 0}};
    return rank >= 1 && rank <= std::ssize(Leaders) ? Leaders[rank - 1] : PlainRankColor;
}

Node* createChangeMark(const BillboardCell& cell)
{
    if (cell.isnew) return label(text(RankText::New), 20, Rising);
    return cell.rangeChange == 0 ? label("-", 20, Rising) : createRankArrow(cell.rangeChange);
}
}

Node* createRankArrow(int change)
{
    const bool rises = change > 0;
    Label* places = label(std::to_string(std::abs(int64_t(change))), 20, rises ? Rising : Falling);
    return Line::create({Sprite::create(rises ? "upper.png" : "lower.png"), places}, 3);
}

void fillBillboardRow(ListRow* row, const BillboardCell& cell)
{
    putBox(row, Frame, "FrameUnselect.png");
    row->showWhenChosen(putBox(row, Frame, "FrameSelect.png"));
    put(row, createChangeMark(cell)).anchor(0.5f, 0.5f).at(174, Frame.height / 2);

    const struct
    {
        std::string words;
        float x, room;
    } columns[] = {
        {std::to_string(cell.range), 60, 110},
        {cell.name, 315, 150},
        {std::to_string(cell.value), 437, 94},
        {cell.detail, 560, 150}};
    for (const auto& [words, x, room] : columns)
        fitWidth(put(row, label(words, 20, colorOf(cell.range))).at(x, Frame.height / 2), room);
}
