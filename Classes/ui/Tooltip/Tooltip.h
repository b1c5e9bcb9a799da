#pragma once

#include "engine/scene/Node.h"
#include "game/items/ItemAttribute.h"
#include "ui/Tooltip/TooltipTypes.h"
#include "ui/widgets/Layers.h"

class Column;
class Line;

enum TOOLTIP_TITLE_TYPE : int
{
    TOOLTIP_TITLE_NONE,
    TOOLTIP_TITLE_EQUIPPED,
    TOOLTIP_TITLE_COMPARED,   // has no banner
    TOOLTIP_TITLE_CURRENT,
    TOOLTIP_TITLE_PREVIEW,
    TOOLTIP_TITLE_INHERIT_ERROR,
};

// The description of one item: a column of sections, which TooltipFactory chooses. It shows the item as it
// was when the tooltip was made.
class Tooltip : public Node
{
public:
    static constexpr float Width = 372;
    static constexpr int Touches = TouchPriority::MessageBox;

    static Tooltip* create(int itemId, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type);
    bool init(int itemId, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type);

    // For the handlers of its buttons
    int getItemId() const { return m_itemId; }
    ITEM_ATTRIBUTE* getItemAttribute() const { return m_item.get(); }   // null for a kind, or when it is gone
    TOOLTIP_BUTTON_TYPE getCurrentTooltipButtonType() const { return m_pressed; }

    // Building it
    ITEM_ATTRIBUTE* keep(const ITEM_ATTRIBUTE& shown);   // a copy that lasts as long as the icon of it
    void addSection(Node* section);                      // at the bottom; passes over null
    void addFightValue(int value);
    void showHeadTitle(TOOLTIP_TITLE_TYPE title);   // the first one stays

    int getFightValue() const { return m_fightValue; }
    void compareToFightValue(int other);   // nothing where it shows none of its own

    void setTargetHandleList(TipTargetHandles handles) { m_handles = std::move(handles); }
    Node* getExternButton();   // makes the panel of its buttons; null when it has none

private:
    void layOut();
    void onButton(std::size_t slot, TOOLTIP_BUTTON_TYPE button);

    int m_itemId = 0;
    WeakPtr<ITEM_ATTRIBUTE> m_item;
    ITEM_ATTRIBUTE m_shown;
    TOOLTIP_NOTIFY_TYPE m_type = TOOLTIP_NOTIFY_NONE;

    Column* m_sections = nullptr;
    Node* m_banner = nullptr;
    Line* m_fightLine = nullptr;
    int m_fightValue = 0;

    TipTargetHandles m_handles;
    TOOLTIP_BUTTON_TYPE m_pressed = TOOLTIP_BUTTON_NONE;
};
