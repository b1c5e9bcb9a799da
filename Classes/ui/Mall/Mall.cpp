/*
 * Keeps the offers of the last list and finds them by mall id or item id. The notice with a packet
 * reaches getMallMap1, which empties all containers and passes each offer through add. That fills
 * two lookup maps and two lists for the pages, which hold mall ids rather than records. A pointer
 * from a getter therefore lasts only until the next list arrives.
 */
#include "ui/Mall/Mall.h"

#include "common/Notices.h"
#include "game/tables/ItemTables.h"
#include "net/common/ReadNetData.h"
#include "proto/MallProto.pb.h"

namespace
{
constexpr std::size_t RankingPlaces = 3;

std::string nameOf(int itemId)
{
    // Properties are tried before equipment, and an id in neither table gives an empty name.
    if (const BaseProperty_Data* property = getBasePropData(itemId)) return property->name;
    const BaseEquip_Data* equipment = getBaseEquipData(itemId);
    return equipment ? equipment->name : "";
}

MallData offerOf(const proto::mall::MallInfo& info)
{
    return {
        .mallId = info.mallid(),
        .itemId = info.itemid(),
        .mallType = info.malltype(),
        .initPrice = info.initprice(),
        .price = info.price(),
        .vipPrice = info.vipprice(),
        .sellType = info.selltype(),
        .hot = info.hot(),
        .recommended = info.recommended(),
        .isCheap = info.ischeap(),
        .isVip = info.isvip(),
        .showFlag = info.showflag(),
        .promotion = info.promotion(),
        .times = info.times(),
        .total = info.total(),
        .name = nameOf(info.itemid())};
}
}

Mall::Mall()
{
    listen(UiNotice::Mall, &Mall::getMallMap1);
}

void Mall::getMallMap1(const CReadNetData& packet)
{
    m_offers.clear();
    m_mallIds.clear();
    m_props.clear();
    m_ranking.clear();
    const auto message = packet.parse<proto::mall::Mall>();
    for (const auto& info : message.malllist()) add(offerOf(info));
}

void Mall::add(const MallData& offer)
{
    m_offers.try_emplace(offer.mallId, offer);
    // try_emplace keeps the earlier entry. If offers 7 and 5 arrive in that order for one item,
    // this map keeps 7, while findLowest gives 5.
    m_mallIds.try_emplace(offer.itemId, offer.mallId);
    // An offer kept off the pages can still be found by its ids, as both maps already hold it.
    if (offer.showFlag != 0) return;
    if (offer.sellType == MallData::ForGold && offer.mallType == MallData::Props)
        m_props.push_back(offer.mallId);
    // Once three hot offers are in, later ones are passed over, so the list's order decides the
    // ranking.
    if (offer.hot == 1 && m_ranking.size() < RankingPlaces) m_ranking.push_back(offer.mallId);
}

MallData* Mall::getMallData(int mallId)
{
    auto found = m_offers.find(mallId);
    return found == m_offers.end() ? nullptr : &found->second;
}

MallData* Mall::getMallDataByItemId(int itemId)
{
    return m_mallIds.contains(itemId) ? getMallData(m_mallIds.at(itemId)) : nullptr;
}

int Mall::getMallIdByItemid(int itemId) const
{
    return m_mallIds.contains(itemId) ? m_mallIds.at(itemId) : 0;
}

int Mall::getItemId(int mallId) const
{
    return m_offers.contains(mallId) ? m_offers.at(mallId).itemId : 0;
}

const MallData* Mall::findLowest(int itemId) const
{
    // The map runs by ascending mall id, so the first match is the lowest.
    for (auto& [mallId, offer] : m_offers)
        if (offer.itemId == itemId) return &offer;
    return nullptr;
}

int Mall::getMallDataNum(int itemId) const
{
    const MallData* offer = findLowest(itemId);
    return offer ? offer->times : 0;
}

int Mall::getMallDataAllNum(int itemId) const
{
    const MallData* offer = findLowest(itemId);
    return offer ? offer->total : 0;
}
