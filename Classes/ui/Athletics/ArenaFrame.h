#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class TabRow;

// The frame of the arena's windows. Those of the single arena have three tabs, which lead from one to
// another.
class ArenaFrame : public ScreenFrame
{
protected:
    enum Page
    {
        Home,
        HeroTrial,
        Cruel
    };

    bool init(const std::string& title);
    void addTabs(Page own);
    virtual void leave() { close(); }   // at the player's wish

private:
    void onTab(int page);

    Page m_page = Home;
    TabRow* m_tabs = nullptr;
};

// The frame of both trials, whose body comes with the server's reply.
class TrialFrame : public ArenaFrame
{
protected:
    bool init(Page own);
    Node* newBody();   // in the place of an earlier one

    static std::string getOwnRank();

private:
    Node* m_body = nullptr;
};
