/*
 * Lays a close button and, on request, a title over a background. Both ways of creating it meet in
 * the init that takes a node, which fails on null. The close button leaves the layer unless
 * setExitCallback gives it another target.
 */
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

BlacksmithShopCommonBackground* BlacksmithShopCommonBackground::create(Size size)
{
    return created(new BlacksmithShopCommonBackground, size);
}

BlacksmithShopCommonBackground* BlacksmithShopCommonBackground::create(Node* background)
{
    return created(new BlacksmithShopCommonBackground, background);
}

Node* BlacksmithShopCommonBackground::genCommonBackground(Size size)
{
    // The borders keep their size and the middle stretches: of 466 units in width, 20 and 78 are
    // borders, so a width of 590 stretches the middle from 368 to 492.
    return orRoom(gen9Sprite("commonSmallBG.png", {0, 0, 466, 371}, {20, 90, 368, 265}, size), size);
}

bool BlacksmithShopCommonBackground::init(Size size)
{
    return init(genCommonBackground(size));
}

bool BlacksmithShopCommonBackground::init(Node* background)
{
    if (!background) return false;
    setBackground(background);
    m_pCloseButton = CreateCloseButton();
    Size size = getContentSize();
    // In a popup of 600 by 400 the button's upper right corner is at (599, 388).
    put(this, m_pCloseButton)
        .anchor(1, 1)
        .at(size.width - 1, size.height - 12)
        .click(this, &BlacksmithShopCommonBackground::exitButton);
    addTouchChild(m_pCloseButton, -1);
    return true;
}

void BlacksmithShopCommonBackground::setTitle(
    const std::string& text, int fontSize, Point offset, Color3 color)
{
    Size size = getContentSize();
    // The label is made once, and later calls only change it.
    if (!m_pTitle) m_pTitle = put(this, Label::create(text, "Arial", fontSize));
    m_pTitle->setText(text);
    m_pTitle->setFontSize(fontSize);
    m_pTitle->setColor(color);
    m_pTitle->setPosition(Point{size.width / 2, size.height - 45} + offset);
}
