// What the entries of the activity hub open; guide pages and NPCs lead here too.

#include "net/Requests.h"
#include "ui/Activities/daily/ContinuousLogin.h"
#include "ui/Activities/daily/OnlineReward.h"
#include "ui/Activities/daily/SignIn.h"
#include "ui/Activities/luck/CGallery.h"
#include "ui/Activities/luck/CWishTree.h"
#include "ui/Activities/luck/CallOfStar.h"
#include "ui/Activities/small/ExchangeReward.h"
#include "ui/Army/events/MonsterInvadeUI.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Athletics/CruelTrial.h"
#include "ui/Athletics/TrialChampion.h"
#include "ui/Copy/activities/CFamHurt.h"
#include "ui/Copy/activities/CopyActivitiesPanel.h"
#include "ui/Copy/activities/DevilPanel.h"
#include "ui/Copy/maps/CopyChapter.h"
#include "ui/Copy/maps/CopyMapPanel.h"
#include "ui/Copy/rooms/RoomCopyPanel.h"
#include "ui/Expedition/ExpeditionPanel.h"
#include "ui/Metallurgy/CAlchemist.h"
#include "ui/Mining/NewMining.h"
#include "ui/Peak/CPeakVs.h"
#include "ui/Recharge/RechargeUI.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/TrialLand/TrialslandPanel.h"
#include "ui/WesternJourney/WesternJourneyControl.h"

namespace
{
// The arena, the team arena and the room dungeons share this tag. With `BehindTwin` each of them
// keeps the other two out, while an open feature panel hinders none of them.
constexpr Placement RoomWindow{Place::Origin, SceneTag::ArenaRoom};
constexpr int InvasionZ = 10;
}

// Has a tag of its own, so it gives way to another exchange window but not to a feature panel.
void UIMediator::onExchangeRewardMenu(UIGButton*)
{
    open({Opener::NoFeature, BehindTwin, {Place::Centred, SceneTag::ExchangeReward}}, [] {
        return ExchangeReward::create();
    });
}

// An opener that names just its feature takes the defaults of `Opener`: it gives way to an open
// feature panel, and a window that `make` answers goes to the lower left corner under the panel
// tag.
void UIMediator::onDianFengDuiJueMenu(UIGButton*)
{
    open({Feature::PeakDuel}, CPeakVs::OpenPeakUI);
}

void UIMediator::onTrialChampionMenu(UIGButton*)
{
    // Naming only the place leaves the tag at `FeaturePanel`. The window therefore counts as a
    // feature panel itself and holds back the next one that opens with `BehindPanel`.
    open({Feature::TrialChampion, BehindPanel, {Place::Centred}}, [] { return TrialChampion::create(); });
}

void UIMediator::onCruelTrialMenu(UIGButton*)
{
    open({Feature::CruelTrial, BehindPanel, {Place::Centred}}, [] { return CruelTrial::create(); });
}

void UIMediator::onTotalRechargeMenu(UIGButton*)
{
    open({Opener::NoFeature, BehindPanel, {Place::AsMade}}, [] { return RechargeUI::create(); });
}

void UIMediator::onRewardMenu(UIGButton*)
{
    open({Feature::OnlineReward, BehindPanel, {Place::Centred}}, [] { return OnlineReward::create(); });
}

void UIMediator::onSignInMenu(UIGButton*)
{
    open({Feature::SignIn}, ShowSignInHelper);
}

void UIMediator::oneLoginMenu(UIGButton*)
{
    open({Feature::ContinuousLogin}, ShowContinousLogin);
}

// The flag is taken back only when a window has really opened, so a refused press keeps the trip
// for the next try and the notice goes out once for each trip. `onMallMenu` does the same for the
// other direction.
void UIMediator::onArenaMenu(UIGButton*)
{
    logLine("-----JingJiChang------");
    const Node* arena =
        open({Feature::Arena, BehindTwin, RoomWindow}, [] { return AthleticsPanel::create(true); });
    if (!arena || !m_bArenaShopTrip) return;
    m_bArenaShopTrip = false;
    notify(ShellNotice::ArenaOpenedFromMall);
}

// Opens the same class as `onArenaMenu` in another mode, under the same tag, so the two can't be
// open together.
void UIMediator::onManyPeopleArenaMenu(UIGButton*)
{
    open({Feature::TeamArena, BehindTwin, RoomWindow}, [] {
        return AthleticsPanel::create(true, AthleticsPanel::ManyPeople);
    });
}

void UIMediator::onLiveChallengeMenu(UIGButton*)
{
    open({Feature::TrialLand}, TrialslandPanel::create);
}

void UIMediator::onRushAbyssMenu(UIGButton*)
{
    open({Feature::Expedition}, ExpeditionPanel::create);
}

void UIMediator::onUndergroundCityMenu(UIGButton*)
{
    open({Feature::RoomDungeons, BehindTwin, RoomWindow}, [] { return RoomCopyPanel::create(true); });
}

void UIMediator::onWishTreeMenu(UIGButton*)
{
    open({Feature::WishTree}, ShowWishTreeAuto);
}

void UIMediator::onAlchemistMenu(UIGButton*)
{
    open({Feature::Metallurgy}, ShowAlchemistHelper);
}

void UIMediator::onGoldMiningMenu(UIGButton*)
{
    // The braces make the lambda answer nothing, so `open` doesn't place the window. That is why
    // the panel tag is handed on here.
    open({Feature::Mining}, [] { ShowNewMining(-1, 0, SceneTag::FeaturePanel); });
}

void UIMediator::onStarSummonMenu(UIGButton*)
{
    open({Feature::StarSummoning, BehindPanel, {Place::Centred}}, [] { return CallOfStar::create(); });
}

void UIMediator::onWorldBossMenu(UIGButton*)
{
    // Opens no window, but asks the server once the lock and the panel check have let it through.
    open({Feature::WorldBoss}, [] { ask(MessageId::WorldBoss); });
}

// Asked for without a button, it takes the place of an open panel.
void UIMediator::onChapterCopyMenu(UIGButton* button)
{
    // The panel is closed inside the lambda, which runs after `isAllowed`. A locked feature thus
    // leaves the open panel where it is. With a button the check has already made sure that there
    // is no panel to close.
    open({Feature::Chapters, button ? BehindPanel : Never}, [] {
        closeFeaturePanel();
        return CopyChapter::create();
    });
}

void UIMediator::onGalleryMenu(UIGButton*)
{
    // With `Never` only the feature's lock counts: neither a room nor a fight nor an open panel
    // keeps it back.
    open({Feature::TreasureGallery, Never}, ShowCGalleryAuto);
}

void UIMediator::onFamHurtMenu(UIGButton*)
{
    // The lambda drops whatever the call may answer, so `open` has nothing to place.
    open({Feature::SecretRealm, Never}, [] { ShowCFamHurtAuto(); });
}

void UIMediator::onDevilMenu(UIGButton*)
{
    // Without a feature and without obstacles `isAllowed` has nothing to refuse. Without a tag the
    // window doesn't count as a feature panel either, so it doesn't hold back those that open with
    // `BehindPanel`.
    open({Opener::NoFeature, Never, {Place::Origin, Node::NoTag}}, DevilPanel::create);
}

void UIMediator::onGoldCopyMenu(UIGButton*)
{
    // This entry and the four after it go to the same function and differ in their lock and in the
    // kind they pass. Nothing is answered to `open`, so its placement is not used.
    open({Feature::GoldDungeon, Never}, [] {
        CopyActivitiesPanel::showCopyActivityUI(CopyActivitiesPanel::Gold);
    });
}

void UIMediator::onStarCopyMenu(UIGButton*)
{
    open({Feature::StarDungeon, Never}, [] {
        CopyActivitiesPanel::showCopyActivityUI(CopyActivitiesPanel::Star);
    });
}

void UIMediator::onJewelCopyMenu(UIGButton*)
{
    open({Feature::JewelDungeon, Never}, [] {
        CopyActivitiesPanel::showCopyActivityUI(CopyActivitiesPanel::Jewel);
    });
}

void UIMediator::onLectionCopyMenu(UIGButton*)
{
    open({Feature::LectionDungeon, Never}, [] {
        CopyActivitiesPanel::showCopyActivityUI(CopyActivitiesPanel::Lection);
    });
}

void UIMediator::onRunExpCopyMenu(UIGButton*)
{
    open({Feature::RuneDungeon, Never}, [] {
        CopyActivitiesPanel::showCopyActivityUI(CopyActivitiesPanel::RunExp);
    });
}

void UIMediator::onCopyMapPanelMenu(UIGButton*)
{
    // Has no lock, but the default obstacle still holds: it stays away while a feature panel is
    // open.
    open({Opener::NoFeature}, [] { return CopyMapPanel::create(false); });
}

void UIMediator::onWesternJourneyMenu(UIGButton*)
{
    open({Feature::WesternJourney}, WesternJourneyControl::create);
}

// Goes straight to `placeWindow`, so neither a lock nor an obstacle is tested. `InvasionZ` puts it
// above the windows that stand at the default of 0, and having no tag it doesn't count as a
// feature panel.
void UIMediator::armyMonsterInvateUI(bool confirmCost, int touchPriority)
{
    placeWindow(MonsterInvadeUI::create(confirmCost), {Place::Centred, Node::NoTag, InvasionZ});
}
