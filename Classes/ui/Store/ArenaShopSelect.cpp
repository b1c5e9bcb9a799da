/*
 * Opens a small window with three buttons, one for each entry of a table, and a tap opens that
 * entry's store together with the backpack.
 */
#include "ui/Store/ArenaShopSelect.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Store/StoreTexts.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr int ChoiceElement = 812;   // of the arena's guide

// The picture is the common start of two file names, to which init adds the normal and the pressed
// ending.
constexpr struct
{
    const char* picture;
    int caption, storeId;
} Choices[] = {
    {"Athletics/Warrior", StoreText::Warrior, 3001},
    {"Athletics/Wizard", StoreText::Wizard, 3002},
    {"Athletics/Archer", StoreText::Archer, 3003},
};
}

void showArenaShopSelect()
{
    openInScene(ArenaShopSelect::create());
}

ArenaShopSelect* ArenaShopSelect::create()
{
    return created(new ArenaShopSelect);
}

bool ArenaShopSelect::init()
{
    // Sets the window's size, 506 by 230 if the picture is missing.
    Node* background = orRoom(Sprite::create("Athletics/ArenaShopPanel.png"), {506, 230});
    if (!GameWindow::init(background->getContentSize())) return false;
    put(this, background).center();
    put(this, label(text(StoreText::ArenaShop), 24, Orange)).anchor(0, 0).at(31, 171);

    // The buttons stand at 91, 253 and 415, which leaves 91 on either side of a window 506 wide.
    float x = 91;
    for (const auto& choice : Choices)
    {
        const std::string picture = choice.picture;
        // The id is copied, since the handler runs long after the loop.
        auto openStore = [id = choice.storeId] { ShowShopWithBackpack(id); };
        put(this, button(picture + "Normal.png", picture + "Click.png", this, openStore)).center().at(x, 112);
        put(this, label(text(choice.caption))).at(x, 52);
        x += 162;
    }

    addCloseButton({15, 15, {0.5f, 0.5f}}, "Npc/CloseButton_Normal.png", "Npc/CloseButton_Select.png");
    tutorial().AddUIElement(nullptr, this, ElementKind::Marker, GuideWindow::Arena, ChoiceElement);
    return true;
}
