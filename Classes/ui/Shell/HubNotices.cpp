// The small things that the hub is told.

#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/PlayerTask.h"
#include "game/tables/RechargeTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "net/common/ReadNetData.h"
#include "ui/Mall/Mall.h"
#include "ui/Recharge/SaleGiftBag.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/menus/TopMenuBar.h"
#include "ui/Shell/notes/GameTip.h"
#include "ui/Shell/notes/UpdateNotes.h"
#include "ui/Shell/openers/Opener.h"

namespace
{
// A new hero is spared the server's pop-ups.
bool isBeginner()
{
    return player().level == 1;
}

std::string textIn(const CReadNetData& packet)
{
    std::string text;
    packet.read(text);
    return text;
}

_RechargeInfo& offerOf(bool daily)
{
    return daily ? player().dailyFirstRecharge : player().firstRecharge;
}

// False for the other body of the first recharge's message, which begins with a double and is not about the
// offer.
bool readOffer(bool daily, const CReadNetData& packet)
{
    int ready = 0;
    // The first field is read alone as a probe, before anything is changed: if it is no int, the
    // stored offer stays as it was. The full read below begins with the same field again.
    if (!packet.read(ready)) return false;

    RechargeFirst offer;
    std::string title, keyword, rewards;
    // The daily message has no number between the flag and the title, so offer.number keeps its
    // initial value there.
    if (daily)
        packet.read(ready, title, keyword, rewards);
    else
        packet.read(ready, offer.number, title, keyword, rewards);
    parseStrWithSizeVector(title, offer.title);
    parseStrWithSizeVector(keyword, offer.keyword);
    // The rewards are filed under the player's own occupation alone.
    parseStrToEquipVector(rewards, offer.stuff.rewards[player().occupation]);

    offerOf(daily) = {.isOpen = true, .isReady = ready != 0};
    *(daily ? getRechargeDailyFirstData() : getRechargeFirstData()) = std::move(offer);
    return true;
}

void lightOffer(const _RechargeInfo& offer, const Node* button, Node* glow)
{
    // Without a button in the bar there is no notice either. A missing glow, though, doesn't hold
    // the notice back.
    if (!offer.isReady || !button) return;
    if (glow) glow->setVisible(true);
    notify(ShellNotice::RechargeRewardReady);
}
}

void UIMediator::onNewMail(int unread)
{
    // Without the bottom menu the count is dropped, as nothing here stores it.
    if (!m_pBottomMenu) return;
    if (unread)
        m_pBottomMenu->showMailReminder();
    else
        m_pBottomMenu->closeMailReminder();
}

void UIMediator::ontipPanel(const CReadNetData& packet)
{
    if (isBeginner()) return;
    placeWindow(
        GameTip::create(decodeEscapes(textIn(packet))), {Place::Centred, Node::NoTag, SceneZ::ServerTip});
}

void UIMediator::__newVersion(const CReadNetData& packet)
{
    if (isBeginner()) return;
    placeWindow(UpdateNotes::create(textIn(packet)), {Place::Centred, Node::NoTag, SceneZ::UpdateNotes});
}

void UIMediator::__updateDailyTaskState(const CReadNetData& packet)
{
    int task = 0, state = 0;
    packet.read(task, state);
    // Any state but Ready puts the tip out. The task's number is read only to get to the state
    // behind it.
    player().dailyTaskTip = state == TaskStatus::Ready;
    notify(ShellNotice::DailyTaskMark);
}

void UIMediator::getSaleGift(const CReadNetData& packet)
{
    // Passes over a packet that wasn't requested. The flag is cleared only once the window may
    // open, so if it is refused now, a later packet can still open it.
    if (!m_bSaleGiftRequested) return;
    // The mall takes the packet in before the gift window is made, and also when that window may
    // not open.
    if (Mall* mall = World::getInstance()->getMall()) mall->getMallMap1(packet);
    if (!Opener{Opener::NoFeature, InRoom | BehindPanel | InFight}.isAllowed()) return;

    m_bSaleGiftRequested = false;
    placeWindow(SaleGiftBag::create(), {Place::AsMade});
    // Clears the tip and tells of it in one step, so the notice goes out only if the tip was set.
    if (std::exchange(player().saleBoxTip, false)) notify(ShellNotice::SaleGiftMark);
}

void UIMediator::firstRechargInfo(int message, const CReadNetData& packet)
{
    // Every message but FirstRecharge counts as the daily offer.
    if (!readOffer(message != MessageId::FirstRecharge, packet)) return;
    tutorial().GetFunModulePoint()->Update();   // which passes over an offer until it has come
    const TopMenuBar* bar = m_pTopMenuBar.get();
    if (!bar) return;
    // Both offers are gone through, whichever message came, so one that was stored earlier and is
    // ready gets its light as well.
    lightOffer(player().firstRecharge, bar->getButton(TopTag::FirstRecharge), bar->getFirstRechargeEffect());
    lightOffer(
        player().dailyFirstRecharge, bar->getButton(TopTag::DailyFirstRecharge),
        bar->getDailyFirstRechargeEffect());
}

// The reward may have been taken in any window that offers it.
void UIMediator::onFirstRechargeTaken(int message)
{
    // Closed before the bar is updated, so that the update finds the new state. isReady is left as
    // it is.
    offerOf(message != MessageId::FirstRechargeReward).isOpen = false;
    TopMenuBar::updateTopMenuBar();
}
