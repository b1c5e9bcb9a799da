#include "ui/Vip/VipIntroPage.h"

#include "common/Texts.h"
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
    putGlowingButton(
        this, text(model->getIsVip() ? VipText::BackToRenewal : VipText::BackToPurchase),
        {this, [back] { back(); }}, 48);
    return true;
}

void VipIntroPage::showFirstTab()
{
    m_tabs->select(General);
}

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
