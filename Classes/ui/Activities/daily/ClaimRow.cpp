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
    const float middle = look.size.height / 2;
    setContentSize(look.size);
    putBox(this, {0, 0, look.size.width, look.size.height}, "FrameUnselect.png");
    put(this, label(caption, look.caption.fontSize, look.caption.color))
        .anchor(0, 0.5f)
        .at(look.captionX, middle);
    put(this, RewardGrid::create(goods, look.goods)).anchor(0, 0.5f).at(look.goodsX, middle);
    m_button = put(this, textButton(text(look.buttonText), {this, [take] { take(); }}, look.button))
                   .anchor(0, 0.5f)
                   .at(look.buttonX, middle)
                   .visible(false);
    m_stamp = put(this, Sprite::create("SignIn/SignInGetReward.png"))
                  .anchor(0, 0.5f)
                  .at(look.stampX, middle)
                  .visible(false);
    return true;
}

bool ClaimRow::setStatus(Status status)
{
    Placed(m_button).visible(status == Ready);
    Placed(m_stamp).visible(status == Taken);
    return std::exchange(m_status, status) != status;
}
