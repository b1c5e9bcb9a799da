#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Asks for the army's new name, which is paid with gold or with an item of the bag.
class ArmyRename : public DialogFrame
{
public:
    static ArmyRename* create(bool withItem, int playerItemId);
    bool init(bool withItem, int playerItemId);

private:
    void onOk();
    void onRenamed();

    bool m_withItem = false;
    int m_playerItemId = 0;
    InputTextField* m_name = nullptr;
};

void armyRenameFun(int playerItemId);   // opens it for that item
