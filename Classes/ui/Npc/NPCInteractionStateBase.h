#pragma once

#include "ui/widgets/texts/extLabelTTF.h"

class CNPCInteraction;
class Task;
struct PlayerTask;

// A page of an NPC's dialogue: links, one below the other. They know their quest by its id alone, because the
// server may delete or replace it while the page is shown.
class NPCInteractionStateBase : public Object, public IExtLabelTTFHandler
{
public:
    bool init(CNPCInteraction* window);

    void Enter(int questId);
    void Exit();

    void OnTouchBeganTouched(Touch*, const std::any&) override {}
    void OnTouchEnded(Touch*, const std::any& action) override;

protected:
    static constexpr Color3 Turquoise{0, 255, 186};

    static Task& getQuests();
    static void reportClick(int element);   // to the tutorial
    const PlayerTask* getQuest() const;     // null when it is gone

    virtual void show() = 0;
    extLabelTTF* addLink(const std::string& text, Color3 color, std::function<void()> action);
    int getLinkCount() const { return int(m_links.size()); }

    CNPCInteraction* m_window = nullptr;
    int m_questId = 0;

private:
    extLabelTTF* CreateExtLabelTTF(const std::string& text, std::function<void()> action);

    std::vector<Node*> m_links;
};
