#include "ui/Battle/PlayerHeadWithBattle.h"

PlayerHeadWithBattle* PlayerHeadWithBattle::create(int)
{
    NOT_BUILT("the hero's portrait");
    return created(new PlayerHeadWithBattle);
}
