#pragma once

#include "common/Notices.h"
#include "ui/Npc/NPCInteractionStateBase.h"
#include "ui/widgets/items/ItemFrame.h"

// The pages of one quest.

// What taking a quest and handing it in have in common: the rewards, one link, and the wait for the server.
class NPCInteractionQuestState : public NPCInteractionStateBase, public IItemFrameListener
{
public:
    void onClick(ItemFrame* frame) override;

protected:
    struct Deal
    {
        UiNotice::Id notice;
        int request, reply;
        int status;   // of the quests that keep the player with this NPC afterwards
        int effect, sound;
    };

    void showOffer(const std::string& words, const std::string& link);
    extLabelTTF* addQuestLink(const std::string& text);
    void request(const Deal& deal);

private:
    virtual void onLink(const PlayerTask& quest) = 0;
    virtual void moveOn() = 0;   // the deal is done, and the NPC has no other like it
    void OnLoadingCallBack(const Deal& deal, int errorCode);
    bool hasAnotherQuest(int status) const;
};

class NPCInteractionAcceptState : public NPCInteractionQuestState
{
protected:
    void take();

private:
    void show() override;
    void onLink(const PlayerTask& quest) override;
    void moveOn() override;
};

// Shows one line of the quest's talk after another. The last one takes the quest.
class NPCInteractionTalkState : public NPCInteractionAcceptState
{
private:
    void show() override;
    void showLine(std::size_t line);
    void onLink(const PlayerTask& quest) override;

    std::size_t m_line = 0;
};

class NPCInteractionSubmitState : public NPCInteractionQuestState
{
private:
    void show() override;
    void onLink(const PlayerTask& quest) override;
    void moveOn() override;

    int m_nextNpcId = 0, m_nextMapId = 0;   // the quest may be gone by the time of the reply
};

// The page of a quest that is still running.
class NPCInteractionRecvingState : public NPCInteractionStateBase
{
private:
    void show() override;
    void onLink();
};
