/*
 * Builds the box of a result, reveals its title and leaves by the clock. The title is added hidden
 * and shown when its effect is removed, or at once if there is no effect. leaveEvery switches
 * update on, which calls leave again after each interval as long as the guard allows it.
 */
#include "ui/Copy/results/StageResult.h"

#include "common/nodes/NodeGeometry.h"
#include "engine/base/Stopwatch.h"
#include "engine/text/NumberLabel.h"
#include "game/Effect/Effect.h"
#include "game/scene/BattleNotices.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int VictoryEffect = 151, DefeatEffect = 152;
// Indexed by Outcome, so the order has to stay Won, Lost, Drawn.
constexpr const char* Titles[] = {"Athletics/win.png", "Athletics/fail.png", "Athletics/pingjv.png"};
constexpr char Minus = '/';   // the cell before the digits
}

bool StageResult::init(const std::string& box, float boxX)
{
    const Sprite* picture = putPicture(this, box, {540, 244}).at(boxX, 0);
    // The first wait is measured from here, not from leaveEvery, unless hasWaited has come true in
    // between.
    m_lastSecond = stopwatchSeconds();
    listen(BattleNotice::ResultQuit, &StageResult::close);
    return GameWindow::init(picture->getContentSize());
}

void StageResult::showTitle(Outcome outcome, float y, Point toEffect)
{
    if (const Sprite* title = addTitle(outcome).anchor(0.5f, 0).at(getContentSize().width / 2, y))
        revealTitle(outcome, getNodeMidPoint(title) + toEffect);
}

Placed<Sprite> StageResult::addTitle(Outcome outcome)
{
    m_title = put(this, Sprite::create(Titles[int(outcome)])).visible(false);
    return Placed(m_title);
}

void StageResult::revealTitle(Outcome outcome, Point effectAt)
{
    const int id = outcome == Outcome::Won ? VictoryEffect : DefeatEffect;
    Effect* effect = outcome == Outcome::Drawn ? nullptr : putEffect(this, id, effectAt);
    effect ? effect->SetRemoveCallBack({this, &StageResult::unloadItems}) : unloadItems();
}

void StageResult::unloadItems()
{
    Placed(m_title).visible(true);
}

Line* StageResult::createAmount(const std::string& icon, int amount)
{
    std::string digits = std::to_string(amount);
    // The sign is the first character, so -25 becomes /25, whose slash is drawn as a minus.
    if (amount < 0) digits[0] = Minus;
    return Line::create(
        {Sprite::create(icon), NumberLabel::create(digits, "Copy/copyResultNum2.png", 14, 20, Minus)}, 20);
}

void StageResult::leaveEvery(int seconds)
{
    m_leaveSeconds = seconds;
    scheduleUpdate();
}

void StageResult::update(float)
{
    // hasWaited goes first and restarts the clock even when the guard then refuses, so the next
    // try comes a whole interval later.
    if (hasWaited(m_leaveSeconds) && m_repeats.mayAsk()) leave();
}

void StageResult::leave()
{
    leaveResult();
}

bool StageResult::hasWaited(int seconds)
{
    if (stopwatchSeconds() - m_lastSecond < seconds) return false;
    m_lastSecond = stopwatchSeconds();
    return true;
}
