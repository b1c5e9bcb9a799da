#pragma once

#include "engine/scene/Node.h"
#include "game/items/ItemAttribute.h"
#include "ui/widgets/items/ItemFrame.h"

class Column;
struct ITEM_COMMUNICATIONS;
class NumberLabel;
class PlayerAttributePanel;
class Tooltip;

// The page with a character and what he wears. The player's own takes equipment from the bag beside it.
class PlayerAttributePlayer : public Node, public IItemFrameListener
{
public:
    static PlayerAttributePlayer* create(PlayerAttributePanel* panel);   // which must be its parent
    bool init(PlayerAttributePanel* panel);

    void setPlayerEquipment(ITEM_ATTRIBUTE* item);

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;
    void onDragEnd(ItemFrame* frame) override;

private:
    struct Slot
    {
        Node* picture = nullptr;
        ItemFrame* frame = nullptr;
        int playerItemId = -1;
        std::unique_ptr<ITEM_ATTRIBUTE> copy = {};   // of another player's item
    };

    bool isOwn() const;
    void addSlots();
    void addFeatureButtons();
    void addFightValue();
    void showVipBadge();
    void showNames();
    void showAvatar();
    void showFightValue();

    void onItemWorn(ITEM_ATTRIBUTE& item);
    void onItemTakenOff(const ITEM_ATTRIBUTE& item);
    void onBagItemChosen(const ITEM_COMMUNICATIONS& chosen);
    void onBagItemDropped(const ITEM_COMMUNICATIONS& drop);
    void wear(const ITEM_ATTRIBUTE& item);
    void tipButton1(Tooltip* tooltip);

    void onVipMenu();
    void onCulture();
    void onCostumes();
    void onStrength();
    void onStrengthRated();

    PlayerAttributePanel* m_panel = nullptr;
    std::array<Slot, 10> m_slots;   // the left column from the top, then the right one
    int m_nTargetSlot = -1;         // of the last attempt to wear something
    bool m_bStrongTipsShown = false;
    float m_floorY = 0;   // of the ground on which he stands
    NumberLabel* m_pFightLabel = nullptr;
    Node* m_names = nullptr;
    Node *m_pAvatar = nullptr, *m_vipBadge = nullptr;
};
