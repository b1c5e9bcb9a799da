#pragma once

#include "engine/scene/Node.h"

class ListRow;
struct BillboardCell;

Size billboardRowSize();
inline constexpr Color3 PlainRankColor{255, 239, 165};   // of all but the first three

void fillBillboardRow(ListRow* row, const BillboardCell& cell);

// Up or down, as large as that picture. The number of places stands beside it, and may be higher.
Node* createRankArrow(int change, float rise = 0);
