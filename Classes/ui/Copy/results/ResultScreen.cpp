/*
 * Holds a dungeon's result back until its data has arrived, then builds the board once and plays
 * it in steps of 1/60 second. The start comes from the packet itself, or from a later notice if a
 * story or the slow motion was still open. From then on update drives advance, which counts the
 * board up, shows the grade and hands the steps over to the subclass.
 */
#include "ui/Copy/results/ResultScreen.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/Effect/Effect.h"
#include "game/Story/StoryManager.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/TimeSlowly.h"
#include "net/common/ReadNetData.h"
#include "proto/CopyResultProto.pb.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/frames/Backdrop.h"

namespace
{
constexpr float GloryDepth = 258;
}

bool ResultScreen::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    listen(BattleNotice::ResultQuit, &ResultScreen::close);
    listen(SceneNotice::ResultMayShow, &ResultScreen::start);
    return true;
}

void ResultScreen::copyResult(const CReadNetData& packet)
{
    parserCopyResultData(m_result, packet.parse<proto::CopyResult::CopyResult>());
    m_received = true;
    if (!isWindowOpen(StoryManager::TagInScene) && !isWindowOpen(TimeSlowly::Tag)) start();
}

// A story that plays before the result is led by taps, which have to reach it.
bool ResultScreen::covers(const Touch* touch) const
{
    return !isWindowOpen(StoryManager::TagInScene) && GameWindow::covers(touch);
}

void ResultScreen::start()
{
    // The notice can come before the packet, or again when the board already stands.
    if (!m_received || m_board) return;
    putBackdrop(this, 204);
    m_board = put(this, ScoreBoard::create(m_result, m_style));
    addRewards();
    put(this, label(text(CopyText::ResultHint), 20, Yellow)).anchor(1, 0).at(getScreenWidth() - 15, 10).z(10);
    m_glory = putEffect(this, CopyEffect::Grade, {m_gradeX, getScreenHeight() - GloryDepth});

    scheduleUpdate();
    notify(BattleNotice::PickUpAllDrops);
}

void ResultScreen::update(float seconds)
{
    if (isWindowOpen(StoryManager::TagInScene)) return;   // which may come after the result
    // The fraction stays in m_steps, so the pace doesn't depend on the frame rate: 0.025 s makes
    // 1.5 steps, of which one runs now and 0.5 is carried over.
    for (m_steps += seconds * 60; m_steps >= 1; --m_steps) advance();
}

void ResultScreen::advance()
{
    if (!m_counted)
    {
        // The step that ends the count also shows the grade and runs afterCounting.
        m_counted = m_board->count();
        if (!m_counted) return;
        showGrade();
    }
    afterCounting();
}

void ResultScreen::showGrade()
{
    const char* grade = CopyScore::gradeOf(m_result.scoreLevel, "A");
    Node* picture = put(this, Sprite::create(formatText("Copy/copyResult%s.png", grade))).z(100);
    if (!picture) return;
    // The effect may be gone by now. While it stands, a grade 100 high in an effect 200 high is
    // raised by 50, to its middle.
    const float room = m_glory ? m_glory->getContentSize().height : 0;
    picture->setPosition(
        m_gradeX, getScreenHeight() - GloryDepth + (room - picture->getContentSize().height) / 2);
    stamp(picture);
}
