#pragma once

#include "ui/Army/ArmyRecords.h"
#include "ui/Friends/PlayerPage.h"

// The four pages of the friend window.

class FriendList : public PlayerPage
{
public:
    static FriendList* create();
    bool init() override;

private:
    std::vector<PlayerSummary> getPlayers() const override;
};

class FriendBlackList : public PlayerPage
{
public:
    static FriendBlackList* create();
    bool init() override;

private:
    std::vector<PlayerSummary> getPlayers() const override;
};

// The members as they were when the page was opened.
class FriendArmy : public PlayerPage
{
public:
    static FriendArmy* create(const GetArmyMember& army);
    bool init(const GetArmyMember& army);

private:
    std::vector<PlayerSummary> getPlayers() const override;

    GetArmyMember m_army;
};

// Whoever was in the scene when the page was opened, also those whom the display setting hides.
class NearbyPlayerList : public PlayerPage
{
public:
    static NearbyPlayerList* create();
    bool init() override;
    void onExit() override;

private:
    std::vector<PlayerSummary> getPlayers() const override;
};
