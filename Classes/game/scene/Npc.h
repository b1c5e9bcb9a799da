#pragma once

#include "common/Notices.h"
#include "game/records/SceneRecords.h"
#include "ui/widgets/touch/UIMTObject.h"

class Avatar;
class Label;

class Npc;

namespace NpcNotice
{
constexpr NoticeWith<GameNotice::Id, const Npc&> GateReached{46};
}

// Somebody who stands in a town and has something for the hero. Its place is between its feet.
class Npc : public UIMTObject
{
public:
    enum Function : int   // any other one only talks
    {
        None,
        Warehouse,
        Bazaar,
        EquipmentStore,
        SpecialStores,
        OtherStores,
        Statue,
        DungeonEntrance = 99,
        Gate,
    };

    static Npc* create(const NpcObject& record, bool asyncAvatar);
    bool init(const NpcObject& record, bool asyncAvatar);

    int getId() const { return m_record.id; }
    int getFunctionId() const { return m_record.functionId; }
    int getPassGateId() const { return m_record.passDoorId; }
    const std::string& getName() const { return m_record.name; }
    const std::string& getDialog() const { return m_record.dialog; }
    const std::vector<int>& getShopIdList() const { return m_record.shopIdList; }
    Avatar* getAvatar() const { return m_avatar; }

    void showDialog();   // the hero has arrived
    void setTaskIcon(int questStatus);

    // The quest that its icon stands for.
    int getLastTaskId() const { return m_lastTaskId; }
    void setLastTaskId(int id) { m_lastTaskId = id; }
    int getLastTaskState() const { return m_lastTaskState; }
    void setLastTaskState(int status) { m_lastTaskState = status; }

    const Size& getContentSize() const override;
    Rect boundingBox() const override;   // in its own space
    void onEnter() override;
    void update(float seconds) override;
    bool isTouchValidZoom(Touch* touch) override;
    bool onTouchBegan(Touch* touch) override;

private:
    void placeName();
    float getNameTop() const;
    void showIcon(const char* picture);
    void flickerMove(float height);

    void onAvatarLoaded();
    void arderExecute();
    void arderOver();

    NpcObject m_record;
    Avatar* m_avatar = nullptr;
    Label* m_name = nullptr;
    Node* m_icon = nullptr;   // of its quest, or else of its function
    WeakPtr<Node> m_halo;     // of the statue
    int m_lastTaskId = 0;
    int m_lastTaskState = -1;   // a TaskStatus: of none at first
};
