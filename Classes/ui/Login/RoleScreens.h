#pragma once

#include "common/Notices.h"
#include "common/Saturated.h"
#include "engine/widgets/MenuItem.h"

class Menu;

// What the layers of the role screen have in common.

// By this the layers talk to their host, `RoleLogin`, and to nobody else.
class IRoleLoginViewListener
{
public:
    virtual ~IRoleLoginViewListener() = default;

    virtual void onEntryCreateRole() = 0;
    virtual void onBackToCreateRole() = 0;   // from the creation to the selection
    virtual void onChangetToSelectSever() = 0;
    virtual void onChangeRole(int modelIndex) = 0;
    virtual void onDelOneRole() = 0;   // no character is left to show
};

namespace RoleNotice
{
constexpr UiNotice::Id NameAccepted{13};   // the name stands in the player's data
}

namespace RoleScreen
{
constexpr int Touches = -2;   // behind every menu, and behind the name dialog
constexpr int Male = 1, Female = 2;
constexpr int Classes = 3;
constexpr float ButtonRoom = 198;   // the width that the layouts leave for a button
constexpr float ReplySeconds = 15;

constexpr int modelIndex(int occupation, int sex)   // first the men, then the women
{
    return saturated(int64_t(occupation) - 1 + Classes * (int64_t(sex) - Male));
}

Menu* putMenu(Node* layer);   // whose items are placed as if they were the layer's own
MenuItem* createButton(int textId, MenuItem::Click click);
}
