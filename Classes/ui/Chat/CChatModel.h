#pragma once

#include "engine/base/Color.h"

// What has been said, and the items that were shown with it.
class CChatModel
{
public:
    Color3 getItemColor(int id, bool isBaseId);   // by the quality of the item
};
