/*
 * Builds a small dialog with one text field and one button, which sends the text and closes the
 * dialog without waiting for an answer.
 */
#include "ui/Activities/small/ExchangeReward.h"

#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "ui/Activities/small/SmallWindowTexts.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Rect CodeBox{40, 75, 343, 45};
constexpr int LongestCode = 30;
}

ExchangeReward* ExchangeReward::create()
{
    return created(new ExchangeReward);
}

bool ExchangeReward::init()
{
    if (!DialogFrame::init({550, 230}, text(RewardCodeText::Title), {25}, {48, {42, 52, {0.5f, 0.5f}}}))
        return false;
    putBox(this, {20, 25, 510, 110});
    putBox(this, CodeBox);
    m_code = InputTextField::textFieldWithPlaceHolder(text(RewardCodeText::Title), "Arial", 25);
    // The field hangs by the middle of its left edge, at a height of 75 + 45 / 2 = 97.5.
    put(this, m_code).anchor(0, 0.5f).at(CodeBox.x + 3, CodeBox.middle().y);
    m_code->setLimitNum(LongestCode);
    m_code->setInputLimitSize({330, 35});
    m_code->setDefaultRect({CodeBox.x, CodeBox.y, 340, 35});
    m_code->setNotificationRiseUpNode(this);
    UIGButton* send = textButton("", {this, &ExchangeReward::send}, {}, buttonSize(0.6f));
    caption(put(this, send).at(400, CodeBox.y), text(RewardCodeText::Send)).center(0, -3);
    // The box is read only now that the field has its place, as the hint hangs 20 below it.
    const Rect field = m_code->boundingBox();
    put(this, label(text(RewardCodeText::Hint), 16)).anchor(0, 1).at(field.x, field.y - 20);
    tutorial().AddUI(this, GuideWindow::RewardExchange);
    return true;
}

void ExchangeReward::send()
{
    // The text is read before close(), while the field is sure to be there.
    ask(MessageId::RewardCode, m_code->getTextContent());
    close();
}
