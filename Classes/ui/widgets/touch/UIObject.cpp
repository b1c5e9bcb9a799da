/*
 * Ties a node's stay in the running scene to its place in the touch manager of its touch priority:
 * entering adds it, leaving removes it. The exclusive mode is asked of the same manager.
 */
#include "ui/widgets/touch/UIObject.h"

#include "ui/widgets/touch/UITouchManager.h"

void UIObject::setTouchPriority(int priority)
{
    if (isRunning()) UITouchManager::create(m_touchPriority)->removeTouchable(this);
    m_touchPriority = priority;
    if (isRunning()) UITouchManager::create(m_touchPriority)->addTouchable(this);
}

void UIObject::setLevelTouchPriority(int priority)
{
    UITouchable::setLevelTouchPriority(priority);
    // The place in the list is settled on insertion, so the widget leaves and joins again for the
    // new level to count.
    setTouchPriority(m_touchPriority);
}

void UIObject::onEnter()
{
    Node::onEnter();
    UITouchManager::create(m_touchPriority)->addTouchable(this);
}

void UIObject::onExit()
{
    Node::onExit();
    UITouchManager::create(m_touchPriority)->removeTouchable(this);
}

void UIObject::openExclusiveMode()
{
    UITouchManager::create(m_touchPriority)->toOpenExclusiveMode(this);
}

void UIObject::closeExclusiveMode()
{
    UITouchManager::create(m_touchPriority)->toCloseExclusiveMode(this);
}
