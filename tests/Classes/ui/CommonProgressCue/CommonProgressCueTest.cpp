/*
 * Tests which tips a cue file yields: a prompt counts where it is its element's first attribute,
 * and a missing file gives an empty tip.
 */
#include "ui/CommonProgressCue/CommonProgressCue.h"

#include "tests/Assets.h"

#include <gtest/gtest.h>

#include <set>

TEST(CommonProgressCue, OnlyAFirstAttributeIsATip)
{
    Assets assets;
    assets.write(
        "cues.xm", R"(<any><a prompt="one"/><b id="2" prompt="two"/><c/><d prompt="three" id="3"/></any>)");
    const CommonProgressCue cues("cues.xml");
    std::set<std::string> seen;
    for (int i = 0; i < 100; ++i) seen.insert(cues.GetCue());
    EXPECT_EQ(seen, (std::set<std::string>{"one", "three"}));
    EXPECT_EQ(CommonProgressCue("missing.xml").GetCue(), "");
}
