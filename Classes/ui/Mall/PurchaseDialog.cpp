/*
 * Runs the part of a purchase dialog that doesn't depend on the offer. Moving wheels lock the
 * button, and wheels at rest renew the total; the subclass's ensureBuy sends the request and ends
 * with awaitReply. A subclass may call addTotalLine only after the wheels are added and its total
 * label exists, because the total is worked out at once.
 */
#include "ui/Mall/PurchaseDialog.h"

#include "common/Texts.h"
#include "ui/Mall/MallTexts.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"

bool PurchaseDialog::init()
{
    DialogLayout layout = PopupLayout;
    layout.beside = Beside::Passes;
    if (!DialogFrame::init({454, 487}, text(MallText::PurchaseTitle), {30, Yellow}, layout)) return false;
    addControls(ThreeNumScrollBox::create());
    return true;
}

void PurchaseDialog::addControls(NumWheels* wheels)
{
    m_wheels = put(this, wheels).anchor(0, 0).at(59, 121);
    m_wheels->setEventCallback(this, &PurchaseDialog::eventCallback);
    m_okButton = textButton(text(MallText::Confirm), {this, &PurchaseDialog::ensureBuy}, {25});
    put(this, m_okButton).anchor(0.5f, 0).at(getContentSize().width / 2, 33);
}

Placed<Line> PurchaseDialog::addTotalLine(float x, const std::vector<Node*>& pieces)
{
    const Placed<Line> line = put(this, Line::create(pieces)).anchor(0, 0.5f).at(x, 98);
    refereshTotalPrice();
    return line;
}

void PurchaseDialog::eventCallback()
{
    const bool atRest = !m_wheels->isScrolling();
    // The button waits for rest so that a count in mid-turn can't be bought, and a subclass may
    // refuse a settled count through acceptsCount.
    m_okButton->setEnableTouch(atRest && acceptsCount(), true);
    if (atRest) refereshTotalPrice();
}

void PurchaseDialog::awaitReply(int messageId)
{
    LoadingManager::Instance()->Enter({}, messageId, 12);
    // The handler runs before close, which may end the dialog and the handler with it.
    m_sent();
    close();
}
