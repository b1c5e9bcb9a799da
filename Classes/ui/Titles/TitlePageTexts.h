/*
 * Gives the text ids of the title page; four of them go to timeLeftText() as its TimeTexts.
 */
#pragma once

namespace TitlePageText
{
enum : int
{
    NoBonus = 271,
    TimeLeft = 272,
    ForEver = 273,
    DaysAndHours = 274,
    HoursAndMinutes = 275,
    Seconds = 276,
    NoTitle = 1171,
    List = 2082,
    Hint = 2083,
    Details = 2084,
    Summary = 2085,
    SummedMagicAttack = 2086,
    NotOwned = 2972,
};
}
