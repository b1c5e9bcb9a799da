#pragma once

namespace SceneText
{
enum : int
{
    MapFailed = 85,   // before the map's id
    NoPlayers = 92,
    NoMap = 93,
    WorldBossOver = 98,
    GridMissing = 99,   // before the file's path
};
}
