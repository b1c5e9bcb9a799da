/*
 * Shows how many trial starts and how much time are left, offers the start button and lists what
 * players have found. The first call of show builds the labels, the button and the drops; a later
 * one renews just the count and the clock. The button depends on both values, so it is judged at
 * each show and again by the handler given to the countdown. A touch on a name in a drop line
 * comes back to the board, which opens the strip of actions for that player.
 */
#include "ui/TrialLand/TrialBoard.h"

#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "game/items/ItemInfo.h"
#include "game/tables/DungeonTables.h"
#include "game/world/World.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/TrialLand/TrialLandRecords.h"
#include "ui/TrialLand/TrialLandTexts.h"
#include "ui/TrialLand/TrialslandView.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/numbers/Countdown.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int MostDrops = 5;
constexpr float ListHeight = 303;

std::string timeText(int seconds)
{
    return formatText(TrialLandText::TimeLeft, seconds / 60, seconds % 60);
}
}

TrialBoard* TrialBoard::create(Handler<UIGButton*> onStart)
{
    return created(new TrialBoard, std::move(onStart));
}

bool TrialBoard::init(Handler<UIGButton*> onStart)
{
    // Kept until the first show, because addState makes the button only then.
    m_onStart = std::move(onStart);
    Sprite* box = orRoom(Sprite::create("Trialsland/tipBox.png"), {250, 470});
    put(this, box).anchor(0, 0);
    return GameWindow::init(box->getContentSize(), Beside::Passes);
}

void TrialBoard::show(const GetPlayerTrialsLand& trial)
{
    // m_time doubles as the mark that the box is filled: addState sets it along with m_startsLeft
    // and m_start, which the lines below use unchecked.
    if (!m_time)
    {
        addState(trial.leftCount);
        addDrops(trial.dropMsgList);
    }
    // The count is captured by value, so each show has to hand over a new handler.
    auto enableStart = [this, starts = trial.leftCount] {
        m_start->setEnableTouch(starts > 0 && getSecondsLeft() == 0, true);
    };
    m_startsLeft->setText(std::to_string(trial.leftCount));
    m_time->start(trial.leftTime, {this, enableStart});
    // Comes after start, so that getSecondsLeft already reads the new time.
    enableStart();
}

void TrialBoard::addState(int startsLeft)
{
    const auto [width, height] = getContentSize();
    const Rect starts = put(this, label(text(TrialLandText::StartsLeft)))
                            .anchor(0.5f, 1)
                            .at(width / 2 - 10, height - 15)
                            ->boundingBox();
    m_startsLeft = label(std::to_string(startsLeft), 18, Green);
    put(this, m_startsLeft).anchor(0, 0).at(starts.right(), starts.y);

    const float timeY = starts.y - 28;
    m_time = Countdown::on(put(this, label("", 18, Green)).anchor(0.5f, 0).at(width / 2, timeY), timeText);
    m_start = put(this, textButton(text(TrialLandText::Start), m_onStart, {18}))
                  .anchor(0.5f, 1)
                  .at(width / 2, timeY - 10);
}

// The first drop stands lowest.
void TrialBoard::addDrops(const std::vector<DropMsg>& drops)
{
    const float width = getContentSize().width;
    put(this, label(text(TrialLandText::Drops), 20, {183, 152, 69})).at(width / 2, ListHeight + 17.5f);

    Column* lines = Column::create();
    // Seven drops give the indexes 4 down to 0, and the last two are left out. An empty list
    // starts at -1 and appends nothing.
    for (int index = std::min(int(drops.size()), MostDrops) - 1; index >= 0; --index)
        lines->append(createDropLine(drops[index], width - 20));
    putScrolling(this, {10, 0, width - 20, ListHeight}, lines, false);
}

Node* TrialBoard::createDropLine(const DropMsg& drop, float width)
{
    MultiFunctionalMessage* line = MultiFunctionalMessage::create();
    line->setRectWidth(width);
    line->setFont("Arial", float(fitted(label(drop.playerBaseName), width)->getFontSize()));
    line->setNameHandler(this);
    line->drawNameAndSex(drop.playerBaseName, {226, 217, 158}, -1, 0, drop.playerBaseName);

    const GameCopyData* stage = getGameCopy(drop.copyId);
    line->appendString(
        text(TrialLandText::DroppedIn) + (stage ? stage->name : "") + text(TrialLandText::Dropped) +
        getItemNameById(ToInt(drop.goods)));
    return line;
}

// Gives 0 before the first show, which the panel takes for no running trial.
int TrialBoard::getSecondsLeft() const
{
    return m_time ? m_time->getSeconds() : 0;
}

void TrialBoard::OnTouchEnded(Touch* touch, const std::any& finder)
{
    // A finder that holds no std::string gives null here, and the touch does nothing.
    if (const auto* name = std::any_cast<std::string>(&finder))
        put(World::getInstance()->getScene(), TrialslandView::create(*name))
            .at(touch->getLocation() - Point{200, 0});
}
