/*
 * Lays out labels in one view to compare sizes, outlines, alignment, wrapping, digit images and
 * transformations by eye. Text whose box matters goes through boxed, which puts a coloured plate
 * of the label's measured size behind it. Nothing here reacts to input or keeps state once the
 * page is filled.
 */
#include "engine/scene/Layer.h"
#include "engine/text/NumberLabel.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// A label in a box that can be seen.
void boxed(Node* page, const std::string& text, float x, float y, int fontSize, LabelStyle style)
{
    // The label is created first, because the plate needs its size, but added last, so that it
    // lies on top. With both anchored at the lower left, the same position makes them coincide.
    Label* label = Label::create(text, "Arial", fontSize, style);
    Size size = label->getContentSize();
    put(page, ColorLayer::create({70, 60, 50}, size.width, size.height)).at(x, y);
    put(page, label).anchor(0, 0).at(x, y);
}

GalleryPage labels("labels", [](Node* page) {
    float y = 570;
    for (int size : {12, 16, 20, 26, 34})
    {
        put(page, Label::create("Thế giới Võ Lâm, Ấn Độ 世界频道", "Arial", size)).anchor(0, 1).at(30, y);
        // Labels hang from their top edge, so y moves down by the size just used plus a gap: 570,
        // 546, 518, 486, 448.
        y -= size + 12;
    }

    const Color3 colors[] = {Gold, {120, 220, 90}, {110, 180, 250}, White};
    const Color3 outlines[] = {Black, {120, 30, 20}, {20, 30, 90}, {200, 40, 40}};
    // The index is also the outline's width, so the first label has none and the last has 3.
    for (int i = 0; i < 4; ++i)
        put(page, Label::create(
                      "Outline " + std::to_string(i), "Arial", 30,
                      {.outline = float(i), .outlineColor = outlines[i]}))
            .anchor(0, 0)
            .at(30 + i * 155, 350)
            .color(colors[i]);

    const char* columns[] = {"left", "centre", "right"};
    // The casts need both enumerations to number their values 0 to 2, in the order in which the
    // grid is read.
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            boxed(
                page, std::string(columns[column]) + "\nDòng 2", 670 + column * 95, 510 - row * 65, 16,
                {.box = {90, 60}, .align = Align(column), .verticalAlign = VerticalAlign(row)});

    // With a height of 0 the box fixes the width alone, and the plate shows how high the wrapped
    // text became.
    boxed(
        page, "Mỗi ngày lúc 20:00, cửa thành sẽ mở trong mười phút. Hãy tập hợp cả bang hội trước khi đó!",
        30, 200, 20, {.box = {280, 0}, .align = Align::Left});
    // Chinese has no spaces, so this text can wrap only if lines may break between characters.
    boxed(
        page, "每天晚上八点城门会打开十分钟，请在此之前召集整个帮会的成员，准备好药水和坐骑。", 340, 200, 20,
        {.box = {280, 0}, .align = Align::Left});
    boxed(
        page, "Lines further apart,\nin the middle\nof their box", 670, 200, 20,
        {.box = {275, 120}, .verticalAlign = VerticalAlign::Center, .lineGap = 12});

    // Each step drops six bits, which shortens the number: 1234567, 19290, 301, 4. Scale and
    // opacity fall along with it, to 0.55 and 135 for the last.
    for (int i = 0; i < 4; ++i)
        put(page, NumberLabel::create(std::to_string(1234567 >> i * 6), "digits.png", 26, 34, '0'))
            .anchor(0, 0.5f)
            .at(30 + i * 200, 120)
            .scale(1 - i * 0.15f)
            .opacity(255 - i * 40);
    Label* cut = put(page, Label::create("This text is cut", "Arial", 30)).anchor(0, 0).at(30, 40);
    cut->setTextureRect({0, 0, 150, 30});
    put(page, Label::create("Turned", "Arial", 26)).at(480, 50).rotation(-15).color(Gold);
    put(page, Label::create("Faint", "Arial", 26)).at(600, 50).opacity(90);
});
}
