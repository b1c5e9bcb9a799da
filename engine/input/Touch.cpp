#include "engine/input/Touch.h"

#include "engine/scene/Node.h"

bool Touch::isOn(const Node* node) const
{
    Rect box = node->boundingBox();
    if (node->getParent()) box = node->getParent()->getWorldTransform().box(box);
    return box.contains(m_location);
}
