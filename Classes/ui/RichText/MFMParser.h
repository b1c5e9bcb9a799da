#pragma once

#include "ui/RichText/MFM_Token.h"

#include <vector>

// Cuts a markup text into tokens:
//
//     /05                        a face
//     [Sword#1234]               a link to an item, shown as [Sword]
//     #br$                       a line break, as are those of the text itself
//     #color[FF0000]             colours all that follows
//     #copyLink[57Join us]       a link with a number; CommandList has the others
//
// What is incomplete or unknown stays text. In a player's own words only faces and items are markup.
// Characters are measured in the font that TTFHelper has open.
class MFMParser
{
public:
    MFMParser(
        const std::string& text, Color3 color, Markup markup = Markup::Full);   // the text must outlive it
    const std::vector<MFM_Token>& getTokenList() const { return m_tokens; }

private:
    void readCells(const std::string& text);
    // Each reads on, and answers whether the token is complete.
    bool readMarkup(MFM_Token& token);
    bool readExpression(MFM_Token& token);
    bool readEquipment(MFM_Token& token);
    bool readCommand(MFM_Token& token);

    int next() const { return m_at < m_cells.size() ? m_cells[m_at].code : 0; }
    std::span<CharCell> since(std::size_t first) { return std::span(m_cells).subspan(first, m_at - first); }
    bool passUntil(std::u32string_view stops);

    const Markup m_markup;
    std::vector<CharCell> m_cells;
    std::size_t m_at = 0;   // of the next cell
    std::vector<MFM_Token> m_tokens;
};
