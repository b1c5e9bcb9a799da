#pragma once

#include "engine/scene/Node.h"

class ListRow;
struct BillboardCell;

inline constexpr Size BillboardRowSize{665, 48};
inline constexpr Color3 PlainRankColor{255, 239, 165};   // of all but the first three

void fillBillboardRow(ListRow* row, const BillboardCell& cell);

Node* createRankArrow(int change);   // up or down, with the number of places
