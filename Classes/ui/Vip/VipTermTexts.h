/*
 * Gives names to the numbers of the texts for the half year, the quarter and the month, so that
 * code can ask for them by meaning. Some entries have a partner ending in Value, and two titles
 * have a Plain one.
 */
#pragma once

// What each term of membership is said to bring: captions and their values.
namespace VipTermText
{
// Each number is written out, since they follow no order; an entry can be moved or added without
// shifting the others.
enum : int
{
    Gift = 2587,
    Experience = 2585,
    Energy = 2583,

    HalfYearTitle = 2615,
    HalfYearGift = 2614,
    HalfYearExperience = 2971,
    HalfYearEnergy = 2613,
    HalfYearEnhancement = 2611,
    HalfYearEnhancementValue = 2612,
    HalfYearDungeons = 2609,
    HalfYearDungeonsValue = 2610,
    HalfYearWishes = 3131,
    HalfYearScore = 2848,
    HalfYearScoreValue = 2849,
    HalfYearNote = 2850,

    QuarterTitle = 2574,
    PlainQuarterTitle = 7860,
    QuarterGift = 2588,
    QuarterExperience = 2586,
    QuarterEnergy = 2584,
    QuarterEnhancement = 2582,
    QuarterWishes = 2581,
    QuarterNote = 2580,

    MonthTitle = 2607,
    PlainMonthTitle = 7859,
    MonthGift = 2606,
    MonthExperience = 2601,
    MonthExperienceValue = 2602,
    MonthEnergy = 2599,
    MonthEnergyValue = 2600,
    MonthWishes = 2598,
    MonthAlchemy = 2596,
    MonthAlchemyValue = 2597,
    MonthDungeons = 2594,
    MonthDungeonsValue = 2595,
    MonthEnhancement = 2592,
    MonthEnhancementValue = 2593,
    MonthMall = 2591,
    MonthBadge = 2590,
    MonthNote = 2589,
};
}
