/*
 * Decides whether a window may open, and puts it onto the window scene. The `open` template asks
 * `isAllowed` first and only then makes the window, so a refused one is never built. Open windows
 * are known by their tags alone: the tag that `placeWindow` gives is the one that later checks
 * look for.
 */
#include "ui/Shell/openers/Opener.h"

#include "common/nodes/Screen.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/MsgBox.h"

bool Opener::isAllowed() const
{
    if (feature != NoFeature && !isFeatureOpen(feature, true)) return false;
    if ((obstacles & InRoom) && refuseInRoom()) return false;
    const Map* map = Map::getRunningInstance();
    // Without a running map there is no fight, so the window may open.
    if ((obstacles & InFight) && map && map->isBattleMode()) return false;
    if ((obstacles & BehindPanel) && isWindowOpen(SceneTag::FeaturePanel)) return false;
    return !(obstacles & BehindTwin) || !isWindowOpen(placement.tag);
}

bool isWindowOpen(int tag)
{
    return windowScene()->getChildByTag(tag);
}

// Repeats until the lookup finds nothing, since several children can carry the same tag.
void closeFeaturePanel()
{
    while (isWindowOpen(SceneTag::FeaturePanel)) windowScene()->removeChildByTag(SceneTag::FeaturePanel);
}

bool refuseInRoom()
{
    if (!player().inRoom) return false;
    showNotice(text(ShellText::NotInRoom));
    return true;
}

Node* placeWindow(Node* window, const Placement& where)
{
    if (!window) return nullptr;
    Placed<Node> placed(window);
    switch (where.place)
    {
    case Place::AsMade:
        break;
    case Place::Corner:
        placed.anchor(0, 0);
        break;
    case Place::Origin:
        placed.anchor(0, 0).at(0, 0);
        break;
    case Place::Centred:
        // The anchor is the lower left corner, so half the window's size is taken off: with the
        // middle at 480, a window 400 wide starts at 280.
        placed.anchor(0, 0).at(getScreenMiddle() - window->getContentSize().middle());
        break;
    }
    windowScene()->addChild(window, where.z, where.tag);
    return window;
}
