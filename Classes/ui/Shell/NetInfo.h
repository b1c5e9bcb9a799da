#pragma once

#include "engine/text/Label.h"

// How much the game connection has moved, and how long the last ping took: one line, centred on its place and
// renewed every second.
class NetInfo : public Node
{
public:
    static NetInfo* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void updateView(float);

private:
    Label *m_delay = nullptr, *m_traffic = nullptr;
};
