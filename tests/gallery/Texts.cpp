/*
 * Shows input fields, rolling text and a button with a rest time. The helper field builds a frame,
 * a caption and an input for each sample, and the page then sets what is special about it, such as
 * a limit or a password.
 */
#include "engine/scene/Sprite.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/VirtualButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/FontRoll.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
// y is the upper edge of the frame, with the caption above it. A height over 44 means several
// lines: the text then wraps at 264, which is the frame's 280 less 8 on each side, and hangs from
// 8 below the edge. A single line gets width 0 and sits 33 below the edge.
InputTextField* field(Node* page, const std::string& name, float x, float y, float height = 44)
{
    bool severalLines = height > 44;
    NineSlice* frame = put(page, Creat9Sprite("BoxFrame.png", 280, height)).at(x, y - height);
    caption(page, name, 16).anchor(0, 0.5f).at(x, y + 14);
    InputTextField* made = put(
        page, InputTextField::textFieldWithPlaceHolder("Tap to write", "Arial", 22, severalLines ? 264 : 0));
    made->setPosition(x + 8, severalLines ? y - 8 : y - 33);
    made->setDefaultRect(frame->boundingBox());
    made->setColor(Bright);
    return made;
}

GalleryPage fields("text fields", [](Node* page) {
    field(page, "empty", 40, 540);
    field(page, "at most 12 letters", 40, 450)->setLimitNum(12);
    InputTextField* password = field(page, "password", 40, 360);
    password->setIsPassWord(true);
    password->setText("secret");
    InputTextField* end = field(page, "its end is seen", 40, 270);
    end->setInputLimitSize({264, 40});
    end->setText("Of a long text the last words are seen");
    // Its frame reaches from 56 to 100, low enough for an on-screen keyboard to cover it.
    field(page, "under the keyboard", 40, 100);
    InputTextField* lines = field(page, "several lines", 360, 540, 180);
    lines->setLimitNum(200);
    lines->setText("A text with a width breaks into lines, which hang from the place of the field.");

    const std::string news = "The gates of the northern fortress open at eight o'clock this evening";
    caption(page, "running text, and the same text at rest", 16).anchor(0, 0.5f).at(360, 334);
    put(page, Creat9Sprite("BoxFrame.png", 280, 40)).at(360, 280);
    // The rectangle lies 8 inside the box drawn before it. The second text gets no setRollIs and a
    // height of 70 instead of 24.
    put(page, FontRoll::create(news, {368, 288, 264, 24}, "Arial", 20, Gold))->setRollIs(true);
    put(page, FontRoll::create(news, {368, 200, 264, 70}, "Arial", 20, Pale));

    caption(page, "rests for two seconds", 16).at(800, 554);
    put(page, VirtualButton::createVirtualButton(
                  2, Sprite::create("ItemIcon/potion.png"), Sprite::create("ItemIcon/sword.png"),
                  Sprite::create("ItemIcon/hammer.png")))
        .at(800, 500);
});
}
