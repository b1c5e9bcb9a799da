/*
 * Shows one of two tabs, a general introduction or one made for the player's level, above a button
 * that leads back. init picks no tab, so the page has no content until showFirstTab selects
 * General in the tab row. Where the button leads is up to the caller's handler.
 */
#include "ui/Vip/VipIntroPage.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "ui/Vip/VIPIntroduction.h"
#include "ui/Vip/VIPModel.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"

namespace
{
enum Tab
{
    General,
    Levels
};
}

VipIntroPage* VipIntroPage::create(const VIPModel* model, Handler<> back)
{
    return created(new VipIntroPage, model, std::move(back));
}

bool VipIntroPage::init(const VIPModel* model, Handler<> back)
{
    m_model = model;
    m_tabs = putVipTabs(this, VipText::IntroductionTab, VipText::LevelsTab, {this, &VipIntroPage::showTab});
    putBox(this, {45, 42, 870, 60}, "FrameUnselect.png");
    const std::string& words = text(model->getIsVip() ? VipText::BackToRenewal : VipText::BackToPurchase);
    const float left = (getScreenWidth() - strokedLabel(words, 20)->getContentSize().width) / 2 - 55;
    putGlowingButton(this, words, {this, [back] { back(); }}, {left, 48}, {-3, 2});
    return true;
}

void VipIntroPage::showFirstTab()
{
    m_tabs->select(General);
}

// A click on the open tab changes nothing. Otherwise the old content goes and new is built, with
// the level that the model has at that moment.
void VipIntroPage::showTab(int tab)
{
    if (m_content && m_content->getTag() == tab) return;
    if (m_content) m_content->removeFromParent();
    if (tab == General)
        m_content = VIPIntroduction::create();
    else
        m_content = VIPLvlIntroduction::createWithVipLvl(m_model->getVIPdata().level);
    put(this, m_content).tag(tab);
}
