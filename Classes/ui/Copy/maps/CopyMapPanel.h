#pragma once

#include "ui/widgets/frames/GameWindow.h"

// The story's dungeons of the player's area, on a map over the whole screen. It shows once the server has
// told how far he has come.
class CopyMapPanel : public GameWindow
{
public:
    static CopyMapPanel* create(bool showTip);   // with showTip it also opens the current dungeon's dialog
    bool init(bool showTip);

    void close() override;

private:
    void onProgress();
    void addMap(int areaId);
    void showMapTip(int copyId);

    bool m_showTip = false, m_hasProgress = false;
};
