/*
 * Shows two views that normally need data from a server: another player's attributes and the buffs
 * of a talisman. Both are fed with records built by hand, after the tables have been parsed if
 * they were still empty.
 */
#include "game/items/ItemAttribute.h"
#include "game/tables/BuffTable.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/World.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "tests/gallery/Gallery.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Talisman/BufferStateTipView.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
void viewStranger()
{
    PlayerData mage;
    mage.nickName = "Morwen";
    mage.level = 42;
    mage.bodyIdList = {22204, 22205};   // a sorceress and her staff
    mage.playerAttribute = {.strength = 90, .clever = 240, .hp = 5100, .magicAttack = 880, .fight = 8700};
    PlayerAttributePanel* panel = PlayerAttributePanel::create(mage);

    ITEM_ATTRIBUTE sword;
    sword.itemId = 110102;
    // The type is set by hand, since nothing here derives it from the item id.
    sword.itemType = EItemType::Equipment;
    panel->setPlayerEquipment(&sword);
    openInScene(panel, PlayerAttributePanel::ViewTag);
}

GalleryPage stranger("another player", [](Node* page) {
    if (!World::getBaseEquipMap().size()) parseTables();
    put(page, textButton("Look at Morwen", {page, viewStranger})).center();
});

GalleryPage buffs("talisman buffs", [](Node* page) {
    if (!World::getBuffDataMap().size()) parseTables();
    proto::magicWeapon::MagicWeapon talisman;
    talisman.set_weaponid(1);
    talisman.set_quality(2);
    // Buff ids run from 7201 to 7203, one per quality. The talisman itself has quality 2, so there
    // is a buff below, at and above it.
    for (int quality : {1, 2, 3})
    {
        auto& buff = *talisman.mutable_weaponbaseinfo()->add_buffs();
        buff.set_quality(quality);
        buff.set_buffid(7200 + quality);
    }
    // The model has to hold the talisman before the view is made, because the view is given a
    // number and not the message.
    World::getInstance()->getTalismanModel()->parse(talisman);
    put(page, BufferStateTipView::create(1)).center();
});
}
