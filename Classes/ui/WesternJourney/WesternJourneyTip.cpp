/*
 * Builds a small window about one stage in one of two forms: the opponent with a button to fight
 * him, or the box's reward with a button to take it. The stage's state decides which words,
 * pictures and buttons appear. The stage is read only while the window is built; afterwards its
 * index is enough, as that is what both buttons send to the server.
 */
#include "ui/WesternJourney/WesternJourneyTip.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "net/requests/EventRequests.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/WesternJourney/JourneyRecords.h"
#include "ui/WesternJourney/JourneyTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
// Both buttons send the same request, and this number tells the server which of the two is meant.
constexpr int FightIt = 0, TakeItsReward = 1;
constexpr float Width = 446;

// The name, power, level, army and amounts all pass through here. A new line that went past it
// would give a locked stage away.
Label* unlessLocked(const FightPlayerData& stage, const std::string& words, Color3 color)
{
    return label(stage.state == FightPlayerData::Locked ? "????" : words, 18, color);
}

Line* createAmount(const FightPlayerData& stage, const char* icon, AmountItem::Id item)
{
    return Line::create(
        {Sprite::create(icon), unlessLocked(stage, std::to_string(amountOf(stage.rewards, item)), Green)},
        10);
}

int captionOfTaking(FightPlayerData::State state)
{
    if (state == FightPlayerData::Won) return JourneyText::Take;
    // An open stage and a locked one both read NotYetWon.
    return state == FightPlayerData::Taken ? JourneyText::Taken : JourneyText::NotYetWon;
}
}

WesternJourneyTip*
WesternJourneyTip::create(Kind kind, int stageIndex, int maxLayer, const FightPlayerData& stage)
{
    return created(new WesternJourneyTip, kind, stageIndex, maxLayer, stage);
}

bool WesternJourneyTip::init(Kind kind, int stageIndex, int maxLayer, const FightPlayerData& stage)
{
    const float height = kind == Opponent ? 256 : 296;
    const Rect panel = kind == Opponent ? Rect{26, 32, 394, 124} : Rect{28, 68, 390, 124};
    if (!GameWindow::init({Width, height})) return false;
    put(this, DoubleTapGuard::createForOpening());

    // Set before the contents are built, since showReward() puts the stage's number in its
    // heading.
    m_stageIndex = stageIndex;
    putBox(this, {0, 0, Width, height}, "commonSmallBG.png");
    putBox(this, panel, "forFillbackground.png");
    addCloseButton({40, 54, {0.5f, 0.5f}});
    // Indices count from 0 and players from 1: index 4 of 20 stages reads 5/20.
    put(this, label(text(JourneyText::Stage) + formatText("%d/%d ", stageIndex + 1, maxLayer), 26, Gold))
        .anchor(0.5f, 1)
        .at(Width / 2, height - 36);

    if (kind == Opponent)
        showOpponent(stage, panel);
    else
        showReward(stage);
    return true;
}

void WesternJourneyTip::showOpponent(const FightPlayerData& stage, const Rect& panel)
{
    const float y = panel.middle().y;
    const Node* frame = putPicture(this, "headIconFrame.png").anchor(0, 0.5f).at(54, y);
    // The face would give a locked opponent away as surely as his name.
    Sprite* head = stage.state == FightPlayerData::Locked
                       ? Sprite::create("SystemSet/ques_special_normal.png")
                       : createHeadIcon(stage.sex, stage.occupation);
    put(this, head).at(getNodeMidPoint(frame));

    // The lines start 10 right of the frame and end 130 short of the panel's edge. If the frame
    // ends at 140, x is 150 and the room is 420 - 150 - 130 = 140.
    const float x = getNodeRect(frame).right() + 10, room = panel.right() - x - 130;   // beside the button
    Label* name = fitted(unlessLocked(stage, stage.nickName, Eggshell), room);
    // The name's height is taken as that of every line. With 22 the column's top lies 44 above the
    // middle, which centres four lines.
    const float lineHeight = name->getContentSize().height;
    Column* lines = Column::create();
    lines->append(name);
    lines->append(fitted(unlessLocked(stage, formatText(JourneyText::Power, stage.fight), Yellow), room));
    lines->append(unlessLocked(stage, formatText(JourneyText::Level, stage.level), Bronze));
    lines->append(fitted(unlessLocked(stage, stage.armyName, Bronze), room));
    // Room for four lines, though who has no army fills three.
    put(this, lines).anchor(0, 1).at(x, y + 2 * lineHeight);

    // Just an open stage can be fought. Won and Taken share the picture of a finished stage, and a
    // locked one gets neither.
    if (stage.state == FightPlayerData::Open) addFightButton(y);
    if (stage.state == FightPlayerData::Won || stage.state == FightPlayerData::Taken)
        putPicture(this, "WesternJourney/finish.png").anchor(1, 0.5f).at(panel.right() - 5, y);
}

void WesternJourneyTip::addFightButton(float y)
{
    // Sends the request and, unlike onGetReward(), leaves the window open.
    const auto fight = [this] { NET_WesternJourneyRequestInfo(m_stageIndex, FightIt); };
    UIGButton* added = button("ButtonNormal1.png", "ButtonSelect1.png", this, fight);
    caption(put(this, added).anchor(1, 0.5f).at(Width - 44, y), text(JourneyText::Fight));
}

void WesternJourneyTip::showReward(const FightPlayerData& stage)
{
    put(this, label(formatText(JourneyText::RewardOf, m_stageIndex + 1))).anchor(0, 0.5f).at(40, 174);
    Line* amounts = put(this, Line::create({createAmount(stage, "goldIcon.png", AmountItem::Silver)}, 20))
                        .anchor(0, 0.5f)
                        .at(44, getContentSize().height / 2 - 30);
    // A locked stage shows one hidden amount, with no experience and no button.
    if (stage.state == FightPlayerData::Locked) return;

    amounts->append(createAmount(stage, "exp.png", AmountItem::Experience));
    addTakeButton(stage);
}

void WesternJourneyTip::addTakeButton(const FightPlayerData& stage)
{
    UIGButton* take =
        put(this, textButton(text(captionOfTaking(stage.state)), {this, &WesternJourneyTip::onGetReward}))
            .anchor(0.5f, 0)
            .at(Width / 2, 10);
    // In other states the button only tells by its caption why there is nothing to take, so it
    // must not send the request.
    if (stage.state != FightPlayerData::Won) take->setEnableTouch(false, true);
}

// Only asks for the reward. The stage becomes Taken when the server's answer reaches
// WesternJourneyControl::getRewardSuccess().
void WesternJourneyTip::onGetReward()
{
    close();
    NET_WesternJourneyRequestInfo(m_stageIndex, TakeItsReward);
}
