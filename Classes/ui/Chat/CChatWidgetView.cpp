/*
 * Shows the model's newest public lines in a layer of its own and turns a tap on the picture into
 * one of two calls to the controller. The stack of lines is the model's and is moved in here, not
 * copied. Outside a fight the layer also takes touches and is updated, so it follows the
 * controller's place and can begin to blink.
 */
#include "ui/Chat/CChatWidgetView.h"

#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/View.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"

CChatWidgetView* CChatWidgetView::create(CChatModel& model)
{
    return created(new CChatWidgetView, model);
}

bool CChatWidgetView::init(CChatModel& model)
{
    m_model = &model;
    setPosition(CChatController::getInstance()->getBoxPlace());
    m_background = orRoom(Sprite::create("mainChatBG.png"), {72, 130});
    put(this, m_background).anchor(0, 0).visible(!model.isGameMode);
    setContentSize({getScreenWidth(), m_background->getContentSize().height + 8});

    LineStack* lines = model.getWidgetMsgContainer();
    // The stack may still hang in an earlier widget, and a node has one parent at a time.
    lines->removeFromParent(false);
    put(this, lines).at(model.isGameMode ? 2 : 75, 14);
    if (model.isGameMode) return true;
    takeTouches(1);
    scheduleUpdate();
    return true;
}

void CChatWidgetView::update(float)
{
    setPosition(CChatController::getInstance()->getBoxPlace());
    // The blink repeats forever, so the flag lets it start just once.
    if (!m_model || !m_model->isPrivateMsgComing || m_isBlinking) return;
    m_isBlinking = true;
    m_background->runAction(act::repeatForever(act::blink(1, 2)));
}

void CChatWidgetView::visit()
{
    Renderer::get().pushClip(View::get().toPixels(getViewRect(this)));
    Layer::visit();
    Renderer::get().popClip();
}

bool CChatWidgetView::touchBegan(Touch* touch)
{
    if (!m_model || !isShown() || isWindowOpen(SceneTag::FeaturePanel)) return false;
    // Settled when the finger goes down: a private line that arrives before it lifts doesn't
    // change what opens.
    m_opensPrivate = m_model->isPrivateMsgComing;
    return m_background->boundingBox().contains(toNodeSpace(touch));
}

void CChatWidgetView::touchEnded(Touch*)
{
    if (m_opensPrivate)
        CChatController::getInstance()->openPrivateChatView();
    else
        CChatController::getInstance()->createChatView();
}
