#include "ui/widgets/notices/CommonHelpBox.h"

#include "engine/widgets/ScrollView.h"
#include "ui/widgets/lists/Column.h"

namespace
{
constexpr float TextWidth = 360, Margin = 20, MaxHeight = 500;

std::string formatStr(std::string text)
{
    for (std::size_t at = 0; (at = text.find("\\n", at)) != std::string::npos; ++at)
        text.replace(at, 2, 1, '\n');
    return text;
}
}

CommonHelpBox* CommonHelpBox::create(const std::string& text, int priority)
{
    return created(new CommonHelpBox, text, priority);
}

bool CommonHelpBox::init(const std::string& text, int priority)
{
    Label* help = paragraph(formatStr(text), TextWidth, 18, {255, 239, 148});
    const float height = std::min(help->getContentSize().height + 2 * Margin, MaxHeight);
    const Size size{TextWidth + 2 * Margin, height};
    NineSlice* background = gen9Sprite("tips/9SpriteTIPS.png", size);
    if (text.empty() || !background || !GameWindow::init(size, Beside::Closes)) return false;

    setTouchPriority(priority);
    put(this, background).center().z(-1);
    putScrolling(this, {Margin, Margin, TextWidth, height - 2 * Margin}, help, false)
        ->setTouchPriority(priority - 1);
    return true;
}
