#pragma once

// A month as a grid of weeks, from Sunday (column 0) to Saturday: the places of its first and its last day.
struct DayInMonth
{
    int year, month;   // from 1
    int firstRow, firstColumn;
    int lastRow, lastColumn;

    bool operator==(const DayInMonth&) const = default;
};

// False for a month outside the years 2000 to 3000. Without a grid it only tells that.
bool Calendar(int year, int month, DayInMonth* grid);

int calculateWeek(int year, int day);   // the weekday of a day of the year, from 1; Sunday is 0
bool isLeapYear(int year);
