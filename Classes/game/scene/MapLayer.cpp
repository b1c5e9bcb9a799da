/*
 * Lays a layer's clips side by side, row by row from the top, into one node of the layer's size.
 * Each clip's real size decides where the next one goes, and the lowest row gets a mirrored strip
 * beneath it.
 */
#include "game/scene/MapLayer.h"

#include "common/text/Format.h"
#include "engine/render/Texture.h"
#include "engine/scene/Sprite.h"
#include "game/tables/MapTables.h"

namespace
{
constexpr int ClipSide = 2048;
constexpr int MapTexture = 1;   // a texture's type
constexpr float HardestShake = 50;

int clipsAlong(int length)
{
    // Rounds up: 5000 needs 2 + 1 = 3 clips, 4096 just 2.
    return length / ClipSide + (length % ClipSide > 0);
}

// A heavy blow lifts the map; what it uncovers is the mirror image of its lower edge, not the void.
void addSkirt(Sprite* clip)
{
    const auto [width, height] = clip->getContentSize();
    // A clip lower than the strip gives all its height; one 300 high gives its rows from 250 to
    // 300.
    const float depth = std::min(height, HardestShake);
    Sprite* skirt = Sprite::createWithTexture(clip->getTexture(), {0, height - depth, width, depth});
    put(clip, skirt).anchor(0, 1)->setFlipY(true);
}
}

MapLayer* MapLayer::create(int projectId, const LayerData& layer)
{
    return created(new MapLayer, projectId, layer);
}

bool MapLayer::init(int projectId, const LayerData& layer)
{
    setContentSize({float(layer.width), float(layer.height)});
    float top = layer.height;
    for (int row = 0; row < clipsAlong(layer.height); ++row)
    {
        float left = 0;
        Size size;
        for (int column = 0; column < clipsAlong(layer.width); ++column)
        {
            Sprite* clip = Sprite::create(formatText(
                "map/%d/clip/layer%d/%d_%d.%s", projectId, layer.number, row, column, layer.extension));
            size = clip ? clip->getContentSize() : Size{ClipSide, ClipSide};   // a missing one leaves a gap
            put(this, clip).anchor(0, 0).at(left, top - size.height);
            left += size.width;
            if (!clip) continue;
            if (row == clipsAlong(layer.height) - 1) addSkirt(clip);
            clip->getTexture()->setType(MapTexture);
            clip->getTexture()->setAliased();
        }
        // The last clip of the row decides its height, so the clips of one row should be equally
        // high.
        top -= size.height;
    }
    return true;
}
