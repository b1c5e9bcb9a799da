#include "ui/Battle/PlayerController.h"

PlayerController* PlayerController::create(Player*)
{
    NOT_BUILT("the stick, the skill buttons and the walk to a tap");
    return created(new PlayerController);
}

bool PlayerController::isJoyStickOperate() const
{
    return false;
}

OperateButton* PlayerController::getOperateButtonBySkillId(int) const
{
    return nullptr;
}
