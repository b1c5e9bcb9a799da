#include "game/tables/ActivityTable.h"

#include "game/World.h"
#include "game/tables/CParseData.h"

Table<ActivityData>& World::getActivityDataMap()
{
    static Table<ActivityData> activities;
    return activities;
}

ActivityData* getActivityData(int activityId)
{
    return World::getActivityDataMap().find(activityId);
}
