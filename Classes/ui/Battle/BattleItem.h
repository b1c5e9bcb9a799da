#pragma once

#include "engine/input/KeyDispatcher.h"
#include "engine/scene/Node.h"
#include "ui/widgets/notices/PendingReply.h"

#include <array>

class Cooldown;
class Label;
class UIGButton;

// The two potions of a battle. A tap, a key or the auto-fight asks the server to use one; count and cooldown
// follow the bag.
class BattleItem : public Node, public KeyDelegate
{
public:
    static constexpr int SlotCount = 2;

    static BattleItem* create();
    bool init() override;

    // Those that answer do so with false for an index that is none.
    bool addItem(int index, int itemId, int count);   // to a filled slot only the count
    bool clearItem(int index);
    void useItem(int index, int count);   // so many are left after a use
    void cdItem(int index, int seconds);
    void lockItem(int index);

    void onEnter() override;
    void onExit() override;
    void onPSPButtonClick(int index) override;

private:
    enum class Kind
    {
        Other,
        Hp,
        Mp,
    };

    struct Slot
    {
        Node* view = nullptr;   // null while it is empty
        UIGButton* button = nullptr;
        Label* countLabel = nullptr;
        Cooldown* cooldown = nullptr;
        int itemId = 0, count = 0;
        int cooldownGroup = 0, cooldownSeconds = 0;
        Kind kind = Kind::Other;
        bool locked = false;

        void setCount(int newCount);
    };

    static bool isSlot(int index) { return index >= 0 && index < SlotCount; }
    bool isFilled(int index) const { return isSlot(index) && m_slots[index].view; }
    void fill(int index, int itemId);
    void addView(int index);
    void requestUse(int index);
    void requestUseOf(Kind kind);
    void onUseHpItemByAI() { requestUseOf(Kind::Hp); }
    void onUseMpItemByAI() { requestUseOf(Kind::Mp); }
    void onDeleteItem();
    void countBag();

    std::array<Slot, SlotCount> m_slots;
    std::array<PendingReply, SlotCount> m_uses;   // the cooldown begins only with the reply
};
