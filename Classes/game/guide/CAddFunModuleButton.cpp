/*
 * Decides which features of the game the player may use, and announces those that newly open. The
 * states start as open; the server's list and the first level check close some of them. When level
 * and quest allow a closed one, Update queues it and RunAction keeps trying until the screen is
 * free to show the queue's first entry. A tap sends the announcement to its button, and
 * ActionEndCallBack then marks the feature open and drops the entry. Throughout, the entry on show
 * is the front of the queue.
 */
#include "game/guide/CAddFunModuleButton.h"

#include "common/files/XmlFields.h"
#include "common/nodes/Screen.h"
#include "engine/base/Missing.h"
#include "engine/scene/Leaving.h"
#include "game/guide/FeatureAnnouncement.h"
#include "game/guide/Features.h"
#include "game/guide/GuideNotices.h"
#include "game/guide/GuideResultManager.h"
#include "game/guide/GuideTasks.h"
#include "game/guide/GuideXml.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/PlayerBase.pb.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/menus/TopMenuBar.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/BriefTip.h"

namespace
{
// The two offers for a first recharge exist only when the server has told of them.
bool lacksItsOffer(int feature)
{
    return (feature == Feature::FirstRecharge && !player().firstRecharge.isOpen) ||
           (feature == Feature::DailyFirstRecharge && !player().dailyFirstRecharge.isOpen);
}

// The text that says why it can't open yet; 0 when it can.
int whatHoldsBack(const FunModuleButtonData& feature)
{
    // The level is looked at first, so a player who lacks both is told of the level.
    if (feature.openLv > player().level) return ShellText::LevelTooLow;
    return tutorial().GetTaskState(feature.taskid) == GuideTasks::Finished ? 0 : ShellText::QuestNotFinished;
}

// True when the menu is in the wanted state. Otherwise it changes now.
bool bringMenuTo(BottomMenu::State wanted)
{
    // A change answers false even though it was started, so the caller tries again later, when the
    // state has been reached.
    if (tutorial().GetSettingButtonState() == wanted) return true;
    if (BottomMenu* menu = tutorial().getBottomMenu()) menu->ChangeSettingButtonState();
    return false;
}

// True when none was open.
bool closeActivityHubs()
{
    bool wasFree = true;
    // The notice carries wasFree along, and an open hub answers through it.
    notify(GuideNotice::CloseActivityHub, 0, wasFree);
    return wasFree;
}

// The server keeps the state of these two only for players who have them.
void askForStateOf(int feature)
{
    if (feature == Feature::WishTree)
    {
        // Lowered before the request, so that data from earlier doesn't pass for the answer.
        player().wishTreeLoaded = false;
        ask(MessageId::WishTree);
        ask(MessageId::WishLimit);
    }
    if (feature == Feature::Metallurgy)
    {
        player().alchemistUpdated = false;
        tell(MessageId::Alchemist);
    }
}
}

bool isFeatureOpen(int feature, bool showTip)
{
    return tutorial().GetFunModulePoint()->GetFunModuleButtonIsOpen(feature, showTip);
}

void FunModuleButtonData::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(id, father, openLv, taskid, activities, name, desc));
}

void CAddFunModuleButton::LoadXml()
{
    const GuideXml file("config/openfun.xml", "start", "CAddFunModuleButton");
    m_vAllButtonData.clear();
    parseRows(file.root, "value", m_vAllButtonData);
}

void CAddFunModuleButton::ResetData()
{
    // The server names only what is closed, so everything has to be open before NetGetNotOpenFun
    // applies its list.
    for (FunModuleButtonData& feature : m_vAllButtonData) feature.isOpen = true;
    m_queue.clear();
    // m_shown is still set here, so onAnnouncementLeft clears it and takes the window off the
    // tutorial's list.
    if (m_shown) m_shown->removeFromParent();
    // m_announcing has to fall together with the timers: left true, it would keep Update from ever
    // scheduling RunAction again.
    m_announcing = m_levelChecked = m_autoOpenChecked = m_loginRewardWaits = false;
    Scheduler::get().cancelAll(this);
}

void CAddFunModuleButton::NetGetNotOpenFun(const proto::playerbase::PlayerBase& message)
{
    for (int feature : message.notopenlist()) SetFunModuleButtonIsOpen(feature, false);
}

FunModuleButtonData* CAddFunModuleButton::find(int feature)
{
    auto found = std::ranges::find(m_vAllButtonData, feature, &FunModuleButtonData::id);
    return found != m_vAllButtonData.end() ? &*found : nullptr;
}

bool CAddFunModuleButton::GetFunModuleButtonIsOpen(int id, bool showTip)
{
    // These are refused without a tip, whatever showTip says, and before the table is asked.
    if (id == Feature::EnhancementShortcut || lacksItsOffer(id)) return false;
    FunModuleButtonData* feature = find(id);
    if (!feature)
    {
        reportMissing("feature", id);
        return false;
    }
    if (featureInfo(id).isActivity)
    {
        if (IsHasActiveButton(id)) return true;
        // For an activity with a value here, the state in World alone decides. One with 0 goes on
        // to the level and quest like an ordinary feature.
        if (feature->activities != 0) return false;
    }
    if (feature->isOpen) return true;

    if (const int reason = whatHoldsBack(*feature))
    {
        if (showTip) showBriefTip(text(reason));
        return false;
    }
    // The conditions are met but nobody has noticed yet. Update has to run before isOpen is set,
    // as it passes over open features and the announcement would be lost.
    if (!isQueued(id)) Update();
    feature->isOpen = true;
    return true;
}

void CAddFunModuleButton::SetFunModuleButtonIsOpen(int id, bool open)
{
    for (std::size_t index = 0; index < m_vAllButtonData.size(); ++index)
    {
        FunModuleButtonData& feature = m_vAllButtonData[index];
        logLine("m_vAllButtonData[%d].eButton=%d,bopen = %d", int(index), feature.id, open);
        if (feature.id != id) continue;
        feature.isOpen = open;
        return;
    }
}

int CAddFunModuleButton::GetFunModuleOpenLevel(int id)
{
    const FunModuleButtonData* feature = find(id);
    // An unknown feature counts as open from the first level.
    return feature ? feature->openLv : 1;
}

bool CAddFunModuleButton::IsHasActiveButton(int feature)
{
    return World::getInstance()->getActivityState(feature);
}

std::string CAddFunModuleButton::GetIconName(int feature)
{
    const char* icon = featureInfo(feature).icon;
    return icon ? std::string("systemMenu/") + icon : "";
}

bool CAddFunModuleButton::ReciveMsg(ConditionType_Enum event)
{
    // Answers whether these events started a round of announcements; entries that join a running
    // round give false.
    if (event == ConditionType_Enum::StrongerByLevel || event == ConditionType_Enum::TaskFinished)
        return Update();
    if (event != ConditionType_Enum::LevelChanged || m_levelChecked) return false;

    // Done once until ResetData. Features above the player's level are closed here, so that Update
    // finds them closed and can announce them when the level is reached.
    m_levelChecked = true;
    for (FunModuleButtonData& feature : m_vAllButtonData)
        if (feature.openLv > player().level) feature.isOpen = false;
    return Update();
}

bool CAddFunModuleButton::isQueued(int feature) const
{
    return std::ranges::count(m_queue, feature, &FunModuleButtonWaitOpenData::feature);
}

bool CAddFunModuleButton::Update()
{
    for (const FunModuleButtonData& feature : m_vAllButtonData)
    {
        // Passes over what is open, still held back or already waiting, so a feature stands in the
        // queue once at most.
        if (feature.isOpen || whatHoldsBack(feature) || isQueued(feature.id)) continue;
        const FeatureInfo::Announcement kind = GetPosType(feature.id);
        // The button that appears is the father's, if there is one: with father 12 the target is
        // 12, with 0 it is the feature itself. Silent features aren't queued and stay closed until
        // GetFunModuleButtonIsOpen is asked for them.
        if (kind != FeatureInfo::Silent)
            m_queue.push_back({feature.id, feature.father ? feature.father : feature.id, kind, feature.desc});
    }
    if (m_queue.empty() || m_announcing) return false;
    // Guards the timer: while it is set, new entries just join the queue that RunAction is already
    // working through.
    m_announcing = true;
    Scheduler::get().schedule({this, &CAddFunModuleButton::RunAction}, 0);
    return true;
}

void CAddFunModuleButton::RunAction()
{
    // The login reward goes first, and one announcement is shown at a time. Leaving here also
    // keeps the clean-up below from removing the entry on show.
    if (m_loginRewardWaits || m_shown) return;
    // An offer may have ended while it waited. The queue has to be checked for emptiness after
    // this, before front is used.
    std::erase_if(m_queue, [](const auto& entry) { return lacksItsOffer(entry.feature); });
    if (m_queue.empty()) return stopAnnouncing();
    if (isReadyFor(m_queue.front())) show(m_queue.front());
}

bool CAddFunModuleButton::isReadyFor(const FunModuleButtonWaitOpenData& entry) const
{
    if (!tutorial().isOnTop(GuideWindow::MainScreen) && !tutorial().isOnTop(GuideWindow::Announcement))
        return false;
    if (World::getInstance()->getScene()->getChildByTag(SceneTag::FeaturePanel)) return false;
    // The two menu steps may start a change and answer false; a later run finds the menu ready and
    // gets further. The hubs come last, so they aren't closed while something else still stands in
    // the way.
    if (entry.kind == FeatureInfo::Bottom && !bringMenuTo(BottomMenu::Unfolded)) return false;
    if (entry.kind == FeatureInfo::TopFolded && !bringMenuTo(BottomMenu::Folded)) return false;
    return closeActivityHubs();
}

void CAddFunModuleButton::show(const FunModuleButtonWaitOpenData& entry)
{
    auto* announcement = FeatureAnnouncement::create(
        GetIconName(entry.feature), entry.text, {this, &CAddFunModuleButton::onTapped});
    // Set before the announcement enters the scene, so RunAction doesn't create a second one.
    m_shown = announcement;
    whenLeaving(announcement, {this, &CAddFunModuleButton::onAnnouncementLeft});
    put(World::getInstance()->getScene(), announcement).tag(SceneTag::FeaturePanel);
    tutorial().AddUI(this, GuideWindow::Announcement);
}

void CAddFunModuleButton::onTapped()
{
    // Without a bottom menu the tap does nothing, and the announcement stays for another.
    if (!m_shown || !UIMediator::getInstance()->GetBottomMenu()) return;
    const Point destination = makeRoomForButton();
    // This asks for the feature itself, while the flight goes to the button of its target.
    askForStateOf(m_queue.front().feature);
    m_shown->flyTo(destination, {this, &CAddFunModuleButton::ActionEndCallBack});
}

// Answers where the button is; the screen's corner when there is none.
Point CAddFunModuleButton::makeRoomForButton() const
{
    const FunModuleButtonWaitOpenData& entry = m_queue.front();
    const FeatureInfo& target = featureInfo(entry.target);
    BottomMenu* menu = UIMediator::getInstance()->GetBottomMenu();
    TopMenuBar* bar = UIMediator::getInstance()->GetTopMenuBar();

    if (entry.kind == FeatureInfo::Bottom)
        return menu ? menu->ReadyToAddNewButton(target.bottomTag) : Point{};
    if (entry.kind != FeatureInfo::Head) return bar ? bar->ReadyToAddNewButton(target.topTag) : Point{};
    // Of the buttons at the head, just this one has a place to fly to, shifted by the screen's
    // offsets.
    if (entry.target != Feature::EnergyPurchase) return {};
    return {324 - getScreenOffsetX(), 554 + getScreenOffsetY()};
}

void CAddFunModuleButton::ActionEndCallBack()
{
    // A copy, because pop_front destroys the entry.
    const FunModuleButtonWaitOpenData entry = m_queue.front();
    const FeatureInfo& target = featureInfo(entry.target);
    BottomMenu* menu = UIMediator::getInstance()->GetBottomMenu();
    TopMenuBar* bar = UIMediator::getInstance()->GetTopMenuBar();
    if (entry.kind == FeatureInfo::Bottom)
    {
        if (menu) menu->ShowNewButtonByTag(target.bottomTag);
    }
    else if (entry.kind != FeatureInfo::Head)
    {
        if (bar) bar->ShowNewButtonByTag(target.topTag);
    }
    else if (entry.target == Feature::EnergyPurchase)
        notify(GuideNotice::EnergyButtonOpened);

    // The father opens along with the feature, since his button is the one that leads to it.
    SetFunModuleButtonIsOpen(entry.target, true);
    SetFunModuleButtonIsOpen(entry.feature, true);
    m_queue.pop_front();
    // m_shown is emptied before the removal, so onAnnouncementLeft does nothing. The announcement
    // window thus stays on the tutorial's list between two entries, which isReadyFor accepts, and
    // stopAnnouncing takes it off after the last.
    if (const auto shown = std::exchange(m_shown, nullptr)) shown->removeFromParent();
    if (m_queue.empty()) stopAnnouncing();
}

// A new scene or a reward may take the announcement's place before its end. Its entry is shown again then.
void CAddFunModuleButton::onAnnouncementLeft()
{
    if (std::exchange(m_shown, nullptr)) tutorial().RemoveUIByPoint(this);
}

void CAddFunModuleButton::stopAnnouncing()
{
    m_announcing = false;
    Scheduler::get().cancel(this, MethodKey(&CAddFunModuleButton::RunAction));
    tutorial().RemoveUIByPoint(this);
}

bool CAddFunModuleButton::CheckAndAutoOpenUIFunction()
{
    // The first call sets the flag and goes on; later ones answer false until ResetData.
    if (std::exchange(m_autoOpenChecked, true)) return false;
    m_loginRewardWaits = GetFunModuleButtonIsOpen(Feature::ContinuousLogin, false) &&
                         RewardHelper::getInstance()->isContinuousLoginHaveReward();
    // While the reward waits, RunAction holds back, so no announcement gets in before the login
    // window.
    if (m_loginRewardWaits) Scheduler::get().schedule({this, &CAddFunModuleButton::RunActionForOpenUI}, 0);
    return m_loginRewardWaits;
}

void CAddFunModuleButton::RunActionForOpenUI()
{
    if (!tutorial().isOnTop(GuideWindow::MainScreen) || !closeActivityHubs()) return;
    // Stops the timer before the window opens, so it opens once; the next line lets the
    // announcements go on.
    Scheduler::get().cancel(this, MethodKey(&CAddFunModuleButton::RunActionForOpenUI));
    m_loginRewardWaits = false;
    UIMediator::getInstance()->oneLoginMenu(nullptr);
}
