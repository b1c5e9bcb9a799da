#pragma once

#include "ui/Activities/list/ActivityModel.h"
#include "ui/widgets/lists/Column.h"

// All about one activity, from its dates down to its tiers. The handler gets the tier that is claimed.
Column* createActivityDetail(const ActivityListData& activity, Handler<const ActivityReward&> claim);

Node* addClaimGlow(Node* on, Point at);   // null without its pictures
