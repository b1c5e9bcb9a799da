/*
 * Draws the arrows of a guide step and takes them away again. For each arrow Start tries a map
 * entry first and the scene second. Drawing on the scene also enters the step in the guide book's
 * listeners and, with the first such arrow, may lock the screen; Stop undoes both. A step left
 * without a visible arrow goes back to Waiting.
 */
#include "game/guide/CArrowTips.h"

#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"

namespace
{
constexpr int ArrowZ = 9999;
constexpr int TipTag = 1, RaisedEntryZ = 2;
}

CArrowTips::CArrowTips(bool locks, int window, const std::vector<ArrowTipsData>& arrows)
    : GuideResultBase(locks),
      m_window(window)
{
    for (const ArrowTipsData& arrow : arrows) m_entries.push_back({arrow});
}

bool CArrowTips::Entry::isShown() const
{
    // A tip whose scene has been replaced counts as gone even if it still exists, so Start draws
    // it anew.
    return tip && (onMapEntry || tip->getParent() == World::getInstance()->getScene());
}

void CArrowTips::Start()
{
    bool lockTaken = false;
    for (Entry& entry : m_entries)
        if (!entry.isShown() && !drawOnMapEntry(entry)) drawOnScene(entry, lockTaken);
    if (std::ranges::any_of(m_entries, &Entry::isShown)) return;

    Stop();
    SetState(Waiting);
}

void CArrowTips::Stop()
{
    // GuideBook may stop a step that has drawn nothing; the screen lock is then left as it is.
    if (!std::exchange(m_drawn, false)) return;
    for (Entry& entry : m_entries)
    {
        if (entry.tip && !entry.onMapEntry) entry.tip->removeFromParent();
        entry = {entry.arrow};
    }
    tutorial().getGuides().RemoveResultLister(this);
    if (locks()) tutorial().SetDisableLockScreen();
}

bool CArrowTips::drawOnMapEntry(Entry& entry)
{
    const ElementStructData* element = tutorial().GetUIElement(m_window, entry.arrow.value);
    if (m_window != GuideWindow::DungeonMap || !element || element->kind != ElementKind::MapEntry)
        return false;

    const Rect target = entry.arrow.area.value_or(element->rect);
    ArrowTip* tip = ArrowTip::create(entry.arrow, [target] {
        // The tip is a child of the entry's node, so only the size counts: a target of 80 by 60 at
        // 300, 200 gives 0, 0, 80, 60.
        return Rect{0, 0, target.width, target.height};
    });
    put(element->node.get(), tip).tag(TipTag);
    element->node->setZOrder(RaisedEntryZ);
    entry = {entry.arrow, tip, true};
    m_drawn = true;
    return true;
}

void CArrowTips::drawOnScene(Entry& entry, bool& lockTaken)
{
    const ArrowTipsData& arrow = entry.arrow;
    if (!tutorial().GetBackPackItemRect(arrow.value) && !tutorial().GetUIElementRect(m_window, arrow.value))
        return;
    // The flag is set before lockOn decides, so a later arrow doesn't lock the screen even when
    // the first target was unfit for it.
    if (locks() && !std::exchange(lockTaken, true)) lockOn(arrow);

    ArrowTip* tip = ArrowTip::create(arrow, finderOf(arrow, arrow.area));
    put(World::getInstance()->getScene(), tip).z(ArrowZ);
    entry = {arrow, tip};
    m_drawn = true;
    tutorial().getGuides().SetResultLister(this);
}

void CArrowTips::lockOn(const ArrowTipsData& arrow) const
{
    const std::optional<Rect> area = isTerm() ? std::nullopt : arrow.area;
    const ElementStructData* element = tutorial().GetUIElement(m_window, arrow.value);
    const bool isInBag = tutorial().GetBackPackItemRect(arrow.value).has_value();
    // An area is enough for a lock. Without one it takes a bag item or an element that isn't a
    // Marker, and the next line relies on this when it reads element->place.
    if (!area && !isInBag && (!element || element->kind == ElementKind::Marker)) return;

    const bool moves = !area && !isInBag && element->place == ElementStructData::Place::Follows;
    tutorial().SetLockScreenRect(finderOf(arrow, area), moves);
}

TargetFinder CArrowTips::finderOf(const ArrowTipsData& arrow, const std::optional<Rect>& area) const
{
    // Window and value are copied, so the finder holds no pointer to the step.
    return [=, window = m_window, value = arrow.value] {
        return tutorial().GetRectInSight(window, value, area);
    };
}
