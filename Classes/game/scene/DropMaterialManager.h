#pragma once

#include "game/scene/DropMaterial.h"

class CReadNetData;

// Knows the drops on the map, and passes on to them what the server says.
class DropMaterialManager : public Object
{
public:
    static DropMaterialManager* GetInstance();

    // The caller adds it to the map.
    DropMaterial* CreateMaterial(int id, int itemId, int number, bool isPublic, Point from, Point to);

    DropMaterial* FindMaterial(int id) const;   // null when there is none
    bool CheckDrop(const Node* node) const;     // it is one of them; unused
    std::vector<DropMaterial*> GetMatVec() const;

    // These leave the nodes on the map.
    void RemoveMaterial(int id) { RemoveMaterial(FindMaterial(id)); }
    void RemoveMaterial(const DropMaterial* drop);
    void RemoveAllMaterial() { m_drops.clear(); }

private:
    DropMaterialManager();

    void _onRemoveMaterial(int pickerId, int dropId);
    void _onRemoveMaterialFailed(int errorCode, const CReadNetData& packet);
    void _onGetAllDropMaterial();

    std::vector<WeakPtr<DropMaterial>> m_drops;   // the oldest first
};
