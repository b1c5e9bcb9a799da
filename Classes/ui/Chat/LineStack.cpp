/*
 * Keeps the lines in one tall node whose own y is the scroll position: 0 shows the newest line,
 * and a negative y brings older ones into view.
 */
#include "ui/Chat/LineStack.h"

#include "ui/RichText/MultiFunctionalMessage.h"

namespace
{
constexpr float Gap = 1;
}

LineStack* LineStack::create(Size view, std::size_t capacity)
{
    return created(new LineStack, view, capacity);
}

bool LineStack::init(Size view, std::size_t capacity)
{
    m_view = view;
    m_capacity = capacity;
    setContentSize(view);
    return true;
}

void LineStack::add(MultiFunctionalMessage* line)
{
    m_lines.push_back(put(this, line).anchor(0, 0));
    // Who has scrolled up goes on reading where he is.
    const float height = line->getAbsHeight() + Gap;
    // From y = -60, a new line that takes 31 with its gap moves the stack to -91. Nearer to the
    // bottom it stays, and the new line shows.
    if (getPositionY() <= -height) setPositionY(getPositionY() - height);
    if (m_lines.size() > m_capacity)
    {
        m_lines.front()->removeFromParent();
        m_lines.pop_front();
    }
    stack();
}

void LineStack::stack()
{
    float height = 0;
    for (const MultiFunctionalMessage* line : m_lines) height += line->getAbsHeight() + Gap;
    float y = std::max(height, m_view.height);
    setContentSize({m_view.width, y});
    // A stack 400 high in a view of 306 goes down to -94 at most.
    setPositionY(std::max(getPositionY(), m_view.height - y));   // or a gap opens over the oldest one
    for (MultiFunctionalMessage* line : m_lines) line->setPosition(0, y -= line->getAbsHeight() + Gap);
}
