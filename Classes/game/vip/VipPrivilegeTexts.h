/*
 * Numbers of the texts from which VipHelper builds its bonus captions and help.
 */
#pragma once

namespace VipPrivilegeText
{
enum : int
{
    Bonus = 2537,
    BonusHelp = 2538,
};
}
