/*
 * Opens an empty window, asks the server for the dungeon progress and builds the map when the
 * notice of its arrival comes. The map sits in a view that scrolls sideways, with a mask and the
 * reward boxes laid over it. Taps on dungeons and the m_showTip option take the same way: a
 * DungeonChosen notice leads to showMapTip(), which opens the dialog.
 */
#include "ui/Copy/maps/CopyMapPanel.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/maps/AreaRewards.h"
#include "ui/Copy/maps/CopyShowMap.h"
#include "ui/Copy/maps/CopyShowTip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/PendingReply.h"

CopyMapPanel* CopyMapPanel::create(bool showTip)
{
    return created(new CopyMapPanel, showTip);
}

bool CopyMapPanel::init(bool showTip)
{
    if (!GameWindow::init({getScreenWidth() + getScreenOffsetX(), getScreenHeight() + getScreenOffsetY()}))
        return false;
    // Kept for addMap(), which runs only after the server's reply.
    m_showTip = showTip;
    announceEnd();
    listen(CopyNotice::DungeonChosen, &CopyMapPanel::showMapTip);
    listen(CopyNotice::ProgressArrived, &CopyMapPanel::onProgress);
    tutorial().AddUI(this, GuideWindow::DungeonMap);

    const bool isSweeping = player().copyClear.copyId != 0;
    closeUnlessAnswered(this, MessageId::DungeonProgress);
    // The flag sent is 1 only when the tip is wanted and no sweep is under way.
    tell(MessageId::DungeonProgress, int(showTip && !isSweeping));
    return true;
}

void CopyMapPanel::onProgress()
{
    // The notice may come again while the window is open; only the first one builds the content,
    // or everything would be added twice.
    if (std::exchange(m_hasProgress, true)) return;

    const int areaId = World::getInstance()->getGameCopy()->getCopyInfoMapMapId();
    putBackdrop(this);
    addMap(areaId);
    put(this, Sprite::create(formatText("Copy/%d/townName.png", areaId)))
        .anchor(0.5f, 1)
        .at(getScreenMiddle().x, getContentSize().height - 50);
    addCloseButton({8, 5}, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png");
}

void CopyMapPanel::addMap(int areaId)
{
    const Rect screen = getWholeScreen();
    const Size size{screen.width, screen.height};
    CopyShowMap* map = CopyShowMap::create(this, areaId, size);

    ScrollView* view = put(this, ScrollView::create(size, map)).at(screen.x, screen.y).priority(-1);
    view->setDirection(ScrollView::Horizontal);
    // Scrolls the focus near the middle. On a screen 1000 wide a focus at x 1200 gives 400 - 1200
    // = -800. One at x 100 gives 300, which is cut to 0 so that no gap opens on the left; the
    // minimum offset does the same on the right.
    const float toFocus = (screen.width - 200) / 2 - map->getFocus().x;
    view->scrollTo({std::max(std::min(toFocus, 0.0f), view->getMinOffset().x), 0});

    putBox(this, screen, "Copy/mapMask.png");
    // The summary is complete by now, because the map counts its dungeons while it is created.
    put(this, AreaRewards::create(this, areaId, map->getSummary())).at(screen.x + 50, screen.y + 50).z(1);

    // Works only because init() has already registered the listener for this notice.
    if (m_showTip) notify(CopyNotice::DungeonChosen, map->getCurrentCopyId());
}

void CopyMapPanel::showMapTip(int copyId)
{
    open(CopyShowTip::create(copyId, World::getInstance()->getGameCopy()->getPlayerCopyInfoScore(copyId)));
}

void CopyMapPanel::close()
{
    removeFromParent();
    tutorial().SetClickUIElement(GuideWindow::DungeonMap, GuideElement::Close);
}
