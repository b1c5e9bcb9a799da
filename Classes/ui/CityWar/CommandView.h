#pragma once

#include "engine/scene/Node.h"

class CReadNetData;
class Label;

// Who commands the hero's side in a siege and where he sends it, with the button that appoints another. It
// keeps both up to date in CityWarUI's record.
class CommandView : public Node
{
public:
    static constexpr int WindowZ = 10;   // of what is opened during a siege

    static CommandView* create(int targetCaption);   // the text before the target's name
    bool init(int targetCaption);

private:
    void showCommander();
    void showTarget();
    void onCommanderButton();
    void _onUpdateCommander(const CReadNetData& packet);
    void _onUpdateTarget(const CReadNetData& packet);

    int m_targetCaption = 0;
    Label *m_commander = nullptr, *m_target = nullptr;
};
