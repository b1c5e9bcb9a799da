/*
 * Finds the nodes that a script's Thing means, by text, picture or effect number, and turns them
 * into a point in the world. find asks findAll for candidates, which walks the running scene
 * through nodesWhere and collect and keeps what isInSight lets pass; find then narrows, sorts and
 * picks one. The walk's order matters, as the first candidate wins when a script says no more, and
 * the later sorts are stable to keep it among equals.
 */
#include "app/tour/Sight.h"

#include "app/tour/Dress.h"
#include "engine/render/SpriteSheets.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/View.h"
#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"
#include "engine/widgets/ScrollView.h"
#include "game/Effect/Effect.h"

namespace
{
constexpr std::string_view EffectPrefix = "effect ";

using dress::undressed;
using Filter = std::function<bool(Node*)>;

bool isInSight(const Node* node)
{
    const Point middle = middleOf(node);
    // The middle goes in as a rectangle without a size, so that it can be compared with the frame,
    // which is measured in pixels.
    const Rect pixel = View::get().toPixels({middle.x, middle.y, 0, 0});
    const Size frame = View::get().getFrameSize();
    if (!Rect{0, 0, frame.width, frame.height}.contains({pixel.x, pixel.y})) return false;
    // Begins at the parent, so a view is not tested against itself. With views inside each other,
    // the middle must lie within all of them.
    for (const Node* above = node->getParent(); above; above = above->getParent())
    {
        auto* view = dynamic_cast<const ScrollView*>(above);
        if (!view) continue;
        const Size size = view->getViewSize();
        if (!Rect{0, 0, size.width, size.height}.contains(view->toNodeSpace(middle))) return false;
    }
    return true;
}

void collect(Node* node, const Filter& isWanted, std::vector<Node*>& found)
{
    if (!node || !node->isVisible()) return;
    const auto children = node->getChildren();
    // Last child first and the node after its children, since later children are drawn over
    // earlier ones. Children are visited even if the node's own middle is out of sight, as theirs
    // may not be.
    for (auto child = children.rbegin(); child != children.rend(); ++child) collect(*child, isWanted, found);
    if (isWanted(node) && isInSight(node)) found.push_back(node);
}

std::vector<Node*> nodesWhere(const Filter& isWanted)
{
    std::vector<Node*> found;
    collect(Director::get().getRunningScene(), isWanted, found);
    return found;
}

std::string textOf(const Node* node)
{
    // Texts go through undressed just as the wanted name does in findAll; otherwise the two would
    // not compare alike.
    if (auto* label = dynamic_cast<const Label*>(node)) return undressed(label->getText());
    if (auto* digits = dynamic_cast<const NumberLabel*>(node)) return undressed(digits->getText());
    return "";
}

std::vector<Node*> findPictures(const std::string& name)
{
    const SpriteFrame* frame = SpriteSheets::get().find(name);
    const Texture* texture = TextureCache::get().find(name);
    return nodesWhere([&](Node* node) {
        auto* sprite = dynamic_cast<Sprite*>(node);
        // Without the test for null, an unknown name would match each sprite that has no texture.
        return sprite && (sprite->isFrameDisplayed(frame) || (texture && sprite->getTexture() == texture));
    });
}

std::vector<Node*> findEffects(int id)
{
    return nodesWhere([id](Node* node) {
        auto* effect = dynamic_cast<Effect*>(node);
        return effect && effect->getEffectId() == id;
    });
}

// Rows may be a little uneven.
std::pair<int, float> readingOrder(const Node* node)
{
    const Point middle = middleOf(node);
    // The row is negated as y grows upwards and the top row comes first. Middles at 199 and 201
    // both round to row 50 and are ordered by x; one at 180 is in row 45 and comes later.
    return {-int(std::lround(middle.y / 4)), middle.x};
}
}

std::vector<Node*> nodesInSight()
{
    return nodesWhere([](Node*) { return true; });
}

Point middleOf(const Node* node)
{
    if (dynamic_cast<const Effect*>(node))
        return node->toWorldSpace({0, 0});   // it is drawn around its place
    return node->toWorldSpace(node->getContentSize().middle());
}

std::vector<Node*> findAll(const std::string& dressedName)
{
    const std::string name = undressed(dressedName);
    // The ending is tested first, then the prefix, and a plain text is what remains. "=Lv.6" finds
    // only that very text, while "Lv.6" finds "Lv.60", too.
    if (name.ends_with(".png") || name.ends_with(".jpg")) return findPictures(name);
    if (name.starts_with(EffectPrefix)) return findEffects(std::atoi(name.c_str() + EffectPrefix.size()));
    if (name.starts_with('=')) return nodesWhere([&](Node* node) { return textOf(node) == name.substr(1); });
    return nodesWhere([&](Node* node) { return textOf(node).find(name) != std::string::npos; });
}

std::optional<Point> find(const Thing& thing)
{
    if (thing.name.empty()) return thing.offset;
    std::vector<Node*> nodes = findAll(thing.name);
    auto isMore = [&](Node* node) { return textOf(node) != undressed(thing.name); };
    // If some text is exactly the name, those that merely contain it are dropped: "OK" then beats
    // "OK, go on". Pictures and effects never equal their name as a text, so all of them stay.
    if (!thing.nth && !thing.near && !std::ranges::all_of(nodes, isMore)) std::erase_if(nodes, isMore);
    if (thing.nth) std::ranges::stable_sort(nodes, {}, readingOrder);
    if (thing.near)
    {
        // A landmark that isn't in sight makes the whole search fail, rather than fall back to a
        // node somewhere else.
        const auto landmark = find(*thing.near);
        if (!landmark) return {};
        auto distance = [&](Node* node) {
            const Point way = middleOf(node) - *landmark;
            return std::hypot(way.x, way.y);
        };
        if (thing.within) std::erase_if(nodes, [&](Node* node) { return distance(node) > *thing.within; });
        // With nth as well, this counts from the nearest one, and nodes equally far away stay in
        // reading order.
        std::ranges::stable_sort(nodes, {}, distance);
    }
    // Both 0 and 1 mean the first. A place beyond the last node gives nothing: nth 3 of two nodes,
    // for example.
    const std::size_t place = std::max(thing.nth, 1) - 1;
    if (place >= nodes.size()) return {};
    return middleOf(nodes[place]) + thing.offset;
}

std::string textsInSight()
{
    std::string texts;
    for (const Node* node : nodesInSight())
        if (!textOf(node).empty()) texts += " \"" + textOf(node) + '"';
    return texts;
}
