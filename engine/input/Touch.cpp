#include "engine/input/Touch.h"

#include "engine/scene/Node.h"
#include "engine/scene/View.h"

Point Touch::getViewLocation() const
{
    return {m_location.x, View::get().getDesignSize().height - m_location.y};
}

bool Touch::isOn(const Node* node) const
{
    Rect box = node->boundingBox();
    if (node->getParent()) box = node->getParent()->getWorldTransform().box(box);
    return box.contains(m_location);
}
