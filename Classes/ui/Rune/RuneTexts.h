/*
 * Gives names to the numbers by which text() and formatText() find the rune window's strings,
 * grouped by where they appear. The numbers must match the text table; their order here has no
 * meaning.
 */
#pragma once

namespace RuneText
{
enum : int
{
    // The window
    Switch = 2206,
    Bottle = 2207,
    Fight = 2208,
    BottleHelp = 2209,
    EmptySlot = 2146,
    OpensAt = 2147,
    LockedUntil = 2202,
    LockedUntilEnd = 2204,
    CannotDevour = 2196,
    Devours = 2197,
    BagSlotUnknown = 2199,
    WornSlotUnknown = 2201,

    // What has happened
    FragmentsSold = 2148,
    RoseToLevel = 2150,
    Fed = 2152,
    BottleGained = 2153,
    BottleLost = 2154,
    NoRoomInBag = 2155,
    NoFreeSlot = 2156,
    Written = 2195,
    EssenceGained = 2973,

    // The keepers
    QuestionTitle = 239,
    MasterNeedsVip = 598,
    Invite = 1920,
    KeeperHint = 2163,
    Invitations = 2165,
    WriteMany = 2169,
    RefineAll = 2170,
    SellFragments = 2171,
    UpTo = 2173,
    // The quality menu adds 0 to 4 to this, so 2179 to 2183 must stay together and in order.
    FirstQuality = 2179,   // of five
    WriteManyNeedsVip = 2184,
    BagFullBox = 2185,
    RefineAllQuestion = 2186,
    // The price is put between this and InviteQuestionEnd.
    InviteQuestion = 2187,
    InviteQuestionEnd = 2190,
    InviteTitle = 2191,
    BagFull = 2194,

    // The tip
    Wear = 171,
    Sell = 2211,
    TakeOff = 2216,
    Feed = 2217,
    Unlock = 2218,
    Lock = 2219,
    Refine = 2221,
    GivesExperience = 2222,
    HighestLevel = 2223,
    Experience = 2224,
    BottleEmpty = 3260,

    // The exchange
    Essence = 2157,
    Exchange = 2158,
    ExchangeHint = 2159,
    Buy = 2160,
    BuyQuestion = 2161,
};
}
