/*
 * Gives a settings page its size and draws its framed sections; the heading's box, which
 * addSection returns, lets a page lay out its contents below.
 */
#include "ui/SystemSet/SystemSetPage.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

bool SystemSetPage::init()
{
    setContentSize(PageSize);
    return true;
}

Rect SystemSetPage::addSection(const Rect& section, int heading, float margin)
{
    putBox(this, section);
    return put(this, label(text(heading), 20, Cream))
        .anchor(0, 1)
        .at(section.x + 10, section.top() - margin)
        ->boundingBox();
}
