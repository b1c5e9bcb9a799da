#pragma once

#include "game/items/ItemAttribute.h"
#include "ui/BlacksmithShop/popups/RecipeTree.h"
#include "ui/widgets/frames/DialogFrame.h"

#include <array>

class AmountLabel;
class CheckBox;
class CheckChain;
class ItemFrame;
class StepInputControl;
class WorkSlot;

// Makes jewels, special items and equipment from recipes.
class SynthesisPanel : public DialogFrame
{
public:
    static SynthesisPanel* create(int playerItemId);   // at the first recipe that takes such an item
    bool init(int playerItemId);

private:
    struct Material
    {
        WorkSlot* slot;
        Label* count;
    };

    void addWorkbench();
    void addCosts();
    void addRecipes();
    void onlyMakeableChanged();

    // The chosen recipe
    void setCurCombinData(const CombineData* recipe, SynthesisStatus kind);
    void onSwitchStatus(SynthesisStatus status);
    void showMaterial(std::size_t place);
    void showProduct();
    ITEM_ATTRIBUTE* getFakeAttribute(const ITEM_ATTRIBUTE* material);   // of the product; null without one
    void showCosts(int count);

    // The order
    void onSynthesize();
    void orderJewels(int count);
    void orderSpecial(int count);
    void orderEquipment();
    CheckChain checkCosts(bool asks, int count);
    void onSynthesisSuccess();

    SynthesisData m_owned;
    const CombineData* m_recipe = nullptr;   // in the table
    SynthesisStatus m_status = SynthesisStatus::None;
    ITEM_ATTRIBUTE m_preview;

    RecipeTree *m_tree = nullptr, *m_makeable = nullptr;   // the second only while it is shown
    CheckBox *m_onlyMakeable = nullptr, *m_autoBuy = nullptr;
    WorkSlot* m_product = nullptr;
    std::array<Material, 2> m_materials{};
    Label* m_productName = nullptr;
    Node *m_costs = nullptr, *m_notes = nullptr;
    AmountLabel *m_gold = nullptr, *m_silver = nullptr;
    StepInputControl* m_stepper = nullptr;
    UIGButton* m_button = nullptr;
};
