#include "engine/input/Touch.h"

#include "engine/scene/Node.h"
#include "engine/scene/View.h"

Point Touch::getViewLocation() const
{
    return {m_location.x, View::get().getDesignSize().height - m_location.y};
}

bool Touch::isOn(const Node* node) const
{
    Size size = node->getContentSize();
    return node->getWorldTransform().box({0, 0, size.width, size.height}).contains(m_location);
}
