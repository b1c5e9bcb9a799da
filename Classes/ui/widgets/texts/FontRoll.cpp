/*
 * Shows a label through a clipping rectangle. setRollIs measures the text as one line and then
 * lets it stand, wraps it or makes it run; visit draws it and moves a running one for the next
 * frame.
 */
#include "ui/widgets/texts/FontRoll.h"

#include "engine/scene/View.h"

namespace
{
constexpr float Step = 0.5f;   // a frame
}

FontRoll* FontRoll::create(
    const std::string& text, const Rect& rectangle, const std::string& font, int fontSize, Color3 color)
{
    return created(new FontRoll, text, rectangle, font, fontSize, color);
}

bool FontRoll::init(
    const std::string& text, const Rect& rectangle, const std::string& font, int fontSize, Color3 color)
{
    m_rectangle = rectangle;
    m_label =
        put(this, Label::create(text, font, fontSize, {.align = Align::Left})).anchor(0, 0).color(color);
    if (!m_label) return false;
    setRollIs(false);
    return true;
}

void FontRoll::setRollIs(bool rolls)
{
    // Takes an earlier wrapping away, which would make the measured width too small.
    m_label->setBox({});
    bool fits = m_label->getContentSize().width <= m_rectangle.width;
    m_rolls = rolls && !fits;
    if (!fits && !rolls) m_label->setBox({m_rectangle.width, 0});
    m_offset = 0;
    // Of too many lines the first ones show.
    float above = std::max(0.0f, m_label->getContentSize().height - m_rectangle.height);
    // The label is placed by its lower edge: a text 90 high in a rectangle of 60 goes down by 30,
    // so that the upper edges meet.
    m_label->setPosition(m_rectangle.x, m_rectangle.y - above);
}

void FontRoll::visit()
{
    if (!isVisible()) return;
    Renderer::get().pushClip(View::get().toPixels(getWorldTransform().box(m_rectangle)));
    Layer::visit();
    Renderer::get().popClip();
    if (!m_rolls) return;
    // A text 100 wide starts again after 200 visits.
    m_offset = m_offset + Step < m_label->getContentSize().width ? m_offset + Step : 0;
    m_label->setPositionX(m_rectangle.x - m_offset);
}
