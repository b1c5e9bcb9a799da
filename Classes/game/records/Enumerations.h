#pragma once

// The numbers by which records, tables and messages of the whole game name things. The server may send
// others.

enum EPlayerOccupation : int
{
    Warrior = 1,
    Mage,
    Archer
};

enum class EItemPlace : int
{
    Bag = 1,
    Worn,
    Warehouse,
    Fourth,   // known to the server alone
    BuyBack   // sold, and still in the shop's list
};

enum class EItemType : int
{
    Equipment = 1,
    Property   // whatever can't be worn
};

enum class EItemQuality : int
{
    Grey = 1,
    Green,
    Blue,
    Purple,
    Gold,
    Orange
};

enum class EBindStatus : int
{
    None,
    Tradable,       // an item's tip says "binds when picked up"
    WhenUsed = 3,   // worn or worked on: ask the player first
    Bound,
};

enum class EItemEquipSubclassType : int
{
    Weapon = 1,
    Clothes,
    Trousers,
    Hat,
    Belt,
    Handguard,
    Shoes,
    Necklace,
    Ring,
    Waist
};

enum class EItemPropSubclassType : int
{
    Consumable = 1,
    StrengtheningStone = 4,
    Jewel = 5
};

// What an attribute of a player or of equipment is.
enum class EAdditionPropertyType : int
{
    None,
    Strength,
    Body,
    Clever,
    Sharp,
    Hp,
    Mp,
    PhysicalAttack,
    MagicAttack,
    PhysicalDefend,
    MagicDefend,
    Critical,
    Tenacity,
    Penetrate,
    Stem,
    Hit,
    Avoid,
    Fight = 99   // the fighting capacity
};
using EBasePropertyType = EAdditionPropertyType;   // the first ten
