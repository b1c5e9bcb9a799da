/*
 * Carries one energy purchase through message boxes, with an otherwise empty node that holds the
 * callbacks and the timer. init() asks the question, confirmCallBack() sends the request and
 * waits, and getVIPBuyEneryResponse() shows the outcome. Where no purchases are left or no offer
 * is known, the player is asked about VIP instead. Each way through ends in closeMyself(), which
 * removes the node.
 */
#include "ui/Energy/VipBuyEnery.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "ui/Energy/EnergyTexts.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Vip/VIPController.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int ConsumptionTag = 12;
constexpr float ReplySeconds = 10;
constexpr Refusal NoPurchasesLeft{MessageId::BuyEnergy, 1}, NotEnoughGold{MessageId::BuyEnergy, 2},
    EnergyFull{MessageId::BuyEnergy, 3};

Label* words(int textId)
{
    return label(text(textId), 26, Cream);
}

Label* figure(int number)
{
    return label(std::to_string(number), 26, {61, 224, 61});
}

Node* createQuestion()
{
    const VIPMediator* vip = VIPMediator::getInstance();
    Node* lines = Placed(Node::create()).size(400, 80);
    // The place is the middle of the first piece, if the line has room there in the box.
    const auto add = [lines](Point place, const std::vector<Node*>& pieces, float gap = 0) {
        constexpr float left = -80, right = 480;
        Line* line = FittedLine::create(right - left, pieces, gap);
        const float x = place.x - pieces.front()->getContentSize().width / 2;
        // The inner max keeps the upper limit from falling below the lower one, which std::clamp
        // doesn't allow.
        put(lines, line)
            .anchor(0, 0.5f)
            .at(std::clamp(x, left, std::max(left, right - line->boundingBox().width)), place.y);
    };
    const float step = words(EnergyText::Spend)->getContentSize().height + 3;
    add({30, 100}, {words(EnergyText::PurchasesLeft), figure(vip->getBuyEneryRemainCount())}, -10);
    add({80, 100 - step},
        {words(EnergyText::Spend), figure(vip->getBuyEneryPrice()), words(EnergyText::GoldFor),
         figure(vip->getGainEnery()), words(EnergyText::Energy)});
    add({200, 100 - 2 * step}, {words(EnergyText::VipHint)});
    return lines;
}

int textOf(int result)
{
    if (result == NotEnoughGold) return EnergyText::NotEnoughGold;
    if (result == EnergyFull) return EnergyText::Full;
    // NoPurchasesLeft has been dealt with before this; every other code counts as bought.
    return MallText::Bought;
}
}

void showEnergyPurchase()
{
    // create is passed as a function: calling it here would show the question before open() could
    // look for a twin.
    open({Opener::NoFeature, BehindTwin, {Place::AsMade, SceneTag::EnergyPurchase}}, VipBuyEnery::create);
}

VipBuyEnery* VipBuyEnery::create()
{
    return created(new VipBuyEnery);
}

bool VipBuyEnery::init()
{
    const VIPMediator* vip = VIPMediator::getInstance();
    // Both must be missing: with a known price and 0 purchases left, the question still appears
    // and shows the 0.
    if (vip->getBuyEneryPrice() < 1 && vip->getBuyEneryRemainCount() < 1)   // no offer is known
    {
        offerVip();
        return true;
    }
    ShowMsgBox(
        createQuestion(), text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &VipBuyEnery::confirmCallBack},
         .cancel = {this, &VipBuyEnery::closeMyself},
         .consumptionTag = ConsumptionTag});
    return true;
}

void VipBuyEnery::confirmCallBack()
{
    // Only now: a reply before this belongs to an earlier purchase.
    listen(UiNotice::BuyEnergy, &VipBuyEnery::getVIPBuyEneryResponse);
    tell(MessageId::BuyEnergy);
    // Without a reply the node goes after ten seconds and shows nothing.
    scheduleOnce(&VipBuyEnery::closeMyself, ReplySeconds);
}

void VipBuyEnery::getVIPBuyEneryResponse(int result)
{
    // Otherwise the timer could remove the node while the VIP box still needs it for its
    // callbacks.
    unschedule(&VipBuyEnery::closeMyself);
    if (result == NoPurchasesLeft) return offerVip();
    showNotice(text(textOf(result)));
    scheduleOnce(&VipBuyEnery::closeMyself, 0.5f);
}

void VipBuyEnery::offerVip()
{
    const bool isMember = player().playerVip.isVip != 0;
    ShowMsgBox(
        text(isMember ? EnergyText::RaiseVipQuestion : EnergyText::BecomeVipQuestion), text(Text::Notice),
        MsgBox::OkCancel,
        {.ok = {this, &VipBuyEnery::openVipCallBack},
         .cancel = {this, &VipBuyEnery::closeMyself},
         .okText = text(isMember ? EnergyText::RaiseVip : EnergyText::BecomeVip)});
}

void VipBuyEnery::openVipCallBack()
{
    openVipPanel(VIPController::OverPanelTag);
    closeMyself();
}
