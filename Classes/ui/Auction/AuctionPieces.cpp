/*
 * Builds the price field and the result message that the auction's pages and dialogs share.
 */
#include "ui/Auction/AuctionPieces.h"

#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

void auction::showResult(int result, int success, int failure)
{
    // 1 alone counts as success; any other result gives the text for failure.
    showNotice(text(result == 1 ? success : failure));
}

InputTextField*
auction::putPriceField(Node* parent, Point place, int placeholder, int digits, const std::string& icon)
{
    // The place is the middle of the left edge, so the box begins half its height of 40 lower.
    const Rect box{place.x, place.y - 20, 190, 40};
    putBox(parent, box);
    put(parent, Sprite::create(icon)).anchor(0, 0.5f).at(box.right() + 20, place.y);
    InputTextField* field = InputTextField::textFieldWithPlaceHolder(text(placeholder), "Arial", 18);
    put(parent, field).anchor(0, 0.5f).at(place.x + 2, place.y).color(Cerise);
    field->setLimitNum(digits);
    field->setReplacedByTyping();
    const Rect own = field->boundingBox();
    field->setDefaultRect({own.x, own.y - 10, box.width, box.height});
    return field;
}
