/*
 * Builds a dialog from a layout, adds three number wheels to it, and keeps OK disabled and slate
 * while a wheel turns. The wheels report to adjustOkButton, which ignores the kind of event and
 * asks them for their state.
 */
#include "ui/widgets/numbers/NumScrollBox.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "engine/text/Label.h"
#include "game/guide/GuideResultManager.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/texts/Colors.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int OkElement = 801;   // of the tutorial
}

NumScrollBox* NumScrollBox::create()
{
    return created(new NumScrollBox);
}

bool NumScrollBox::init()
{
    Layer::init();
    UIGLayer::LoadLayer(this, "Slide/Slide.txt");
    m_ok = UIGLayer::getItem(this, 3);
    m_cancel = UIGLayer::getItem(this, 4);
    m_wheels = NumWheels::create(3, 103);
    // The rest of the class uses these three without asking for null, so a layout that lacks a
    // button has to fail here.
    if (!m_ok || !m_cancel || !m_wheels) return false;

    const std::pair<int, int> texts[] = {{2, Text::BuyHowMany}, {8, Text::Buy}, {9, Text::Cancel}};
    for (auto [tag, id] : texts)
        if (auto* label = dynamic_cast<Label*>(getChildByTag(tag))) label->setText(text(id));
    put(m_ok->getParent(), m_wheels).at(324, 250).z(1);
    m_wheels->setEventCallback(this, &NumScrollBox::adjustOkButton);

    const int store = saturated(int64_t(GuideWindow::FirstStore) + tutorial().GetShopID());
    tutorial().AddUIElement(nullptr, m_ok, ElementKind::Button, store, OkElement);
    takeTouches(0);
    put(this, DoubleTapGuard::createForOpening());
    return true;
}

void NumScrollBox::setTouchPriority(int priority)
{
    Layer::setTouchPriority(priority);
    // With 0 for the dialog, the buttons' layer gets -1 and each wheel -21, as NumWheels adds its
    // own -20.
    static_cast<Layer*>(m_ok->getParent())->setTouchPriority(priority - 1);
    m_wheels->setTouchPriority(priority - 1);
}

void NumScrollBox::adjustOkButton()
{
    m_ok->setEnabled(!m_wheels->isScrolling());
    m_ok->setColor(m_wheels->isScrolling() ? Slate : White);
}
