/*
 * Numbers of the texts in the character window, for text() and formatText(). The enum is unscoped,
 * so its entries convert to int without a cast, and the namespace keeps such short names as Hp
 * from clashing with others.
 */
#pragma once

namespace CharacterText
{
enum : int
{
    Culture = 205,
    OtherPlayer = 883,
    Hero = 2032,
    Attributes = 2033,
    QuickSlots = 2034,
    Titles = 2035,

    DoesNotFit = 2042,
    LevelTooLow = 2043,
    OtherClass = 2044,
    BindingTitle = 2058,
    BindingQuestion = 2059,

    PotionSlotsFull = 2087,
    PotionNeedsLevel = 2088,
    PotionNeedsLevelEnd = 2089,

    // The attributes' page; from the body on with their values
    Experience = 2015,
    // Hp and Mp are captions alone, as the page writes their numbers into labels of their own.
    Hp = 2016,
    Mp = 2017,
    // From here to StemIs, each text is a format that takes one value.
    BodyIs = 2018,
    StrengthIs = 2019,
    SharpIs = 2020,
    CleverIs = 2021,
    PhysicalAttackIs = 2022,
    PhysicalDefendIs = 2023,
    MagicAttackIs = 2024,
    MagicDefendIs = 2025,
    CriticalIs = 2026,
    TenacityIs = 2027,
    HitIs = 2028,
    AvoidIs = 2029,
    PenetrateIs = 2030,
    StemIs = 2031,

    // Beside another player
    Comparison = 2045,
    ComparedBody = 2046,
    ComparedStrength = 2047,
    ComparedSharp = 2048,
    ComparedClever = 2049,
    ComparedHp = 2050,
    ComparedMp = 2051,
    ComparedCritical = 2052,
    ComparedTenacity = 2053,
    ComparedHit = 2054,
    ComparedAvoid = 2055,
    ComparedPenetrate = 2056,
    ComparedStem = 2057,
};
}
