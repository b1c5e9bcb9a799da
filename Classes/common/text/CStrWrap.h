#pragma once

#include <string>

// Unused.
// Breaks the caller's own text into lines of a width, by characters and not by words.
class CStrWrap
{
public:
    CStrWrap() { init(); }
    explicit CStrWrap(std::string& string) : CStrWrap() { setString(string); }

    void init();
    void setString(std::string& string) { m_string = &string; }   // must outlive every doProcess
    void setWidth(float width) { m_width = width; }               // unused
    void setFontName(const char* name) { m_fontName = name; }
    void setFontSize(float size) { m_fontSize = size; }
    void setFont(const char* name, float size);

    void doProcess();                                        // leaves a malformed text as it is
    float getWrapedWidth() const { return m_wrapedWidth; }   // of the last line; unused

private:
    std::string* m_string;
    std::string m_fontName;
    float m_fontSize, m_width, m_wrapedWidth = 0;
};
