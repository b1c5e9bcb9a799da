#pragma once

#include "engine/scene/Node.h"
#include "ui/Mining/MineRecords.h"

class MineTimer;
class Sprite;

// A mine on the panel's page, over its owner's name. The player's own has a button that speeds it up; any
// other is a button itself.
class Ore : public Node
{
public:
    static Ore* create(const mining::MinePlayerBaseInfo& mine);
    bool init(const mining::MinePlayerBaseInfo& mine);
    static Sprite* getOreByOreLevel(int oreLevel);

    void setClick(Handler<> click) { m_click = std::move(click); }
    void setTimer(MineTimer* timer) { m_timer = timer; }   // of the player's own
    bool isOwn() const;

private:
    void __fastMineButton();
    void __CallBack_ConfirmSpeedUp();

    mining::MinePlayerBaseInfo m_mine;
    MineTimer* m_timer = nullptr;
    Handler<> m_click;
};

// How the mining windows show a kind of ore: empty and black for one that there isn't.
std::string getMineName(int oreLevel);
Color3 getMineColor(int oreLevel);
std::string getOreCard(int oreLevel);   // its picture for choosing it
