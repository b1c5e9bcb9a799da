/*
 * Turns the item messages of ten protobuf packages into the one ITEM_ATTRIBUTE that the game uses.
 * Each package has its own classes with largely the same getters, so the copying is done by
 * templates: parserItemAttribute fills the item, readEquipProp its equipment values, and
 * readViceProp each extra property. Getters that a package may lack are tested for at compile
 * time. Numbers become enums by a plain cast, so a value that the enum doesn't name passes through
 * unchanged.
 */
#include "game/items/ItemAttribute.h"

#include "proto/AddMySaleProto.pb.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "proto/ChatProto.pb.h"
#include "proto/GetArmyStocksProtos.pb.h"
#include "proto/GetAuctionProto.pb.h"
#include "proto/GetFriendInfoProto.pb.h"
#include "proto/GetMySaleProto.pb.h"
#include "proto/GetOffLineChatProto.pb.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetSaleProto.pb.h"

namespace
{
template <class Message>
PlayerEquipViceProp readViceProp(const Message& message)
{
    PlayerEquipViceProp property{
        EAdditionPropertyType(message.propertytype()), message.propertyvalue(), message.islock()};
    // For the army's warehouse drillFactor and drillLevel stay 0, though its messages have them.
    if (std::is_same_v<Message, proto::GetArmyStocks::PlayerEquipViceProp>) return property;
    // Some packages lack these, and that of the chat spells them its own way.
    if constexpr (requires { message.drillfactor(); }) property.drillFactor = message.drillfactor();
    // The test must be if constexpr within a template: the branch is then dropped for a message
    // without the getter, where a plain if would not compile.
    if constexpr (requires { message.drilllevel(); }) property.drillLevel = message.drilllevel();
    if constexpr (requires { message.dirllfactor(); }) property.drillFactor = message.dirllfactor();
    if constexpr (requires { message.dirlllevel(); }) property.drillLevel = message.dirlllevel();
    return property;
}

template <class Message>
PlayerEquipProp readEquipProp(const Message& message)
{
    // Starting from a new struct keeps the lists from growing when the same item is read twice.
    PlayerEquipProp values;
    values.physicalAttack = message.physicalattack();
    values.magicAttack = message.magicattack();
    values.physicalDefend = message.physicaldefend();
    values.magicDefend = message.magicdefend();
    values.hp = message.hp();
    values.mp = message.mp();
    values.strength = message.strength();
    values.body = message.body();
    values.clever = message.clever();
    values.sharp = message.sharp();
    values.strongLevel = message.stronglevel();
    // Without this getter strongExp keeps the default that PlayerEquipProp gives it.
    if constexpr (requires { message.strongexp(); }) values.strongExp = message.strongexp();
    for (const auto& property : message.vicepropertylist())
        values.vicePropertyList.push_back(readViceProp(property));
    // The values are matched by position, so their order must stay that of the struct; two of like
    // type could be swapped and still compile.
    for (const auto& hole : message.inlaypropertylist())
        values.inlayPropertyList.push_back(
            {EAdditionPropertyType(hole.propertytype()), hole.propertyvalue(), hole.inlayid(),
             hole.openflag(), hole.position()});
    return values;
}
}

// Overwrites the members named below; others in the item keep what they held, which matters when
// an item is reused.
void parserItemAttribute(ITEM_ATTRIBUTE& item, const auto& message)
{
    item.playerItemId = message.playeritemid();
    item.itemId = message.itemid();
    item.itemType = EItemType(message.itemtype());
    item.name = message.name();
    item.itemPosition = message.itemposition();
    item.itemPlace = EItemPlace(message.itemplace());
    item.itemNumber = message.itemnumber();
    item.subclass = message.subclass();
    item.isBind = EBindStatus(message.isbind());
    item.cd = message.cd();
    item.cdGroup = message.cdgroup();
    // Done for items of every type: protobuf returns a default message where the field isn't set,
    // so old equipment values are replaced and not left behind.
    item.playerEquipProp = readEquipProp(message.playerequipprop());
}

// The template's body is visible only in this source file, so other files can link only to the
// instances listed here. A further package needs its header above and a line here, or the link
// fails.
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::addMySaleProto::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::getAuctionProto::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::getMySaleProto::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::getSaleProto::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::getplayeritem::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::addplayeritem::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::GetArmyStocks::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::chat::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::OffLineChatList::PlayerItem&);
template void parserItemAttribute(ITEM_ATTRIBUTE&, const proto::getfriendinfo::PlayerItem&);
