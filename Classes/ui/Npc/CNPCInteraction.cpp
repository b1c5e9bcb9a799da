/*
 * Runs the dialogue with an NPC: it loads the layout, fills in name, words and portrait, and
 * offers the service that goes with the NPC's function. The layout's nodes are found by tag each
 * time they are needed, and one that is missing is mostly skipped without a word. Rewards are
 * filled in separately, from a quest that the caller gives. Opening a warehouse or a store closes
 * the dialogue first, and closing also tells the tutorial.
 */
#include "ui/Npc/CNPCInteraction.h"

#include "common/nodes/NodeGeometry.h"
#include "engine/input/TouchDispatcher.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/PlayerTask.h"
#include "game/tables/StoreTable.h"
#include "ui/Activities/small/SculptureMainView.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Npc/NpcTexts.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// The tags of the layout
enum LabelTag
{
    Name = 3,
    Words = 5,
    RewardTitle = 6,
    SilverLine = 12,
    ExperienceLine = 13,
};
enum ItemTag
{
    Portrait = 1,
    Close = 4,
    Service = 10,
};
// The tags aren't consecutive, because 10 belongs to the service.
constexpr int RewardSlots[]{7, 8, 9, 11};

constexpr int RewardItemTag = 1;   // in its slot
// The panel's own priority is minus the number of its ancestors, so -100 lets the items get a
// touch before it.
constexpr int RewardItemTouches = -100;
constexpr float WordsWidth = 400;

const StoreData* findOrdinaryStore(const std::vector<int>& storeIds)
{
    for (int id : storeIds)
    {
        const StoreData* store = getStoreData(id);
        // The first fitting store in the NPC's order wins. It needs a name because that becomes
        // the button's caption.
        if (store && store->storeType == StoreData::Normal && !store->name.empty()) return store;
    }
    return nullptr;
}
}

CNPCInteraction* CNPCInteraction::create(Npc* npc, int headPart)
{
    return created(new CNPCInteraction, npc, headPart);
}

bool CNPCInteraction::init(Npc* npc, int headPart)
{
    // Everything below looks up nodes by tag, so the layout has to be loaded first.
    if (!Layer::init() || !UIGLayer::LoadLayer(this, "Npc/Npc.txt")) return false;
    m_npc = npc;
    setTouchEnabled(true);
    setLabel(SilverLine, text(NpcText::Silver));
    setLabel(ExperienceLine, text(NpcText::Experience));
    setLabel(RewardTitle, text(NpcText::Rewards));
    setLabel(Name, npc->getName());
    say(npc->getDialog());

    Placed(UIGLayer::getItem(this, Close)).click(this, &CNPCInteraction::ClosePanel);
    MenuItem* portrait = UIGLayer::getItem(this, Portrait);
    // Without a head part, or without a picture for it, the layout's own portrait stays. Part 12
    // would be Npc/12.png.
    Sprite* face = headPart ? Sprite::create(formatText("Npc/%d.png", headPart)) : nullptr;
    if (portrait && face) portrait->setPicture(MenuItem::Normal, face);
    addService();
    ChangeState(NPCInteractionStateType::Open);
    return true;
}

// The deeper a layer lies in the tree, the sooner it gets a touch. The links go by the same rule, and so come
// before the dialogue.
void CNPCInteraction::registerWithTouchDispatcher()
{
    int priority = 0;
    // Counts the ancestors: under three of them the priority is -3. The layer must already be in
    // the tree by then, or it gets 0.
    for (const Node* above = getParent(); above; above = above->getParent()) --priority;
    TouchDispatcher::get().addTargeted(this, priority, true);
}

Label* CNPCInteraction::getLabel(int tag) const
{
    // Null both for a tag that is missing and for a node that isn't a label.
    return dynamic_cast<Label*>(getChildByTag(tag));
}

void CNPCInteraction::setLabel(int tag, const std::string& text)
{
    if (Label* label = getLabel(tag)) label->setText(text);
}

void CNPCInteraction::setName(const std::string& name)
{
    setLabel(Name, name);
}

void CNPCInteraction::say(const std::string& words)
{
    Label* label = getLabel(Words);
    if (!label) return;
    label->setAlign(Align::Left);
    label->setBox({WordsWidth, 0});
    label->setText(words);
}

Point CNPCInteraction::getFirstLinkPlace() const
{
    const Label* title = getLabel(RewardTitle);
    return (title ? title->getPosition() : Point()) + Point{0, 30};
}

Rect CNPCInteraction::getRectForGuide(int element) const
{
    if (element == GuideElement::Close) return getViewRect(UIGLayer::getItem(this, Close));
    // Any element but the close button gets the strip of the first link, 300 by 30, which starts
    // 30 above the rewards' title.
    const Point link = toWorldSpace(getFirstLinkPlace());
    return {link.x, link.y, 300, 30};
}

void CNPCInteraction::addService()
{
    // Hidden until there is something to offer; offer shows it again. An NPC with another
    // function, or without a fitting store, has no button.
    Placed(UIGLayer::getItem(this, Service)).visible(false);
    switch (m_npc->getFunctionId())
    {
    case Npc::Warehouse:
        offer(text(NpcText::Warehouse), {this, &CNPCInteraction::OpenWarehouse});
        break;
    case Npc::Bazaar:
    case Npc::EquipmentStore:
        if (const StoreData* store = findOrdinaryStore(m_npc->getShopIdList()))
            offer(store->name, {this, [this, id = store->id] { openStore(id); }});
        break;
    case Npc::Statue:
        if (const Node* service = UIGLayer::getItem(this, Service))
            put(this, SculptureMainView::create(this)).at(service->getPosition()).z(2);
        break;
    }
}

void CNPCInteraction::offer(const std::string& name, Handler<Object*> click, float drop)
{
    MenuItem* service = UIGLayer::getItem(this, Service);
    if (!service) return;
    service->setVisible(true);
    service->setClick(std::move(click));
    caption(service, name, 22, Yellow).center(0, -drop);
}

void CNPCInteraction::ShowReward(bool shown)
{
    // This shows all four slots, even those without an item, so fillReward has to come after it to
    // hide the empty ones.
    for (int tag : {RewardTitle, SilverLine, ExperienceLine}) Placed(getLabel(tag)).visible(shown);
    for (int tag : RewardSlots) Placed(UIGLayer::getItem(this, tag)).visible(shown);
}

void CNPCInteraction::fillReward(const BaseTask& quest, IItemFrameListener* listener)
{
    setLabel(SilverLine, text(NpcText::RewardSilver) + std::to_string(quest.rewardMoney));
    setLabel(ExperienceLine, text(NpcText::RewardExperience) + std::to_string(quest.rewardExperience));
    for (std::size_t i = 0; i < std::size(RewardSlots); ++i)
    {
        Node* slot = UIGLayer::getItem(this, RewardSlots[i]);
        if (!slot) continue;
        // Takes away the item of an earlier quest, also when the slot is about to be hidden.
        slot->removeChildByTag(RewardItemTag);
        // With two rewards, slots 7 and 8 are shown and 9 and 11 hidden. Rewards beyond the fourth
        // aren't shown.
        slot->setVisible(i < quest.rewardItemList.size());
        if (!slot->isVisible()) continue;
        const auto [itemId, count] = quest.rewardItemList[i];
        ItemFrame* frame = put(slot, ItemFrame::create(itemId, count))
                               .center()
                               .tag(RewardItemTag)
                               .priority(RewardItemTouches);
        if (!frame) continue;
        frame->setListener(listener);
        frame->setEnableTouch(true);
        frame->setEnableDrag(false);
    }
}

void CNPCInteraction::ClosePanel()
{
    const RefPtr<Node> keep = this;   // the tutorial may close it
    tutorial().ResetNpcID();
    tutorial().SetClickUIElement(GuideWindow::NpcDialogue, GuideElement::Close);
    removeFromParent();
}

void CNPCInteraction::OpenWarehouse()
{
    ClosePanel();
    ShowWarehouseWithBackpack();
}

void CNPCInteraction::openStore(int storeId)
{
    // The panel may be gone after this call, so only the parameter is used from here on, no
    // member.
    ClosePanel();
    ShowShopWithBackpack(storeId);
}
