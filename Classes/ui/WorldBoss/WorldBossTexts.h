/*
 * Ids by which text() finds the words of the world boss's windows.
 */
#pragma once

namespace WorldBossText
{
enum : int
{
    Revive = 65,
    WillYouSpend = 66,
    OnRevival = 67,
    Title = 98,
    OwnDamage = 290,
    EventOver = 291,
    OnInspiration = 292,
    Inspiration = 293,
    Inspired = 294,
};
}
