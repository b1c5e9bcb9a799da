/*
 * Numbers of the siege's texts, to be looked up with text(). The enum is unscoped and based on
 * int, so a number goes straight into an int parameter or a sum.
 */
#pragma once

namespace SiegeText
{
enum : int
{
    Appoint = 56,
    Level = 741,
    AfterLevel = 787,
    Members = 900,
    Post = 901,

    DeclareWar = 1401,
    EndOfLevel = 1402,
    StartingPrice = 1403,
    // Written after an amount that siege::amountText has divided by BidUnit.
    TenThousands = 1404,
    HighestBidder = 1405,
    HighestBid = 1406,
    LowestBid = 1407,
    EndOfLowestBid = 1408,
    YourBid = 1409,
    Amount = 1410,
    Bid = 1411,
    BidInvalid = 1412,
    BidTooLow = 1413,
    BidAccepted = 1414,

    CityDetail = 1415,
    City = 1416,
    Income = 1417,
    CityLevel = 1418,
    Holder = 1419,
    NoHolder = 1420,
    HoldersPower = 1421,
    NoPower = 1422,
    DeclarationPeriod = 1423,
    NotYet = 1424,
    FightPeriod = 1425,
    Challenger = 1426,
    BiddingOver = 1427,
    // siege::timeText counts on from here: day 3 is 1428 + 2 = 1430. The seven numbers must stay
    // in a row.
    Monday = 1428,   // the other days follow
    Sunday = 1434,

    Cities = 1435,
    ChooseCity = 1436,
    Rules = 1437,

    Battlefields = 1438,
    NoBattlefields = 1439,
    Enter = 1440,
    ChooseBattlefield = 1441,
    Attacker = 1442,
    OwnArmyMark = 1443,
    Defender = 1444,

    MapLegend = 1445,
    MapHint = 1446,
    AttackHere = 1447,
    DefendHere = 1448,

    Participant = 1449,
    Commander = 1450,
    Location = 1451,
    ChooseMember = 1452,
    Appointed = 1453,
    EndOfAppointed = 1454,

    // Numbered in the order in which CityFightRule stacks them, from the lowest row to the
    // highest.
    RuleOfVictory = 1455,
    RuleOfRevival = 1456,
    RuleOfTowers = 1457,
    RuleOfRoads = 1458,
    RulesOfBattle = 1459,
    RuleOfWinningBid = 1460,
    RuleOfBidding = 1461,
    RulesOfDeclaring = 1462,
    RuleOfIncome = 1463,
    RuleOfCities = 1464,
    RulesOfCities = 1465,

    Defenders = 1466,
    Attackers = 1467,
    Hp = 1468,
    HeldBy = 1469,
};
}
