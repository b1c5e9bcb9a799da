/*
 * Reads one number from the packet and lets the duel result show it, where anything but 0 is a
 * victory.
 */
#include "ui/Mining/MineRobResult.h"

#include "net/common/ReadNetData.h"
#include "ui/Peak/DuelResult.h"

void CreatMineRobResultNode(const CReadNetData& packet)
{
    int hasWon = 0;
    packet.read(hasWon);
    showDuelResult(hasWon);
}
