/*
 * Holds a fixed table of the features the client knows, and the lookup by id. featureInfo searches
 * the rows from the top and returns a reference into the table, or to Unknown, so callers get a
 * valid object for whatever id they pass. Everything is constexpr, so nothing has to be loaded
 * first and nothing changes during play; a new feature is a new row.
 */
#pragma once

#include "game/guide/Features.h"
#include "ui/Shell/menus/MenuTags.h"

#include <algorithm>

// What the client itself knows of a feature. When it opens and what it is called is data.
struct FeatureInfo
{
    enum Announcement   // where its icon flies when it opens
    {
        // The first value and the default, so Unknown has it too. Each row without an icon is
        // Silent, but a Silent row may have an icon, as WesternJourney does.
        Silent,
        Bottom,
        Top,
        TopFolded,   // only while the bottom menu is folded
        Head,
    };

    int id = 0;
    // Null where there is no picture. Test it before making a std::string of it, since building
    // one from a null pointer is undefined behaviour.
    const char* icon = nullptr;
    Announcement announcement = Silent;
    bool isActivity = false;   // the server's list of running activities has a say
    // 0 means no button of its own in the bottom bar. This member comes before topTag, so a row
    // with only a top button has to write the 0.
    int bottomTag = 0;         // of its own button in one of the bars
    // 0 means no button of its own in the top bar. No row in the table sets both tags.
    int topTag = 0;
};

namespace FeatureTable
{
using enum FeatureInfo::Announcement;
// Names for the isActivity column, so that a row doesn't end in a bare true or false.
constexpr bool Activity = true, Always = false;

// Rows are filled by position: id, icon, announcement, isActivity, bottomTag, topTag. Members left
// out keep their defaults: Bag stops after four values and has no tag, while Mall writes 0 to skip
// the bottom tag and reach the top one. A new member of FeatureInfo therefore belongs at the end,
// or the values in these rows shift. Icons needn't be unique: Character and CharacterStrength
// share one.
constexpr FeatureInfo Features[] = {
    {Feature::Character, "JueSe.png", Bottom, Always, BottomTag::Character},
    {Feature::Bag, "BeiBao.png", Bottom, Always},
    {Feature::Skills, "JiNeng.png", Bottom, Always, BottomTag::Skills},
    {Feature::Enhancement, "QiangHua.png", Bottom, Always},
    {Feature::Inlaying, "XiangQian.png", Bottom, Always},
    {Feature::JewelSynthesis, "HeCheng.png", Bottom, Always},
    {Feature::Rerolling, "XiLian.png", Bottom, Always},
    {Feature::Inheritance, "JiCheng.png", Bottom, Always},
    {Feature::Decomposition, "FenJie.png", Bottom, Always},
    {Feature::StarSigns, "XingZuo.png", Bottom, Always, BottomTag::StarSigns},
    {Feature::Runes, "FuWen.png", Bottom, Always, BottomTag::Runes},
    {Feature::OnHook, "GuaJi.png", Bottom, Always, BottomTag::OnHook},
    {Feature::Army, "JunTuan.png", Bottom, Always, BottomTag::Army},
    {Feature::RoomDungeons, "DiXiaCheng.png", Top, Activity},
    {Feature::TrialLand, "ShengCunDaTiaoZhan.png", Top, Activity},
    {Feature::Expedition, "YongChuangShenYuan.png", Top, Activity},
    {Feature::StarSummoning, "XingChenZhaoHuan.png", Top, Activity},
    {Feature::Mining, "WaJinKuang.png", Top, Activity},
    {Feature::Arena, "JingJiChang.png", Top, Activity},
    {Feature::WishTree, "XuYuanShu.png", Top, Activity},
    {Feature::Metallurgy, "LianJin.png", Top, Activity},
    {Feature::SignIn, "QianDao.png", Top, Activity},
    {Feature::ContinuousLogin, "DengLu.png", Top, Activity},
    {Feature::OnlineReward, "ZaiXianJiangLi.png", Top, Activity},
    {Feature::DailyTasks, "RiChangRenWu.png", TopFolded, Always, 0, TopTag::DailyTasks},
    {Feature::SpecialActivities, "JingCaiHuoDong.png", Top, Always, 0, TopTag::SpecialActivities},
    {Feature::Mall, "ShangCheng.png", Top, Always, 0, TopTag::Mall},
    {Feature::EnergyPurchase, "HuoLi.png", Head, Always},
    {Feature::Assistant, "XiaoZhuShou.png", TopFolded, Always, 0, TopTag::Assistant},
    {Feature::Culture, "PeiYang.png", Bottom, Always},
    {Feature::WorldBoss, "shiJieboss.png", Top, Activity},
    {Feature::Blacksmith, "TieJiang.png", Bottom, Always, BottomTag::Blacksmith},
    {Feature::BattleHall, "ZhanDouDaTing.png", Top, Always, 0, TopTag::BattleHall},
    {Feature::Welfare, "FuLi.png", Top, Always, 0, TopTag::Welfare},
    {Feature::Friends, "HaoYou.png", Bottom, Always, BottomTag::Friends},
    {Feature::Settings, "SheZhi.png", Bottom, Always, BottomTag::Settings},
    {Feature::Mail, "YouJian.png", Bottom, Always, BottomTag::Mail},
    {Feature::Rankings, "PaiHangBang.png", Bottom, Always, BottomTag::Rankings},
    {Feature::WorldMap, "MapMenu_BG.png", Bottom, Always, BottomTag::WorldMap},
    {Feature::Talismans, "ChongWu.png", Bottom, Always, BottomTag::Talismans},
    {Feature::Quests, "RenWu.png", Bottom, Always, BottomTag::Quests},
    {Feature::Auction, "PaiMaiHang.png", Bottom, Always, BottomTag::Auction},
    {Feature::RewardCode, nullptr, Silent, Activity},
    {Feature::FirstRecharge, "FirstCharge.png", Top, Activity, 0, TopTag::FirstRecharge},
    {Feature::SevenDays, "QiTianJiangLi.png", Top, Always},
    {Feature::PeakDuel, "DianFengDuiJue.png", Top, Activity},
    {Feature::TrialChampion, "YongShiShiLian.png", Top, Activity},
    {Feature::CruelTrial, "CanKuShiLian.png", Top, Activity},
    {Feature::Inscriptions, "MingWen.png", Bottom, Always, BottomTag::Inscriptions},
    {Feature::CharacterStrength, "JueSe.png", Bottom, Always},
    {Feature::SecretShop, "ShenMiShangDian.png", TopFolded, Always, 0, TopTag::SecretShop},
    {Feature::GemConversion, "ZhuanHuan.png", Bottom, Always},
    {Feature::SaleGifts, "YouHuiLiBao.png", TopFolded, Always, 0, TopTag::SaleGifts},
    {Feature::TeamArena, "ZuDuiJingJi.png", Top, Activity},
    {Feature::SecretRealm, "MiJingXunBao.png", Top, Activity},
    {Feature::Chapters, "EMengZhiYuan.png", Top, Activity},
    {Feature::TreasureGallery, "BaiBaoXiang.png", Top, Activity},
    {Feature::Costumes, "shizhuang.png", Bottom, Always},
    {Feature::CustomerService, "CustomerService.png", Bottom, Activity, BottomTag::CustomerService},
    {Feature::GameGuide, "YouXiZhiYin.png", Bottom, Always, BottomTag::GameGuide},
    {Feature::CumulativeRecharge, nullptr, Silent, Activity, 0, TopTag::CumulativeRecharge},
    {Feature::DailyFirstRecharge, "DailyFirstCharge.png", Top, Activity, 0, TopTag::DailyFirstRecharge},
    {Feature::EnhancementShortcut, "QiangHua.png", Bottom, Always, BottomTag::Enhancement},
    {Feature::StarDungeon, nullptr, Silent, Always},
    {Feature::JewelDungeon, nullptr, Silent, Always},
    {Feature::GoldDungeon, nullptr, Silent, Always},
    {Feature::LectionDungeon, nullptr, Silent, Always},
    {Feature::WesternJourney, "WesternJourney.png", Silent, Always},
    {Feature::Territory, "PersonalTerritory.png", Bottom, Always, BottomTag::Territory},
    {Feature::RuneDungeon, nullptr, Silent, Always},
};
// Has the defaults throughout: id 0, null icon, Silent, no activity and no tags. It is a constant
// of the namespace and not a local of featureInfo, because a reference to it is returned.
constexpr FeatureInfo Unknown;
}

// Returns the array by reference, which keeps its length in the type; std::end and the search in
// featureInfo need that.
constexpr const auto& allFeatures()
{
    return FeatureTable::Features;
}

constexpr const FeatureInfo& featureInfo(int id)   // an empty one for an id that only the data knows
{
    // The first match wins, so a second row with the same id would never be found. The search is
    // linear and needs no order among the rows.
    const FeatureInfo* found = std::ranges::find(allFeatures(), id, &FeatureInfo::id);
    // The end pointer means that no row has the id and must not be dereferenced. For such an id
    // GetPosType in CAddFunModuleButton answers Silent.
    return found != std::end(allFeatures()) ? *found : FeatureTable::Unknown;
}
