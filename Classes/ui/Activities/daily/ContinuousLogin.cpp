/*
 * Lists the rewards for consecutive logins and keeps their buttons known to the tutorial.
 * RewardHelper holds the days and what has been taken; init makes a row for each usable reward,
 * signs up for the helper's updates and then runs onUpdateReward once itself for the first
 * painting. A click sends the claim and reports itself to the tutorial, but the row changes only
 * in onUpdateReward.
 */
#include "ui/Activities/daily/ContinuousLogin.h"

#include "common/Notices.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "ui/Activities/daily/ClaimRow.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Activities/daily/SignIn.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/ColorLabel.h"

namespace
{
constexpr UI_Enum Window = GuideWindow::ContinuousLogin;
constexpr std::size_t MostGoods = 5;
constexpr ClaimRow::Look RowLook{
    .size = {779, 91},
    .caption = {25, Yellow},
    .captionAt = {16, 38},
    .goodsAt = {0, 6},
    .buttonAt = {578, 18},
    .stampAt = {645, 0},
    .goods = {.tooltipCount = TooltipCount::OfSpecialItems},
    .buttonText = DailyRewardText::Take,
    .button = {25}};

// Days start at 1, so their buttons get the numbers right after that of the close button and never
// its own.
int buttonElement(int day)
{
    return GuideElement::Close + day;
}

ClaimRow::Status statusOf(int day)
{
    const RewardHelper& rewards = *RewardHelper::getInstance();
    // Asked first, so a day ahead has neither button nor stamp: after 3 logins, day 4 is not
    // reached, and the helper's record decides between taken and ready for days 1 to 3.
    if (rewards.getUserLoginDay() < day) return ClaimRow::NotReached;
    return rewards.isDayGetReward(day) ? ClaimRow::Taken : ClaimRow::Ready;
}
}

void ShowContinousLogin()
{
    openInScene(ContinuousLogin::create(), SceneTag::FeaturePanel);
}

void CloseContinousLoginHelper()
{
    CloseSignInHelper();
}

ContinuousLogin* ContinuousLogin::create()
{
    return created(new ContinuousLogin);
}

bool ContinuousLogin::init()
{
    const DialogLayout layout{
        .close = {40, 53, {0.5f, 0.5f}}, .keepsBorders = true, .beside = Beside::Passes};
    if (!DialogFrame::init({826, 642}, text(DailyRewardText::LoginTitle), {30, Yellow}, layout)) return false;
    Placed(getTitle()).anchor(0, 0).at(53, 573);
    RewardHelper& rewards = *RewardHelper::getInstance();
    const LabeTTFColorData days = {
        {text(DailyRewardText::LoggedInFor), Yellow},
        {std::to_string(rewards.getUserLoginDay()), Red},
        {text(DailyRewardText::DaysInARow), Yellow}};
    Node* line = put(putBox(this, {20, 488, 785, 58}), CreatColorLabeTTF(days, "Arial", 25));
    line->setPosition(std::floor((785 - line->getContentSize().width) / 2), 16);
    Node* box = putBox(this, {20, 22, 785, 465});
    for (const Reward& reward : rewards.getEverydayReward()) addRow(box, reward);

    tutorial().AddUI(this, Window);
    tutorial().AddUIElement(nullptr, getCloseButton(), ElementKind::Button, Window, GuideElement::Close);
    announceEnd();
    rewards.setNotifier({this, &ContinuousLogin::onUpdateReward});
    listen(UiNotice::LoginReward, &ContinuousLogin::onTaken);
    // The rows start as not reached, so without this call no button or stamp would show until the
    // helper's next update.
    onUpdateReward();
    return true;
}

void ContinuousLogin::addRow(Node* box, const Reward& reward)
{
    const int day = reward.day;
    // A reward gets no row when its day is below 1, when it has no goods or when it has more than
    // 5 entries.
    if (day < 1 || reward.goods.empty() || reward.goods.size() > MostGoods) return;
    if (m_rows.size() == RewardHelper::LoginDays) return;
    const std::string caption = text(DailyRewardText::BeforeDay) + std::to_string(day) +
                                (day == RewardHelper::LoginDays ? "+" : "") + text(DailyRewardText::AfterDay);
    ClaimRow* row = ClaimRow::create(RowLook, caption, reward.goods, {this, [this, day] { take(day); }});
    // The place follows from the rows made so far, not from the day, so a reward that was left out
    // leaves no gap. The first row lies at 372, the second at 281.
    put(box, row).at(3, 372 - RowLook.size.height * m_rows.size());
    m_rows.emplace_back(day, row);
}

void ContinuousLogin::onUpdateReward()
{
    for (const auto& [day, row] : m_rows)
    {
        const ClaimRow::Status status = statusOf(day);
        // Only a change goes on to the tutorial, so a button that stays ready is not registered
        // again at each update.
        if (!row->setStatus(status)) continue;
        if (status == ClaimRow::Ready)
            tutorial().AddUIElement(
                nullptr, row->getButton(), ElementKind::Button, Window, buttonElement(day));
        else
            tutorial().RemoveUIElement(Window, buttonElement(day));
    }
}

void ContinuousLogin::take(int day)
{
    ask(MessageId::LoginReward, day);
    // Has to name the element by the same number under which onUpdateReward registered the button.
    tutorial().SetClickUIElement(Window, buttonElement(day));
}

void ContinuousLogin::onTaken()
{
    // Shows the tip alone; the stamp appears through onUpdateReward.
    ShowTexttip(text(DailyRewardText::Taken), Green, ConfirmationTip);
}

void ContinuousLogin::close()
{
    // The tutorial hears of the click while the window is still open, before the frame closes it.
    tutorial().SetClickUIElement(Window, GuideElement::Close);
    DialogFrame::close();
}
