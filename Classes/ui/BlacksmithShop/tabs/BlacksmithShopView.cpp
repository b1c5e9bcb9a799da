/*
 * Builds the screen around one tab of the blacksmith. The menu value picks a row of Tabs, which
 * gives the title, the window known to the tutorial and the function that makes the content. init
 * sets up the frame first, then the purses and the tutorial, and last the content, into which the
 * given items are put. The menu is kept for close, which reports to the tutorial for one tab only.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopView.h"

#include "game/guide/GuideResultManager.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentExplode.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentInherit.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentInlay.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentStrong.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentXilian.h"

namespace
{
// Gives all contents the same function type, so that their makers fit into one table.
template <class Content>
BlacksmithShopContent* make(BlacksmithShopMenu menu)
{
    return created(new Content, menu);
}

// By BlacksmithShopMenu. What a tab lacks is 0.
constexpr struct Tab
{
    // The rows must stay in the order of the enum, as the menu value is used as the index.
    BlacksmithShopContent* (*make)(BlacksmithShopMenu);
    int title, guideWindow;
} Tabs[] = {
    {make<BlacksmithShopContentStrong>, 0, 0},
    {make<BlacksmithShopContentInherit>, SmithText::InheritanceTitle, GuideWindow::InheritanceTab},
    {make<BlacksmithShopContentInlay>, SmithText::InlayTitle, GuideWindow::InlayTab},
    {make<BlacksmithShopContentXilian>, 0, 0},
    {nullptr, SmithText::SynthesisTab, GuideWindow::SynthesisTab},
    {make<BlacksmithShopContentExplode>, SmithText::DecompositionTitle, 0},
};
}

BlacksmithShopView* BlacksmithShopView::create(BlacksmithShopMenu menu, const std::vector<int>& playerItemIds)
{
    return created(new BlacksmithShopView, menu, playerItemIds);
}

bool BlacksmithShopView::init(BlacksmithShopMenu menu, const std::vector<int>& playerItemIds)
{
    // The cast to an unsigned type turns a negative value into a huge one, so this single
    // comparison refuses values on both sides of the table.
    if (std::size_t(menu) >= std::size(Tabs)) return false;
    const Tab& tab = Tabs[int(menu)];
    if (!ScreenFrame::init(tab.title ? text(tab.title) : "", {30, Yellow}, {0, 10})) return false;
    m_menu = menu;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    addMoney();
    closeWhenLedAway(this);
    if (tab.guideWindow) tutorial().AddUI(this, tab.guideWindow);
    // Synthesis has no maker: its screen has just the title, the purses and the tutorial's window,
    // and the item ids go unused.
    if (!tab.make) return true;

    BlacksmithShopContent* content = put(this, tab.make(menu));
    for (int id : playerItemIds) content->preparePutEquipment(id);
    return true;
}

void BlacksmithShopView::addMoney()
{
    const std::pair<Money, float> purses[] = {
        {Money::gold(), 110}, {Money::boundGold(), 390}, {Money::silver(), 737}};
    const AmountStyle style{.fontSize = 25, .gap = 0, .across = Line::AtFoot};
    for (const auto& [money, x] : purses) put(this, AmountLabel::createPurse(money, style)).at(x, 36);
}

void BlacksmithShopView::close()
{
    // The tutorial hears of the click before the frame is closed.
    if (m_menu == BlacksmithShopMenu::Inheritance)
        tutorial().SetClickUIElement(GuideWindow::InheritanceTab, GuideElement::Close);
    ScreenFrame::close();
}
