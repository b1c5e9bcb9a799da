/*
 * Names the numbers of the texts that the inscription pages pass to text and formatText, some of
 * them as the start of a run that is reached by adding to it.
 */
#pragma once

#include "common/Texts.h"

namespace InscriptionText
{
enum : int
{
    // The tabs, two lines each
    FirstTab = 1663,

    // Refining
    Levels = 1669,
    ChooseLevel = 1670,
    UseAdditive = 1671,
    Refine = 1672,
    Ink = 1673,
    Silver = 1674,
    FirstAdditive = 1675,
    FirstAdditiveDoes = 1676,
    SecondAdditive = 1677,
    SecondAdditiveDoes = 1678,
    NoneToRefine = 1679,
    Refined = 1681,
    // These five must follow each other in the order of RefiningRefusal, from which
    // showRefiningRefusal counts.
    NothingToRefine = 1682,
    FailedAndLost = 1683,
    FailedAndFell = 1684,
    Failed = 1685,
    NoRoom = 1686,
    NeedsSilver = 3264,
    NeedsInk = 3265,

    // Sets
    SetComplete = 1691,
    Sets = 1692,
    ChooseSet = 1693,
    SetGives = 1694,
    NoBonus = 1695,
    SetPages = 1696,
    PageAndComma = 1697,
    LastPage = 1698,
    SetNeeds = 1699,
    OneKey = 1700,
    // The set page adds mode 0 or 1 to this, so both must stay neighbours.
    FirstMode = 1701,
    SecondMode = 1702,
    OneKeyHint = 1703,
    Refining = 1704,
    Stop = 1705,
    SetOwned = 3266,

    // Pages
    DoesNotFit = 1687,
    CannotPlace = 1688,
    PageEmpty = 1689,
    NoRoomToClear = 1690,
    Name = 1709,
    Totals = 1710,
    Title = 1711,
    Fitting = 1712,
    PageGives = 1713,
    PlacingHint = 1714,
    Back = 1715,
    ClearPage = 1716,
    NoSet = 1717,
    NotOwned = 1718,
    PageFull = 1719,
};
}
