#pragma once

#include "engine/scene/Node.h"

struct CopyGateVo;

// A portal that leads on in a dungeon: asks the server for the next room when the hero steps into it.
class CopyGateView : public Node
{
public:
    static CopyGateView* create(const CopyGateVo& gate);
    static std::vector<RefPtr<Object>>
    preLoadResource();   // what it shows, which stays while somebody holds it

    static bool isTriggetCopyGate() { return s_bTrigget; }   // the hero has stepped into one

private:
    static inline bool s_bTrigget = false;
};
