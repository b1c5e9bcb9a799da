#pragma once

#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"

// The standard button with its caption, placed by its lower left corner. With a size its pictures are
// stretched, but not the text; a side of 0 stays as it is. setEnableTouch(false, true) shows it disabled.
//
//     put(this, textButton(text(Text::Buy), {this, &ShopPanel::onBuy})).at(400, 30);
//     put(row, textButton(text(Text::Ok), {this, &ShopPanel::accept}, {18}, buttonSize(0.7f))).at(620, 0);
UIGButton*
textButton(const std::string& text, Handler<UIGButton*> click, TextStyle style = {}, Size size = {});

Size buttonSize(float widthShare = 1, float heightShare = 1);   // that of the standard button, or a share

bool setCaption(UIGButton* textButton, const std::string& text);   // false: it says that already
