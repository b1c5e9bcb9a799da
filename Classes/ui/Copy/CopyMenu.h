#pragma once

#include "engine/scene/Node.h"

// The buttons that hang from the hero's portrait in a battle. It slides out from under the portrait, and is
// only seen below it.
class CopyMenu : public Node
{
public:
    static CopyMenu* create();
    bool init() override;
    void visit() override;

private:
    void onQuitMenu();
    void onPlayerMenu();
    void onChatMenu();
};
