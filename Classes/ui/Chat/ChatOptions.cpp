/*
 * Makes strips of options out of icon, caption and handler. withIcons decides by the second
 * picture whether an icon comes from the loaded sheet or from a file of its own, and
 * showChatOptions gathers the results into one strip on the panel.
 */
#include "ui/Chat/ChatOptions.h"

#include "common/Texts.h"
#include "engine/scene/NineSlice.h"

namespace
{
constexpr int OptionsZ = 20;
}

OptionStrip::Option withIcons(const ChatOption& option)
{
    const auto [normal, pressed] = option.icon;
    if (!pressed) return {Sprite::create(normal), nullptr, text(option.caption), option.choose};
    return {
        Sprite::createWithFrameName(normal), Sprite::createWithFrameName(pressed), text(option.caption),
        option.choose};
}

Node* createOptionsBackground()
{
    return NineSlice::createWithFrameName("chatoptionBG.png");
}

void showChatOptions(Node* panel, Point inWorld, const std::vector<ChatOption>& options)
{
    std::vector<OptionStrip::Option> strip;
    for (const ChatOption& option : options) strip.push_back(withIcons(option));
    put(panel, OptionStrip::create(createOptionsBackground(), strip))
        .at(panel->toNodeSpace(inWorld))
        .z(OptionsZ);
}
