/*
 * Shows a column of rows as a tip in a ScrollBox, at most 400 high and scrolled beyond that. The
 * tag ties it together: show closes the box that has it and gives it to the new one, and close
 * finds the box by it in the scene.
 */
#include "ui/widgets/lists/TipColumn.h"

#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/lists/ScrollBox.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

bool TipColumn::init()
{
    if (!Column::init(0, Align::Left)) return false;

    addGap(0);   // gives it its width
    return true;
}

void TipColumn::show(Point point, int tag, int touchPriority)
{
    constexpr int ZOrder = 9998;
    close(tag);
    ScrollBox* box =
        Placed(showScrollTip(point, this, touchPriority, {6, 10}, {Width, 400})).tag(tag).z(ZOrder);
    put(box, DoubleTapGuard::createForOpening());
}

void TipColumn::close(int tag)
{
    // Does nothing when no box has the tag.
    if (auto* box = dynamic_cast<ScrollBox*>(windowScene()->getChildByTag(tag))) box->closeScrollBox();
}

void TipColumn::addRow(Node* row, float gap)
{
    append(row);
    addGap(gap);
}

void TipColumn::addSeparator()
{
    addRow(stretched("PublicResource/Separator.png", {Width, 0}));
}

void TipColumn::addGap(float height)
{
    append(Placed(Node::create()).size(Width, height));
}
