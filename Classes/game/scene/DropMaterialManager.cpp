/*
 * Lists the drops by weak handles and leads the server's answers to the right one by its id.
 * CreateMaterial() enters a drop; a granted pick-up strikes it off and sends its node flying to
 * the picker, while a refusal keeps it for another try or removes it for good. Since the list
 * doesn't own the nodes, a handle can turn null at any time, and FindMaterial() searches through
 * GetMatVec(), which leaves such handles out.
 */
#include "game/scene/DropMaterialManager.h"

#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/items/ItemInfo.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/GameMediator.h"
#include "game/scene/SceneTexts.h"
#include "game/tables/ItemTables.h"
#include "net/Refusal.h"
#include "net/common/ReadNetData.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Constant expressions, because getRefusalText() uses them as case labels.
constexpr Refusal BagFull{MessageId::PickUpDrop, 2}, Gone{MessageId::PickUpDrop, 3},
    OfAnother{MessageId::PickUpDrop, 4};

int getRefusalText(int errorCode)
{
    switch (errorCode)
    {
    case BagFull:
        return SceneText::DropBagFull;
    case Gone:
        return SceneText::DropGone;
    case OfAnother:
        return SceneText::DropOfAnother;
    default:
        return SceneText::DropRefused;
    }
}

bool isKnownItem(int itemId)
{
    const EItemType type = EItemType(getItemTypeById(itemId));
    return (type == EItemType::Equipment && getBaseEquipData(itemId)) ||
           (type == EItemType::Property && getBasePropData(itemId));
}
}

DropMaterialManager* DropMaterialManager::GetInstance()
{
    // Made at the first call and never deleted, so its listeners last as long as the program.
    static auto* manager = new DropMaterialManager;
    return manager;
}

DropMaterialManager::DropMaterialManager()
{
    listen(NetNotice::DropPickedUp, &DropMaterialManager::_onRemoveMaterial);
    listen(NetNotice::PickUpRefused, &DropMaterialManager::_onRemoveMaterialFailed);
    listen(BattleNotice::PickUpAllDrops, &DropMaterialManager::_onGetAllDropMaterial);
}

DropMaterial*
DropMaterialManager::CreateMaterial(int id, int itemId, int number, bool isPublic, Point from, Point to)
{
    if (FindMaterial(id))
    {
        ShowMsgBox(text(SceneText::DropTwice), text(Text::Attention), MsgBox::Ok);
        // Only the list forgets the earlier drop; its node stays where it is. From now on the id
        // leads to the new one.
        RemoveMaterial(id);
    }
    DropMaterial* drop = DropMaterial::create(id, itemId, number, isPublic, from, to);
    m_drops.push_back(drop);
    return drop;
}

DropMaterial* DropMaterialManager::FindMaterial(int id) const
{
    for (DropMaterial* drop : GetMatVec())
        if (drop->GetID() == id) return drop;
    return nullptr;
}

bool DropMaterialManager::CheckDrop(const Node* node) const
{
    // Without the test for null, a null node would match a handle whose drop is gone.
    return node && std::ranges::any_of(m_drops, [&](const auto& drop) { return drop.get() == node; });
}

std::vector<DropMaterial*> DropMaterialManager::GetMatVec() const
{
    // A list of its own, so that a caller may change m_drops while he walks through it.
    std::vector<DropMaterial*> drops;
    for (const WeakPtr<DropMaterial>& drop : m_drops)
        if (drop) drops.push_back(drop.get());
    return drops;
}

void DropMaterialManager::RemoveMaterial(const DropMaterial* drop)
{
    // A null drop, which an unknown id gives, matches only handles whose nodes are gone.
    std::erase_if(m_drops, [&](const auto& listed) { return listed == drop; });
}

void DropMaterialManager::_onRemoveMaterial(int pickerId, int dropId)
{
    const Player* picker = GameMediator::getInstance()->findPlayer(pickerId);
    DropMaterial* drop = FindMaterial(dropId);
    if (!picker || !drop || !isKnownItem(drop->GetItemID())) return;
    // Each player picks up a public drop for himself, so another's success must leave it lying
    // here.
    if (drop->IsPublic() && !picker->isLocalPlayer()) return;
    // Off the list before it flies, so that a pick-up of all drops no longer asks for it.
    RemoveMaterial(drop);
    drop->StartPick(picker);
}

void DropMaterialManager::_onRemoveMaterialFailed(int errorCode, const CReadNetData& packet)
{
    ShowTexttip(text(getRefusalText(errorCode)), Red);
    int id;
    // A packet without an id still shows its text, but touches no drop.
    DropMaterial* drop = packet.read(id) ? FindMaterial(id) : nullptr;
    if (!drop) return;
    // With a full bag, for example, the drop stays listed and can be tried again; only one that
    // the server no longer has is taken away.
    if (errorCode != Gone) return drop->PickFaildDelayTime();
    RemoveMaterial(drop);
    drop->removeFromParent();
}

void DropMaterialManager::_onGetAllDropMaterial()
{
    // Asks for each listed drop, however far away or still in flight; SendMsgForPick() skips those
    // with a request under way.
    for (DropMaterial* drop : GetMatVec()) drop->SendMsgForPick();
}
