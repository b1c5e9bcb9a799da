#include "ui/Activities/list/ActivityController.h"

#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "ui/widgets/notices/LoadingManager.h"

ActivityController* ActivityController::create()
{
    return created(new ActivityController);
}

bool ActivityController::init()
{
    if (!ActivityView::init()) return false;
    tutorial().AddUI(this, GuideWindow::ActivityList);
    announceEnd();
    tell(MessageId::ActivityList);
    LoadingManager::Instance()->Enter(nullptr, MessageId::ActivityList, 20);
    return true;
}

void ActivityController::sendClaim(int activityId, const ActivityReward& tier)
{
    tell(MessageId::ActivityReward, activityId, tier.value, tier.number);
    LoadingManager::Instance()->Enter(nullptr, MessageId::ActivityReward, 12);
}
