/*
 * Shows one of three pictures for a tab's state and turns a tap into a selection. Taps and the
 * menu both go through setIsSelect, which updates the look, tells the notifier and then runs the
 * tab's own handler. A finger that strays too far gives up the tap, which leaves the gesture to
 * scrolling.
 */
#include "ui/widgets/lists/ScrollMenuItem.h"

#include "game/world/Music.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr float MoveTolerance = 6;
constexpr Color3 Dim{130, 120, 90};
}

ScrollMenuItem* ScrollMenuItem::create(Node* normal, Node* selected, Node* disabled)
{
    return created(new ScrollMenuItem, normal, selected, disabled);
}

bool ScrollMenuItem::init(Node* normal, Node* selected, Node* disabled)
{
    if (!normal) return false;
    m_pNormal = normal;
    m_pSelectedImage = selected ? selected : normal;
    m_pDisabled = disabled ? disabled : normal;
    setContentSize(normal->getContentSize());
    for (Node* picture : {normal, selected, disabled}) put(this, picture).center();
    // The touch is not kept from others, so the strip can also be dragged by its tabs.
    takeTouches(0, false);
    __refereshMenuItem();
    return true;
}

void ScrollMenuItem::__refereshMenuItem()
{
    // Being disabled outweighs being selected. Pictures are compared by pointer, so one that
    // stands in for another state is not hidden by mistake.
    Node* shown = !m_bEnabled ? m_pDisabled : m_bSelected ? m_pSelectedImage : m_pNormal;
    for (Node* picture : {m_pNormal, m_pSelectedImage, m_pDisabled}) picture->setVisible(picture == shown);
    if (m_pCaption) m_pCaption->setColor(m_bSelected ? Bright : Dim);
}

void ScrollMenuItem::setIsSelect(bool selected)
{
    // A repeated call must not run the handlers twice, as they build and remove what the tab
    // shows.
    if (m_bSelected == selected) return;
    m_bSelected = selected;
    __refereshMenuItem();
    // The notifier comes first: the menu deselects the old tab within this call, so that tab's
    // content is removed before the handler below builds the new one.
    call(
        m_pNotifier, selected ? &ScrollMenuItemNotify::onSelectItem : &ScrollMenuItemNotify::onUnselectItem,
        this);
    (selected ? m_select : m_unselect)(this);
}

void ScrollMenuItem::setEnable(bool enabled)
{
    if (m_bEnabled == enabled) return;
    m_bEnabled = enabled;
    // The mark is cleared directly, so neither the notifier nor the unselect handler hears of it.
    if (!enabled) m_bSelected = false;
    setTouchEnabled(enabled);
    __refereshMenuItem();
}

void ScrollMenuItem::setDescript(const std::string& text, Point offset, int fontSize)
{
    if (!m_pCaption) m_pCaption = put(this, Label::create(text, "Arial", fontSize, {.outline = 1}));
    m_pCaption->setText(text);
    m_pCaption->setFontSize(fontSize);
    m_pCaption->setPosition(getAnchorPointInPoints() + offset + Point{0, -7});
    __refereshMenuItem();
}

bool ScrollMenuItem::touchBegan(Touch* touch)
{
    m_touchStart = touch->getLocation();
    m_bTouchInside = isTapped(this, touch);
    return m_bTouchInside;
}

void ScrollMenuItem::touchMoved(Touch* touch)
{
    // Once lost, the tap stays lost for this gesture, even if the finger comes back.
    if (distance(touch->getLocation(), m_touchStart) >= MoveTolerance) m_bTouchInside = false;
}

void ScrollMenuItem::touchEnded(Touch* touch)
{
    touchMoved(touch);   // a short way comes with the end only
    if (!m_bTouchInside || m_bSelected || !isTapped(this, touch)) return;
    call(m_pNotifier, &ScrollMenuItemNotify::notifyTouchItem, this);
    setIsSelect(true);
    playSound(Sound::ItemSelected);
}
