/*
 * Keeps a widget registered with UIMultiTouchManager for as long as it is in the running scene.
 */
#include "ui/widgets/touch/UIMTObject.h"

#include "ui/widgets/touch/UIMultiTouchManager.h"

void UIMTObject::setLevelTouchPriority(int priority)
{
    UITouchable::setLevelTouchPriority(priority);
    if (!isRunning()) return;
    // Registers it anew under the new priority. A finger that holds it is lost by this, and
    // onTouchLost() is called.
    UIMultiTouchManager::get()->removeTouchable(this);
    UIMultiTouchManager::get()->addTouchable(this);
}

void UIMTObject::onEnter()
{
    Node::onEnter();
    UIMultiTouchManager::get()->addTouchable(this);
}

void UIMTObject::onExit()
{
    Node::onExit();
    UIMultiTouchManager::get()->removeTouchable(this);
}
