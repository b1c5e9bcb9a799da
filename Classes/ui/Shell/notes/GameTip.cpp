/*
 * Shows a server's rich text in a scrolling notice window, and turns the server's escaped form
 * into UTF-8. The two are independent: GameTip takes its text as given, so an escaped one has to
 * go through decodeEscapes first.
 */
#include "ui/Shell/notes/GameTip.h"

#include "common/text/utf8_utils.h"
#include "game/guide/GuideResultManager.h"
#include "game/guide/LockScreen.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/lists/UIScrollBar.h"

#include <charconv>

namespace
{
constexpr int Priority = LockScreen::Priority - 1;   // it can be closed whatever a guide wants
constexpr float BoxHeight = 365, Margin = 5;
constexpr int MostEscapes = 5002;
}

GameTip* GameTip::create(const std::string& text)
{
    return created(new GameTip, text);
}

bool GameTip::init(const std::string& text)
{
    tutorial().AddUI(this, GuideWindow::Other);
    MultiFunctionalMessage* message = MultiFunctionalMessage::create();
    message->setRectWidth(BoxWidth - 2 * Margin);
    message->setFont("Arial", 18);
    message->appendString(text);
    // The height is known only once the text has been appended.
    message->setContentSize({BoxWidth - 2 * Margin, message->getAbsHeight()});
    put(this, UIScrollBar::create(addFrame(ShellText::ServerTipTitle, BoxHeight, message, Margin, Priority)));
    return true;
}

std::string decodeEscapes(const std::string& escaped)
{
    std::string decoded;
    std::size_t position = 0;
    for (int count = 0; count < MostEscapes; ++count)
    {
        position = escaped.find("\\U", position);
        if (position == std::string::npos) break;
        // The search goes on right behind the mark, so an escape without a number can't be found
        // again. After MostEscapes of them the rest is dropped.
        position += 2;
        unsigned code = 0;   // which stands for nothing, when there is no number or too large a one
        // Reads hexadecimal digits up to the first other character: 48 and 69 give "Hi".
        std::from_chars(escaped.data() + position, escaped.data() + escaped.size(), code, 16);
        decoded += utf8_utils::utf8FromCodePoint(code);
    }
    return decoded;
}
