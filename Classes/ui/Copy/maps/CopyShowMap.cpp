/*
 * Lays out the dungeons of an area and, in the same pass, works out the focus, the current dungeon
 * and the summary that the panel reads after creation. addDungeons() goes through them in table
 * order and picks page and place; addDungeon() adds the node with its marks and updates the
 * running counts, so the order of the steps matters. Later the BossReward notice removes a boss's
 * button and glow, and update() fades in the last uncleared dungeon.
 */
#include "ui/Copy/maps/CopyShowMap.h"

#include "common/Notices.h"
#include "common/nodes/NodeGeometry.h"
#include "common/text/Format.h"
#include "game/Effect/Effect.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Table.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/maps/CopyBossReward.h"
#include "ui/Copy/maps/CopyClick.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"

namespace
{
constexpr struct Area
{
    int id;
    // The end is exclusive: 10111 closes the first area and begins the second.
    int firstCopyId, endCopyId;
} Areas[] = {
    {2010101, 10011, 10111},
    {2020101, 10111, 10341},
    {2030101, 10341, 10541},
    {2050101, 10541, 30101},
};

const GameCopy& progress()
{
    return *World::getInstance()->getGameCopy();
}

std::vector<const GameCopyData*> dungeonsOf(int areaId)
{
    const Area* area = std::ranges::find(Areas, areaId, &Area::id);
    std::vector<const GameCopyData*> dungeons;
    // An unknown area, or one whose first dungeon is not in the table, gives an empty list. The
    // area must be tested first, since the end of the array cannot be read.
    if (area == std::end(Areas) || !getGameCopy(area->firstCopyId)) return dungeons;
    for (const auto& [id, dungeon] : World::getGameCopyMap())
        if (id >= area->firstCopyId && id < area->endCopyId) dungeons.push_back(dungeon.get());
    return dungeons;
}

bool isLocked(const GameCopyData& dungeon)
{
    // A priorCopy of 0 means that no dungeon has to come before this one. Otherwise the earlier
    // one needs a score above 0.
    return dungeon.needLevel > player().level ||
           (dungeon.priorCopy != 0 && progress().getPlayerCopyInfoScore(dungeon.priorCopy) <= 0);
}
}

CopyShowMap* CopyShowMap::create(GameWindow* panel, int areaId, Size page)
{
    return created(new CopyShowMap, panel, areaId, page);
}

bool CopyShowMap::init(GameWindow* panel, int areaId, Size page)
{
    m_panel = panel;
    Node* marker = putEffect(this, CopyEffect::NextDungeon, {});
    m_path = put(this, Node::create());

    // An area without dungeons still gets one page, and so a background and a size.
    const int pages = std::max(addDungeons(areaId, page), 1);
    for (int i = 0; i < pages; ++i)
        putBox(this, {page.width * i, 0, page.width, page.height}, formatText("Copy/mapBg%d.jpg", i % 3 + 1))
            .z(-2);
    setContentSize({page.width * pages, page.height});
    // The marker can be placed only now that the focus is known. A focus still at the origin means
    // that no dungeon set one, and then the marker is hidden, as it is for a hero of level 1.
    Placed(marker).at(m_focus + Point{90, 90}).visible(player().level != 1 && m_focus != Point{});

    listen(UiNotice::BossReward, &CopyShowMap::onBoxOpened);
    scheduleUpdate();
    return true;
}

// Gives the number of pages.
int CopyShowMap::addDungeons(int areaId, Size page)
{
    int pages = 0, pageKey = 0;
    float left = 0;
    Point previous;
    for (const GameCopyData* dungeon : dungeonsOf(areaId))
    {
        // The first dungeon is the current one until considerFocus() names a better one.
        if (m_summary.total++ == 0) m_currentCopyId = dungeon->id;
        // A change of subordinate starts a new page, so the dungeons of a page must be neighbours
        // in the table. Values 1, 1, 2 with pages 1000 wide give left edges 0, 0, 1000 and two
        // pages.
        if (std::exchange(pageKey, dungeon->subordinate) != dungeon->subordinate) left = page.width * pages++;

        // phoney counts from the top, while y grows upwards: 200 on a page 640 high becomes 440.
        const Point place{left + dungeon->phonex, page.height - dungeon->phoney};
        // An x of 0 stands for no previous dungeon, so no path leads to the first one.
        if (previous.x != 0) drawPath(previous, place);
        previous = place;

        addDungeon(*dungeon, place);
        // As long as everything so far is cleared, the focus moves along, so a finished area ends
        // with its last dungeon in focus. This must follow addDungeon(), which raises the cleared
        // count.
        if (!m_hasFocus && m_summary.cleared == m_summary.total) m_focus = place;
    }
    return pages;
}

void CopyShowMap::addDungeon(const GameCopyData& dungeon, Point place)
{
    const int score = progress().getPlayerCopyInfoScore(dungeon.id);
    const bool isCleared = score != CopyScore::Unknown && score != CopyScore::NotCleared;
    // A cleared dungeon stays open even if its level or its prior dungeon would lock it.
    const bool isOpen = isCleared || !isLocked(dungeon);
    const bool isQuest = progress().isPlayerCopyTask(dungeon.id);

    CopyClick* node = put(this, CopyClick::create(dungeon.id, isOpen, true)).at(place);
    node->setLevelTouchPriority(-1);   // behind a boss that lies over it
    node->addGrade(score);
    const Rect box = node->boundingBox();
    Node* quest = put(this, isQuest ? Sprite::create("Copy/taskIcon.png") : nullptr)
                      .anchor(1, 0)
                      .at(box.x, box.top() - 30);
    if (dungeon.bossmarking == 1) addBoss(dungeon.id, box, isCleared);
    Node* mark = addMark(box, isCleared, isOpen);
    if (isOpen) considerFocus(dungeon, place, isCleared, isQuest);

    if (isCleared)
    {
        ++m_summary.cleared;
        tutorial().AddUIElement(nullptr, node, ElementKind::MapEntry, GuideWindow::DungeonMap, dungeon.id);
        return;
    }
    // Each uncleared dungeon replaces the one before, so only the last fades in. Quest icon and
    // mark are listed because they are not children of the node.
    m_fading = {node, quest, mark};
    tutorial().AddUIElement(
        nullptr, node, Rect{0, 0, 175, 140}, ElementKind::MapEntry, GuideWindow::DungeonMap, dungeon.id);
}

Node* CopyShowMap::addMark(const Rect& node, bool isCleared, bool isOpen)
{
    const char* entry = isOpen ? "Copy/copyInSelect.png" : "Copy/copyInDisable.png";
    return put(this, Sprite::create(isCleared ? "Copy/copyFlag.png" : entry))
        .anchor(0.5f, 0)
        .at(node.middle().x, node.top() - (isCleared ? 15 : 0))
        .z(1);
}

// The boss's face while he lives, and a glow in its place while his box waits.
void CopyShowMap::addBoss(int copyId, const Rect& node, bool isCleared)
{
    // Nothing is left to show once the boss is beaten and his box opened.
    if (isCleared && progress().getExtraReward(copyId)) return;
    UIGButton* boss = UIGButton::create(orRoom(Sprite::create("Copy/bossIcon.png"), {60, 110}));
    put(this, boss).click(this, [=, this] { m_panel->open(CopyBossReward::create(copyId)); });
    boss->setTouchScale(1);
    const Rect icon = getNodeRect(boss);
    Placed(boss).at(node.x - icon.width + 45, node.top() + icon.height - 100);
    if (!isCleared) return;

    // An empty node of the same size replaces the face, so the button still takes taps where the
    // glow appears.
    boss->replaceNormal(Placed(Node::create()).size(icon.width, icon.height));
    // Button and glow share the dungeon's id as their key, so that opening the box removes both.
    m_bossBoxes.emplace(copyId, boss);
    m_bossBoxes.emplace(copyId, putEffect(this, CopyEffect::BossBox, getNodeMidPoint(boss)));
    m_summary.bossBoxes.push_back(copyId);
}

// The first open dungeon with something to do has the focus, unless a sweep or the hero's quest names one.
void CopyShowMap::considerFocus(const GameCopyData& dungeon, Point place, bool isCleared, bool isQuest)
{
    const int swept = player().copyClear.copyId;
    // Dungeons come in order, so without a sweep the last cleared one remains. During a sweep only
    // the swept one counts.
    if (isCleared && (swept == 0 || swept == dungeon.id)) m_currentCopyId = dungeon.id;

    const bool hasWork = !isCleared || (isQuest && dungeon.needLevel <= player().level);
    const bool isNamed =
        (isQuest && player().autoTaskTarget == dungeon.id) || (isCleared && swept == dungeon.id);
    // The first dungeon with work takes the focus and later ones leave it alone, but a named one
    // takes it over: if the third set it and the seventh is the quest's target, the seventh wins.
    if (!isNamed && (m_hasFocus || !hasWork)) return;
    m_hasFocus = true;
    m_focus = place;
}

// The dots keep their distance along the longer side of the way.
void CopyShowMap::drawPath(Point from, Point to)
{
    const Point start = from + Point{91, 0}, way = to - from;
    const Rect dot = getNodeRect(putPicture(m_path, "Copy/path.png", {12, 12}).at(start));
    const Size gap{dot.width + 15, dot.height + 15};
    // With a dot 12 wide the gap is 27. A way of (270, 100) gives 10 gaps across and 3 upwards, so
    // 10 dots follow the first, each a step of (27, 10) further.
    const int across = int(std::abs(way.x) / gap.width), upwards = int(std::abs(way.y) / gap.height);
    const int dots = std::max(across, upwards);
    // A way shorter than one gap on both axes keeps just the starting dot; returning here also
    // avoids a division by zero below.
    if (dots == 0) return;

    // copysign keeps the direction: a way of -270 gives steps of -27.
    const Point step{
        dots == across ? std::copysign(gap.width, way.x) : way.x / dots,
        dots == upwards ? std::copysign(gap.height, way.y) : way.y / dots};
    for (int i = 1; i <= dots; ++i) putPicture(m_path, "Copy/path.png").at(start + step * i);
}

void CopyShowMap::onBoxOpened(const CReadNetData& packet)
{
    int copyId = 0;
    packet.read(copyId);
    for (const auto& [id, part] : m_bossBoxes)
        if (id == copyId && part) part->removeFromParent();
    // Erased after the loop, because erasing inside it would invalidate the iterator in use.
    m_bossBoxes.erase(copyId);
}

void CopyShowMap::update(float seconds)
{
    constexpr float FullOpacity = 235, PerSecond = 300;
    // The opacity is set before it grows, and the updates stop only after the full value has been
    // set. The min below lands exactly on 235, so the comparison holds; at 300 a second that takes
    // about 0.8 seconds.
    for (Node* part : m_fading) Placed(part).opacity(int(m_fadeOpacity));
    if (m_fadeOpacity == FullOpacity) unscheduleUpdate();
    m_fadeOpacity = std::min(m_fadeOpacity + PerSecond * seconds, FullOpacity);
}
