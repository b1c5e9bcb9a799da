/*
 * Finds and lists drops through weak pointers, so a drop destroyed elsewhere leaves an empty entry
 * and not a dangling one. Lookups by id go through GetMatVec, which skips such entries and returns
 * its own list.
 */
#include "ui/Battle/DropMaterialManager.h"

DropMaterialManager* DropMaterialManager::GetInstance()
{
    static auto* manager = new DropMaterialManager;
    return manager;
}

DropMaterial*
DropMaterialManager::CreateMaterial(int id, int itemId, int number, bool isPublic, Point from, Point to)
{
    return DropMaterial::create(id, itemId, number, isPublic, from, to);
}

DropMaterial* DropMaterialManager::FindMaterial(int id) const
{
    for (DropMaterial* drop : GetMatVec())
        if (drop->GetID() == id) return drop;
    return nullptr;
}

bool DropMaterialManager::CheckDrop(const Node* node) const
{
    // Without the null check, a null node would match the entry of a destroyed drop.
    return node && std::ranges::any_of(m_drops, [&](const auto& drop) { return drop.get() == node; });
}

std::vector<DropMaterial*> DropMaterialManager::GetMatVec() const
{
    std::vector<DropMaterial*> drops;
    for (const WeakPtr<DropMaterial>& drop : m_drops)
        if (drop) drops.push_back(drop.get());
    return drops;
}

void DropMaterialManager::RemoveMaterial(const DropMaterial* drop)
{
    std::erase_if(m_drops, [&](const auto& listed) { return listed == drop; });
}
