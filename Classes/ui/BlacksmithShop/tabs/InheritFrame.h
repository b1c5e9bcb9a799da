#pragma once

#include "ui/BlacksmithShop/parts/SlotGroup.h"

// The two slots of an inheritance: the source, whose level is handed on, and the target. It asks before
// something that the player can't wear becomes the target.
class InheritFrame : public SlotGroup
{
public:
    static InheritFrame* create(WorkGrid* grid);
    bool init(WorkGrid* grid);

    // Null while its slot is empty.
    ITEM_ATTRIBUTE* getSource() const { return m_source->getEquipment(); }
    ITEM_ATTRIBUTE* getTarget() const { return m_target->getEquipment(); }

    void setNeedXilianInherit(bool withProperties) { m_withProperties = withProperties; }   // for the preview
    void onSuccessInherit();   // plays its effect, and then empties the slots

private:
    WorkSlot* addBase(Point corner);
    void take(ItemFrame* offered, WorkSlot* slot) override;
    void swap(WorkSlot* dragged, WorkSlot* other) override;
    void confirmTarget(const ITEM_ATTRIBUTE* item, std::function<void()> then);
    void showPreview(ItemFrame* frame);

    WorkSlot *m_source = nullptr, *m_target = nullptr;
    bool m_withProperties = false;
};
