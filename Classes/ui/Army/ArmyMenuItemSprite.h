#pragma once

#include "ui/widgets/buttons/UIGButton.h"

// Unused.
// A button of two pictures that is made with its handler.
class ArmyMenuItemSprite : public UIGButton
{
public:
    static ArmyMenuItemSprite* create(Node* normal, Node* selected, Handler<UIGButton*> click)
    {
        ArmyMenuItemSprite* item = created(new ArmyMenuItemSprite, normal, selected, nullptr);
        if (item) item->setClick(std::move(click));
        return item;
    }
};
