#pragma once

#include "engine/scene/Layer.h"
#include "game/scene/Npc.h"
#include "ui/Npc/NPCInteractionStateManager.h"

class IItemFrameListener;
class Label;
struct BaseTask;

// The talk with an NPC: its portrait, its words, its service, and one page of links to its quests and stores.
class CNPCInteraction : public Layer
{
public:
    static CNPCInteraction* create(Npc* npc, int headPart);   // null without its layout
    bool init(Npc* npc, int headPart);

    Npc* GetSourseNpc() const { return m_npc; }
    NPCInteractionStateManager* GetStateManager() { return &m_pages; }   // unused
    void ChangeState(NPCInteractionStateType type, int questId = 0) { m_pages.ChangeState(type, questId); }
    void ClosePanel();
    void OpenWarehouse();
    void openStore(int storeId);

    Rect getRectForGuide(int element) const;   // of the closing button, or of the first link

    // For the pages
    void say(const std::string& words);
    Point getFirstLinkPlace() const;
    void fillReward(const BaseTask& quest, IItemFrameListener* listener);
    void ShowReward(bool shown);

    // For the statue
    void setName(const std::string& name);
    void offer(const std::string& name, Handler<Object*> click, float drop = 0);   // the service

    void registerWithTouchDispatcher() override;
    bool touchBegan(Touch*) override { return true; }

private:
    Label* getLabel(int tag) const;
    void setLabel(int tag, const std::string& text);
    void addService();

    RefPtr<Npc> m_npc;   // who may be taken off the map meanwhile, as a statue is
    NPCInteractionStateManager m_pages{this};
};
