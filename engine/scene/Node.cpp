/*
 * Keeps the tree of nodes that makes up a scene: who belongs to whom, who is running, where each
 * one lies and in which order they are drawn. Entering and leaving run down the tree, and code
 * called there may add or remove nodes, so the loops work on copies or on lists already taken
 * away. Transforms are made when they are asked for, the world one from the parent's and the
 * node's own. `visit` draws children with a negative z-order, then the node, then the others.
 * Actions and timers are passed on to `ActionManager` and `Scheduler`.
 */
#include "engine/scene/Node.h"

#include "engine/actions/ActionManager.h"
#include "engine/base/Log.h"
#include "engine/input/Touch.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Leaving.h"

#include <numbers>

namespace
{
// Counted over all nodes. The first number given out is 1, so a stamp of 0 can stand for having no
// parent.
unsigned lastStamp = 0, lastArrival = 0;
}

Node* Node::create()
{
    return created(new Node);
}

Node::Node() = default;

Node::~Node()
{
    Scheduler::get().cancelAll(this);
    ActionManager::get().stopAll(this);
    auto children = std::move(m_children);
    m_children.clear();
    // Children that somebody else holds outlive the node and must not point to it any more.
    for (auto& child : children) child->m_parent = nullptr;
}

void Node::addChild(Node* child, int zOrder, int tag)
{
    ASSERT(child && !child->m_parent, "a child must be a node without a parent");
    if (!child || child->m_parent) return;
    child->m_parent = this;
    child->m_zOrder = zOrder;
    child->m_tag = tag;
    child->m_arrival = ++lastArrival;
    // The last child is enough to compare with: after 0 and 5, another 5 keeps the order and a 3
    // breaks it. Sorting waits until the order is needed.
    if (!m_children.empty() && m_children.back()->m_zOrder > zOrder) m_unsorted = true;
    m_children.push_back(child);
    enterChild(child);
}

void Node::enterChild(Node* child)
{
    if (!m_running || child->m_running) return;
    CallGuard guard(child);
    child->onEnter();
    if (!child->m_parent || !child->m_parent->m_running) exitChild(child);   // it left before it had entered
}

void Node::exitChild(Node* child)
{
    // `m_leaving` stops a second exit when code called during the first one takes the child out
    // again.
    if (!child->m_running || child->m_leaving) return;
    child->m_leaving = true;
    announceLeaving(child);
    child->onExit();
    child->m_leaving = false;
}

void Node::removeChild(Node* child, bool cleanup)
{
    auto place = std::find(m_children.begin(), m_children.end(), child);
    if (place == m_children.end()) return;   // also when its own exit removes it once more
    RefPtr<Node> held = std::move(*place);
    m_children.erase(place);
    detach(held, cleanup);
}

void Node::removeChildByTag(int tag, bool cleanup)
{
    // For an unknown tag this passes null, which is not among the children, so nothing happens.
    removeChild(getChildByTag(tag), cleanup);
}

void Node::removeAllChildren(bool cleanup)
{
    // The list is emptied first, so children that are added during an exit stay.
    for (auto& child : std::exchange(m_children, {})) detach(child, cleanup);
}

void Node::removeFromParent(bool cleanup)
{
    if (m_parent) m_parent->removeChild(this, cleanup);
}

// Takes a former child out of the scene; until then it still knows its parent.
void Node::detach(Node* child, bool cleanup)
{
    // Keeps the parent alive if the child's exit drops the last other reference to it.
    RefPtr<Node> parent = child->m_parent;
    exitChild(child);
    if (cleanup) child->cleanup();
    child->m_parent = nullptr;
}

void Node::reorderChild(Node* child, int zOrder)
{
    if (!child || child->m_parent != this) return;
    child->m_zOrder = zOrder;
    // A new arrival number puts the child after its equals, as if it had just been added.
    child->m_arrival = ++lastArrival;
    m_unsorted = true;
}

void Node::setZOrder(int zOrder)
{
    if (m_parent)
        m_parent->reorderChild(this, zOrder);
    else
        m_zOrder = zOrder;
}

void Node::sortChildren()
{
    if (!std::exchange(m_unsorted, false)) return;
    std::sort(m_children.begin(), m_children.end(), [](const Node* a, const Node* b) {
        // Arrival breaks ties, as `std::sort` doesn't keep the order of equals. The signed
        // difference survives a wrap of the counter: 4294967295 - 1 becomes -2, so the older child
        // still comes first.
        return a->m_zOrder != b->m_zOrder ? a->m_zOrder < b->m_zOrder : int(a->m_arrival - b->m_arrival) < 0;
    });
}

Node* Node::getChildByTag(int tag) const
{
    for (auto& child : m_children)
        if (child->m_tag == tag) return child;
    return nullptr;
}

std::vector<RefPtr<Node>> Node::getChildren()
{
    sortChildren();
    return m_children;
}

void Node::onEnter()
{
    // Set before the children enter, because `enterChild` does nothing under a parent that isn't
    // running. A child added from here on enters at once through `addChild`; one removed meanwhile
    // is still in the copy, and the check of its parent skips it.
    m_running = true;
    m_paused = false;
    auto children = m_children;
    for (auto& child : children)
        if (child->m_parent == this) enterChild(child);
}

void Node::onExit()
{
    m_running = false;
    auto children = m_children;
    for (auto& child : children) exitChild(child);
}

void Node::cleanup()
{
    stopAllActions();
    unscheduleAll();
    auto children = m_children;
    for (auto& child : children) child->cleanup();
}

void Node::setPosition(Point position)
{
    m_position = position;
    markMoved();
}

void Node::setAnchorPoint(Point anchor)
{
    m_anchor = anchor;
    markMoved();
}

Point Node::getAnchorPointInPoints() const
{
    return {m_anchor.x * m_contentSize.width, m_anchor.y * m_contentSize.height};
}

void Node::setContentSize(Size size)
{
    m_contentSize = size;
    markMoved();
}

void Node::setScale(float scale)
{
    m_scaleX = m_scaleY = scale;
    markMoved();
}

void Node::setScaleX(float scale)
{
    m_scaleX = scale;
    markMoved();
}

void Node::setScaleY(float scale)
{
    m_scaleY = scale;
    markMoved();
}

void Node::setRotation(float degrees)
{
    m_rotation = degrees;
    markMoved();
}

void Node::setIgnoreAnchorForPosition(bool ignore)
{
    m_ignoreAnchor = ignore;
    markMoved();
}

bool Node::isShown() const
{
    for (const Node* node = this; node; node = node->m_parent)
        if (!node->isVisible()) return false;
    return true;
}

void Node::setProgram(Program* program)
{
    // Null stands for the standard one, so that all who use it share their draw calls.
    m_program = program == Renderer::get().getStandardProgram() ? nullptr : program;
}

const Transform& Node::getTransform() const
{
    if (!std::exchange(m_transformStale, false)) return m_transform;
    float cosine = 1, sine = 0;
    if (m_rotation != 0)
    {
        // With y pointing up, positive degrees turn clockwise: 90 takes (1, 0) to (0, -1).
        float angle = -m_rotation * std::numbers::pi_v<float> / 180;
        cosine = std::cos(angle);
        sine = std::sin(angle);
    }
    Transform& t = m_transform;
    t.a = cosine * m_scaleX;
    t.b = sine * m_scaleX;
    t.c = -sine * m_scaleY;
    t.d = cosine * m_scaleY;
    Point anchor = getAnchorPointInPoints();
    Point place = m_ignoreAnchor ? m_position + anchor : m_position;
    // Shifts the node so that its anchor lands on `place`. Size 100 x 40, anchor 0.5, 0.5, scale 2
    // and position 200, 100 give 200 - 2 * 50 = 100 and 100 - 2 * 20 = 60. With the anchor ignored
    // `place` is 250, 120, and the result is 150, 80.
    t.tx = place.x - t.a * anchor.x - t.c * anchor.y;
    t.ty = place.y - t.b * anchor.x - t.d * anchor.y;
    return t;
}

// Brings the world transform up to date, when the parent's is.
void Node::refreshWorld() const
{
    // A parent that moves doesn't have to tell its children: they see that its stamp differs from
    // the one they remember. Their own new transform gets a new stamp in turn, so the change
    // reaches the whole branch.
    unsigned parentStamp = m_parent ? m_parent->m_worldStamp : 0;
    if (m_worldStale || parentStamp != m_parentStamp) makeWorld(parentStamp);
}

void Node::makeWorld(unsigned parentStamp) const
{
    if (m_isWorld)
        m_world = {};
    else
        m_world = m_parent ? m_parent->m_world * getTransform() : getTransform();
    m_worldStale = false;
    m_parentStamp = parentStamp;
    m_worldStamp = ++lastStamp;
}

const Transform& Node::getWorldTransform() const
{
    // The ancestors come first, from the root down, since `refreshWorld` takes the parent's stamp
    // as current.
    if (m_parent) m_parent->getWorldTransform();
    refreshWorld();
    return m_world;
}

Rect Node::boundingBox() const
{
    Size size = getContentSize();
    // In the parent's coordinates, from the node's own size; children don't count.
    return getTransform().box({0, 0, size.width, size.height});
}

Point Node::toNodeSpace(Point world) const
{
    return getWorldTransform().inverse()(world);
}

Point Node::toNodeSpaceFromAnchor(Point world) const
{
    return toNodeSpace(world) - getAnchorPointInPoints();
}

Point Node::toWorldSpace(Point inNode) const
{
    return getWorldTransform()(inNode);
}

Point Node::toNodeSpace(const Touch* touch) const
{
    return toNodeSpace(touch->getLocation());
}

void Node::visit()
{
    if (!m_visible) return;
    refreshWorld();
    // Sorted children begin with the lowest z-order, so the first one tells whether any lie
    // behind. While they are unsorted it tells nothing, and `visitChildren` has to sort and look.
    if (m_unsorted || (!m_children.empty() && m_children.front()->m_zOrder < 0)) visitChildren(true);
    draw();
    if (m_children.empty()) return;
    refreshWorld();   // drawing may have moved it
    visitChildren(false);
}

void Node::visitChildren(bool behind)
{
    sortChildren();
    // Goes by index because drawing may change the list. When the child at 0 leaves, `--i` wraps
    // around and `++i` brings it back to 0.
    for (std::size_t i = 0; i < m_children.size(); ++i)
    {
        if ((m_children[i]->m_zOrder < 0) != behind) continue;
        RefPtr<Node> child = m_children[i];
        child->visit();
        if (i >= m_children.size() || m_children[i] != child) --i;   // one has left, and the rest moved up
    }
}

void Node::fillRect(const Rect& rect, Color4 color) const
{
    Renderer::get().add(Quad::box(getWorldTransform(), rect, color), nullptr);
}

void Node::drawLine(Point from, Point to, Color4 color) const
{
    float length = distance(from, to);
    if (length == 0) return;
    // Lays the x axis along the line: from 0, 0 to 3, 4 the length is 5 and `along` is 0.6, 0.8.
    // The box reaches 0.5 to either side, so the line is 1 thick in the node's own units.
    Point along = (to - from) * (1 / length);
    Transform place = getWorldTransform() * Transform{along.x, along.y, -along.y, along.x, from.x, from.y};
    Renderer::get().add(Quad::box(place, {0, -0.5f, length, 1}, color), nullptr);
}

Action* Node::runAction(Action* action)
{
    ActionManager::get().run(this, action);
    return action;
}

void Node::stopAllActions()
{
    ActionManager::get().stopAll(this);
}

void Node::stopActionByTag(int tag)
{
    ActionManager::get().stop(getActionByTag(tag));
}

Action* Node::getActionByTag(int tag) const
{
    return ActionManager::get().find(this, tag);
}

void Node::pause()
{
    // Reaches the children present now; entering the scene clears the mark again.
    m_paused = true;
    for (auto& child : m_children) child->pause();
}

void Node::scheduleUpdate()
{
    Scheduler::get().scheduleUpdate(this, this);
}

void Node::unscheduleUpdate()
{
    Scheduler::get().cancelUpdate(this);
}

void Node::unscheduleAll()
{
    Scheduler::get().cancelAll(this);
}
