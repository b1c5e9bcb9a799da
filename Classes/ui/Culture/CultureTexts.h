/*
 * Names the text ids used for culture, which the panel turns into words with text or, where
 * numbers are filled in, formatText.
 */
#pragma once

namespace CultureText
{
enum : int
{
    Level = 157,
    Title = 205,
    QuestionTitle = 239,
    InGold = 783,
    InSilver = 784,
    Power = 1167,
    InBoundGold = 1200,
    Save = 1318,
    Heading = 2090,
    Experience = 2091,
    Train = 2092,
    Gain = 2093,
    AtMost = 2094,
    Loss = 2095,
    NeedsVip = 2096,
    SpendQuestion = 2097,
    SaveLossQuestion = 2098,
    DropGainQuestion = 2099,
    Complete = 3180,
};
}
