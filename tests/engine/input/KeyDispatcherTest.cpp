#include "engine/input/KeyDispatcher.h"

#include "engine/base/Object.h"

#include <gtest/gtest.h>

namespace
{
struct Ear : Object, KeyDelegate
{
    void note(const std::string& what) { heard += what + " "; }
    void keyBackClicked() override
    {
        note("back");
        if (onBack) onBack();
    }
    void keyMenuClicked() override { note("menu"); }
    void onPSPOprateButtonDir(int bits, int pressed) override
    {
        char text[16];
        std::snprintf(text, sizeof text, "%04x/%d", bits, pressed);
        note(text);
    }
    int onPSPOprateButtonClick(int index) override
    {
        note("click" + std::to_string(index));
        return 1;
    }
    void onPSPButtonClick(int index) override { note("button" + std::to_string(index)); }

    std::string heard;
    std::function<void()> onBack;
};
}

TEST(KeyDispatcher, TranslatesAndroidKeys)
{
    Ear ear;
    KeyDispatcher::get().add(&ear);
    struct
    {
        int key;
        const char *down, *up, *withL1;
    } const rows[] = {
        {4, "back ", "", "back "},
        {82, "menu ", "", "menu "},
        {19, "0001/1 ", "1110/0 ", "0001/1 "},
        {20, "0010/1 ", "1101/0 ", "0010/1 "},
        {21, "0100/1 ", "1011/0 ", "0100/1 "},
        {22, "1000/1 ", "0111/0 ", "1000/1 "},
        {23, "click0 ", "", "click4 "},
        {96, "click0 ", "", "click4 "},
        {97, "click1 ", "", "click5 "},
        {99, "click2 ", "", "button0 "},
        {100, "click3 ", "", "button1 "},
        {109, "button-3 ", "", "button-2 "},
        {24, "", "", ""},
    };
    auto heard = [&](int key) {
        ear.heard.clear();
        KeyDispatcher::get().deliver(key);
        return ear.heard;
    };
    for (auto& row : rows)
    {
        EXPECT_EQ(heard(row.key), row.down) << row.key;
        EXPECT_EQ(heard(-row.key), row.up) << row.key;
        EXPECT_EQ(heard(102), "");
        EXPECT_EQ(heard(row.key), row.withL1) << row.key;
        EXPECT_EQ(heard(-102), "");
    }
    KeyDispatcher::get().remove(&ear);
}

TEST(KeyDispatcher, EveryoneHearsAKeyUnlessGoneByThen)
{
    Ear first, last;
    auto* second = new Ear;
    for (Ear* ear : {&first, second, &last}) KeyDispatcher::get().add(ear);
    first.onBack = [&] { second->release(); };
    KeyDispatcher::get().deliver(AndroidKey::Back);
    EXPECT_EQ(first.heard, "back ");
    EXPECT_EQ(last.heard, "back ");
    KeyDispatcher::get().remove(&first);
    KeyDispatcher::get().remove(&last);
}
