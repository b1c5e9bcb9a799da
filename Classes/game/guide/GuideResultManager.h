#pragma once

#include "proto/Messages.h"

class Node;

enum class ConditionType_Enum : int   // what happens in the game
{
    StrongerByLevel = 3,   // follows LevelChanged, for tips on getting stronger
    PotionsUsedUp = 10,
    WorldEnteredOrLeft = 100,
    LevelChanged = 103,
};

// The tutorial. It hears what happens in the game and leads the player on by it.
class GuideResultManager
{
public:
    static GuideResultManager* GetInstance();

    void ReciveMsg(ConditionType_Enum event);
    void SetIsDistributeMsg(bool on);   // off: events are dropped, until it has been switched on as often
    void SetDisableLockScreen();        // the player may touch everything again
    void ChangeScene();                 // the world has a new scene

    // What it can point at, by the numbers of the window and of the element in it.
    void AddUIElement(Node* window, Node* node, int kind, int windowId, int element);
    void RemoveUIElement(int windowId, int element);
    int GetShopID();   // of the shop that was opened last

    // A login: what this player has still to learn.
    void GuideReload();
    void parserGuiderList(const proto::playerbase::PlayerBase& message);
    void Run();
};
