/*
 * Fills the upper section with a button that opens the list of confirmations over the page, and
 * draws the other two sections as empty frames.
 */
#include "ui/SystemSet/SystemSetFunction.h"

#include "ui/SystemSet/SystemSetConsume.h"
#include "ui/SystemSet/SystemSetTexts.h"

SystemSetFunction* SystemSetFunction::create()
{
    return created(new SystemSetFunction);
}

bool SystemSetFunction::init()
{
    if (!SystemSetPage::init()) return false;
    for (const Rect& unused : {Lower, Middle}) putBox(this, unused);
    addSection(Upper, SettingsText::Spending, 22);
    const Handler<UIGButton*> open{this, &SystemSetFunction::openConfirmations};
    put(this, textButton(text(SettingsText::Confirmations), open))
        .anchor(0.5f, 0)
        .at(PageSize.width / 2, Upper.y + 30);
    return true;
}

void SystemSetFunction::openConfirmations()
{
    // The dialog becomes a child of the page, so it is centred on it and moves with it.
    put(this, SystemSetConsume::create()).center();
}
