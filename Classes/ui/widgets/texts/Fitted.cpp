#include "ui/widgets/texts/Fitted.h"

#include "engine/text/Label.h"

Label* fitted(Label* label, float width)
{
    for (int size = label->getFontSize(); size > 1 && label->getContentSize().width > width;)
        label->setFontSize(--size);
    return label;
}
