#pragma once

#include "engine/scene/Layer.h"

// Invisible in every scene of the game: the back key asks the player whether to quit.
class QuitMenu : public Layer
{
public:
    static QuitMenu* create();
    bool init() override;

    void keyBackClicked() override;
    void onMsgBox_OK();
    void onMsgBox_CANCEL();

private:
    bool m_asking = false;
};
