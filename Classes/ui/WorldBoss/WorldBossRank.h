#pragma once

#include "engine/scene/Node.h"
#include "game/records/WorldBossRecords.h"

class CReadNetData;

// The hero's damage to the world boss, and that of the five leaders. It places itself at the screen's left
// edge, and is empty until the first ranking comes.
class WorldBossRank : public Node
{
public:
    static WorldBossRank* create();
    bool init() override;

    void updateRank(const GetWorldBossRange& ranking);   // an empty one changes nothing

private:
    void onUpdateRank(const CReadNetData& packet);
    void addRow(int row, const std::string& name, const BossRange& entry);
};
