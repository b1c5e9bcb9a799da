/*
 * Shows the helper's countdown as text, either alone on the screen or inside the reward window.
 * Each second's notice rewrites the text from the helper's remaining time; the stopped notice
 * turns the global kind into a call to claim.
 */
#include "ui/Activities/daily/TimeLabel.h"

#include "common/text/TimeText.h"
#include "ui/Activities/daily/DailyRewardNotices.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/widgets/texts/Caption.h"

TimeLabel* TimeLabel::create(TimeLabelType type)
{
    return created(new TimeLabel, type);
}

bool TimeLabel::init(TimeLabelType type)
{
    OnlineRewardHelper& online = *OnlineRewardHelper::getInstance();
    const OnlineRewardStatus status = online.getOnlineRewardStatus();
    if (status == OnlineRewardStatus::Finished) return false;
    m_type = type;
    // The helper holds one handler for this, so only the global label takes it; the one in the
    // window goes with its window.
    if (type == Global) online.attatchGlobalTimeLabel({this, &TimeLabel::onFinish});
    Placed(this).size(10, 10).anchor(0.5f, 0.5f);
    m_label = caption(this, "", 25);

    listen(DailyRewardNotice::OnlineSecond, &TimeLabel::onUpdateTime);
    listen(DailyRewardNotice::OnlineStopped, &TimeLabel::onStopUpdate);
    // Notices tell only of later changes, so the present status is shown by hand. While it is
    // unknown the text stays empty.
    if (status == OnlineRewardStatus::Counting) onUpdateTime();
    if (status == OnlineRewardStatus::Ready) onStopUpdate();
    return true;
}

void TimeLabel::onUpdateTime()
{
    const int seconds = OnlineRewardHelper::getInstance()->getRemainTime();
    m_label->setColor(m_type == Global ? Red : Yellow);
    // In the window, 3725 seconds are split into 1 hour, 2 minutes and 5 seconds.
    m_label->setText(
        m_type == Global
            ? hoursText(seconds)
            : formatText(DailyRewardText::NextGiftIn, seconds / 3600, seconds % 3600 / 60, seconds % 60));
}

void TimeLabel::onStopUpdate()
{
    // The window hides its label when counting stops and shows its button instead.
    if (m_type != Global) return;
    m_label->setColor(Green);
    m_label->setText(text(DailyRewardText::Claim));
}

void TimeLabel::onFinish()
{
    // Removing the parent takes this label along with it.
    if (getParent()) getParent()->removeFromParent();
}
