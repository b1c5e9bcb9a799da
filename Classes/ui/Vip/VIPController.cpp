/*
 * Links the VIP window to the server: it asks for the membership, builds the view when the first
 * notice comes and sends purchases and renewals. Each notice passes through openVipMsgListener,
 * which copies the player's state into the model before the view uses it. The pages call back
 * through VipViewDelegate.
 */
#include "ui/Vip/VIPController.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Vip/VIPView.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
enum Cause
{
    StateCame,
    Bought,
    Renewed
};

void showPurchase(int cause, const CReadNetData& packet)
{
    std::string receiver;
    packet.read(receiver);
    // Whatever isn't Bought counts as a renewal, so StateCame must be kept away from here.
    const int own = cause == Bought ? VipText::Opened : VipText::Renewed;
    ShowTexttip(text(receiver.empty() ? own : VipText::Given), Green);
}
}

VIPController* openVipPanel(int sceneTag)
{
    if (isWindowOpen(sceneTag)) return nullptr;
    VIPController* panel = VIPController::create(false);
    placeWindow(panel, {Place::Origin, sceneTag});
    return panel;
}

VIPController* VIPController::create(bool noRequest)
{
    return created(new VIPController, noRequest);
}

bool VIPController::init(bool noRequest)
{
    listen(UiNotice::VipChanged, &VIPController::openVipMsgListener);
    if (noRequest) return true;
    tell(MessageId::VipState);
    // The listener is registered before the request goes out, so the answer finds it.
    closeUnlessAnswered(this, MessageId::VipState, 15);
    return true;
}

void VIPController::openVipMsgListener(int cause, const CReadNetData& packet)
{
    if (cause != StateCame) showPurchase(cause, packet);
    // Must precede the view, which reads the membership from this model.
    m_model.getVipMediatorData();
    if (!m_view)
        buildView();
    else if (m_model.getIsVip())
        m_view->refreshVipInfoView();
}

void VIPController::buildView()
{
    put(this, m_view = VIPView::createWithModel(&m_model, this));
}

void VIPController::tabToLvlIntro()
{
    if (!m_view) buildView();
    createIntroView();
}

void VIPController::createIntroView()
{
    // Needs the view; tabToLvlIntro therefore builds it first.
    m_view->openIntroView();
}

// The server counts the terms from the shortest.
int VIPController::getTermCode() const
{
    constexpr int Terms = 3;
    const int type = m_model.getSelectVipType();
    // Types 0, 1 and 2 become 3, 2 and 1; a type out of range gives 0.
    return type >= 0 && type < Terms ? Terms - type : 0;
}

void VIPController::openVipToSever(const std::string& receiver)
{
    ask(MessageId::BuyVip, getTermCode(), receiver);
}

void VIPController::renewVipToSever()
{
    ask(MessageId::RenewVip, getTermCode());
}
