#pragma once

#include "engine/widgets/MenuItem.h"

// A button in a Menu that sounds like all the others.
class UIMenuItem : public MenuItem
{
public:
    static UIMenuItem* create(Node* normal, Node* selected, Click click = {});
    static UIMenuItem* create(Node* normal, Node* selected, Node* disabled, Click click = {});

    void activate() override;
};
