#pragma once

#include "net/Requests.h"

// Talismans fight beside their players.
struct NetInterface
{
    static void NET_TalismanGetAllInfo() { tell(MessageId::Talismans); }
    static void NET_TalismanEvolution(int talismanId) { ask(MessageId::EvolveTalisman, talismanId); }
    static void NET_TalismanBreakUp(int talismanId) { ask(MessageId::BreakTalisman, talismanId); }

    // Sends it out (0) or calls it back (1).
    static void NET_TalismanAction(int talismanId, int action)
    {
        ask(MessageId::UseTalisman, talismanId, action);
    }
};
