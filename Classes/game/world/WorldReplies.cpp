/*
 * Applies the server's replies to the player, the settings and the world. translateMessage looks
 * for the message id in Routes and runs the row's change with the packet, then its post, if it has
 * one, so that windows read the new values. Simple replies need no method of their own: store<...>
 * reads the fields straight into the members named in the row, and post<...> sends a fixed notice.
 * Replies that need a comparison, a check or a parsed message have a handler. The quick slots
 * depend on several replies, which may come in different orders, so fillPotionSlots checks what
 * has arrived.
 */
#include "game/world/WorldReplies.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "common/Texts.h"
#include "engine/base/Log.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/PotionSlots.h"
#include "game/records/AttributeValue.h"
#include "game/records/PlayerData.h"
#include "game/skills/SkillIds.h"
#include "game/world/OwnPlayer.h"
#include "game/world/SystemSetData.h"
#include "net/Requests.h"
#include "proto/GetPlayerBaseArmyProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/UpdatePlayerAttributeProto.pb.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// The overloads of target turn a template argument of store into the variable to read into. The
// class in the member pointer decides which object is meant: the player's record, the system
// settings or the World itself. A member of another class needs another overload.
template <class T>
T& target(T PlayerData::*member)
{
    return player().*member;
}
template <class T>
T& target(T SystemSetData::*member)
{
    return World::getInstance()->getSystemSetData().*member;
}
template <class T>
T& target(T World::*member)
{
    return World::getInstance()->*member;
}
// Stands in a row of Routes for a field that nobody wants. It is a plain int, which no member
// pointer can be, so it picks the overload below.
constexpr int Skipped = 0;
int& target(int)
{
    // One shared variable takes every skipped field, and its value means nothing. As it is an int,
    // a Skipped can pass over an int field only. EnergyPurchases skips three of them and keeps the
    // fourth as aneryRemainCount.
    static int skipped;
    return skipped;
}

// Takes over the values of a reply, in their order.
template <auto... Members>
void store(const CReadNetData& packet)
{
    // The members in a row must match the packet's fields in number, order and type. The result of
    // read is not looked at, so the row's post runs even after an incomplete packet.
    packet.read(target(Members)...);
}

// Makes a function without parameters out of a notice, as Route::post wants one. The notice
// carries no value, so listeners fetch what changed themselves.
template <auto Notice>
void post()
{
    notify(Notice);
}

// A position above 0 marks a slot as filled in by the server. _onSettingSkill numbers all slots,
// the empty ones included, so one numbered slot is enough to know that the reply has come.
bool knowsQuickSlots()
{
    return std::ranges::any_of(World::getInstance()->getPlayerSetting(), [](const PlayerSetting& slot) {
        return slot.position > 0;
    });
}

// Before the items and the slots have come all would look empty, and the player's choice would be lost.
// Before his record the items are those of the last hero.
void fillPotionSlots()
{
    // Both parts are needed: the id shows that this hero's record is there, and the map that his
    // items are.
    const bool hasItems = player().playerBaseId && !World::getInstance()->getPlayerItemsMap().empty();
    if (hasItems && knowsQuickSlots()) loginCheckPlayerSetting();
}

// Replaces all flags, whichever reply brought them.
void setConsumptionTips(const std::string& flags)
{
    auto& tips = World::getInstance()->getSystemSetData().consumptionTips;
    // Clearing first does two things: a shorter string leaves no flags of a longer one behind, and
    // the last char stays 0, because std::string::copy writes no terminator.
    std::fill(std::begin(tips), std::end(tips), 0);
    // Copies one char less than the array holds. With an array of 8, a string of 10 would leave
    // its first 7 chars and the 0.
    flags.copy(tips, sizeof tips - 1);
}
}

// clang-format off
const World::Replies::Route World::Replies::Routes[] = {
    {MessageId::CreateRole, _onLoginSucceed},
    {MessageId::EnterGame, _onLoginSucceed},
    {MessageId::ServerText, _onNetTip},

    // What the player is and has
    {MessageId::PlayTimeLimit, _onPreventIndulge},
    {MessageId::Energy, store<&PlayerData::power>, post<UiNotice::Energy>},
    {MessageId::EnergyPurchases, store<Skipped, Skipped, Skipped, &PlayerData::aneryRemainCount>,
        post<UiNotice::Energy>},
    {MessageId::Silver, store<&PlayerData::silver>, post<UiNotice::Silver>},
    {MessageId::Gold, store<&PlayerData::gold>, post<UiNotice::Gold>},
    {MessageId::BoundGold, store<&PlayerData::bindGold>, post<UiNotice::BoundGold>},
    {MessageId::SkillPoints, store<&PlayerData::techPoint>, post<UiNotice::SkillPoints>},
    {MessageId::RerollStones, store<&PlayerData::stone>, post<UiNotice::RerollStones>},
    {MessageId::StarStones, store<&PlayerData::starStone>, post<UiNotice::StarStones>},
    {MessageId::Level, _onUpdateLevel},
    {MessageId::Attributes, _onUpdatePlayerAttribute},
    {MessageId::LoginDays, _onUpdateContinousLogin, post<UiNotice::DailyRewards>},
    {MessageId::ArmyChanged, store<&PlayerData::armyId, &PlayerData::armyName>, post<UiNotice::PlayerArmy>},
    {MessageId::ArmyMembership, _onArmyPlayerbase},
    {MessageId::MilitaryRank, store<&PlayerData::militaryRank>, post<GameNotice::MilitaryRank>},

    // Items
    {MessageId::Items, _onInitItems},
    {MessageId::ItemsAdded, _onAddedItems},
    {MessageId::DestroyItem, _onDeleteItem},
    {MessageId::ItemChanged, _onModifItem},
    {MessageId::ItemMoved, _onMovedItem},
    {MessageId::ItemsSwapped, _onSwapItem},
    {MessageId::TidyBackpack, _onTidyItems, post<UiNotice::BackpackTidied>},
    {MessageId::TidyWarehouse, _onTidyItems, post<UiNotice::WarehouseTidied>},
    {MessageId::UnlockBackpack, store<&PlayerData::bagNumber>},
    {MessageId::UnlockWarehouse, store<&PlayerData::wareNumber>},

    // Settings
    {MessageId::SkillSlots, _onSettingSkill},
    {MessageId::SetPlayersShown, store<&SystemSetData::playersShown>, post<UiNotice::PlayersShown>},
    {MessageId::SetConfirmations, _onConsumerTipsSet, post<UiNotice::ConsumptionTips>},
    {MessageId::SystemSettings, _onSystemSetData, post<UiNotice::PlayersShown>},

    // Buffs and talismans
    {MessageId::Buffs, _onBufferListUpdate},
    {MessageId::BuffAdded, _onBufferListAddNew},
    {MessageId::Talismans, _onGetTalismanData},
    {MessageId::TalismanChanged, _onUpdateTalismanData},

    // Events
    {MessageId::DropPickedUp, _onReceiveDropItem},
    {MessageId::SevenDayRewards, _onReceiveSevenDaysRewards, post<UiNotice::SevenDayRewards>},
    {MessageId::Alchemist, _onUpdateAlchemist, post<AlchemistNotice::Alchemist>},
    {MessageId::AlchemyOnce, store<&PlayerData::alchemistTimes>},
    {MessageId::AlchemyAtOnce, store<&PlayerData::alchemistTimes>},
    {MessageId::WishTree, _onUpdateWishTree},
    {MessageId::Wish, _onWishMade},
    {MessageId::WishLimit, store<&PlayerData::wishTreeTotalTimes>},
    {MessageId::StarSummoning, _onUpdateCallStar, post<UiNotice::DailyRewards>},
    {MessageId::SpecialActivity, _onReceiveSpecialActivity},
    {MessageId::ArenaReward, _onGetAthleticsSendReward, post<UiNotice::ArenaPoints>},
    {MessageId::WarPoints, store<&PlayerData::warPoint, Skipped, &PlayerData::honour>,
        post<UiNotice::ArenaPoints>},
    {MessageId::PeakResult, _onReceivePeakEnd},
    {MessageId::MineRobbed, _onReceiveMineRobResult},
    {MessageId::Gallery, _onUpdateGallery},
    {MessageId::VipTable, _onReceiveVipConfig},
    {MessageId::VipTexts, store<&World::m_bVipDescriptFromPropXml>},
    {MessageId::TrialLandTimeLeft, store<&World::m_nTrialsLandLeftTime>, post<UiNotice::TrialLandTimeLeft>},
    {MessageId::UndergroundCity, _onUndergroundcityDada},
};
// clang-format on

void World::translateMessage(int id, const CReadNetData& packet)
{
    // The search goes on after a match, so a message may have several rows, which run in table
    // order. An id without a row does nothing.
    for (const Replies::Route& route : Replies::Routes)
    {
        if (route.id != id) continue;
        route.change(packet);
        // Comes after change, so whoever listens already finds the new values.
        if (route.post) route.post();
    }
}

void World::Replies::_onPreventIndulge(const CReadNetData& packet)
{
    // 0 lies outside the accepted range, so a packet that yields no number shows nothing.
    int warning = 0;
    packet.read(warning);
    // The five texts must have consecutive ids: warning 1 shows PlayTimeWarning itself, warning 3
    // the second after it. Other numbers are ignored.
    if (warning >= 1 && warning <= 5) showNotice(text(Text::PlayTimeWarning + warning - 1));
}

// Takes level, experience within the level and the experience the level needs, and tells the guide
// and the listeners only when the level is really another one.
void World::Replies::_onUpdateLevel(const CReadNetData& packet)
{
    PlayerAttribute& attribute = player().playerAttribute;
    // The variables start with the present values, so a field that read leaves untouched is
    // written back unchanged.
    int level = player().level;
    double current = attribute.currentLevelExp, whole = attribute.levelExp;
    const bool isComplete = packet.read(level, current, whole);
    // exchange stores the new level and hands back the old one to compare. With 30 stored and 31
    // received the block runs, and the listeners already see 31. A repeated 31 skips it.
    if (std::exchange(player().level, level) != level)
    {
        notify(NetNotice::Level);
        GuideResultManager::GetInstance()->ReciveMsg(ConditionType_Enum::LevelChanged);
        GuideResultManager::GetInstance()->ReciveMsg(ConditionType_Enum::StrongerByLevel);
        player().famHurtOpened = false;
    }
    attribute.currentLevelExp = current;
    attribute.levelExp = whole;
    // Only a packet read to its end may change the total, whereas the two values above are
    // harmless to write back.
    if (isComplete) player().experience = saturated(current);
}

// Overwrites the attributes with those of the message and tells the player how his fighting
// strength changed.
void World::Replies::_onUpdatePlayerAttribute(const CReadNetData& packet)
{
    World& world = *getInstance();
    PlayerAttribute& attribute = player().playerAttribute;
    // Both old values are copied before the parser writes over the attributes. The first goes out
    // with the Mp notice, the second is the baseline for the tip.
    const int mp = attribute.mp, fight = world.m_nLastFightValue;
    parserUpdatePlayerAttribute(
        attribute, packet.parse<proto::updatePlayerAttribute::UpdatePlayerAttribute>());
    // Moves the baseline on, so that the next tip shows only the change since this update.
    world.m_nLastFightValue = attribute.fight;
    // 0 means that there is no earlier value to compare with, and the whole strength would appear
    // as a gain. The difference is taken in 64 bits, as two ints far apart, say 2000000000 and
    // -2000000000, differ by more than an int holds.
    if (fight)
        world.onShowAttributeChangeTip(
            EAdditionPropertyType::Fight, saturated(int64_t(attribute.fight) - fight));
    notify(UiNotice::Attributes);
    // Carries the mana from before the update, so a listener can compare it with the one now in
    // the record.
    notify(AttributeNotice::Mp, mp);
}

int World::getPlayerAttributeValueByType(EAdditionPropertyType type) const
{
    return getAttributeValue(player().playerAttribute, type);
}

// Shows the present value and the signed change, as in "1250 (+50)". The value is read from the
// record, so the attributes have to be updated before this is called.
void World::onShowAttributeChangeTip(EAdditionPropertyType type, int change)
{
    const std::string name = getEPropertyTypeName(type);
    // No change gives no tip, nor does a type without a name. After this line a change that is not
    // positive is a loss, hence the red below.
    if (!change || name.empty()) return;
    ShowTexttip(
        formatText("%s %d (%+d)", name, getPlayerAttributeValueByType(type), change),
        change > 0 ? Green : Red, PlainTip, {480, 350});
}

void World::Replies::_onUpdateContinousLogin(const CReadNetData& packet)
{
    int day;
    char takenBits;
    // Neither variable has a value before read, so they are used only if both were read.
    if (packet.read(day, takenBits))
        RewardHelper::getInstance()->setLoginDayAndLoginRewardInfo(day, takenBits);
}

void World::Replies::_onArmyPlayerbase(const CReadNetData& packet)
{
    player().playerBaseArmy.parser(packet.parse<proto::getPlayerBaseArmy::PlayerBaseArmy>());
}

// Rebuilds all quick slots from the reply: they are emptied and numbered first, then the ones the
// server names are filled.
void World::Replies::_onSettingSkill(const CReadNetData& packet)
{
    // Has to be asked before the slots are numbered below, because after that knowsQuickSlots says
    // yes.
    const bool isLogin = !knowsQuickSlots();
    std::vector<PlayerSetting>& slots = getInstance()->getPlayerSetting();
    // Empties the slots but keeps their number, which also limits the positions accepted below.
    slots.assign(slots.size(), {});
    for (int place = 0; PlayerSetting & slot : slots) slot.position = ++place;   // an empty one is known, too
    const auto message = packet.parse<proto::getPlayerSetting::GetPlayerSetting>();
    for (const auto& setting : message.playersetting())
    {
        // Positions count from 1 and places from 0. Position 0 becomes the largest size_t and so
        // fails the same check as one that is too high: of 8 slots, position 8 gives place 7 and
        // is taken, while 9 and 0 are passed over.
        const std::size_t place = std::size_t(setting.position()) - 1;
        if (place >= slots.size()) continue;
        PlayerSetting& slot = slots[place];
        parserPlayerSetting(slot, setting);

        // The attack that a class begins with belongs to the first slot.
        const bool isFirst = std::ranges::count(SkillId::BasicAttacks, slot.settingId);
        // Only asks the server to move it, the slots here stay as they are. This stands before the
        // check for learnt skills, which may clear settingId.
        if (isFirst && slot.position != 1) tell(MessageId::SetSkillSlot, slot.settingId, 1);
        // Positions 1 to 6 hold skills. From 7 on a level of 0 is no reason to empty the slot.
        const bool isSkill = slot.position < 7;
        if (isSkill && slot.level == 0) slot = {.position = slot.position};   // not learnt
    }
    // Only the first slots after a login may be filled up. Later replies to this message leave the
    // potion slots as the server sent them.
    if (isLogin) fillPotionSlots();
}

// Appends copies of the used slots. The caller's vector is not emptied first.
void World::getPlayerSetting(std::vector<PlayerSetting>& settings) const
{
    for (const PlayerSetting& slot : getPlayerSetting())
        if (slot.settingId) settings.push_back(slot);
}

void World::Replies::_onConsumerTipsSet(const CReadNetData& packet)
{
    std::string flags;
    // Without the flags the old ones stay, though the row's notice goes out all the same.
    if (!packet.read(flags)) return;
    setConsumptionTips(flags);
    logLine("_onConsumerTipsSet ---------------------------------------\n%s", flags.c_str());
}

void World::Replies::_onSystemSetData(const CReadNetData& packet)
{
    int unused;
    std::string flags;
    // Three fields are read into the same variable and dropped, the fourth goes straight into the
    // settings. The flags are replaced only if the whole packet was read.
    if (packet.read(unused, unused, unused, getInstance()->getSystemSetData().playersShown, flags))
        setConsumptionTips(flags);
    // Called whether or not the read succeeded, since it depends on the items and the slots, not
    // on these settings. It does nothing while either is missing.
    fillPotionSlots();
}
