/*
 * Shows the recipes as a tree, and the chosen one on a workbench with its materials, product and
 * costs. A choice in either tree arrives at setCurCombinData, which sets the status and refills
 * the workbench. That status decides which controls are visible and which order onSynthesize
 * sends. After a success the owned materials are counted again and both the trees and the
 * workbench are redrawn from them.
 */
#include "ui/BlacksmithShop/popups/SynthesisPanel.h"
#include "game/world/World.h"

#include "common/Notices.h"
#include "game/items/ItemInfo.h"
#include "game/items/SyntheticJewelHelper.h"
#include "net/requests/EquipmentRequests.h"
#include "ui/BlacksmithShop/StrongPreview.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/StepButton.h"
#include "ui/BlacksmithShop/parts/WorkSlot.h"
#include "ui/Mall/Prices.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

using enum SynthesisStatus;

namespace
{
constexpr int SynthesisConsumptionTag = 31;

// The value goes out with the order for a jewel or special item, so the sequence of these names
// matters.
enum Mode
{
    OfOwnMaterials,
    BuyingWhatIsMissing,
    ForMoney
};

std::string priceText(int64_t price)
{
    constexpr int Unit = 10000;
    // 30000 becomes a 3 with the unit's text, while 12345 is written out. Zero also divides evenly
    // and needs its own test to stay a plain 0.
    return price == 0 || price % Unit ? std::to_string(price)
                                      : std::to_string(price / Unit) + text(SmithText::TenThousands);
}

// Its item can only be looked at.
WorkSlot* createShowcase(const char* picture)
{
    WorkSlot* slot = WorkSlot::create(picture);
    // The frame is looked up at the tap, so the tooltip describes whatever lies in the slot by
    // then. Taking out is given the same handler and so doesn't empty the slot.
    auto describe = [slot] { ShowTooltip(slot->getItemFrame()); };
    slot->setEnableDrag(false);
    slot->setObjectClickSpecial({slot, describe});
    slot->setTakeOut({slot, describe});
    return slot;
}
}

SynthesisPanel* SynthesisPanel::create(int playerItemId)
{
    return created(new SynthesisPanel, playerItemId);
}

bool SynthesisPanel::init(int playerItemId)
{
    if (!DialogFrame::init({960, 640}, text(SmithText::SynthesisTitle), {30, Yellow}, PopupLayout))
        return false;
    addWorkbench();
    addCosts();
    addRecipes();
    listen(UiNotice::Synthesized, &SynthesisPanel::onSynthesisSuccess);
    closeWhenLedAway(this);

    // Starts with no recipe and a dead button. This must precede the choice below, which sets a
    // status of its own.
    onSwitchStatus(None);
    if (const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(playerItemId))
        m_tree->chooseByMaterial(item->itemId);
    return true;
}

void SynthesisPanel::addWorkbench()
{
    putScaledBottomFrame(this, {37, 32, 456, 500});
    m_product = put(this, createShowcase(WorkSlot::Ornate)).at(152, 430);
    m_productName = put(this, label("", 25, Yellow)).at(152, 344);
    for (std::size_t place = 0; place < m_materials.size(); ++place)
    {
        const float x = 292 + 100 * place;
        m_materials[place].slot = put(this, createShowcase(WorkSlot::Plain)).at(x, 430);
        m_materials[place].count = put(this, label("")).at(x, 375);
    }

    Column* notes = Column::create(10);
    notes->append(paragraph(text(SmithText::FirstEquipmentNote), 400));
    // Measured while the column holds only the first note. As the column hangs from its top, a
    // longer first note starts higher up and the others follow below it.
    const float top = 267 + notes->getContentSize().height;
    for (int note : {1, 2}) notes->append(paragraph(text(SmithText::FirstEquipmentNote + note), 400));
    m_notes = put(this, notes).anchor(0, 1).at(75, top);

    m_stepper = put(this, StepInputControl::create({this, &SynthesisPanel::showCosts})).at(168, 197);
    m_autoBuy = put(this, smithCheckBox(SmithText::BuyMaterials, {28, 4})).anchor(0, 0).at(148, 154);
    m_button = put(this, smithButton(SmithText::Synthesize, {this, &SynthesisPanel::onSynthesize}))
                   .center()
                   .at(258, 122);
    put(this, label(text(SmithText::SynthesisHint))).anchor(0, 0).at(73, 64);
}

void SynthesisPanel::addCosts()
{
    const AmountStyle style{18, Yellow, 0, {}, priceText, Line::AtFoot};
    m_gold = AmountLabel::createPrice(Money::boundGold().withIcon("lijin_icon_small.png"), 0, style);
    m_silver = AmountLabel::createPrice(Money::silver().withIcon("huangjin_icon_small.png"), 0, style);
    // Both prices hang on one node, so onSwitchStatus can hide them together.
    m_costs = put(this, Node::create());
    put(m_costs, Line::create({label(text(SmithText::Cost), 20, Yellow), m_gold}, 0, Line::AtFoot))
        .at(136, 317);
    put(m_costs, m_silver).at(300, 317);
}

void SynthesisPanel::addRecipes()
{
    putBox(this, {496, 32, 444, 500});
    m_tree = put(this, RecipeTree::create({this, &SynthesisPanel::setCurCombinData})).at(499, 77);
    m_tree->showAll(m_owned);

    Node* bar = putBox(this, {499, 33, 439, 44}, "BottomBoard2.png");
    m_onlyMakeable = put(bar, smithCheckBox(SmithText::OnlyMakeable, {44, 4})).anchor(0, 0).at(96, 5);
    // Ticking and unticking call the same method, which reads the box itself.
    m_onlyMakeable->setTarget(
        this, &SynthesisPanel::onlyMakeableChanged, &SynthesisPanel::onlyMakeableChanged);
}

void SynthesisPanel::onlyMakeableChanged()
{
    // Also called after a synthesis with the box unchanged, to build the list of makeable recipes
    // again.
    const bool onlyMakeable = m_onlyMakeable->isCheck();
    // Empty means the list is newly opened; a value, even a null one, is the choice to restore in
    // a renewed list. It has to be taken before setCurCombinData clears m_recipe below.
    std::optional<const CombineData*> chosen;
    if (m_makeable) chosen = m_recipe;   // the list is only renewed
    m_tree->setVisible(!onlyMakeable);
    // The pointer is cleared along with the list, since m_makeable being set is what tells that
    // the list is shown.
    if (RecipeTree* old = std::exchange(m_makeable, nullptr))
    {
        old->removeFromParent();
        setCurCombinData(nullptr, None);
    }
    if (!onlyMakeable) return m_tree->resetNode();

    m_makeable = put(this, RecipeTree::create({this, &SynthesisPanel::setCurCombinData})).at(499, 77);
    m_makeable->showMakeable(m_owned, chosen);
}

// The chosen recipe

void SynthesisPanel::setCurCombinData(const CombineData* recipe, SynthesisStatus kind)
{
    // A recipe without materials counts as none, because the product and the orders read the first
    // material unasked.
    m_recipe = recipe && !recipe->materials.empty() ? recipe : nullptr;
    // The steps build on each other: showMaterial needs the status, and showProduct reads the
    // piece that showMaterial has put in the first slot.
    onSwitchStatus(m_recipe ? kind : None);
    for (std::size_t place = 0; place < m_materials.size(); ++place) showMaterial(place);
    showProduct();
    m_stepper->setValue(1);
    showCosts(1);
}

void SynthesisPanel::onSwitchStatus(SynthesisStatus status)
{
    m_status = status;
    m_costs->setVisible(status == Special || status == Equipment);
    // Equipment is made one at a time, so it has no stepper.
    m_stepper->setVisible(status == Jewel || status == Special);
    m_autoBuy->setVisible(status == Jewel);
    m_productName->setVisible(status == Jewel);
    m_notes->setVisible(status == Equipment);
    m_button->setEnableTouch(status != None, true);
}

void SynthesisPanel::showMaterial(std::size_t place)
{
    const auto [slot, count] = m_materials[place];
    // A recipe with one material leaves the second place empty.
    count->setVisible(m_recipe && place < m_recipe->materials.size());
    if (!count->isVisible()) return slot->setItem(nullptr);

    const CombineMaterial& material = m_recipe->materials[place];
    const bool isPiece = m_status == Equipment && getItemTypeById(material.id) == int(EItemType::Equipment);
    // For equipment the slot gets a real piece rather than a mere picture of its kind. The preview
    // takes its properties from this piece, and orderEquipment sends its id, so what is shown is
    // what is used up.
    ITEM_ATTRIBUTE* piece = isPiece ? SyntheticJewelHelper::getBestSuitForSynthesis(material.id) : nullptr;
    slot->setItem(piece ? ItemFrame::create(piece) : ItemFrame::create(material.id, 0));

    const int owned = m_owned.getMateridNum(material.id);
    // Owning 3 of 5 reads "3/5" in red.
    count->setText(formatText("%d/%d", owned, material.count));
    count->setColor(owned < material.count ? Red : Yellow);
}

void SynthesisPanel::showProduct()
{
    if (!m_recipe) return m_product->setItem(nullptr);
    // Only a real piece in the first slot allows a preview with values; otherwise the plain
    // product is shown.
    ITEM_ATTRIBUTE* preview = getFakeAttribute(m_materials.front().slot->getEquipment());
    m_product->setItem(preview ? ItemFrame::create(preview) : ItemFrame::create(m_recipe->productID, 0));
    m_productName->setText(getItemNameById(m_recipe->productID));
}

// Builds the product as it would come out of this piece: the base values of the new item with the
// inlays, additional properties and enhancement level of the old one. Gives null if there is no
// piece, no table row or no reckoned values.
ITEM_ATTRIBUTE* SynthesisPanel::getFakeAttribute(const ITEM_ATTRIBUTE* material)
{
    const BaseEquip_Data* record = getBaseEquipData(m_recipe->productID);
    if (!material || !record) return nullptr;

    ITEM_ATTRIBUTE product;
    product.itemId = record->id;
    product.itemType = EItemType::Equipment;
    product.name = record->name;
    product.itemPlace = EItemPlace::Bag;
    product.subclass = record->type;
    product.isBind = EBindStatus::WhenUsed;
    product.playerEquipProp.inlayPropertyList = material->playerEquipProp.inlayPropertyList;
    product.playerEquipProp.vicePropertyList = material->playerEquipProp.vicePropertyList;

    FakeStrongValue enhanced;   // which reckons all values anew
    if (!calcualteStrongValue(&product, material->playerEquipProp.strongLevel, enhanced)) return nullptr;
    // Kept in a member because the caller gets a pointer and the local would be gone. The next
    // preview overwrites it.
    m_preview = enhanced.m_item;
    return &m_preview;
}

void SynthesisPanel::showCosts(int count)
{
    // The old prices stay in the labels then, but onSwitchStatus has hidden them.
    if (!m_recipe) return;
    m_gold->setPrice(m_recipe->gold, count);
    m_silver->setPrice(m_recipe->silver, count);
}

// The order

void SynthesisPanel::onSynthesize()
{
    const int count = m_stepper->getValue();
    // The stepper's count plays no part for equipment, and without a recipe none of the three
    // applies.
    if (m_status == Equipment) orderEquipment();
    if (m_status == Jewel && count > 0) orderJewels(count);
    if (m_status == Special && count > 0) orderSpecial(count);
}

void SynthesisPanel::orderJewels(int count)
{
    const CombineMaterial& material = m_recipe->materials.front();
    // Making 4 at 3 each with 10 owned leaves 2 missing. With more than enough the number is
    // negative and serves only for the comparisons.
    const int64_t missing = int64_t(count) * material.count - m_owned.getMateridNum(material.id);
    // Missing materials switch to buying even with the box unticked, since the chain below then
    // sends the order only after the player agrees to the offer. A ticked box is taken as that
    // consent.
    const Mode mode = m_autoBuy->isCheck() || missing > 0 ? BuyingWhatIsMissing : OfOwnMaterials;
    const std::string offer =
        text(SmithText::Synthesize) + getItemNameById(m_recipe->productID) + text(SmithText::MissingCosts) +
        std::to_string(missing * getPrice(material.id)) + text(SmithText::MissingCostsEnd);
    CheckChain(this)
        .confirmIf(missing > 0 && !m_autoBuy->isCheck(), offer)
        .then([=, product = m_recipe->productID] { NET_SynthesisJewel(product, count, mode); });
}

void SynthesisPanel::orderSpecial(int count)
{
    // Spending is confirmed only if the recipe costs gold; silver alone is checked without a
    // question.
    checkCosts(m_recipe->gold != 0, count).then([=, product = m_recipe->productID] {
        NET_SynthesisJewel(product, count, ForMoney);
    });
}

void SynthesisPanel::orderEquipment()
{
    // The id sent is that of the piece in sight, so without one there is nothing to order.
    const ITEM_ATTRIBUTE* piece = m_materials.front().slot->getEquipment();
    if (!piece) return ShowTexttip(text(SmithText::SynthesisNoEquipment), Red);
    checkCosts(true, 1).then(
        [product = m_recipe->productID, id = piece->playerItemId] { NET_SynthesisEquip(product, id); });
}

CheckChain SynthesisPanel::checkCosts(bool asks, int count)
{
    // Widened before multiplying, so a large count can't overflow.
    const int64_t gold = int64_t(m_recipe->gold) * count;
    const std::string question = getItemNameById(m_recipe->productID) + text(SmithText::SynthesisCosts) +
                                 std::to_string(gold) + text(SmithText::SynthesisCostsEnd);
    // Asks first and then checks gold and silver. The chain is returned unfinished, and the caller
    // adds the sending, which takes place only if all of these pass.
    return CheckChain(this)
        .confirmIf(asks, question, {text(SmithText::SpendTitle), SynthesisConsumptionTag})
        .needGold(Money::anyGold(), gold)
        .needSilver(int64_t(m_recipe->silver) * count, text(SmithText::SynthesisNeedsSilver));
}

void SynthesisPanel::onSynthesisSuccess()
{
    // The count comes first because everything below draws from m_owned.
    m_owned.refereshMaterialData();
    m_tree->refereshData(m_owned);
    if (m_makeable) onlyMakeableChanged();
    // Choosing the same recipe again renews the owned counts, finds another piece for the slot and
    // sets the stepper back to 1.
    setCurCombinData(m_recipe, m_status);
}
