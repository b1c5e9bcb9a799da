/*
 * Chooses potions for the two quick slots and sends requests to have them set. The slots are read
 * from the world's player settings and never written here, so a decision rests on the settings as
 * they stand and not on a request just sent. A slot counts as filled only while the bag still
 * holds its potion. The three public functions serve a potion that arrives, one that runs out, and
 * the login.
 */
#include "game/items/PotionSlots.h"

#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"

namespace
{
constexpr int FirstSlot = 7, SecondSlot = 8;

// What a potion does, as its function begins.
constexpr std::string_view Health = "addhp", Mana = "addmp", None = "";

std::string_view kindOf(const BaseProperty_Data* item)
{
    // A null item matches neither kind and gives None, so callers may pass on a failed lookup.
    for (std::string_view kind : {Health, Mana})
        if (item && item->fuction.starts_with(kind)) return kind;
    return None;
}

int itemIn(int slot)
{
    // Slots count from 1 and the settings from 0: slot 7 is at place 6.
    return World::getInstance()->getPlayerSetting()[slot - 1].settingId;
}

bool isFilled(int slot)
{
    // A setting may still name a potion that is used up, so its id alone isn't enough.
    return itemIn(slot) && World::getInstance()->getBackpackItemNum(itemIn(slot)) > 0;
}

std::string_view kindBeside(int slot)
{
    // Beside health belongs mana; beside mana, or anything else, belongs health.
    return kindOf(getBasePropData(itemIn(slot))) == Health ? Mana : Health;
}

bool canUse(const BaseProperty_Data& item)
{
    return player().level >= item.levelFlag;
}

// The best potion of a kind in the bag; 0 when there is none.
int getPlayerSettingPropItemId(std::string_view kind)
{
    World::Items items;
    World::getInstance()->getItemsByPropertySubclassAndPlace(
        EItemPlace::Bag, EItemPropSubclassType::Consumable, items);
    const BaseProperty_Data* best = nullptr;
    for (const ITEM_ATTRIBUTE* item : items)
    {
        const BaseProperty_Data* potion = getBasePropData(item->itemId);
        // The kind must not be None. Then a null potion, whose kind is None, is skipped before
        // canUse reads it.
        if (kindOf(potion) != kind || !canUse(*potion)) continue;
        // Quality counts first and the level only breaks ties: quality 3 at level 10 beats quality
        // 2 at level 40. Of two equals the earlier one stays.
        if (!best ||
            std::pair(potion->quality, potion->levelFlag) > std::pair(best->quality, best->levelFlag))
            best = potion;
    }
    return best ? best->id : 0;
}

void requestSlot(int itemId, int slot)
{
    tell(MessageId::SetSkillSlot, itemId, slot);
}
}

void checkPlayerSetting(int itemId)
{
    const bool first = isFilled(FirstSlot), second = isFilled(SecondSlot);
    const BaseProperty_Data* potion = getBasePropData(itemId);
    // The test for None also catches an unknown item, so it has to stand before canUse.
    if ((first && second) || kindOf(potion) == None || !canUse(*potion)) return;

    // With health in slot 7 and slot 8 empty, only mana is wanted: a mana potion goes to slot 8,
    // another health potion nowhere. With both empty, health goes to slot 7, and mana falls
    // through to slot 8.
    const std::string_view wanted = first ? kindBeside(FirstSlot) : second ? kindBeside(SecondSlot) : Health;
    if (potion->fuction.find(wanted) != std::string::npos)
        requestSlot(itemId, first ? SecondSlot : FirstSlot);
    else if (!first && !second)
        requestSlot(itemId, SecondSlot);
}

void checkPlayerSettingRemoveProp(int itemId)
{
    // Slot 8 is only a guess when slot 7 holds something else. The test below checks it, and also
    // stops when the bag still has some of the potion.
    const int slot = itemIn(FirstSlot) == itemId ? FirstSlot : SecondSlot;
    const std::string_view kind = kindOf(getBasePropData(itemId));
    if (itemIn(slot) != itemId || isFilled(slot) || kind == None) return;

    bool& missing = player().propSettingMissing;
    const Map* map = Map::getRunningInstance();
    if (const int next = getPlayerSettingPropItemId(kind))
    {
        requestSlot(next, slot);
        missing = false;
    }
    else if (map && map->isBattleMode())
    {
        missing = true;
        GuideResultManager::GetInstance()->ReciveMsg(ConditionType_Enum::PotionsUsedUp);
    }
}

void loginCheckPlayerSetting()
{
    const bool first = isFilled(FirstSlot), second = isFilled(SecondSlot);
    // Both states were read before the first request, so each slot is matched to what the other
    // really holds. With both empty, slot 7 gets health and slot 8 mana.
    if (!first) requestSlot(getPlayerSettingPropItemId(second ? kindBeside(SecondSlot) : Health), FirstSlot);
    if (!second) requestSlot(getPlayerSettingPropItemId(first ? kindBeside(FirstSlot) : Mana), SecondSlot);
}
