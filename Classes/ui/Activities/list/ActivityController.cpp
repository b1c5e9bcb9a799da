/*
 * Adds the requests to ActivityView: init asks for the list once the view's handlers are set, and
 * sendClaim names a tier by activity id, value and number.
 */
#include "ui/Activities/list/ActivityController.h"

#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"

ActivityController* ActivityController::create()
{
    return created(new ActivityController);
}

bool ActivityController::init()
{
    if (!ActivityView::init()) return false;
    tutorial().AddUI(this, GuideWindow::ActivityList);
    announceEnd();
    askWithin(20, MessageId::ActivityList);
    return true;
}

void ActivityController::sendClaim(int activityId, const ActivityReward& tier)
{
    askWithin(12, MessageId::ActivityReward, activityId, tier.value, tier.number);
}
