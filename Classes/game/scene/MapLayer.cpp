#include "game/scene/MapLayer.h"

#include "common/Format.h"
#include "engine/render/Texture.h"
#include "engine/scene/Sprite.h"
#include "game/tables/MapTables.h"

namespace
{
constexpr int ClipSide = 2048;
constexpr int MapTexture = 1;   // a texture's type

int clipsAlong(int length)
{
    return length / ClipSide + (length % ClipSide > 0);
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
            clip->getTexture()->setType(MapTexture);
            clip->getTexture()->setAliased();
        }
        top -= size.height;
    }
    return true;
}
