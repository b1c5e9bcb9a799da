#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/Chat/ChatOptions.h"

// What can be done with a player who has found something in the trial land. It stays after a choice.
class TrialslandView : public OptionStrip
{
public:
    static TrialslandView* create(const std::string& name);
    bool init(const std::string& name);

private:
    const SheetInUse m_sheet{ChatSheet};
};
