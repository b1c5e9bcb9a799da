#pragma once

#include "proto/CopyResultProto.fwd.h"

#include <array>
#include <string>

struct CopyResultInfo   // a reward in its box
{
    // What `isSelf` holds: the server sends 1 for the player's own reward, and the screens then keep the
    // box's state there.
    enum State : int
    {
        Revealed = -1,
        Own = 1,
        Opened = 2,    // for the player
        Placed = 10,   // among a room's boxes
    };

    int itemId = 0, itemType = 0, number = 0;
    int boxType = 0;
    int isSelf = 0;
    int playerBaseId = 0;
    std::string playerName;

    const char* getChestPicture() const;
};

struct CopyResultData   // how a dungeon went
{
    static constexpr int Boxes = 8;   // a lone player has the first four

    int maxHit = 0, gameTime = 0, finalScore = 0;
    int hitAdd = 0, timeAdd = 0, killAdd = 0;   // the bonuses
    int scoreLevel = 0, killNumber = 0;
    int money = 0, exp = 0;
    std::array<CopyResultInfo, Boxes> copyResultInfo;
};

void parserCopyResultInfo(CopyResultInfo& reward, const proto::CopyResult::CopyResultInfo& message);
void parserCopyResultData(CopyResultData& result, const proto::CopyResult::CopyResult& message);

int vipShareOf(int exp, float multiplier);   // how much of the experience a VIP's multiplier has added
