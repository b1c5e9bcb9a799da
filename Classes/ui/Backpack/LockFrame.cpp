/*
 * Draws the cover of one cell and passes on its taps. setStatus swaps the picture under m_look and
 * creates the radial progress for LOCK_OPENING alone, so that status has to be set before
 * setPorgress. A Countdown then drives the progress and ends in the handler that came with it.
 */
#include "ui/Backpack/LockFrame.h"

#include "engine/scene/RadialProgress.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/numbers/Countdown.h"

namespace
{
Sprite* lockPicture(const std::string& name)
{
    return Sprite::create("PublicResource/ItemBox/LockBox" + name + ".png");
}
}

LockFrame* LockFrame::create()
{
    return created(new LockFrame);
}

bool LockFrame::init()
{
    setAnchorPoint({0.5f, 0.5f});
    setDragEnable(false);
    setTapsAtOnce(true);
    setListener(this);
    put(this, m_look = Node::create());
    return true;
}

void LockFrame::setStatus(LockStatus status)
{
    // Indexed by LockStatus, so the order must follow the enum; null leaves LOCK_NONE without a
    // picture.
    constexpr const char* Pictures[] = {nullptr, "CantUse", "Close", "Open", "Opening"};
    if (std::exchange(m_status, status) == status) return;
    // The progress and its Countdown hang below m_look and go with it, so the pointer must be
    // cleared too. The border is a child of the frame itself and stays.
    m_look->removeAllChildren();
    m_progress = nullptr;
    if (status == LOCK_CANT_USE || status == LOCK_OPEN) toDelBorder();

    if (!Pictures[status]) return;
    Sprite* picture = orRoom(lockPicture(Pictures[status]), {78, 78});
    setContentSize(picture->getContentSize());
    m_look->setContentSize(picture->getContentSize());
    put(m_look, picture).center();
    if (status != LOCK_OPENING) return;

    put(m_look, lockPicture("OpenMask")).center();
    m_progress =
        put(m_look, RadialProgress::create(orRoom(lockPicture("Opening"), {78, 78}))).center().visible(false);
}

void LockFrame::setPorgress(int seconds, int fromPercent, int toPercent, Handler<> over)
{
    const auto isPercentage = [](int value) { return value >= 0 && value <= 100; };
    if (!m_progress || !isPercentage(fromPercent) || !isPercentage(toPercent)) return;
    const auto show = [=, this](int left) {
        // From 40 to 100 per cent in 60 seconds: 60 left gives 40, 30 left gives 70, 0 left gives
        // 100.
        m_progress->setPercentage(toPercent - float(toPercent - fromPercent) * left / seconds);
    };
    m_over = std::move(over);
    // Drops a Countdown that still runs; otherwise two would set the same progress.
    m_progress->removeAllChildren();
    m_progress->setVisible(true);
    put(m_progress, Countdown::create({this, show}))->start(seconds, {this, &LockFrame::onProgressOver});
}

void LockFrame::onProgressOver()
{
    m_progress->setVisible(false);
    m_over();
}

void LockFrame::toAddBorder()
{
    if (!m_border)
        m_border = put(this, lockPicture("UnlockSelect")).center().z(1);
    else if (m_status == LOCK_CLOSE || m_status == LOCK_OPENING)
        m_border->setVisible(true);
}

void LockFrame::onDragButtonClick(UIDragButton*)
{
    if (m_status != LOCK_NONE && m_status != LOCK_CANT_USE) m_click(this);
}
