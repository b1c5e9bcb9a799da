/*
 * Measures single characters by asking FontManager for the size of a text that holds just the one.
 * openFont stores the name and size that later measurements use, so it comes first, and all
 * callers share them through the one instance. The getters each build a CharCodeInfo and let
 * __getCharCodeInfo fill in its size.
 */
#include "common/text/TTFHelper.h"

#include "common/text/FontManager.h"
#include "common/text/utf8_utils.h"

// The text is empty for a code that utf8FromCodePoint turns down, such as 0.
TTFHelper::CharCodeInfo::CharCodeInfo(unsigned long code)
    : code(code),
      text(utf8_utils::utf8FromCodePoint(code))
{}

TTFHelper* TTFHelper::getInstance()
{
    static auto* const helper = new TTFHelper;
    return helper;
}

int TTFHelper::openFont(const std::string& name, unsigned int size)
{
    FontManager::getInstance()->getMapName(name.c_str());
    m_fontName = name;
    m_fontSize = size;
    return 0;
}

int TTFHelper::getWCharWidth(unsigned long code)
{
    CharCodeInfo info(code);
    __getCharCodeInfo(&info);
    return info.width;
}

int TTFHelper::getWCharHeight(unsigned long code)
{
    CharCodeInfo info(code);
    __getCharCodeInfo(&info);
    return info.height;
}

void TTFHelper::getWCharRect(unsigned long code, int* width, int* height)
{
    CharCodeInfo info(code);
    __getCharCodeInfo(&info);
    // Either pointer may be null when only the other value is wanted.
    if (width) *width = info.width;
    if (height) *height = info.height;
}

void TTFHelper::__getCharCodeInfo(CharCodeInfo* info)
{
    if (!info) return;
    CellInfo cell;
    FontManager::getInstance()->getWidthAndHeight(
        m_fontName.c_str(), int(m_fontSize), info->text.c_str(), cell);
    info->width = cell.width;
    info->height = cell.height;
}
