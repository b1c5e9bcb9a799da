/*
 * Sends the item requests that first need a look at the game's own state: which item an id names,
 * and whether the player is in a fight.
 */
#include "net/requests/ItemRequests.h"

#include "game/items/ItemAttribute.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "net/ErrorTexts.h"
#include "ui/Army/members/ArmyRename.h"
#include "ui/Login/Bename.h"
#include "ui/widgets/notices/MsgBox.h"

void NET_UseItem(int id, int idKind, int count)
{
    // Kind 0 alone is looked up, so an item named by its sort or by its pile goes to the server
    // without the choice of a new name.
    const ITEM_ATTRIBUTE* item = idKind == 0 ? World::getInstance()->getItemById(id) : nullptr;
    if (item && item->itemId == NewName)
        createPlayerNameEx(id);
    else if (item && item->itemId == NewArmyName)
        armyRenameFun(id);
    else
        ask(MessageId::UseItem, id, idKind, count);
}

void requestEquipment(MessageId::Id change, int id)
{
    const Map* map = Map::getRunningInstance();
    if (!map || !map->isBattleMode()) return ask(change, id);
    const int refusal = change == MessageId::Equip ? ErrorText::EquipInFight : ErrorText::UnequipInFight;
    ShowMsgBox(text(refusal), text(Text::Notice), MsgBox::Ok);
}
