#include "ui/Chat/ChatOptions.h"

#include "common/Texts.h"
#include "engine/scene/NineSlice.h"
#include "ui/widgets/buttons/OptionStrip.h"

namespace
{
constexpr int OptionsZ = 20;

OptionStrip::Option withIcons(const ChatOption& option)
{
    if (option.icon.ends_with(".png"))
        return {Sprite::create(option.icon), nullptr, text(option.caption), option.choose};
    return {
        Sprite::createWithFrameName("chat" + option.icon + ".png"),
        Sprite::createWithFrameName("chatSelected" + option.icon + ".png"), text(option.caption),
        option.choose};
}
}

void showChatOptions(Node* panel, Point inWorld, const std::vector<ChatOption>& options)
{
    std::vector<OptionStrip::Option> strip;
    for (const ChatOption& option : options) strip.push_back(withIcons(option));
    put(panel, OptionStrip::create(NineSlice::createWithFrameName("chatoptionBG.png"), strip))
        .at(panel->toNodeSpace(inWorld))
        .z(OptionsZ);
}
