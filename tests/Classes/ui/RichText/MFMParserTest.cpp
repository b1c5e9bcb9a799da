/*
 * Feeds chat markup to the parser and compares the token list it returns with a short written form
 * of it. One helper turns the tokens of a text into a single string such as "text: a|face 5", so
 * that a table of input and expected string covers the grammar. The table holds broken markup as
 * well as valid markup, since a command or link that does not fit its form has to come out as
 * plain text.
 */
#include "ui/RichText/MFMParser.h"

#include "common/text/TTFHelper.h"

#include <gtest/gtest.h>

namespace
{
// "text Hello | face 5": what is shown of the tokens, with their numbers and colours other than white.
std::string parsed(const std::string& text)
{
    // Indexed by the token's type, so the order has to follow the numeric values of the token
    // types.
    static const char* const names[] = {"text", "face", "item", "command", "line"};
    TTFHelper::getInstance()->openFont("Arial", 18);
    std::string tokens;
    MFMParser parser(text, White);
    for (const MFM_Token& token : parser.getTokenList())
    {
        std::string shown = getDisplayString(token.cells);
        tokens += (tokens.empty() ? "" : "|") + std::string(names[token.type]);
        if (token.type == MFM_TOKEN_COMMAND) tokens += " " + token.command;
        // A value of zero is not shown, and neither is one that a text token carries.
        if (token.value && token.type != MFM_TOKEN_STRING) tokens += " " + std::to_string(token.value);
        if (token.color != White)
            tokens += " (" + std::to_string(token.color.r) + "," + std::to_string(token.color.g) + "," +
                      std::to_string(token.color.b) + ")";
        if (token.type != MFM_TOKEN_WRAP && token.type != MFM_TOKEN_EXPRESSION && !shown.empty())
            tokens += ": " + shown;
    }
    return tokens;
}
}

TEST(MFMParserTest, CutsMarkupIntoTokens)
{
    // A colour takes six hex digits in either case; with five, seven or a space among them the
    // markup stays text. Bytes that are not valid UTF-8 yield no tokens at all, not even for the
    // good part before them.
    const std::pair<std::string, std::string> cases[] = {
        {"Xin chào, 你好 ]$5", "text: Xin chào, 你好 ]$5"},
        {"a/05b/99", "text: a|face 5|text: b|face 99"},
        {"/5x a/", "text: /5x a|text: /"},
        {"a\r\nb\r\rc\n", "text: a|line|text: b|line|line|text: c|line"},
        {"[Sword /05#1234]!", "item 1234: [Sword /05]|text: !"},
        {"[Sword#]x", "text: [Sword#]x"},
        {"[Sword", "text: [Sword"},
        {"[Sword\n#1]", "text: [Sword|line|text: #1]"},
        {"#br$#br[1]", "line|text: #br|text: [1]"},
        {"#color[00ff7F]a/05", "command color (0,255,127)|text (0,255,127): a|face 5 (0,255,127)"},
        {"#color[FF000]a", "text: #color[FF000]a"},
        {"#color[FF00000]a", "text: #color[FF00000]a"},
        {"#color[FF00 0]a", "text: #color[FF00 0]a"},
        {"#Color[FF0000]a", "text: #Color|text: [FF0000]a"},
        {"#mineHelp[007Help]!", "command mineHelp 7: Help|text: !"},
        {"#mineHelp[12]", "text: #mineHelp[12]"},
        {"#mineHelp[Help", "text: #mineHelp[Help"},
        {"#mineHelp[1a\n2]", "command mineHelp 1: a\n2"},
        {"#foo$x", "text: #foo$x"},
        {"#foo[Sword#12]", "text: #foo|item 12: [Sword]"},
        {"#", "text: #"},
        {"good \xff bad", ""},
        {"cut \xe4\xbd", ""},
    };
    for (auto& [text, tokens] : cases) EXPECT_EQ(parsed(text), tokens) << text;
}
