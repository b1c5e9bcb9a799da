/*
 * Holds the activities in a single table, made at first use, and finds them by id.
 */
#include "game/tables/ActivityTable.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<ActivityData>& World::getActivityDataMap()
{
    static Table<ActivityData> activities;
    return activities;
}

ActivityData* getActivityData(int activityId)
{
    return World::getActivityDataMap().find(activityId);
}
