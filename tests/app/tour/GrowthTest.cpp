/*
 * Checks that Growth names the kinds of objects whose count climbs from look to look, and not
 * those that come and go.
 */
#include "app/tour/Growth.h"

#include "engine/scene/Layer.h"

#include <gtest/gtest.h>

TEST(Growth, TellsWhatPilesUpFromWhatComesAndGoes)
{
    beginCensus();
    Growth growth;
    std::vector<RefPtr<Node>> forgotten, passing;
    // Layers count 1, 2, 3, 4 and are a pile; Nodes go 3, 1, 4, 2 and are not.
    for (int passersBy : {3, 1, 4, 2})
    {
        forgotten.push_back(Layer::create());
        passing.clear();
        for (int i = 0; i < passersBy; ++i) passing.push_back(Node::create());
        drainPool();
        growth.look([] {});
    }
    EXPECT_EQ(growth.getPiles(), "\n  Layer: 1 to 4");
}

TEST(Growth, WaitsForWhatOnlyLingers)
{
    beginCensus();
    Growth growth;
    growth.look([] {});
    const RefPtr<Node> forgotten = Layer::create();
    RefPtr<Node> lingering = Node::create();
    drainPool();
    growth.look([] {});
    growth.settle([&, pauses = 0]() mutable {
        // Gone by the thirtieth pause, so settle must wait at least that long.
        if (++pauses == 30) lingering = nullptr;
    });
    EXPECT_EQ(growth.getPiles(), "\n  Layer: 0 to 1");
}
