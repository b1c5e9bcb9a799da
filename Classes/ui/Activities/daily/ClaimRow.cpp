/*
 * Lays out a row from the measures in its Look and then switches between button and stamp. Both
 * are made at once and start hidden, so a later change of status only shows or hides them.
 */
#include "ui/Activities/daily/ClaimRow.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"

ClaimRow* ClaimRow::create(
    const Look& look, const std::string& caption, const std::vector<_ComRewardInfo>& goods, Handler<> take)
{
    return created(new ClaimRow, look, caption, goods, std::move(take));
}

bool ClaimRow::init(
    const Look& look, const std::string& caption, const std::vector<_ComRewardInfo>& goods, Handler<> take)
{
    setContentSize(look.size);
    putBox(this, {0, 0, look.size.width, look.size.height}, "FrameUnselect.png");
    const Node* day = place(label(caption, look.caption.fontSize, look.caption.color), look.captionAt);
    // The caption has to be placed first, since goods with an x of 0 begin at its right edge.
    const float goodsX = look.goodsAt.x > 0 ? look.goodsAt.x : day->boundingBox().right();
    place(RewardGrid::create(goods, look.goods), {goodsX, look.goodsAt.y});
    UIGButton* button = textButton(text(look.buttonText), {this, [take] { take(); }}, look.button);
    m_button = place(button, look.buttonAt).visible(false);
    m_stamp = place(Sprite::create("SignIn/SignInGetReward.png"), look.stampAt).visible(false);
    return true;
}

template <class T>
Placed<T> ClaimRow::place(T* piece, Spot spot)
{
    // Without a y the piece is centred: in a row 90 high its middle lies at 45. This needs the
    // row's size to be set before.
    return put(this, piece)
        .anchor(0, spot.y ? 0 : 0.5f)
        .at(spot.x, spot.y.value_or(getContentSize().height / 2));
}

bool ClaimRow::setStatus(Status status)
{
    Placed(m_button).visible(status == Ready);
    Placed(m_stamp).visible(status == Taken);
    // The first call with NotReached gives false, as a new row starts with that status.
    return std::exchange(m_status, status) != status;
}
