/*
 * Writes the visible nodes of the running scene as indented text. describePlaces starts at each
 * child of the scene and treats it as a window of its own; describe then goes down from parent to
 * child and has describeLook add what a node shows. All of them write to one stream, so the order
 * of the lines is the order of the walk.
 */
#include "app/tour/Places.h"

#include "engine/render/SpriteSheets.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"

#include <sstream>

namespace
{
std::ostream& operator<<(std::ostream& out, Point point)
{
    // To one decimal: 372.46 becomes 372.5. -0.04 rounds to -0, which adding 0.0f turns into 0.
    const auto tenth = [](float value) { return std::round(value * 10) / 10 + 0.0f; };   // never -0
    return out << '(' << tenth(point.x) << ", " << tenth(point.y) << ')';
}

std::ostream& operator<<(std::ostream& out, Color3 color)
{
    return out << '(' << int(color.r) << ", " << int(color.g) << ", " << int(color.b) << ')';
}

Point cornerIn(const Node* space, const Node* node)
{
    return space->toNodeSpace(node->toWorldSpace({0, 0}));
}

void describeLook(std::ostream& out, const Node* node)
{
    if (const auto* label = dynamic_cast<const Label*>(node))
        out << "  \"" << label->getText() << "\"  " << label->getFontName() << ' ' << label->getFontSize()
            << "  " << label->getColor();
    else if (const auto* number = dynamic_cast<const NumberLabel*>(node))
        out << "  \"" << number->getText() << "\" in digits";
    else if (const std::string picture = pictureOf(node); !picture.empty())
    {
        out << "  " << picture;
        if (node->getColor() != White) out << "  tinted " << node->getColor();
    }
    // From here on, only what differs from the default is written, so a plain node's line stays
    // short.
    if (node->getOpacity() < 255) out << "  opacity " << node->getOpacity();
    if (node->getScaleX() != 1 || node->getScaleY() != 1)
        out << "  scaled " << node->getScaleX() << ", " << node->getScaleY();
    if (node->getZOrder()) out << "  z " << node->getZOrder();
}

void describe(std::ostream& out, Node* node, const Node* window, int depth)
{
    // A hidden node takes its whole subtree with it, even children that are visible themselves.
    if (!node->isVisible()) return;
    const Size size = node->getContentSize();
    out << std::string(2 * depth, ' ') << cornerIn(node->getParent(), node) << ' ' << size.width << " x "
        << size.height;
    // Left out where it adds nothing: right below the window both places are the same, and the
    // window's corner in itself is (0, 0).
    if (node->getParent() != window && node != window) out << " = " << cornerIn(window, node);
    describeLook(out, node);
    out << '\n';
    for (const auto& child : node->getChildren()) describe(out, child.get(), window, depth + 1);
}
}

std::string pictureOf(const Node* node)
{
    const auto* sprite = dynamic_cast<const Sprite*>(node);
    if (!sprite || !sprite->getTexture()) return "";
    // Frames of a sheet share its texture, so it takes the rectangle as well to tell them apart.
    // Without a frame, the texture's own name is used.
    const std::string frame = SpriteSheets::get().nameOf(sprite->getTexture(), sprite->getTextureRect());
    return frame.empty() ? TextureCache::get().nameOf(sprite->getTexture()) : frame;
}

std::string describePlaces()
{
    std::ostringstream out;
    for (const auto& window : Director::get().getRunningScene()->getChildren())
        describe(out, window.get(), window.get(), 0);
    return out.str();
}
