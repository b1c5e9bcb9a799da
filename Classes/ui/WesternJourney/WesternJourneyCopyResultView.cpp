#include "ui/WesternJourney/WesternJourneyCopyResultView.h"

#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyLooks.h"

WesternJourneyCopyResultView* WesternJourneyCopyResultView::create()
{
    return created(new WesternJourneyCopyResultView);
}

bool WesternJourneyCopyResultView::init()
{
    return StageResult::init("Athletics/rewardBox.png");
}

void WesternJourneyCopyResultView::setRewardInfo(const CReadNetData& packet)
{
    int result = -1;
    packet.read(result);
    const Outcome outcome = result == 0 ? Outcome::Lost : Outcome::Won;

    const auto [width, height] = getContentSize();
    if (const Sprite* title = addTitle(outcome).at(width / 2 + 6, height / 2))
        revealTitle(outcome, centreInParent(title) + Point{0, -50});
    leaveEvery(5);
}

void WesternJourneyCopyResultView::leave()
{
    ask(MessageId::LeaveDungeon);
}
