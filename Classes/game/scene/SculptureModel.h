#pragma once

#include "game/records/SceneRecords.h"

// What the server has said last of the town's statue.
class SculptureModel
{
public:
    const SculptureModelData& getSculptureModelData() const { return m_statue; }
    void setSculptureModelData(const SculptureModelData& statue) { m_statue = statue; }

private:
    SculptureModelData m_statue;
};
