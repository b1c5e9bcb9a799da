// What the buttons of the top menu bar open.

#include "game/guide/GuideResultManager.h"
#include "game/quests/TaskMediator.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Activities/daily/CSevenDaysGoods.h"
#include "ui/Activities/hub/ActivityEntry.h"
#include "ui/Activities/hub/DailyActivityPanel.h"
#include "ui/Activities/list/ActivityController.h"
#include "ui/Assistant/CAssistant.h"
#include "ui/FashionDress/FashionDress.h"
#include "ui/Mall/MallPanel.h"
#include "ui/Recharge/FirstChargeUI.h"
#include "ui/SecretShop/SecretShopController.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Task/DailyTaskPanel.h"

// The counterpart of `onArenaMenu`: on a trip between arena and mall it clears the flag and sends
// its notice, but only after the mall has really opened. If `open` refuses, the trip stays
// pending.
void UIMediator::onMallMenu(UIRoundButton*)
{
    const Node* mall = open({Feature::Mall}, [] { return MallPanel::create(); });
    if (!mall || !m_bArenaShopTrip) return;
    m_bArenaShopTrip = false;
    notify(ShellNotice::MallOpenedFromArena);
}

// This entry and `onBoonMenu` show the same hub with another tab and caption, and neither asks an
// `Opener`.
void UIMediator::onNormalActivityMenu(UIRoundButton*)
{
    showActivityUI({GuideWindow::ActivityTab}, text(ShellText::BattleHall));
}

void UIMediator::onBoonMenu(UIRoundButton*)
{
    showActivityUI({GuideWindow::RewardTab}, text(ShellText::Welfare));
}

void UIMediator::showActivityUI(const std::vector<UI_Enum>& tabs, const std::string& caption)
{
    {
        // The inner block ends the suspension before the guide is told of the change. With the
        // message inside it, the guide would get it while still suspended.
        SuspendedGuide quiet;
        // Without a tag the hub doesn't count as a feature panel, so the entries in it can open
        // windows with `BehindPanel` while it stays there.
        placeWindow(DailyActivityPanel::create(tabs, caption), {Place::Centred, Node::NoTag});
    }
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
}

// An entry without a feature can be clicked at any time. If the feature has an activity item that
// can show, the world's state for it decides; with no such item, or a hidden one, the feature's
// lock does.
bool UIMediator::getActivityButtonCanClick(int feature)
{
    if (feature == Opener::NoFeature) return true;
    const ActivityEntry* entry = getActivityItemInstance(feature);
    return entry && entry->isCanShow() ? World::getInstance()->getActivityState(feature)
                                       : isFeatureOpen(feature);
}

bool UIMediator::someActivityButtonCanClick()
{
    return DailyActivityPanel::someItemShowEffect(GuideWindow::ActivityTab);
}

bool UIMediator::someRewardButtonCanClick()
{
    return DailyActivityPanel::someItemShowEffect(GuideWindow::RewardTab);
}

void UIMediator::onSpecialActivityMenu(UIRoundButton*)
{
    // `Corner` changes only the anchor and keeps the position that the window has set.
    open({Feature::SpecialActivities, BehindPanel, {Place::Corner}}, ActivityController::create);
}

void UIMediator::onFirstChargeMenu(UIRoundButton*)
{
    // The same class serves `onDailyFirstChargeMenu`, which passes true instead.
    open({Feature::FirstRecharge, BehindPanel, {Place::Corner}}, [] { return FirstChargeUI::create(false); });
}

void UIMediator::onDailyFirstChargeMenu(UIRoundButton*)
{
    open({Feature::DailyFirstRecharge, BehindPanel, {Place::Corner}}, [] {
        return FirstChargeUI::create(true);
    });
}

void UIMediator::onLeiJiChongZhiMenu(UIRoundButton*)
{
    // The activity is chosen before the window is placed, so it comes onto the scene with the
    // right page. A null window skips the choice and is passed over by `placeWindow`.
    open({Feature::CumulativeRecharge, BehindPanel, {Place::Corner}}, [] {
        ActivityController* window = ActivityController::create();
        if (window) window->excuteSelectActivity(ActivityView::RechargeType);
        return window;
    });
}

void UIMediator::onAutoTaskMenu(UIRoundButton*)
{
    // The world may have no task mediator, and the press then does nothing.
    if (TaskMediator* quests = World::getInstance()->getTaskMed()) quests->onAutoTask(0);
}

void UIMediator::oneDailyTask(UIRoundButton*)
{
    open({Feature::DailyTasks}, [] { return DailyTaskPanel::create(); });
}

void UIMediator::onSecretShopMenu(UIRoundButton*)
{
    open({Feature::SecretShop, InRoom | BehindPanel, {Place::AsMade}}, [] {
        return SecretShopController::create();
    });
}

void UIMediator::onHelperMenu(UIRoundButton*)
{
    open({Feature::Assistant}, [] { ShowAssistant(); });
}

// Opens nothing itself and tests no lock: it sends the mall message and leaves a flag that the
// request came from here, not from the mall's own button.
void UIMediator::onSaleGiftShopMenu(UIRoundButton*)
{
    tell(MessageId::Mall);
    m_bSaleGiftRequested = true;
}

void UIMediator::onJirRiHuoDongMenu(UIRoundButton*)
{
    // Only a request, sent without a test of lock or panel.
    ask(MessageId::HolidayActivities);
}

void UIMediator::onSevenDaysMenu(UIRoundButton*)
{
    open({Feature::SevenDays}, ShowSevenDaysGoods);
}

void UIMediator::onFasionDress(UIRoundButton*)
{
    open({Feature::Costumes}, [] { return FashionDress::create(); });
}
