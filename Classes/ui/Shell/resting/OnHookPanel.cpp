/*
 * Shows the hero's rest while it lasts: the time passed, the experience gained and, if there is
 * any, the loss that can be bought back. The values live in the mediator's `OnHook`; this panel
 * advances its time once a second, asks the server for the gain at each full minute and redraws
 * when notices arrive. A touch, an arrow key or the close button removes the panel, and `onExit`
 * then ends the rest.
 */
#include "ui/Shell/resting/OnHookPanel.h"

#include "common/Notices.h"
#include "common/text/TimeText.h"
#include "engine/base/Stopwatch.h"
#include "engine/input/HeldKeys.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/Shell/resting/OnHookMediator.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int Priority = 2;   // after all controls
constexpr int RetrieveConfirmation = 6;
constexpr float Left = 250, LossY = 32, RightOfButton = 60;

OnHook& onHook()
{
    return *World::getInstance()->getOnHookMediator()->getOnHook();
}

std::string experienceText(int value)
{
    return formatText(ShellText::OnHookExperience, value, value);
}
}

OnHookPanel* OnHookPanel::create()
{
    return created(new OnHookPanel);
}

bool OnHookPanel::init()
{
    const Sprite* box = put(this, orRoom(Sprite::create("onHook/onHookBox.png"), {740, 190})).anchor(0, 0);
    setContentSize(box->getContentSize());
    put(this, label(text(ShellText::OnHookTitle), 24, {221, 78, 90})).anchor(0, 0).at(Left, 130);

    const float timeY = 112 - label(text(ShellText::OnHookTime))->getContentSize().height;
    m_time = addRow(this, ShellText::OnHookTime, timeY, Green);
    m_time->setText(hoursText(onHook().time / 1000));
    // Halfway between the other two rows: with the time at 90 and the loss at 32 it stands at 61.
    m_gain = addRow(this, ShellText::OnHookGain, (timeY + LossY) / 2, Yellow);
    // Without a loss at this moment the row is never made, and `m_lossRow` and `m_loss` stay null.
    // The notice handlers test for that.
    if (onHook().lastExp != 0) addLossRow();
    // Needs the labels, so it comes after the rows are made; the same goes for the notices below,
    // which write to them.
    showExperience();
    put(this, button(
                  "Npc/CloseButton_Select.png", "Npc/CloseButton_Normal.png", this,
                  &OnHookPanel::__exitButtonCallBack))
        .anchor(1, 1)
        .at(getContentSize().width - 40, 185);

    listen(UiNotice::StopOnHook, &OnHookPanel::__onhookStop);
    listen(UiNotice::OnHookGain, &OnHookPanel::showExperience);
    listen(UiNotice::OnHookLoss, &OnHookPanel::showExperience);
    listen(UiNotice::RetrieveOnHook, &OnHookPanel::__onhookRepurchaseExperience);
    takeTouches(Priority);
    setKeyEnabled(true);
    scheduleUpdate();
    m_lastTick = stopwatchSeconds();
    return true;
}

void OnHookPanel::addLossRow()
{
    // The row has a node of its own, so that caption, value and button can be hidden together.
    m_lossRow = put(this, Node::create());
    m_loss = addRow(m_lossRow, ShellText::OnHookLoss, LossY, Yellow);
    put(m_lossRow, textButton(
                       text(ShellText::OnHookRetrieve), {this, &OnHookPanel::__retrieveButtonCallBack},
                       {20, Bright}, buttonSize(0.7f)))
        .anchor(1, 0)
        .at(getContentSize().width - RightOfButton, LossY - 10);
}

// A caption, and the label for its value, which is the answer.
Label* OnHookPanel::addRow(Node* parent, int caption, float y, Color3 color)
{
    // What is left between `Left` and the retrieve button, with a gap of 10. In a box 740 wide
    // with a button 100 wide that is 740 - 60 - 100 - 10 - 250 = 320. The rows without a button
    // keep to the same width.
    const float room = getContentSize().width - RightOfButton - buttonSize(0.7f).width - 10 - Left;
    Label* value = label("", 18, color);
    put(parent, FittedLine::create(room, {label(text(caption), 18, Bright), value}, 10)).at(Left, y);
    return value;
}

// The rest is ended here and not in the button's handler, so that it also ends when something else
// takes the panel off the scene. `remove` keeps `lastExp`, and the loss can still be bought back
// later.
void OnHookPanel::onExit()
{
    onHook().remove();
    tell(MessageId::StopOnHook);
    Layer::onExit();
}

// It counts the seconds in which it runs, not those that the game spends in the background.
void OnHookPanel::update(float)
{
    if (HeldKeys::get().containsArrow()) leadAway();
    OnHook& record = onHook();
    // Before the start, after a stop and once `onExit` has emptied the record, the clock stands
    // still.
    if (!record.running) return;
    // Adds one second however far the stopwatch has moved: from 100 to 160 the record gains 1000
    // milliseconds, and counting goes on from 160.
    if (const time_t now = stopwatchSeconds(); now > m_lastTick)
    {
        m_lastTick = now;
        record.addTime(1000);
        m_time->setText(hoursText(record.time / 1000));
    }
    // At 60,000 milliseconds this is true for each frame of that second, and `m_minuteTold` lets
    // only the first one ask. At 61,000 it turns false and the next minute can be told. The test
    // for 0 keeps the start from counting as a minute. Once the time stands at its limit of whole
    // hours, the flag stays set and no more requests go out.
    const bool fullMinute = record.time != 0 && record.time / 1000 % 60 == 0;
    if (fullMinute && !m_minuteTold) tell(MessageId::OnHookGain);
    m_minuteTold = fullMinute;
}

void OnHookPanel::showExperience()
{
    m_gain->setText(experienceText(onHook().nowExp));
    if (m_loss) m_loss->setText(experienceText(onHook().lastExp));
}

void OnHookPanel::__retrieveButtonCallBack()
{
    // While a purchase is under way the question isn't put again.
    if (m_retrieval.isPending()) return;
    ShowMsgBox(
        text(ShellText::RetrieveQuestion) + "\n" + text(ShellText::RetrievePrice),
        text(ShellText::RetrieveTitle), MsgBox::OkCancel,
        {.ok = {this, &OnHookPanel::retrieve}, .consumptionTag = RetrieveConfirmation});
}

void OnHookPanel::retrieve()
{
    // The state may have changed while the question was open, so it is tested again: the row is
    // hidden once the loss is bought back, and `begin` refuses a second request. `m_lossRow`
    // exists here, since only its own button leads to the question.
    if (!m_lossRow->isVisible() || !m_retrieval.begin(MessageId::RetrieveOnHook)) return;
    tell(MessageId::RetrieveOnHook);
}

void OnHookPanel::__onhookRepurchaseExperience()
{
    // Hidden, not removed, because `showExperience` still writes to the label in it.
    if (m_lossRow) m_lossRow->setVisible(false);
    ShowTexttip(text(ShellText::Retrieved), Green, ConfirmationTip);
}

// Any touch that gets here ends the rest, wherever it lies. The touch itself is not kept, as the
// panel is going.
bool OnHookPanel::touchBegan(Touch*)
{
    __exitButtonCallBack();
    return false;
}

// Not while a question is open: its OK would come to nothing.
void OnHookPanel::leadAway()
{
    // The shade is looked up in the parent, where the message box stands beside this panel.
    if (!getParent()->getChildByTag(SceneTag::MessageBoxShade)) __exitButtonCallBack();
}

void OnHookPanel::__exitButtonCallBack()
{
    // Removal is all that is needed: clearing the record and telling the server are left to
    // `onExit`.
    removeFromParent();
}
