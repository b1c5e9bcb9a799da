/*
 * Builds menu buttons from two or three pictures and adds the shared click sound to what the base
 * class does on activation.
 */
#include "ui/widgets/buttons/UIMenuItem.h"

#include "game/world/Music.h"
#include "ui/widgets/Looks.h"

UIMenuItem* UIMenuItem::create(Node* normal, Node* selected, Click click)
{
    return create(normal, selected, nullptr, std::move(click));
}

UIMenuItem* UIMenuItem::create(Node* normal, Node* selected, Node* disabled, Click click)
{
    return created(
        new UIMenuItem, lookAtRest({normal, selected, disabled}), selected, disabled, std::move(click));
}

void UIMenuItem::activate()
{
    // An item that is disabled or has nothing to run stays silent.
    if (isEnabled() && getClick()) playSound(Sound::Click);
    MenuItem::activate();
}
