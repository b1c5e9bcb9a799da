/*
 * Turns a text into measured cells and cuts these into tokens, one after another, in the
 * constructor. Each token starts at m_at; readMarkup tries it as markup, and what it can't
 * complete becomes plain text up to the next character that may start markup. Tokens hold spans of
 * m_cells, so no cell may be added or removed once the cutting has begun.
 */
#include "ui/RichText/MFMParser.h"

#include "common/text/TTFHelper.h"
#include "common/text/ToInt.h"
#include "common/text/utf8_utils.h"
#include "engine/base/Log.h"
#include "ui/RichText/CommandList.h"

namespace
{
bool isOneOf(std::u32string_view characters, int code)
{
    return characters.find(char32_t(code)) != characters.npos;
}
}

MFMParser::MFMParser(const std::string& text, Color3 color, Markup markup) : m_markup(markup)
{
    readCells(text);
    while (m_at < m_cells.size())
    {
        std::size_t first = m_at;
        MFM_Token token{.color = color};
        if (!readMarkup(token))
            while (m_at < m_cells.size() && !isOneOf(U"\r\n/[#", next())) ++m_at;
        token.cells = since(first);
        // A colour command changes its token's colour, and this hands it on to the tokens after
        // it.
        color = token.color;
        m_tokens.push_back(std::move(token));
    }
}

// A text with a damaged character has no cells at all.
void MFMParser::readCells(const std::string& text)
{
    // A character takes at least one byte, so this is always enough.
    m_cells.reserve(text.size());
    for (std::size_t at = 0; at < text.size();)
    {
        std::size_t length = utf8_utils::utf8_length(text[at]);
        // A character cut off by the end of the text counts as damaged too.
        if (length == 0 || length > text.size() - at)
        {
            m_cells.clear();
            logLine("sequenceStr failed %s", text.c_str());
            return;
        }
        int code = utf8_utils::utf8_get_char(&text[at]);
        std::string_view bytes(&text[at], length);
        if (m_markup == Markup::Speech && isOneOf(U"\r\n", code))
        {
            code = ' ';
            bytes = " ";
        }
        m_cells.push_back({code, TTFHelper::getInstance()->getWCharWidth(code), bytes});
        at += length;
    }
    logLine("sequenceStr success");
}

bool MFMParser::readMarkup(MFM_Token& token)
{
    // Passing the first cell before any test gives each token at least one cell, so the
    // constructor's loop comes to an end.
    switch (m_cells[m_at++].code)
    {
    case '\r':
        // A carriage return and the line feed after it are one break, not two.
        if (next() == '\n') ++m_at;
        [[fallthrough]];
    case '\n':
        token.type = MFM_TOKEN_WRAP;
        return true;
    case '/':
        return readExpression(token);
    case '[':
        return readEquipment(token);
    case '#':
        return m_markup == Markup::Full && readCommand(token);
    }
    return false;
}

bool MFMParser::readExpression(MFM_Token& token)
{
    for (int digit = 0; digit < 2; ++digit)
    {
        if (!isDigit(next())) return false;
        token.value = token.value * 10 + m_cells[m_at++].code - '0';
    }
    token.type = MFM_TOKEN_EXPRESSION;
    return true;
}

bool MFMParser::readEquipment(MFM_Token& token)
{
    if (!passUntil(U"#\r\n") || next() != '#') return false;
    std::size_t sign = m_at++, number = m_at;
    while (isDigit(next())) ++m_at;
    if (m_at == number || next() != ']') return false;
    token.type = MFM_TOKEN_EQUIPMENT;
    // In [Sword#1234] the number is read before #1234 is hidden, which leaves [Sword].
    token.value = ToInt(getDisplayString(since(number)));
    hide(since(sign));
    ++m_at;
    return true;
}

bool MFMParser::readCommand(MFM_Token& token)
{
    const CommandList& commands = *CommandList::getInstance();
    std::size_t name = m_at;
    if (!passUntil(U"[$]\r\n")) return false;
    token.command = getDisplayString(since(name));
    bool isComplex = next() == '[' && commands.isComplexCommand(token.command);
    bool isSimple = next() == '$' && commands.isSimpleCommand(token.command);
    if (!isComplex && !isSimple) return false;

    m_at += isComplex;
    std::size_t argument = m_at;
    if (isComplex && !passUntil(U"]")) return false;
    if (!commands.parse(token.command, since(argument), token)) return false;
    token.type = token.command == "br" ? MFM_TOKEN_WRAP : MFM_TOKEN_COMMAND;
    // Hidden only now that the parser has accepted the argument. In #color[FF0000] at the start of
    // a text, name is 1 and argument 7, so the first 7 cells go, and the closing bracket below. In
    // #br$ argument is 3, at the $, so #br goes here and the $ below.
    hide(since(name - 1).first(argument - name + 1));
    ++m_at;
    hide(since(m_at - 1));
    return true;
}

// Passes over characters up to one of the stops, which is next then. False without a stop, or with nothing
// before it.
bool MFMParser::passUntil(std::u32string_view stops)
{
    std::size_t first = m_at;
    while (m_at < m_cells.size() && !isOneOf(stops, next())) ++m_at;
    return m_at > first && m_at < m_cells.size();
}
