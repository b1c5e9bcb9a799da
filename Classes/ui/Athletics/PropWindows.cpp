/*
 * Builds a window with a row for each of two props and leaves it to the derived class what a tap
 * on a row's button does. The rows are laid out from the bottom up, and then the bag's counts are
 * filled in. AthleticsUseProp asks the server to use the prop, stays open and counts again when
 * the bag changes. AthleticsPropChosse only passes the prop's id to its handler and closes.
 */
#include "ui/Athletics/PropWindows.h"

#include "common/Texts.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/ColorLabel.h"

namespace
{
constexpr int GoldenHorn = 2050144, Horn = 2050143;
}

bool PropWindow::init(int coinsWanted, int buttonText, Node* footer)
{
    Node* background = orRoom(Sprite::create("Athletics/ArenaShopPanel.png"), {506, 230});
    if (!GameWindow::init(background->getContentSize())) return false;
    put(this, background).center();

    const std::string coins = std::to_string(coinsWanted);
    const std::string hornsForCoins =
        text(ArenaText::UseSoMany) + coins + text(ArenaText::ForCoins) + coins + text(ArenaText::EndOfCoins);
    // One golden horn is enough whatever the number of coins, while plain horns are needed one for
    // each: with 2 coins wanted, the second button needs 2 horns in the bag.
    addRow(GoldenHorn, 1, text(ArenaText::FillsCoins), buttonText);
    addRow(Horn, coinsWanted, hornsForCoins, buttonText);
    // The slots are created with a count of 0, and get the bag's numbers only here.
    recount();

    const auto [width, height] = getContentSize();
    addCloseButton({15, 15, {0.5f, 0.5f}}, "Npc/CloseButton_Select.png", "Npc/CloseButton_Normal.png");
    put(this, footer).anchor(0.5f, 0).at(width / 2, 10);
    return true;
}

// Puts each row above the one before.
void PropWindow::addRow(int propId, int needed, const std::string& description, int buttonText)
{
    // The first row stands at 30, and each further one 10 above the slot before it: a slot 70 high
    // puts the next row at 110.
    const float y = m_slots.empty() ? 30 : m_slots.back()->boundingBox().top() + 10;
    m_slots.push_back(put(this, RewardSlot::create(propId, 0, TooltipCount::Never)).at(40, y));
    const Rect slot = m_slots.back()->boundingBox();
    const float x = slot.right() + 20;
    put(this, paragraph(description, getContentSize().width - 40 - x, 18, Bright))
        .anchor(0, 1)
        .at(x, slot.top());
    put(this, textButton(text(buttonText), {this, [=, this] { onProp(propId); }}, {18}))
        .anchor(1, 0)
        .at(getContentSize().width - 40, y)
        ->setEnableTouch(World::getInstance()->getBackpackItemNum(propId) >= needed, true);
}

void PropWindow::recount()
{
    for (const RewardSlot* slot : m_slots)
        if (ItemFrame* frame = slot->getItemFrame())
        {
            frame->setDisplayItemCount(true);
            frame->setItemCount(World::getInstance()->getBackpackItemNum(frame->getItemId()));
        }
}

AthleticsUseProp* AthleticsUseProp::create()
{
    return created(new AthleticsUseProp);
}

bool AthleticsUseProp::init()
{
    // Made before the base class is set up, which takes it as the footer.
    UIGButton* link =
        UIGButton::create(CreatLabelWithUnderLineExtern(text(ArenaText::ToMall), 20, 1, Green, Green));
    Placed(link).click(this, [] { notify(ArenaNotice::ToMall); });
    if (!PropWindow::init(1, Text::Use, link)) return false;
    listen(UiNotice::ItemModified, &AthleticsUseProp::recount);
    listen(UiNotice::ItemGone, &AthleticsUseProp::onItemGone);
    return true;
}

void AthleticsUseProp::onProp(int propId)
{
    constexpr int OfThatSort = 1;
    NET_UseItem(propId, OfThatSort, 1);
}

// When the notice comes, the stack is still there.
void AthleticsUseProp::onItemGone()
{
    scheduleOnce(&AthleticsUseProp::recount, 0);
}

AthleticsPropChosse* AthleticsPropChosse::create(int coinsHeld, Handler<int> chosen)
{
    return created(new AthleticsPropChosse, coinsHeld, std::move(chosen));
}

bool AthleticsPropChosse::init(int coinsHeld, Handler<int> chosen)
{
    m_chosen = std::move(chosen);
    Label* hint = label(text(ArenaText::PropsAreUsedUp), 18, Khaki);
    // A negative holding counts as none. With a stake of 3, 1 coin held leaves 2 wanted, and -1
    // leaves 3 instead of 4.
    return PropWindow::init(AllBattleCoins - std::max(coinsHeld, 0), ArenaText::Choose, hint);
}

void AthleticsPropChosse::onProp(int propId)
{
    // The handler is a field of this window, so it is called before close can let the window go.
    m_chosen(propId);
    close();
}
