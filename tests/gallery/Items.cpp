/*
 * Shows item frames in their various states and a shop list that can be bought empty. The first
 * page fills slots from bare item ids as well as from records placed in the player's own item map,
 * and lets frames be dragged into empty slots. The second hands one article per priced item to an
 * ArticleBox, which calls its controller back to build cells, fill them and handle purchases. Both
 * call prepareWorld first, since they need the tables and a player whose class and level the items
 * can be measured against.
 */
#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/Cooldown.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/items/ArticleBox.h"
#include "ui/widgets/items/ItemBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int Potion = 2010101, GreatPotion = 2010103, Silver = 2990001, Sword = 110101;

// Gives the player three of an item, in that place.
ITEM_ATTRIBUTE* itemOfPlayer(int itemId, EItemType type, EItemPlace place, int strongLevel = 0)
{
    auto& items = World::getInstance()->getPlayerItemsMap();
    auto item = std::make_unique<ITEM_ATTRIBUTE>();
    item->itemId = itemId;
    item->itemType = type;
    item->itemPlace = place;
    item->itemNumber = 3;
    item->playerEquipProp.strongLevel = strongLevel;
    // The size is read before the new entry exists, so an empty map gets the keys 1, 2, 3; this
    // supposes that nothing is erased in between. The map owns the item, and the pointer returned
    // is good for as long as the entry stays.
    return (items[int(items.size()) + 1] = std::move(item)).get();
}

// The player is a warrior of level 30.
void prepareWorld()
{
    if (World::getBaseEquipMap().size() == 0) parseTables();
    player().occupation = Warrior;
    player().level = 30;
}

// Slots between which items can be dragged.
class Slots : public Node, public IItemFrameListener
{
public:
    // Slots fill rows of seven: the eighth has place 7 and stands at 75, 390. The frame is handed
    // back so that the caller can go on setting it up; for an empty slot it is null and must not
    // be used.
    ItemFrame* add(ItemFrame* frame, const char* what)
    {
        const int place = int(m_slots.size());
        ItemBox* slot = put(this, ItemBox::create()).at(75 + place % 7 * 135, 530 - place / 7 * 140);
        caption(slot, what, 15).center(0, -58);
        slot->setListener(this);
        slot->resetItemFrame(frame);
        m_slots.push_back(slot);
        return frame;
    }
    // Moves the frame into the empty slot under the finger. Without such a slot, be it that the
    // finger is elsewhere or over a filled one, the frame keeps its old slot.
    void onDragEnd(ItemFrame* frame) override
    {
        // The search finds the slot because this listener is given to no boxes but those in
        // m_slots.
        auto from = std::ranges::find(m_slots, frame, &ItemBox::getItemFrame);
        auto to = std::ranges::find_if(m_slots, [=](ItemBox* slot) {
            return !slot->getItemFrame() && getViewRect(slot).contains(frame->getTouchPoint());
        });
        if (to == m_slots.end()) return;
        // Taking the frame out of its old slot may drop the last reference to it, so this one
        // keeps it alive until the new slot has it.
        RefPtr<ItemFrame> held = frame;
        (*from)->removeItemFrame();
        (*to)->resetItemFrame(frame);
    }

private:
    std::vector<ItemBox*> m_slots;
};

GalleryPage items("items", [](Node* page) {
    prepareWorld();
    Slots* slots = put(page, created(new Slots));
    slots->add(ItemFrame::create(Potion, 5), "with its count");
    slots->add(ItemFrame::create(Silver, 12345), "in thousands");
    slots->add(ItemFrame::create(Potion, 1), "who knows")->setIsUnknownNumbers(true);
    slots->add(ItemFrame::create(GreatPotion, 1), "level too low");
    slots->add(ItemFrame::create(120101, 1), "other class");
    slots->add(ItemFrame::create(1, 1), "unknown");
    // Empty slots are the targets that onDragEnd accepts; without this one and the one at the end,
    // nothing could be moved.
    slots->add(nullptr, "empty");

    slots->add(
        ItemFrame::create(itemOfPlayer(Sword, EItemType::Equipment, EItemPlace::Bag, 4)), "strengthened");
    slots->add(ItemFrame::create(itemOfPlayer(Sword, EItemType::Equipment, EItemPlace::Worn)), "worn")
        ->setEnablePlayerBodyEquipTick(true);
    slots->add(ItemFrame::create(itemOfPlayer(Potion, EItemType::Property, EItemPlace::Bag)), "cools down");
    reportCooldown(1, 3000);
    slots->add(ItemFrame::create(Potion, 5), "for VIPs")->setEnableVIPIcon(true);
    slots->add(ItemFrame::create(Potion, 5), "not now")->setNormalGrey(true);
    ItemFrame* chosen = slots->add(ItemFrame::create(2030102, 7), "chosen");
    chosen->setEnableSelectFrame(true);
    chosen->normalSelectFrameOn();
    slots->add(nullptr, "empty");
});

// Sells what is tapped twice, or by the button in its row.
class Seller : public Node, public IArticleBoxController
{
public:
    bool init() override
    {
        m_box = put(this, ArticleBox::create()).at(256, 70);
        // The controller is set before the table is updated, because the box needs it to build and
        // fill its cells.
        m_box->setController(this);
        for (auto& [id, goods] : World::getBasePropertyMap())
        {
            auto article = std::make_unique<ArticleContent>();
            article->kind = int(EItemType::Property);
            article->itemId = id;
            article->name = goods->name;
            article->buyPrice = goods->buyPrice;
            // Items without a price are not for sale; their article is simply destroyed at the end
            // of the turn.
            if (goods->buyPrice) m_box->AddItem(std::move(article));
        }
        m_box->updateTableView();
        return true;
    }
    void touchAtContent(ArticleContent* article) override
    {
        // The name is read before the deletion, as the article belongs to the box and may be gone
        // afterwards.
        ShowTexttip("Bought: " + article->name, Green);
        m_box->DelItem(article);
    }
    void extCreateTableViewCell(ArticleBox* box, TableCell* cell) override
    {
        Button* buy =
            put(cell, CreateNormalButton({100, 40}, "Buy")).at(365, 26).tag(ArticleBox::ActionButton);
        // The click goes to the box and not straight to this class, because the box is what can
        // tell which article the cell stands for.
        buy->setClick({box, &ArticleBox::helperCallTouchAtCell});
        // Derived from the box's own priority, so that the two stay in step if that one changes.
        buy->setTouchPriority(box->getTouchPriority() - 3);
        put(cell, Label::create("", "Arial", 18)).anchor(0, 0).at(108, 14).color(Yellow).tag(Price);
    }
    // All that depends on the article is set here, since no article is known when the cell is
    // created. The children are found again by their tags.
    void extSetTableViewCell(ArticleBox*, TableCell* cell, ArticleContent* article) override
    {
        static_cast<ItemBox*>(cell->getChildByTag(ArticleBox::ItemSlot))->resetItemFrame(article->itemId, 0);
        updateCell(cell, article);
    }
    void updateCell(TableCell* cell, ArticleContent* article) override
    {
        static_cast<Label*>(cell->getChildByTag(Price))
            ->setText(std::to_string(article->buyPrice) + " silver");
    }

private:
    // Shares the cell's tags with ArticleBox::ItemSlot and ArticleBox::ActionButton, so it must
    // differ from both.
    static constexpr int Price = 129;
    ArticleBox* m_box = nullptr;
};

GalleryPage articles("articles", [](Node* page) {
    prepareWorld();
    put(page, created(new Seller));
});
}
