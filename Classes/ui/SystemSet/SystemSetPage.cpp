#include "ui/SystemSet/SystemSetPage.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

bool SystemSetPage::init()
{
    setContentSize(PageSize);
    for (const Rect& section : {Lower, Middle, Upper}) putBox(this, section);
    return true;
}

Rect SystemSetPage::addHeading(const Rect& section, int heading, float margin)
{
    return put(this, label(text(heading), 20, SettingsHeadingColor))
        .anchor(0, 1)
        .at(section.x + 10, section.top() - margin)
        ->boundingBox();
}
