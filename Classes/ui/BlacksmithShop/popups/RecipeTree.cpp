/*
 * Lists the synthesis recipes and works out how often each can be made from the player's bag.
 * SynthesisData counts the materials, and RecipeTree builds its rows from the table and writes
 * those numbers behind the names. The rows and the choice handler use the table's own recipes by
 * address, so the table must stay in place as long as the tree does. After a change in the bag,
 * refereshMaterialData has to run before refereshData for the numbers to follow.
 */
#include "ui/BlacksmithShop/popups/RecipeTree.h"

#include "common/Saturated.h"
#include "common/text/Format.h"
#include "game/items/ItemAttribute.h"
#include "game/items/SyntheticJewelHelper.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/BlacksmithShop/parts/BlacksmithPropData.h"
#include "ui/widgets/texts/Caption.h"

#include <span>

namespace
{
constexpr float RowWidth = 419;

// A table that lacks one of the three is of no use.
std::span<const CombineBase> getGroups()
{
    constexpr std::size_t Groups = 3;
    const std::vector<CombineBase>& groups = SyntheticJewelHelper::getInstance()->getCombinBase();
    // An empty span makes every loop over the groups do nothing. Groups after the third are
    // ignored.
    return std::span(groups).first(groups.size() < Groups ? 0 : Groups);
}

// The kind comes from the group's place in the table, so this needs a reference into the table and
// not a copy. The second group has offset 1 and gives 2, which is Special.
SynthesisStatus kindOf(const CombineBase& group)
{
    return SynthesisStatus(&group - getGroups().data() + 1);
}

void forEachRecipe(const std::function<void(const CombineData&, SynthesisStatus)>& visit)
{
    for (const CombineBase& group : getGroups())
        for (const CombineType& category : group.combineTypeList)
            for (const CombineData& recipe : category.combineDataList) visit(recipe, kindOf(group));
}
}

bool SynthesisData::isForPlayer(const CombineData& recipe)
{
    const BaseEquip_Data* product = getBaseEquipData(recipe.productID);
    // A product without equipment data, such as one that isn't worn, suits every class.
    return !product || product->occupation == player().occupation;
}

void SynthesisData::refereshMaterialData()
{
    // The zero entries decide which items are counted: the bag loop below passes over items
    // without one.
    m_owned.clear();
    forEachRecipe([this](const CombineData& recipe, SynthesisStatus) {
        if (isForPlayer(recipe))
            for (const CombineMaterial& material : recipe.materials) m_owned[material.id] = 0;
    });

    World::Items bag;
    World::getInstance()->getItemsByPlace(EItemPlace::Bag, bag);
    for (const ITEM_ATTRIBUTE* item : bag)
        if (const auto owned = m_owned.find(item->itemId); owned != m_owned.end())
            owned->second = saturated(int64_t(owned->second) + item->itemNumber);
}

int SynthesisData::getMateridNum(int itemId) const
{
    return m_owned.contains(itemId) ? m_owned.at(itemId) : 0;
}

// The scarcest material decides. With 7 of one that takes 3 and 10 of another that takes 2, the
// result is the smaller of 2 and 5. Materials with a count of 0 are skipped, which also avoids
// dividing by it, and a recipe with no others gives 0.
int SynthesisData::getItemCanSynthesis(const CombineData& recipe) const
{
    std::optional<int> times;
    for (const CombineMaterial& material : recipe.materials)
        if (material.count > 0)
            times = std::min(times.value_or(INT_MAX), getMateridNum(material.id) / material.count);
    return times.value_or(0);
}

// The tree

RecipeTree* RecipeTree::create(Choice choice)
{
    RecipeTree* tree = created(new RecipeTree, Size{420, 452});
    tree->m_choice = std::move(choice);
    return tree;
}

void RecipeTree::showAll(const SynthesisData& materials)
{
    for (const CombineBase& group : getGroups())
    {
        TreeNode* heading = getRootNode()->addChildNode(TreeNode::createHeading({RowWidth, 44}, group.name));
        for (const CombineType& category : group.combineTypeList)
        {
            TreeNode* folder =
                heading->addChildNode(TreeNode::createGroup({RowWidth, 65}, category.typeName));
            for (const CombineData& recipe : category.combineDataList)
                if (SynthesisData::isForPlayer(recipe)) addRecipe(folder, recipe, kindOf(group));
        }
    }
    refereshData(materials);
    refereshContainer();
}

void RecipeTree::showMakeable(const SynthesisData& materials, std::optional<const CombineData*> chosen)
{
    forEachRecipe([&](const CombineData& recipe, SynthesisStatus kind) {
        if (materials.getItemCanSynthesis(recipe) > 0) addRecipe(getRootNode(), recipe, kind);
    });
    refereshData(materials);
    // No value means the first row. A value of null matches no row, so then nothing gets chosen,
    // just as when the wanted recipe can't be made any more.
    const auto row = chosen ? std::ranges::find(m_recipes, *chosen, &Row::recipe) : m_recipes.begin();
    if (row == m_recipes.end()) return refereshContainer();
    reveal(row->node);
}

void RecipeTree::addRecipe(TreeNode* parent, const CombineData& recipe, SynthesisStatus kind)
{
    // When a row loses the choice, the handler gets null but still the kind of that row.
    auto report = [this, &recipe, kind](bool chosen) { m_choice(chosen ? &recipe : nullptr, kind); };
    TreeNode* node = parent->addChildNode(TreeNode::createLeaf({RowWidth, 61}, {this, report}));
    m_recipes.push_back({&recipe, node, put(node, label("", 25)).anchor(0, 0).at(20, 20)});
}

void RecipeTree::refereshData(const SynthesisData& materials)
{
    for (const Row& row : m_recipes)
    {
        const int times = materials.getItemCanSynthesis(*row.recipe);
        row.name->setText(row.recipe->productName + (times ? formatText("(%d)", times) : ""));
    }
}

// Only rows now in the tree are searched, in the order they were added. Without a match the choice
// stays.
void RecipeTree::chooseByMaterial(int itemId)
{
    for (const Row& row : m_recipes)
        if (std::ranges::count(row.recipe->materials, itemId, &CombineMaterial::id)) return reveal(row.node);
}
