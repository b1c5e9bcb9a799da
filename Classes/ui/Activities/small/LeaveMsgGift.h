#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

// Unused.
// Asks the player for a review of the game, and shows what he would get for it. Its button leads nowhere.
class LeaveMsgGift : public DialogFrame
{
public:
    static LeaveMsgGift* create(const CReadNetData& packet);   // of the server's offer
    bool init(const std::string& rewards);
};
