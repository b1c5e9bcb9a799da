/*
 * Holds the table of markup commands and the parsers of their arguments. A parser gets the
 * argument's cells, puts its result in the token and hides the cells that shouldn't be seen. On
 * refusal it changes neither, so the command can be shown as written. The constructor registers
 * the built-in commands, and getInstance gives the one list.
 */
#include "ui/RichText/CommandList.h"

#include "common/text/ToInt.h"
#include "engine/base/Log.h"

#include <charconv>

namespace
{
bool commandParserWrap(std::span<CharCell>, MFM_Token&)
{
    logLine(">>>>>>>>>>>>>>>parser wrap<<<<<<<<<<<<<<<<<<<<");
    return true;
}

// Six hexadecimal digits colour all that follows.
bool commandParserColor(std::span<CharCell> argument, MFM_Token& token)
{
    std::string digits = getDisplayString(argument);
    const char* end = digits.data() + digits.size();
    unsigned color = 0;
    // from_chars must reach the end, so 12G456 is refused although it begins with digits, as is
    // 0x1234.
    bool accepted = digits.size() == 6 && std::from_chars(digits.data(), end, color, 16).ptr == end;
    if (accepted)
    {
        // FF8000 gives 255, 128 and 0, as the casts keep the lowest byte.
        token.color = {uint8_t(color >> 16), uint8_t(color >> 8), uint8_t(color)};
        logLine("[color]: r: %x g: %x b: %x", token.color.r, token.color.g, token.color.b);
        hide(argument);
    }
    logLine(">>>>>>>>>>>>>>>>parser color<<<<<<<<<<<<<<<<<<");
    return accepted;
}

// A number, and the text that is shown.
bool parseNumberAndText(std::span<CharCell> argument, MFM_Token& token, const char* name)
{
    std::size_t digits = 0;
    while (digits < argument.size() && isDigit(argument[digits].code)) ++digits;
    // Both parts are needed: 57Join us gives 57 and Join us, while 57 or Join us alone is refused.
    bool accepted = digits > 0 && digits < argument.size();
    if (accepted)
    {
        // The number is read before it is hidden, since getDisplayString leaves out hidden cells.
        token.value = ToInt(getDisplayString(argument.first(digits)));
        hide(argument.first(digits));
        logLine("%s", getDisplayString(argument).c_str());
    }
    logLine(">>>>>>>>>>>>>>>parser %s<<<<<<<<<<<<<<<<<<<<", name);
    return accepted;
}

bool commandParserMiningName(std::span<CharCell> argument, MFM_Token& token)
{
    return parseNumberAndText(argument, token, "MiningName");
}

bool commandParserMiningHelper(std::span<CharCell> argument, MFM_Token& token)
{
    return parseNumberAndText(argument, token, "MiningHelper");
}

bool commandParseCopyLink(std::span<CharCell> argument, MFM_Token& token)
{
    return parseNumberAndText(argument, token, "CopyLink");
}

bool commandParseAlchemistLink(std::span<CharCell> argument, MFM_Token& token)
{
    return parseNumberAndText(argument, token, "AlchemistLink");
}
}

CommandList* CommandList::getInstance()
{
    // Never deleted, so it stays usable while other statics are destroyed at exit.
    static auto& instance = *new CommandList;
    return &instance;
}

CommandList::CommandList()
{
    registerCommand("br", COMMAND_SIMPLE, commandParserWrap);
    registerCommand("color", COMMAND_COMPLEX, commandParserColor);
    registerCommand("mineName", COMMAND_COMPLEX, commandParserMiningName);
    registerCommand("mineHelp", COMMAND_COMPLEX, commandParserMiningHelper);
    registerCommand("copyLink", COMMAND_COMPLEX, commandParseCopyLink);
    registerCommand("alchemistLink", COMMAND_COMPLEX, commandParseAlchemistLink);
}

bool CommandList::registerCommand(const std::string& name, COMMAND_TYPE type, Parser parser)
{
    return m_commands.try_emplace(name, CommandElement{type, parser}).second;
}

bool CommandList::has(const std::string& name, COMMAND_TYPE type) const
{
    auto found = m_commands.find(name);
    return found != m_commands.end() && found->second.type == type;
}

bool CommandList::parse(const std::string& name, std::span<CharCell> argument, MFM_Token& token) const
{
    auto found = m_commands.find(name);
    // An unknown name is refused like a bad argument; the type is for the caller to check.
    return found != m_commands.end() && found->second.parser(argument, token);
}
