#include "ui/Mining/MineRobResult.h"

#include "net/common/PacketOf.h"
#include "ui/Peak/DuelResult.h"

void CreatMineRobResultNode(int, void* packet)
{
    int hasWon = 0;
    packetOf(packet).read(hasWon);
    showDuelResult(hasWon);
}
