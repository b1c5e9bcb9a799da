/*
 * Runs one timed turn at two plates: each plate counts the taps on it, and a countdown decides
 * when they stop counting and when the results are handed over. makeReady() sets the targets and
 * shows the node, the button calls the owner's handler, and begin() starts both plates and the
 * clock. updateTime() ticks once a second, stops both plates at 0, and one tick later passes both
 * results to m_onOver.
 */
#include "ui/Dumplings/DumplingTurn.h"

#include "common/Texts.h"
#include "engine/text/NumberLabel.h"
#include "ui/Dumplings/DumplingTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/ColorLabel.h"

namespace
{
constexpr const char* CleanPlate = "Dumplings/dumpling.png";
}

DumplingPlate* DumplingPlate::create(const char* kneadedPicture, Point tipAt)
{
    return created(new DumplingPlate, kneadedPicture, tipAt);
}

bool DumplingPlate::init(const char* kneadedPicture, Point tipAt)
{
    // Only the pointer is kept, so the string must outlive the plate; the literals that
    // DumplingTurn::init() passes do.
    m_kneadedPicture = kneadedPicture;
    m_tipAt = tipAt;
    m_picture = putPicture(this, CleanPlate);
    Node* touchArea = Placed(Node::create()).size(170, 122);
    // Not a `UIGButton`: while one of those is held, the other plate's would get no touch.
    put(this, Button::create(touchArea, nullptr, nullptr, {this, &DumplingPlate::onTap})).anchor(0, 0);
    return true;
}

void DumplingPlate::setTarget(int taps)
{
    m_target = taps;
    show(CleanPlate);

    if (m_targetText) m_targetText->removeFromParent();
    const LabeTTFColorData pieces{
        {text(DumplingText::BeforeTarget), Honey},
        {std::to_string(taps), Green},
        {text(DumplingText::AfterTarget), Honey}};
    m_targetText = put(this, CreatColorLabeTTF(pieces, "Arial", 18)).anchor(0, 0).at(24, -17);
}

void DumplingPlate::begin()
{
    m_taps = 0;
    m_counts = true;
    show("Dumplings/dumplings-1.png");
}

void DumplingPlate::stop()
{
    // updateTime() stops the plates at 0 and again at -1; the exchange lets only the first call
    // change the picture.
    if (std::exchange(m_counts, false)) show("Dumplings/dumplingSuc-2.png");
}

DumplingPlate::Result DumplingPlate::getResult() const
{
    // The target is compared first, so a target of 0 without a tap is a Hit. With a target of 7, 7
    // taps give Hit, 0 give Untouched, and 5 or 8 give Missed.
    if (m_taps == m_target) return Hit;
    return m_taps == 0 ? Untouched : Missed;
}

void DumplingPlate::onTap()
{
    if (!m_counts) return;
    // Taps during the half second of kneading still count below; they only don't start the picture
    // and its timer again.
    if (!std::exchange(m_isKneading, true))
    {
        show("Dumplings/dumplings-3.png");
        scheduleOnce(&DumplingPlate::endKneading, 0.5f);
    }
    ShowTexttip(std::to_string(++m_taps), Green, PlainTip, m_tipAt, 0.1f, 0.6f, 0, 50);
}

void DumplingPlate::endKneading()
{
    m_isKneading = false;
    show(m_kneadedPicture);
}

void DumplingPlate::show(const char* picture)
{
    // If the picture can't be loaded, the plate keeps the one it has.
    if (const Sprite* next = Sprite::create(picture)) m_picture->setPictureOf(next);
}

DumplingTurn* DumplingTurn::create(Handler<UIGButton*> onBegin, Over onOver)
{
    return created(new DumplingTurn, std::move(onBegin), std::move(onOver));
}

bool DumplingTurn::init(Handler<UIGButton*> onBegin, Over onOver)
{
    m_onOver = std::move(onOver);
    m_left = put(this, DumplingPlate::create("Dumplings/dumplingSuc-4.png", {230, 410})).at(68, 332);
    m_right = put(this, DumplingPlate::create("Dumplings/dumplings-4.png", {480, 410})).at(456, 332);
    m_begin =
        put(this, textButton(text(DumplingText::Begin), std::move(onBegin), {25}, {131, 47})).at(286, 369);
    m_digits = put(this, NumberLabel::create("", "PlayerAttribute/fightNum.png", 29, 43, '0'))
                   .anchor(0, 0)
                   .at(340, 380)
                   .visible(false);
    setVisible(false);
    return true;
}

void DumplingTurn::makeReady(int leftTarget, int rightTarget)
{
    m_left->setTarget(leftTarget);
    m_right->setTarget(rightTarget);
    m_begin->setVisible(true);
    setVisible(true);
}

void DumplingTurn::begin(int seconds)
{
    m_seconds = seconds;
    m_begin->setVisible(false);
    m_left->begin();
    m_right->begin();
    Placed(m_digits).visible(true)->setText(std::to_string(seconds));
    // Not without end, as other countdowns are: those make up for the time in the background, and the turn
    // would be lost.
    unschedule(&DumplingTurn::updateTime);
    // The turn takes seconds + 1 ticks: from 3 they bring 2, 1, 0 and -1, and the results go out
    // at -1.
    schedule(&DumplingTurn::updateTime, 1, std::max(seconds, 0));
}

void DumplingTurn::updateTime()
{
    --m_seconds;
    Placed(m_digits).visible(m_seconds >= 0)->setText(std::to_string(m_seconds));
    if (m_seconds > 0) return;

    m_left->stop();
    m_right->stop();
    if (m_seconds == 0) return;

    // The timer goes before the call, so that a handler which begins another turn doesn't lose the
    // new one.
    unschedule(&DumplingTurn::updateTime);
    m_onOver(m_left->getResult(), m_right->getResult());
}
