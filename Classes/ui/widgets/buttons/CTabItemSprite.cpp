/*
 * A menu item that owns a page and shows it when activated. The page joins the tab's parent at the
 * first opening; after that it is only shown or hidden.
 */
#include "ui/widgets/buttons/CTabItemSprite.h"

#include "engine/scene/Layer.h"

CTabItemSprite* CTabItemSprite::create(Node* normal, Node* selected, Node* content, Node* disabled)
{
    CTabItemSprite* tab = created(new CTabItemSprite, normal, selected, disabled, Click());
    tab->setAnchorPoint({0, 0});
    tab->m_content = content;
    return tab;
}

void CTabItemSprite::activate()
{
    if (!isEnabled()) return;
    if (m_content && !m_content->getParent() && getParent()) put(getParent(), m_content.get()).at(0, 0);
    showPage(true);
    // The view's listener hears of the opening before the tab's own click handler runs.
    call(m_notifier, &TabItemNotify::onActiveNotify, this);
    MenuItem::activate();
}

void CTabItemSprite::setEnabled(bool enabled)
{
    // Setting the same state again must not hide the open page.
    if (enabled == isEnabled()) return;
    MenuItem::setEnabled(enabled);
    inactivate();
}

void CTabItemSprite::setPicture(Look look, Node* picture)
{
    MenuItem::setPicture(look, picture);
    inactivate();
}

void CTabItemSprite::showPage(bool shown)
{
    if (m_content) m_content->setVisible(shown);
    // A hidden page that is a layer must also stop taking touches.
    if (auto* layer = dynamic_cast<Layer*>(m_content.get())) layer->setTouchEnabled(shown);
}
