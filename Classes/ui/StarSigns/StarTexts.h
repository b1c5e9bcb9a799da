#pragma once

namespace StarText
{
enum : int
{
    // What a sign raises. The last six have one name in the strip and another beside the next star.
    Mp = 254,
    Hp = 253,
    MagicAttack = 2326,
    Attack = 210,
    Defence = 214,
    MagicDefence = 2327,
    Penetrate = 224,
    Critical = 220,
    Hit = 222,
    Tenacity = 230,
    Stem = 226,
    Avoid = 228,
    NextPenetrate = 2328,
    NextCritical = 2329,
    NextHit = 2330,
    NextTenacity = 2331,
    NextStem = 2332,
    NextAvoid = 2333,

    FirstDescription = 2314,   // of twelve
    Cost = 2334,
    NeedsLevel = 2335,
};
}
