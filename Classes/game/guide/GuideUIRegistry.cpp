/*
 * Keeps the open windows in the order in which they registered, each with its elements, and turns
 * an element's number into the rectangle that a guide points at. Windows that are nodes, and the
 * nodes of elements, are taken out when they leave the scene. Changes are reported to the tutorial
 * as events, and listeners may call back into the registry, so pointers into its lists should not
 * be kept across a report. A rectangle is stored, worked out from the node when asked for, or
 * supplied by the window's own finder.
 */
#include "game/guide/GuideUIRegistry.h"

#include "engine/scene/CoverLayer.h"
#include "engine/scene/Leaving.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/scene/Map.h"

namespace
{
using Place = ElementStructData::Place;

bool isOneOf(int value, std::initializer_list<int> values)
{
    return std::ranges::find(values, value) != values.end();
}

// Only the middle counts: for a rectangle at 100, 200 of size 60 by 40 the point 130, 220 is
// tested, so an element covered just at its edge still passes.
bool canBeTouched(Node* node, const Rect& place)
{
    if (place.width == 0 || place.height == 0) return false;
    const Touch touch(0, place.middle());
    CoverLayer* cover = CoverLayer::findTop(&touch);
    return node->isShown() && ScrollView::showsPlace(node, place.middle()) &&
           !(cover && cover->hides(node, 0));
}

std::optional<Rect> rectByKind(const Node* node, UIElementType_Enum kind)
{
    // In the node's own coordinates, since the arrow becomes its child; the kinds below get a
    // place in the world.
    if (kind == ElementKind::MapEntry)
        return Rect{0, 0, node->getContentSize().width, node->getContentSize().height};
    if (kind > ElementKind::Area && kind < ElementKind::Marker) return GuideUIRegistry::rectOfNode(node);
    return {};
}

void reportNewElement()
{
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);
    // Adding an element may also have registered its window, and addQuietly drops that window's
    // own report. This one makes up for it.
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
}
}

Rect GuideUIRegistry::rectOfNode(const Node* node)
{
    const Node* parent = node->getParent();
    // The position is that of the anchor, so the anchor's offset is taken off to reach the lower
    // left corner. A node of 40 by 20 with its anchor in the middle and its position at 120, 60 in
    // the world gives 100, 50. The size is the content size, without any scaling.
    const Point corner = (parent ? parent->toWorldSpace(node->getPosition()) : node->getPosition()) -
                         node->getAnchorPointInPoints();
    return {corner.x, corner.y, node->getContentSize().width, node->getContentSize().height};
}

const GuideUIRegistry::UIElementStructData* GuideUIRegistry::findWindow(int id) const
{
    // An entry whose window is gone counts as absent, so its number can be registered again before
    // the entry is swept out.
    for (const UIElementStructData& entry : m_windows)
        if (entry.id == id && entry.window) return &entry;
    return nullptr;
}

GuideUIRegistry::UIElementStructData* GuideUIRegistry::findWindow(int id)
{
    return const_cast<UIElementStructData*>(std::as_const(*this).findWindow(id));
}

bool GuideUIRegistry::AddUI(Object* window, int id)
{
    if (findWindow(id)) return false;
    std::erase_if(m_windows, [](const UIElementStructData& entry) { return !entry.window; });
    // Without a window the registry itself stands in, which keeps the entry alive. Such an entry
    // has to be removed by its number, as RemoveUIByPoint refuses null.
    m_windows.push_back({id, window ? window : this, {}, {}});
    if (auto* node = dynamic_cast<Node*>(window))
        whenLeaving(node, {this, [this, window] { RemoveUIByPoint(window); }});
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    return true;
}

bool GuideUIRegistry::RemoveUIByEnum(int id)
{
    if (!std::erase_if(m_windows, [id](const UIElementStructData& entry) { return entry.id == id; }))
        return false;
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    return true;
}

bool GuideUIRegistry::RemoveUIByPoint(const Object* window)
{
    auto isIt = [window](const UIElementStructData& entry) { return entry.window == window; };
    if (!window || !std::erase_if(m_windows, isIt)) return false;
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    return true;
}

bool GuideUIRegistry::isOnTop(int id) const
{
    const Map* map = Map::getRunningInstance();
    if (!map || !isOneOf(map->getMapType(), {Map::Town, Map::Tutorial})) return false;

    int open = 0, last = 0;
    for (const UIElementStructData& entry : m_windows)
        if (entry.window)
        {
            ++open;
            last = entry.id;
        }
    // The last living entry is the top one. The main screen must also be the only one: if it
    // registers after Skills, it is last, yet not free until Skills has gone.
    return open > 0 && last == id && (id != GuideWindow::MainScreen || open == 1);
}

ElementStructData*
GuideUIRegistry::addElement(Object* window, Node* node, UIElementType_Enum kind, int id, int element)
{
    if (!node) return nullptr;
    if (window && !findWindow(id)) AddUI(window, id);
    // Looked up only now, because AddUI can move the entries and its event can change them.
    UIElementStructData* entry = findWindow(id);
    // Without a window the number must be registered already. With one, it must not belong to
    // another window.
    if (!entry || (window && entry->window != window)) return nullptr;

    // A number names one element in its window, and the latest registration takes it over.
    std::erase_if(entry->elements, [element](const ElementStructData& old) { return old.id == element; });
    whenLeaving(node, {this, [=, this] { onElementLeft(node, id, element); }});
    const std::optional<Rect> rect = rectByKind(node, kind);
    entry->elements.push_back(
        {element, kind, node, rect ? Place::Follows : Place::None, rect.value_or(Rect{})});
    return &entry->elements.back();
}

ElementStructData*
GuideUIRegistry::addQuietly(Object* window, Node* node, UIElementType_Enum kind, int id, int element)
{
    // Silent, so that the callers can set the rectangle before a guide sees the element, and so
    // that the returned pointer is still good when they do.
    SuspendedGuide quiet;
    return addElement(window, node, kind, id, element);
}

bool GuideUIRegistry::AddUIElement(Object* window, Node* node, UIElementType_Enum kind, int id, int element)
{
    if (!addElement(window, node, kind, id, element)) return false;
    reportNewElement();
    return true;
}

bool GuideUIRegistry::AddUIElement(
    Object* window, Node* node, Rect fixed, UIElementType_Enum kind, int id, int element)
{
    ElementStructData* added = addQuietly(window, node, kind, id, element);
    if (!added) return false;
    added->place = Place::Fixed;
    added->rect = fixed;
    reportNewElement();
    return true;
}

bool GuideUIRegistry::AddUIElement(
    Object* window, Node* node, Size size, UIElementType_Enum kind, int id, int element)
{
    ElementStructData* added = addQuietly(window, node, kind, id, element);
    if (!added) return false;
    // The new size goes with a position that still follows the node. An Area or Marker has no
    // place to resize and stays without one.
    if (added->place != Place::None) added->rect = {added->rect.x, added->rect.y, size.width, size.height};
    reportNewElement();
    return true;
}

bool GuideUIRegistry::RemoveUIElement(int id, int element)
{
    UIElementStructData* entry = findWindow(id);
    auto isIt = [element](const ElementStructData& other) { return other.id == element; };
    if (!entry || !std::erase_if(entry->elements, isIt)) return false;
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);
    return true;
}

// Another node may have taken the number since.
void GuideUIRegistry::onElementLeft(const Node* node, int id, int element)
{
    // The hook of a replaced node still fires when that node leaves, and must not remove its
    // successor.
    const ElementStructData* found = GetUIElement(id, element);
    if (found && found->node == node) RemoveUIElement(id, element);
}

const ElementStructData* GuideUIRegistry::GetUIElement(int id, int element) const
{
    if (const UIElementStructData* entry = findWindow(id))
        for (const ElementStructData& found : entry->elements)
            if (found.id == element && found.node) return &found;
    return nullptr;
}

void GuideUIRegistry::findRectsWith(int id, RectFinder finder)
{
    // Needs a registered window: a finder set before AddUI is not kept.
    if (UIElementStructData* entry = findWindow(id)) entry->finder = std::move(finder);
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);
}

std::optional<Rect> GuideUIRegistry::askWindow(int id, int key) const
{
    const UIElementStructData* entry = findWindow(id);
    return entry && entry->finder ? entry->finder(key) : std::nullopt;
}

std::optional<Rect> GuideUIRegistry::GetBackPackItemRect(int itemId) const
{
    return askWindow(GuideWindow::Character, itemId);
}

std::optional<Rect> GuideUIRegistry::GetUIElementRect(int id, int element) const
{
    using namespace GuideWindow;
    // The dialogue and the rune slots are asked of their windows before the lookup, so they need
    // no registered element. Rune slot 853 asks the finder for key 3.
    if (id == NpcDialogue) return askWindow(NpcDialogue, element);
    if (id == Runes && element >= RuneElement::FirstBagSlot && element <= RuneElement::LastBagSlot)
        return askWindow(Runes, element - RuneElement::FirstBagSlot);

    const ElementStructData* found = GetUIElement(id, element);
    if (!found) return {};
    // Unused: no window registers this button.
    if (id == DungeonMap && element == DungeonMapElement::Enter) return Rect{384, 293, 200, 55};
    if (isOneOf(id, {RewardTab, ActivityTab}) && found->kind == ElementKind::MenuButton)
        return askWindow(id, element);

    if (found->place == Place::None) return {};
    if (found->place == Place::Fixed) return found->rect;
    // Follows is given only to kinds for which rectByKind has an answer, so there is a value to
    // take. The position is the current one, the size the stored one, which a caller may have set.
    const Rect now = *rectByKind(found->node.get(), found->kind);
    return Rect{now.x, now.y, found->rect.width, found->rect.height};
}

std::optional<Rect> GuideUIRegistry::GetRectInSight(int id, int value, const std::optional<Rect>& area) const
{
    // The value is tried as an item's id in the character window first, and as an element's number
    // only if that finds nothing.
    const std::optional<Rect> cell = GetBackPackItemRect(value);
    const std::optional<Rect> own = cell ? cell : GetUIElementRect(id, value);
    if (!own) return {};

    const UIElementStructData* window = findWindow(cell ? GuideWindow::Character : id);
    const ElementStructData* element = GetUIElement(id, value);
    // An item's cell, or a place that only a finder knows, may have no element of its own; the
    // window's node then stands for it in the test of visibility.
    Node* node = element ? element->node.get() : window ? dynamic_cast<Node*>(window->window.get()) : nullptr;
    // The area replaces the rectangle but not the need for one: a target that cannot be found has
    // returned already.
    const Rect place = area.value_or(*own);
    return node && canBeTouched(node, place) ? std::optional(place) : std::nullopt;
}

void GuideUIRegistry::SetClickUIElement(int id, int element)
{
    // Stored before the report, whose listeners compare it through GetClickUIElement.
    m_click = {id, element};
    tutorial().ReciveMsg(ConditionType_Enum::ElementClicked);
}

bool GuideUIRegistry::GetClickUIElement(int id, int element) const
{
    return m_click == std::pair(id, element);
}
