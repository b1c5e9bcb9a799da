/*
 * Takes in what the server tells about buffs, talismans, daily offers, the wish tree, VIP levels,
 * dungeons and duels. A handler decodes its packet and mostly stores the result in the player's
 * record or in a feature that World owns; several then post a notice or set a flag by which others
 * can learn of it. The wish tree goes on by itself after a reply: the seconds left and the moment
 * they were true are kept as a pair, and a scheduled method counts them down. Two callbacks at the
 * end lead out of a duel.
 */
#include "common/Notices.h"
#include "common/Saturated.h"
#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "engine/base/Log.h"
#include "engine/base/Stopwatch.h"
#include "engine/scene/Scheduler.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/actors/Player.h"
#include "game/buffs/BufferManager.h"
#include "game/buffs/ItemBuffList.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/tables/BuffTable.h"
#include "game/tables/Table.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/OwnPlayer.h"
#include "game/world/WorldReplies.h"
#include "net/NetMediator.h"
#include "proto/CimeliaBoxProto.pb.h"
#include "proto/ConfigProto.pb.h"
#include "proto/GetPlayerBuffListProto.pb.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "proto/PrayTreeProto.pb.h"
#include "ui/Activities/luck/CWishTree.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Mining/MineRobResult.h"
#include "ui/Peak/CPeakVs.h"

#include <numeric>

namespace
{
// Converts each character by itself: "0110" gives 0, 1, 1, 0 and not one number.
std::vector<int> digitsOf(const std::string& text)
{
    std::vector<int> digits;
    for (char digit : text) digits.push_back(ToInt(std::string(1, digit)));
    return digits;
}

void leaveDuel(Menu* menu)
{
    // Disabled before leaving, because _exitPeakCopyMapCallBack() looks at this state: once the
    // button has been pressed, the countdown that reaches 0 doesn't leave a second time.
    menu->setEnabled(false);
    leaveDungeon();
}
}

// Buffs

void World::Replies::_onBufferListUpdate(const CReadNetData& packet)
{
    ItemBuffList& buffs = *getInstance()->getBufferServerList();
    buffs.parsePlayerBuffList(packet.parse<proto::getPlayerBuffList::GetPlayerBuffList>());
    Player* hero = Player::getLocalPlayer();
    const Map* map = Map::getRunningInstance();
    // The list has been stored in any case. It is put on the hero only when he stands on a map
    // that is not for battle; a reply may also come while there is no hero or map yet.
    if (hero && map && !map->isBattleMode()) hero->getBufferManager()->initBuffer(buffs);
}

void World::Replies::_onBufferListAddNew(const CReadNetData& packet)
{
    const ItemBuffData buff = getInstance()->getBufferServerList()->addPlayerBuff(packet);
    notify(UiNotice::ItemBuff, 0, buff);
}

void World::resetBufferState()
{
    // The marks lie in the effects of the shared table, not in the player's own buffs, so the
    // whole table is gone through.
    for (auto& [id, buff] : getBuffDataMap())
        for (BufferEffect* effect : buff->effects) effect->setUsedState(false);
}

// Talismans

void World::Replies::_onGetTalismanData(const CReadNetData& packet)
{
    getInstance()->m_talismanModel->parse(packet.parse<proto::magicWeapon::PlayerMagicWeapon>());
    notify(UiNotice::Talismans, 1);
}

void World::Replies::_onUpdateTalismanData(const CReadNetData& packet)
{
    getInstance()->m_talismanModel->parse(packet.parse<proto::magicWeapon::MagicWeapon>());
}

// What a day offers

void World::Replies::_onReceiveSevenDaysRewards(const CReadNetData& packet)
{
    std::string text;
    if (!packet.read(text)) return;
    std::vector<int> digits = digitsOf(text);
    // Makes the indexes below valid for a text of any length. Missing places at the end become 0,
    // and an empty text thus gives -1 for today.
    digits.resize(8);   // the days from the last one to the first, and today
    SevenDaysFlags& flags = player().sevenDaysFlags;
    // The + 1 skips today's digit, which stands last. "00000113" gives the days 1, 1, 0, 0, 0, 0,
    // 0 and today 2, counted from 0; it is open because a day with 0 is left.
    std::copy(digits.rbegin() + 1, digits.rend(), flags.days.begin());
    flags.today = digits[7] - 1;
    flags.isOpen = std::ranges::count(flags.days, 0) > 0;
}

void World::Replies::_onUpdateAlchemist(const CReadNetData& packet)
{
    // Set beforehand, so that 1 stays if the read doesn't fill it.
    player().alchemistValue = 1;
    packet.read(player().alchemistTimes, player().alchemistValue);
    player().alchemistUpdated = true;
}

void World::Replies::_onUpdateCallStar(const CReadNetData& packet)
{
    CallStarValues& stars = player().callStarValues;
    std::string lit;
    if (packet.read(stars.left, stars.freeLucky, lit))
    {
        const std::vector<int> digits = digitsOf(lit);
        // The sum of the digits is the number of lit ones: "1101" gives 3.
        stars.lit = std::accumulate(digits.begin(), digits.end(), 0);
    }
    player().callStarUpdated = true;
}

void World::Replies::_onReceiveSpecialActivity(const CReadNetData& packet)
{
    int isNews = 0;
    packet.read(isNews);
    // A 0 doesn't take back a mark that was set earlier.
    if (!isNews) return;
    getInstance()->m_specialActivity = true;
    notify(UiNotice::SpecialActivity, 1);
}

bool World::getActivityState(int panelId) const
{
    return std::ranges::count(m_activityPanelIds, panelId) > 0;
}

void World::Replies::_onUpdateGallery(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::cimeliabox::CimeliaBox>();
    // Assigned as a whole, so the item ids of the last message are replaced and not added to.
    player().gallery = {
        .luckScore = message.luckscore(),
        .totalFreeSingle = message.totalfreesingle(),
        .freeSingle = message.freesingle(),
        .single = message.single(),
        .singleCost = message.singlecost(),
        .more = message.more(),
        .moreCost = message.morecost(),
        .itemIds = {message.itemids().begin(), message.itemids().end()}};
}

// The wish tree

void World::getWishTreeData()
{
    // Stays false until _onUpdateWishTree() has the answer, so old values can be told from new
    // ones.
    player().wishTreeLoaded = false;
    NetMediator::getInstance()->sendPack(MessageId::WishTree, nullptr, false);
    NetMediator::getInstance()->sendPack(MessageId::WishLimit, nullptr, false);
}

void World::Replies::_onUpdateWishTree(const CReadNetData& packet)
{
    player().wishTreeLoaded = true;
    int seconds;
    if (packet.read(player().wishTreeStep, player().wishTreeNextCd, seconds))
        getInstance()->_onUpdateWishTreeSecond(seconds);
}

void World::Replies::_onWishMade(const CReadNetData& packet)
{
    const auto result = packet.parse<proto::PrayTree::PrayTree>();
    const bool isLast = result.step() >= player().wishTreeTotalTimes;
    // The tree rests only after a wish that isn't the last, for a player without VIP, and when
    // logo is 0. With 10 wishes in all, step 10 is the last one, and 0 seconds are passed on,
    // which ends any rest.
    const bool rests = !isLast && !player().playerVip.isVip && result.logo() == 0;
    player().wishTreeStep = result.step();
    // The wait that follows the next wish, hence step + 1. The sum is made in 64 bits, so that the
    // greatest int can't overflow before it is clamped.
    player().wishTreeNextCd = 60 * CWishTree::GetCDSecondByTimes(saturated(int64_t(result.step()) + 1));
    getInstance()->_onUpdateWishTreeSecond(rests ? result.time() : 0);
}

void World::_onUpdateWishTreeSecond(int seconds)
{
    // These two belong together: so many seconds were left at that moment. Changing one without
    // the other makes the countdown wrong.
    player().wishTreeCdSecond = std::max(seconds, 0);
    player().wishTreeCdStamp = stopwatchMilliseconds();
    _updateWishTreeCDState();
}

int World::getWishTreeCDsecond()
{
    if (player().playerVip.isVip) player().wishTreeCdSecond = 0;
    const int64_t passed = std::max<int64_t>((stopwatchMilliseconds() - player().wishTreeCdStamp) / 1000, 0);
    if (passed >= player().wishTreeCdSecond) return player().wishTreeCdSecond = 0;
    // The stamp moves on by whole seconds only, so the rest of a second isn't lost however often
    // this is asked. With 90 seconds left at 5000 ms, a call at 7600 ms takes off 2, leaves 88 and
    // sets the stamp to 7000; the 600 ms count next time.
    player().wishTreeCdSecond -= passed;
    player().wishTreeCdStamp += passed * 1000;
    return player().wishTreeCdSecond;
}

// Tells the windows every second while the tree rests.
void World::_updateWishTreeCDState()
{
    // A reply may come in the middle of a countdown. Cancelling the pending tick first keeps a
    // second one from running beside it. The notice below goes out at 0 as well, so the windows
    // hear of the end.
    Scheduler::get().cancel(this, MethodKey(&World::_updateWishTreeCDState));
    if (getWishTreeCDsecond() > 0) Scheduler::get().scheduleOnce({this, &World::_updateWishTreeCDState}, 1);
    notify(UiNotice::DailyRewards);
}

// VIP

void World::Replies::_onReceiveVipConfig(const CReadNetData& packet)
{
    VipConfig& levels = player().vipConfig;
    levels.clear();
    const auto message = packet.parse<proto::config::Config>();
    for (const auto& level : message.vip())
    {
        ConfigItem& item = levels.emplace_back(level.level(), level.scroe());
        for (const auto& bag : level.bag()) item.bag.push_back({bag.gold(), bag.goods(), bag.occupation()});
    }
}

// The result points into the player's list, which the next VIP config clears, so it must not be
// kept.
ConfigItem* World::getVipConfigByLevel(int level) const
{
    constexpr int Highest = 13;
    VipConfig& levels = player().vipConfig;
    // Levels above 13 share its entry: 15 is looked up as 13.
    const auto found = std::ranges::find(levels, std::min(level, Highest), &ConfigItem::level);
    return found == levels.end() ? nullptr : &*found;
}

// Dungeons and fights

void World::Replies::_onUndergroundcityDada(const CReadNetData& packet)
{
    // Done stands at 0 and 2, the totals at 1 and 3. A packet with 5, 2, 3, 1 gives 2, 5, 1, 3.
    auto& counts = player().undercityCounts;
    // The server tells how many there are before how many are done.
    packet.read(counts[1], counts[0], counts[3], counts[2]);
}

void World::Replies::_onReceiveDropItem(const CReadNetData& packet)
{
    int playerId, drop;
    if (packet.read(playerId, drop)) notify(NetNotice::DropPickedUp, playerId, drop);
}

void World::Replies::_onGetAthleticsSendReward(const CReadNetData& packet)
{
    int unused, points = 0;
    // The first value is read only to reach the points behind it. The sum is made in 64 bits and
    // clamped, so a total near the limit stops there instead of turning negative.
    packet.read(unused, points);
    int& total = player().warPoint;
    total = saturated(int64_t(total) + points);
}

void World::Replies::_onReceivePeakEnd(const CReadNetData& packet)
{
    // In town the duel has been left already, and a late result is dropped.
    if (isOnMap(Map::Town)) return;
    Player::setFightsAlone(false);
    CPeakVs::CreatRewardNode(packet);
}

void World::Replies::_onReceiveMineRobResult(const CReadNetData& packet)
{
    if (isOnMap(Map::Town)) return;
    Player::setFightsAlone(false);
    CreatMineRobResultNode(packet);
}

void World::_exitPeakCopyMapCallBack(Node* window, int seconds)
{
    // Any number but 0 just renews the label, if the window has one. At 0 the player leaves,
    // unless the menu is missing or already disabled.
    if (seconds)
    {
        if (Label* label = dynamic_cast<Label*>(window->getChildByTag(101)))
            label->setText(formatText(Text::LeavingIn, seconds));
        return;
    }
    Menu* menu = dynamic_cast<Menu*>(window->getChildByTag(102));
    if (menu && menu->isEnabled()) leaveDuel(menu);
}

void World::_exitPeakCopyMapButtonCallBack(Object* button)
{
    // The parent is taken for a Menu without a check, so this may be bound only to an item that
    // lies directly in one.
    leaveDuel(static_cast<Menu*>(static_cast<MenuItem*>(button)->getParent()));
}
