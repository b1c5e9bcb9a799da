/*
 * Turns the text of a stage's goods into records and looks up amounts in them.
 */
#include "ui/Copy/results/StageGoods.h"

#include "common/text/ParseBaseData.h"
#include "common/text/Split.h"

// Piece by piece, so that each count stays with its id.
StageGoods parseStageGoods(const std::string& text)
{
    StageGoods goods;
    for (const std::string& piece : SplitStr(text, "#"))
    {
        std::vector<int> ids, counts;
        parseBaseData(ids, counts, piece);
        // A piece without an id is dropped; one without a count is kept, with the count left
        // empty.
        if (!ids.empty()) goods.push_back({ids[0], counts.empty() ? std::nullopt : std::optional(counts[0])});
    }
    return goods;
}

int amountOf(const StageGoods& goods, AmountItem::Id id)
{
    int amount = 0;
    // A later match replaces an earlier one, with 0 if it has no count.
    for (const RewardItemData& entry : goods)
        if (entry.itemId == id) amount = entry.itemCount.value_or(0);
    return amount;
}
