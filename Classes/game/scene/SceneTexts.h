#pragma once

namespace SceneText
{
enum : int
{
    DropTwice = 70,
    DropBagFull = 75,
    DropGone = 76,
    DropOfAnother = 77,
    DropRefused = 78,
    MapFailed = 85,   // before the map's id
    NoPlayers = 92,
    NoMap = 93,
    WorldBossOver = 98,
    GridMissing = 99,   // before the file's path
    BossFightBegins = 289,
};
}
