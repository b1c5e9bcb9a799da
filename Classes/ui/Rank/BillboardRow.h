#pragma once

#include "engine/scene/Node.h"

class ListRow;
struct BillboardCell;

Size billboardRowSize();

void fillBillboardRow(ListRow* row, const BillboardCell& cell);

// An arrow up or down, as large as its picture. The number of places stands to its right, `rise` higher.
Node* createRankArrow(int change, float rise = 0);
