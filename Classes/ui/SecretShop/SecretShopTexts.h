/*
 * Names the numbers by which the secret shop asks for its texts.
 */
#pragma once

namespace SecretShopText
{
enum : int
{
    Title = 2225,
    PreciousCost = 2226,
    RerollCommon = 2227,
    RerollPrecious = 2228,
    TopQualityWarning = 2229,
    Bought = 2230,
    Countdown = 2231,
    NewCommon = 2232,
    NewPrecious = 2233,
    LuckyBuyers = 2234,
    HasBought = 2235,
    TenThousands = 2237,
};
}
