/*
 * Builds the menu and the buttons of the role layers; each button gets its wording by text id and
 * separate pictures for its normal, pressed and disabled look.
 */
#include "ui/Login/RoleScreens.h"

#include "common/Texts.h"
#include "engine/widgets/Menu.h"
#include "ui/widgets/NodeHelpers.h"

Menu* RoleScreen::putMenu(Node* layer)
{
    return put(layer, Menu::create()).at(0, 0);
}

MenuItem* RoleScreen::createButton(int textId, MenuItem::Click click)
{
    return createMenuItemBtn(
        Label::create(text(textId), "Arial", 20), Sprite::create("ButtonNormal.png"),
        Sprite::create("ButtonSelect.png"), std::move(click), Sprite::create("ButtonDisable.png"));
}
