/*
 * Turns the server's packets into the plain lists and numbers that the rune window shows. Each
 * packet has its own method, which parses a message or reads bare values in a fixed order. The
 * lists of masters, bag and worn runes are replaced whole, while written runes are appended. No
 * view is told from here; whoever passes a packet in has to refresh the window afterwards.
 */
#include "ui/Rune/RuneModel.h"

#include "game/vip/VIPMediator.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerWriterAmuletProto.pb.h"
#include "proto/GetAmuletMasterProto.pb.h"
#include "proto/GetAmuletShopProto.pb.h"
#include "proto/GetPlayerAmuletProto.pb.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
// Takes any message with an amuletprop list, so runes and shop offers share it.
std::vector<AmuletProp> parseAmuletProps(const auto& message)
{
    std::vector<AmuletProp> properties;
    for (const auto& property : message.amuletprop())
        properties.push_back({property.type(), property.value()});
    return properties;
}

// Leaves isLock at false; parsePlayerAmuletList sets it from its own message.
PlayerAmulet parsePlayerAmulet(const auto& message)
{
    return {
        .id = message.id(),
        .playerBaseId = message.playerbaseid(),
        .amuletId = message.amuletid(),
        .level = message.level(),
        .quality = message.quality(),
        .exp = message.exp(),
        .expectExp = message.expectexp(),
        .position = message.position(),
        .bagPosition = message.bagposition(),
        .isMaxLevel = message.ismaxlevel(),
        .amuletProp = parseAmuletProps(message)};
}

std::vector<PlayerAmulet> parsePlayerAmuletList(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getPlayerAmulet::GetPlayerAmuletList>();
    std::vector<PlayerAmulet> runes;
    // emplace_back returns the stored rune, so the lock is set on the element in the list and not
    // on a copy.
    for (const auto& rune : list.playeramulet())
        runes.emplace_back(parsePlayerAmulet(rune)).isLock = rune.islock();
    return runes;
}
}

Color3 getERuneQualityColor(int quality)
{
    // The quality is the index: 2 is green and 5 gold. A negative one turns into a huge unsigned
    // number and gets Khaki, like any that is too high.
    constexpr Color3 Colors[] = {Black, White, Green, Blue, Purple, Gold, White, Red, Khaki, Gold};
    return std::size_t(quality) < std::size(Colors) ? Colors[quality] : Khaki;
}

void RuneModel::get_rune_keeper_info(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getPlayerAmuletMasterList::GetPlayerAmuletMasterList>();
    // Emptied first, since a keeper counts as ready as long as he has an entry.
    m_masters.clear();
    for (const auto& master : list.playeramuletmaster())
        m_masters.push_back({master.playerbaseid(), master.level(), master.times()});
}

void RuneModel::write_rune(const CReadNetData& packet)
{
    const auto written = packet.parse<proto::addPlayerWriterAmulet::AddPlayerWriterAmulet>();
    // The newest rune is at the back, which is where addRune of the window looks.
    m_writtenRunes.push_back(parsePlayerAmulet(written.playeramulet()));
    m_nLastKeeper = written.type();
}

void RuneModel::unlock_rune_bag(const CReadNetData& packet)
{
    // Writes the same count as get_rune_bag_num but leaves the price factor as it was.
    packet.read(m_nBagOpenCount);
}

void RuneModel::get_rune_shop_info(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getAmuletShop::GetAmuletShopList>();
    for (const auto& offer : list.amuletshop())
        m_shopRunes.push_back(
            {offer.amuletid(), offer.name(), offer.money(), offer.quality(), offer.exp(),
             parseAmuletProps(offer)});
}

void RuneModel::get_bag_rune(const CReadNetData& packet)
{
    m_bagRunes = parsePlayerAmuletList(packet);
}

void RuneModel::get_rune_essence(const CReadNetData& packet)
{
    packet.read(m_nEssence);
}

void RuneModel::get_load_rune(const CReadNetData& packet)
{
    m_loadRunes = parsePlayerAmuletList(packet);
}

void RuneModel::get_rune_bag_num(const CReadNetData& packet)
{
    packet.read(m_nBagOpenCount, m_dKeeperPriceFactor);
}

void RuneModel::get_rune_load_num(const CReadNetData& packet)
{
    packet.read(m_nLoadOpenCount);
}

void RuneModel::get_rune_master_invite_times(const CReadNetData& packet)
{
    auto& [normal, expert] = m_inviteTimes;
    // Values are read in the order of the arguments: the times of both masters come first, then
    // both prices.
    packet.read(
        normal.timesA, normal.timesB, expert.timesA, expert.timesB, normal.inviteValue, expert.inviteValue);
}

void RuneModel::get_rune_rune_fight_change(const CReadNetData& packet)
{
    packet.read(m_nRuneFight);
}

bool RuneModel::isReachVipLevel(int level)
{
    // The lower bound matters, as otherwise every player would reach level 0. Callers for whom 0
    // means no condition must test that themselves.
    return level >= 1 && getPlayerVipLevel() >= level;
}

// Id and both positions must match: a rune 7 seen in bag place 3 and now in place 5 gives null.
// Other values may differ, so a rune that was fed in place is found with its new level. The
// pointer holds only until the next list replaces this one.
const PlayerAmulet* RuneModel::findUnmoved(const PlayerAmulet& rune) const
{
    for (const auto* list : {&m_bagRunes, &m_loadRunes})
        for (const PlayerAmulet& now : *list)
            if (now.id == rune.id && now.position == rune.position && now.bagPosition == rune.bagPosition)
                return &now;
    return nullptr;
}
