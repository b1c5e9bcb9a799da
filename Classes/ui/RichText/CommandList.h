#pragma once

#include "ui/RichText/MFM_Token.h"

#include <map>

enum COMMAND_TYPE
{
    COMMAND_SIMPLE,   // #name$
    COMMAND_COMPLEX   // #name[argument]
};

// The commands that markup texts may hold.
class CommandList
{
public:
    // Fills the token, and hides what of the argument is not to be seen. False refuses the argument: the
    // command is shown as it was written.
    using Parser = bool (*)(std::span<CharCell> argument, MFM_Token& token);

    static CommandList* getInstance();

    bool registerCommand(const std::string& name, COMMAND_TYPE type, Parser parser);   // the first one stays
    bool isSimpleCommand(const std::string& name) const { return has(name, COMMAND_SIMPLE); }
    bool isComplexCommand(const std::string& name) const { return has(name, COMMAND_COMPLEX); }
    bool parse(const std::string& name, std::span<CharCell> argument, MFM_Token& token) const;

private:
    struct CommandElement
    {
        COMMAND_TYPE type;
        Parser parser;
    };

    CommandList();
    bool has(const std::string& name, COMMAND_TYPE type) const;

    std::map<std::string, CommandElement> m_commands;
};
