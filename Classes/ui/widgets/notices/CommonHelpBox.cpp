/*
 * Builds a window as high as its text, up to a limit, and scrolls the text inside it. Closing it
 * leaves a short guard on the scene against a second tap.
 */
#include "ui/widgets/notices/CommonHelpBox.h"

#include "common/text/Format.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr float TextWidth = 360, Margin = 20, MaxHeight = 500;
}

CommonHelpBox* CommonHelpBox::create(const std::string& text, int priority)
{
    return created(new CommonHelpBox, text, priority);
}

bool CommonHelpBox::init(const std::string& text, int priority)
{
    Label* help = paragraph(withLineBreaks(text), TextWidth, 18, Straw);
    // A text 300 high gives a box of 340; one of 600 gives 500, of which 460 show the text.
    const float height = std::min(help->getContentSize().height + 2 * Margin, MaxHeight);
    const Size size{TextWidth + 2 * Margin, height};
    if (text.empty() || !GameWindow::init(size, Beside::Closes)) return false;

    setTouchPriority(priority);
    put(this, gen9Sprite("tips/9SpriteTIPS.png", size)).center().z(-1);
    // One step before the window, so that a drag on the text reaches the scrolling first.
    putScrolling(this, {Margin, Margin, TextWidth, height - 2 * Margin}, help, false)
        ->setTouchPriority(priority - 1);
    return true;
}

// Beside a help text lies what costs something.
void CommonHelpBox::close()
{
    GameWindow::close();
    put(windowScene(), DoubleTapGuard::create(0.35f));
}
