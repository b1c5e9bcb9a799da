/*
 * Wraps a text by adding up character widths and breaking before the one that no longer fits; the
 * result is built apart and replaces the caller's text at the very end, so an error on the way
 * leaves that untouched.
 */
#include "common/text/CStrWrap.h"

#include "common/text/TTFHelper.h"
#include "common/text/utf8_utils.h"

#include <cstdio>

void CStrWrap::init()
{
    m_string = nullptr;
    setFont("Arial", 25);
    m_width = 255;
}

void CStrWrap::setFont(const char* name, float size)
{
    m_fontName = name;
    m_fontSize = size;
}

void CStrWrap::doProcess()
{
    if (!m_string) return;
    TTFHelper& font = *TTFHelper::getInstance();
    font.openFont(m_fontName, unsigned(m_fontSize));

    std::string output;
    const char *rest = m_string->data(), *end = rest + m_string->size();   // rest is not in the output yet
    float lineWidth = 0;
    for (const char* at = rest; at < end; at += utf8_utils::utf8_length(*at))
    {
        auto code = uint16_t(utf8_utils::utf8_get_char(at));
        if (code == 0xffff)
        {
            std::puts("error");
            return;
        }
        int width = font.getWCharWidth(code);
        // At a width of 255, characters of 100 break before the third, which starts the next line
        // with 100.
        if (code != '\n' && lineWidth + width <= m_width)
        {
            lineWidth += width;
            continue;
        }
        output.append(rest, at);
        // A line break in the text is copied with the next piece, so none is added for it.
        if (code != '\n') output += '\n';
        rest = at;
        lineWidth = float(width);
    }
    output.append(rest, end);
    if (lineWidth > m_width)   // a last character that is wider than a line
    {
        output += '\n';
        lineWidth = 0;
    }
    m_wrapedWidth = lineWidth;
    *m_string = output;
}
