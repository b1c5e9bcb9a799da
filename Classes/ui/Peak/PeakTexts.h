/*
 * Numbers the texts of the peak duel as plain int, fit for text() and formatText(). The values
 * have gaps, so each is written out. Those given to formatText() are formats, and their
 * placeholders must match the arguments passed.
 */
#pragma once

namespace PeakText
{
enum : int
{
    OwnPower = 1971,
    ChallengesLeft = 1972,
    OwnPlace = 1973,
    ToTopTen = 1974,
    TopTen = 1975,
    Place = 1976,
    Level = 1977,
    Power = 1978,
    Reward = 1979,
    Tomorrow = 1980,
    InTwoDays = 1981,
    InThreeDays = 1982,
    InDays = 1983,
    RewardTime = 1984,
    StillResting = 1985,
    NoChallenges = 1986,
    Rest = 1987,
    VipNote = 1989,
    NoRanking = 1990,
    BuyChallenge = 1992,
    Bought = 1993,
    YouChallenged = 1995,
    Outcome = 1997,
    Won = 1998,
    Lost = 1999,
    ChallengedYou = 2001,
    TookTheLead = 2003,
    PlaceKept = 2005,
    PlaceGained = 2007,
    PlaceLost = 2009,
    EndRest = 2010,
    RefusedForRest = 2011,
    RefusedForCount = 2012,
    LadderChanged = 2013,
    Gained = 2014,
};
}
