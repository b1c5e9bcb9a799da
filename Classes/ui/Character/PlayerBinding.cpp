/*
 * Asks the player about an item by its name and gives the question box the callback that sends the
 * equip request.
 */
#include "ui/Character/PlayerBinding.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "net/requests/ItemRequests.h"
#include "ui/Character/CharacterTexts.h"

PlayerBinding* PlayerBinding::create(int itemId, int playerItemId)
{
    return created(new PlayerBinding, itemId, playerItemId);
}

bool PlayerBinding::init(int itemId, int playerItemId)
{
    // The item id only supplies the name in the question; the request carries playerItemId. The
    // inner box is used only once the base has set itself up.
    if (!QuestionBox::init(
            formatText(CharacterText::BindingTitle), "",
            {this, [=] { requestEquipment(MessageId::Equip, playerItemId); }}))
        return false;
    caption(getInnerBox(), formatText(CharacterText::BindingQuestion, getItemNameById(itemId))).center(0, 20);
    return true;
}
