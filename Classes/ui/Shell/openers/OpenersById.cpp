// Opens a feature by its id, for pages that tell the player where to go.

#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/Energy/VipBuyEnery.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/Shell/openers/Opener.h"

namespace
{
constexpr int RerollingShortcut = 5;   // as the advice calls it

// These ids have nothing to do with the feature ids in `Ways`. They count up from 101, so
// `PeakDuel` is 104; a name put in between would move those after it.
enum WindowId
{
    FirstRanking = 101,
    SecondRanking,
    ArmyRanking,
    PeakDuel,
};

// The craft is a template argument because `Way::open` is a plain function pointer without
// parameters, which can't carry a value along.
template <BlacksmithShopTag Craft>
void openBlacksmith()
{
    ShowBlacksmith(Craft);
}

// Pairs each feature id with the function that opens it. The table itself tests nothing: locks and
// obstacles are left to the functions it leads to. Two ids may share a way, as `Rerolling` and
// `RerollingShortcut` do, but an id listed twice would only reach its first row, since the search
// stops there.
constexpr struct Way
{
    int feature;
    // Takes nothing and answers nothing, so whoever calls it doesn't learn whether a window has
    // opened.
    void (*open)();
} Ways[] = {
    {Feature::Enhancement, openBlacksmith<BlacksmithShopTag::Enhancement>},
    {Feature::Rerolling, openBlacksmith<BlacksmithShopTag::Reroll>},
    {RerollingShortcut, openBlacksmith<BlacksmithShopTag::Reroll>},
    {Feature::JewelSynthesis, openBlacksmith<BlacksmithShopTag::Synthesis>},
    {Feature::Inlaying, openBlacksmith<BlacksmithShopTag::Inlay>},
    {Feature::EnergyPurchase, showEnergyPurchase},
    {Feature::Character, press<&UIMediator::onCharacterMenu>},
    {Feature::Skills, press<&UIMediator::onSkillMenu>},
    {Feature::StarSigns, press<&UIMediator::onConstellationMenu>},
    {Feature::Runes, press<&UIMediator::onRunesMenu>},
    {Feature::OnHook, press<&UIMediator::onHookMenu>},
    {Feature::Army, press<&UIMediator::onArmyMenu>},
    {Feature::RoomDungeons, press<&UIMediator::onUndergroundCityMenu>},
    {Feature::TrialLand, press<&UIMediator::onLiveChallengeMenu>},
    {Feature::StarSummoning, press<&UIMediator::onStarSummonMenu>},
    {Feature::Mining, press<&UIMediator::onGoldMiningMenu>},
    {Feature::Arena, press<&UIMediator::onArenaMenu>},
    {Feature::WishTree, press<&UIMediator::onWishTreeMenu>},
    {Feature::Metallurgy, press<&UIMediator::onAlchemistMenu>},
    {Feature::SignIn, press<&UIMediator::onSignInMenu>},
    {Feature::ContinuousLogin, press<&UIMediator::oneLoginMenu>},
    {Feature::OnlineReward, press<&UIMediator::onRewardMenu>},
    {Feature::DailyTasks, press<&UIMediator::oneDailyTask>},
    {Feature::SpecialActivities, press<&UIMediator::onSpecialActivityMenu>},
    {Feature::Mall, press<&UIMediator::onMallMenu>},
    {Feature::Assistant, press<&UIMediator::onHelperMenu>},
    {Feature::Culture, press<&UIMediator::onCultureMenu>},
    {Feature::WorldBoss, press<&UIMediator::onWorldBossMenu>},
    {Feature::Blacksmith, press<&UIMediator::onBlacksmithMenu>},
    {Feature::EnhancementShortcut, press<&UIMediator::onBlacksmithMenu>},
    {Feature::Welfare, press<&UIMediator::onBoonMenu>},
    {Feature::Friends, press<&UIMediator::onSocialMenu>},
    {Feature::Settings, press<&UIMediator::onSettingMenu>},
    {Feature::Mail, press<&UIMediator::onMailMenu>},
    {Feature::Rankings, press<&UIMediator::onRankMenu>},
    {Feature::WorldMap, press<&UIMediator::onMiniMapMenu>},
    {Feature::Quests, press<&UIMediator::onTaskMenu>},
    {Feature::Auction, press<&UIMediator::onAuctionMenu>},
    {Feature::FirstRecharge, press<&UIMediator::onFirstChargeMenu>},
    {Feature::TotalRecharge, press<&UIMediator::onTotalRechargeMenu>},
    {Feature::Inscriptions, press<&UIMediator::onMingWen>},
    {Feature::SecretShop, press<&UIMediator::onSecretShopMenu>},
    {Feature::SaleGifts, press<&UIMediator::onSaleGiftShopMenu>},
    {Feature::TeamArena, press<&UIMediator::onManyPeopleArenaMenu>},
    {Feature::SecretRealm, press<&UIMediator::onFamHurtMenu>},
    {Feature::Chapters, press<&UIMediator::onChapterCopyMenu>},
    {Feature::TreasureGallery, press<&UIMediator::onGalleryMenu>},
    {Feature::Costumes, press<&UIMediator::onFasionDress>},
    {Feature::CustomerService, press<&UIMediator::onCustomerServiceMenu>},
    {Feature::GameGuide, press<&UIMediator::onGuideMenu>},
    {Feature::CumulativeRecharge, press<&UIMediator::onLeiJiChongZhiMenu>},
    {Feature::DailyFirstRecharge, press<&UIMediator::onDailyFirstChargeMenu>},
    {Feature::Territory, press<&UIMediator::onPersonalTerritoryMenu>},
};
}

// Searches the rows from the top by their `feature`. An id without a row does nothing and gives no
// message.
void UIMediator::onIntoMenu(int feature)
{
    const Way* way = std::ranges::find(Ways, feature, &Way::feature);
    // For an unknown id the search ends one past the last row, which must not be read.
    if (way != std::end(Ways)) way->open();
}

// Takes a `WindowId`, not a feature id. The answer tells whether the id is known, not whether a
// window came up: 101 gives true even when the rankings are locked or the player is in a room.
bool UIMediator::openUIWithId(int id)
{
    switch (id)
    {
    case FirstRanking:
        // The three ranking ids end in the same window and differ only in the target. A target
        // beyond the billboards would show the level ranking there.
        onOpenRankUIWithTargetType(RankingTarget::First);
        break;
    case SecondRanking:
        onOpenRankUIWithTargetType(RankingTarget::Second);
        break;
    case ArmyRanking:
        onOpenRankUIWithTargetType(RankingTarget::FirstOfArmies);
        break;
    case PeakDuel:
        // Null will do, since this handler doesn't use its button.
        onDianFengDuiJueMenu(nullptr);
        break;
    default:
        // Nothing has been opened or sent for such an id, so the caller is free to try it
        // elsewhere.
        return false;
    }
    return true;
}
