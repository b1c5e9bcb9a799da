#include "ui/Chat/CChatController.h"

#include "engine/base/Log.h"

CChatController* CChatController::getInstance()
{
    static auto& instance = *new CChatController;
    return &instance;
}

void CChatController::changeWidgetViewPos()
{
    NOT_BUILT("a chat box that makes room for the bottom menu");
}

void createChat(Node*, bool)
{
    NOT_BUILT("the small chat box");
}
