/*
 * Fills the player's bag by hand and offers blacksmith windows that draw on it, next to a tree
 * list that reports the chosen row. The bag is global state and has to be filled before a window
 * is opened. Windows are made at the click, the tree together with the page.
 */
#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/gallery/Gallery.h"
#include "ui/BlacksmithShop/parts/SelectScrollPanel.h"
#include "ui/BlacksmithShop/parts/TreeList.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopView.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
constexpr int Sword = 110144, Oilstone = 2020101, Ruby = 2030101;
constexpr int SwordId = 9001;

ITEM_ATTRIBUTE& addItem(int id, int kind, int subclass, int count = 1)
{
    // An item already stored under this id is replaced. The map owns the new one, and the returned
    // reference lasts only as long as that entry.
    auto& item = World::getInstance()->getPlayerItemsMap()[id] = std::make_unique<ITEM_ATTRIBUTE>();
    item->playerItemId = id;
    item->itemId = kind;
    // The type depends on whether the equipment table knows the kind, so the tables have to be
    // parsed before any item is added.
    item->itemType = getBaseEquipData(kind) ? EItemType::Equipment : EItemType::Property;
    item->itemPlace = EItemPlace::Bag;
    item->itemNumber = count;
    item->subclass = subclass;
    return *item;
}

void fillBag()
{
    using enum EAdditionPropertyType;
    if (World::getBaseEquipMap().size() == 0) parseTables();
    player().occupation = Warrior;
    player().level = 60;
    player().silver = 50'000;
    player().stone = 1;

    // Starting from an empty bag gives the same contents on every visit.
    World::getInstance()->getPlayerItemsMap().clear();
    PlayerEquipProp& values = addItem(SwordId, Sword, 1).playerEquipProp;
    values.strongLevel = 3;
    values.vicePropertyList = {{Strength, 24, 0, 500}, {Hp, 310, 1, 250}};
    addItem(SwordId + 1, Oilstone, 4, 5);
    addItem(SwordId + 2, Oilstone + 1, 4, 1);
    // Three separate stacks of one jewel, of 2, 3 and 1, the last with a bind status set. The
    // jewel panel looks for them by item id alone.
    addItem(SwordId + 3, Ruby, 5, 2);
    addItem(SwordId + 4, Ruby, 5, 3);
    addItem(SwordId + 5, Ruby, 5, 1).isBind = EBindStatus(4);
}

void showJewels()
{
    auto* panel = SelectScrollPanel::create({});
    panel->addStacks(findStacks([](const ITEM_ATTRIBUTE& item) { return item.itemId == Ruby; }));
    openInScene(panel);
}

void addTree(Node* page)
{
    Label* told = put(page, label("", 25)).at(700, 100);
    auto tell = [=](TreeNode* row) {
        // The list may report null, which is shown as no row chosen.
        told->setText(row ? "Row " + std::to_string(row->getTag()) : "No row");
    };
    TreeList* tree = put(page, TreeList::create({page, tell})).at(500, 150);
    // The row number runs on across both groups, so tags stay unique: the first group gets 0 to 2,
    // the second 3 to 202. A row number of 0 also tells the inner loop that it is filling the
    // first group.
    for (int row = 0; const char* title : {"A few", "Two hundred"})
    {
        TreeNode* group = tree->appendItem(title);
        for (const int last = row ? 203 : 3; row < last; ++row)
            caption(tree->appendNode(group, row), "Jewel " + std::to_string(row));
    }
}

// What no window of the game opens.
GalleryPage blacksmith("blacksmith", [](Node* page) {
    fillBag();
    auto tab = [](BlacksmithShopMenu menu) {
        // The returned handler outlives this call, so it holds the menu by value.
        return [=] { openInScene(BlacksmithShopView::create(menu, {SwordId})); };
    };
    put(page, textButton("Stones", {page, tab(BlacksmithShopMenu::Enhancement)})).at(150, 420);
    put(page, textButton("Locks", {page, tab(BlacksmithShopMenu::Reroll)})).at(150, 340);
    put(page, textButton("Jewels", {page, showJewels})).at(150, 260);
    addTree(page);
});
}
