#include "engine/input/Touch.h"

#include "engine/scene/View.h"

Point Touch::getViewLocation() const
{
    return {m_location.x, View::get().getDesignSize().height - m_location.y};
}
