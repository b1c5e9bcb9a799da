#pragma once

#include "common/Multilanguage.h"
#include "common/text/Format.h"

// The texts that several features show; a feature's own have a header like this in its folder, whose name
// ends in Texts.h. Their wording comes with the assets.
namespace Text
{
enum : int
{
    QuitQuestion = 8,
    Notice = 9,   // the title of most message boxes
    PropertyFight = 15,
    PlayTimeWarning = 16,   // the first of five
    LeavingIn = 21,
    ActivityTwice = 22,
    Attention = 23,
    MapTwice = 42,
    Traffic = 104,
    Delay = 105,
    Warning = 111,
    AttributePhysicalAttack = 212,
    AttributePhysicalDefence = 215,
    PropertyMagicAttack = 217,
    PropertyMagicDefence = 219,
    PropertyCritical = 221,
    AttributeHit = 223,
    AttributePenetrate = 225,
    AttributeStem = 227,
    PropertyAvoid = 229,
    PropertyTenacity = 231,
    NotEnoughGoldBuy = 638,
    Ok = 759,
    Cancel = 760,
    AttributeMagicAttack = 871,
    AttributeMagicDefence = 872,
    PropertyHp = 873,
    PropertyMp = 874,
    AttributeFatal = 875,
    AttributeAvoid = 880,
    ArmyRulesMissing = 975,
    ArmyRulesEmpty = 976,
    ArmyRulesWrong = 977,
    Use = 1041,
    Buy = 1075,
    HowManyToUse = 1140,
    UseAll = 1141,
    AttributeHP = 1294,
    AttributeMP = 1295,
    AttributeStrength = 1310,
    AttributeBody = 1311,
    AttributeClever = 1312,
    AttributeSharp = 1313,
    NoLongerPrompt = 1926,
    InputTooLong = 2454,
    TimeLeft = 2519,
    AttributeTenacity = 2638,
    BuyHowMany = 2691,
    SlotWeapon = 2713,
    SlotClothes = 2714,
    SlotHat = 2715,
    SlotTrousers = 2716,
    SlotBelt = 2717,
    SlotHandguard = 2718,
    SlotShoes = 2719,
    SlotNecklace = 2720,
    SlotRing = 2721,
    SlotWaist = 2722,
    BindsWhenPickedUp = 2723,
    BindsWhenWorn = 2724,
    BindsWhenUsed = 2725,
    Bound = 2726,
    QualityGrey = 2747,
    QualityGreen = 2748,
    QualityBlue = 2749,
    QualityPurple = 2750,
    QualityGold = 2751,
    QualityUnknown = 2752,
    QualityOrange = 2996,
    RuneGrey = 3018,
    RuneGreen = 3020,
    RuneBlue = 3022,
    RunePurple = 3024,
    RuneGold = 3026,
    RuneOrange = 3028,
};
}

// Empty when there is no such text.
inline const std::string& text(int id)
{
    return Multilanguage::getInstance()->getString(id);
}

// The text with its fields filled. Where a caller gives a value twice, a text may have a second field for it.
template <class... Values>
std::string formatText(int id, const Values&... values)
{
    return formatText(text(id), values...);
}
