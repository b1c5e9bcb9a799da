/*
 * Shows how long the hero has rested, what he has gained and, if he lost experience, a button to
 * buy it back. The numbers live in the mediator's record: update() counts the time into it, and
 * the server's notices have the labels filled from it again. The rest lasts no longer than the
 * panel, since onExit() gives up the record and tells the server to stop.
 */
#include "ui/Shell/OnHookPanel.h"

#include "common/NodeGeometry.h"
#include "common/TimeText.h"
#include "engine/base/Clock.h"
#include "engine/widgets/Menu.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Shell/OnHookMediator.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int Priority = 2, ButtonPriority = 0;
constexpr int RetrieveConfirmation = 6;
constexpr float Left = 250, LossY = 32, PatienceSeconds = 10;
constexpr Color3 Sand{255, 240, 170}, Yellow{255, 255, 0};

// Reported when the panel opens, when buying back is confirmed, and when the player closes the
// panel.
enum Step   // of the player
{
    Started = 13001,
    Retrieved,
    Ended
};

// A reference, so that the time added by update() reaches the record itself and not a copy. The
// mediator has to exist before the panel does.
OnHook& onHook()
{
    return *World::getInstance()->getOnHookMediator()->getOnHook();
}

// A caption, and the label for its value, which is the answer.
Label* addRow(Node* parent, int caption, float y, Color3 color)
{
    const Label* label =
        put(parent, Label::create(text(caption), "Arial", 18)).anchor(0, 0).at(Left, y).color(Sand);
    return put(parent, Label::create("", "Arial", 18))
        .anchor(0, 0)
        .at(label->boundingBox().right() + 10, y)
        .color(color);
}

Placed<UIMenuItem> addButton(Node* parent, const char* normal, const char* pressed, MenuItem::Click click)
{
    // Each button has its own menu at the parent's origin, so the caller can place the button in
    // the parent's coordinates.
    Menu* menu = put(parent, Menu::create()).at(0, 0).priority(ButtonPriority);
    return put(menu, UIMenuItem::create(Sprite::create(normal), Sprite::create(pressed), click));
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
    const Sprite* box = put(this, Sprite::create("onHook/onHookBox.png")).anchor(0, 0);
    const Label* title = put(this, Label::create(text(ShellText::OnHookTitle), "Arial", 24))
                             .anchor(0, 0)
                             .at(Left, 130)
                             .color({221, 78, 90});
    if (!box || !title) return false;
    setContentSize(box->getContentSize());

    // This caption is made only to be measured, so that the row's upper edge lies at 112.
    const float timeY =
        112 - Label::create(text(ShellText::OnHookTime), "Arial", 18)->getContentSize().height;
    m_time = addRow(this, ShellText::OnHookTime, timeY, Green);
    m_time->setText(hoursText(onHook().time / 1000));
    // Midway between the time and the loss: if the caption is 20 high, timeY is 92 and this row
    // stands at 62.
    m_gain = addRow(this, ShellText::OnHookGain, (timeY + LossY) / 2, Yellow);
    // Without a loss at this moment the row is not built, and m_lossRow and m_loss stay null.
    if (onHook().lastExp != 0) addLossRow();
    showExperience();
    addButton(
        this, "Npc/CloseButton_Select.png", "Npc/CloseButton_Normal.png",
        {this, &OnHookPanel::__exitButtonCallBack})
        .anchor(1, 1)
        .at(getContentSize().width - 40, 185);

    listen("UI", UiNotice::StopOnHook, &OnHookPanel::__onhookStop);
    listen("UI", UiNotice::OnHookGain, &OnHookPanel::showExperience);
    listen("UI", UiNotice::OnHookLoss, &OnHookPanel::showExperience);
    listen("UI", UiNotice::RetrieveOnHook, &OnHookPanel::__onhookRepurchaseExperience);
    listen("UI", ShellNotice::RetrievalRefused, &OnHookPanel::allowRetrieving);
    takeTouches(Priority);
    scheduleUpdate();
    m_lastTick = wallClock().tv_sec;
    World::getInstance()->sendNode(Started);
    return true;
}

void OnHookPanel::addLossRow()
{
    m_lossRow = put(this, Node::create());
    m_loss = addRow(m_lossRow, ShellText::OnHookLoss, LossY, Yellow);
    UIMenuItem* button =
        addButton(
            m_lossRow, "ButtonNormal.png", "ButtonSelect.png", {this, &OnHookPanel::__retrieveButtonCallBack})
            .anchor(1, 0)
            .at(getContentSize().width - 60, LossY - 10);
    button->setScaleX(0.7f);
    put(m_lossRow, Label::create(text(ShellText::OnHookRetrieve), "Arial", 20))
        .at(getNodeMidPoint(button))
        .color(Sand);
}

// Runs however the panel leaves the stage, by its button, by a touch or along with its scene.
void OnHookPanel::onExit()
{
    onHook().remove();
    tell(MessageId::StopOnHook);
    Layer::onExit();
}

// It counts the seconds in which it runs, not those that the game spends in the background.
void OnHookPanel::update(float)
{
    OnHook& record = onHook();
    if (!record.running) return;
    // Adds one second at most, however much time has passed: after a gap of 30 seconds m_lastTick
    // jumps to now and the record grows by 1000.
    if (const time_t now = wallClock().tv_sec; now > m_lastTick)
    {
        m_lastTick = now;
        record.addTime(1000);
        m_time->setText(hoursText(record.time / 1000));
    }
    // True for every frame of that second, so m_minuteTold lets only the first one ask: at 60'000
    // the gain is requested once, and at 61'000 the flag falls again. A time that has stopped at
    // its limit of hours asks no more.
    const bool fullMinute = record.time != 0 && record.time / 1000 % 60 == 0;
    if (fullMinute && !m_minuteTold) tell(MessageId::OnHookGain);
    m_minuteTold = fullMinute;
}

// Reads only the record, so the mediator has to have taken the new number from the packet before
// this runs.
void OnHookPanel::showExperience()
{
    m_gain->setText(experienceText(onHook().nowExp));
    if (m_loss) m_loss->setText(experienceText(onHook().lastExp));
}

void OnHookPanel::__retrieveButtonCallBack()
{
    // Keeps the question from being asked again while an answer from the server is awaited.
    if (m_retrieving) return;
    ShowMsgBox(
        text(ShellText::RetrieveQuestion) + "\n" + text(ShellText::RetrievePrice),
        text(ShellText::RetrieveTitle), MsgBox::OkCancel, true, RetrieveConfirmation,
        {this, &OnHookPanel::retrieve});
}

void OnHookPanel::retrieve()
{
    // Things may have changed while the question stood open, so a late confirmation does nothing
    // if the row is hidden or a request is under way. The row exists here, since only its own
    // button asks the question.
    if (!m_lossRow->isVisible() || std::exchange(m_retrieving, true)) return;
    tell(MessageId::RetrieveOnHook);
    // If no refusal comes within 10 seconds, the button is freed anyway.
    scheduleOnce(&OnHookPanel::allowRetrieving, PatienceSeconds);
    World::getInstance()->sendNode(Retrieved);
}

void OnHookPanel::allowRetrieving()
{
    m_retrieving = false;
    // After a refusal the timer is still running; left alone, it would free the button too early
    // during the next attempt.
    unschedule(&OnHookPanel::allowRetrieving);
}

void OnHookPanel::__onhookRepurchaseExperience()
{
    // Hidden and not removed, because showExperience() still writes to the label in it.
    if (m_lossRow) m_lossRow->setVisible(false);
    ShowTexttip(text(ShellText::Retrieved), Green, ConfirmationTip);
}

bool OnHookPanel::touchBegan(Touch*)
{
    __exitButtonCallBack();
    // The panel has just been removed, so it does not follow this touch any further.
    return false;
}

void OnHookPanel::__exitButtonCallBack()
{
    removeFromParent();
    // No member may be used from here on, as the removal may have destroyed the panel.
    World::getInstance()->sendNode(Ended);
}
