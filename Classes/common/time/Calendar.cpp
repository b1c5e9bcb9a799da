/*
 * Finds a month's place in a grid of weeks from the weekday of its first day, by the Gregorian
 * leap year rule.
 */
#include "common/time/Calendar.h"

#include <numeric>

bool isLeapYear(int year)
{
    return (year % 4 == 0 && year % 100 != 0) || year % 400 == 0;
}

int calculateWeek(int year, int day)
{
    --year;
    // For day 1 of 2024: 2023 + 505 - 20 + 5 + 1 = 2514, and % 7 gives 1, a Monday.
    return (year + year / 4 - year / 100 + year / 400 + day) % 7;
}

bool Calendar(int year, int month, DayInMonth* grid)
{
    if (year < 2000 || year > 3000 || month < 1 || month > 12) return false;
    if (!grid) return true;
    const int lengths[] = {31, isLeapYear(year) ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    // The sum starts at 1, so March 2024 begins on day 1 + 31 + 29 = 61 of the year.
    const int first = calculateWeek(year, std::accumulate(lengths, lengths + month - 1, 1));
    // A cell number counted from the top left: February 2024 runs from 4 to 32, which is row 4,
    // column 4.
    const int last = first + lengths[month - 1] - 1;
    *grid = {year, month, 0, first, last / 7, last % 7};
    return true;
}
