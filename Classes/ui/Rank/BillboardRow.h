#pragma once

#include "engine/scene/Node.h"

class ListRow;
struct BillboardCell;

Size billboardRowSize();

void fillBillboardRow(ListRow* row, const BillboardCell& cell);

// Up or down, as large as that picture. The number of places stands beside it, and may be higher.
Node* createRankArrow(int change, float rise = 0);
