/*
 * Finds the uppermost cover layer at a touch by comparing places in the scene tree. Each layer
 * lists itself while it is in the scene; `findTop` goes through that list, and `touchBegan` claims
 * a touch only for the layer found.
 */
#include "engine/scene/CoverLayer.h"

namespace
{
std::vector<WeakPtr<CoverLayer>>& coversInScene()
{
    static auto& covers = *new std::vector<WeakPtr<CoverLayer>>;
    return covers;
}

std::vector<Node*> pathFromRoot(Node* node)
{
    std::vector<Node*> path;
    for (; node; node = node->getParent()) path.insert(path.begin(), node);
    return path;
}

// A node counts as lying under its children.
bool liesUnder(Node* node, Node* other)
{
    // The paths from the root part at the first differing nodes, and there the order among
    // siblings decides: for root-A-B and root-C it is A against C.
    const std::vector<Node*> path = pathFromRoot(node), otherPath = pathFromRoot(other);
    const auto [branch, otherBranch] = std::ranges::mismatch(path, otherPath);
    // False for the node itself or an ancestor as `other`, and for nodes of separate trees.
    if (otherBranch == otherPath.end() || branch == path.begin()) return false;
    if (branch == path.end()) return true;
    // `getChildren` sorts first, so places in this list follow the z-order.
    const auto siblings = (*branch)->getParent()->getChildren();
    auto placeOf = [&](Node* child) { return std::ranges::find(siblings, child, &RefPtr<Node>::get); };
    return placeOf(*branch) < placeOf(*otherBranch);
}
}

void CoverLayer::onEnter()
{
    coversInScene().push_back(this);
    Layer::onEnter();
}

void CoverLayer::onExit()
{
    std::erase_if(coversInScene(), [this](const auto& cover) { return !cover || cover == this; });
    Layer::onExit();
}

CoverLayer* CoverLayer::findTop(const Touch* touch)
{
    CoverLayer* top = nullptr;
    for (const auto& cover : coversInScene())
    {
        if (!cover || !cover->isTouchEnabled() || !cover->isShown() || !cover->covers(touch)) continue;
        if (!top || liesUnder(top, cover.get())) top = cover.get();
    }
    return top;
}

bool CoverLayer::hides(Node* node, int priority)
{
    return node && priority > Uncoverable && liesUnder(node, this);
}
