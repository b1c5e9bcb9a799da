#pragma once

#include "engine/scene/Sprite.h"
#include "engine/text/Font.h"

enum class Align
{
    Left,
    Center,
    Right
};

enum class VerticalAlign
{
    Top,
    Center,
    Bottom
};

// What a label may have besides its text, font and size.
struct LabelStyle
{
    Size box = {};   // lines wrap at its width; without a height it is as high as the text
    Align align = Align::Center;
    VerticalAlign verticalAlign = VerticalAlign::Top;
    float outline = 0;   // width in points; adds nothing to the size
    Color3 outlineColor = Black;
    int lineGap = 0;   // points between two lines
};

// A text: Label::create("Quest", "Arial", 20, {.outline = 2}).
//
// Its colour tints the letters and leaves the outline alone. The content size is right at once after every
// change; letters may stick out of it and are drawn all the same.
class Label : public Sprite
{
public:
    // Null only when the size is not possible; any font name will do.
    static Label*
    create(const std::string& text, const std::string& font, int size, const LabelStyle& style = {});
    bool init(const std::string& text, const std::string& font, int size, const LabelStyle& style = {});

    virtual void setText(const std::string& text);
    const std::string& getText() const { return m_text; }
    void setFontSize(int size);
    int getFontSize() const { return m_fontSize; }
    const std::string& getFontName() const { return m_fontName; }
    void setBox(Size box);
    void setAlign(Align align, VerticalAlign verticalAlign = VerticalAlign::Top);
    void setOutline(float width, Color3 color = Black);
    Point getEnd() const;   // the lower right corner of the last letter

    // Cuts the text, from the upper left of its box. At the box's own edges nothing is cut.
    void setTextureRect(const Rect& rect) override;
    void draw() override;

private:
    struct Letter
    {
        char32_t character;
        int x, y;   // of the pen
    };
    struct Line
    {
        std::size_t end;   // in the letters
        int width;
    };
    struct Part
    {
        Texture* texture;
        Rect place, picture;
    };

    void layOut();
    std::vector<Line> breakLines();
    Point getCutCorner() const;
    void fetchParts(float outline);

    std::string m_text, m_fontName;
    int m_fontSize = 0;
    LabelStyle m_style;
    Size m_uncutSize;
    Point m_end;   // when nothing is cut
    std::vector<Letter> m_letters;
    std::vector<Part> m_parts;     // what is drawn: first the outlines, then the letters
    std::size_t m_outlines = 0;    // how many parts are outlines
    unsigned m_atlasEdition = 0;   // in which the parts were fetched; 0: to be fetched
};
