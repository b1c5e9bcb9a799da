/*
 * Keeps a map of font names and leaves measuring to the engine, in one instance that is never
 * deleted.
 */
#include "common/text/FontManager.h"

#include "engine/text/Font.h"

FontManager* FontManager::getInstance()
{
    static auto* const manager = new FontManager;
    return manager;
}

void FontManager::addFont(const char* name, const char* mapName)
{
    if (name && mapName) m_names.try_emplace(name, mapName);
}

std::string FontManager::getMapName(const char* name)
{
    // try_emplace returns an existing mapping untouched and stores just an unknown name.
    return m_names.try_emplace(name, name).first->second;
}

void FontManager::getWidthAndHeight(const char* fontName, int size, const char* text, CellInfo& cell)
{
    Size measured = measureText(text, fontName, size);
    cell = {int(measured.width), int(measured.height)};
}
