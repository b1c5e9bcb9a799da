/*
 * Puts a label into a layer of the same size, which follows one finger and tells the handler when
 * it comes down and when it is lifted. touchBegan() remembers the finger in m_touch, and
 * touchEnded() or touchCancelled() forgets it. The label's size has to be copied after each change
 * of text or wrapping, since the touch area and the underline are taken from the layer's size.
 */
#include "ui/widgets/texts/extLabelTTF.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/widgets/ScrollView.h"

extLabelTTF* extLabelTTF::create(
    const std::string& text, const std::string& font, float fontSize, float strokeSize, Color3 strokeColor)
{
    return created(new extLabelTTF, text, font, fontSize, strokeSize, strokeColor);
}

bool extLabelTTF::init(
    const std::string& text, const std::string& font, float fontSize, float strokeSize, Color3 strokeColor)
{
    LabelStyle style{.outline = strokeSize, .outlineColor = strokeColor};
    put(this, m_label = Label::create(text, font, int(fontSize), style)).anchor(0, 0);
    if (!m_label) return false;
    setIgnoreAnchorForPosition(false);
    setAnchorPoint({0, 0});
    setContentSize(m_label->getContentSize());
    return true;
}

void extLabelTTF::setString(const std::string& text)
{
    m_label->setText(text);
    setContentSize(m_label->getContentSize());
}

void extLabelTTF::wrap(float width)
{
    m_label->setAlign(Align::Left);
    m_label->setBox({width, 0});
    setContentSize(m_label->getContentSize());
}

void extLabelTTF::registerWithTouchDispatcher()
{
    int priority = getTouchPriority();
    // One step for each node above: with a priority of 0 and three ancestors it registers at -3.
    // The depth is counted at registration.
    for (Node* above = getParent(); above; above = above->getParent()) --priority;
    TouchDispatcher::get().addTargeted(this, priority, true);
}

bool extLabelTTF::touchBegan(Touch* touch)
{
    Size size = getContentSize();
    // A text of 100 by 20 with an extra height of 10 is touched from y = -10 to y = 30; the width
    // stays 100.
    Rect area{0, -m_extTouchHeight, size.width, size.height + 2 * m_extTouchHeight};
    if (!isShown() || !area.contains(toNodeSpace(touch)) || !ScrollView::leavesTouchTo(this, touch))
        return false;
    // A second finger is claimed, so that nothing below gets it, but it isn't remembered and the
    // handler doesn't hear of it.
    if (m_touch) return true;
    m_touch = touch;
    call(m_handler, &IExtLabelTTFHandler::OnTouchBeganTouched, touch, m_beganData);
    return true;
}

void extLabelTTF::touchCancelled(Touch* touch)
{
    if (m_touch == touch) m_touch = nullptr;
}

void extLabelTTF::touchEnded(Touch* touch)
{
    if (m_touch != touch) return;
    // Forgotten before the call, so that the label is free again whatever the handler does.
    m_touch = nullptr;
    // Wherever the finger is by now, unless it has scrolled the list that the label is in.
    if (ScrollView::leavesTouchTo(this, touch))
        call(m_handler, &IExtLabelTTFHandler::OnTouchEnded, touch, m_endedData);
}

void extLabelTTF::draw()
{
    // Along the lower edge of the whole box: of a wrapped text only the last line is underlined.
    if (m_underline) drawLine({0, 0}, {getContentSize().width, 0}, getColor());
}
