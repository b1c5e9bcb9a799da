/*
 * Runs queued broadcast lines from right to left through a banner. update starts the first line
 * when none is running; after each crossing scrollDone drops that line from the model's queue and
 * starts the next. The banner hides itself once the queue is empty.
 */
#include "ui/Chat/CChatBoardCastView.h"

#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/View.h"
#include "ui/Chat/CChatModel.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr float CrossingSeconds = 10, LineY = 3;
}

CChatBoardCastView* CChatBoardCastView::create(CChatModel& model)
{
    return created(new CChatBoardCastView, model);
}

bool CChatBoardCastView::init(CChatModel& model)
{
    m_model = &model;
    Sprite* background = orRoom(Sprite::create("boardcastMsgBG.png"), {528, 39});
    setContentSize(put(this, background).anchor(0, 0)->getContentSize());
    setPosition((getScreenWidth() - getContentSize().width) / 2, 450);
    setVisible(false);
    scheduleUpdate();
    return true;
}

void CChatBoardCastView::update(float)
{
    // Checked on every frame, so a line that arrives while the banner rests starts without a
    // notice.
    if (!m_line) startCircleAtFirstIndex();
}

void CChatBoardCastView::startCircleAtFirstIndex()
{
    setVisible(m_model && !m_model->getBroadCastMsgData().empty());
    if (!isVisible()) return;
    MultiFunctionalMessage* line = m_model->getBroadCastMsgData().front().line.get();
    const float width = line->getMaxMessageDisplayWidth();
    // The queue owns the line, which may still hang in an earlier banner; it has to leave that
    // parent before it is added here.
    line->removeFromParent();
    m_line = put(this, line).at(getContentSize().width + width, LineY);
    // The time is fixed, so longer lines run faster: in a banner of 528, a line of 100 goes from
    // 628 to -100, which is 728 in 10 seconds.
    line->runAction(act::sequence(
        {act::moveTo(CrossingSeconds, {-width, LineY}), act::call(this, &CChatBoardCastView::scrollDone)}));
}

void CChatBoardCastView::scrollDone()
{
    // The line leaves the scene and m_line is cleared before pop_front lets go of its owner.
    std::exchange(m_line, nullptr)->removeFromParent();
    if (m_model) m_model->getBroadCastMsgData().pop_front();
    startCircleAtFirstIndex();
}

void CChatBoardCastView::visit()
{
    if (!isVisible()) return;
    // Cuts off the parts of a line beyond the banner's edges. Returning early when hidden comes
    // before the push, so pushes and pops stay paired.
    Renderer::get().pushClip(View::get().toPixels(getViewRect(this)));
    Node::visit();
    Renderer::get().popClip();
}
