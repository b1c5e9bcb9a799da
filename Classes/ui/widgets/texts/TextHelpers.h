#pragma once

#include "engine/base/Color.h"
#include "engine/base/Handler.h"

#include <string>

const std::string& GetAttributeName(int type);   // 1 to 16; of any other type empty
int GetItemThingNumWithItemID(int itemId);       // how many of them are in the player's bag

// Asks whether to spend something. Nobody is asked, and the answer is yes, when the player has switched off
// the questions with this consumption tag.
void ComExpenseTipsBox(
    int consumptionTag, const std::string& text, Color3 color, Handler<Object*> ok,
    Handler<Object*> cancel = {});
