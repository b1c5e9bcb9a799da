#pragma once

#include "benches/Bench.h"
#include "benches/render/MovingSprites.h"
#include "engine/files/Files.h"
#include "game/scene/Map.h"
#include "game/world/World.h"

#include <filesystem>

// Starts a scene of the world with one of the sample's maps.
inline Map* enterBenchScene(int mapId, Map::EMapType type)
{
    const auto build = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
    Files::get().setAssetsFolder(build / "assets");
    Node* scene = World::getInstance()->transformScene();
    Director::get().frame(0);
    return put(scene, Map::create(mapId, type, mapId));
}

// A frame of the running scene, before which the row may steer it, against one of the moving sprites.
inline Comparison frameAgainstSprites(std::function<void()> steer)
{
    const Comparison comparison{
        .ours =
            [steer] {
                steer();
                Director::get().frame(1.0f / 60);
            },
        .floor = [sprites = std::make_shared<MovingSprites>()] { sprites->move(), sprites->draw(); }};
    // The first frames load pictures, and would make a run a single frame long.
    for (int frame = 0; frame < 300; ++frame) comparison.ours();
    return comparison;
}
