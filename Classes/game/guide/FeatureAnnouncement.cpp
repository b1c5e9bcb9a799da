/*
 * Builds a layer with a board for the opened feature and runs it in two phases. The board grows
 * and waits for a tap, which touchBegan hands to the tap handler. flyTo then shrinks the board,
 * moves a second icon to the destination and plays a burst there, and the done handler runs last.
 */
#include "game/guide/FeatureAnnouncement.h"

#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/render/Animation.h"
#include "engine/text/Label.h"
#include "game/guide/LockScreen.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr int FirstBurstFrame = 100, LastBurstFrame = 120;
}

FeatureAnnouncement*
FeatureAnnouncement::create(const std::string& icon, const std::string& text, Handler<> onTap)
{
    return created(new FeatureAnnouncement, icon, text, onTap);
}

bool FeatureAnnouncement::init(const std::string& icon, const std::string& text, Handler<> onTap)
{
    if (!Layer::init()) return false;
    m_onTap = std::move(onTap);

    m_board = put(this, Layer::create()).anchor(0.5f, 0.5f).scale(0);
    Sprite* plate = orRoom(Sprite::create("FunModuleEffect/openmodule.png"), {520, 260});
    // The text hangs on the plate's lower edge, so it follows the height of the image: a plate 260
    // high, centred at 313, has its edge at 183 and the text at 239.
    const float bottom = put(m_board, plate).at(480, 313)->boundingBox().y;
    put(m_board, Label::create(text, "Arial", 20, {.box = {470, 45}}))
        .at(480, bottom + 56)
        .color({255, 241, 192});
    put(m_board, Sprite::create(icon)).at(480, 320);
    m_board->runAction(act::scaleTo(0.2f, 1));
    // A child of the layer and not of the board, so it keeps its size while the board shrinks.
    m_flyingIcon = put(this, orRoom(Sprite::create(icon))).at(480, 320).visible(false);

    LockScreen* lock = put(this, LockScreen::create());
    lock->SetLockRect(getWholeScreen());
    lock->SetTrackTouchFun(this, true, false, false);
    lock->SetEnable(true);
    return true;
}

bool FeatureAnnouncement::touchBegan(Touch*)
{
    m_onTap();
    return true;
}

void FeatureAnnouncement::flyTo(Point destination, Handler<> onDone)
{
    m_onTap = nullptr;
    m_onDone = std::move(onDone);
    // A tap may come before the board has fully grown; without this stop, both scale actions would
    // run at once.
    m_board->stopAllActions();
    m_board->setScale(1);
    m_board->runAction(act::scaleTo(0.2f, 0));
    m_flyingIcon->setVisible(true);
    m_flyingIcon->runAction(
        act::sequence({act::moveTo(0.3f, destination), act::call(this, &FeatureAnnouncement::onPlayAnim)}));
}

void FeatureAnnouncement::onPlayAnim()
{
    Animation* burst = Animation::create(0.1f);
    // Both ends are included, so 21 images must exist, 100.png to 120.png.
    for (int frame = FirstBurstFrame; frame <= LastBurstFrame; ++frame)
        burst->addFile("FunModuleEffect/" + std::to_string(frame) + ".png");
    put(this, Sprite::create())
        .at(m_flyingIcon->getPosition() + Point{3, 4})
        ->runAction(act::sequence({act::animate(burst), act::call(this, [this] { m_onDone(); })}));
}
