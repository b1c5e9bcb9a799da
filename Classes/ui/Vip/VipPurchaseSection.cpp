/*
 * Lets the player choose a term and shows under the terms the page that buys it, for the player or
 * for a friend. The choice lives in the model, so it outlasts a change of tab; selectTerm writes
 * it, moves the selection frame and resets the player's own page. showTab replaces the lower page
 * when the tab changes.
 */
#include "ui/Vip/VipPurchaseSection.h"

#include "common/Texts.h"
#include "ui/Vip/VIPModel.h"
#include "ui/Vip/VIPMyselfRecharge.h"
#include "ui/Vip/VIPOthersRecharge.h"
#include "ui/Vip/VipLevels.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
enum Tab
{
    Myself,
    Others
};

// By their type. The prices are only shown: the server charges its own.
constexpr struct
{
    int caption, price, icon;
} Terms[] = {
    {VipText::HalfYear, 1388, 63179}, {VipText::ThreeMonths, 788, 63178}, {VipText::OneMonth, 288, 63177}};
}

VipPurchaseSection* VipPurchaseSection::create(VIPModel* model, VipViewDelegate* delegate)
{
    return created(new VipPurchaseSection, model, delegate);
}

bool VipPurchaseSection::init(VIPModel* model, VipViewDelegate* delegate)
{
    m_model = model;
    m_delegate = delegate;
    putVipTabs(this, VipText::ForMyself, VipText::ForAFriend, {this, &VipPurchaseSection::showTab});
    // No page exists yet, so the selectTerm in here only stores the type and marks its frame;
    // showTab below builds the page.
    __createVIPPriceMenu();
    put(this, textButton(text(VipText::Recharge), {this, &VipPurchaseSection::__onLvlUpMenu}))
        .anchor(1, 0)
        .at(915, 54);
    showTab(Myself);
    return true;
}

void VipPurchaseSection::__createVIPPriceMenu()
{
    const Size size{pictureSize("FrameUnselect.png", {289, 46}).width, 90};
    for (int type = 0; type < int(std::size(Terms)); ++type)
    {
        const auto [captionId, price, icon] = Terms[type];
        UIGButton* option =
            UIGButton::create(stretched("FrameUnselect.png", size), stretched("FrameUnselect.png", size));
        // With a width of 289 the options start at 45, 336 and 627.
        put(this, option).at(45 + type * (size.width + 2), 420).click(this, [=, this] { selectTerm(type); });
        m_selectFrames.push_back(putBox(option, {0, 0, size.width, size.height}, "FrameSelect.png"));
        putPicture(option, formatText("ItemIcon/%d.png", icon)).at(6, 8);
        put(option, label(text(captionId), 25, Cream)).anchor(0, 0).at(95, 50);
        put(option, strokedLabel(formatText(VipText::TermPrice, price), 25)).anchor(0, 1).at(100, 46);
    }
    // All frames must exist by now, for selectTerm hides those that aren't chosen.
    selectTerm(m_model->getSelectVipType());
}

void VipPurchaseSection::selectTerm(int type)
{
    m_model->setSelectVipType(type);
    for (int other = 0; other < int(m_selectFrames.size()); ++other)
        m_selectFrames[other]->setVisible(other == type);
    // The cast gives null for the friend's page, and also before the first page exists; only the
    // player's own page is reset by term.
    if (auto* page = dynamic_cast<VIPMyselfRecharge*>(m_page)) page->resetScrollView(type);
}

// A click on the open tab keeps its page. Otherwise the page is built anew, so names typed for a
// friend are gone after a change of tab.
void VipPurchaseSection::showTab(int tab)
{
    if (m_page && m_page->getTag() == tab) return;
    if (m_page) m_page->removeFromParent();
    if (tab == Myself)
        m_page = VIPMyselfRecharge::createWithModel(m_model, m_delegate);
    else
        m_page = VIPOthersRecharge::create(m_delegate);
    put(this, m_page).tag(tab);
}

void VipPurchaseSection::__onLvlUpMenu()
{
    const PlayerVip vip = m_model->getVIPdata();
    if (vip.level > HighestVipLevel)
        ShowTexttip(text(VipText::HighestLevel), Green);
    else
        offerPayment(this, formatText(VipText::LevelUpQuestion, vip.level + 1, getVipLevelUpAmount(vip)));
}
