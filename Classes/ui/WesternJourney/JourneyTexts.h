/*
 * Ids by which text() and formatText() look up the words of the journey's windows. Some of those
 * words take a number, such as the opponent's power.
 */
#pragma once

namespace JourneyText
{
enum : int
{
    UnderWay = 526,
    RewardTaken = 686,
    Taken = 836,
    Take = 837,
    Fight = 1049,
    NotYetWon = 1561,
    Power = 1978,   // the opponent's
    Reset = 3117,
    Stage = 9066,   // its number follows
    Level = 9067,
    ResetTitle = 14095,
    NoSuchStage = 14192,
    RewardOf = 14555,   // the stage's number
    NotWon = 14557,
    TakenAlready = 14558,
    NoHealth = 14559,
    WasReset = 14560,
    Health = 14561,
    ReallyReset = 14628,
    AttemptsLeft = 14636,
};
}
