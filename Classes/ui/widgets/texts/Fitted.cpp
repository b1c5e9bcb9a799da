/*
 * Fits a label into a width, first with smaller letters, then by cutting its text.
 */
#include "ui/widgets/texts/Fitted.h"

#include "common/text/Format.h"
#include "engine/text/Label.h"

namespace
{
constexpr int SmallestLetters = 12;
}

Label* fitted(Label* label, float width)
{
    const auto isTooWide = [&] { return width > 0 && label->getContentSize().width > width; };
    for (int size = label->getFontSize(); size > SmallestLetters && isTooWide();) label->setFontSize(--size);
    const std::string whole = label->getText();
    // Each try cuts the whole text again, so there is never more than one ellipsis.
    for (std::size_t size = whole.size(); size > 0 && isTooWide();)
        label->setText(cutText(whole, --size) + "…");
    return label;
}
