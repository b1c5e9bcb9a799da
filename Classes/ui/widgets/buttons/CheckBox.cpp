/*
 * A check box whose state is the visibility of its tick, with no separate flag. A tap that begins
 * and ends in the touch area flips it through setCheck, which then calls the handler for the new
 * state.
 */
#include "ui/widgets/buttons/CheckBox.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/Looks.h"

CheckBox* CheckBox::create(Node* box, Node* tick)
{
    return created(new CheckBox, box, tick);
}

bool CheckBox::init(Node* box, Node* tick)
{
    if (!box) box = orRoom(nullptr, {40, 40});
    if (!tick) tick = Node::create();
    setIgnoreAnchorForPosition(false);
    setContentSize(box->getContentSize());
    put(this, box).center();
    put(box, m_pTick = tick).center();
    setCheck(false, false);
    setTouchEnabled(true);
    return true;
}

void CheckBox::setCheck(bool checked, bool notify)
{
    m_pTick->setVisible(checked);
    if (notify) (checked ? m_check : m_uncheck)(this);
}

void CheckBox::setDescript(const std::string& text, Point offset, int fontSize, Color3 color)
{
    if (!m_pCaption) m_pCaption = put(this, Label::create(text, "Arial", fontSize)).anchor(0, 0);
    m_pCaption->setText(text);
    m_pCaption->setFontSize(fontSize);
    m_pCaption->setColor(color);
    m_pCaption->setPosition(Point{getContentSize().width, 0} + offset);
}

void CheckBox::fitCaption(float right)
{
    const float room = right - m_pCaption->getPositionX(), width = m_pCaption->getContentSize().width;
    // Only shrinks: with 150 of room, a caption 300 wide gets scale 0.5 and one 100 wide keeps 1.
    // It needs setDescript first.
    m_pCaption->setScale(width > room ? room / width : 1);
}

void CheckBox::setTouchPriority(int priority)
{
    if (m_nTouchPriority == priority) return;
    m_nTouchPriority = priority;
    if (!isTouchEnabled()) return;
    // Off and on again registers the box anew, which also lowers the new priority by the number of
    // nodes above.
    setTouchEnabled(false);
    setTouchEnabled(true);
}

void CheckBox::registerWithTouchDispatcher()
{
    // The field itself changes: a priority of -1 under three nodes becomes -4 and stays so.
    for (Node* above = getParent(); above; above = above->getParent()) --m_nTouchPriority;
    TouchDispatcher::get().addTargeted(this, m_nTouchPriority, true);
}

bool CheckBox::touchBegan(Touch* touch)
{
    Size size = getContentSize();
    // Grows the area evenly around the middle: a scale of 1.5 on a box 40 by 40 adds 10 on each
    // side.
    float x = (m_fTouchScale - 1) * size.width / 2, y = (m_fTouchScale - 1) * size.height / 2;
    Rect area{-x, -y, size.width + 2 * x, size.height + 2 * y};
    return isShown() && area.contains(toNodeSpace(touch)) && ScrollView::leavesTouchTo(this, touch);
}

void CheckBox::touchEnded(Touch* touch)
{
    // Repeats the test of the start, so a finger that slid off changes nothing.
    if (!touchBegan(touch)) return;
    playSound(m_sound);
    setCheck(!isCheck(), true);
}
