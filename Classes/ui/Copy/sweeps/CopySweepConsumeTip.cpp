/*
 * Builds a question box whose confirmation asks the server to finish the running sweep at once,
 * with the price worked out from the seconds left.
 */
#include "ui/Copy/sweeps/CopySweepConsumeTip.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/Pictures.h"

CopySweepConsumeTip* CopySweepConsumeTip::create(int secondsLeft)
{
    return created(new CopySweepConsumeTip, secondsLeft);
}

bool CopySweepConsumeTip::init(int secondsLeft)
{
    if (!QuestionBox::init(formatText(SweepText::FinishNow), "", {this, [] { ask(MessageId::FinishSweep); }}))
        return false;
    putBox(this, {0, 0, getContentSize().width, getContentSize().height}, "SlideGround2.png").z(-1);
    // The price is taken once, from the seconds given at creation, and does not fall while the box
    // stays open.
    const Label* price =
        caption(getInnerBox(), formatText(SweepText::FinishingCosts, priceToFinishSweep(secondsLeft)))
            .center(0, 20);
    caption(getInnerBox(), formatText(SweepText::RewardsGoToBag)).center(0, -price->getContentSize().height);
    return true;
}
