/*
 * Runs the mall's window: it asks for the offers, switches between the props and the VIP zone, and
 * opens the purchase dialog. The props page reports a chosen offer and a press on buy as separate
 * notices, so the chosen id is kept here in between and then handed to a new MallBuy. The reply to
 * a purchase closes that dialog, whose closing notice clears m_dialog.
 */
#include "ui/Mall/MallPanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "net/Requests.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallBuy.h"
#include "ui/Mall/MallNotices.h"
#include "ui/Mall/MallProp.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/MallVipZone.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int TabGlow = 181;

template <class Page>
void removePage(Page*& page)
{
    // The member is null before the page leaves its parent, so the tab callbacks can go by it to
    // see whether a page exists.
    if (page) std::exchange(page, nullptr)->removeFromParent();
}
}

MallPanel* MallPanel::create()
{
    return created(new MallPanel);
}

Mall* MallPanel::getMall()
{
    return World::getInstance()->getMall();
}

bool MallPanel::init()
{
    if (!ScreenFrame::init(text(MallText::Title))) return false;
    addTabs();
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Mall);

    listen(UiNotice::Mall, &MallPanel::getMallMap);
    listen(MallNotice::BuyChosen, &MallPanel::buyCommodity);
    listen(UiNotice::BuyMallItem, &MallPanel::buyCommoditySucceed);
    listen(MallNotice::DialogClosed, &MallPanel::buyExit);
    listen(MallNotice::OfferChosen, &MallPanel::chooseCommodityEquip);
    listen(ShellNotice::MallOpenedFromArena, &MallPanel::openAthletics);

    // The listeners are in place before the request goes out, so the reply can't miss them.
    askWithin(5, MessageId::Mall);
    return true;
}

void MallPanel::addTabs()
{
    const Size whole = tabSize(1);   // in which the captions and the marks have their places
    m_tabs = TabRow::create(
        {text(MallText::PropsTab), text(MallText::VipZoneTab)},
        {.gap = 0, .size = tabSize(0.8f, 0.8f), .caption = {.drop = 5 - 0.1f * whole.height, .outline = 0}});
    const float y = getContentSize().height - 83 + (57 - whole.height) / 2;
    put(this, m_tabs).at(150, y).click(this, [this](int tab) {
        // A choice belongs to the page it was made on. Without this, buyCommodity could act on an
        // offer that is no longer on view.
        m_chosenMallId = 0;
        tab == Props ? propButtonCallBack() : vipZoneButtonCallBack();
    });
    // No tab is marked until the offers arrive and getMallMap selects the props.
    m_tabs->mark(NoTab);

    Node* zone = m_tabs->getTab(VipZone);
    if (Node* glow = putEffect(zone, TabGlow, {whole.width / 2 - 20, whole.height / 2}))
    {
        glow->setScaleX(1.5f);
        glow->setScaleY(1.3f);
    }
    put(zone, Sprite::create("Mall/hotStrIcon.png")).anchor(0, 1).at(0, whole.height);
    m_tabs->raiseCaption(VipZone);
}

void MallPanel::propButtonCallBack()
{
    removePage(m_vipZone);
    if (!m_props) put(this, m_props = MallProp::create());
    // A page that was already there may still show a choice, which has to go along with the id
    // that the tab's click has set to 0.
    m_props->clearChoice();
}

void MallPanel::vipZoneButtonCallBack()
{
    // Set before the notice, so that a listener that reads the flag finds the zone seen.
    player().windowFlags.mallVipZoneSeen = true;
    notify(ShellNotice::MallMark);
    removePage(m_props);
    if (!m_vipZone) put(this, m_vipZone = MallVipZone::create());
}

void MallPanel::getMallMap()
{
    // The old page was filled from the previous list. propButtonCallBack builds a page only when
    // m_props is null, so the old one has to go first.
    removePage(m_props);
    m_tabs->select(Props);
}

void MallPanel::chooseCommodityEquip(int mallId)
{
    m_chosenMallId = mallId;
}

void MallPanel::buyCommodity()
{
    // 0 means that no offer is chosen, as after a change of tab.
    if (m_chosenMallId == 0) return;
    MallBuy* dialog = MallBuy::create();
    // initView makes its rows from the ids the dialog holds, so the id must be in before it runs.
    dialog->setBuyMallCommodity(m_chosenMallId);
    dialog->initView();
    m_dialog = open(dialog);
}

// Other features buy with the same message.
void MallPanel::buyCommoditySucceed()
{
    if (!m_dialog) return;
    m_dialog->close();
    ShowTexttip(text(MallText::Bought), Green, ConfirmationTip);
}

void MallPanel::close()
{
    // Copied before the base class closes the window, after which no member is read.
    const bool toArena = m_fromArena;
    ScreenFrame::close();
    if (!toArena) return;
    UIMediator::getInstance()->m_bArenaShopTrip = true;
    UIMediator::getInstance()->onArenaMenu(nullptr);
}
