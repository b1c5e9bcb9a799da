#pragma once

#include <map>
#include <string>

struct CellInfo
{
    int width = 0, height = 0;
};

// The font names in use, and how texts measure in them.
class FontManager
{
public:
    static FontManager* getInstance();

    void addFont(const char* name, const char* mapName);   // the first mapping of a name stays; unused
    std::string getMapName(const char* name);              // registers a new name as itself
    // 0 and 0 when it can't be measured.
    void getWidthAndHeight(const char* fontName, int size, const char* text, CellInfo& cell);
    const char* getFontData(const char* name, unsigned long* size) { return nullptr; }   // unused

private:
    std::map<std::string, std::string> m_names;
};
