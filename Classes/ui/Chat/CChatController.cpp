#include "ui/Chat/CChatController.h"

CChatController* CChatController::getInstance()
{
    static auto& instance = *new CChatController;
    return &instance;
}
