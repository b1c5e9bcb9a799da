/*
 * Builds the frame that the festival's choosers share. A derived window calls init first, and adds
 * its own content and the buttons only when that succeeds.
 */
#include "ui/Dumplings/DumplingDialog.h"

#include "common/Texts.h"

bool DumplingDialog::init(Size size, int title, Point titleAt, Point closeAt, const Rect& innerBox)
{
    if (!GameWindow::init(size)) return false;

    putBox(this, {0, 0, size.width, size.height}, "Mall/ejectBox.png");
    put(this, label(text(title), 25, Yellow)).at(titleAt);
    putBox(this, innerBox);
    addCloseButton().anchor(0, 0).at(closeAt);
    return true;
}

void DumplingDialog::addButtons(const Rect& leftButton, float rightX, Answer left, Answer right)
{
    // The right button takes its size and height from the left one, so both stay in one row.
    const Size size{leftButton.width, leftButton.height};
    put(this, textButton(text(left.caption), std::move(left.click), {25}, size))
        .at(leftButton.x, leftButton.y);
    put(this, textButton(text(right.caption), std::move(right.click), {25}, size)).at(rightX, leftButton.y);
}
