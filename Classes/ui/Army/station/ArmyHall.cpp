/*
 * Lays out the hall's fixed parts once in init and draws the changing ones in refresh, which also
 * runs on ArmyNotice::Changed and from onBuilt. A refresh reads the figures anew from m_army,
 * empties m_welfare and fills it with fresh lines. The silver due today is worked out there once
 * and handed to addWelfare and addNextLevel. Pressing the button only sends a request, so the
 * window stays as it is until a later refresh.
 */
#include "ui/Army/station/ArmyHall.h"

#include "common/text/ParseBaseData.h"
#include "net/ErrorTexts.h"
#include "net/Requests.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Color3 Reed{186, 174, 120};

Label* words(int id)
{
    return label(text(id), 18, Reed);
}

Label* number(int value)
{
    return label(std::to_string(value), 18, Ochre);
}

Label* silverLabel(int64_t silver)
{
    return label(std::to_string(silver) + text(ArmyText::Silver), 18, Yellow);
}
}

ArmyHall* ArmyHall::create(Army* army)
{
    return created(new ArmyHall, army);
}

bool ArmyHall::init(Army* army)
{
    if (!ArmyBuildingWindow::init(army, ArmyHallType)) return false;
    putBox(this, {25, 240, 695, 180});
    Node* upper = putBox(this, {27, 242, 687, 176}, "armyBox.png");
    m_emblem = put(upper, ArmyEmblem::create(0)).anchor(0, 1).at(ArmyEmblem::leftIn(687), 146);
    m_level = label("", 20, Reed);
    m_progress = put(upper, Line::create({m_level, createProgress()}, 10)).at(25, 35);

    m_welfare = put(putBox(this, {25, 30, 695, 200}), Node::create());
    refresh();
    listen(ArmyNotice::Changed, &ArmyHall::refresh);
    return true;
}

void ArmyHall::refresh()
{
    const PlayerBaseArmy& own = m_army->getMembership();
    m_emblem->setLevel(m_army->getArmyData().level);
    m_level->setText(text(ArmyText::HallLevel) + std::to_string(getState().level));
    // The new text changes the label's width, and addWelfare places its button by the right edge
    // of this line, so the layout comes first.
    m_progress->layOut();

    m_welfare->removeAllChildren();
    Line* contribution = Line::create({words(ArmyText::YourContribution), number(own.armyContribute)});
    Line* ranking = Line::create(
        {words(ArmyText::YourRanking), number(own.contributeRanking), words(ArmyText::RankingEnd)}, 5);
    // The ranking moves right only for a long contribution: an end at 230 keeps it at 265, an end
    // at 280 puts it at 300.
    const float end = put(m_welfare, contribution).at(25, 160)->boundingBox().right();
    put(m_welfare, ranking).at(std::max(265.0f, end + 20), 160);
    // A ranking of 0 means no welfare, and receive turns such a member away too.
    const int silver = own.contributeRanking == 0 ? 0 : getWelfare(getState().level);
    addWelfare(silver);
    put(m_welfare, Sprite::create("dividingStrip_1.png")).anchor(0.5f, 0).at(347.5f, 56);
    addNextLevel(silver);
}

void ArmyHall::addWelfare(int silver)
{
    const Rect line = put(m_welfare, Line::create({words(ArmyText::WelfareToday), silverLabel(silver)}))
                          .at(25, 100)
                          ->boundingBox();
    const bool taken = m_army->getMembership().isArmyReword == 1;
    const TextStyle style{18, taken ? Faded : Pale};
    const Size size = buttonSize(0.7f);   // as large as the button above it, which pays for the hall
    // m_progress lies in a box that starts at 27, m_welfare in one that starts at 25; the 2 makes
    // up for that, so the button ends where the line above does.
    put(m_welfare,
        textButton(
            text(taken ? ArmyText::Received : ArmyText::Receive), {this, &ArmyHall::receive}, style, size))
        .anchor(1, 0.5f)
        .at(m_progress->boundingBox().right() + 2, line.middle().y)
        ->setEnableTouch(!taken, true);
}

void ArmyHall::addNextLevel(int silver)
{
    const int level = getState().level;
    // Below the top level the line tells the gain, not the whole sum: with 5000 silver now and
    // 6500 at the next level it says 1500.
    Node* line = level >= TopArmyLevel
                     ? Line::create({words(ArmyText::HallComplete)})
                     : Line::create(
                           {words(ArmyText::AtHallLevel), number(level + 1), words(ArmyText::WelfareGrows),
                            silverLabel(int64_t(getWelfare(level + 1)) - silver)});
    put(m_welfare, line).at(25, 20);
}

// The first item of a welfare is silver.
int ArmyHall::getWelfare(int hallLevel) const
{
    std::vector<int> ids, counts;
    parseBaseData(
        ids, counts,
        chooseWelfare(rowOfLevel(armyRules().boons, hallLevel), m_army->getMembership().contributeRanking));
    // When no counts are parsed the welfare is 0 silver.
    return counts.empty() ? 0 : counts.front();
}

void ArmyHall::receive()
{
    const PlayerBaseArmy& own = m_army->getMembership();
    // The ranking is tested first, so that a member without one is told why he gets nothing; one
    // whose mark is already set is passed over silently.
    if (own.contributeRanking == 0) return ShowTexttip(text(ErrorText::WelfareNeedsContribution), Red);
    if (own.isArmyReword != 0) return;
    ask(MessageId::ArmyWelfare);
}
