#include "ui/Login/RoleLogin.h"

#include "engine/scene/Sprite.h"

RoleLogin* RoleLogin::create()
{
    return created(new RoleLogin);
}

bool RoleLogin::init()
{
    if (!Layer::init()) return false;
    put(this, Sprite::create("roleLoginBG.jpg")).center();
    return true;
}

void RoleLogin::translateData(int, void*)
{
    NOT_BUILT("the player's characters, one of which enters the world");
}
