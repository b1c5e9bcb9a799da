/*
 * Holds the fixed table of the signs and finds a row by type; the row's place is the type, so rows
 * can't be reordered.
 */
#include "ui/StarSigns/StarSign.h"

#include "ui/StarSigns/StarTexts.h"

const StarSign* StarSign::find(int type)
{
    using namespace StarText;
    // Built at the first call and kept, so the returned pointers stay valid. The number of
    // thresholds differs, nine in the first row and ten in the fourth.
    static const StarSign signs[] = {
        {"Star/baiyang.txt", Mp, Mp, {2, 3, 4, 5, 6, 7, 8, 9, 10}},
        {"Star/jinniu.txt", Hp, Hp, {3, 3, 4, 5, 6, 7, 8, 9, 10}},
        {"Star/shuangzi.txt", MagicAttack, MagicAttack, {2, 3, 4, 5, 6, 7, 8, 9, 10}},
        {"Star/jvxie.txt", Attack, Attack, {2, 3, 4, 5, 6, 7, 8, 8, 9, 10}},
        {"Star/shizi.txt", Defence, Defence, {2, 3, 4, 5, 6, 7, 7, 8, 9, 10}},
        {"Star/chunv.txt", MagicDefence, MagicDefence, {2, 4, 4, 5, 6, 8, 8, 9, 9, 10}},
        {"Star/tianping.txt", Penetrate, NextPenetrate, {2, 3, 4, 5, 6, 7, 8, 8, 9, 10}},
        {"Star/tianxie.txt", Critical, NextCritical, {2, 3, 4, 5, 6, 7, 9, 9, 10}},
        {"Star/sheshou.txt", Hit, NextHit, {2, 4, 6, 5, 6, 7, 9, 9, 9, 10}},
        {"Star/moxie.txt", Tenacity, NextTenacity, {2, 3, 4, 5, 6, 7, 8, 9, 9, 10}},
        {"Star/shuiping.txt", Stem, NextStem, {2, 3, 4, 5, 6, 7, 8, 9, 10, 10}},
        {"Star/shuangyu.txt", Avoid, NextAvoid, {2, 3, 4, 5, 6, 7, 8, 9, 10, 10}},
    };
    // Type 3 gives signs[2]; 0 and 13 give null.
    return type >= 1 && type <= int(std::size(signs)) ? &signs[type - 1] : nullptr;
}
