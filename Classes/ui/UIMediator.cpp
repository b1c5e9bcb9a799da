/*
 * Hands out one shared instance, made on the first call.
 */
#include "ui/UIMediator.h"

#include "engine/base/Log.h"

UIMediator* UIMediator::getInstance()
{
    static auto& instance = *new UIMediator;
    return &instance;
}

void UIMediator::clearup()
{
    NOT_BUILT("menu bars that open the windows");
}
