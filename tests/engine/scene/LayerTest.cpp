#include "engine/scene/Layer.h"

#include "tests/Stage.h"

using LayerTest = Stage;

TEST_F(LayerTest, ColorLayerFillsItsPlace)
{
    put(scene, ColorLayer::create({255, 0, 0, 255}, 100, 50)).at(10, 20);
    step();
    EXPECT_EQ(pixel(12, 22), Color4(255, 0, 0));
    EXPECT_EQ(pixel(108, 68), Color4(255, 0, 0));
    EXPECT_EQ(pixel(8, 22), Color4(0, 0, 0));
    EXPECT_EQ(pixel(12, 72), Color4(0, 0, 0));
}
