#include "net/requests/ItemRequests.h"

#include "game/items/ItemAttribute.h"
#include "game/world/World.h"
#include "ui/Army/members/ArmyRename.h"
#include "ui/Login/Bename.h"

void NET_UseItem(int id, int idKind, int count)
{
    const ITEM_ATTRIBUTE* item = idKind == 0 ? World::getInstance()->getItemById(id) : nullptr;
    if (item && item->itemId == NewName)
        createPlayerNameEx(id);
    else if (item && item->itemId == NewArmyName)
        armyRenameFun(id);
    else
        ask(MessageId::UseItem, id, idKind, count);
}
