/*
 * Gives names to the numbers by which text() finds the wording of the settings and of the customer
 * service. The enums are unscoped, so a name turns into an int by itself, and the namespaces keep
 * apart names that occur in both, such as Title.
 */
#pragma once

#include "common/Texts.h"

// The texts of the settings.
namespace SettingsText
{
enum : int
{
    Save = 1318,
    BackToLogin = 1809,
    SystemTab = 1862,
    ConfirmationsTitle = 2359,
    TickAll = 2360,
    WhatATickMeans = 2361,
    Saved = 2362,
    Spending = 2367,
    Confirmations = 2370,
    Title = 2372,
    FunctionTab = 2373,
    Sound = 2376,
    Off = 2377,
    On = 2378,
    MusicVolume = 2379,
    SoundVolume = 2380,
    Account = 2381,
    ChangeCharacter = 2382,
    ServerList = 2383,
    PlayersShown = 2384,
    ManyPlayers = 2385,
    FewerPlayers = 2386,
    NoPlayers = 2387,
    NoCharacters = 2388,
    AccountUnknown = 2389,
    ChangeRefused = 2390,
};
}

// The texts of the customer service.
namespace ServiceText
{
enum : int
{
    Send = 1390,
    WriteHere = 2358,
    Title = 2363,
    Heading = 3134,
    AnsweredBy = 3143,
};
}
