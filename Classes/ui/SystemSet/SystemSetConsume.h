#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// Lets the player tick the kinds of spending about which he doesn't want to be asked. Nothing holds before
// the server has stored it.
class SystemSetConsume : public DialogFrame
{
public:
    static SystemSetConsume* create();
    bool init() override;

private:
    void addList();
    void addBoxForAll();
    void save();
    void onSystemConsumeSetUpdate();
};
