#pragma once

#include "ui/Army/ArmyMediator.h"
#include "ui/widgets/frames/GameWindow.h"

// What the army's button opens: the list of armies for a player without one, or else his army's window.
class ArmyPanel : public GameWindow
{
public:
    static ArmyPanel* create();
    bool init() override;

    ArmyMediator* getArmyMediator() const { return m_mediator.get(); }
    void exit() { close(); }

private:
    void loadArmy();
    void closeIfEmpty();
    void onCreated();
    void onArmyChanged();
    void onPlayersArmy();
    void onHandedOver();

    RefPtr<ArmyMediator> m_mediator;
    WeakPtr<Node> m_list, m_view;
};
