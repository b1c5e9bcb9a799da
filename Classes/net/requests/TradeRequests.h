#pragma once

#include "engine/base/Log.h"
#include "net/Requests.h"

// The auction house. A filter of -1 lets everything through, a level from 0 to 500 too.
inline void NET_RequestEquipSaleInfo(
    int page, int type, int quality, int levelFrom, int levelTo, int occupation, const std::string& name)
{
    ask(MessageId::AuctionEquips, page, type, quality, levelFrom, levelTo, occupation, name);
}
inline void NET_RequestPropSaleInfo(
    int page, int type, int quality, int levelFrom, int levelTo, int subtype, const std::string& name)
{
    ask(MessageId::AuctionProps, page, type, quality, levelFrom, levelTo, subtype, name);
}

// Stores which purchases the player wants to confirm.
inline void NET_SetConsumes(const char* text, bool showWait = false)
{
    logLine("Consumes send to net %s", text);
    request(showWait, MessageId::SetConfirmations, std::string(text));
}
