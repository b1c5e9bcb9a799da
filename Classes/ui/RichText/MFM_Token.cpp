/*
 * Joins the bytes of the visible cells in order, skipping hidden ones.
 */
#include "ui/RichText/MFM_Token.h"

std::string getDisplayString(std::span<const CharCell> cells)
{
    std::string text;
    for (const CharCell& cell : cells)
        if (cell.visible) text += cell.bytes;
    return text;
}
