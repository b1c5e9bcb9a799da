#pragma once

#include "engine/scene/Node.h"

struct PlayerTask;

// A daily task among the others: its name in the colour of its quality, and whether it runs or is done.
class DailyTaskCard : public Node
{
public:
    enum Quality   // the hundreds of its kind's id; any other is green
    {
        Blue = 32,
        Purple,
        Golden
    };
    static int qualityOf(const PlayerTask& task);

    static DailyTaskCard* create(const PlayerTask& task, bool isSelected, Handler<> click);
    bool init(const PlayerTask& task, bool isSelected, Handler<> click);
};

bool isUnderWay(const PlayerTask& task);   // taken, and not handed in yet
