#include "ui/Mining/MineRobResult.h"

#include "net/common/ReadNetData.h"
#include "ui/Peak/DuelResult.h"

void CreatMineRobResultNode(int, void* packet)
{
    int hasWon = 0;
    static_cast<CReadNetData*>(packet)->read(hasWon);
    showDuelResult(hasWon);
}
