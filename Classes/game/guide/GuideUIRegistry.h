#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/guide/GuideIds.h"

#include <functional>
#include <optional>
#include <vector>

class Node;

// Something in a window that a guide can point at.
struct ElementStructData
{
    enum class Place
    {
        None,
        Follows,   // its corner is the node's, its size stays
        Fixed
    };

    int id = 0;
    UIElementType_Enum kind{};
    WeakPtr<Node> node;
    Place place = Place::None;
    Rect rect;
};

using TargetFinder = std::function<std::optional<Rect>()>;   // empty while the player can't see the target

// The part of the tutorial that knows which windows are open and what is in them.
//
// A window or an element is taken out by itself when its node leaves the scene: the Remove functions are for
// what ends earlier than that.
class GuideUIRegistry : public Object
{
public:
    bool AddUI(Object* window, int id);   // false when the number is taken
    bool RemoveUIByEnum(int id);
    bool RemoveUIByPoint(const Object* window);
    bool isOnTop(int id) const;   // only in a town or the first fight; the main screen: when it is alone
    int GetUIState(int id) const { return isOnTop(id) ? 0 : 1; }   // unused

    // The window may be null when its number is registered. An element of the same number is replaced.
    bool AddUIElement(Object* window, Node* node, UIElementType_Enum kind, int id, int element);
    bool AddUIElement(Object* window, Node* node, Rect fixed, UIElementType_Enum kind, int id, int element);
    bool AddUIElement(Object* window, Node* node, Size size, UIElementType_Enum kind, int id, int element);
    bool RemoveUIElement(int id, int element);
    const ElementStructData* GetUIElement(int id, int element) const;   // null when there is none
    std::optional<Rect> GetUIElementRect(int id, int element) const;
    std::optional<Rect> GetBackPackItemRect(int itemId) const;
    // Of an item in the bag or an element, unless the player couldn't touch it there: it is hidden, covered
    // or scrolled away. The area stands for its own rectangle.
    std::optional<Rect> GetRectInSight(int id, int value, const std::optional<Rect>& area) const;

    // Four registered windows find rectangles themselves, and are asked for as long as they are registered:
    // the character panel for the cell of an item id, the rune window for the usable rune of a bag slot, the
    // activity hub for the card of a feature, and the dialogue for whatever can be tapped.
    using RectFinder = std::function<std::optional<Rect>(int key)>;
    void findRectsWith(int id, RectFinder finder);

    void SetClickUIElement(int id, int element);         // the player has clicked it
    bool GetClickUIElement(int id, int element) const;   // true only while that is being reported

    static Rect rectOfNode(const Node* node);   // in the world, unscaled

protected:
    void forgetWindows() { m_windows.clear(); }
    void forgetClick() { m_click.reset(); }

private:
    struct UIElementStructData
    {
        int id;
        WeakPtr<Object> window;
        std::vector<ElementStructData> elements;
        RectFinder finder;
    };

    const UIElementStructData* findWindow(int id) const;
    UIElementStructData* findWindow(int id);
    std::optional<Rect> askWindow(int id, int key) const;
    ElementStructData* addElement(Object* window, Node* node, UIElementType_Enum kind, int id, int element);
    ElementStructData* addQuietly(Object* window, Node* node, UIElementType_Enum kind, int id, int element);
    void onElementLeft(const Node* node, int id, int element);

    std::vector<UIElementStructData> m_windows;   // in the order of their opening
    std::optional<std::pair<int, int>> m_click;
};
