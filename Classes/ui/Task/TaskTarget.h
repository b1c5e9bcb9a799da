#pragma once

#include "ui/widgets/texts/Line.h"
#include "ui/widgets/texts/extLabelTTF.h"

struct PlayerTaskCounter;

// A line of a quest's sheet: one goal, with a link to it, and how far the player has come.
class TaskTarget : public Line, public IExtLabelTTFHandler
{
public:
    static constexpr Color3 Parchment{230, 227, 198};

    static TaskTarget* create(const PlayerTaskCounter& counter, Handler<> follow);
    bool init(const PlayerTaskCounter& counter, Handler<> follow);

    void OnTouchBeganTouched(Touch*, const std::any&) override { m_follow(); }
    void OnTouchEnded(Touch*, const std::any&) override {}

private:
    void addLink(const std::string& name, Color3 color);

    Handler<> m_follow;
};
