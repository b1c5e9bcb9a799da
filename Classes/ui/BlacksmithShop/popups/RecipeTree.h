#pragma once

#include "ui/BlacksmithShop/parts/TreeNode.h"

#include <map>
#include <optional>

class Label;
struct CombineData;
struct CombineType;

enum class SynthesisStatus   // from Jewel on: the groups of the table, in their order
{
    None,
    Jewel,
    Special,
    Equipment
};

// How many of their materials the player has in his bag, for the recipes that are meant for him.
class SynthesisData
{
public:
    SynthesisData() { refereshMaterialData(); }

    static bool isForPlayer(const CombineData& recipe);   // not the equipment of another class

    void refereshMaterialData();
    int getMateridNum(int itemId) const;
    int getItemCanSynthesis(const CombineData& recipe) const;   // how many times

private:
    std::map<int, int> m_owned;
};

// The recipes, each with how often it can be made: all of them by group and category, or in one list those
// that can be made now.
class RecipeTree : public TreeNodeContainer
{
public:
    using Choice = Handler<const CombineData*, SynthesisStatus>;   // null when none is chosen any more

    static RecipeTree* create(Choice choice);

    void showAll(const SynthesisData& materials);
    // Chooses the first, or that one if it can still be made.
    void showMakeable(const SynthesisData& materials, std::optional<const CombineData*> chosen);
    void refereshData(const SynthesisData& materials);
    void chooseByMaterial(int itemId);   // the first recipe that takes it

private:
    struct Row
    {
        const CombineData* recipe;
        TreeNode* node;
        Label* name;
    };
    void addRecipe(TreeNode* parent, const CombineData& recipe, SynthesisStatus kind);

    Choice m_choice;
    std::vector<Row> m_recipes;
};
