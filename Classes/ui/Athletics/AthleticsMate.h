#pragma once

#include "engine/scene/Node.h"

class GameWindow;
class NumberLabel;
struct PlayerArena;

// The page from which the player looks for a single opponent: his battle coins, and the times that run for
// the next coin and for his streak.
class AthleticsMate : public Node
{
public:
    static AthleticsMate* create(GameWindow* panel, PlayerArena& record);   // which it keeps up to date
    bool init(GameWindow* panel, PlayerArena& record);

    void openProps();
    void showCoins();

private:
    struct Clock
    {
        NumberLabel *minutes = nullptr, *seconds = nullptr;

        void show(int time) const;
    };

    void addFigures();
    Rect addCaption(const std::string& picture, const Rect& above);
    Clock addClock(const Rect& caption, int time, float rise);
    Node* createShopLink();

    void tick();
    void match();
    void openShop();

    GameWindow* m_panel = nullptr;
    PlayerArena* m_record = nullptr;   // the panel's
    Node* m_coins = nullptr;
    Clock m_coinClock, m_streakClock;
};
