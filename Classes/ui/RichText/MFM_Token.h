#pragma once

#include "engine/base/Color.h"

#include <span>
#include <string>
#include <string_view>

enum class Markup
{
    Full,
    Speech   // a player's words: only faces and links to items, all on one line
};

// One character of a markup text.
struct CharCell
{
    int code;    // -1 when its bytes make none
    int width;   // in the measuring font
    std::string_view bytes;
    bool visible = true;
};

enum MFM_TOKEN_TYPE
{
    MFM_TOKEN_STRING,
    MFM_TOKEN_EXPRESSION,   // a face
    MFM_TOKEN_EQUIPMENT,    // a link to an item
    MFM_TOKEN_COMMAND,
    MFM_TOKEN_WRAP   // a line break
};

// A piece of a markup text, which must outlive it.
struct MFM_Token
{
    MFM_TOKEN_TYPE type = MFM_TOKEN_STRING;
    std::span<CharCell> cells = {};
    Color3 color = White;
    std::string command = {};
    int value = 0;   // the number of a face, an item or what a command links to
};

inline bool isDigit(int code)
{
    return code >= '0' && code <= '9';
}

inline void hide(std::span<CharCell> cells)
{
    for (CharCell& cell : cells) cell.visible = false;
}

std::string getDisplayString(std::span<const CharCell> cells);   // what is visible of them
