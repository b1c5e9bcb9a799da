#pragma once

#include "ui/Army/Army.h"
#include "ui/widgets/frames/ScreenFrame.h"

// The window of the player's own army, with its three tabs.
class ArmyView : public ScreenFrame
{
public:
    static ArmyView* create(Army* army, Handler<> leave);
    bool init(Army* army, Handler<> leave);
    void close() override { m_leave(); }

private:
    enum Tab
    {
        Home,
        Members,
        Activities
    };

    void showName();
    void showTab(int tab);

    RefPtr<Army> m_army;
    Handler<> m_leave;
    int m_tab = Home;
    Node* m_home = nullptr;   // stays, whereas the other pages are made for each visit
    Node* m_page = nullptr;
};
