#include "game/guide/CArrowTips.h"

#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"

namespace
{
constexpr int ArrowZ = 9999;
constexpr int LowestItemId = 10001;   // elements have smaller numbers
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
    for (Entry& entry : m_entries)
    {
        if (!entry.drawn) continue;
        if (entry.tip && !entry.onMapEntry) entry.tip->removeFromParent();
        entry = {entry.arrow};
        SetCallBack(nullptr);
        ResetLockRect();
    }
}

bool CArrowTips::drawOnMapEntry(Entry& entry) const
{
    const ElementStructData* element = tutorial().GetUIElement(m_window, entry.arrow.value);
    if (m_window != GuideWindow::DungeonMap || !element || element->kind != ElementKind::MapEntry)
        return false;

    const Rect target = entry.arrow.area.value_or(element->rect);
    ArrowTip* tip = ArrowTip::create(entry.arrow, {0, 0, target.width, target.height});
    put(element->node.get(), tip).tag(TipTag);
    element->node->setZOrder(RaisedEntryZ);
    entry = {entry.arrow, tip, true, true};
    return true;
}

void CArrowTips::drawOnScene(Entry& entry, bool& lockTaken)
{
    const ArrowTipsData& arrow = entry.arrow;
    const std::optional<Rect> cell = tutorial().GetBackPackItemRect(arrow.value);
    const std::optional<Rect> found = cell ? cell : tutorial().GetUIElementRect(m_window, arrow.value);
    if (!found) return;

    const Rect target = arrow.area.value_or(*found);
    if (!isTerm() && (target.width == 0 || target.height == 0)) return ResetLockRect();
    if (!std::exchange(lockTaken, true)) cell ? SetLockRect(*cell) : SetLockUIElement(m_window, arrow.value);
    if (!isTerm() && arrow.area) SetLockRect(target);

    ArrowTip* tip = put(World::getInstance()->getScene(), ArrowTip::create(arrow, target)).z(ArrowZ);
    entry = {arrow, tip, true, false};
    if (cell)
        SetCallBack({this, &CArrowTips::BackPackMoveCallBack});
    else
        SetCallBack({this, locks() && !arrow.area ? &CArrowTips::TrackNode : &CArrowTips::DefaultCallBack});
}

void CArrowTips::TrackNode()
{
    for (Entry& entry : m_entries)
    {
        if (!entry.tip || entry.arrow.area || entry.onMapEntry) continue;
        if (auto target = tutorial().GetUIElementRect(m_window, entry.arrow.value))
            entry.tip->pointAt(*target);
    }
}

void CArrowTips::BackPackMoveCallBack()
{
    if (m_window != GuideWindow::Character) return;
    for (Entry& entry : m_entries)
    {
        if (!entry.tip || entry.arrow.value < LowestItemId) continue;
        if (auto cell = tutorial().GetBackPackItemRect(entry.arrow.value)) entry.tip->pointAt(*cell);
    }
}
