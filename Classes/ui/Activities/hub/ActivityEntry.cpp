#include "ui/Activities/hub/ActivityEntry.h"

#include "game/guide/Features.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Activities/daily/CSevenDaysGoods.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/RewardHelper.h"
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
OnlineRewardStatus onlineStatus()
{
    return OnlineRewardHelper::getInstance()->getOnlineRewardStatus();
}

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

constexpr ActivityEntry alwaysOpen(int id, const char* icon, void (*open)())
{
    return {.id = id, .icon = icon, .open = open, .hours = ActivityEntry::Always};
}

using Menus = UIMediator;
constexpr ActivityEntry Entries[] = {
    {Feature::RoomDungeons, "DiXiaCheng", press<&Menus::onUndergroundCityMenu>},
    {Feature::TrialLand, "ShengCunDaTiaoZhan", press<&Menus::onLiveChallengeMenu>},
    {Feature::Expedition, "YongChuangShenYuan", press<&Menus::onRushAbyssMenu>},
    {Feature::StarSummoning, "XingChenZhaoHuan", press<&Menus::onStarSummonMenu>,
     [] { return player().callStarUpdated; },
     [] { return !player().callStarUpdated || CallOfStar::hasStarsLeft(); },
     [] { tell(MessageId::StarSummoning); }},
    {Feature::Mining, "WaJinKuang", press<&Menus::onGoldMiningMenu>, canMine},
    {Feature::Arena, "JingJiChang", press<&Menus::onArenaMenu>,
     [] { return player().honour == AllBattleCoins; }},
    {Feature::WishTree, "XuYuanShu", press<&Menus::onWishTreeMenu>,
     [] { return World::getInstance()->getWishTreeCDsecond() == 0; }, CWishTree::IsShow,
     [] { tell(MessageId::WishTree); }},
    {Feature::Metallurgy, "LianJin", press<&Menus::onAlchemistMenu>, nullptr, CAlchemist::IsShow,
     [] { tell(MessageId::Alchemist); }},
    {Feature::SignIn, "QianDao", press<&Menus::onSignInMenu>,
     [] { return !RewardHelper::getInstance()->isTodayAlreadySignIn(); }},
    {Feature::ContinuousLogin, "DengLu", press<&Menus::oneLoginMenu>,
     [] { return RewardHelper::getInstance()->isContinuousLoginHaveReward(); }},
    {Feature::OnlineReward, "ZaiXianJiangLi", press<&Menus::onRewardMenu>,
     [] { return onlineStatus() == OnlineRewardStatus::Ready; },
     [] { return onlineStatus() != OnlineRewardStatus::Finished; }},
    {Feature::DailyTasks, "RiChangRenWu", press<&Menus::oneDailyTask>, [] { return player().dailyTaskTip; }},
    {Feature::Assistant, "XiaoZhuShou", press<&Menus::onHelperMenu>},
    {Feature::WorldBoss, "shiJieboss", press<&Menus::onWorldBossMenu>, [] { return true; }},
    {Feature::RewardCode, "JiangPinDuiHuan", press<&Menus::onExchangeRewardMenu>},
    {Feature::SevenDays, "QiTianJiangLi", press<&Menus::onSevenDaysMenu>, CSevenDaysGoods::IsShowEffect},
    {Feature::PeakDuel, "DianFengDuiJue", press<&Menus::onDianFengDuiJueMenu>},
    {Feature::TrialChampion, "YongShiShiLian", press<&Menus::onTrialChampionMenu>},
    {Feature::CruelTrial, "CanKuShiLian", press<&Menus::onCruelTrialMenu>},
    {Feature::TeamArena, "ZuDuiJingJi", press<&Menus::onManyPeopleArenaMenu>},
    {Feature::SecretRealm, "MiJingXunBao", press<&Menus::onFamHurtMenu>},
    {Feature::Chapters, "EMengZhiYuan", openChapters},
    {Feature::TreasureGallery, "BaiBaoXiang", press<&Menus::onGalleryMenu>},
    {Feature::Invitation, "Invite", press<&Menus::onInviteMenu>},
    {Feature::WesternJourney, "WesternJourney", press<&Menus::onWesternJourneyMenu>},
    alwaysOpen(Feature::OnHook, "GuaJi", press<&Menus::onHookMenu>),
    alwaysOpen(Feature::Settings, "SheZhi", press<&Menus::onSettingMenu>),
    alwaysOpen(Feature::Mail, "YouJian", press<&Menus::onMailMenu>),
    alwaysOpen(Feature::CustomerService, "CustomerService", press<&Menus::onCustomerServiceMenu>),
    alwaysOpen(Feature::GameGuide, "YouXiZhiYin", press<&Menus::onGuideMenu>),
    alwaysOpen(Feature::StarDungeon, "starCopy", press<&Menus::onStarCopyMenu>),
    alwaysOpen(Feature::JewelDungeon, "BaoshiFuben", press<&Menus::onJewelCopyMenu>),
    alwaysOpen(Feature::GoldDungeon, "goldCopy", press<&Menus::onGoldCopyMenu>),
    alwaysOpen(Feature::LectionDungeon, "JinwenFuben", press<&Menus::onLectionCopyMenu>),
    alwaysOpen(Feature::RuneDungeon, "FuwenFuben", press<&Menus::onRunExpCopyMenu>),
};
}

bool ActivityEntry::isCanShow() const
{
    return isFeatureOpen(id);
}

bool ActivityEntry::highLight() const
{
    return (hours == Always || World::getInstance()->getActivityState(id)) && (!openIf || openIf());
}

bool ActivityEntry::showSpcialEffect() const
{
    return glowsIf && isCanShow() && highLight() && glowsIf();
}

const ActivityEntry* getActivityItemInstance(int feature)
{
    const ActivityEntry* found = std::ranges::find(Entries, feature, &ActivityEntry::id);
    return found == std::end(Entries) ? nullptr : found;
}
