/*
 * Holds a constant table of the features that the hub knows and works out the state of each on
 * request. The states build on one another: a card can be shown once its feature is unlocked, it
 * is open when its hours and its extra test agree, and it glows when both hold and its glow test
 * passes. Nothing is cached, since the tests read the player, the world and the helpers at each
 * call. The lookups hand out pointers into the table, which lasts as long as the program, so
 * callers may keep them.
 */
#include "ui/Activities/hub/ActivityEntry.h"

#include "game/guide/Features.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Activities/daily/CSevenDaysGoods.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Activities/hub/DailyActivityPanel.h"
#include "ui/Activities/luck/CWishTree.h"
#include "ui/Activities/luck/CallOfStar.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Metallurgy/CAlchemist.h"
#include "ui/Mining/MyMine.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/Shell/openers/Opener.h"

namespace
{
// Both tests of the online reward go by this: Ready makes it glow, Finished closes it, and under
// another status it is open without a glow.
OnlineRewardStatus onlineStatus()
{
    return OnlineRewardHelper::getInstance()->getOnlineRewardStatus();
}

// Both conditions are needed for a glow: minesLeft 2 with miningTime 0 passes, minesLeft 2 with
// miningTime 30 doesn't.
bool canMine()
{
    const MyMine* mine = World::getInstance()->GetMyMine();
    return mine->minesLeft > 0 && mine->miningTime <= 0;
}

// Called without a button, the chapters' opener closes an open panel, which a tap on a card mustn't do.
void openChapters()
{
    if (!isWindowOpen(SceneTag::FeaturePanel)) UIMediator::getInstance()->onChapterCopyMenu(nullptr);
}

// Naming the fields lets this skip the tests, which stay null. The plain rows of the table are
// filled by position instead, so Metallurgy must write nullptr for glowsIf to get its IsShow into
// openIf.
constexpr ActivityEntry alwaysOpen(int id, UI_Enum page, const char* icon, void (*open)())
{
    return {.id = id, .page = page, .icon = icon, .open = open, .hours = ActivityEntry::Always};
}

constexpr UI_Enum Activities = GuideWindow::ActivityTab, Rewards = GuideWindow::RewardTab,
                  System = DailyActivityPanel::SystemTab;
// entriesOf leaves these out for the three pages above, while getActivityItemInstance finds them
// by id like the others.
constexpr UI_Enum NoPage{};   // no card, but others ask for its state

using Menus = UIMediator;
// The cards of a page lie in this order, the open ones first.
constexpr ActivityEntry Entries[] = {
    {Feature::Chapters, Activities, "EMengZhiYuan", openChapters},
    {Feature::SecretRealm, Activities, "MiJingXunBao", press<&Menus::onFamHurtMenu>},
    {Feature::RoomDungeons, Activities, "DiXiaCheng", press<&Menus::onUndergroundCityMenu>},
    {Feature::TrialLand, Activities, "ShengCunDaTiaoZhan", press<&Menus::onLiveChallengeMenu>},
    {Feature::Arena, Activities, "JingJiChang", press<&Menus::onArenaMenu>,
     [] { return player().honour == AllBattleCoins; }},
    {Feature::PeakDuel, Activities, "DianFengDuiJue", press<&Menus::onDianFengDuiJueMenu>},
    {Feature::WorldBoss, Activities, "shiJieboss", press<&Menus::onWorldBossMenu>, [] { return true; }},
    {Feature::TeamArena, Activities, "ZuDuiJingJi", press<&Menus::onManyPeopleArenaMenu>},
    {Feature::WesternJourney, Activities, "WesternJourney", press<&Menus::onWesternJourneyMenu>},
    {Feature::DailyTasks, Rewards, "RiChangRenWu", press<&Menus::oneDailyTask>,
     [] { return player().dailyTaskTip; }},
    {Feature::Assistant, Rewards, "XiaoZhuShou", press<&Menus::onHelperMenu>},
    {Feature::TreasureGallery, Rewards, "BaiBaoXiang", press<&Menus::onGalleryMenu>},
    {Feature::Metallurgy, Rewards, "LianJin", press<&Menus::onAlchemistMenu>, nullptr, CAlchemist::IsShow,
     [] { tell(MessageId::Alchemist); }},
    {Feature::Mining, Rewards, "WaJinKuang", press<&Menus::onGoldMiningMenu>, canMine},
    {Feature::StarSummoning, Rewards, "XingChenZhaoHuan", press<&Menus::onStarSummonMenu>,
     [] { return player().callStarUpdated; },
     [] { return !player().callStarUpdated || CallOfStar::hasStarsLeft(); },
     [] { tell(MessageId::StarSummoning); }},
    {Feature::WishTree, Rewards, "XuYuanShu", press<&Menus::onWishTreeMenu>,
     [] { return World::getInstance()->getWishTreeCDsecond() == 0; }, CWishTree::IsShow,
     [] { tell(MessageId::WishTree); }},
    {Feature::SignIn, Rewards, "QianDao", press<&Menus::onSignInMenu>,
     [] { return !RewardHelper::getInstance()->isTodayAlreadySignIn(); }},
    alwaysOpen(Feature::GoldDungeon, Rewards, "goldCopy", press<&Menus::onGoldCopyMenu>),
    alwaysOpen(Feature::StarDungeon, Rewards, "starCopy", press<&Menus::onStarCopyMenu>),
    alwaysOpen(Feature::JewelDungeon, Rewards, "BaoshiFuben", press<&Menus::onJewelCopyMenu>),
    alwaysOpen(Feature::LectionDungeon, Rewards, "JinwenFuben", press<&Menus::onLectionCopyMenu>),
    {Feature::RewardCode, Rewards, "JiangPinDuiHuan", press<&Menus::onExchangeRewardMenu>},
    {Feature::SevenDays, Rewards, "QiTianJiangLi", press<&Menus::onSevenDaysMenu>,
     CSevenDaysGoods::IsShowEffect},
    alwaysOpen(Feature::Settings, System, "SheZhi", press<&Menus::onSettingMenu>),
    alwaysOpen(Feature::Mail, System, "YouJian", press<&Menus::onMailMenu>),
    alwaysOpen(Feature::GameGuide, System, "YouXiZhiYin", press<&Menus::onGuideMenu>),
    alwaysOpen(Feature::CustomerService, System, "CustomerService", press<&Menus::onCustomerServiceMenu>),
    {Feature::Expedition, NoPage, "YongChuangShenYuan", press<&Menus::onRushAbyssMenu>},
    {Feature::ContinuousLogin, NoPage, "DengLu", press<&Menus::oneLoginMenu>,
     [] { return RewardHelper::getInstance()->isContinuousLoginHaveReward(); }},
    {Feature::OnlineReward, NoPage, "ZaiXianJiangLi", press<&Menus::onRewardMenu>,
     [] { return onlineStatus() == OnlineRewardStatus::Ready; },
     [] { return onlineStatus() != OnlineRewardStatus::Finished; }},
    {Feature::TrialChampion, NoPage, "YongShiShiLian", press<&Menus::onTrialChampionMenu>},
    {Feature::CruelTrial, NoPage, "CanKuShiLian", press<&Menus::onCruelTrialMenu>},
    {Feature::Invitation, NoPage, "Invite", press<&Menus::onInviteMenu>},
    alwaysOpen(Feature::OnHook, NoPage, "GuaJi", press<&Menus::onHookMenu>),
    alwaysOpen(Feature::RuneDungeon, NoPage, "FuwenFuben", press<&Menus::onRunExpCopyMenu>),
};
}

bool ActivityEntry::isCanShow() const
{
    // This is about the feature being unlocked, not about its hours, so a card that can be shown
    // may still be grey.
    return isFeatureOpen(id);
}

bool ActivityEntry::highLight() const
{
    // With Always the server's state isn't looked up at all, and a null openIf counts as passed.
    return (hours == Always || World::getInstance()->getActivityState(id)) && (!openIf || openIf());
}

bool ActivityEntry::showSpcialEffect() const
{
    // The order matters: a null glowsIf ends the test before it could be called, and the feature's
    // own test is asked last, only when it is unlocked and open.
    return glowsIf && isCanShow() && highLight() && glowsIf();
}

const ActivityEntry* getActivityItemInstance(int feature)
{
    const ActivityEntry* found = std::ranges::find(Entries, feature, &ActivityEntry::id);
    // A failed search gives the end of the array, which is no entry, so it is turned into null for
    // the callers.
    return found == std::end(Entries) ? nullptr : found;
}

std::vector<const ActivityEntry*> entriesOf(UI_Enum page)
{
    std::vector<const ActivityEntry*> entries;
    // The loop variable has to be a reference: the address of a copy would be dead as soon as the
    // loop moves on.
    for (const ActivityEntry& entry : Entries)
        if (entry.page == page) entries.push_back(&entry);
    return entries;
}
