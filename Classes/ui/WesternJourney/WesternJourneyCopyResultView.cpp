/*
 * Shows the outcome of a journey's stage in the common result window, and asks the server to leave
 * the dungeon when it is time to go.
 */
#include "ui/WesternJourney/WesternJourneyCopyResultView.h"

#include "net/Requests.h"
#include "net/common/ReadNetData.h"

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
    // Zero alone means a loss; any other number counts as a win.
    const Outcome outcome = result == 0 ? Outcome::Lost : Outcome::Won;

    const auto [width, height] = getContentSize();
    // The box's lower left corner on the screen while it is centred. Taking it from a place on the
    // screen gives one in the box: with the corner at x 100, 300 becomes 200.
    const Point corner = getScreenMiddle() - getContentSize().middle();
    if (const Sprite* title = addTitle(outcome).anchor(0.5f, 1).at(width / 2 + 6, height - 19))
    {
        const auto [titleWidth, titleHeight] = title->getContentSize();
        const Point effect = title->getPosition() + Point{titleWidth / 2 + 92, titleHeight / 2 + 52};
        // `effect` counts as a place on the screen, though the title's is one in the box.
        revealTitle(outcome, effect - corner);
    }
    leaveEvery(5);
}

void WesternJourneyCopyResultView::leave()
{
    ask(MessageId::LeaveDungeon);
}
