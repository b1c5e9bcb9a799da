#pragma once

#include "engine/base/Object.h"

#include <string>

// Knows which kinds of spending the player has confirmed once and for all. The server keeps these choices.
class SystemConsumesHelper : public Object
{
public:
    static constexpr int NUM_OF_CONSUMEPTIONTAG = 35;   // the tags from 0 on

    static SystemConsumesHelper* getInstance();

    bool get(int tag);   // true: the player is not asked any more
    // Not stored yet: the next `get` reads the stored choices again.
    void set(int tag, bool confirmed) { m_flags[tag] = confirmed ? '1' : '0'; }
    void sendToNetConfig();   // has the server store all choices

private:
    SystemConsumesHelper();
    void onSystemConsumeSetUpdate();
    void forgetHero() { m_flags.assign(m_flags.size(), '0'); }

    std::string m_flags = std::string(NUM_OF_CONSUMEPTIONTAG, '0');   // '1' for a confirmed one
};
