/*
 * Works out a node's rectangle in its own, its parent's or world space, and moves a node towards a
 * target step by step. The world rectangles share one helper, which converts just a corner. The
 * movement must be called again each frame until it answers true.
 */
#include "common/nodes/NodeGeometry.h"

#include "common/nodes/Vector2D.h"

namespace
{
Rect inWorld(const Node* node, Point corner)
{
    if (Node* parent = node->getParent()) corner = parent->toWorldSpace(corner);
    // The bounding box is measured in the parent's space, so a scaled parent moves the corner but
    // leaves this size as it is.
    Rect box = node->boundingBox();
    return {corner.x, corner.y, box.width, box.height};
}

// Whether the step covers the distance, both cut to whole points.
bool reaches(float step, float distance)
{
    // Signs don't count: a step of 2.5 covers 2.9, as 2 < 3, but not 3.1.
    return std::abs(std::trunc(distance)) < std::abs(std::trunc(step)) + 1;
}
}

Rect getBoundingRect(const Node* node)
{
    if (!node) return {};
    Size size = node->getContentSize();
    float width = size.width * node->getScaleX(), height = size.height * node->getScaleY();
    Point anchor = node->getAnchorPoint();
    return {-anchor.x * width, -anchor.y * height, width, height};
}

Rect getTransRect(const Node* node)
{
    if (!node) return {};
    Size size = node->getContentSize();
    Point anchor = node->getAnchorPoint(), position = node->getPosition();
    return {position.x - size.width * anchor.x, position.y - size.height * anchor.y, size.width, size.height};
}

Rect getNodeToWorldRect(const Node* node)
{
    return node ? inWorld(node, node->getPosition()) : Rect{};
}

Rect getViewRect(const Node* node)
{
    if (!node) return {};
    Rect box = node->boundingBox();
    return inWorld(node, {box.x, box.y});
}

Point getNodeMidPoint(const Node* node)
{
    if (!node) return {};
    Rect box = node->boundingBox();
    return box.middle();
}

bool updateMoveTo(Node* node, Point target, float speed, float seconds)
{
    Point position = node->getPosition(), way = getNormalizeVector(position, target);
    // At speed 100 a tenth of a second gives 10 points sideways but 5 straight up.
    Point step = way * (std::hypot(speed / 2 * way.y, speed * way.x) * seconds);
    // Both axes must be within reach; the target is then set exactly, so that the node doesn't
    // overshoot.
    if (reaches(step.x, position.x - target.x) && reaches(step.y, position.y - target.y))
    {
        node->setPosition(target);
        return true;
    }
    node->setPositionX(position.x + step.x);
    node->setPositionY(position.y + step.y);
    return false;
}
