/*
 * Gives names to the text numbers of the talisman window, its captions, its question and its
 * refusals. LevelIs is a format into which the level is filled, so it goes through formatText and
 * not text.
 */
#pragma once

namespace TalismanText
{
enum : int
{
    Level = 1633,
    BreakUpTitle = 3123,
    LevelIs = 9067,
    Title = 14684,
    Attributes = 14685,
    BreakUpQuestion = 14687,
    Buffs = 14689,
    SendOut = 14690,
    IsOut = 14691,
    Recall = 14692,
    BreakUp = 14693,
    Evolve = 14694,
    BrokenUp = 14800,
    Evolution = 14806,
    Cost = 14807,
    Breakthrough = 14808,

    // Refusals
    NeedsStarStones = 357,
    NeedsSilver = 3198,
    AlreadySo = 14686,
    NoSuchTalisman = 14695,
    CannotEvolve = 14696,
    CannotBreakUp = 14697,
    LacksItems = 14698,
    TooFewItems = 14699,
    NotOwned = 14700,
};
}
