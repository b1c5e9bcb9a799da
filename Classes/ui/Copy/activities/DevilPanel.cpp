/*
 * Runs the window of a timed event with a grid of dungeons, a target beside it and a reset for
 * gold. The first reply builds the standing parts and m_page; each later one overwrites m_data and
 * redraws what lies on m_page. A tick every second counts m_data.leftTime down and may ask the
 * server for new data when it runs out. Entering and resetting are requests too, and the panel
 * changes its numbers when a reply brings them.
 */
#include "ui/Copy/activities/DevilPanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetDemonProto.pb.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/activities/ActivityDungeonTexts.h"
#include "ui/PointsExchange/PointsExchange.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
namespace Words = ActivityDungeonText;

constexpr Rect Left{40, 40, 620, 488}, Right{675, 45, 240, 478};
// With the column starting at 675 and 240 wide, this is 795.
constexpr float RightMiddle = Right.middle().x;
constexpr Color3 Golden{239, 216, 122}, Oat{233, 216, 148};
constexpr int GridSize = 6, Columns = 3;
constexpr float CountersY = 225;   // under the grid
}

DevilPanel* DevilPanel::create()
{
    return created(new DevilPanel);
}

bool DevilPanel::init()
{
    if (!ScreenFrame::init("")) return false;
    setVisible(false);
    tutorial().AddUI(this, GuideWindow::Devil);
    listen(UiNotice::DevilDungeon, &DevilPanel::onStart);
    // A reset and a run-out clock are both answered with a whole DemonData, so one handler serves
    // them.
    listen(UiNotice::ResetDevilDungeon, &DevilPanel::onRefresh);
    listen(UiNotice::DevilDungeonTime, &DevilPanel::onRefresh);
    listen(UiNotice::ActivityPoints, &DevilPanel::onScore);
    tell(MessageId::DevilDungeon);
    closeUnlessAnswered(this, MessageId::DevilDungeon);
    return true;
}

void DevilPanel::close()
{
    player().windowFlags.reopenDevilPanel = false;   // the entry may have been refused
    ScreenFrame::close();
}

// m_page tells the first reply from later ones. The frames, rules and timer are made once, as
// repeating this would double the nodes.
void DevilPanel::onStart(const CReadNetData& packet)
{
    m_data.parser(packet.parse<proto::getArmy::DemonData>());
    if (!m_page)
    {
        setVisible(true);
        getTitle()->setText(m_data.name);
        addScore();
        addFrames();
        addExplanation();
        m_page = put(this, Node::create());
        // The first tick comes after drawPanel() below has made m_time, which showTime() writes to
        // without a check.
        schedule(&DevilPanel::tick, 1);
    }
    drawPanel();
}

void DevilPanel::addScore()
{
    const auto openExchange = [] {
        openInScene(PointsExchange::create(PointsExchange::OfEvents), PointsExchange::Tag);
    };
    m_score = label(std::to_string(m_data.score), 18, Violet);
    const Node* score = put(this, Line::create({label(text(Words::Points), 18, Rye), m_score}, 5))
                            .anchor(0, 0.5f)
                            .at(550, getTitleY());
    put(this, textButton(text(Words::Exchange), {this, openExchange}, {18, Rye}, buttonSize(0.7f, 0.7f)))
        .at(score->boundingBox().right() + 10, getTitleY() - buttonSize().height / 2);
}

void DevilPanel::onScore(const CReadNetData& packet)
{
    // Points can arrive before the first reply, when the label does not exist yet.
    if (int points; m_score && packet.read(points)) m_score->setText(std::to_string(points));
}

void DevilPanel::addFrames()
{
    putBox(this, Left, "monsterinvade/nianshourightbottom.png");
    putPicture(this, "monsterinvade/decorate.png").anchor(0, 1).at(Left.x - 40, Left.top() + 30).z(1);
    putBox(this, {Right.x - 5, Right.y - 5, Right.width + 10, Right.height + 10});
    putBox(this, Right, "monsterinvade/nianshouleftbottom.png");
    putBox(this, {Right.x + 5, Right.y + 85, Right.width - 10, Right.height - 90});
}

// The server's explanation is itself a format text. Its places are filled in this fixed order,
// with passCopyCount given twice.
void DevilPanel::addExplanation()
{
    MultiFunctionalMessage* rules = put(this, MultiFunctionalMessage::create());
    rules->setRectWidth(Left.width - 30);
    rules->setFont("Arial", 18);
    rules->setLineMaxHeight(18);
    rules->setLineDistance(2);
    rules->appendString(formatText(
        m_data.explain, m_data.freeMaxCount, m_data.passCopyCount, m_data.passCopyCount,
        m_data.resetDayMaxCount));
    // The height is known once the text has been added, so this comes last. Subtracting it keeps
    // the upper edge in place: a text 60 high goes to 40 + 165 - 60 = 145, a longer one reaches
    // further down.
    rules->setPosition(Left.x + 15, Left.y + 165 - rules->getAbsHeight());
}

void DevilPanel::onRefresh(const CReadNetData& packet)
{
    // Without the first reply there is no page to draw on.
    if (!m_page) return;
    m_data.parser(packet.parse<proto::getArmy::DemonData>());
    drawPanel();
}

// Throws away all that stands on m_page and makes it anew from m_data. This destroys the old time
// label too, so m_time must be set again before showTime() uses it.
void DevilPanel::drawPanel()
{
    m_page->removeAllChildren();
    addGrid();
    m_time = put(m_page, label("", 18, Oat)).anchor(0, 0).at(133, CountersY);
    showTime();
    // freeCount counts the entries used: 1 of 3 used shows 2 left. The subtraction is done in 64
    // bits so that it can't overflow.
    const int64_t free = int64_t(m_data.freeMaxCount) - m_data.freeCount;
    put(m_page, label(formatText(Words::FreeEntries, free, m_data.freeMaxCount), 18, Oat))
        .anchor(0, 0)
        .at(400, CountersY);
    addTarget();
}

void DevilPanel::addGrid()
{
    const Rect heading = getNodeRect(
        put(m_page, label(m_data.name, 25, Golden)).anchor(0.5f, 1).at(Left.middle().x, Left.top() - 20));
    // The first dungeon is the target and is left to addTarget(), hence i + 1. With an empty list
    // or the target alone the grid stays empty.
    for (int i = 0; i < GridSize && i + 1 < int(m_data.copies.size()); ++i)
    {
        Node* icon = addDungeon(m_data.copies[i + 1]);
        const auto [width, height] = icon->getContentSize();
        // Fills rows of three from the top left. For i = 4 the column is 1 and the row 1, so an
        // icon of 163 by 84 stands at x = 40 + 25 + 203 = 268 and 2 * 109 = 218 below the heading.
        Placed(icon).at(
            Left.x + 25 + i % Columns * (width + 40), heading.y - (i / Columns + 1) * (height + 25));
    }
}

// Stacks the right column from the top down. addLine() returns the lower edge of its line, from
// which the next item is measured, so a missing target simply lets the rest move up.
void DevilPanel::addTarget()
{
    const auto addLine = [this](const std::string& words, float top) {
        return put(m_page, fitted(label(words, 20, Oat), Right.width - 20))
            .anchor(0.5f, 1)
            .at(RightMiddle, top)
            ->boundingBox()
            .y;
    };
    const std::string beaten =
        text(Words::Beaten) + getLastGridName() + ":" + std::to_string(m_data.killTargetCopyCount);
    float y = addLine(beaten, Right.top() - 20) - 25;
    if (!m_data.copies.empty())
        y -= getNodeRect(Placed(addDungeon(m_data.copies.front())).anchor(0.5f, 1).at(RightMiddle, y)).height;

    y = addLine(formatText(Words::ResetsInAll, m_data.resetTotalCount), y - 25);
    y = addLine(formatText(Words::ResetsToday, m_data.resetTodayCount, m_data.resetDayMaxCount), y - 15);
    const auto [width, height] = buttonSize();
    y -= height + 20;
    put(m_page, textButton(
                    text(Words::Reset) + getLastGridName(), {this, &DevilPanel::askToReset}, {18, Rye},
                    buttonSize(0.7f, 0.7f)))
        .at(RightMiddle - 0.35f * width, y);

    constexpr Color3 Drab{211, 195, 120};
    Line* cost = Line::create(
        {label(text(Words::ResetCosts), 18, Drab), Sprite::create("lijin_icon.png"),
         label(std::to_string(m_data.resetConsume), 18, {229, 0, 247}), label(")", 18, Drab)});
    put(m_page, cost).anchor(0.5f, 1).at(RightMiddle, y - 20);
}

// The icon is put on m_page but not placed, since the grid and the target position it differently.
// It goes with the next redraw, and its handler keeps a copy of the id because m_data may have
// changed by then.
UIGButton* DevilPanel::addDungeon(const DemoCopy& dungeon)
{
    UIGButton* icon = UIGButton::create(orRoom(Sprite::create("RoomCopy/30101.jpg"), {163, 84}));
    put(m_page, icon).click(this, [this, id = dungeon.id] { enter(id); })->setTouchScale(1);
    icon->setEnableTouch(dungeon.status != 0);
    Node* frame = put(icon, orRoom(Sprite::create("RoomCopy/mapIconBox.png"), {170, 94})).center();
    put(frame, label(dungeon.name, 18, Golden)).anchor(0.5f, 0).at(frame->getContentSize().width / 2, 15);
    return icon;
}

std::string DevilPanel::getLastGridName() const
{
    // Index 0 is the target, so the last grid place is at most index 6. Seven dungeons give
    // copies[6], four give copies[3], and one or none gives an empty name.
    const int last = std::min(int(m_data.copies.size()) - 1, GridSize);
    return last > 0 ? m_data.copies[last].name : "";
}

void DevilPanel::showTime()
{
    // The clock rests at -1 after running out, which is shown as zero. 3725 seconds are split into
    // 1, 2 and 5.
    const int seconds = std::max(m_data.leftTime, 0);
    m_time->setText(formatText(Words::DevilTime, seconds / 3600, seconds / 60 % 60, seconds % 60));
}

void DevilPanel::tick()
{
    if (m_data.leftTime < 0) return;
    showTime();
    // Going from 0 to -1 happens once per countdown, so the request is sent once and not every
    // second. It is skipped when no free entry has been used.
    if (--m_data.leftTime < 0 && m_data.freeCount != 0) ask(MessageId::DevilDungeonTime);
}

void DevilPanel::enter(int copyId)
{
    enterDungeon(copyId);
    // Set after the entry request, because close() clears the flag and would undo an earlier
    // setting.
    player().windowFlags.reopenDevilPanel = true;
}

void DevilPanel::askToReset()
{
    // At the day's limit the player is told so at once, and no request is sent.
    if (m_data.resetTodayCount == m_data.resetDayMaxCount) return ShowTexttip(text(Words::NoMoreResets), Red);
    const std::string question = text(Words::ResetFor) + std::to_string(m_data.resetConsume) +
                                 text(Words::ResetGold) + "\n" + text(Words::PaidInGold);
    ShowMsgBox(
        question, text(Words::ResetTitle), MsgBox::OkCancel,
        {.ok = {this, [] { ask(MessageId::ResetDevilDungeon); }}});
}
