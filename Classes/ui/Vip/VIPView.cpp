/*
 * Keeps the pages of the VIP window in one frame and lets one of them be seen at a time. The
 * charge page is built at once; the introduction and the purchase section are built when first
 * opened, then kept and only hidden. Both openings end in showOnly, which also hides the other
 * pages.
 */
#include "ui/Vip/VIPView.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "ui/Vip/VipChargePage.h"
#include "ui/Vip/VipIntroPage.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipPurchaseSection.h"
#include "ui/Vip/VipTexts.h"

VIPView* VIPView::createWithModel(VIPModel* model, VipViewDelegate* delegate)
{
    return created(new VIPView, model, delegate);
}

bool VIPView::init(VIPModel* model, VipViewDelegate* delegate)
{
    m_model = model;
    m_delegate = delegate;
    if (!ScreenFrame::init(text(VipText::Title), {32, Lemon}, {0, 13})) return false;
    Placed(getTitle()).anchor(0, 1).at(40, getContentSize().height - 32)->setOutline(1, Soot);
    put(this, m_chargePage = VipChargePage::create(model));
    tutorial().AddUI(this, GuideWindow::Vip);
    return true;
}

void VIPView::refreshVipInfoView()
{
    m_chargePage->refresh();
}

void VIPView::showOnly(Node* page)
{
    for (Node* other : std::initializer_list<Node*>{m_chargePage, m_introPage, m_purchaseSection})
        Placed(other).visible(other == page);
}

void VIPView::openIntroView()
{
    // The way back is chosen at the click, not here, so a purchase section built later is still
    // found.
    auto goBack = [this] { showOnly(m_purchaseSection ? m_purchaseSection : m_chargePage); };
    if (!m_introPage) put(this, m_introPage = VipIntroPage::create(m_model, {this, goBack}));
    m_introPage->showFirstTab();
    showOnly(m_introPage);
}

void VIPView::openPurchaseSection()
{
    if (!m_purchaseSection) put(this, m_purchaseSection = VipPurchaseSection::create(m_model, m_delegate));
    showOnly(m_purchaseSection);
}
