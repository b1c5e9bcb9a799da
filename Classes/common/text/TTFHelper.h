#pragma once

#include <string>

// Measures single characters in the one measuring font of the program. Open yours right before you measure:
// it is the one that anybody opened last.
class TTFHelper
{
public:
    struct CharCodeInfo
    {
        explicit CharCodeInfo(unsigned long code);

        unsigned long code;
        std::string text;
        int width = 0, height = 0;
    };

    static TTFHelper* getInstance();

    int openFont(const std::string& name, unsigned int size);   // always returns 0
    int getWCharWidth(unsigned long code);
    int getWCharHeight(unsigned long code);                           // unused
    void getWCharRect(unsigned long code, int* width, int* height);   // unused
    void __getCharCodeInfo(CharCodeInfo* info);
    int drawChar(unsigned long code) { return 0; }   // unused

private:
    std::string m_fontName;
    unsigned int m_fontSize = 0;
};
