#pragma once

#include "ui/Skills/SkillProtos.h"
#include "ui/widgets/items/ItemFrame.h"

// The page on which skills and potions go onto the quick slots, which lie as the buttons of a battle do.
class PlayerSet : public Node, public IDragButtonListener, public IItemFrameListener
{
public:
    static PlayerSet* create(const std::vector<SkillProtos>& skills);
    bool init(const std::vector<SkillProtos>& skills);

    // A skill's button has its id as its tag.
    void onDragButtonClick(UIDragButton* button) override;
    void onDragButtonDoubleClick(UIDragButton*) override {}
    void onDragButtonDragBegin(UIDragButton*) override {}
    void onDragButtonDragEnd(UIDragButton* button) override;

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;
    void onDragEnd(ItemFrame* frame) override;

private:
    void addSlots();
    void addPotions();
    void addSkills(const std::vector<SkillProtos>& skills);
    UIDragButton* addSkillButton(Node* on, int skillId, bool big = false);
    void showSettings();
    void showPotion(Node* slot, int itemId);
    void setPotion(int itemId, int slot);

    std::vector<Node*> m_slots;
};
