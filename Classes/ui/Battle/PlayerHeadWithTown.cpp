#include "ui/Battle/PlayerHeadWithTown.h"

PlayerHeadWithTown* PlayerHeadWithTown::create(int)
{
    NOT_BUILT("the hero's portrait");
    return created(new PlayerHeadWithTown);
}
