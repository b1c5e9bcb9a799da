/*
 * Carries the shop's traffic with the server: requests go out from here, and each reply first
 * changes the model and then tells the view to redraw from it. The reply to a purchase is read for
 * amounts of money alone, so m_purchase remembers which entry was asked for.
 */
#include "ui/SecretShop/SecretShopController.h"

#include "common/Notices.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/SecretShopProto.pb.h"
#include "ui/SecretShop/SecretShopView.h"
#include "ui/widgets/notices/PendingReply.h"

namespace
{
constexpr int GoodsSeconds = 15, PurchaseSeconds = 12;

SecretShopModel::Message shopIn(const CReadNetData& packet)
{
    return packet.parse<SecretShopModel::Message>();
}
}

SecretShopController* SecretShopController::create()
{
    return created(new SecretShopController);
}

bool SecretShopController::init()
{
    put(this, m_view = SecretShopView::create(this));
    tutorial().AddUI(this, GuideWindow::SecretShop);

    listen(UiNotice::SecretShop, &SecretShopController::getSecretShopData);
    // Both messages bring the whole shop, so they share a handler.
    listen(UiNotice::SecretShopRefreshed, &SecretShopController::getSecretShopData);
    listen(UiNotice::RefreshCommonGoods, &SecretShopController::onRerolled, SecretGoods::Common);
    listen(UiNotice::RefreshPreciousGoods, &SecretShopController::onRerolled, SecretGoods::Precious);
    listen(UiNotice::BuySecretGoods, &SecretShopController::secretShopBuyItem);

    // Asked for once the view and the listeners are in place, as the reply needs both.
    tell(MessageId::SecretShop);
    closeUnlessAnswered(this, MessageId::SecretShop, GoodsSeconds);
    return true;
}

// Requests

void SecretShopController::reroll(SecretGoods::Kind kind)
{
    askWithin(
        GoodsSeconds,
        kind == SecretGoods::Common ? MessageId::RefreshCommonGoods : MessageId::RefreshPreciousGoods);
}

void SecretShopController::refreshSecretShop()
{
    askWithin(GoodsSeconds, MessageId::SecretShopRefreshed);
}

void SecretShopController::buy(SecretGoods::Kind kind, int shopId)
{
    m_purchase = {kind, shopId};
    askWithin(PurchaseSeconds, MessageId::BuySecretGoods, int(kind), shopId);
}

// Replies

void SecretShopController::getSecretShopData(const CReadNetData& packet)
{
    m_model.readAll(shopIn(packet));
    // The remembered shop id belonged to the old goods. A purchase reply that comes after this
    // marks nothing.
    m_purchase.reset();
    m_view->showShop();
}

void SecretShopController::onRerolled(SecretGoods::Kind kind, const CReadNetData& packet)
{
    const SecretShopModel::Message shop = shopIn(packet);
    if (!m_model.readReroll(kind, shop)) return;
    // A purchase of the other kind stays: re-rolling the common goods leaves a precious entry
    // still to be marked.
    if (m_purchase && m_purchase->kind == kind) m_purchase.reset();
    m_view->showReroll(kind, shop.remaingold(), shop.remainsilver());
}

void SecretShopController::secretShopBuyItem(const CReadNetData& packet)
{
    // Starts as unknown, which makes the view leave its amounts alone.
    int gold = -1, silver = -1;
    packet.read(gold, silver);
    // Marked before the view is told, because the view reads the marks to disable the buttons.
    if (m_purchase) m_model.getGoods(m_purchase->kind).markBought(m_purchase->shopId);
    m_view->buyItemSuccess(gold, silver);
}
