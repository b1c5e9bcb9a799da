/*
 * Writes texts of ones and zeros into the world's stored consumption tips and reads them back
 * through the helper as 35 flags.
 */
#include "ui/SystemSet/SystemConsumesHelper.h"

#include "game/world/SystemSetData.h"
#include "game/world/World.h"

#include <gtest/gtest.h>

TEST(SystemConsumesHelper, ReadsWhatTheServerStores)
{
    auto& stored = World::getInstance()->getSystemSetData().consumptionTips;
    auto* helper = SystemConsumesHelper::getInstance();
    const std::string ones(34, '1'), zeros(33, '0');
    const std::pair<std::string, std::string> cases[] = {
        {"1", std::string(35, '1')},   // all
        {"0", std::string(35, '0')},
        {"01", "01" + zeros},   // the first two
        {ones + "01", ones + "0"},
        {"", ones + "0"},                                // nothing has come yet
        {std::string(255, '1'), std::string(35, '1')},   // without an end
    };
    for (const auto& [text, expected] : cases)
    {
        // Clearing removes what a longer text left behind and ends the new one with a zero.
        std::fill(std::begin(stored), std::end(stored), 0);
        std::copy(text.begin(), text.end(), stored);
        std::string flags;
        for (int tag = 0; tag < 35; ++tag) flags += helper->get(tag) ? '1' : '0';
        EXPECT_EQ(flags, expected) << text;
    }
}
